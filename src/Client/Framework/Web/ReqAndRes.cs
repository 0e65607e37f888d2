using TolvanGame;

namespace Tolvan;

/// <summary>One queued request of the web API and, once it has arrived, its answer.</summary>
public sealed class ReqAndRes(long suid, Protocol protocol)
{
    /// <summary>The envelope, made once: a resend differs only in its retry count, so the server knows it again.</summary>
    public ProtocolReq Req { get; } = new(suid, protocol);

    public Protocol Protocol => protocol;

    public byte Encrypted { get; } = protocol.Encrypted;

    public ProtocolRes? Res { get; internal set; }

    public byte IncreaseRetry() => ++Req.Retry;
}
