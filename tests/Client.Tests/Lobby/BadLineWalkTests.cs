/*
 * Walks at random through lobby screens over a line that loses, repeats and cuts off requests,
 * then checks that the client's model equals what a fresh start loads from the servers. Walk
 * enriches the account, restarts the client so that it loads the riches, and enters the lobby
 * through the FaultyLine. On each screen it taps random buttons, and GoTo brings it back whenever
 * it has strayed. The picture of the model is taken on a clean line, before the run ends and the
 * lobby is entered anew.
 */
using Brimzel.Shop;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>A rich player in a hurry, while answers get lost and servers die.</summary>
public sealed class BadLineWalkTests : LobbyTest
{
    const int StepsOnAPage = 100;

    /// <summary>They lead to a battle, or restart the game.</summary>
    static readonly string[] Exits =
        ["trainingButton", "experienceButton", "genderButton", "battleRoomButton", "shortcutButton", "shopButton"];

    static readonly LobbyTarget[] HeroPages =
        [LobbyTarget.Equipment, LobbyTarget.Awakening, LobbyTarget.Skin, LobbyTarget.Equipment, LobbyTarget.Drone, LobbyTarget.Awakening];

    static readonly LobbyTarget[] EventScreens =
    [
        LobbyTarget.GachaBoard, LobbyTarget.Marble, LobbyTarget.EventPage, LobbyTarget.SeasonQuest, LobbyTarget.BattleStarEvent,
        LobbyTarget.Challenge, LobbyTarget.Quest, LobbyTarget.Roulette, LobbyTarget.FreeReward, LobbyTarget.Mail,
    ];

    static readonly eGoodsType[] Modules =
        [eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleLegend, eGoodsType.AbilityChangeModule];

    [Fact]
    public void GameAndServerAgreeAfterARandomWalk() =>
        Walk(HeroPages, StepsOnAPage, player => Array.ForEach(Modules, module => player.Credit(module, 0, 500)));

    /// <summary>
    /// A third of the steps, 100 / 3 = 33, is spent on each event screen.
    /// </summary>
    [Fact]
    public void GameAndServerAgreeAfterARandomWalkThroughTheEvents() => Walk(EventScreens, StepsOnAPage / 3, player =>
    {
        foreach (var coin in player.Tables.EventCoin.Rows)
        {
            player.Credit(eGoodsType.EventCoin, coin.Id, 500);
            player.Credit(eGoodsType.GachaBoardCoin, coin.Id, 500);
        }

        var account = player.Account;
        // Counts are set to the goals in the tables, so that the walk finds rewards to claim.
        account.Challenges.ForEach(challenge => challenge.Cnt = player.Tables.ChallengeDaily.GetData(challenge.Id)!.CheckCount);
        (account.SeasonQuest.Cnt, account.Pass.WinPoint) = (ModelCenter.SeasonQuest.MaxCount, 400);
        foreach (var quest in account.Quests)
            quest.DoValue = player.Tables.Quest.Rows.First(step => step.Category == quest.Category).QuestGoal;
    });

    void Walk(LobbyTarget[] screens, int steps, Action<Server.Player> enrich)
    {
        _ = new LobbyVisits(Play);
        Play.Servers.Accounts.Change(Play.PlayerId, enrich);
        Play.RestartClient();
        using var line = new FaultyLine(() => Play.Servers.Address, Play.KillServers);
        Play.EnterLobby();
        var requests = 0;
        // Retries and AliveReq pass untouched and uncounted. Of six other requests the first is
        // lost, the third kills the servers, the fifth arrives twice and the rest pass. The count
        // is raised atomically, so overlapping calls cannot draw the same number.
        line.Plan = envelope => envelope is { Retry: > 0 } or { Protocol: AliveReq } ? Fault.None : (Interlocked.Increment(ref requests) % 6) switch
        {
            1 => Fault.Lost,
            3 => Fault.KilledAfter,
            5 => Fault.Twice,
            _ => Fault.None,
        };

        // The fixed seed repeats the same draws, though timing can still change which buttons are
        // in reach.
        var random = new Random(3);
        foreach (var page in screens)
        {
            GoTo(page);
            for (var step = 0; step < steps; step++)
            {
                // One of a long list is no likelier than the one button beside it.
                var kinds = ButtonsInReach().FindAll(IsOfTheWalk).GroupBy(button => button.Node.Name).ToList();
                // The one extra number means no button: with four kinds, 0 to 3 tap and 4 presses
                // Escape, or returns to the page if it is gone. With no button in reach the draw
                // is 0, which equals the count, so the walk still goes on.
                var choice = random.Next(kinds.Count + 1);
                if (choice < kinds.Count)
                    Hand.Tap(kinds[choice].ElementAt(random.Next(kinds[choice].Count())));
                else if (IsAt(page))
                    Inject.Tap(Key.Escape);
                else
                    GoTo(page);

                // After every third step the next action follows at once, while the request may
                // still be under way.
                Play.Seconds(step % 3 == 0 ? 0 : random.NextDouble() * 0.4);
            }
        }

        GoTo(LobbyTarget.Home);
        Play.AnswerPopups();
        // Without faults on more than five different requests the final comparison would prove
        // little.
        Assert.True(line.Faults.Select(fault => fault.Request).Distinct().Count() > 5);

        // Boxes that were won are in the mailbox after its next refresh.
        line.Plan = _ => Fault.None;
        WebManager.Instance.RequestMailList(null);
        Play.Seconds(0.5);
        var picture = ModelPicture.Take();
        EndRun();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After the walk");
    }

    /// <summary>
    /// Buttons outside any window are left out, as are those of the common window, the shop and the
    /// purchase of the pass.
    /// </summary>
    static bool IsOfTheWalk(Button button) => !Exits.Contains(button.Node.Name)
        && button.Node.Up<Window>() is not (null or CommonWindow or ShopWindow or BattlePassBuyPopup);

    static bool IsAt(LobbyTarget screen) => Lobby.Links.Find<Window>(screen) is { IsShown: true };

    /// <summary>
    /// Dialogs and popups are cleared first, as they could cover the screen. The wait at the end
    /// also covers the loading indicator, so the next tap meets a live screen.
    /// </summary>
    void GoTo(LobbyTarget screen)
    {
        // The last tap of the walk is still on its way.
        Play.Seconds(0.1);
        Play.AnswerDialogs();
        Lobby.commonWindow.childrenWindows.ToList().ForEach(popup => popup.CloseAtOnce());
        Play.AnswerPopups();
        if (LobbyVisits.IsPage(screen))
            Lobby.Go(screen);
        else
            Lobby.Open(screen);

        Play.Seconds(1);
        Play.Until(() => IsAt(screen) && !DialogManager.IsShowIndicator, what: $"a live {screen} screen");
    }
}
