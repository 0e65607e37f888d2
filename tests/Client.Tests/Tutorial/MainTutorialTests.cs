/*
 * Plays the main tutorial from its first step, once to the end and once up to the point where it
 * can be skipped. The constructor enters the lobby, sets the account's step to 0 and only then
 * starts the tutorial, so both tests begin alike. Newcomer obeys the instructions until a
 * condition holds, and the tests step in between to place the hero, hurt him or press a key.
 */
using static GameTextTag;

namespace Client.Tests;

/// <summary>The main tutorial, played by somebody who does as he is told.</summary>
[Trait(Lane.Name, Lane.Fights)]
public sealed class MainTutorialTests : LobbyTest
{
    static readonly GameTextTag[] Comforts = [t_revive_1, t_revive_2, t_revive_3];

    readonly Newcomer newcomer;

    public MainTutorialTests()
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Info.TutorialStep = 0);
        newcomer = new Newcomer(Play);
        newcomer.StartMainTutorial();
    }

    [Fact]
    public void ABeginnerGetsThroughAllLessonsAndIsComfortedWhenHeFalls()
    {
        newcomer.FollowUntil(() => Hand.Sees("skipButton"));
        StepOnCircle();
        newcomer.FollowUntil(() => newcomer.HasHeard(t_parry_done));
        Assert.True(HeroManager.Instance.MyHero!.marking.ownMark!.Shown, "The own hero has lost his circle.");
        // The blow must fall while the hero can act and time is running, not during a halted
        // explanation.
        newcomer.FollowUntil(() => HeroManager.Instance.MyHero!.IsCanAction && Time.Scale > 0);
        // Far more than he can bear, yet he must not die: one of the three comforting lines
        // follows instead.
        SingleServer.Instance.SendBuffHp(HeroManager.Instance.MyHeroIndex, -9999, Tolvan.eHpChangeType.AreaBuffCloudkill, 0);
        newcomer.FollowUntil(() => Array.Exists(Comforts, newcomer.HasHeard), seconds: 10);
        Assert.False(HeroManager.Instance.MyHero!.IsDead);

        newcomer.FollowUntil(() => Utils.IsScene(eScene.Lobby), seconds: 400);

        Assert.True(newcomer.HasHeard(t_finish_1));
        Play.ArriveInLobby();
        Assert.False(GameManager.Instance.isTutorial);
        // Finishing leaves the step at 0, whereas leaving early records 9.
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Equal(0, player.Info.TutorialStep));
    }

    [Fact]
    public void ItCanBeLeftOnceTheControlsAreTaught()
    {
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        // Before the skip button has appeared, the back key must not offer a way out either.
        Assert.False(TutorialManager.Instance.skipPopup.Shown);

        newcomer.FollowUntil(() => Hand.Sees("skipButton"));
        Play.Tap("skipButton");
        Play.Seconds(0.5);
        // The open question stops the game's time, so the lesson cannot go on behind it.
        Assert.Equal(0, Time.Scale);
        Hand.Tap("skipPopup/yesButton");

        Play.ArriveInLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Equal(9, player.Info.TutorialStep));
    }

    /// <summary>With one foot on the rim of the circle that he is led to, the hero has arrived.</summary>
    void StepOnCircle()
    {
        var hero = HeroManager.Instance.MyHero!;
        var circle = Scenes.Find("fx_Guid_Area_02")!;
        var way = circle.WorldPosition - hero.Node.WorldPosition;
        // The point 1.6 units short of the centre on the hero's side: with the circle 10 units
        // away he is put 8.4 units along the way, facing the centre.
        var rim = circle.WorldPosition - 1.6f * way.Normalized();
        hero.MoveController.SetForcePosition(rim.X, rim.Z, Maths.YawOf(way));
        Play.Until(() => !circle.Shown, seconds: 2, what: "the next lesson");
    }
}
