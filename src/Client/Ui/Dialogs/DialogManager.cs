using Tolvan;
using static GameTextTag;

/// <summary>Shows whatever lies on top of the scene: questions, the busy indicator, messages, hints and loading panels.</summary>
public sealed partial class DialogManager : SingletonBehaviour<DialogManager>, IManager
{
    const string PATH = "Prefabs/Popup/";

    public Node panelParent = null!;
    public Node popupParents = null!;
    public Node systemParents = null!;
    public DialogWindow dialogWindow = null!;
    public IndicatorPopup indicatorObject = null!;
    public SystemMessageUI systemMessageUI = null!;
    public SystemEventMessageUI systemEventMessageUI = null!;
    public ShopResultPopup shopResult = null!;
    public WebViewPopup webViewPopup = null!;
    public ServerNotification serverNotification = null!;
    public Panel fadePanel = null!;
    public Color openEffectTitleColor = Color.White;
    public Color openEffectBackgroundColor = Color.White;

    readonly Dictionary<ePopupType, PopupWindow> _popupList = new(new ePopupTypeComparer());
    readonly List<PopupWindow> _commonPopupPool = [];
    readonly Queue<SystemMessageRecord> _msgQueue = [];
    BrimZelUITooltip? _tooltip;
    MenuBoxUI? _menuUI;
    bool _isNotifyMessage;

    /// <summary>Raised when the player lacks something that a page of the shop sells.</summary>
    public Signal<ShopVisit> ShopWanted { get; } = new();

    /// <summary>Whether a popup of this service covers the scene.</summary>
    public bool IsShowPopup
    {
        get
        {
            foreach (var popup in _popupList.Values)
            {
                if (popup.Node.Active)
                    return true;
            }

            return dialogWindow.childrenWindows.Exists(static popup => popup.IsShown);
        }
    }

    public void Initialize()
    {
        fadePanel.Node.Active = false;
        shopResult.Close();
        HideIndicator(true);
        dialogWindow.Open(null);
    }

    /// <summary>Opens a message or a question; any number of them can be open at once.</summary>
    /// <param name="isEnableClose">It can be closed without an answer, and then runs no event.</param>
    public CommonPopup ShowPopup(
        ePopupBtnType type,
        string title = "",
        string desc = "",
        CommonPopup.PopupEvent? popupEvent = null,
        string? yes = null,
        string? no = null,
        bool isEnableClose = false)
    {
        var popup = GetPopup<CommonPopup>(ePopupType.CommonPopup);
        popup.SetData(type, title, desc, popupEvent, yes, no, isEnableClose);
        popup.Open(null, dialogWindow);
        return popup;
    }

    /// <summary>The answer to a failure that the game cannot go on from.</summary>
    public CommonPopup ShowErrorRestartPopup() => ShowPopup(
        ePopupBtnType.Ok, GameTextManager.GetText(popup_title_error), GameTextManager.GetText(error_connect_message_2), _ =>
        {
            IGame.Running?.SetTimeScale(1, 1);
            IGame.Running?.RestartGame();
        });

    /// <summary>A popup of that kind to fill and open: a free common popup, or the only one of any other kind.</summary>
    /// <returns>Null when the kind has no layout.</returns>
    public PopupWindow? GetPopup(ePopupType type)
    {
        var isPooled = type == ePopupType.CommonPopup;
        var popup = isPooled ? _commonPopupPool.Find(pooled => !pooled.Node.Active) : _popupList.GetValueOrDefault(type);
        if (popup != null)
        {
            // Its last user must get their answer before the next one fills it.
            popup.windowOpenEffect?.FinishClose();
            return popup;
        }

        popup = dialogWindow.CreatePopup(PATH + type, popupParents);
        if (popup != null && isPooled)
            _commonPopupPool.Add(popup);
        else if (popup != null)
            _popupList[type] = popup;
        return popup;
    }

    public T GetPopup<T>(ePopupType type) where T : PopupWindow =>
        GetPopup(type) as T ?? throw new InvalidOperationException($"{PATH}{type} is no {typeof(T).Name}.");

    /// <summary>Removes the pooled popups, open ones too, without running their events.</summary>
    public void ClearPopupPool()
    {
        foreach (var popup in _commonPopupPool.Concat(_popupList.Values))
            dialogWindow.Discard(popup);
        _commonPopupPool.Clear();
        _popupList.Clear();
    }

    /// <returns>True when no popup of this service took the key.</returns>
    public bool BackPress()
    {
        if (_menuUI is not { Node.Active: true })
            return dialogWindow.BackPress();

        HideMenuBox();
        return false;
    }

    /// <summary>A short line that replaces the one before.</summary>
    public void SystemMessage(string? text, float duration = 1, float delay = 0)
    {
        if (!string.IsNullOrEmpty(text))
            systemMessageUI.OpenMessage(text, duration, delay);
    }

    /// <summary>An announcement, which waits for those before it.</summary>
    public void SystemEventMessage(string? text, float duration = 2)
    {
        if (string.IsNullOrEmpty(text))
            return;

        _msgQueue.Enqueue(new SystemMessageRecord(text, duration));
        if (!_isNotifyMessage)
            ShowNextEventMessage();
    }

    /// <summary>A band across the screen that says how something went.</summary>
    public void ShowResultNotice(
        string text = "", int colorIndex = ShopResultPopup.Success, bool isBlockTouch = true, float duration = 1.5f)
    {
        shopResult.SetData(text, colorIndex, isBlockTouch, duration);
        shopResult.Node.Restart();
    }

    /// <summary>Says that the player lacks these goods and, in the lobby, opens the shop where they are sold.</summary>
    public void LackGoods(eGoodsType goodsType, Window.ChageWindowStatus? onClose = null, Action<bool>? onFinished = null)
    {
        if (Shortage.Of(goodsType) is not { } shortage)
            return;

        if (shortage.Shop is { } tab)
            ShopWanted.Raise(new(tab, goodsType, () => onClose?.Invoke(null), () => onFinished?.Invoke(true)));

        var text = GameTextManager.GetText(shop_purchase_fail_money, GameTextManager.GetText(shortage.Name));
        ShowResultNotice(text, ShopResultPopup.Failure);
    }

    public void ShowMenuBox(MenuBox sender, IReadOnlyList<string>? buttonNames, MenuBoxUI.OnClickEvent? onClickEvent) =>
        GetMenu().Show(sender, buttonNames, onClickEvent);

    public void HideMenuBox() => GetMenu().Hide();

    public MenuBoxUI GetMenu() => _menuUI ??= Node.Spawn("Prefabs/UI/MenuUI", popupParents).Get<MenuBoxUI>()!;

    public BrimZelUITooltip GetTooltip() =>
        _tooltip ??= Node.Spawn("Prefabs/UI/BrimZelUITooltip", systemParents).Get<BrimZelUITooltip>()!;

    // The splash already loads scenes through this service, before the game manager has initialised anything.
    protected override void OnCreate()
    {
        IDialogs.Current = this;
        if (DesignDataManager.IsLive())
            ListenForLife(DesignDataManager.Instance.Progress, SceneLoadingProgress);
    }

    protected override void OnDestroy()
    {
        if (IDialogs.Current == this)
            IDialogs.Current = null;
    }

    void ShowNextEventMessage()
    {
        _isNotifyMessage = _msgQueue.TryDequeue(out var next);
        if (_isNotifyMessage)
            systemEventMessageUI.OpenMessage(next.text, next.duration, ShowNextEventMessage);
    }

    readonly record struct SystemMessageRecord(string text, float duration);

    /// <summary>A way into the shop for these goods, with what happens when it has closed or opened.</summary>
    public sealed record ShopVisit(eShopCategory Page, eGoodsType Goods, Action OnClosed, Action OnOpened);

    /// <summary>What missing goods are called, and the page of the shop that sells them.</summary>
    sealed record Shortage(GameTextTag Name, eShopCategory? Shop)
    {
        public static Shortage? Of(eGoodsType type) => type switch
        {
            eGoodsType.FreeGold or eGoodsType.Gold => new(goods_gold, eShopCategory.GoldGem),
            eGoodsType.FreeCash or eGoodsType.Cash => new(goods_gem, eShopCategory.GoldGem),
            eGoodsType.DroneBattery => new(goods_battery, eShopCategory.Goods),
            eGoodsType.XCoin => new(goods_xcoin, null),
            eGoodsType.Equip => new(gear_array_2, eShopCategory.Gacha),
            eGoodsType.AwakeningModuleArmor => new(awakening_module_armor, eShopCategory.Goods),
            eGoodsType.AwakeningModuleGear => new(awakening_module_gear, eShopCategory.Goods),
            eGoodsType.AwakeningModuleLegend => new(awakening_module_legend, eShopCategory.Special),
            _ => null,
        };
    }
}
