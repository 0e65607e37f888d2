using G.Network;
using G.Util;

namespace TolvanBattle;

/// <summary>Measures the round trip to one battle-server location, once. Its caller updates it until it has reported.</summary>
public sealed class ServerLocationCheckPing : TcpClient
{
    public const int NoAnswer = -1;

    Action<int>? pingpongCallBack;
    double pingPrevRealTime;
    double deadline;

    /// <summary>The latest measurement, which may have ended.</summary>
    public static ServerLocationCheckPing? Latest { get; private set; }

    public override bool HasOpenQuestion => true;

    /// <param name="callback">Takes the milliseconds, or <see cref="NoAnswer"/>.</param>
    public void SendCheckPing(string host, int port, string? Key, Action<int> callback)
    {
        Latest = this;
        pingpongCallBack = callback;
        deadline = Time.Real + ConnectSeconds;
        KeyChain.Set(KeyIndex.Common, Key);
        Connect(host, port);
    }

    public override void ProcessUpdate()
    {
        base.ProcessUpdate();
        if (Time.Real > deadline)
            Disconnect();
    }

    protected override void OnConnect()
    {
        pingPrevRealTime = Time.Real;
        Send(Codec.Encode(new CheckPing()), KeyIndex.Common);
    }

    protected override void OnDisconnect() => Report(NoAnswer);

    protected override bool OnProcess(byte[] payload)
    {
        if (Decode<CheckPong>(payload) is null)
            return true;

        Report(MillisecondsSince(pingPrevRealTime));
        return false;
    }

    void Report(int result)
    {
        (var callback, pingpongCallBack) = (pingpongCallBack, null);
        callback?.Invoke(result);
    }
}
