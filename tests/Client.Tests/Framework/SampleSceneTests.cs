/*
 * Plays the framework's sample scenes from choosing a server, through signing in, to the store and
 * the game services. SampleVisit brings the servers and the Playthrough that taps and waits, and
 * it is disposed of at the end of each test. What leaves the game, such as opened pages, shares,
 * reminders and saved pictures, is read back from the RecordingDevice. EnterStore and Restart
 * bring a test to a known scene, and a test has to wait for a scene before it taps anything in it.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The framework's sample scenes against the real local servers, by taps.</summary>
public sealed class SampleSceneTests : GameTest
{
    /// <summary>
    /// Set in the constructor, not here, because C# runs field initializers before the base
    /// constructor, and the visit can be built only after that one has run.
    /// </summary>
    readonly SampleVisit visit;

    // The servers need the data folder of the started game.
    public SampleSceneTests() => visit = new();

    Playthrough Play => visit.Play;

    static RecordingDevice Phone => (RecordingDevice)Device.Current;

    [Fact]
    public void AGuestDownloadsOnceAndEachServerHasItsOwnAccount()
    {
        // Counts the download questions over all three visits. The final 1 means that neither the
        // other server nor the return to the first one asked again.
        var questions = 0;
        visit.EnterAsGuest("Server1", () => questions++);
        var player = Hand.Read("UserID");
        // The second argument of Range is a count, so the expected ids are 2 to 9.
        Assert.Equal(Enumerable.Range(2, 8), Phone.Notifications.Pending.Select(reminder => reminder.Id).Order());

        Restart();
        visit.EnterAsGuest("Server2", () => questions++);
        Assert.NotEqual(player, Hand.Read("UserID"));

        Restart();
        visit.EnterAsGuest("Server1", () => questions++);
        // Going back to Server1 must find the player of the first visit, though Server2 made
        // another one in between.
        Assert.Equal((player, 1), (Hand.Read("UserID"), questions));
    }

    [Fact]
    public void ThePlatformsBringPortraitFriendsAndRecords()
    {
        visit.EnterAsGuest("Server1");
        // This identity has to exist before Mira's, as she finds it in her friend panel at the
        // end. Its name looks like markup, which the panel must show as plain text.
        SignInServices.Facebook.SignIn([GameServiceSocial.FriendsPermission], askAgain: true, (_, _) => Account.LogoutFacebook());
        Play.CreateIdentity("[b]Odo");

        Play.Tap("login");
        visit.ReachScene(SampleScenes.Login);
        visit.SignIn("GameCenterLogin", "Mira");
        Play.Tap("achievement");
        Play.Until(() => Hand.Sees("RecordsSheet/record"));
        Assert.Equal("First Steps", Hand.Read("record/caption"));
        Play.Tap("ok");
        Play.Tap("leaderboard");
        Play.Until(() => Hand.Sees("RecordsSheet/record"));
        Assert.Equal("100", Hand.Read("record/value"));
        Play.Tap("ok");

        Play.Tap("login");
        visit.ReachScene(SampleScenes.Login);
        // The caption has turned into a logout, which shows that the sign-in outlived the change
        // of scenes.
        Assert.Equal("GooglePlayGames Logout", Hand.Read("GameCenterText"));
        Game.SetPaused(true);
        Game.SetPaused(false);
        Assert.Equal(7, Phone.Notifications.Pending.Count(reminder => reminder.Title.StartsWith("Tolvan Focus")));
        // Here the platform is linked to no player yet, so a question has to be answered and a new
        // identity made before the friends appear.
        visit.SignIn("FacebookLogin", "Mira");
        Play.Tap("DialogYes");
        Play.CreateIdentity("Mira");
        Play.Until(() => Hand.Sees("friendPanel"));

        Assert.Equal("Mira", Hand.Read("UserName"));
        Assert.NotNull(Hand.Find("UserPhoto").Get<Picture>()!.Texture);
        Assert.StartsWith("[b]Odo(", Hand.Read("friendPanel/caption"));
        Assert.False(Hand.Find("friendPanel/caption").Get<Label>()!.Markup);
        Play.Tap("share");
        Play.Seconds(0.1);
        Assert.Equal(3, Assert.Single(Phone.Shares).Text.Split('\n').Length);
    }

    [Fact]
    public void TheStoreSceneSellsASubscriptionTooAndRedeemsACoupon()
    {
        EnterStore();
        // Cancelling comes first, so the second round also shows that the buy button works again
        // after a cancelled purchase. While the sheet is open, the button must be disabled.
        foreach (var (answer, outcome) in new[]
            { ("cancelPurchase", StringTag.Cancelled), ("confirmPurchase", StringTag.Purchased) })
        {
            Play.Tap("ButtonBuy");
            Play.Tap("DialogOk");
            Assert.False(Hand.Find("ButtonBuy").Get<Button>()!.Usable);
            Play.Tap(answer);
            Play.Until(() => Hand.Read("PurchaseLabel") == TextManager.GetString(outcome));
        }

        // Its button stays disabled.
        var scene = Scenes.FindOne<SceneStoreController>()!;
        scene.OnButtonSubscribeClick();
        Play.Tap("cancelPurchase");
        Play.Until(() => Hand.Read("PurchaseLabel") == TextManager.GetString(StringTag.Cancelled));

        Play.Tap("ButtonRedeem");
        Play.Until(() => Hand.Sees("DialogOk"));
        Assert.Equal("Result : SuccessfullyRedeemed", Hand.Read("DialogContent"));
    }

    [Fact]
    public void TheStoreSceneOpensEachPageOfItsOwn()
    {
        EnterStore();
        var scene = Scenes.FindOne<SceneStoreController>()!;
        scene.SetInteractableWebViewButton(false);
        // With the web view buttons off, three others stay usable. They are switched on again
        // below because the pages are opened by tapping them.
        Assert.Equal(3, Hand.Find("buttons").Children.Count(button => button.Get<Button>()!.Usable));
        scene.SetInteractableWebViewButton(true);

        string[] pages =
        [
            "ButtonHelp", "ButtonTOS", "ButtonPP", "ButtonAP", "ButtonReport", "ButtonCafe", "ButtonNotice", "ButtonOpenURL",
            "ButtonMailTo",
        ];
        foreach (var page in pages)
            Play.Tap(page);
        // Nine buttons need nine different addresses. One that opened nothing, or the same page as
        // another, would lower the count.
        Assert.Equal(pages.Length, Phone.Opened.Distinct().Count());
    }

    [Fact]
    public void TheStoreSceneStripsEmojiCrashesAndTurnsAndItsLastButtonDeletesTheAccount()
    {
        EnterStore();

        // The last two code points before the tail are not, and not yet, emoji.
        Hand.Type("inputField", "a\U0001F600b1\u20E3\u00A9\U0001FAD6\uAC00\uFE0F\U0001FAD7\uD83D");
        // The digit 1 goes together with the U+20E3 behind it, as the two form a keycap. U+FE0F
        // stays behind the Hangul syllable, and the lone high surrogate at the end must come
        // through unchanged.
        Assert.Equal("ab\uAC00\uFE0F\U0001FAD7\uD83D", Hand.Find("inputField").Get<TextBox>()!.Text);

        Play.Tap("ButtonCrash");
        Assert.Contains("test exception please ignore", Assert.Single(TakeLog(LogLevel.Error)));

        Play.Tap("ButtonVPN");
        Play.Seconds(0.1);
        Assert.Equal((720, 1280, "VPN = False"), (Screen.Width, Screen.Height, Hand.Read("NetworkInfo")));
        Play.Tap("ButtonDeleteAccount");
        Play.Tap("DialogYes");
        visit.ReachScene(SampleScenes.SelectServer);
        // The choice of the same server meets the deleted account, so an error dialog has to come
        // up in place of the store.
        Play.Tap("Server1");
        Play.Until(() => Hand.Sees("DialogOk"));
        Assert.Equal(TextManager.GetString(StringTag.LoginErrorTitle4), Hand.Read("DialogTitle"));
    }

    [LinuxFact]
    public void APictureOfTheScreenGoesToTheGallery()
    {
        EnterStore();
        // The window gives the button a screen to capture without showing anything, and the saved
        // picture must decode to that screen's size.
        using var window = GameWindow.Open(new() { Offscreen = true });
        Play.Tap("ButtonSavePicture");
        Play.Seconds(0.1);

        var (_, name, png) = Assert.Single(Phone.Gallery);
        Assert.Equal(("FileName", Screen.Size), (name, Texture.Decode(png)!.Size));
    }

    protected override void End() => visit.Dispose();

    void EnterStore()
    {
        visit.EnterAsGuest("Server1");
        Play.Tap("close");
        visit.ReachScene(SampleScenes.Store);
    }

    /// <summary>
    /// Loads the first scene again within the same run, so the accounts and downloads stay, which
    /// the guest test relies on.
    /// </summary>
    void Restart()
    {
        Scenes.Load(0);
        visit.ReachScene(SampleScenes.SelectServer);
    }
}
