/*
 * Tests the layer above the web client, where answers go first to a registered handler, the model,
 * and then to the callbacks that wait for them. The constructor starts a WebManager against a
 * scripted server, registers NoticeHandler and signs in, so each test begins with an open session.
 * Handler and callbacks write to the shared list seen, whose order is what many tests check. The
 * later tests cover what is built on top: terms, promotions, the gate's address and the notices
 * for refusals.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

public sealed class WebManagerTests : GameTest
{
    readonly ScriptedServer server = new();
    /// <summary>
    /// One test loads another scene, and the manager must survive that.
    /// </summary>
    readonly WebManager web = new Node("Web") { OutlivesScenes = true }.Add<WebManager>();
    readonly List<string> seen = [];
    readonly NoticeHandler handler = new();

    public WebManagerTests()
    {
        ProjectSettings.GateAddress = server.Address + "/Gate";
        web.Initialize();
        web.Register(handler);
        handler.Applied = answer => seen.Add($"model {answer.Url}");
        Await(ScriptedServer.SignIn(web));
    }

    [Fact]
    public void TheAliveCallSetsTheServerClockEveryThirtySeconds()
    {
        web.AliveProcess();
        Await(() => web.webClient!.IsIdle);
        Assert.Equal(2031, GameConfig.NowTime.Year);

        var before = server.Requests.Count;
        // In 61 seconds two calls fall due, at about 30 and 60.
        Seconds(61, each: 0.1);
        Await(() => web.webClient!.IsIdle);
        Assert.Equal(before + 2, server.Requests.Count);
    }

    [Fact]
    public void AnAnswerReachesTheModelThenAllWhoWaitedButNotThoseWhoAskMeanwhile()
    {
        server.Next(new NoticeRes { Url = "1" }, new NoticeRes { Url = "2" }, new NoticeRes { Url = "3" });
        handler.Applied += answer =>
        {
            if (answer.Url == "1")
                Ask("c");
        };
        Ask("a");
        Ask("b");
        Await(() => web.webClient!.IsIdle);

        // All three requests are sent, but callbacks wait for a kind of answer, not for their own
        // request. Answer 1 serves both a and b. While the model takes it, c asks, too late for
        // answer 1, and so gets answer 2, which belongs to b's request. Answer 3 finds nobody
        // waiting and reaches only the model.
        Assert.Equal(["model 1", "a OK 1", "b OK 1", "model 2", "c OK 2", "model 3"], seen);
    }

    [Fact]
    public void EveryFailureReachesTheCallbackAsItsOwnKindOfAnswerAndNoModel()
    {
        ProtocolRes[] failures =
        [
            new NoticeRes { Result = Result.PlayerGold }, new ErrorRes { Result = Result.DecryptionFailed },
            new ErrorRes(), new KeyCountRes(),
        ];
        foreach (var failure in failures)
        {
            server.Next(failure);
            Ask("a");
            Await(() => web.webClient!.IsIdle);
        }

        // The callback accepts only a NoticeRes, so an error answer is turned into one that
        // carries its result. An error without a code and an answer of the wrong kind both become
        // UnknownError. The trailing blank is the missing Url.
        Assert.Equal(["a PlayerGold ", "a DecryptionFailed ", "a UnknownError ", "a UnknownError "], seen);
    }

    [Fact]
    public void AFailingHandlerOrCallbackCostsNobodyElseTheAnswer()
    {
        server.Next(new NoticeRes(), new NoticeRes());
        // Assigned rather than added, so the recording handler is gone and no "model" line can
        // appear.
        handler.Applied = _ => throw new InvalidOperationException();
        web.Request(new NoticeReq(), _ => throw new InvalidOperationException());
        Ask("a");
        Await(() => web.webClient!.IsIdle);

        Assert.Equal(["a OK "], seen);
        // The handler fails on both answers and the callback once, on the first, which makes
        // three.
        Assert.Equal(3, TakeLog(LogLevel.Error).Count);
    }

    [Fact]
    public void InABattleExhaustedResendsAnswerWithAFailureAndLogNoSecret()
    {
        Scenes.Define(nameof(eScene.GameRoom), () => new Node("Battle"));
        var load = Scenes.Load(nameof(eScene.GameRoom));
        Until(() => load.Done);

        // No reply is queued, so this short limit lets the attempts run out by themselves.
        web.webClient!.TimeOut = 20;
        Ask("a");
        web.webClient.RequestCoupon("code", (error, _, _) => seen.Add($"coupon {error}"));
        Await(() => web.webClient.IsIdle);

        // The coupon request goes straight to the web client and stands behind the other in the
        // queue, yet its caller is told as well, and first.
        Assert.Equal(["coupon NETWORK_ERROR", "a UnknownError "], seen);
        // The client has held both values since the sign-in, so a log line that printed the
        // request's credentials would show here.
        Assert.DoesNotContain(TakeLog(LogLevel.Warning),
            line => line.Contains(ScriptedServer.Pass) || line.Contains($"{ScriptedServer.SessionHash}"));
    }

    [Fact]
    public void ARestartForgetsThoseWhoWaitedAndStartsAFreshSession()
    {
        Ask("stale");
        web.Clear();
        // Asked after the restart but before the new sign-in, and likewise never answered.
        Ask("dropped");
        Await(ScriptedServer.SignIn(web));

        server.Next(new NoticeRes { Url = "1" });
        Ask("a");
        Await(() => web.webClient!.IsIdle);

        Assert.Equal(["model 1", "a OK 1"], seen);
    }

    [Fact]
    public void ARequestThatNobodyHandlesIsAnErrorAndLeavesNoHold()
    {
        // The request asks for a spinner, so a dialog manager has to exist for a leftover one to
        // be seen.
        new Node("DialogManager").Add<DialogManager>();

        // Only NoticeHandler is registered, so nothing takes this request's answer.
        Assert.False(ModelRequest.Send(new TermsListReq(), Waiting.Spinner, _ => seen.Add("answered")));

        Assert.Contains(nameof(TermsListReq), Assert.Single(TakeLog(LogLevel.Error)));
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Theory]
    [InlineData(true, EULA.EULAResult.OK)]
    [InlineData(false, EULA.EULAResult.ParentalConsent)]
    public void OnlyTheTermsThatTheDialogHasAPlaceForAreShownAndConfirmed(bool isOverAge, EULA.EULAResult expected)
    {
        List<Terms> terms = [Term(2), Term(0), Term(1), Term(4)];
        server.Next(new TermsListRes { List = terms, AgeCheckState = AgeCheckState.Required }, new TermsConfirmRes());
        EULA.EULAResult? result = null;
        ThreadSafeDispatcher.Initialize();
        EULA.CheckEULA(Agree, end => result = end, isLoginFinished: true);
        Await(() => web.webClient!.IsIdle);
        Until(() => result != null);

        var sent = Assert.IsType<TermsConfirmReq>(server.Requests[^1].Envelope.Protocol);
        // The dialog agrees to three places, but only terms that filled one are confirmed, in
        // order of kind and not as the server listed them. Kinds 0 and 4 have no place, and kind 3
        // is absent, which leaves the third title empty.
        Assert.Equal([(1, 10), (2, 20)], sent.Confirms!.Select(term => (term.Kind, term.Version)));
        Assert.Equal(["1", "2", ""], seen);
        // Age changes only the result: the confirmation is sent in both cases.
        Assert.Equal(expected, result);

        static Terms Term(int kind) => new() { Kind = kind, Version = 10 * kind, Title = $"{kind}", IsRequired = true };

        void Agree(string[] titles, string[] contents, bool[] ticks, bool checkAge, int age, EULA.OnConfirmEULA confirm)
        {
            seen.AddRange(titles);
            confirm(true, true, true, isOverAge, null);
        }
    }

    /// <summary>
    /// The secure gate and the local one pass silently. The far plain one comes twice, so the
    /// single warning also shows that it is not repeated.
    /// </summary>
    [Fact]
    public void AGateThatIsNeitherSecureNorOnThisMachineEarnsOneWarning()
    {
        // Nothing is sent before the next frame.
        foreach (var gate in new[] { "https://far.invalid", server.Address, "http://far.invalid", "http://far.invalid" })
        {
            ProjectSettings.GateAddress = gate;
            web.CheckServiceStatus(_ => { });
        }

        Assert.Contains("far.invalid is reached over plain HTTP", Assert.Single(TakeLog(LogLevel.Warning)));
    }

    [Fact]
    public void PromotionsAreShownInTurnUntilThePlayerHasHadEnoughForToday()
    {
        server.Next(new EventListRes { Events = [new() { Image = "1" }, new() { Image = "2" }, new() { Image = "3" }] });
        for (var visit = 0; visit < 2; visit++)
        {
            PromoEvents.CheckPromoEvents(Show, () => seen.Add("done"));
            Await(() => web.webClient!.IsIdle);
        }

        // Closing the second picture with "not again today" skips the third and goes on to "done".
        // The second visit shows no picture at all.
        Assert.Equal(["1", "2", "done", "done"], seen);

        void Show(string? image, string? link, PromoEvents.OnCloseWindow close)
        {
            seen.Add(image!);
            // Closing is what brings on the next picture or the end.
            close(doNotShowAgainToday: image == "2");
        }
    }

    [Fact]
    public void RefusalsChooseTheirNotice()
    {
        Option.Instance.Apply(Option.eOptionType.Language);

        // Null means that no notice is chosen. An expired sign-in gives none during a battle, but
        // outside one it gives a message that quits the game.
        Assert.Null(FailureNotice.Of(Result.FriendGiftRecvLimitCnt, inBattle: false));
        Assert.Null(FailureNotice.Of(Result.AuthenticationExpired, inBattle: true));
        Assert.True(FailureNotice.Of(Result.AuthenticationExpired, inBattle: false) is FailureNotice.Message { Quits: true });
        Assert.Equal(new FailureNotice.Shortage(eGoodsType.Cash), FailureNotice.Of(Result.PlayerCash, inBattle: false));

        var full = Assert.IsType<FailureNotice.Message>(FailureNotice.Of(Result.MyFriendGameLimitCnt, inBattle: false));
        Assert.Contains(GameTextManager.GetText(GameTextTag.friendList), full.Body);
    }

    protected override void End() => server.Dispose();

    /// <summary>
    /// Writes one line per answer: who asked, the result and the Url.
    /// </summary>
    void Ask(string who) => web.Request(new NoticeReq(), (NoticeRes answer) => seen.Add($"{who} {answer.Result} {answer.Url}"));

    sealed class NoticeHandler : ProtocolHandler<NoticeRes>
    {
        public Action<NoticeRes>? Applied { get; set; }

        protected override void Apply(NoticeRes answer, Protocol? request) => Applied?.Invoke(answer);
    }
}
