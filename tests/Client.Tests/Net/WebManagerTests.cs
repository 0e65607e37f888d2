using Tolvan;
using TolvanGame;

namespace Client.Tests;

public sealed class WebManagerTests : GameTest
{
    readonly ScriptedServer server = new();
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

        Assert.Equal(["a PlayerGold ", "a DecryptionFailed ", "a UnknownError ", "a UnknownError "], seen);
    }

    [Fact]
    public void AFailingHandlerOrCallbackCostsNobodyElseTheAnswer()
    {
        server.Next(new NoticeRes(), new NoticeRes());
        handler.Applied = _ => throw new InvalidOperationException();
        web.Request(new NoticeReq(), _ => throw new InvalidOperationException());
        Ask("a");
        Await(() => web.webClient!.IsIdle);

        Assert.Equal(["a OK "], seen);
        Assert.Equal(3, TakeLog(LogLevel.Error).Count);
    }

    [Fact]
    public void InABattleExhaustedResendsAnswerWithAFailureAndLogNoSecret()
    {
        Scenes.Define(nameof(eScene.GameRoom), () => new Node("Battle"));
        var load = Scenes.Load(nameof(eScene.GameRoom));
        Until(() => load.Done);

        web.webClient!.TimeOut = 20;
        Ask("a");
        Await(() => web.webClient.IsIdle);

        Assert.Equal(["a UnknownError "], seen);
        Assert.DoesNotContain(TakeLog(LogLevel.Warning),
            line => line.Contains(ScriptedServer.Pass) || line.Contains($"{ScriptedServer.SessionHash}"));
    }

    [Fact]
    public void ARestartForgetsThoseWhoWaitedAndStartsAFreshSession()
    {
        Ask("stale");
        web.Clear();
        Ask("dropped");
        Await(ScriptedServer.SignIn(web));

        server.Next(new NoticeRes { Url = "1" });
        Ask("a");
        Await(() => web.webClient!.IsIdle);

        Assert.Equal(["model 1", "a OK 1"], seen);
    }

    [Fact]
    public void RefusalsChooseTheirNotice()
    {
        Option.Instance.Apply(Option.eOptionType.Language);

        Assert.Null(FailureNotice.Of(Result.FriendGiftRecvLimitCnt, inBattle: false));
        Assert.Null(FailureNotice.Of(Result.AuthenticationExpired, inBattle: true));
        Assert.True(FailureNotice.Of(Result.AuthenticationExpired, inBattle: false) is FailureNotice.Message { Quits: true });
        Assert.Equal(new FailureNotice.Shortage(eGoodsType.Cash), FailureNotice.Of(Result.PlayerCash, inBattle: false));

        var full = Assert.IsType<FailureNotice.Message>(FailureNotice.Of(Result.MyFriendGameLimitCnt, inBattle: false));
        Assert.Contains(GameTextManager.GetText(GameTextTag.friendList), full.Body);
    }

    protected override void End() => server.Dispose();

    void Ask(string who) => web.Request(new NoticeReq(), (NoticeRes answer) => seen.Add($"{who} {answer.Result} {answer.Url}"));

    sealed class NoticeHandler : ProtocolHandler<NoticeRes>
    {
        public Action<NoticeRes>? Applied { get; set; }

        protected override void Apply(NoticeRes answer, Protocol? request) => Applied?.Invoke(answer);
    }
}
