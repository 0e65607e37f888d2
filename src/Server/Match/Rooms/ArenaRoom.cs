using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>Where one duellist gets ready. The rival appears only in the battle.</summary>
sealed class ArenaRoom(RoomBook book, BattleMode mode, sbyte serverZone, string code)
    : SearchingRoom(book, mode, serverZone, code)
{
    byte armorSetId;

    public override TimeSpan Patience => TimeSpan.Zero;

    protected override int PositionCount => 1;

    protected override Result Full => Result.MatchArenaRoomMaxPlayer;

    protected override Result Busy => Result.MatchArenaRoomStart;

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

    public override bool IsMeantBy(InviteRoomReq invitation) => false;

    public override void Say(Member member, string? line) =>
        Tell(new ArenaRoomChat { Text = Book.Checked(line), PlayerId = member.PlayerId });

    public override IEnumerable<Entrant> Enlist(sbyte team) =>
        Members.Select(member => new Entrant(member.PlayerId) { Team = team, ArmorSetId = armorSetId });

    public override void Receive(Member member, Protocol request)
    {
        switch (request)
        {
            case ArenaRoomReadyQ wish:
                Require(!IsSearching, Busy);
                member.Line!.Send(new ArenaRoomReadyA());
                SetReady(member, wish.IsReady);
                break;

            case ArenaRoomMatchCancelQ:
                member.Line!.Send(new ArenaRoomMatchCancelA());
                if (IsSearching)
                    Cancel(member);

                break;

            case ArenaRoomArmorSetQ choice:
                var set = choice.ArenaArmorSetId;
                Require(set == 0 || Book.Servers.Tables.ArenaArmorSet.GetData(set) is not null, Result.MatchArenaRoomState);
                Require(!IsSearching, Result.MatchArenaRoomState);
                armorSetId = set;
                Tell(new ArenaRoomArmorSet { PlayerId = member.PlayerId, ArenaArmorSetId = armorSetId });
                break;

            case ArenaRoomChangeQ:
                member.Look = Book.LookOf(member.PlayerId);
                member.Line!.Send(new ArenaRoomChangeA());
                Tell(new ArenaRoomChange
                {
                    PlayerId = member.PlayerId,
                    EquipInfos = member.Look.Equipment,
                    SkinInfos = member.Look.Skins,
                    SelDroneId = member.Look.DroneId,
                    SelPIcon = member.Look.Badge.SelPIcon,
                });
                break;

            case ArenaRoomKickOutQ kick:
                KickOut(member, kick.KickOutPlayerId);
                break;

            case ArenaRoomPlayerStateQ report:
                member.State = CheckedState(report.PlayerState, Result.MatchArenaRoomState);
                Tell(new ArenaRoomPlayerState { PlayerState = member.State, PlayerId = member.PlayerId });
                break;

            case ArenaRoomBattleModeQ choice:
                RequireOwnMode(member, choice.BattleModeId);
                Tell(new ArenaRoomBattleMode { BattleModeId = Mode.Id });
                break;

            case ArenaRoomChatQ line:
                Say(member, line.Text);
                break;

            case ArenaRoomMsgQ line:
                Tell(new ArenaRoomMsg { Msg = Book.Checked(line.Msg), PlayerId = member.PlayerId });
                break;

            default:
                throw new RefusedException(Result.MatchRoomMemberNo);
        }
    }

    protected override Protocol NewsOfArrival(Member member) => new ArenaRoomEnter { PlayerMatchInfo = Describe(member) };

    protected override Protocol NewsOfDeparture(long playerId) =>
        new ArenaRoomLeave { LeavePlayerId = playerId, BossPlayerId = LeaderId };

    protected override Protocol NewsOfExpulsion(long playerId) => new ArenaRoomKickOut { KickOutPlayerId = playerId };

    protected override Protocol NewsOfReadiness(Member member) =>
        new ArenaRoomReady { DoPlayerId = member.PlayerId, IsReady = member.IsReady };

    protected override Protocol NewsOfSearch() => new ArenaRoomMatchStart();

    protected override Protocol NewsOfCancel(long playerId) => new ArenaRoomMatchCancel { DoPlayerId = playerId };

    PlayerArenaMatchInfo Describe(Member member)
    {
        var record = Describe<PlayerArenaMatchInfo>(member);
        (record.PlayerArenaInfo, record.ArenaArmorSetId) = (member.Look.Arena, armorSetId);
        return record;
    }
}
