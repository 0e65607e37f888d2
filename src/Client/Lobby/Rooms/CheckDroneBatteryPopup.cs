/// <summary>Warns before a battle that the drone will stay at home for want of batteries.</summary>
public sealed class CheckDroneBatteryPopup : LobbyPopup
{
    const string SettingsKey = "DroneBatteryPopup";

    public Toggle doNotShowToggle = null!;
    public Button shopButton = null!;

    Action<eButtonType>? _buttonEvent;
    eButtonType _result;

    /// <summary>How the prompt was left.</summary>
    public enum eButtonType
    {
        None,
        GotoShop,
        Battle,
        DoNotShowAgain,
        Close,
    }

    /// <summary>When the player last asked for peace, which lasts for that day.</summary>
    static DateTime CheckTime
    {
        get => Utils.DateTimeParse(Settings.GetString(SettingsKey));
        set
        {
            Settings.Set(SettingsKey, value.ToStringEx());
            Settings.Flush();
        }
    }

    public static bool IsOpenAvailable() => OnceADay.IsDue(CheckTime) && ModelCenter.Inventory.LacksBattery;

    public override void StartProcess()
    {
        doNotShowToggle.Set(false, notify: false);
        shopButton.Usable = LobbySceneUIController.Instance?.Links.Has(LobbyTarget.Shop) ?? false;
    }

    public void ButtonEvent(Action<eButtonType> callback) => (_buttonEvent, _result) = (callback, eButtonType.None);

    public override void Close() => Choose(eButtonType.Close);

    public void Choose(eButtonType result)
    {
        if (result == eButtonType.DoNotShowAgain)
            CheckTime = GameConfig.NowTime;

        _result = result;
        base.Close();
    }

    protected override void CloseProcess()
    {
        base.CloseProcess();
        (var callback, _buttonEvent) = (_buttonEvent, null);
        callback?.Invoke(_result);
    }
}
