using Server;

namespace Staging;

// The way through a battle: the mode page, the queue, the menu by which it is left, and its result.
public sealed partial class Playthrough
{
    /// <summary>From the home page to the mode page, until its cards have come to rest.</summary>
    public BattleRoomWindow OpenModePage()
    {
        if (LobbySceneUIController.Instance.CurrentFrameWindow is not BattleRoomWindow)
            Tap("battleButton");

        Until(() => LobbySceneUIController.Instance.CurrentFrameWindow is BattleRoomWindow && !DialogManager.IsShowIndicator);
        Seconds(1);
        return (BattleRoomWindow)LobbySceneUIController.Instance.CurrentFrameWindow!;
    }

    /// <summary>From the home page to the card of a mode, and through it.</summary>
    public BattleRoomWindow ChooseMode(eBattleSelect mode)
    {
        var page = FindMode(mode);
        Tap(page.Node.All<BattleModeElement>().Find(card => card.battleSelect == mode)!.playButton.Node);
        return page;
    }

    public BattleRoomWindow FindMode(eBattleSelect mode)
    {
        var page = OpenModePage();
        var card = page.Node.All<BattleModeElement>().Find(card => card.battleSelect == mode)!;
        while (BattleRoomWindow.current != mode)
        {
            var isBefore = card.Node.WorldPosition.X < page.centerOnChild.Current!.WorldPosition.X;
            Tap((isBefore ? page.prevButton : page.nextButton).Node);
            Seconds(1);
        }

        return page;
    }

    /// <summary>From the home page through the mode page into the queue of a normal battle.</summary>
    public void QueueForBattle() => Tap(OpenModePage().normalModeElement.playButton.Node);

    /// <summary>Into that very battle, past the queue and its draw of a map.</summary>
    public void EnterBattle(BattleOrder order) => EnterBattle(Servers.OpenBattle(order));

    /// <summary>Into one that has been opened.</summary>
    public void EnterBattle(long battle)
    {
        BattleNetManager.Instance.MatchOk(new TolvanMatch.MatchOK
        {
            BattleServer = "127.0.0.1",
            BattlePort = Servers.Battle.Port,
            BattleKey = Servers.Battle.Key,
            BattleIdx = battle,
        });
        AwaitBattle();
    }

    public void AwaitBattle() => Until(() => GameSceneManager.Instance is { IsPlaying: true }, what: "the battle's start");

    /// <summary>Leaves the battle by its menu. A hero who falls on the way there has left it already.</summary>
    public void GiveUpBattle()
    {
        const string Leave = nameof(GameOptionWindow.gameExitButton);
        var menu = GameSceneUIController.Instance.battleWindow.optionWindow;
        while (!Autopilot.IsOver && HeroManager.Instance.MyHero is { IsDead: false })
        {
            if (CanTap(Leave))
            {
                Tap(Leave);
                Tap("yesButton");
                return;
            }

            // The key first closes what else is open, such as a shop.
            if (!menu.Node.Shown)
                Inject.Tap(Key.Escape);

            Seconds(0.5);
        }
    }

    /// <summary>Back into the lobby as fast as possible, past the menu and the result.</summary>
    public void AbandonBattle()
    {
        BattleNetManager.Instance.SendBattleLeaveQ();
        ReachResult();
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Until(() => IsSettledIn(eScene.Lobby));
    }

    /// <summary>From the player's last moment in a battle to its result; a fallen one does not stay to watch.</summary>
    public void ReachResult()
    {
        const string StopWatching = nameof(SpectatorMode.exitSpectatorModeButton);
        Until(() => IsSettledIn(eScene.GameResult) || CanTap(StopWatching), what: "the battle's end");
        if (CanTap(StopWatching))
        {
            Tap(StopWatching);
            if (DialogManager.Instance.IsShowPopup)
                Tap("yesButton");
        }

        Until(() => IsSettledIn(eScene.GameResult), what: "the result");
    }

    /// <summary>Takes what the result still has to give, and goes back to the bare home page.</summary>
    public void LeaveResult()
    {
        CloseResult();
        ArriveInLobby();
    }

    /// <summary>The same, but keeps what the lobby opens: after some battles it leads back into a room.</summary>
    public void CloseResult()
    {
        const string CoverOfTheRanking = "hideTrigger";
        do
        {
            AnswerPopups();
            Until(() => IsPopupOpen || CanTap("closeButton") || CanTap(CoverOfTheRanking), what: "the way out of the result");
        }
        while (IsPopupOpen);

        if (CanTap(CoverOfTheRanking))
            Tap(CoverOfTheRanking);

        Tap("closeButton");
    }
}
