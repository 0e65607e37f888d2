/*
 * Speaks the web API for one account and keeps the pass, id, hash and ciphers that its requests
 * need. Handshake has to come first, because it supplies the keys for the sign-in; a successful
 * SignIn then opens the session under the new hash. Join takes both steps and creates a hero.
 * Requests go through BodyOf, which enciphers the envelope, and Post, which sends the bytes and
 * deciphers the answer; a caller can also post a body of its own.
 */
using Tolvan;
using TolvanGame;

namespace ScriptedPlayers;

/// <summary>A player without a game: it speaks the web API over real HTTP, one request at a time.</summary>
sealed class WebSession(string address) : IDisposable
{
    readonly HttpClient http = new();
    readonly WebCiphers ciphers = new();

    /// <summary>Scheme, host and port of the server.</summary>
    public string Address { get; set; } = address;

    public string Device { get; } = Guid.NewGuid().ToString();

    /// <summary>
    /// Starts as the value that asks for a new account. A successful sign-in replaces it with the
    /// pass received, so signing in again leads back to the same account.
    /// </summary>
    public string Pass { get; set; } = Deployment.AccountIdToCreate;

    public long Id { get; private set; }

    public uint Hash { get; private set; }

    public void Handshake()
    {
        var keys = Ask<Handshake2Res>(new Handshake2Req());
        ciphers.SetHandshakeKey([keys.Key1, keys.Key2, keys.Key3, keys.Key4]);
    }

    /// <summary>Signs in with the pass held, and takes over the session when that succeeds.</summary>
    public SignInRes SignIn(SignInReq request)
    {
        (request.AccountPass, request.Duid) = (Pass, Device);
        var answer = (SignInRes)Send(request);
        // A refused sign-in leaves pass, id, hash and ciphers as they were.
        if (answer.Result == Result.OK)
        {
            (Pass, Id, Hash) = (answer.AccountPass!, answer.Suid, answer.Hash);
            ciphers.OpenSession(Hash);
        }

        return answer;
    }

    /// <summary>From nothing to a guest with a hero.</summary>
    public WebSession Join()
    {
        Handshake();
        SignIn(new AuthReq());
        Ask<HeroCreateRes>(new HeroCreateReq
        {
            HeroId = 2,
            gearId = GameConstants.DefaultWeaponId,
            headId = GameConstants.DefaultHeadId,
            bodyId = GameConstants.DefaultBodyId,
            capeId = GameConstants.DefaultCapeId,
        });
        return this;
    }

    /// <exception cref="InvalidOperationException">The request was refused.</exception>
    public T Ask<T>(Protocol request) where T : ProtocolRes
    {
        // The result is tested before the cast, so a refusal shows up with its request and reason,
        // not as a failed cast.
        var answer = Send(request);
        return answer.Result == Result.OK ? (T)answer : throw new InvalidOperationException(
            $"{request.ProtocolId}: {answer.Result}");
    }

    public ProtocolRes Send(Protocol request) => Send(new ProtocolReq(Id, request));

    public ProtocolRes Send(ProtocolReq envelope) => Post(BodyOf(envelope));

    /// <summary>
    /// Without a level the message's own Encrypted decides; a given level overrides it, and only
    /// then may the envelope lack a Protocol.
    /// </summary>
    public byte[] BodyOf(ProtocolReq envelope, byte? level = null) =>
        ciphers.WriteRequest(level ?? envelope.Protocol!.Encrypted, Hash, envelope);

    public ProtocolRes Post(byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{Address}/Api") { Content = new ByteArrayContent(body) };
        // Returning after the headers leaves the body unbuffered, so the length read next is the
        // one the server declared. A status outside the 200s throws.
        using var response = http.Send(request, HttpCompletionOption.ResponseHeadersRead).EnsureSuccessStatusCode();
        var answer = new byte[response.Content.Headers.ContentLength ?? throw new InvalidDataException("The answer has no length.")];
        // A body shorter than its declared length throws here instead of reaching the ciphers.
        response.Content.ReadAsStream().ReadExactly(answer);
        return ciphers.ReadAnswer(answer);
    }

    public void Dispose() => http.Dispose();
}
