/*
 * Signs in through a faked platform session and checks what the client makes of it: the request it
 * sends, the outcome it reports and whether the session stays open. The private SignIn starts the
 * game against the scripted server, puts a Session in the platform's place and calls LoginAccount,
 * whose answers gather in outcomes. The session answers through the Dispatcher, so the tests wait
 * for a request or an outcome before they check anything.
 */
using System.Buffers.Text;
using System.Text.Json.Nodes;
using Tolvan;
using TolvanGame;
using static Tolvan.Account;
using AuthCode = Tolvan.WebClient.AuthCode;

namespace Client.Tests;

/// <summary>A session at a platform, which must still prove who the player is.</summary>
public sealed class SocialSignInTests : GameTest
{
    readonly ScriptedServer server = new();
    readonly List<AuthCode> outcomes = [];

    [Fact]
    public void ALimitedSessionSignsInWithTheUserWhomItsTokenNames()
    {
        // This session has no UserId of its own, so 4711 can reach the request solely through the
        // sub field in the token's middle part.
        var token = $"head.{Base64Url.EncodeToString("""{ "sub": "4711" }"""u8)}.sign";
        SignIn(new(tokenEnds: DateTime.MaxValue, token, name: "Mira"));
        Await(() => server.Sent<AuthFacebookReq>().Count > 0);

        var request = server.Sent<AuthFacebookReq>()[0];
        Assert.Equal((4711, token, "Mira"), (request.UserId, request.AccessToken, request.Name));
    }

    [Theory]
    [InlineData(TolvanAccountType.Facebook, "secret", -1, "Mira", AuthCode.FAILED_SocialClientLoginFailed, true)]
    [InlineData(TolvanAccountType.Facebook, "secret", 1, null, AuthCode.FAILED, false)]
    [InlineData(TolvanAccountType.GooglePlayGameService, "", 1, "Mira", AuthCode.FAILED, false)]
    public void WithoutATokenOrANameItFails(
        TolvanAccountType kind, string token, int daysLeft, string? name, AuthCode outcome, bool staysOpen)
    {
        // With -1 the token has already ended a day ago.
        var session = new Session(DateTime.Now.AddDays(daysLeft), null, name, token);
        SignIn(session, kind);
        Until(() => outcomes.Count > 0, seconds: 1);

        // The whole list is compared, so a second outcome after the first fails the test as well.
        Assert.Equal([outcome], outcomes);
        Assert.Equal(staysOpen, session.Current != null);
        Assert.Empty(server.Sent<AuthFacebookReq>());
    }

    /// <summary>
    /// One row holds both _ and -, which ordinary Base64 lacks, and YQ comes without its padding.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("w6k_Pz4-", "é??>>")]
    [InlineData("YQ", "a")]
    [InlineData("not base64", "")]
    public void AWebTokensTextIsReadOrEmpty(string text, string meaning) => Assert.Equal(meaning, DecodeBase64Url(text));

    protected override void End() => server.Dispose();

    void SignIn(Session session, TolvanAccountType kind = TolvanAccountType.Facebook)
    {
        ScriptedGame.SignIn(server);
        if (kind == TolvanAccountType.Facebook)
            (SignInServices.Facebook, GameServices.Social) = (session, session);
        else
            SignInServices.Google = session;

        LoginAccount(kind, (_, _, _, _, _, _) => { }, (_, code, _, _) => outcomes.Add(code), null, false);
    }

    /// <summary>The platform and its session in one.</summary>
    sealed class Session(DateTime tokenEnds, string? authenticationToken, string? name, string token = "secret")
        : ISignInService, ISocialNetwork
    {
        public PlatformIdentity? Current { get; private set; } = new()
        {
            Name = "",
            Token = token,
            TokenEnds = tokenEnds,
            AuthenticationToken = authenticationToken,
            UserId = authenticationToken == null ? "5" : null,
        };

        /// <summary>
        /// Current is read when the posted call runs, so a SignOut in between turns the answer into
        /// null.
        /// </summary>
        public void SignIn(IReadOnlyList<string> permissions, bool askAgain, Action<PlatformIdentity?, bool> answered) =>
            Dispatcher.Post(() => answered(Current, false));

        public void SignOut() => Current = null;

        public void RefreshAccessToken(Action answered) => Dispatcher.Post(answered);

        /// <summary>
        /// A null name gives an empty object, as from a platform that does not tell the name.
        /// </summary>
        public void Graph(string path, HttpMethod method, Action<GraphAnswer> answered) =>
            Dispatcher.Post(() => answered(new(name == null ? [] : new JsonObject { ["name"] = name })));
    }
}
