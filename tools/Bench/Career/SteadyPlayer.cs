namespace Bench;

/// <summary>
/// Somebody who comes back every day. By taps alone he takes all that is offered, fights a few battles, and spends what he has earned.
/// </summary>
sealed partial class SteadyPlayer(Playthrough play)
{
    const int BattlesADay = 3;
    const int MostInARow = 50;

    /// <summary>The home page's buttons, and what he presses on their screens for as long as it is offered.</summary>
    static readonly (string Opener, string[] Claims)[] Rounds =
    [
        ("mailButton", ["receiveAllButton"]),
        ("questButton", ["receiveAllButton"]),
        ("challengeButton", ["receiveButton"]),
        ("seasonQuestButton", ["receiveButton_enable", "mainReceiveButton"]),
        ("userBuffButton", ["getRewardButton"]),
        ("spinButton", ["spinButton"]),
        ("battleStarButton", []),
        ("profileButton", ["rewardButton"]),
    ];

    /// <summary>The arena has let him in.</summary>
    public bool HasSeenArena { get; private set; }

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public void LiveADay()
    {
        GoRound();
        for (var battle = 0; battle < BattlesADay; battle++)
            Fight();

        GoRound();
        PlayFestival();
        VisitArena();
        Shop();
        Improve();
    }

    /// <summary>A button of that name that takes taps now.</summary>
    static Button? Offered(string name) => Node.Roots.SelectMany(root => root.All<Button>(hidden: false))
        .FirstOrDefault(button => button.LooksUsable && NameOf(button) == name && Playthrough.CanTap(button.Node));

    static string NameOf(Button button) =>
        button.Node.Parent is { } parent && parent.Get<TwinButton>()?.usable == button ? parent.Name : button.Node.Name;

    /// <summary>Taps it, and goes on from what is told.</summary>
    void Press(Node node)
    {
        play.Tap(node);
        play.Seconds(1);
        play.AnswerDialogs();
    }

    void PressAll(string name)
    {
        for (var count = 0; Offered(name) is { } button; count++)
        {
            if (count == MostInARow)
                throw new TimeoutException($"'{name}' is offered again and again.");

            Press(button.Node);
        }
    }

    /// <summary>Opens a screen of the home page, if it has the button: not all are there from the first day.</summary>
    bool Open(string opener)
    {
        play.AnswerPopups();
        if (Offered(opener) is not { } button)
            return false;

        play.Tap(button.Node);
        play.Until(() => Lobby.CurrentPage != LobbyTarget.Home || Playthrough.IsPopupOpen, what: $"what '{opener}' leads to");
        play.Seconds(1);
        play.AnswerDialogs();
        return true;
    }

    /// <summary>Closes the screen, and then whatever the home page has to tell.</summary>
    void GoHome()
    {
        play.AnswerPopups();
        if (Lobby.CurrentPage != LobbyTarget.Home)
        {
            Inject.Tap(Key.Escape);
            play.Until(() => Lobby.CurrentPage == LobbyTarget.Home, what: $"the way home from {Lobby.CurrentPage}");
        }

        play.AnswerPopups();
    }

    void GoRound()
    {
        foreach (var (opener, claims) in Rounds)
        {
            if (!Open(opener))
                continue;

            Array.ForEach(claims, PressAll);
            GoHome();
        }

        // One press opens one box.
        foreach (var gauge in Lobby.homeWindow.Node.All<RirerButton>())
        {
            while (gauge.totalGroup.Shown)
                Press(gauge.Node);
        }
    }

    /// <summary>Ranked, if the season lets him and he has not spent the fee.</summary>
    void Fight()
    {
        play.AnswerPopups();
        var league = ModelCenter.League;
        var isRanked = HasClashLeague() && league.IsProcessRankingTwo && league.IsRemainRankingTwoPlayCount()
            && ModelCenter.Inventory.Gold >= league.rankingTwoSchedule!.EnterGoldFee;
        play.ChooseMode(isRanked ? eBattleSelect.RankBattleRoyal : eBattleSelect.NormalBattleRoyal);
        play.AwaitBattle();
        new Autopilot(play).PlayToTheEnd();
        play.ReachResult();
        play.LeaveResult();
    }

    static bool HasClashLeague() => (int)ModelCenter.League.League >= FactorREFData.Instance.data.BattleclashAvailableLeague;

    void VisitArena()
    {
        if (HasSeenArena || !HasClashLeague())
            return;

        play.ChooseMode(eBattleSelect.Arena);
        play.Until(() => Lobby.CurrentPage == LobbyTarget.Arena && !DialogManager.IsShowIndicator, what: "the arena");
        HasSeenArena = true;
        play.Tap("homeButton");
        GoHome();
    }
}
