/*
 * Leads a hunt from the server's word to its end. SetWantedInfo stores the times, UpdateWanted
 * compares them with the game clock on each frame of play, and EndWantedByDeath ends the hunt
 * early when the wanted hero dies. WantedTimeState gathers the turns already announced as flags,
 * so that none is announced twice. ForgetWanted clears it together with WantedInfo, which makes
 * room for the next hunt.
 */
using Brimzel.Character;
using TolvanBattle;

// The hunt for the hero with a price on his head.
public sealed partial class GameSceneManager
{
    /// <summary>Null while nobody is wanted.</summary>
    public WantedInfo? WantedInfo { get; private set; }

    public BattleHero? WantedHero { get; private set; }

    /// <summary>What has been announced of the present hunt.</summary>
    public eWantedTimeState WantedTimeState { get; private set; }

    public void SetWantedInfo(WantedInfo info)
    {
        WantedInfo = info;
        WantedHero = Heroes.FindHero(info.WantedHeroIndex);

        // A hunt that is told of late, after a reconnect, is shown as it stands and without its announcements.
        var now = GameConfig.NowTime;
        // Already over: dropped without showing an end.
        if (info.WantedEndTime <= now)
        {
            ForgetWanted();
        }
        else if (info.WantedEnd_AlarmTime <= now || info.WantedHero_ExposeTime <= now)
        {
            var isAlarm = info.WantedEnd_AlarmTime <= now;
            // Open and Expose are marked even if only one later time has passed, so UpdateWanted
            // does not announce them afterwards. If the alarm is still to come its flag stays
            // unset, and UpdateWanted announces it in time.
            WantedTimeState = eWantedTimeState.Open | eWantedTimeState.Expose | (isAlarm ? eWantedTimeState.Alarm : 0);
            BattleScreen.wantedUI.SetOpened(isAlarm);
            MinimapUI.Shown?.ChangeWantedState(eWantedState.MinimapOpen);
        }
        else if (WantedTimeState != eWantedTimeState.None)
        {
            // His next victim has raised the bounty.
            BattleScreen.wantedUI.SetWantedInfo();
        }
    }

    /// <summary>Announces at most one turn of the hunt a frame.</summary>
    public void UpdateWanted()
    {
        if (WantedInfo is not { } hunt)
            return;

        var now = GameConfig.NowTime;
        // The opening comes first even if the end has passed too; the end then follows on the next
        // frame.
        if (WantedTimeState == eWantedTimeState.None)
        {
            if (hunt.WantedStartTime <= now)
                AdvanceWanted(eWantedTimeState.Open, eWantedState.Open);
        }
        else if (hunt.WantedEndTime <= now)
        {
            // Checked before the alarm, so a hunt that is over no longer warns of its end.
            EndWanted(eWantedState.Delete);
        }
        else if (!HasAnnounced(eWantedTimeState.Alarm) && hunt.WantedEnd_AlarmTime <= now)
        {
            AdvanceWanted(eWantedTimeState.Alarm, eWantedState.EndTimeAlarm);
        }
        else if (!HasAnnounced(eWantedTimeState.Expose) && hunt.WantedHero_ExposeTime <= now)
        {
            AdvanceWanted(eWantedTimeState.Expose, eWantedState.MinimapOpen);
            Notices.Info(GameTextTag.wanted1);
        }
    }

    public void EndWantedByDeath(short deadIndex, Character? killer)
    {
        // With no hunt the index is null and differs from any dead index. A hunt that has not
        // opened yet survives the death.
        if (WantedInfo?.WantedHeroIndex != deadIndex || !HasAnnounced(eWantedTimeState.Open))
            return;

        // Only a hero makes an arrest; a monster or an unknown killer just deletes the hunt. The
        // notice is for arrests by others than the player.
        EndWanted(killer is BattleHero ? eWantedState.Arrest : eWantedState.Delete);
        if (killer is BattleHero { IsMe: false })
            Notices.Info(GameTextTag.wanted2);
    }

    static void ShowWanted(eWantedState state)
    {
        BattleScreen.wantedUI.ChangeWantedState(state);
        MinimapUI.Shown?.ChangeWantedState(state);
    }

    bool HasAnnounced(eWantedTimeState turn) => (WantedTimeState & turn) != 0;

    void AdvanceWanted(eWantedTimeState turn, eWantedState shown)
    {
        WantedTimeState |= turn;
        ShowWanted(shown);
    }

    void EndWanted(eWantedState shown)
    {
        // Shown while WantedInfo is still set; ForgetWanted takes it away.
        ShowWanted(shown);
        ForgetWanted();
    }

    void ForgetWanted()
    {
        WantedTimeState = eWantedTimeState.None;
        WantedInfo = null;
    }
}
