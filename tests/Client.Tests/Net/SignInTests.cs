/*
 * Plays the way from the sign-in buttons into the lobby and checks which account comes out, or
 * what the player is told on the way. Some tests work the dialogs through Play and Hand against
 * the servers behind Play. Others queue replies in a ScriptedServer, in the order the client asks:
 * maintenance check, handshake, terms, sign-in. These queue first, then read Play for its side
 * effect, then point ProjectSettings.GateAddress at the server, and after that wait for dialogs.
 * State passes between steps through Account, Option and ProjectSettings, so a test that needs a
 * new guest or a stored account sets it there.
 */
using GooglePlayStore;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>Signing in with a platform, and all that can stand in the way of signing in.</summary>
public sealed class SignInTests : WholeGameTest
{
    /// <summary>
    /// The first round is cancelled on purpose, to show that a broken-off sign-in leaves the
    /// buttons usable. The second makes an account for Mira, and a guest made afterwards must get
    /// back to that account by linking the same identity.
    /// </summary>
    [Theory]
    [InlineData("Google")]
    [InlineData("Facebook")]
    public void ALinkedIdentityLeadsBackToItsAccountFromANewGuest(string platform)
    {
        Play.ReachSignInButtons();
        Play.Tap(platform);
        Play.Tap("cancel");
        Play.Tap("okButton");

        Play.Tap(platform);
        Play.CreateIdentity("Mira");
        Play.Until(() => Hand.Sees("AccountPopup"));
        Assert.StartsWith("You are playing as a guest.", Hand.Read("AccountPopup/desc"));
        Play.Tap("yesButton");
        Play.ArriveInLobby();
        var linked = Play.PlayerId;

        // Makes the device look new: no platform signed in, no stored account, and a fresh run.
        // The NotEqual below proves that another player was made; without it the last assertion
        // would also hold if linking did nothing.
        Account.LogoutAllSocialAccountExcept(Account.TolvanAccountType.Guest);
        Account.SetAccountId(ProjectSettings.accountIdToCreate, Account.TolvanAccountType.Guest);
        Option.Instance.IsNew = true;
        EndRun();
        Assert.NotEqual(linked, Play.EnterLobby().PlayerId);

        Account.LinkWanted.Raise(platform == "Google"
            ? Account.TolvanAccountType.GooglePlayGameService
            : Account.TolvanAccountType.Facebook);
        // Picks the identity made above instead of creating one, as a new identity would have no
        // account to lead back to.
        Play.Tap("identity");
        Play.Tap("second");
        Play.Tap("okButton");
        Play.Tap("yesButton");
        Play.Until(() => Utils.IsScene(eScene.Splash));
        Play.ArriveInLobby();
        Assert.Equal(linked, Play.PlayerId);
    }

    /// <summary>
    /// Mira, then Noor, then Mira again: the ids must differ at the first switch and match the
    /// first one at the second.
    /// </summary>
    [Theory]
    [InlineData(Account.TolvanAccountType.GooglePlayGameService, "Google")]
    [InlineData(Account.TolvanAccountType.Facebook, "Facebook")]
    public void ASecondIdentityGetsANewAccountAndTheFirstLeadsBackToTheOld(Account.TolvanAccountType kind, string platform)
    {
        Play.ReachSignInButtons();
        Play.Tap(platform);
        Play.CreateIdentity("Mira");
        Play.Tap("yesButton");
        Play.ArriveInLobby();
        var first = Play.PlayerId;

        Assert.NotEqual(first, SwitchTo("Noor", mustAgreeToTerms: true));
        Assert.Equal(first, SwitchTo("Mira", mustAgreeToTerms: false));

        // Signs out, signs in under the name and waits for the Splash scene, because confirming
        // the switch restarts the game. The same name stands for the same identity, so "Mira"
        // finds her old account although CreateIdentity is called again.
        long SwitchTo(string name, bool mustAgreeToTerms)
        {
            Account.LogoutAllSocialAccountExcept(Account.TolvanAccountType.Guest);
            LoginManager.Instance.LoginOptionWindow((int)kind);
            Play.CreateIdentity(name);
            Play.Tap("yesButton");
            Play.Until(() => Utils.IsScene(eScene.Splash));
            // An account made by the switch has yet to agree to the terms, while Mira's did so
            // before.
            if (mustAgreeToTerms)
                Play.Tap("firstButton");

            Play.ArriveInLobby();
            // A new guest would have a differing id too, so the id alone does not show that the
            // platform account was entered.
            Assert.False(Account.IsGuestAccount());
            return Play.PlayerId;
        }
    }

    /// <summary>
    /// Declining must leave the lobby and the platform sign-ins as they were, while accepting
    /// restarts the game with the same player. The player is kept because this identity has no
    /// account of its own yet, unlike the one in the first test.
    /// </summary>
    [Theory]
    [InlineData(Account.TolvanAccountType.GooglePlayGameService)]
    [InlineData(Account.TolvanAccountType.Facebook)]
    public void OnlyALinkThatIsMadeStartsTheGameAfresh(Account.TolvanAccountType kind)
    {
        Play.EnterLobby();
        var player = Play.PlayerId;
        Account.LinkWanted.Raise(kind);
        Play.CreateIdentity("Mira");
        Play.Tap("noButton");
        // Gives an unwanted restart time to show itself before the scene is checked.
        Play.Seconds(3);
        Assert.Equal((eScene.Lobby.ToString(), false), (Scenes.Current, DialogManager.IsShowIndicator));
        Assert.Equal((false, false), (Account.IsLoggedInGameService(), Account.IsLoggedInFacebook()));

        Account.LinkWanted.Raise(kind);
        Play.Tap("identity");
        Play.Tap("yesButton");
        Play.Until(() => Utils.IsScene(eScene.Splash));
        Play.ArriveInLobby();
        Assert.Equal((player, false), (Play.PlayerId, Account.IsGuestAccount()));
    }

    /// <summary>
    /// Steam is refused at once as an unknown method, Facebook opens its dialog and stays pending,
    /// and Guest fails because Facebook is still running. Hence the outcomes come in the order
    /// Steam, Guest, Facebook, not in the order of the calls.
    /// </summary>
    [Fact]
    public void OneSignInRunsAtATimeAndALateAnswerIsIgnored()
    {
        Play.ReachSignInButtons();
        List<WebClient.AuthCode> outcomes = [];
        SignIn(Account.TolvanAccountType.Steam);
        SignIn(Account.TolvanAccountType.Facebook);
        SignIn(Account.TolvanAccountType.Guest);

        // Coming back from a pause cancels the pending Facebook sign-in. The identity created a
        // second later answers a sign-in that is already over, so it must not add a fourth
        // outcome.
        Game.SetPaused(true);
        Game.SetPaused(false);
        Play.Seconds(1);
        Play.CreateIdentity("Late");
        Play.Seconds(1);

        Assert.Equal([WebClient.AuthCode.FAILED_UNKNOWN_LOGIN_METHOD, WebClient.AuthCode.FAILED, WebClient.AuthCode.Cancel],
            outcomes);

        // None of the three calls should get as far as asking the player something, so the dialog
        // callback does nothing but log an error.
        void SignIn(Account.TolvanAccountType kind) => Account.LoginAccount(
            kind, (dialog, _, _, _, _, _) => Log.Error($"Asked {dialog}."), (_, code, _, _) => outcomes.Add(code), null, false);
    }

    /// <summary>
    /// One walk through three obstacles. Confirming the maintenance notice makes the client ask
    /// again and get the second reply, declining the recommended update lets it go on, and the
    /// block then stops it at the sign-in.
    /// </summary>
    [Fact]
    public void MaintenanceAnUpdateAndABlockEachTellThePlayer()
    {
        using var server = new ScriptedServer();
        server.Next(
            new MaintenanceCheckRes { IsMaintenance = true, Message = "Oiling the gate" },
            new MaintenanceCheckRes { ServerUrl = server.Address + "/Api" },
            ScriptedServer.Handshake(VersionCheck.UpdateRecommended, "New|maps"),
            new TermsListAllRes(),
            new AuthRes
            {
                Result = Result.UserBlocked,
                BlockType = BlockType.UnauthorizedProgram,
                BlockRemainTime = new(2, 3, 0, 0),
            });
        _ = Play;
        ProjectSettings.GateAddress = server.Address;

        Play.Until(() => Hand.Sees("serverCheckPopup"));
        Assert.Equal("Oiling the gate", Hand.Read("serverCheckPopup/desc"));
        Play.Tap("okButton");

        Play.Until(() => Hand.Sees("CommonPopup") && !Hand.Sees("serverCheckPopup"));
        // The bar in the handshake's "New|maps" is shown as a line break.
        Assert.Equal("New\nmaps", Hand.Read("CommonPopup/desc"));
        Play.Tap("noButton");

        // The update question is a CommonPopup as well, so the wait is for the okButton, which
        // tells the block notice apart. The remaining time of 2 days and 3 hours must read "2d
        // 03h".
        Play.Until(() => Hand.Sees("CommonPopup/okButton"));
        Assert.Matches("2222-2222-2222\n.*unauthorized program\n.*2d 03h\n", Hand.Read("CommonPopup/desc"));
    }

    /// <summary>
    /// Takes one running game through obstacle after obstacle. Each must lead back to the Splash
    /// scene, from where the next round starts.
    /// </summary>
    [Fact]
    public void WhatStopsTheSignInForGoodEndsInARestart()
    {
        var (cannotGoOn, badCode) = (GameTextTag.error_connect_message_2, StringTag.InvalidVerifyCode);
        var waitsForParent = new AuthRes { Result = Result.AuthentificationWaitingParentalConsent };
        var withdrawing = new AuthRes { Suid = 1, Hash = ScriptedServer.SessionHash, WithdrawState = WithdrawState.Withdrawing };
        var owesRefunds = new AuthRes { Result = Result.UserBlocked, BlockType = BlockType.RefundAbusing };
        // Starts as an ordinary handshake and differs in the protocol check alone, so that it is
        // not mistaken for the app update that the next rounds test.
        var otherProtocol = ScriptedServer.Handshake();
        otherProtocol.ProtocolVersionCheck = VersionCheck.UpdateRequired;

        // Otherwise answers what is not queued: a parental code passes if it is "right", and other
        // requests get a withdrawal that is under way.
        using var server = new ScriptedServer
        {
            Otherwise = request => ScriptedServer.Reply(request is AgeCheckCompleteReq consent
                ? new AgeCheckCompleteRes { Result = consent.ConfirmCode == "right" ? Result.OK : Result.InvalidParameter }
                : new WithdrawRes { State = WithdrawState.Withdrawing }),
        };
        _ = Play;
        ProjectSettings.GateAddress = server.Address;

        Meet(otherProtocol, () => Confirm(GameTextManager.GetText(cannotGoOn)));
        Meet(ScriptedServer.Handshake(VersionCheck.UpdateRequired), () => Play.Tap("okButton"),
            () => Confirm(GameTextManager.GetText(cannotGoOn)));
        Meet(ScriptedServer.Handshake(VersionCheck.UpdateRecommended), () => Play.Tap("yesButton"),
            () => Confirm(GameTextManager.GetText(cannotGoOn)));
        Meet(withdrawing, () => Play.Tap("okButton"), () => Confirm(GameTextManager.GetText(cannotGoOn)));
        Meet(waitsForParent, () => Play.Tap("closeButton"), () => Confirm(GameTextManager.GetText(cannotGoOn)));
        Meet(waitsForParent, () => EnterCode("wrong"), () => Confirm(TextManager.GetString(badCode)));
        // The right code restarts the game without a message in between, so no Confirm follows.
        Meet(waitsForParent, () => EnterCode("right"));

        // The owed refund needs the store. This one fails to start and throws on further calls, so
        // the client has to give up after the failed setup.
        IABManager.GetInstance().Module = new ClosedStore();
        Meet(owesRefunds, () => Play.Tap("okButton"), () => Confirm(GameTextManager.GetText(cannotGoOn)));
        // The codes typed above must not turn up in the log.
        Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.Contains("wrong") || line.Contains("right"));

        // An AuthRes is met after the handshake and the terms, so these are queued before it. A
        // handshake that is itself the obstacle takes the place of the normal one and needs
        // nothing before it.
        void Meet(ProtocolRes obstacle, params Action[] steps)
        {
            ProtocolRes[] before = obstacle is AuthRes ? [ScriptedServer.Handshake(), new TermsListAllRes()] : [];
            server.Next([new MaintenanceCheckRes { ServerUrl = server.Address + "/Api" }, .. before, obstacle]);
            // Without this wait the last one could be met by the Splash scene from which the round
            // starts.
            Play.Until(() => Utils.IsScene(eScene.Login));
            Array.ForEach(steps, step => step());
            Play.Until(() => Utils.IsScene(eScene.Splash), what: "the restart");
        }

        // Waits for the text too, since several notices share the name CommonPopup and the
        // previous one may still be open.
        void Confirm(string text)
        {
            Play.Until(() => Hand.Sees("CommonPopup") && Hand.Read("CommonPopup/desc") == text, what: text);
            Play.Tap("okButton");
        }

        void EnterCode(string code)
        {
            Play.Until(() => Hand.Sees("parentalConsentVerifyPopup"));
            Play.Seconds(1);
            Hand.Type("parentalConsentVerifyPopup/input", code);
            Play.Tap("yesButton");
        }
    }

    /// <summary>
    /// The back key and a click beside the popup must quit the game and keep the stored id. The
    /// button restarts it with the id for a new account. Withdrawing with okButton is left out here
    /// because the test above covers it.
    /// </summary>
    [Theory]
    [InlineData(WithdrawState.Withdrawing, "the back key")]
    [InlineData(WithdrawState.Withdrawing, "a click beside")]
    [InlineData(WithdrawState.Withdrawn, "the back key")]
    [InlineData(WithdrawState.Withdrawn, "a click beside")]
    [InlineData(WithdrawState.Withdrawn, "okButton")]
    public void OnlyTheButtonDecidesAboutADeletedAccount(WithdrawState state, string answer)
    {
        using var server = new ScriptedServer();
        server.Next(
            new MaintenanceCheckRes { ServerUrl = server.Address + "/Api" }, ScriptedServer.Handshake(), new TermsListAllRes(),
            new AuthRes { Suid = 1, Hash = ScriptedServer.SessionHash, WithdrawState = state });
        _ = Play;
        ProjectSettings.GateAddress = server.Address;
        Account.SetAccountId("Deleted", Account.TolvanAccountType.Guest);

        Play.Until(() => Hand.Sees("CommonPopup/okButton"));
        Play.Seconds(1);
        if (answer == "the back key")
            Inject.Tap(Key.Escape);
        else if (answer == "a click beside")
            Inject.Click(Vector2.One);
        else
            Play.Tap(answer);

        // Accepts either ending, so that a wrong one fails at the next line instead of running out
        // of time here.
        Play.Until(() => Game.HasQuit || Utils.IsScene(eScene.Splash));
        Assert.Equal(answer != "okButton", Game.HasQuit);
        Assert.Equal(Game.HasQuit ? "Deleted" : ProjectSettings.accountIdToCreate, Account.GetAccountId());
        Assert.Empty(server.Sent<WithdrawReq>());
    }

    /// <summary>
    /// The first sign-in with the stored account is refused. Tapping Guest must send that account
    /// again rather than ask for a new one.
    /// </summary>
    [Fact]
    public void AGuestWhoWasRefusedOnceGetsInWithHisOwnAccountByTheGuestButton()
    {
        using var server = new ScriptedServer { Otherwise = _ => ScriptedServer.Reply(new ErrorRes()) };
        server.Next(
            new MaintenanceCheckRes { ServerUrl = server.Address + "/Api" }, ScriptedServer.Handshake(), new TermsListAllRes(),
            new AuthRes { Result = Result.UnknownError });
        _ = Play;
        ProjectSettings.GateAddress = server.Address;
        Option.Instance.IsNew = false;
        Account.SetAccountId("Own", Account.TolvanAccountType.Guest);

        Play.Tap("okButton");
        Play.Tap("Guest");
        // The stored id is replaced by the sign-in, so what was sent is read from the server's
        // record: "Own" both times.
        Play.Until(() => Account.GetAccountId() == ScriptedServer.Pass, what: "the sign-in");

        Assert.Equal(["Own", "Own"], server.Sent<AuthReq>().Select(request => request.AccountPass!));
    }

    /// <summary>
    /// Changing the session hash on the server makes the client's copy stale. Three requests then
    /// run into it, but one popup may appear.
    /// </summary>
    [Fact]
    public void WhoeverIsSignedInElsewhereIsToldOnce()
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Access.SessionHash++);
        for (var call = 0; call < 3; call++)
        {
            WebManager.Instance.webClient!.RequestAlive();
            Play.Seconds(1);
        }

        Assert.Single(Hand.FindAll("CommonPopup"));
    }

    /// <summary>
    /// Backs out of the parent's address once and opens it again, then tries two addresses. The
    /// refused one has to come first: agreed is not reset, so it must still be null after that
    /// round.
    /// </summary>
    [Fact]
    public void AYoungPlayerAgreesOnlyWithAParentsAddress()
    {
        Play.ReachSignInButtons();
        (bool OverAge, string? Address)? agreed = null;
        LoginSceneUIController.Instance!.loginWindow.OpenEULADialog(
            ["Terms", "Privacy"], ["", ""], [true, true], true, 14, (_, _, _, overAge, address) => agreed = (overAge, address));

        Play.Tap("usable");
        Play.Tap("noButton");
        Play.Tap("usable");
        foreach (var (address, accepted) in new[] { ("mum@home.info", false), ("mum@my-home.co.kr", true) })
        {
            Play.Seconds(1);
            Scenes.FindOne<ParentalConsentEmailPopup>()!.input.Text = address;
            Play.Tap("yesButton");
            Assert.Equal(accepted ? (false, address) : null, agreed);
        }
    }

    /// <summary>
    /// A code has twelve places of 5 bits, 60 bits in all, which makes 2^60 - 1 the largest number
    /// that fits. One more is refused, and so is a code of four characters. Lower case must read
    /// back as well.
    /// </summary>
    [Fact]
    public void APlayerCodeReadsBackAndRefusesWhatDoesNotFit()
    {
        const long Largest = (1L << 60) - 1;

        Assert.Equal(Largest, Account.StringToSuid(Account.SuidToString(Largest, 4).ToLowerInvariant()));
        Assert.Throws<ArgumentException>(() => Account.SuidToString(Largest + 1, 4));
        Assert.Throws<ArgumentException>(() => Account.StringToSuid("2222"));
    }

    /// <summary>A store whose billing does not start, so nothing more may be asked of it.</summary>
    sealed class ClosedStore : IBillingModule
    {
        /// <summary>
        /// Reports the failure before Connect returns. The D format passes the number of the code
        /// as text, not its name.
        /// </summary>
        public void Connect() =>
            IABManager.GetInstance().OnBillingSetupFinished($"{IABManager.BillingResponseCode.BILLING_UNAVAILABLE:D}");

        public void ClearProducts() => throw new InvalidOperationException();

        public void AddProduct(string productId, string productType) => throw new InvalidOperationException();

        public void QueryProductDetails() => throw new InvalidOperationException();

        public void LaunchBillingFlow(string productId, string obfuscatedAccountId) => throw new InvalidOperationException();

        public void Consume(string productId) => throw new InvalidOperationException();

        public void Acknowledge(string productId) => throw new InvalidOperationException();

        public void QueryPurchases(string productType) => throw new InvalidOperationException();
    }
}
