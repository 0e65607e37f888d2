/*
 * Takes the bytes of a POST through decryption, decoding and routing, and returns the bytes to
 * send back. The five leading bytes give the encryption level and the session hash, which choose
 * the key for both directions. Requests that need a session go to AnswerPlayer, the others to
 * AnswerStranger, both inside one Accounts.Change. A repeated request gets its earlier answer:
 * those of players come from the accounts, those of sign-ins from memory here.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using G.Util;
using MessagePack;
using TolvanGame;

namespace Server;

/// <summary>Turns the body of a request into the body of its answer: keys, session, resends and refusals.</summary>
sealed class WebApi(LocalServers servers)
{
    public const int MaxBody = 64 * 1024;

    const int Header = sizeof(byte) + sizeof(uint);
    const int SignInsKept = 256;

    /// <summary>So late comes the answer to a session that is not the player's, or somebody could try them all.</summary>
    static readonly TimeSpan GuessDelay = TimeSpan.FromSeconds(1);

    /// <summary>
    /// By the digest of the whole request, pass included. These answers hold a pass, so they are never written to disk.
    /// Guarded by the accounts' lock.
    /// </summary>
    readonly OrderedDictionary<(string Request, long Stamp), byte[]> signIns = [];

    public async Task<byte[]> AnswerAsync(byte[] body, Origin origin)
    {
        // A body of exactly five bytes is all header and is refused too. No key is settled yet, so
        // the answer goes out plain.
        if (body.Length is <= Header or > MaxBody)
            return [EncryptionLevel.Plain, .. Error(Result.ProtocolFormatError)];

        var level = body[0];
        var hash = BinaryPrimitives.ReadUInt32LittleEndian(body.AsSpan(1));
        var cipher = CipherOf(level, hash);
        if ((cipher is null ? body[Header..] : cipher.Decrypt(body, Header, body.Length - Header)) is not { } plain)
            return [EncryptionLevel.Plain, .. Error(Result.DecryptionFailed)];

        var answer = await AnswerAsync(plain, level, hash, origin);
        // The answer keeps the request's level and key, but its header is the level byte alone,
        // without the hash.
        return [level, .. cipher?.Encrypt(answer) ?? answer];
    }

    XXTea? CipherOf(byte level, uint hash) => level switch
    {
        EncryptionLevel.Plain => null,
        EncryptionLevel.HandshakeKey => new XXTea(servers.HandshakeKey),
        _ => new XXTea(WebCiphers.SessionKey(servers.HandshakeKey, hash)),
    };

    async Task<byte[]> AnswerAsync(byte[] plain, byte level, uint hash, Origin origin)
    {
        ProtocolReq? envelope;
        try
        {
            envelope = Codec.Decode<ProtocolReq>(plain);
        }
        catch (MessagePackSerializationException)
        {
            return Error(Result.DeserializationFailed);
        }

        if (envelope?.Protocol is not { } request || Route.Of(request) is not { } route)
            return Error(Result.UnknownProtocol, envelope);

        // A request may come at a higher level than it needs, but not at a lower one.
        if (level < request.Encrypted)
            return Error(Result.EncryptionLevelError, envelope);

        try
        {
            var answer = servers.Accounts.Change(transaction =>
            {
                var visit = new Visit(servers, transaction, origin);
                return request.Encrypted >= EncryptionLevel.SessionKey
                    ? AnswerPlayer(envelope, hash, route, visit)
                    : AnswerStranger(envelope, route, visit);
            });
            if (answer is not null)
                return answer;
        }
        catch (RefusedException refusal)
        {
            Report(refusal.Code, envelope);
            return Codec.Encode(route.Refusal(refusal.Code));
        }
        catch (Exception failure)
        {
            servers.Log($"{request.GetType().Name} of player {envelope.Suid} failed: {failure}");
            return Codec.Encode(route.Refusal(Result.UnknownError));
        }

        // Reached only when AnswerPlayer returned null. Change is over by now, so the wait is not
        // spent inside it.
        await Task.Delay(GuessDelay);
        return Error(Result.AuthenticationExpired, envelope);
    }

    /// <returns>Null when the session is not the player's.</returns>
    byte[]? AnswerPlayer(ProtocolReq envelope, uint hash, Route route, Visit visit)
    {
        var transaction = visit.Transaction;
        var account = transaction.FindEvenWithdrawn(envelope.Suid);
        // Zero is refused outright, so an account whose stored hash is 0 can't be entered with it.
        // An unknown player gives null, which differs from every hash.
        if (hash == 0 || account?.Access.SessionHash != hash)
            return null;

        servers.Presence.HostAsked[account.Id] = visit.Origin.Host;
        // Comes after the session check, so that a stored answer goes only to its own player.
        if (servers.Accounts.AnswerGiven(account.Id, envelope.Ticks) is { } given)
            return given;

        // The keep-alive runs on behind the notice that the account is gone.
        Refusals.Require(!account.IsWithdrawn(transaction.Now) || envelope.Protocol is AliveReq, Result.UserNotExist);

        var answer = Codec.Encode(route.Answer(visit with { Player = transaction.Open(account.Id) }, envelope.Protocol!));
        // Kept under the same id and Ticks that AnswerGiven looks up. A route that throws never
        // gets here, so its refusal is not stored as the answer.
        transaction.Answer = new StoredAnswer(account.Id, envelope.Ticks, answer);
        return answer;
    }

    byte[] AnswerStranger(ProtocolReq envelope, Route route, Visit visit)
    {
        if (envelope.Protocol is not SignInReq signIn)
            return Codec.Encode(route.Answer(visit, envelope.Protocol!));

        // The digest is of the decoded request, encoded again. The same sign-in with other Ticks
        // counts as a new one.
        var key = (Convert.ToBase64String(SHA256.HashData(Codec.Encode<Protocol>(signIn))), envelope.Ticks);
        if (signIns.TryGetValue(key, out var answer))
            return answer;

        answer = Codec.Encode(route.Answer(visit, signIn));
        // The answer is remembered when the transaction runs this, not as soon as it is made.
        visit.Transaction.Saved = () =>
        {
            // New keys go to the end, so index 0 holds the oldest. With 256 kept, it makes room
            // for the next.
            if (signIns.Count == SignInsKept)
                signIns.RemoveAt(0);

            signIns[key] = answer;
        };
        return answer;
    }

    byte[] Error(Result code, ProtocolReq? envelope = null)
    {
        Report(code, envelope);
        return Codec.Encode(new ErrorRes { Result = code });
    }

    void Report(Result code, ProtocolReq? envelope) => servers.Log(envelope?.Protocol is { } request
        ? $"Refused {request.GetType().Name} of player {envelope.Suid}: {code}"
        : $"Refused an unreadable request: {code}");
}
