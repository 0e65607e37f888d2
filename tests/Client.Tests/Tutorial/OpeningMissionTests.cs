/*
 * Plays the opening missions through the real lobby and checks the outcome in the server's
 * account: a fight left, a fight lost, a fight won, and the box that opens once all missions are
 * done. The constructor enters the lobby, empties the mission records and waits on the mission
 * page, so each test starts with nothing played. BeginFight leads from the page into a running
 * battle, Fell strikes a hero down there, and IsOnPage tells when the lobby has settled on the
 * page again. Cleared and Points go through Read to the account, so they show what was really
 * booked.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The opening missions, from the page through the battle and back.</summary>
[Trait(Lane.Name, Lane.Fights)]
public sealed class OpeningMissionTests : LobbyTest
{
    readonly Newcomer newcomer;

    public OpeningMissionTests()
    {
        Play.EnterLobby();
        newcomer = new Newcomer(Play);
        // The records exist twice, in the account and in the client's Player. Both are emptied
        // before the page opens, or the two would disagree about what is done.
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Account.Missions.Clear();
            player.Account.MissionGroups.Clear();
        });
        Player.MissionModeInfos.Clear();
        Player.MissionModeFinishGroups.Clear();
        Lobby.GoOpeningMissionWindow();
        Play.Until(IsOnPage);
    }

    static BattleHero Enemy => HeroManager.Instance.OtherHeros.Values.Single();

    [Fact]
    public void AMissionThatIsLeftOrLostStaysOpenAndAWinIsCelebratedAndPaidOnce()
    {
        var points = Points();
        BeginFight();
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.Equal(0, Time.Scale);
        Play.Tap("yesButton");
        Play.Until(IsOnPage);

        BeginFight();
        Fell(HeroManager.Instance.MyHero!);
        newcomer.FollowUntil(IsOnPage);
        // Neither leaving nor losing may add a mission record or change the points, so the count
        // is still 0 and the points are those from the start.
        Assert.Equal((0, points), (Cleared(), Points()));

        BeginFight();
        Fell(Enemy);
        Play.Until(() => Enemy.IsDead);
        Play.Seconds(0.5);
        // With the enemy dead, Escape must no longer bring up the question that ended the first
        // fight. The next popup is the one that FollowUntil waits for.
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.False(DialogManager.Instance.IsShowPopup);
        newcomer.FollowUntil(() => DialogManager.Instance.IsShowPopup);
        Play.AnswerDialogs();
        Play.Until(() => Hand.Sees(nameof(OpeningMissionElement.fx_OpeningMission_Success_Card)));
        Assert.Equal(0, DialogManager.Instance.fadePanel.Alpha);
        Play.Until(IsOnPage);
        Play.Seconds(4);
        Assert.Equal((1, points + 10), (Cleared(), Points()));

        var cards = Scenes.FindAll<OpeningMissionElement>();
        Assert.Equal((true, false), (cards[0].complete.Shown, cards[1].complete.Shown));
        // A finished card no longer asks for a fight, whereas BeginFight gets a question with a
        // yes button from an open one.
        Play.Tap(cards[0].Node);
        Play.Seconds(0.5);
        Assert.False(DialogManager.Instance.IsShowPopup);
    }

    [Fact]
    public void TheBoxOpensOnceWhenAllMissionsAreDone()
    {
        Play.Tap("rewardBox");
        Play.Seconds(1);
        Assert.False(Playthrough.IsPopupOpen);

        // The account and the client receive the same MissionModeInfo objects, one for each row of
        // the mission table.
        var missions = MissionModeData.Instance.Rows.Select(mission => new MissionModeInfo { Id = mission.Id }).ToList();
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Missions.AddRange(missions));
        Player.MissionModeInfos.AddRange(missions);
        // Going home and back opens the page anew, now with the added records.
        Lobby.GoHomewWindow();
        Play.Seconds(2);
        Lobby.GoOpeningMissionWindow();
        Play.Until(IsOnPage);
        Assert.True(Hand.Sees(nameof(OpeningMissionWindow.fx_OpeningMission_Success_Aura)));

        Play.Tap("rewardBox");
        Play.Until(() => DialogManager.Instance.dialogWindow.IsOpenRirer);
        Play.AnswerDialogs();

        Play.Until(() => TutorialManager.Instance.IsBlocking);
        Play.Seconds(0.5);
        Inject.Tap(Key.Escape);
        Play.Until(() => Lobby.CurrentFrameWindow is HomeWindow && !DialogManager.IsShowIndicator);
        newcomer.FollowUntil(() => !TutorialManager.Instance.IsBlocking);
        Assert.True(newcomer.HasHeard(GameTextTag.opening_mission_text5));
        Play.OpenModePage();
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Single(player.Account.MissionGroups));
    }

    static bool IsOnPage() => Playthrough.IsSettledIn(eScene.Lobby) && Lobby.CurrentFrameWindow is OpeningMissionWindow;

    static void Fell(BattleHero hero) =>
        SingleServer.Instance.SendBuffHp(hero.Index, -99999, eHpChangeType.AreaBuffCloudkill, hero.Index);

    int Cleared() => Read(player => player.Account.Missions.Count);

    /// <summary>The training points of the first mission's weapon.</summary>
    int Points()
    {
        var weapon = MissionModeData.Instance.Rows[0].ConditionValue1;
        return Read(player => player.Account.Equipment.Find(item => item.Id == weapon)?.Cnt ?? 0);
    }

    /// <summary>
    /// The value leaves the callback through a captured local, which relies on Change having run
    /// the callback by the time it returns.
    /// </summary>
    int Read(Func<Server.Player, int> what)
    {
        var value = 0;
        Play.Servers.Accounts.Change(Play.PlayerId, player => value = what(player));
        return value;
    }

    void BeginFight()
    {
        Play.Until(IsOnPage);
        Play.Seconds(1);
        Play.Tap(Scenes.FindOne<OpeningMissionElement>()!.Node);
        Play.Tap("yesButton");
        newcomer.FollowUntil(() => GameSceneUIController.Instance is { openingMissionInGameWindow: { } } && Hand.Sees("exitButton"));
        Play.Seconds(3);
    }
}
