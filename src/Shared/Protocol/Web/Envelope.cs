using MessagePack;

namespace TolvanGame;

/// <summary>The envelope in which a request travels, and travels again after a time-out.</summary>
[MessagePackObject]
public sealed class ProtocolReq
{
    const long TimeBits = 0x7FFFFFFFFFFFFF00;

    static int sequence;

    /// <summary>The player's id; 0 before sign-in.</summary>
    [Key(0)] public long Suid;

    /// <summary>The stamp by which the server knows a request that arrives twice.</summary>
    [Key(1)] public long Ticks;

    /// <summary>How often it has been sent before.</summary>
    [Key(2)] public byte Retry;

    [Key(3)] public Protocol? Protocol;

    [SerializationConstructor]
    public ProtocolReq()
    {
    }

    public ProtocolReq(long suid, Protocol protocol)
    {
        Suid = suid;
        Protocol = protocol;
        MakeUniqueTicks();
    }

    /// <summary>Milliseconds since the envelope was made.</summary>
    public int GetDiffMilliSec() => int.CreateSaturating((DateTime.Now.Ticks - Ticks) / TimeSpan.TicksPerMillisecond);

    /// <summary>A counter in the lowest byte keeps apart the envelopes of one instant.</summary>
    void MakeUniqueTicks() => Ticks = (DateTime.Now.Ticks & TimeBits) | (byte)Interlocked.Increment(ref sequence);
}

/// <summary>The failure that may answer any request.</summary>
[MessagePackObject]
public sealed class ErrorRes : ProtocolRes;
