using System.Net.Sockets;
using G.Util;
using Server;
using TolvanMatch;

namespace Client.Tests;

/// <summary>Takes the match server's place in the web API's answers, and says only what the test makes it say.</summary>
sealed class ScriptedMatchServer : IDisposable
{
    readonly BarePort port = new();
    readonly KeyChain keys = new();
    Socket peer = null!;

    public ScriptedMatchServer(Doorway door)
    {
        door.Port = port.Number;
        keys.Set(KeyIndex.Common, door.Key);
        keys.Set(KeyIndex.Remote);
        keys.Set(KeyIndex.Group1);
    }

    public string RoomKey => KeyText(KeyIndex.Group1);

    /// <summary>Lets the client in, once it has asked the web API or has been told to reconnect.</summary>
    public void Admit(bool isMatching = false)
    {
        Pump(() => port.HasCaller);
        peer = port.Accept();
        Expect<AuthQ>();
        Answer(new AuthA { RemoteKey = KeyText(KeyIndex.Remote), NowMatch = isMatching });
    }

    /// <summary>The client's next request, which must be of that kind.</summary>
    public T Expect<T>() where T : Protocol
    {
        Pump(() => peer.Available > 0);
        using var stream = new NetworkStream(peer);
        var header = new byte[Frames.HeaderLength];
        stream.ReadExactly(header);
        var payload = new byte[Frames.LengthOf(header) - header.Length];
        stream.ReadExactly(payload);
        return Assert.IsType<T>(Codec.Decode<Protocol>(keys.Decrypt(Frames.SlotOf(header), payload, 0, payload.Length)!));
    }

    /// <summary>Answers the open request, and runs the game until the client has read that.</summary>
    public void Answer(Protocol answer)
    {
        Say(answer, Frames.SlotOf((int)answer.ProtocolId));
        Assert.True(SpinWait.SpinUntil(() => !BattleMatchManager.Instance.IsWaitingForAnswer, TimeSpan.FromMinutes(1)));
        Game.Step(2 * Time.Step);
    }

    /// <summary>Tells the whole room under its key, and runs the game until the last message has had its effect.</summary>
    public void Push(Protocol[] messages, Func<bool> until)
    {
        foreach (var message in messages)
            Say(message, KeyIndex.Group1);

        Pump(until);
    }

    public void Drop() => peer.Close();

    public void Dispose() => port.Dispose();

    /// <summary>The game's clock crawls meanwhile, so that none of its time limits races the network.</summary>
    static void Pump(Func<bool> isDone)
    {
        for (var end = Environment.TickCount64 + 60_000; !isDone(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 < end, "What the script waits for did not happen.");
            Game.Step(WebManager.Instance.webClient!.IsIdle ? Time.Step / 10 : 0);
        }
    }

    string KeyText(KeyIndex slot) => ConvertEx.ToBase62(keys.GetKey(slot)!);

    void Say(Protocol message, KeyIndex slot)
    {
        var payload = Codec.Encode(message);
        peer.Send(Frames.Wrap(keys.Encrypt(slot, payload, 0, payload.Length), slot));
    }
}
