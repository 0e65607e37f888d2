using Tolvan;

/// <summary>The row of counters at the top of the lobby; each window says which of them it wants.</summary>
public sealed partial class WalletController : Component
{
    /// <summary>As a layer or a depth: leave it as it is.</summary>
    public const int Keep = -1;

    /// <summary>What the menu button takes of the top edge.</summary>
    const float MenuRoom = 64;

    public Panel walletPanel = null!;
    public Grid grid = null!;
    public UserProperty battery = null!;
    public UserProperty gold = null!;
    public UserProperty gem = null!;
    public UserProperty xCoin = null!;
    public UserProperty AwakeningModuleGear = null!;
    public UserProperty AwakeningModuleArmor = null!;
    public UserProperty AbilityChangeModule = null!;
    public UserProperty AwakeningModuleLegend = null!;

    List<Tween> _uiTweeners = [];
    bool isInCorner;

    public WalletEntries Shown { get; private set; } = WalletEntries.All;

    public bool IsEnableBattery => Shown.HasFlag(WalletEntries.Battery);
    public bool IsEnableGold => Shown.HasFlag(WalletEntries.Gold);
    public bool IsEnableGem => Shown.HasFlag(WalletEntries.Gem);
    public bool IsEnableXCoin => Shown.HasFlag(WalletEntries.XCoin);
    public bool IsEnableAwakeningModuleGear => Shown.HasFlag(WalletEntries.AwakeningModuleGear);
    public bool IsEnableAwakeningModuleArmor => Shown.HasFlag(WalletEntries.AwakeningModuleArmor);
    public bool IsEnableAbilityChangeModule => Shown.HasFlag(WalletEntries.AbilityChangeModule);
    public bool IsEnableAwakeningModuleLegend => Shown.HasFlag(WalletEntries.AwakeningModuleLegend);

    /// <summary>In the order of the bits of <see cref="WalletEntries"/>.</summary>
    UserProperty[] Entries => field ??=
        [battery, gold, gem, xCoin, AwakeningModuleGear, AwakeningModuleArmor, AbilityChangeModule, AwakeningModuleLegend];

    /// <summary>The state before any window has asked: no entries, at the bottom, with buy buttons.</summary>
    public void InitUI()
    {
        Shown = WalletEntries.None;
        SetLayerAndDepth(Keep, 0);
        SetActiveBuyButton(true);
    }

    public void SetUI(WalletEntries entries)
    {
        Shown = entries;
        UpdateUI();
    }

    public void SetLayerAndDepth(int layer, int depth)
    {
        if (layer != Keep)
            walletPanel.Node.SetLayers(layer);
        if (depth != Keep)
            walletPanel.Depth = depth;
        UpdateUI();
    }

    public void SetActiveBuyButton(bool isActive) => Array.ForEach(Entries, entry => entry.SetActiveBuyButton(isActive));

    /// <summary>Moves the counters to the edge of the screen while a window covers the menu button, and back.</summary>
    public void MoveIntoCorner(bool isFree)
    {
        if (isFree != isInCorner)
            grid.Node.Position += new Vector3(isFree ? MenuRoom : -MenuRoom, 0, 0);

        isInCorner = isFree;
    }

    public void ShowUI()
    {
        walletPanel.Node.Active = true;
        _uiTweeners.ForEach(tween => tween.Play());
    }

    public void HideUI() => (walletPanel.Node.Active, walletPanel.Alpha) = (false, 0);

    public void SetShown(bool isShown)
    {
        if (!isShown)
            HideUI();
        else if (!walletPanel.Node.Active)
            ShowUI();
    }

    public void SetMoney(eGoodsType type, long amount) => EntryOf(type)?.SetMoney(amount);

    public void AddMoney(eGoodsType type, long amount) => EntryOf(type)?.AddMoney(amount);

    public UserProperty? EntryOf(eGoodsType type) => type switch
    {
        eGoodsType.FreeGold => gold,
        eGoodsType.FreeCash => gem,
        _ => Array.Find(Entries, entry => entry._type == type),
    };

    protected override void OnCreate() => _uiTweeners = Node.All<Tween>();

    void UpdateUI()
    {
        for (var i = 0; i < Entries.Length; i++)
            Entries[i].Node.Active = Shown.HasFlag((WalletEntries)(1 << i));
        grid.Reposition();
    }

    /// <summary>The bar as one window wants it.</summary>
    public sealed record WalletUI(Window window, int depth, int layer, WalletEntries entries);
}
