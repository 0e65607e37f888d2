/*
 * Drives the game's TCP client over a real local socket, with the test playing the peer that cuts,
 * floods or corrupts the frames. Connect joins the two ends and returns the peer's socket. From
 * then on Pump advances the client until a condition holds, and Recorder notes what came out:
 * payloads and drops. Two tests need no such peer: one checks the location ping's time limit, the
 * other the byte queue alone.
 */
using System.Net.Sockets;
using G.Network;
using G.Util;
using TolvanBattle;

namespace Client.Tests;

/// <summary>The frames of a connection, against peers that misbehave.</summary>
public sealed class TcpClientTests : GameTest
{
    readonly BarePort port = new();
    readonly Recorder client = new();

    [Fact]
    public void FramesAreWholeWhereverTheyAreCutAndTheLastOnesOutliveThePeer()
    {
        var keyText = ConvertEx.ToBase62(new uint[] { 1, 2, 3, 4 });
        client.KeyChain.Set(KeyIndex.Group1, keyText);
        var peer = Connect();

        // The second frame has no payload and names a slot without a key, yet it must still arrive
        // as an empty payload.
        byte[] opening = [.. Shared.Frames.Wrap(new XXTea(keyText).Encrypt([1, 2, 3])!, KeyIndex.Group1),
            .. Shared.Frames.Wrap([], (KeyIndex)9)];
        foreach (var piece in opening)
        {
            peer.Send([piece]);
            Pump(() => !client.IsWaitingForAnswer);
        }

        Pump(() => client.Payloads.Count == 2);
        Assert.Equal([[1, 2, 3], []], client.Payloads);

        // More than the receive buffer holds at once.
        var sending = Task.Run(() =>
        {
            // The shutdown follows the last frame at once, so unread frames must survive the
            // peer's end: 2 earlier payloads plus these 20 make 22.
            for (var frame = 0; frame < 20; frame++)
                peer.Send(Shared.Frames.Wrap(new byte[Shared.Frames.MaxPayload], KeyIndex.None));

            peer.Shutdown(SocketShutdown.Send);
        });
        Pump(() => client.State == TcpState.Disconnected && sending.IsCompleted);
        // The client has already dropped by itself, so this second disconnect must not raise the
        // count above 1.
        client.Disconnect();
        Assert.Equal((22, 1), (client.Payloads.Count, client.Drops));
    }

    /// <summary>
    /// The length counts the header too, low byte first, so 2 is shorter than a header and the
    /// other value is one byte over the maximum.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(Shared.Frames.HeaderLength + Shared.Frames.MaxPayload + 1)]
    public void AnImpossibleLengthDropsTheConnectionAfterTheFramesBeforeIt(int length)
    {
        Connect().Send([.. Shared.Frames.Wrap([7], KeyIndex.None), (byte)length, (byte)(length >> 8), 0]);

        Pump(() => client.Drops == 1);
        Assert.Equal([[7]], client.Payloads);
        Assert.Single(TakeLog(LogLevel.Warning));
    }

    [Fact]
    public void AnEmptySlotSendsPlainButABadKeySendsNothing()
    {
        var peer = Connect();
        var received = new byte[16];
        client.Send([5], KeyIndex.Remote);
        // Total length 4 in two bytes, slot 2, then the payload as it was given.
        Assert.Equal([4, 0, 2, 5], received[..peer.Receive(received)]);

        client.KeyChain.Set(KeyIndex.Common, "no key!");
        client.Send([6], KeyIndex.Common);
        Assert.Equal(1, client.Drops);
        // This overload hands back the socket error instead of throwing, so a reset counts as 0
        // bytes just like an orderly close.
        Assert.Equal(0, peer.Receive(received, SocketFlags.None, out _));
        Assert.Single(TakeLog(LogLevel.Warning));
    }

    [Theory]
    [InlineData(BarePort.Host)]
    [InlineData("")]
    public void AnUnreachableServerIsADrop(string host)
    {
        port.Dispose();

        // Connect returns true even here, and the failure shows only later, as a drop.
        Assert.True(client.Connect(host, port.Number));
        Pump(() => client.Drops == 1);
        Assert.Single(TakeLog(LogLevel.Warning));
    }

    [Fact]
    public void ASilentLocationCountsAsUnansweredAfterFiveSeconds()
    {
        List<int> results = [];
        var ping = new ServerLocationCheckPing();
        ping.SendCheckPing(BarePort.Host, port.Number, ConvertEx.ToBase62(new uint[] { 1, 2, 3, 4 }), results.Add);
        Await(() => !ping.IsWaitingForAnswer);

        Seconds(4.9);
        ping.ProcessUpdate();
        Assert.Empty(results);

        Seconds(0.2);
        ping.ProcessUpdate();
        // At 5.1 seconds the first update reports -1, and the second must not report it again.
        ping.ProcessUpdate();
        Assert.Equal([-1], results);
    }

    /// <summary>
    /// Of 5 bytes 2 are skipped, so 3 stay unread. Another 4 do not fit behind them in 8 until
    /// Optimize moves the unread ones to the front. Then 7 are held, so reading 8 or writing 2 more
    /// is refused.
    /// </summary>
    [Fact]
    public void TheByteQueueRereadsWhatWasSavedAndWinsBackItsFront()
    {
        var (queue, bytes) = (new LinearBufferStream(8), new byte[8]);
        queue.Write([1, 2, 3, 4, 5]);
        queue.OnRead(2);
        queue.Save();
        Assert.Equal([3, 4, 5], bytes[..queue.Read(bytes, 0, bytes.Length)]);

        queue.Restore();
        Assert.Throws<ArgumentException>(() => queue.Write([6, 7, 8, 9]));
        queue.Optimize();
        queue.Write([6, 7, 8, 9]);
        Assert.Equal([3, 4, 5, 6, 7, 8, 9], bytes[..queue.Peek(bytes, 0, bytes.Length)]);
        Assert.False(queue.OnRead(8) || queue.OnWrite(2));
    }

    protected override void End()
    {
        client.Disconnect();
        port.Dispose();
    }

    Socket Connect()
    {
        // On most machines this name has two addresses, and nobody listens at the first.
        client.Connect("localhost", port.Number);
        Pump(() => client.State == TcpState.Connected);
        return port.Accept();
    }

    void Pump(Func<bool> isDone) => Await(() =>
    {
        client.ProcessUpdate();
        return isDone();
    });

    sealed class Recorder : G.Network.TcpClient
    {
        public List<byte[]> Payloads { get; } = [];

        public int Drops { get; private set; }

        public override bool HasOpenQuestion => false;

        protected override void OnConnect()
        {
        }

        protected override void OnDisconnect() => Drops++;

        protected override bool OnProcess(byte[] payload)
        {
            // The array is kept without a copy, so the assertions rely on each payload having its
            // own.
            Payloads.Add(payload);
            return true;
        }
    }
}
