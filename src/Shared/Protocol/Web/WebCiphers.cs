using System.Buffers.Binary;
using G.Util;
using MessagePack;
using Shared;

namespace TolvanGame;

/// <summary>The two keys of one conversation with the web API, and the HTTP bodies that are made with them.</summary>
/// <remarks>A request is its level, the session's hash and the envelope; an answer is its level and the message.</remarks>
public sealed class WebCiphers
{
    const int RequestHeader = sizeof(byte) + sizeof(uint);

    // Random until the server hands out its own.
    readonly XXTea xxtea1 = new();
    readonly XXTea xxtea2 = new();

    public void SetHandshakeKey(uint[] key) => xxtea1.SetKey(key);

    /// <summary>The session's key is the handshake's with the hash folded into every word.</summary>
    public static uint[] SessionKey(uint[] handshakeKey, uint hash) => [.. handshakeKey.Select(word => word ^ hash)];

    public void OpenSession(uint hash) => xxtea2.SetKey(SessionKey(xxtea1.Key!, hash));

    /// <exception cref="InvalidDataException">The request cannot be encoded.</exception>
    public byte[] WriteRequest(byte level, uint hash, ProtocolReq request)
    {
        Span<byte> header = stackalloc byte[RequestHeader];
        header[0] = level;
        BinaryPrimitives.WriteUInt32LittleEndian(header[1..], hash);

        try
        {
            var plain = Codec.Encode(request);
            return [.. header, .. CipherOf(level)?.Encrypt(plain) ?? plain];
        }
        catch (MessagePackSerializationException failure)
        {
            throw new InvalidDataException("The request cannot be encoded.", failure);
        }
    }

    /// <summary>Reads an answer at the level that it names itself, which need not be its request's.</summary>
    /// <exception cref="InvalidDataException">The body is empty, under another key, malformed or no known answer.</exception>
    public ProtocolRes ReadAnswer(byte[] body)
    {
        if (body.Length == 0)
            throw new InvalidDataException("The answer is empty.");

        var plain = CipherOf(body[0]) is { } cipher
            ? cipher.Decrypt(body, 1, body.Length - 1) ?? throw new InvalidDataException("The answer cannot be deciphered.")
            : body.AsMemory(1);

        try
        {
            return Codec.Decode<ProtocolRes>(plain) ?? throw new InvalidDataException("The answer holds no known message.");
        }
        catch (MessagePackSerializationException failure)
        {
            throw new InvalidDataException("The answer cannot be decoded.", failure);
        }
    }

    XXTea? CipherOf(byte level) => level switch
    {
        EncryptionLevel.Plain => null,
        EncryptionLevel.HandshakeKey => xxtea1,
        _ => xxtea2,
    };
}
