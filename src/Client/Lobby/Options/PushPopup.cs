/*
 * Edits three reminders kept in the device's options and one kept by the server, with a toggle for
 * all that mirrors them. Redraw fills the toggles from the stored values. OnChangeToggle stores
 * the local ones at once, while the friend gift choice waits in its toggle until Close sends it.
 * Code sets toggles with notify: false, so that filling them does not set off the change handlers.
 */
using TolvanGame;

/// <summary>Which reminders the player wants. Those of this device act at once, the one of the server when the popup closes.</summary>
public sealed class PushPopup : LobbyPopup
{
    public Toggle allToggle = null!;
    public Toggle battleClashToggle = null!;
    public Toggle battleStarStartToggle = null!;
    public Toggle battleStarRewardToggle = null!;
    public Toggle friendGiftToggle = null!;

    static Option Options => Option.Instance;

    static bool IsCheckFriendGiftPush => ModelCenter.Player.PlayerInfo.FriendGiftPush == 1;

    (Toggle Toggle, Option.eLocalPush Push)[] LocalPushes =>
    [
        (battleClashToggle, Option.eLocalPush.RankingTwoEnd),
        (battleStarStartToggle, Option.eLocalPush.BattleStarEventStart),
        (battleStarRewardToggle, Option.eLocalPush.BattleStarEventReward),
    ];

    public override void Close()
    {
        // An unchanged choice sends no request. The test stands before base.Close because it
        // depends on the popup still being shown.
        if (IsShown && friendGiftToggle.IsOn != IsCheckFriendGiftPush)
            this.Send(new FriendGiftPushReq { FriendGiftPush = (sbyte)(friendGiftToggle.IsOn ? 1 : 0) }, _ => { });

        base.Close();
    }

    public void OnChangeToggle()
    {
        foreach (var (toggle, push) in LocalPushes)
            Apply(push, toggle.IsOn);

        UpdateAllToggleUI();
    }

    public void OnChangeAllToggle(bool isOn)
    {
        // All toggles change silently before one call applies them, so that no handler sees a mix
        // of old and new values.
        foreach (var (toggle, _) in LocalPushes)
            toggle.Set(isOn, notify: false);

        friendGiftToggle.Set(isOn, notify: false);
        OnChangeToggle();
    }

    protected override void Redraw()
    {
        foreach (var (toggle, push) in LocalPushes)
            toggle.Set(Options.IsCheckLocalPush(push), notify: false);

        friendGiftToggle.Set(IsCheckFriendGiftPush, notify: false);
        UpdateAllToggleUI();
    }

    static void Apply(Option.eLocalPush push, bool isOn)
    {
        // Each tap passes all the local reminders through here; without this test, those already
        // on would be scheduled again.
        if (isOn == Options.IsCheckLocalPush(push))
            return;

        if (isOn)
        {
            Options.CheckLocalPush(push);
            Options.ScheduleLocalPush(push);
        }
        else
        {
            Options.UnCheckLocalPush(push);
        }
    }

    void UpdateAllToggleUI() =>
        allToggle.Set(friendGiftToggle.IsOn && LocalPushes.All(entry => entry.Toggle.IsOn), notify: false);
}
