/*
 * Runs the cycle of the supply points from two times set by the server. SetSupplyActiveTime starts
 * a countdown, SetSupplyExpireTime ends it and starts the open phase, and UpdateSupply, called
 * from Frame, announces the last seconds and closes all points once the expiry has passed. Single
 * points are opened, used and taken by their index.
 */
using Brimzel.Map;
using Tolvan;

// The supply points, and the one clock by which all of them open and close.
public sealed partial class DungeonComponentManager
{
    const int SupplyAlarmSeconds = 15;
    const int SupplyWarningSecond = 9;

    /// <summary>The last second of the countdown that was announced.</summary>
    int alarmTimer;

    public List<Supply> Supplys { get; private set; } = [];

    public DateTime? SupplyActiveTime { get; private set; }

    public DateTime? SupplyExpireTime { get; private set; }

    public Supply? GetSupply(short index) => Supplys.Find(supply => supply.Index == index);

    public void SetSupplyActiveTime(DateTime time)
    {
        // A time already past is ignored and leaves the earlier value standing.
        if (time > GameConfig.NowTime)
            SupplyActiveTime = time;
    }

    public void SetSupplyExpireTime(DateTime time)
    {
        (SupplyActiveTime, SupplyExpireTime) = (null, time);
        alarmTimer = 0;
        MinimapUI.Shown?.SupplyActive();
    }

    public void ActiveSupply(short index) => GetSupply(index)?.Active(true);

    public void SetUsing(short index, bool isUsing) => GetSupply(index)?.Using(isUsing);

    public void SuccessGetSupply(short index)
    {
        if (GetSupply(index) is not { } supply)
            return;

        supply.SuccessGet();
        // The minimap is given the position in the list, not the server's index.
        MinimapUI.Shown?.SupplyGet(Supplys.IndexOf(supply));
    }

    public void ZoneChangeSupplyState(MapSupplyInfo info) => GetSupply(info.Index)?.ZoneChangeSupplyState(info.State);

    public void UpdateSupply()
    {
        // Without an active time the difference is null and the pattern fails. Frames come many
        // times a second, so the whole second is remembered: 14.6 and 14.2 seconds left both give
        // 14 and are announced once, 13.9 gives 13 and is announced again.
        if (SupplyActiveTime - GameConfig.NowTime is { TotalSeconds: < SupplyAlarmSeconds } left && left.Seconds != alarmTimer)
        {
            alarmTimer = left.Seconds;
            AnnounceSupplies(alarmTimer);
        }

        if (SupplyExpireTime < GameConfig.NowTime)
        {
            // Cleared so that closing happens once; a null expiry makes the comparison false in
            // later frames.
            SupplyExpireTime = null;
            foreach (var (index, supply) in Supplys.Index())
            {
                supply.Active(false);
                MinimapUI.Shown?.SupplyGet(index);
            }
        }
    }

    protected override void Frame() => UpdateSupply();

    static void AnnounceSupplies(int secondsLeft)
    {
        if (secondsLeft == SupplyWarningSecond)
        {
            GameNotificationUI.Instance?.ShowGameFlowNotification(GameTextManager.GetText(GameTextTag.supply1));
            SoundManager.Instance.Play(eSound.UI6);
            GameSceneManager.PlayVoice(eSound.V_SR_Warning, isPref: true);
        }

        if (secondsLeft != 0)
            MinimapUI.Shown?.SupplyOpenAlarm();
    }

    void ClearSupplies() => (Supplys, SupplyActiveTime, SupplyExpireTime) = ([], null, null);
}
