/*
 * A numbered room whose members sit at positions, and the position decides who fights, on which
 * side, and who only watches. Receive handles the requests: changes of mode, bots, level and bans
 * are for the leader of a single room, and each is told to everybody. Start checks the players,
 * builds the battle order from members and settings, and passes the new battle to SendOff, which
 * sends the players there. Robots that hold a banned weapon are given another after a delay,
 * through Book.Robots.
 */
using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>
/// A private room with a number that friends can type. In a single room everybody fights for himself, and its leader chooses map,
/// bots and bans; in a team room those at the even positions fight those at the odd ones.
/// </summary>
sealed class FriendRoom(RoomBook book, int number, BattleMode mode, FriendRoomCreateQ wish) : Room(book, mode)
{
    /// <summary>
    /// Positions 0 to 11 fight and 12 to 15 watch. A team room ends at position 7 and so has no
    /// observers.
    /// </summary>
    const int FirstObserverPosition = 12;
    const int SinglePositions = 16;
    const int TeamPositions = 8;

    /// <summary>The level of all items once the leader has evened them out.</summary>
    const short FixedLevel = 15;

    const byte EasiestBots = 3;
    const float SecondsToRearm = 2;

    /// <summary>
    /// Checked while the room is being constructed, so a wish with too high a level throws and no
    /// room comes about.
    /// </summary>
    byte botLevel = CheckedLevel(wish.AiSelect);
    bool hasFixedLevel = wish.GearLvFix != 0;
    /// <summary>
    /// Ban replaces the list as a whole and does not edit it, so messages and battle orders that
    /// were given the former list keep its contents.
    /// </summary>
    List<int> bans = [];

    public int Number => number;

    protected override int PositionCount => wish.IsTeam ? TeamPositions : SinglePositions;

    /// <summary>
    /// 12 in a single room and 8 in a team room, so a robot is never seated as an observer.
    /// </summary>
    protected override int PositionsForRobots => Math.Min(PositionCount, FirstObserverPosition);

    protected override Result Full => Result.MatchBattleModeMaxPlayer;

    protected override Result Missing => Result.MatchFriendRoomNull;

    byte LevelFlag => Convert.ToByte(hasFixedLevel);

    /// <summary>Whether friends can play the mode in a room of that kind.</summary>
    public static bool Suits(int modeId, bool isTeam) => isTeam
        ? modeId == GameConstants.BattleModeId_TogetherTeamPlay
        : modeId is >= GameConstants.BattleModeId_TogetherSinglePlay_OverField
            and <= GameConstants.BattleModeId_TogetherSinglePlay_Street_AI;

    public FriendRoomCreateA Deed(Member creator) => new()
    {
        BattleModeId = Mode.Id,
        ServerZone = wish.ServerZone,
        RoomIdx = number,
        RoomKey = creator.Line!.RemoteKey,
        IsTeam = wish.IsTeam,
        ServerZoneNameKey = Zones.NameKeyOf(wish.ServerZone),
        AiSelect = botLevel,
        BanEquips = bans,
        GearLvFix = LevelFlag,
    };

    public FriendRoomEnterA Description(Member newcomer) => new()
    {
        BattleModeId = Mode.Id,
        ServerZone = wish.ServerZone,
        RoomIdx = number,
        RoomKey = newcomer.Line!.RemoteKey,
        BossPlayerId = LeaderId,
        PlayerMatchInfos = Members.ConvertAll(RecordOf),
        IsTeam = wish.IsTeam,
        ServerZoneNameKey = Zones.NameKeyOf(wish.ServerZone),
        AiSelect = botLevel,
        BanEquips = bans,
        GearLvFix = LevelFlag,
    };

    /// <summary>
    /// The invitation carries the number as text.
    /// </summary>
    public override bool IsMeantBy(InviteRoomReq invitation) =>
        invitation.inviteType == eInviteType.TogetherPlay && invitation.inviteEnterRoomBattleCode == number.ToString();

    public override void Say(Member member, string? line) =>
        Tell(new FriendRoomChat { Text = Book.Hear(member, line), PlayerId = member.PlayerId });

    public override Member Admit(long playerId, Connection<Protocol>? line, Look look)
    {
        var member = base.Admit(playerId, line, look);
        // Comes after the base call, because a robot that has just arrived must be among the
        // members to be found.
        DisarmRobots();
        return member;
    }

    public override void Receive(Member member, Protocol request)
    {
        switch (request)
        {
            case FriendRoomKickOutQ kick:
                KickOut(member, kick.KickOutPlayerId);
                break;

            case FriendRoomSlotChangeReqQ choice:
                Move(member, choice.SlotPos);
                break;

            case FriendRoomBattleModeQ choice:
                RequireSettings(member);
                // Must precede the lookup: only modes for single rooms get through, which is why
                // the row is taken to exist.
                Require(Suits(choice.BattleModeId, isTeam: false), Result.CheckDataBattleMode);
                Mode = Book.Servers.Tables.BattleMode.GetData(choice.BattleModeId)!;
                Tell(new FriendRoomBattleMode { BattleModeId = Mode.Id });
                break;

            case FriendRoomAiSelectQ choice:
                RequireSettings(member);
                // A level that is refused throws here, before the field changes.
                botLevel = CheckedLevel(choice.AiSelect);
                Tell(new FriendRoomAiSelect { AiSelect = botLevel });
                break;

            case FriendRoomGearLvFixQ choice:
                RequireSettings(member);
                hasFixedLevel = choice.GearLvFix != 0;
                Tell(new FriendRoomGearLvFix { GearLvFix = LevelFlag });
                break;

            case FriendRoomBanEquipQ choice:
                RequireSettings(member);
                Ban(choice.BanEquips ?? []);
                break;

            case FriendRoomChangeQ:
                // Read anew from the account. A banned weapon is not refused at this point but in
                // Start.
                member.Look = Book.LookOf(member.PlayerId);
                TellWeapon(member);
                break;

            case FriendRoomChatQ line:
                Say(member, line.Text);
                break;

            case FriendRoomMsgQ line:
                Tell(new FriendRoomMsg { Msg = Book.Hear(member, line.Msg), PlayerId = member.PlayerId });
                break;

            case FriendRoomStartQ:
                RequireLeader(member);
                Start();
                break;

            default:
                throw new RefusedException(Result.MatchRoomMemberNo);
        }
    }

    protected override Protocol NewsOfArrival(Member member) => new FriendRoomEnter { PlayerMatchInfo = RecordOf(member) };

    protected override Protocol NewsOfDeparture(long playerId) =>
        new FriendRoomLeave { LeavePlayerId = playerId, BossPlayerId = LeaderId };

    protected override Protocol NewsOfExpulsion(long playerId) => new FriendRoomKickOut { KickOutPlayerId = playerId };

    /// <summary>
    /// 0 to 3 pass and 4 is refused.
    /// </summary>
    static byte CheckedLevel(byte level)
    {
        Require(level <= EasiestBots, Result.DataAiCharacterSelectionNull);
        return level;
    }

    static PlayerMatchInfo RecordOf(Member member) => new()
    {
        PlayerId = member.PlayerId,
        PlayerIconInfo = member.Look.Badge,
        SlotPos = member.Position,
        GearId = member.Look.Weapon.Id,
        GearAwakening = member.Look.Weapon.Awakening,
    };

    void RequireSettings(Member member)
    {
        // In a team room even the leader is refused.
        RequireLeader(member);
        Require(!wish.IsTeam, Result.CheckDataBattleMode);
    }

    void TellWeapon(Member member) => Tell(new FriendRoomChange
    {
        PlayerId = member.PlayerId,
        GearId = member.Look.Weapon.Id,
        GearAwakening = member.Look.Weapon.Awakening,
    });

    void Move(Member member, sbyte position)
    {
        // Comes first because IsFree counts the mover himself, and his own position would
        // otherwise be reported as taken.
        Require(position != member.Position, Result.FriendRoomSlotPosSame);
        // The range is checked before the seat: in a team room 7 is the last position, and 8 is
        // refused though nobody sits there.
        Require(position >= 0 && position < PositionCount && IsFree(position), Result.FriendRoomSlotPos);

        // In a team room this can change sides: from position 3 to 4 the player goes from team 2
        // to team 1.
        member.Position = position;
        member.Line!.Send(new FriendRoomSlotChangeReqA());
        Tell(new FriendRoomSlotChangeRes { IsChange = true, PlayerIDSlots = new() { [member.PlayerId] = position } });
    }

    void Ban(List<int> weaponIds)
    {
        var weapons = Book.Weapons;
        // Each id must be a known weapon, and at least one weapon must stay allowed, or Rearm
        // would have nothing to pick from. Of weapons 1, 2 and 3, banning 1 and 2 passes, but
        // banning all three is refused. An empty list passes and lifts the bans.
        Require(weaponIds.TrueForAll(weapons.Contains) && weapons.Except(weaponIds).Any(), Result.FriendRoomBanEquip);
        bans = [.. weaponIds.Distinct()];
        Tell(new FriendRoomBanEquip { BanEquips = bans });
        // Needs the new bans in place, since IsBanned reads them.
        DisarmRobots();
    }

    /// <summary>Who holds a banned weapon soon shows another, in this room only.</summary>
    void DisarmRobots()
    {
        // Intend only notes the action for a later step. A robot can be noted twice when arrivals
        // or bans follow closely; Rearm copes with that.
        foreach (var robot in Members.Where(member => member.IsRobot && IsBanned(member)))
            Book.Robots.Intend(SecondsToRearm, () => Rearm(robot));
    }

    void Rearm(Member robot)
    {
        // Since the plan was made, the robot may have left, the ban may be lifted, or an earlier
        // plan may have rearmed it.
        if (!Members.Contains(robot) || !IsBanned(robot))
            return;

        // Changes only the look held by this room; the robot's account is not written.
        robot.Look = robot.Look.With(Book.Random.Pick([.. Book.Weapons.Except(bans)]));
        TellWeapon(robot);
    }

    bool IsBanned(Member member) => bans.Contains(member.Look.Weapon.Id);

    void Start()
    {
        // Robots count as players here and observers do not, so a room with nobody but observers
        // cannot start.
        var players = Members.FindAll(member => member.Position < FirstObserverPosition);
        Require(players.Count > 0, Result.MatchPlayerCnt0);
        // Players at 0 and 2 are both in team 1 and get refused; 0 and 3 make two teams.
        Require(!wish.IsTeam || players.DistinctBy(TeamOf).Count() == 2, Result.MatchFriendTeamCount);

        // Players may have changed weapons since they came, so their looks are renewed before the
        // ban check. Robots are left out, because the account would bring back the weapon that
        // Rearm replaced.
        foreach (var member in players.Where(member => !member.IsRobot))
            member.Look = Book.LookOf(member.PlayerId);

        // A robot still waiting for its new weapon holds up the start as well.
        Require(!players.Exists(IsBanned), Result.FriendRoomBanEquip);
        // Taken from all members, so observers come along. The query is read into the order before
        // SendOff removes the players from the room.
        var entrants = Members.Where(member => !member.IsRobot).Select(Enlist);
        SendOff(Book.Servers.OpenBattle(new BattleOrder(Mode.Id, Mode.MapIndex1, [.. entrants])
        {
            Robots = [.. players.Where(member => member.IsRobot).Select(robot => robot.EnlistRobot(TeamOf(robot)))],
            BotLevel = botLevel,
            FixedLevel = hasFixedLevel ? FixedLevel : (short)0,
            BannedWeapons = bans,
        }));
    }

    Entrant Enlist(Member member) => new(member.PlayerId)
    {
        Team = TeamOf(member),
        IsObserver = member.Position >= FirstObserverPosition,

        // By this the client finds back; from a single room's battle it goes home.
        RoomCode = wish.IsTeam ? number.ToString() : null,
    };

    /// <summary>
    /// Position 0 gives team 1 and position 5 gives team 2; in a single room all have 0.
    /// </summary>
    sbyte TeamOf(Member member) => (sbyte)(wish.IsTeam ? 1 + member.Position % 2 : 0);
}
