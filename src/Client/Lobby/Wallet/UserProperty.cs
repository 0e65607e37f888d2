/*
 * Shows the amount of the goods chosen by _type, with an icon and an optional buy button. GetValue
 * reads the amount from the models; UpdateValue hands it either to SetMoney, which counts up or
 * down to it over durationTime, or to ShowAtOnce. _currentValue is the number on the label and
 * _targetValue the one it is heading for. OnShow sets the amount without counting and then listens
 * for changes; goods that match no case there change only through calls from outside.
 */
using Tolvan;

/// <summary>One entry of the wallet: how much of some goods the player holds, counting to each change.</summary>
public sealed class UserProperty : Component
{
    const float PulseSeconds = 0.25f;
    static readonly Vector3 PulseScale = new(1.5f, 1.5f, 1);

    public eGoodsType _type;
    public Sprite icon = null!;
    public Sprite? iconShadow;
    public Label amount = null!;
    public Node? fx_receive;
    public Button? buyButton;
    public bool isEnableBuyButton = true;
    public float durationTime = 0.25f;

    long _currentValue;
    long _targetValue;
    /// <summary>
    /// The last wish given to SetActiveBuyButton, kept so that OnCreate can apply it again.
    /// </summary>
    bool wantsBuyButton = true;
    Tween? _tweenScale;

    static InventoryModel Inventory => ModelCenter.Inventory;

    static LobbySceneUIController? Lobby => LobbySceneUIController.Instance;

    /// <summary>The gold of before the battle, until the home page has let the gain fly in.</summary>
    static long ShownGold => ModelCenter.Battle.PreBattleData is { didHomeUpdateUI: false } before
        && (ModelCenter.Battle.BattleReward?.GoldAll ?? Inventory.Gold - before.playerGold) > 0
        ? before.playerGold
        : Inventory.Gold;

    /// <summary>
    /// Gold may lag behind the inventory: with 500 before the battle and a reward of 120, it reads
    /// 500 until didHomeUpdateUI is set.
    /// </summary>
    public long GetValue() => _type switch
    {
        eGoodsType.Gold or eGoodsType.FreeGold => ShownGold,
        eGoodsType.Cash or eGoodsType.FreeCash => Inventory.Cash,
        eGoodsType.Energy1 => Inventory.Energy1,
        eGoodsType.Energy2 => Inventory.Energy2,
        eGoodsType.DroneBattery => Inventory.Battery,
        eGoodsType.XCoin => Inventory.XCoin,
        _ => Inventory.CountOf(_type),
    };

    public void SetMoney(long value, bool isPlaySound = true)
    {
        // Set before the count starts, because UpdateMoney reads this field on every frame.
        _targetValue = value;
        if (isPlaySound)
            UiSound.Play(eSound.Battle_Reward_get);
        Run(UpdateMoney(), nameof(UpdateMoney));
    }

    /// <summary>
    /// Adds to the target, not to the number on the label, so a gain during a count is not lost: on
    /// the way from 100 to 150, adding 30 aims at 180 even if the label reads 120.
    /// </summary>
    public void AddMoney(long value) => SetMoney(_targetValue + value);

    /// <summary>Shows the models' amount: counting with the sound, or at once.</summary>
    public void UpdateValue(bool isEffect)
    {
        if (isEffect)
            SetMoney(GetValue());
        else
            ShowAtOnce(GetValue());
    }

    /// <summary>Shows an amount without counting to it.</summary>
    public void ShowAtOnce(long value)
    {
        // A count still running would write over the new amount on its next frame.
        Stop(nameof(UpdateMoney));
        SetValue(_targetValue = value);
    }

    public void PlayReceiveEffect() => fx_receive?.Restart();

    public void SetActiveBuyButton(bool isActive)
    {
        wantsBuyButton = isActive;
        // The wish alone is not enough: the layout must allow the button and the lobby must have a
        // link to the shop. Without a lobby the comparison is false and the button stays hidden.
        buyButton?.Node.Active = isActive && isEnableBuyButton && Lobby?.Links.Has(LobbyTarget.Shop) == true;
    }

    /// <summary>Leads to what the shop sells of these goods.</summary>
    public void OnClickBuy()
    {
        // Goes on only if there is a lobby and it shows no shop yet.
        if (Lobby is not { ShownShop: null })
            return;

        // The wallet may lie over a question about a price, which would come between the shop and what that asks.
        DialogManager.Instance.dialogWindow.childrenWindows.Find(popup => popup is BuyPopup)?.CloseAtOnce();

        if (_type == eGoodsType.XCoin)
        {
            Lobby.OpenShopPopup(eShopType.XCoin);
            return;
        }

        Lobby.OpenShopFor(_type, _type switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold or eGoodsType.Cash or eGoodsType.FreeCash => eShopCategory.GoldGem,
            _ when _type.IsModule() || _type == eGoodsType.DroneBattery => eShopCategory.Goods,
            _ => eShopCategory.None,
        });
    }

    public void OneShotCountScale()
    {
        // Calls during a pulse are ignored, so gains in quick succession do not keep throwing the
        // number back to its full size.
        if (_tweenScale is { Playing: true })
            return;

        amount.Node.Scale = PulseScale;
        _tweenScale = Tween.Scale(amount.Node, Vector3.One, PulseSeconds);
    }

    public void UpdateIcon()
    {
        // Energy keeps the sprites its layout came with, shadow included.
        if (_type is eGoodsType.Energy1 or eGoodsType.Energy2)
            return;

        var sprite = _type == eGoodsType.DroneBattery ? "Battery"
            : _type.IsModule() ? Utils.GetGoodsSprite(_type, 0)
            : Utils.GetMoneyIconSprite(_type);
        // An empty name leaves the icon alone; the shadow then copies whatever the icon shows.
        if (sprite.Length > 0)
            icon.SpriteName = sprite;
        iconShadow?.SpriteName = icon.SpriteName;
    }

    /// <summary>The battery is red while it does not carry the chosen drone through a battle.</summary>
    public void UpdateBatteryUI() =>
        amount.Color = Inventory.Battery < DroneData.Instance.GetData(ModelCenter.Player.SelDroneId)?.BatteryConsumtion
            ? Color.Red
            : UiColors.Bone;

    protected override void OnCreate()
    {
        SetActiveBuyButton(wantsBuyButton);
        UpdateIcon();
    }

    protected override void OnShow()
    {
        fx_receive?.Active = false;
        UpdateValue(isEffect: false);
        switch (_type)
        {
            case eGoodsType.Gold or eGoodsType.FreeGold:
                Listen(Inventory.ChangeGold, UpdateValue);
                break;
            case eGoodsType.Cash or eGoodsType.FreeCash:
                Listen(Inventory.ChangeCash, UpdateValue);
                break;
            case eGoodsType.XCoin:
                Listen(Inventory.ChangeXCoin, UpdateValue);
                break;
            case eGoodsType.DroneBattery:
                // The colour depends on both the charge and the chosen drone, so a change of
                // either has to renew it.
                UpdateBatteryUI();
                Listen(ModelCenter.Player.ChangeDrone, UpdateBatteryUI);
                Listen(Inventory.ChangeBattery, _ => UpdateBatteryUI());
                Listen(Inventory.ChangeBattery, UpdateValue);
                break;
            case var _ when _type.IsModule():
                // This signal hands over no effect flag, so each inventory change counts with the
                // sound.
                Listen(Inventory.ChangeInventory, () => UpdateValue(isEffect: true));
                break;
        }
    }

    /// <summary>
    /// Moves evenly from the number on the label to the target: from 100 to 200 in 0.25 seconds, it
    /// reads 140 after 0.1. A durationTime of zero skips the loop and shows the target at once.
    /// </summary>
    IEnumerator<Wait> UpdateMoney()
    {
        var start = _currentValue;
        for (var time = 0f; time < durationTime; time += Time.Delta)
        {
            // The product is taken in double, since a float no longer holds every whole number
            // beyond about 16.7 million.
            SetValue(start + (long)((_targetValue - start) * (double)(time / durationTime)));
            yield return Wait.Frame;
        }

        // The loop ends before the share is sure to reach 1, so this step lands on the exact
        // target.
        SetValue(_targetValue);
    }

    /// <summary>
    /// Writes the field and the label together, so the next count starts from the number the player
    /// sees.
    /// </summary>
    void SetValue(long value) => (_currentValue, amount.Text) = (value, value.ToString("n0"));
}
