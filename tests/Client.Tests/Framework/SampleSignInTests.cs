/*
 * Stages the failures of signing in, downloading and linking accounts in the sample scenes, and
 * checks the words shown and where each button leads. Replies queued with Next are meant for the
 * coming requests, and Otherwise answers the rest. An outcome is brought about either by such a
 * reply or by Fail, which calls the scene's OnLoggedIn directly. The constructor leaves the game
 * at the server selection with a stored guest account, from which LoadStart brings up the start
 * scene. Ask opens the account dialogs by themselves and collects their results in answers.
 */
using Tolvan;
using TolvanGame;
using static Tolvan.Account;
using static Tolvan.WebClient.AuthCode;
using AuthCode = Tolvan.WebClient.AuthCode;

namespace Client.Tests;

/// <summary>What can go wrong in the framework's sample scenes, with staged answers.</summary>
public sealed class SampleSignInTests : GameTest
{
    /// <summary>
    /// Stored on the device by the constructor, so that the start scene signs in by itself and does
    /// not ask for a new account.
    /// </summary>
    const string KnownAccount = "KnownAccount0123456789";

    readonly PatchServer patches = new();
    readonly ScriptedServer server;
    readonly List<string> answers = [];

    public SampleSignInTests()
    {
        // The refund list and the consumption verdict name the same product, so a test can buy it
        // back without queuing anything. The event's picture is one the patch server does not
        // have, which the download test needs.
        server = new()
        {
            Otherwise = request => request switch
            {
                TermsListAllReq => ScriptedServer.Reply(new TermsListAllRes()),
                KeyCountReq => ScriptedServer.Reply(new KeyCountRes()),
                TermsListReq => ScriptedServer.Reply(new TermsListRes()),
                RefundAbusingGetListReq => ScriptedServer.Reply(new RefundAbusingGetListRes
                {
                    Products = [new(SampleSettings.Product, DateTime.UtcNow)],
                }),
                RefundAbusingGoogleConsumeReq => ScriptedServer.Reply(new RefundAbusingGoogleConsumeRes
                {
                    Products = [new() { ProductId = SampleSettings.Product, ConsumptionState = ConsumptionState.Yet }],
                }),
                EventListReq => ScriptedServer.Reply(new EventListRes
                {
                    Events = [new EventItem { Image = patches.Address + "missing.png" }],
                }),
                _ => ScriptedServer.Silence,
            },
        };
        // Set before the scenes begin, so that their first requests already go to the scripted
        // server.
        ProjectSettings.GateAddress = server.Address;
        SampleScenes.Begin();
        Until(() => Scenes.Current == SampleScenes.SelectServer);
        SetAccountId(KnownAccount, TolvanAccountType.Guest);
    }

    /// <summary>
    /// Looked up at each use, because every scene change replaces the object. It can be null until
    /// the new scene is built, which Load waits for.
    /// </summary>
    static SampleScene Scene => Scenes.FindOne<SampleScene>()!;

    /// <summary>
    /// Each row holds a code, the pattern expected in the start scene, and the one for the login
    /// scene, where null means the same. Patterns run over the dialog's text followed by its
    /// button, so an ending such as "Restore account$" checks the caption of the button.
    /// </summary>
    [Fact]
    public void EachOutcomeOfASignInHasItsWordsInBothScenes()
    {
        (AuthCode Code, string Start, string? Login)[] notices =
        [
            (NEED_TO_LINK, "could not be signed in", null),
            (FAILED, "could not be signed in", null),
            (FAILED_AuthExpired, "could not be verified", null),
            (FAILED_CreationFailed, "could not be signed in", null),
            (FAILED_NotExist, "has been deleted. Start a new account", null),
            (FAILED_Blocked, @"2222-2222-2222 Reason : Abuse of the game\(\*\) Period : 1d 12h", "could not be signed in"),
            (FAILED_Blocked_UnauthorizedPrograms, "Use of an unauthorized program", null),
            (FAILED_Blocked_MisusingSystemErrorsAndBugs, "Exploiting bugs", null),
            (FAILED_Blocked_Abusing, "Abuse of the game Period", null),
            (FAILED_Blocked_InvalidPurchase, "Invalid purchases", null),
            (FAILED_Blocked_InappropriateBehavior, "Inappropriate behavior", null),
            (FAILED_Blocked_InvalidPurchaseUnderMinor, "Invalid purchases", null),
            (FAILED_Blocked_RefundAbusing, "Abuse of refunds .* 임의 환불 목록 보기$", "Abuse of refunds .* OK$"),
            (FAILED_Withdrawing, "is deleted: 2 .*Restore account$", null),
            (FAILED_NotExistWithdrawn, "has been deleted. Start a new account", null),
            (AuthCode.Cancel, "could not be signed in", null),
            (FAILED_NewAccountProhibitedInEmulator, "on an emulator", null),
            (FAILED_TooManyAccountCreated, "Too many guest accounts", null),
            (FAILED_TRANSFER_CODE_EXPIRED, "트랜스퍼 실패 FAILED_TRANSFER_CODE_EXPIRED", null),
            (FAILED_TRANSFER_USER_NOT_EXIST, "트랜스퍼 실패 FAILED_TRANSFER_USER_NOT_EXIST", null),
            (FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST, "이미 계정이 있어", null),
            (FAILED_UNKNOWN_LOGIN_METHOD, "could not be signed in", null),
            (FAILED_SocialClientLoginFailed, "not possible right now", "could not be signed in"),
        ];
        WebClient.GetInstance(server.Address, DontDestroy: true);

        foreach (var name in new[] { SampleScenes.Start, SampleScenes.Login })
        {
            // Leaves the scene's own request without an answer, so that its start-up does not go
            // on among the notices.
            server.Next(ScriptedServer.Silence);
            Load(name);
            // The same 36 hours go with each code: the blocked notice shows them as "1d 12h", the
            // withdrawal notice as 2.
            foreach (var (code, start, login) in notices)
            {
                ((SignInScene)Scene).OnLoggedIn(false, code, TimeSpan.FromHours(36), 0);
                Assert.Matches(name == SampleScenes.Login ? login ?? start : start, Notice());
                // The dialog is removed at once, since Notice reads the first DialogContent it
                // finds and would otherwise return the old text for the next code.
                Scene.canvas.Node.Children[^1].DestroyNow();
            }
        }
    }

    [Fact]
    public void TheButtonOfAFailedStartSignsInAgainOrBeginsWithANewAccount()
    {
        LoadStart();
        var signIns = SignIns();
        Fail(FAILED);
        Hand.Tap("DialogOk");
        // Waiting for the answer matters as much as the count: while this sign-in runs, the next
        // step could not start another.
        Await(() => SignIns() > signIns && IsAnswered());

        Fail(FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST);
        // Escape has to do the same as the button. The count must now pass signIns + 1, as the
        // first failure already added one.
        Inject.Tap(Key.Escape);
        Await(() => SignIns() > signIns + 1 && IsAnswered());

        Fail(FAILED_NotExist);
        Hand.Tap("DialogOk");
        Until(() => Scenes.Current == SampleScenes.SelectServer);
        // A deleted account is not tried again: the player is back at the server selection, and a
        // new account has to be made.
        Assert.True(IsAccountCreationRequired());
    }

    [Fact]
    public void WhoIsBlockedForRefundsSignsInAgainOnceTheyAreBoughtBack()
    {
        LoadStart();
        var signIns = SignIns();
        Fail(FAILED_Blocked_RefundAbusing);
        Hand.Tap("DialogOk");
        Await(() => Hand.Sees("DialogBuy"));
        // Going on stays barred until the refunded product is bought again. After that the buy
        // button disappears and the same DialogYes signs in.
        Assert.False(Hand.Find("DialogYes").Get<Button>()!.Usable);

        Hand.Tap("DialogBuy");
        Hand.Tap("confirmPurchase");
        Await(() => !Hand.Sees("DialogBuy") && Hand.Sees("DialogYes"));
        Hand.Tap("DialogYes");
        Await(() => SignIns() > signIns);
    }

    [Fact]
    public void AClosedGateAndAnUpdateHoldTheStartUp()
    {
        // The replies are used in this order: the closed gate on loading, the open one on the
        // retry, then the handshake that recommends an update. Declining with Cancel must still
        // lead to a sign-in.
        server.Next(
            new MaintenanceCheckRes { IsMaintenance = true, Message = "Oiling the gate" },
            new MaintenanceCheckRes { ServerUrl = server.Address + "/Api" },
            ScriptedServer.Handshake(VersionCheck.UpdateRecommended, "New|maps"));
        Load(SampleScenes.Start);
        Await(() => Hand.Sees("MaintenanceContents"));
        Assert.Equal("Oiling the gate", Hand.Read("MaintenanceContents"));
        Hand.Tap("ServerCheckWinButtonRetry");

        Await(() => Hand.Sees("UpdateContent"));
        Assert.False(Hand.Sees("MaintenanceContents"));
        Hand.Tap("Cancel");
        Await(() => SignIns() > 0);
    }

    /// <summary>The patch server has no list at first, then an empty one. So there is no manifest, and no picture either.</summary>
    [Fact]
    public void AFailedDownloadIsTriedAgainAfterASecondAndWhatIsMissingStopsNothing()
    {
        LoadStart();
        Await(() => Hand.Read("ProgressBarText") == TextManager.GetString(StringTag.ErrorDownloadFiles));
        patches.List();
        // The list exists now, but the next attempt comes only after a full second: at 0.9 the
        // error still stands, and 0.2 later, at 1.1, the download has been tried again.
        Seconds(0.9);
        Assert.Equal(TextManager.GetString(StringTag.ErrorDownloadFiles), Hand.Read("ProgressBarText"));

        Seconds(0.2);
        Await(() => Scenes.Current == SampleScenes.GameService);
        // Warnings are expected on this path, so they are taken from the log without a check of
        // their number.
        TakeLog(LogLevel.Warning);
    }

    [Fact]
    public void WhatASceneListensToEndsWithIt()
    {
        LoadStart();
        URLScheme.Instance.NativeOpenURL("qzbrimzel://open?match=[b]7");
        // The outer brackets are added around the value of match, which is "[b]7". The label must
        // show it as it came, with markup off.
        Assert.Equal("qzbrimzel://open?match=[b]7    [[b]7]", Hand.Read("UrlScheme"));
        Assert.False(Hand.Find("UrlScheme").Get<Label>()!.Markup);

        // The back key is pressed just before the scene is left, and a link arrives just after.
        // Three seconds later neither may have moved the game on, and no back key listener may
        // remain.
        Scene.OnSystemBackKey();
        Scenes.Load(0);
        Until(() => Scenes.Current == SampleScenes.SelectServer);
        URLScheme.Instance.NativeOpenURL("qzbrimzel://open");
        Seconds(3);

        Assert.Equal(0, ThreadSafeDispatcher.Instance.systemBackKeyListenersSize);
        Assert.Equal(SampleScenes.SelectServer, Scenes.Current);
    }

    [Theory]
    [InlineData(DialogType.Link, "Yes", SelectButton.YES)]
    [InlineData(DialogType.LinkOrNew, "No", SelectButton.NO)]
    [InlineData(DialogType.Select, "No", SelectButton.NO)]
    [InlineData(DialogType.MustLogout, "Ok", SelectButton.YES)]
    [InlineData(DialogType.Logout, "Yes", SelectButton.YES)]
    [InlineData(DialogType.CannotLogin, "Ok", SelectButton.YES)]
    [InlineData(DialogType.LoginFromIOSSetting, "Ok", SelectButton.YES)]
    [InlineData(DialogType.SelectSocialAccount, "DialogTolvanId", SelectButton.TolvanID)]
    [InlineData(DialogType.WarningRemovingFacebook, "DialogGooglePlayGameService", SelectButton.GooglePlayGames)]
    [InlineData(DialogType.TolvanIdProfileImage, "ButtonCancel", SelectButton.NO)]
    public void AQuestionStaysUntilAButtonAnswersIt(DialogType question, string button, SelectButton answer)
    {
        var canvas = Ask(question);
        // Escape must not count as an answer to these questions, which the empty list below
        // confirms.
        if (question != DialogType.TolvanIdProfileImage)
            Inject.Tap(Key.Escape);

        Frames(2);
        Assert.Empty(answers);
        Assert.False(Hand.Sees("DialogSteam"));
        if (question == DialogType.Link)
            Assert.Equal("You are playing as [b]A.\nLink your progress to B{0}?", Hand.Read("MsgText"));

        if (question == DialogType.SelectSocialAccount)
        {
            // The button for more choices goes away once it is used, while the question itself
            // stays open for the answer.
            Hand.Tap("DialogMore");
            Frames(2);
            Assert.False(Hand.Sees("DialogMore"));
        }

        Hand.Tap(button);
        Assert.Equal([$"{answer}"], answers);
        // An answer must clear up after itself, both the dialog on the canvas and its back key
        // listener, or a later back key would reach a closed dialog.
        Assert.Empty(canvas.Node.Children);
        Assert.Equal(0, ThreadSafeDispatcher.Instance.systemBackKeyListenersSize);
    }

    [Fact]
    public void AProfilePictureIsSavedOnlyOnceThereIsOne()
    {
        var phone = (RecordingDevice)Device.Current;
        using var picture = new Texture(3, 2);
        Ask(DialogType.TolvanIdProfileImage);
        // Three bytes that are no picture: loading them must leave nothing to save, so ButtonSave
        // gives no answer.
        phone.Gallery.Add(("", "", [1, 2, 3]));
        Load();
        Hand.Tap("ButtonSave");
        Assert.Empty(answers);

        phone.Gallery.Add(("", "", picture.ToPng()));
        Load();
        Hand.Tap("ButtonSave");
        Frames(2);
        // The answer carries the picture decoded again, and its size must equal that of the 3 by 2
        // texture. Saving also adds an entry at the end of the gallery, which the next line reads.
        Assert.Equal([$"{SelectButton.YES} {picture.Size}"], answers);
        Assert.Equal(("TOLVANID", "PROFILE"), (phone.Gallery[^1].Album, phone.Gallery[^1].Name));

        // Hides the class's own Load within this test: this one picks a picture, the other changes
        // scenes.
        static void Load()
        {
            Hand.Tap("ButtonLoad");
            Frames(2);
        }
    }

    protected override void End()
    {
        server.Dispose();
        patches.Dispose();
    }

    /// <summary>
    /// Skips the server, so it adds nothing to SignIns; later increases come from the dialog's
    /// button. The current scene must be a SignInScene, or the cast throws.
    /// </summary>
    static void Fail(AuthCode code) => ((SignInScene)Scene).OnLoggedIn(false, code, default, 0);

    /// <summary>
    /// Joins the labels of the first dialog's content and the caption of its button with spaces.
    /// Line breaks become spaces too, as a dot in a pattern does not match them.
    /// </summary>
    static string Notice() => string.Join(
        ' ', Hand.FindAll("DialogContent")[0].Children.Select(line => line.Get<Label>()!.Text).Append(Hand.Read("DialogOk")))
        .Replace('\n', ' ');

    /// <summary>
    /// Counts every sign-in request the server has received, so a test remembers the number first
    /// and waits for it to grow.
    /// </summary>
    int SignIns() => server.Sent<AuthReq>().Count;

    /// <summary>While a sign-in runs, no other can begin, and its answer brings an account.</summary>
    static bool IsAnswered() => WebClient.GetInstance(null, DontDestroy: true).IsIdle;

    /// <summary>Opens the dialog on a canvas of its own, which it answers.</summary>
    Panel Ask(DialogType question)
    {
        var canvas = Prefab.Parse("panel canvas").Spawn().Get<Panel>()!;
        var dialogs = Node.Spawn<AccountDialogController>();
        // The dialog is opened on this canvas, so it has to be set before OpenSelectDialog is
        // called.
        dialogs.canvas = canvas;
        // Without a picture the entry is the button alone, such as "YES". With one, the size of
        // the decoded picture follows it.
        dialogs.OpenSelectDialog(question, AccountType.None, "[b]A", "B{0}", null, (button, _, picture) =>
            answers.Add(picture == null ? $"{button}" : $"{button} {Texture.Decode(picture)!.Size}"));
        Frames(2);
        return canvas;
    }

    /// <summary>The start scene, signed in by itself with an account that the server knows.</summary>
    void LoadStart()
    {
        // Queued before the scene loads, because the start scene asks the gate first and gets the
        // addresses for signing in and downloading from this reply.
        server.Next(new MaintenanceCheckRes { ServerUrl = server.Address + "/Api", PatchUrl = patches.Address });
        Load(SampleScenes.Start);
        Await(() => Hand.Read("ProgressBarText") != "");
    }

    static void Load(string scene)
    {
        Scenes.Load(scene);
        // The name alone is not enough: callers use Scene right afterwards, so its component must
        // exist as well.
        Until(() => Scenes.Current == scene && Scene != null);
    }
}
