/*
 * Chooses what follows a hero's death. DeadHero sends the player's own death to MyHeroDied, which
 * branches by match type, and checks after another hero's death whether the battle is won. In a
 * plain battle royal ProcBattleRoyalMyHeroDeath waits, shows the notice and ends in
 * GoSpectatorMode. In a team death match MyHeroDeadUI starts the rebirth counter instead, and
 * RebirthGameUI puts the screen back.
 */
using Notification = NotificationCenter.Notification;

// What the window shows when heroes fall: the wait for a rebirth, the view of a spectator, or the end.
public sealed partial class BattleWindow
{
    const float DeathPause = 3;
    const float EndPause = 1.5f;

    /// <summary>
    /// Without match data the comparison with null is false, so the team counts as fallen.
    /// </summary>
    public static bool IsMyTeamAlive => Match?.GetCurrentLiveTeamHeroCount(Heroes.MyHeroTeamNo) > 0;

    static bool HasSomeoneToWatch => MatchType switch
    {
        eBattleMatchType.TeamDeathMatch => false,
        eBattleMatchType.TeamBattleRoyal => IsMyTeamAlive,
        _ => Heroes.GetCurrentLiveHeroCount() >= 2,
    };

    public void GoSpectatorMode()
    {
        // An observer gets in whatever the number of living heroes; a fallen player needs someone
        // left to watch.
        if (!ModelCenter.Battle.IsObserverUser && !HasSomeoneToWatch)
            return;

        // Nothing has shown these yet to a player who comes back with a new game.
        if (!topRightUI.Active)
            ShowSurroundings();

        // A death routine still waiting would otherwise show the death notice over the spectator's
        // view. When the routine itself calls this, it is already at its last step.
        Stop(nameof(ProcBattleRoyalMyHeroDeath));
        minimapUI.SetSpectatorMode();
        emoticons.Close();
        GameNotificationUI.Instance.HideMyDeathNotification();
        spectatorMode.ShowSpectatorMode();
        GameCameraController.Instance.ShowSpectatorMode();

        // For a fallen player the back key now leaves the battle.
        optionKey.Active = Heroes.MyHero is null;
        spectatorMode.exitKey.Active = !optionKey.Active;
    }

    public void MyHeroDeadUI()
    {
        if (MatchType == eBattleMatchType.TeamDeathMatch)
            rebirthCounter.Show(Heroes.MyHero);
    }

    public void RebirthGameUI()
    {
        if (spectatorMode.IsShow)
            spectatorMode.ExitSpectatorMode(isCameraTargetNull: true);
        if (minimapUI.Node.Shown)
            minimapUI.SetTarget(Heroes.MyHero);

        topUI.Active = true;
        if (!MatchInfo.IsRoundMatch)
            infoButton.Active = true;

        rebirthCounter.Hide();
        emoticons.Close();
        Controller.dPad.ShowUI();
    }

    void DeadHero(Notification isMyHero)
    {
        // WinTeam counts only from 0 up; null or a negative number means that no team has won yet.
        if (isMyHero.bValue)
            MyHeroDied();
        else if (MatchType == eBattleMatchType.TeamBattleRoyal && Match?.WinTeam() is >= 0 and var winner)
            Run(BattleEndAnim(Heroes.IsMyTeam(winner)));
        else if (MatchType == eBattleMatchType.BattleRoyal && Heroes.GetCurrentLiveHeroCount() <= 1)
            Run(BattleEndAnim(isWin: true));
    }

    void MyHeroDied()
    {
        infoButton.Active = MatchType == eBattleMatchType.TeamDeathMatch;
        switch (MatchType)
        {
            case eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamRoundMatch:
                break;

            case eBattleMatchType.TeamBattleRoyal:
                topUI.Active = false;
                // With a teammate alive the view changes at once, without the pauses of the solo
                // routine.
                if (IsMyTeamAlive)
                    GoSpectatorMode();
                else
                    Run(BattleEndAnim(isWin: false));
                break;

            case eBattleMatchType.SingleRoundMatch:
                emoticons.Open();
                break;

            default:
                emoticons.Open();
                topUI.Active = false;
                Run(ProcBattleRoyalMyHeroDeath(), nameof(ProcBattleRoyalMyHeroDeath));
                break;
        }
    }

    IEnumerator<Wait> ProcBattleRoyalMyHeroDeath()
    {
        yield return Wait.Seconds(DeathPause);

        GameNotificationUI.Instance.ShowMyDeathNotification();
        // A forced leave still gets the death notice, but not the spectator's view. Otherwise that
        // view comes 3 + 3 = 6 seconds after the death.
        if (GameSceneManager.Instance.isForceBattleLeave)
            yield break;

        yield return Wait.Seconds(DeathPause);

        GoSpectatorMode();
    }

    IEnumerator<Wait> BattleEndAnim(bool isWin)
    {
        yield return Wait.Seconds(EndPause);

        topUI.Active = topRightUI.Active = Controller.specialRelicTimer.Node.Active = infoButton.Active = false;
        yield return Wait.Seconds(EndPause);

        // A spectator gets the win notice too, if the hero he last selected is still alive.
        if (isWin || spectatorMode is { IsShow: true, PrevSelectHero.IsLive: true })
            GameNotificationUI.Instance.ShowWinNotification();
    }
}
