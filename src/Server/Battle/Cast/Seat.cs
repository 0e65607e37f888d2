using TolvanBattle;

namespace Server;

/// <summary>How far a player is with a battle.</summary>
enum SeatState
{
    /// <summary>Not connected, but expected.</summary>
    Away,
    Loading,

    /// <summary>Waits for the others.</summary>
    Loaded,
    Playing,
    Gone,
}

/// <summary>A player's place in a battle: the connection, and what that client has been told.</summary>
/// <param name="followed">The player's own hero, or the one whom an observer sees first.</param>
sealed class Seat(Entrant entrant, Contender followed, Standings standings, DateTime now)
{
    public Entrant Entrant => entrant;

    /// <summary>Null for an observer.</summary>
    public Contender? Hero { get; } = entrant.IsObserver ? null : followed;

    public Standings Standings { get; set; } = standings;

    public SeatState State { get; set; }
    public ILine<Protocol>? Line { get; set; }
    public DateTime AwaySince { get; set; } = now;
    public DateTime LastSync { get; set; }

    /// <summary>When the battle ends for this player, once that is known.</summary>
    public DateTime? EndTime { get; set; }

    public bool HasPaid { get; set; }
    public bool HasGivenUp { get; set; }
    public bool IsSettled { get; set; }

    /// <summary>What the player was settled with. Every return is sent it, since a silent line may have lost it.</summary>
    public BattleReward? Reward { get; set; }

    /// <summary>The hero whom the camera follows.</summary>
    public Contender Followed { get; set; } = followed;

    public HashSet<short> Zones { get; } = [];

    /// <summary>Those who are on this client's map, apart from its own hero.</summary>
    public HashSet<Actor> Known { get; } = [];

    /// <summary>Those whose minds run on this client.</summary>
    public HashSet<Actor> Captured { get; } = [];

    public List<short> VisibleEnemies { get; set; } = [];

    public bool Sees(Actor? actor) => actor == Hero || (actor is not null && Known.Contains(actor));

    /// <summary>The message is encoded at once, so it may hold live records.</summary>
    public void Send(Protocol message) => Line?.Send(message);
}
