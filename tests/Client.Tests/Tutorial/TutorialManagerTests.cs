/*
 * Runs the tutorial layer over the real lobby, mostly with ShortTour, which speaks two lines and
 * then shows a card pointing at the shop button. EnterLobbyWithTour mounts that tour as a prefab
 * and marks the other tours as done, so that they do not come in between. The tests then start,
 * finish, skip or stop it through the manager and compare three things that must return to rest
 * together: the time scale, the isTutorial flag and the blocking of the screen. Whether a tour
 * counts as done is read from the player's bit mask.
 */
using static TutorialManager;

namespace Client.Tests;

/// <summary>The tutorials' layer over the real lobby, with a short tour of the tests' own.</summary>
public sealed class TutorialManagerTests : LobbyTest
{
    const uint Tour = 3;
    /// <summary>
    /// Tour n is kept in bit n - 1 of TutorialDone, so tour 3 has the value 4.
    /// </summary>
    const uint TourBit = 1u << 2;

    static TutorialManager Manager => TutorialManager.Instance;

    static Widget ShopButton => Scenes.Find("shopButton")!.Get<Widget>()!;

    [Fact]
    public void ATourSpeaksPointsAndIsReportedWhileTheScreenBelowHearsNothing()
    {
        EnterLobbyWithTour();
        bool? result = null;
        Manager.StartTutorial(eTutorialType.EventTutorial, Tour, completed => result = completed);
        bool? second = null;
        Manager.StartTutorial(eTutorialType.EventTutorial, Tour, completed => second = completed);
        // A start while another tour runs is refused at once: its callback has already received
        // false, and the first tour goes on.
        Assert.Equal((false, true), (second, GameManager.Instance.isTutorial));

        // The first press completes the line, the second goes on.
        Play.Until(() => Hand.Sees("_speaker"));
        Press(Key.Space);
        Assert.Equal("[000000]First line[-]", Hand.Read("_messageTypingEffect"));
        Play.Seconds(1);
        Press(Key.Space);
        // Only the beginning is compared, because the second line is still being typed 0.1 seconds
        // after the press.
        Assert.StartsWith("[000000]S", Hand.Read("_messageTypingEffect"));
        Play.Seconds(1);
        Hand.TapAt(new(-500, 200));

        // The card takes the click that seems to hit the real button.
        Play.Until(() => Hand.Sees("caption") && Scenes.FindOne<PointerCard>() is { ring.Node.Shown: true });
        Assert.Equal(0, Time.Scale);
        Hand.TapAt(ShopButton.Bounds.Center);
        Play.Until(() => result != null);

        Assert.True(result);
        // The tap fell on the middle of the shop button, so a home window that is still current
        // shows that the card kept it from the button.
        Assert.IsType<HomeWindow>(Lobby.CurrentFrameWindow);
        Assert.Equal((1, false, false), (Time.Scale, GameManager.Instance.isTutorial, Playthrough.IsPopupOpen));
        Assert.True(Player.CheckTutorial(Tour));
        // The account began with all bits set but the tour's own. Finishing adds that one, which
        // makes the mask uint.MaxValue.
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Equal(uint.MaxValue, player.Account.Info.TutorialDone));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryEndSilencesTheSpeechAndFreesTheScreen(bool isSkipped)
    {
        EnterLobbyWithTour();
        // The callback exists only to fail, since neither a skip nor a forced stop may report to
        // it.
        Manager.StartTutorial(eTutorialType.EventTutorial, Tour, _ => Assert.Fail("Nobody is told."));
        Play.Until(() => Hand.Sees("_speaker"));

        if (isSkipped)
            Manager.SkipTutorial(Tour);
        else
            Manager.ForceStopTutorial(null);
        Play.Seconds(0.5);

        // A skipped tour counts as done, a tour stopped by force does not and may come again.
        Assert.Equal(isSkipped, Player.CheckTutorial(Tour));
        Assert.Equal((1, false, false), (Time.Scale, Manager.speechBubbleTypeA.Node.Shown, Manager.IsBlocking));

        // A new start succeeds only if the end before it has released the manager; otherwise it
        // would be refused and no speaker would appear within two seconds.
        Manager.StartTutorial(eTutorialType.EventTutorial, Tour, null);
        Play.Until(() => Hand.Sees("_speaker"), seconds: 2);
    }

    [Fact]
    public void EscapeOffersToSkipATourAndTheNextWaitsUntilTheShopIsLeft()
    {
        EnterLobbyWithTour();
        // Reopens the character tour as well, so that the lobby has a next one to start. It must
        // hold that back while the shop is open.
        Player.PlayerInfo.TutorialDone &= ~(1u << (FactorREFData.Instance.data.EventTutorialCharacter - 1));
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
        Play.Until(() => Lobby.ShownShop != null);
        Manager.StartTutorial(eTutorialType.EventTutorial, Tour, null);
        // The condition also acts: each time it is asked it taps Space, which drives the speech
        // forward until the card stops the time.
        Play.Until(() =>
        {
            Inject.Tap(Key.Space);
            return Time.Scale == 0;
        });

        Press(Key.Escape);
        Play.Tap("yesButton");
        Play.Until(() => Player.CheckTutorial(Tour));
        Play.Seconds(1);

        Assert.Equal((1, false, false), (Time.Scale, GameManager.Instance.isTutorial, Manager.IsBlocking));
        Assert.NotNull(Lobby.ShownShop);
    }

    [Fact]
    public void ATourThatCannotGoOnEndsWithoutAReportAndIsNotTriedAgain()
    {
        Play.EnterLobby();
        var tour = FactorREFData.Instance.data.EventTutorialCharacter;
        Player.PlayerInfo.TutorialDone &= ~(1u << (tour - 1));
        // Takes away the place that the tour has to lead to, so it starts but cannot reach its
        // end.
        Lobby.Links.Rows.Remove(LobbyTarget.Equipment);
        Lobby.homeWindow.StartProcess();
        Play.Until(() => GameManager.Instance.isTutorial);

        new Newcomer(Play).FollowUntil(() => !GameManager.Instance.isTutorial);
        // These seconds give the lobby the chance to start the tour again, which its cleared bit
        // alone would allow.
        Play.Seconds(5);

        Assert.Equal((false, false), (GameManager.Instance.isTutorial, Player.CheckTutorial(tour)));
        Assert.False(DialogManager.IsShowIndicator);
        Assert.True(Hand.CanTouch(Hand.Find("battleButton")));
    }

    [Fact]
    public void TheChatGoesOnWhileACardHasStoppedTheGame()
    {
        EnterLobbyWithTour();
        var chat = ChattingServerManager.Instance;
        Play.Until(() => chat.IsConnected);
        Manager.SetPace(0);
        // The connection has to outlast 200 seconds at pace 0 and then deliver the line exactly
        // once.
        Play.Seconds(200);

        var lines = 0;
        Manager.Listen(chat.OnReceiveLog, _ => lines++);
        chat.SendChatToChannel("Still here", isEmoticon: false);
        Hear(() => lines == 1);
    }

    [Fact]
    public void TheGameStandsUnderTheSkipQuestionAndThenHasThePaceThatTheScriptWants()
    {
        EnterLobbyWithTour();
        Manager.StartTutorial(eTutorialType.MainTutorial, 0, null);
        Manager.SetPace(0);
        Play.Seconds(0.1);

        Press(Key.Escape);
        // The script asks for pace 1 while the question is open. The wish is kept but not applied:
        // time stays at 0 until the no button, and then becomes 1 and not the 0 from before the
        // question.
        Manager.SetPace(1);
        Play.Seconds(0.1);
        Assert.Equal((true, 0), (Manager.skipPopup.Shown, Time.Scale));

        Play.Tap("noButton");
        Play.Seconds(0.1);
        Assert.Equal((false, 1), (Manager.skipPopup.Shown, Time.Scale));

        Press(Key.Escape);
        Play.Tap("yesButton");
        Play.Until(() => !GameManager.Instance.isTutorial);
        // Skipping the main tutorial moves its step to 9 and leaves the event tour's bit
        // untouched.
        Assert.Equal((9, false), (Player.PlayerInfo.TutorialStep, Player.CheckTutorial(Tour)));
    }

    [Fact]
    public void AHeldCardLetsTheGameRunWhileItIsHeldAndNeverStopsItAfterItsEnd()
    {
        EnterLobbyWithTour();
        Manager.tutorialCamera.Node.Active = true;
        var step = Node.Spawn<TutorialStep>(Manager.tutorialCamera.Node);
        step.Run(step.Show(isPress: true));
        Play.Seconds(0.5);
        Assert.Equal(0, Time.Scale);

        // While the key is down the view is hidden and time runs; letting go brings both back.
        Inject.KeyDown(Key.Enter);
        Play.Seconds(0.1);
        Assert.Equal((1, false), (Time.Scale, step.view!.Shown));

        // Losing the focus counts as letting go, although no key-up has arrived.
        Inject.LoseFocus();
        Play.Seconds(0.1);
        Assert.Equal((0, true), (Time.Scale, step.view!.Shown));

        Inject.KeyDown(Key.Enter);
        Play.Seconds(0.1);
        // The step is closed with the key still down, so the key-up that follows must not bring
        // the stop back.
        step.Close();
        Inject.KeyUp(Key.Enter);
        Play.Seconds(0.5);
        Assert.Equal((1, false), (Time.Scale, Manager.IsBlocking));
    }

    void Press(Key key)
    {
        Inject.Tap(key);
        Play.Seconds(0.1);
    }

    void EnterLobbyWithTour()
    {
        const string Script = """
            ShortTour : panel
              TutorialStep step
                text="Open the shop"
            """;
        // The same script serves both paths, so an event tour with id 3 and the main tutorial each
        // run ShortTour. The panel is named after the class that drives it.
        MountContent(
            ($"Prefabs/Tutorials/EventTutorial_{Tour}.prefab", Script), ("Prefabs/Tutorials/MainTutorial.prefab", Script));
        Play.EnterLobby();
        Player.PlayerInfo.TutorialDone = ~TourBit;
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Info.TutorialDone = ~TourBit);
    }

    /// <summary>Two lines, and a card that points at the shop.</summary>
    public sealed class ShortTour : TutorialModule
    {
        public TutorialStep step = null!;

        public override bool IsSkippable => true;

        /// <summary>
        /// The order matters: the base part runs first, the speech must end before the card gets
        /// its target, and EventTutorialComplete comes last because it books the tour and tells the
        /// caller.
        /// </summary>
        public override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
        {
            yield return Wait.For(base.Process(id, onFinished));
            yield return Wait.For(
                Manager.ShowSpeechBubble(eSpeechBubbleType.typeA, "Pip", isPause: true, ["First line", "Second line"]));
            step.Node.Get<PointerCard>()!.Target = ShopButton;
            yield return Wait.For(step.Show());
            Manager.EventTutorialComplete(id, onFinished);
        }

        protected override void OnCreate() => step.Node.Active = false;
    }
}
