/*
 * Tests the web client's transport against a scripted HTTP server: handshake, sign-in, resends,
 * maintenance and refusals. A test queues replies with server.Next, makes requests, and awaits
 * either an idle client or a number of events. The client's event handlers and many request
 * callbacks write to the one list, events, so its order shows which was told first. Time limits
 * are not waited out but forced by LetTheAttemptTimeOut.
 */
using G.Util;
using Tolvan;
using TolvanGame;
using static Staging.ScriptedServer;

namespace Client.Tests;

public sealed class TransportTests : GameTest
{
    readonly ScriptedServer server = new();
    readonly WebClient client;
    readonly List<string> events = [];

    public TransportTests()
    {
        client = WebClient.GetInstance(server.Address, DontDestroy: true);
        // Two resends after the first attempt, so a request goes out three times at most.
        client.RetryMax = 2;
        client.Processing += rar => events.Add($"{rar.Res!.ProtocolId}");
        client.ErrorOccurred += error => events.Add($"{error}");
        client.RetryFailed += _ => events.Add("failed");
        client.MaintenanceStarted += () => events.Add("maintenance");
    }

    /// <summary>
    /// Each row holds a name, the raw reply and the error code it must cause. Only the HTTP status
    /// has a code of its own. A wrong or missing length, an unreadable body and a foreign key all
    /// count as failed deserializing; "cut short", for example, declares 9 bytes and sends 2.
    /// </summary>
    public static TheoryData<string, byte[], int> BadReplies => new()
    {
        { "an error status", Http([], status: 500), ProtoWebClient.PWC_HttpWebRequestError },
        { "cut short", Http([0, 1], declared: 9), ProtoWebClient.PWC_DeserializeError },
        { "no length", "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\nx"u8.ToArray(), ProtoWebClient.PWC_DeserializeError },
        { "a boundless length", Http([], declared: int.MaxValue), ProtoWebClient.PWC_DeserializeError },
        { "empty", Http([]), ProtoWebClient.PWC_DeserializeError },
        { "malformed", Http([0, 0xc1]), ProtoWebClient.PWC_DeserializeError },
        { "an unknown message", Http([0, 0x92, 0xcd, 0x7f, 0xff, 0x90]), ProtoWebClient.PWC_DeserializeError },
        { "under another key", Http([2, .. new XXTea().Encrypt(new byte[9])!]), ProtoWebClient.PWC_DeserializeError },
    };

    [Fact]
    public void AGuestSignsInAndThenSpeaksUnderTheSessionKey()
    {
        client.RequestHandshake2([1, 0, 0, 0], "English", (error, _, _) => events.Add($"{error}"));
        client.RequestAuth(false, (_, code, _, _, _, _) => events.Add($"{code}"));
        // Two callbacks, the two answers they belong to, and an Alive answer that the test never
        // asks for. Each callback comes before the Processing event of its answer.
        Await(() => events.Count == 5);

        Assert.Equal(["SUCCESS", "Handshake2", "SUCCESS", "Auth", "Alive"], events);
        // The level rises from 0 to 1 after the handshake and to 2 after the sign-in. Only then do
        // requests carry the session's hash and user.
        Assert.Equal(
            [(0, 0, 0), (1, 0, 0), (2, SessionHash, Suid)],
            server.Requests.Select(request => ((int)request.Level, request.Hash, request.Envelope.Suid)));
        Assert.Equal(ProjectSettings.accountIdToCreate, ((AuthReq)server.Requests[1].Envelope.Protocol!).AccountPass);
        // The request went out with the placeholder for a new account, and the pass from the
        // answer has now taken its place.
        Assert.Equal(Pass, Account.GetAccountId());
    }

    [Theory]
    [MemberData(nameof(BadReplies))]
    public void AnUnusableAnswerIsReportedAndTheRequestSentAgain(string fault, byte[] reply, int error)
    {
        server.Next(reply, Reply(new KeyCountRes()));
        client.RequestKeyCount(fault);
        Await(() => events.Count == 1);
        // The error is reported at once, but the resend waits for the attempt's time limit.
        Assert.Single(server.Requests);

        LetTheAttemptTimeOut();
        Await(() => client.IsIdle);

        Assert.Equal([$"{error}", "KeyCount"], events);
        Assert.Equal([0, 1], server.Requests.Select(request => request.Envelope.Retry));
        // A resend raises Retry and keeps Ticks, which marks both as the same request.
        Assert.Single(server.Requests.DistinctBy(request => request.Envelope.Ticks));
    }

    [Fact]
    public void ASilentServerUsesUpTheResendsAndTheWholeQueueIsDropped()
    {
        client.RequestKeyCount("first");
        client.RequestKeyCount("second");
        for (var attempts = 1; attempts <= 3; attempts++)
        {
            Await(() => server.Requests.Count == attempts);
            LetTheAttemptTimeOut();
        }

        Assert.True(client.IsIdle);
        Assert.Equal(["failed"], events);
        Assert.Equal([0, 1, 2], server.Requests.Select(request => request.Envelope.Retry));
        // The second request never leaves the queue: it is dropped along with the first, and the
        // two share one "failed" event.
        Assert.All(server.Requests, request => Assert.Equal("first", ((KeyCountReq)request.Envelope.Protocol!).Key));
    }

    [Fact]
    public void MaintenanceReachesNoCallback()
    {
        server.Next(new TermsListAllRes { Result = Result.MaintenanceNow });
        client.RequestPreTermsList((_, _, _, _) => events.Add("terms"));
        Await(() => client.IsIdle);

        // Neither the caller's "terms" nor a Processing event may appear beside it.
        Assert.Equal(["maintenance"], events);
    }

    /// <summary>
    /// A refused protocol still counts as success if the client version requires an update, since
    /// the player can then be sent to fetch it. In the failing rows the callback gets LATEST,
    /// whatever the reply said.
    /// </summary>
    [Theory]
    [InlineData(VersionCheck.Ok, VersionCheck.UpdateRecommended, "SUCCESS UPDATE_IF_YOU_WANT")]
    [InlineData(VersionCheck.UpdateRequired, VersionCheck.UpdateRequired, "SUCCESS UPDATE_REQUIRED")]
    [InlineData(VersionCheck.UpdateRequired, VersionCheck.Ok, "NETWORK_ERROR LATEST")]
    [InlineData(VersionCheck.Ok, VersionCheck.None, "NETWORK_ERROR LATEST")]
    public void AHandshakeSucceedsOnlyWithAKeyOrAnUpdateToFetch(VersionCheck protocol, VersionCheck version, string told)
    {
        server.Next(new Handshake2Res { ProtocolVersionCheck = protocol, ClientVersionCheck = version });
        client.RequestHandshake2([1, 0, 0, 0], "English", (error, code, _) => events.Add($"{error} {code}"));
        Await(() => client.IsIdle);

        // The callback's line comes first; the Processing event may add others behind it.
        Assert.Equal(told, events[0]);
    }

    /// <summary>
    /// The two texts are what the guest's and the platform's callback receive: error, code, days
    /// blocked, blocked user and, for the platform only, the account. A block passes on 2 days and
    /// user 5 but no account, while a need to link passes on the account "other" and zeroes the
    /// rest.
    /// </summary>
    [Theory]
    [InlineData(Result.UserBlocked, "SUCCESS FAILED_Blocked_Abusing 2 5", "SUCCESS FAILED_Blocked_Abusing 2 5 ")]
    [InlineData(Result.UserCreationFailed, "SUCCESS FAILED_CreationFailed 0 0", "NETWORK_ERROR FAILED 0 0 ")]
    [InlineData(Result.AuthenticationNeedToLink, "NETWORK_ERROR FAILED 0 0", "SUCCESS NEED_TO_LINK 0 0 other")]
    [InlineData(Result.TransferCodeExpired, "NETWORK_ERROR FAILED 0 0", "SUCCESS FAILED_TRANSFER_CODE_EXPIRED 0 5 ")]
    [InlineData(Result.AuthenticationExpired,
        "OTHER_DEVICE_LOGIN_ERROR FAILED_AuthExpired 0 0", "OTHER_DEVICE_LOGIN_ERROR FAILED_AuthExpired 0 0 ")]
    public void ARefusedSignInSaysWhyAndKeepsNoAccount(Result result, string toGuest, string toPlatform)
    {
        client.RequestHandshake2([1, 0, 0, 0], "English", (_, _, _) => { });
        Await(() => client.IsIdle);

        var told = new List<string>();
        server.Next(Refusal<AuthRes>(result), Refusal<AuthGoogleRes>(result));
        client.RequestAuth(false, (error, code, _, time, suid, _) => told.Add($"{error} {code} {time.Days} {suid}"));
        client.RequestAuthGoogle(false, "token", "id", LinkOption.None,
            (error, code, id, _, _, _, time, suid, _) => told.Add($"{error} {code} {time.Days} {suid} {id}"));
        Await(() => client.IsIdle);

        Assert.Equal([toGuest, toPlatform], told);
        // No refusal opens a session, yet a block does count as a finished login.
        Assert.Equal((0u, result == Result.UserBlocked), (client.Hash, client.IsLoginFinished()));
        Assert.Equal(ProjectSettings.accountIdToCreate, Account.GetAccountId());
    }

    [Fact]
    public void ACallIsAnsweredEvenByAnErrorWithoutACodeOrByAnotherMessage()
    {
        server.Next(new ErrorRes(), new KeyCountRes());
        for (var i = 0; i < 2; i++)
            client.RequestPreTermsList((error, _, _, _) => events.Add($"{error}"));

        Await(() => client.IsIdle);

        // Both callers get the same network error. The bare error answer still passes through
        // Processing, whereas the wrong kind of message goes to ErrorOccurred.
        Assert.Equal(["NETWORK_ERROR", "Error", "NETWORK_ERROR", $"{ProtoWebClient.PWC_UnknownError}"], events);
        Assert.Single(TakeLog(LogLevel.Error));
    }

    protected override void End() => server.Dispose();

    /// <summary>
    /// Fills the same fields for every result, so that differences in what the callbacks receive
    /// come from the client and not from the reply.
    /// </summary>
    static T Refusal<T>(Result result) where T : SignInRes, IAccountStanding, new() => new()
    {
        Result = result,
        AccountPass = "other",
        BlockType = BlockType.Abusing,
        BlockRemainTime = TimeSpan.FromDays(2),
        BlockedSuid = 5,
    };

    void LetTheAttemptTimeOut()
    {
        // With a limit of 0 a short sleep makes the open attempt overdue, and the frames let the
        // client notice. The limit must then go back up, or the next attempt would expire as well.
        client.TimeOut = 0;
        Thread.Sleep(2);
        Frames();
        client.TimeOut = uint.MaxValue;
    }
}
