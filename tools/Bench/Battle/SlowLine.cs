using Server;
using Shared;
using TolvanBattle;

namespace Bench;

/// <summary>
/// A slow line between the player and his battle, in the game's own time. Like TCP it loses nothing: a frame that has to be sent
/// again holds up all that follow it.
/// </summary>
sealed class SlowLine : IBattleLine, ILine<Protocol>
{
    readonly TolvanBattle.Client client = (TolvanBattle.Client)BattleNetManager.Instance.Line!;
    readonly BattleServer server;
    readonly Server.Battle battle;
    readonly Seat seat;
    readonly ILine<Protocol> connection;
    readonly Direction toServer;
    readonly Direction toClient;

    /// <summary>The battle's first player is the one who sits at this machine.</summary>
    public SlowLine(BattleServer server, Server.Battle battle, int seed)
    {
        (this.server, this.battle, seat) = (server, battle, battle.Seats[0]);
        (toServer, toClient) = (new Direction(new Random(seed)), new Direction(new Random(seed + 1)));
        connection = seat.Line!;
        server.Visit(battle.Index, _ => seat.Line = this);
    }

    public bool IsSendable => client.IsSendable;

    public int Id => connection.Id;

    public string RemoteKey => connection.RemoteKey;

    /// <summary>A frame of the game, which finds this in the place of the client's own line.</summary>
    public void Step(double seconds)
    {
        Exchange(client, this);
        Deliver();
        Game.Step(seconds);
        Deliver();
        Exchange(this, client);
    }

    public void Close() => connection.Close();

    void IBattleLine.Send(Protocol request) => toServer.Put(request);

    void ILine<Protocol>.Send(Protocol message) => toClient.Put(message);

    static void Exchange(IBattleLine line, IBattleLine other)
    {
        if (BattleNetManager.Instance?.Line == line)
            BattleNetManager.Instance.Line = other;
    }

    void Deliver()
    {
        List<Protocol> arrived = [];
        if (!battle.IsOver)
            server.Visit(battle.Index, _ => Carry());

        arrived.ForEach(message => client.Process(message));

        void Carry()
        {
            while (toServer.Take() is { } request)
            {
                battle.Update();
                battle.Receive(seat, request);
            }

            while (toClient.Take() is { } message)
                arrived.Add(message);
        }
    }

    sealed class Direction(Random losses)
    {
        const double Delay = 0.3;
        const int FramesToALoss = 20;
        const double ShortestRepeat = 0.2;

        readonly Queue<(double Due, byte[] Frame)> frames = [];
        double lastDue;

        public void Put(Protocol message)
        {
            var repeat = losses.Next(FramesToALoss) == 0 ? ShortestRepeat + losses.NextDouble() : 0;
            lastDue = Math.Max(lastDue, Time.Real + Delay + repeat);
            frames.Enqueue((lastDue, Codec.Encode(message)));
        }

        public Protocol? Take() =>
            frames.TryPeek(out var next) && next.Due <= Time.Real ? Codec.Decode<Protocol>(frames.Dequeue().Frame) : null;
    }
}
