using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>A room of any kind: who is in it, where they sit, who leads them, and how long it is kept.</summary>
abstract class Room(RoomBook book, BattleMode mode)
{
    readonly Dictionary<long, sbyte> formerPositions = [];
    readonly HashSet<long> outcasts = [];

    /// <summary>Who led when the battle began, and leads again on coming back; 0 once that has happened.</summary>
    long formerLeaderId;

    public BattleMode Mode { get; protected set; } = mode;

    /// <summary>In the order of their arrival.</summary>
    public List<Member> Members { get; } = [];

    /// <summary>Null while nobody is there but robots.</summary>
    public Member? Leader { get; private set; }

    public long LeaderId => Leader?.PlayerId ?? 0;

    /// <summary>How long it is kept without players.</summary>
    public virtual TimeSpan Patience => TimeSpan.FromMinutes(5);

    /// <summary>Who opened it, and may have left it since.</summary>
    public long FounderId { get; set; }

    /// <summary>When it last held a player, or a battle of its members still ran.</summary>
    public DateTime LastUse { get; set; }

    /// <summary>The battle to which it last sent its members.</summary>
    public long BattleIdx { get; private set; }

    protected RoomBook Book => book;

    /// <summary>They are given out from the lowest.</summary>
    protected abstract int PositionCount { get; }

    protected virtual int PositionsForRobots => PositionCount;

    protected abstract Result Full { get; }

    /// <summary>There is no such room, or none for that player.</summary>
    protected abstract Result Missing { get; }

    /// <summary>Answers a member's request; most are answered by a message to the whole room.</summary>
    public abstract void Receive(Member member, Protocol request);

    /// <returns>OK, or why nobody can come in now.</returns>
    public virtual Result MayEnter(long playerId)
    {
        if (outcasts.Contains(playerId))
            return Missing;

        return FreePositionFor(playerId, PositionCount) >= 0 ? Result.OK : Full;
    }

    public bool HasPlaceForRobot(long robotId) => MayEnter(robotId) == Result.OK
        && FreePositionFor(robotId, PositionsForRobots) >= 0
        && !Members.Exists(member => member.PlayerId == robotId);

    /// <summary>Lets somebody in again who was sent out.</summary>
    public void Forgive(long playerId) => outcasts.Remove(playerId);

    /// <summary>Whether an invitation names this room.</summary>
    public abstract bool IsMeantBy(InviteRoomReq invitation);

    public abstract void Say(Member member, string? line);

    /// <summary>Takes somebody in after the check, and tells the others.</summary>
    public virtual Member Admit(long playerId, Connection<Protocol>? line, Look look)
    {
        var member = new Member(playerId, line, look)
        {
            Position = FreePositionFor(playerId, line is null ? PositionsForRobots : PositionCount),
        };
        LastUse = book.Now;
        Tell(NewsOfArrival(member));
        if (playerId == formerLeaderId)
        {
            (Leader, formerLeaderId) = (member, 0);

            // Nobody departs, but this news names the leader.
            Tell(NewsOfDeparture(playerId: 0));
        }

        Members.Add(member);
        if (!member.IsRobot)
            Leader ??= member;

        return member;
    }

    /// <summary>The member has left or is gone.</summary>
    public virtual void Part(Member member)
    {
        Remove(member);
        Tell(NewsOfDeparture(member.PlayerId));
    }

    public void Tell(Protocol message)
    {
        foreach (var member in Members)
            member.Line?.Send(message);
    }

    /// <summary>The players are on their way to a battle, and will be back.</summary>
    public virtual void SendOff(long battleIdx)
    {
        (BattleIdx, formerLeaderId) = (battleIdx, LeaderId);
        foreach (var member in Members.FindAll(member => !member.IsRobot))
        {
            book.Servers.SendOn(member.Line!, battleIdx);
            Remove(member);
        }
    }

    protected abstract Protocol NewsOfArrival(Member member);

    protected abstract Protocol NewsOfDeparture(long playerId);

    protected abstract Protocol NewsOfExpulsion(long playerId);

    protected void RequireLeader(Member member) => Require(member == Leader, Result.MatchBossPlayerId);

    protected virtual void KickOut(Member leader, long playerId)
    {
        RequireLeader(leader);
        Require(playerId != leader.PlayerId, Result.MatchKickOutPlayerIdMe);

        var member = Members.Find(member => member.PlayerId == playerId).OrRefuse(Result.MatchKickOutPlayerId);
        Tell(NewsOfExpulsion(playerId));
        Remove(member);
        outcasts.Add(playerId);
    }

    /// <returns>The position that the player had before, else the lowest that is free; -1 when there is none.</returns>
    protected sbyte FreePositionFor(long playerId, int count)
    {
        if (formerPositions.TryGetValue(playerId, out var former) && former < count && IsFree(former))
            return former;

        return (sbyte)Enumerable.Range(0, count).Select(position => (sbyte)position).Where(IsFree).Append((sbyte)-1).First();
    }

    protected bool IsFree(sbyte position) => !Members.Exists(member => member.Position == position);

    protected virtual void Remove(Member member)
    {
        formerPositions[member.PlayerId] = member.Position;
        Members.Remove(member);
        if (member == Leader)
            Leader = Members.Find(other => !other.IsRobot);
    }
}
