/*
 * A room for a single duellist, built on the searching room that it shares with parties. Receive
 * turns each arena request into a call to the base classes, which in turn ask the NewsOf methods
 * for the message to send. The one thing the room adds is the chosen armour set: ChooseArmor
 * stores it, Describe shows it to clients, and Enlist carries it into the battle.
 */
using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>Where one duellist gets ready. The rival appears only in the battle.</summary>
sealed class ArenaRoom(RoomBook book, BattleMode mode, sbyte serverZone, string code)
    : SearchingRoom(book, mode, serverZone, code)
{
    /// <summary>
    /// Belongs to the room, not to the member, which is enough because there is only one position.
    /// </summary>
    byte armorSetId;

    /// <summary>
    /// Room grants five minutes for players to come back; this one is not kept for anybody's
    /// return.
    /// </summary>
    public override TimeSpan Patience => TimeSpan.Zero;

    /// <summary>
    /// The first to come gets position 0. For a second, FreePositionFor finds -1, and MayEnter
    /// answers with Full.
    /// </summary>
    protected override int PositionCount => 1;

    protected override Result Full => Result.MatchArenaRoomMaxPlayer;

    protected override Result Missing => Result.MatchArenaRoomNull;

    protected override Result Busy => Result.MatchArenaRoomStart;

    protected override Result Untimely => Result.MatchArenaRoomState;

    /// <summary>
    /// The duellist must have a connection, since the key is read from it.
    /// </summary>
    public ArenaRoomEnterA Description(Member duellist) => new()
    {
        RoomCode = Code,
        BattleModeId = Mode.Id,
        ServerZone = ServerZone,
        RoomKey = duellist.Line!.RemoteKey,
        BossPlayerId = LeaderId,
        PlayerMatchInfos = Members.ConvertAll(Describe),
        MatchStartTime = MatchStartTime,
    };

    /// <summary>
    /// With no invitation matching, a robot asked to come here finds no room and answers Busy.
    /// </summary>
    public override bool IsMeantBy(InviteRoomReq invitation) => false;

    public override void Say(Member member, string? line) =>
        Tell(new ArenaRoomChat { Text = Book.Hear(member, line), PlayerId = member.PlayerId });

    public override IEnumerable<Entrant> Enlist(sbyte team) =>
        Members.Select(member => new Entrant(member.PlayerId) { Team = team, ArmorSetId = armorSetId });

    public override void Receive(Member member, Protocol request)
    {
        switch (request)
        {
            case ArenaRoomReadyQ wish:
                DeclareReady(member, wish.IsReady, new ArenaRoomReadyA());
                break;

            case ArenaRoomMatchCancelQ:
                // The answer goes out even if no search is running, and only a running one is
                // cancelled.
                member.Line!.Send(new ArenaRoomMatchCancelA());
                if (IsSearching)
                    Cancel(member);

                break;

            case ArenaRoomArmorSetQ choice:
                ChooseArmor(member, choice.ArenaArmorSetId);
                break;

            case ArenaRoomChangeQ:
                Redress(member, new ArenaRoomChangeA());
                break;

            case ArenaRoomKickOutQ kick:
                KickOut(member, kick.KickOutPlayerId);
                break;

            case ArenaRoomPlayerStateQ report:
                MoveTo(member, report.PlayerState);
                break;

            case ArenaRoomBattleModeQ choice:
                RequireOwnMode(member, choice.BattleModeId);
                // Mode stays as it is; the room merely hears its own mode again.
                Tell(new ArenaRoomBattleMode { BattleModeId = Mode.Id });
                break;

            case ArenaRoomChatQ line:
                Say(member, line.Text);
                break;

            case ArenaRoomMsgQ line:
                Tell(new ArenaRoomMsg { Msg = Book.Hear(member, line.Msg), PlayerId = member.PlayerId });
                break;

            default:
                throw new RefusedException(Result.MatchRoomMemberNo);
        }
    }

    protected override Protocol NewsOfArrival(Member member) => new ArenaRoomEnter { PlayerMatchInfo = Describe(member) };

    /// <summary>
    /// LeaderId is read when the message is built, so Remove must have settled the new leader by
    /// then. Room.Admit also sends this with player 0, just to name a leader who came back.
    /// </summary>
    protected override Protocol NewsOfDeparture(long playerId) =>
        new ArenaRoomLeave { LeavePlayerId = playerId, BossPlayerId = LeaderId };

    protected override Protocol NewsOfExpulsion(long playerId) => new ArenaRoomKickOut { KickOutPlayerId = playerId };

    protected override Protocol NewsOfReadiness(Member member) =>
        new ArenaRoomReady { DoPlayerId = member.PlayerId, IsReady = member.IsReady };

    protected override Protocol NewsOfLook(Member member) => new ArenaRoomChange
    {
        PlayerId = member.PlayerId,
        EquipInfos = member.Look.Equipment,
        SkinInfos = member.Look.Skins,
        SelDroneId = member.Look.DroneId,
        SelPIcon = member.Look.Badge.SelPIcon,
    };

    protected override Protocol NewsOfWhereabouts(Member member) =>
        new ArenaRoomPlayerState { PlayerState = member.State, PlayerId = member.PlayerId };

    protected override Protocol NewsOfSearch() => new ArenaRoomMatchStart();

    protected override Protocol NewsOfCancel(long playerId) => new ArenaRoomMatchCancel { DoPlayerId = playerId };

    /// <param name="setId">0 stands for the hero's own armour.</param>
    void ChooseArmor(Member member, byte setId)
    {
        // Both checks come before the assignment, so a refusal keeps the former armour. 0 passes
        // without a look at the table.
        Require(setId == 0 || Book.Servers.Tables.ArenaArmorSet.GetData(setId) is not null, Untimely);
        // The choice is frozen while a search runs; the duellist has to cancel it first.
        Require(!IsSearching, Untimely);
        armorSetId = setId;
        Tell(new ArenaRoomArmorSet { PlayerId = member.PlayerId, ArenaArmorSetId = armorSetId });
    }

    PlayerArenaMatchInfo Describe(Member member)
    {
        // The base fills in what all searching rooms show, and the two arena values are added
        // here.
        var record = Describe<PlayerArenaMatchInfo>(member);
        (record.PlayerArenaInfo, record.ArenaArmorSetId) = (member.Look.Arena, armorSetId);
        return record;
    }
}
