/*
 * A room of four positions whose members look for a battle together, with the search itself kept
 * in the base class. Receive passes the party's requests to the base classes, which fetch their
 * messages from the NewsOf methods. Admit and Remove keep Presence.InTeamRoom in step with the
 * players in the room, robots excepted. Robots cannot send requests, so Admit plans their
 * readiness and GetReady declares it a little later.
 */
using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>A party: up to four players who enter a team battle as one side, and meet in their room again afterwards.</summary>
sealed class PartyRoom(RoomBook book, BattleMode mode, sbyte serverZone, string code)
    : SearchingRoom(book, mode, serverZone, code)
{
    const float SecondsToGetReady = 2;

    protected override int PositionCount => 4;

    protected override Result Full => Result.MatchTeamRoomMaxPlayer;

    protected override Result Missing => Result.MatchTeamRoomNull;

    protected override Result Busy => Result.MatchTeamRoomStart;

    protected override Result Untimely => Result.MatchTeamRoomState;

    public TeamRoomEnterA Description(Member newcomer) => new()
    {
        RoomCode = Code,
        BattleModeId = Mode.Id,
        ServerZone = ServerZone,
        RoomKey = newcomer.Line!.RemoteKey,
        BossPlayerId = LeaderId,
        PlayerMatchInfos = Members.ConvertAll(Describe<PlayerTeamMatchInfo>),
        MatchStartTime = MatchStartTime,
    };

    public override Member Admit(long playerId, Connection<Protocol>? line, Look look)
    {
        // First, so that a robot just admitted is already a member when the loop below looks for
        // those not ready.
        var member = base.Admit(playerId, line, look);
        if (!member.IsRobot)
            Book.Servers.Presence.InTeamRoom[playerId] = Code;

        // A robot gets ready soon after it has come, and after a battle soon after somebody is back.
        foreach (var robot in Members.Where(each => each is { IsRobot: true, IsReady: false }))
            Book.Robots.Intend(SecondsToGetReady, () => GetReady(robot));

        return member;
    }

    /// <summary>
    /// Both the kind of invitation and the code must match, so an invitation to a friends' room is
    /// not taken for this one.
    /// </summary>
    public override bool IsMeantBy(InviteRoomReq invitation) =>
        invitation.inviteType == eInviteType.TeamPlay && invitation.inviteEnterRoomBattleCode == Code;

    public override void Say(Member member, string? line) =>
        Tell(new TeamRoomChat { Text = Book.Hear(member, line), PlayerId = member.PlayerId });

    /// <summary>
    /// Robots are not enlisted, though they hold positions in the room. The query is lazy and reads
    /// the members only when it is enumerated, so that has to happen before the players are removed
    /// for the battle.
    /// </summary>
    public override IEnumerable<Entrant> Enlist(sbyte team) => Members
        .Where(member => !member.IsRobot)
        .Select(member => new Entrant(member.PlayerId) { Team = team, RoomCode = Code });

    public override void Receive(Member member, Protocol request)
    {
        switch (request)
        {
            case TeamRoomReadyQ wish:
                DeclareReady(member, wish.IsReady, new TeamRoomReadyA());
                break;

            case TeamRoomMatchCancelQ:
                // Unlike in the arena, a cancel without a running search is refused, and no answer
                // is sent before that check.
                Require(IsSearching, Untimely);
                member.Line!.Send(new TeamRoomMatchCancelA());
                Cancel(member);
                break;

            case TeamRoomChangeQ:
                Redress(member, new TeamRoomChangeA());
                break;

            case TeamRoomKickOutQ kick:
                KickOut(member, kick.KickOutPlayerId);
                break;

            case TeamRoomPlayerStateQ report:
                MoveTo(member, report.PlayerState);
                break;

            case TeamRoomBattleModeQ choice:
                RequireOwnMode(member, choice.BattleModeId);
                // Tells the room's own mode, which this request does not change.
                Tell(new TeamRoomBattleMode { BattleModeId = Mode.Id });
                break;

            case TeamRoomChatQ line:
                Say(member, line.Text);
                break;

            case TeamRoomMsgQ line:
                Tell(new TeamRoomMsg { Msg = Book.Hear(member, line.Msg), PlayerId = member.PlayerId });
                break;

            default:
                throw new RefusedException(Result.MatchRoomMemberNo);
        }
    }

    protected override void Remove(Member member)
    {
        // The base remembers the position for a return and picks the next leader among the
        // players.
        base.Remove(member);
        // Room calls Remove on leaving, on expulsion and on departure to a battle, so the entry
        // goes in each case, and Admit writes it again when the player is back. For a robot there
        // is nothing to remove.
        Book.Servers.Presence.InTeamRoom.TryRemove(member.PlayerId, out _);
    }

    protected override Protocol NewsOfArrival(Member member) =>
        new TeamRoomEnter { PlayerMatchInfo = Describe<PlayerTeamMatchInfo>(member) };

    /// <summary>
    /// Built after Remove, so it already names the successor, or 0 if only robots are left.
    /// </summary>
    protected override Protocol NewsOfDeparture(long playerId) =>
        new TeamRoomLeave { LeavePlayerId = playerId, BossPlayerId = LeaderId };

    protected override Protocol NewsOfExpulsion(long playerId) => new TeamRoomKickOut { KickOutPlayerId = playerId };

    protected override Protocol NewsOfReadiness(Member member) =>
        new TeamRoomReady { DoPlayerId = member.PlayerId, IsReady = member.IsReady };

    protected override Protocol NewsOfLook(Member member) => new TeamRoomChange
    {
        PlayerId = member.PlayerId,
        EquipInfos = member.Look.Equipment,
        SkinInfos = member.Look.Skins,
        SelDroneId = member.Look.DroneId,
        SelPIcon = member.Look.Badge.SelPIcon,
    };

    protected override Protocol NewsOfWhereabouts(Member member) =>
        new TeamRoomPlayerState { PlayerState = member.State, PlayerId = member.PlayerId };

    protected override Protocol NewsOfSearch() => new TeamRoomMatchStart();

    protected override Protocol NewsOfCancel(long playerId) => new TeamRoomMatchCancel { DoPlayerId = playerId };

    void GetReady(Member robot)
    {
        // Things may have changed in the two seconds since the plan. Two arrivals in quick
        // succession plan the same robot twice, and the second plan finds it ready. If no player
        // is there to lead, the robot stays unready until the next Admit plans again. A robot that
        // has left, or a search under way, also ends it here.
        if (Leader is not null && !IsSearching && !robot.IsReady && Members.Contains(robot))
            SetReady(robot, isReady: true);
    }
}
