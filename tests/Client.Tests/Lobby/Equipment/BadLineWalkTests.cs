/*
 * Taps at random through the lobby's hero pages while every second new request is lost, doubled or
 * followed by a server's death, then checks that the client's model matches what a fresh login
 * shows. GoTo brings the walk to each page, IsOfTheWalk picks the buttons it may tap, and the
 * line's plan decides the faults. The picture of the model must be taken before EndRun, since the
 * login after it replaces that model.
 */
using Brimzel.Shop;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>A rich player in a hurry on the pages where the hero is equipped, while answers get lost and servers die.</summary>
public sealed class BadLineWalkTests : LobbyTest
{
    const int StepsOnAPage = 100;

    /// <summary>They lead to a battle, or restart the game.</summary>
    static readonly string[] Exits = ["trainingButton", "experienceButton", "genderButton"];

    static readonly LobbyTarget[] Pages =
        [LobbyTarget.Equipment, LobbyTarget.Awakening, LobbyTarget.Skin, LobbyTarget.Equipment, LobbyTarget.Drone, LobbyTarget.Awakening];

    static readonly eGoodsType[] Modules =
        [eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleLegend, eGoodsType.AbilityChangeModule];

    [Fact]
    public void GameAndServerAgreeAfterARandomWalk()
    {
        _ = new LobbyVisits(Play);
        Play.Servers.Accounts.Change(Play.PlayerId, player => Array.ForEach(Modules, module => player.Credit(module, 0, 500)));
        Play.RestartClient();
        using var line = new FaultyLine(() => Play.Servers.Address, Play.KillServers);
        Play.EnterLobby();
        var requests = 0;
        // Retries and AliveReq pass untouched and uncounted. Of each six others the first is lost,
        // the third kills the servers, the fifth arrives twice.
        line.Plan = envelope => envelope is { Retry: > 0 } or { Protocol: AliveReq } ? Fault.None : (Interlocked.Increment(ref requests) % 6) switch
        {
            1 => Fault.Lost,
            3 => Fault.KilledAfter,
            5 => Fault.Twice,
            _ => Fault.None,
        };

        var random = new Random(3);
        foreach (var page in Pages)
        {
            GoTo(page);
            for (var step = 0; step < StepsOnAPage; step++)
            {
                // One of a long list is no likelier than the one button beside it.
                var kinds = Scenes.FindAll<Button>().FindAll(IsOfTheWalk).GroupBy(button => button.Node.Name).ToList();
                // The value kinds.Count stands for "no button". With three kinds each has a chance
                // of 1 in 4, and with none the draw can only be 0, which leads to Escape or back
                // to the page.
                var choice = random.Next(kinds.Count + 1);
                if (choice < kinds.Count)
                    Hand.Tap(kinds[choice].ElementAt(random.Next(kinds[choice].Count())));
                else if (Lobby.CurrentPage == page)
                    Inject.Tap(Key.Escape);
                else
                    GoTo(page);

                Play.Seconds(step % 3 == 0 ? 0 : random.NextDouble() * 0.4);
            }
        }

        GoTo(LobbyTarget.Home);
        Play.AnswerPopups();
        // Guards against a walk that passes because hardly any request met a fault.
        Assert.True(line.Faults.Select(fault => fault.Request).Distinct().Count() > 5);

        line.Plan = _ => Fault.None;
        var picture = ModelPicture.Take();
        EndRun();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After the walk");
    }

    static bool IsOfTheWalk(Button button) => Hand.CanTouch(button.Node)
        && !Exits.Contains(button.Node.Name)
        && button.Node.Up<Window>() is not (null or CommonWindow or ShopWindow);

    void GoTo(LobbyTarget page)
    {
        Play.AnswerPopups();
        Lobby.Go(page);
        Play.Seconds(1);
        // The indicator must be gone too, as a page can be current while an answer is still
        // awaited.
        Play.Until(() => Lobby.CurrentPage == page && !DialogManager.IsShowIndicator, what: $"a live {page} page");
    }
}
