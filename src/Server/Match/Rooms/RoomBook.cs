using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>All rooms of the match server, the ways into them, and what they need of the other servers.</summary>
sealed class RoomBook
{
    /// <summary>Without those that look or sound alike.</summary>
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    const int CodeLength = 6;

    // Five digits, but not the number that a client asks for when it cannot read one.
    const int FirstNumber = 10000;
    const int LastNumber = 99998;

    /// <summary>Those that he has left stay for a while, too. The oldest gives way.</summary>
    const int MostRoomsOfAPlayer = 4;

    readonly Action<long> vacate;
    readonly List<Room> rooms = [];

    /// <param name="vacate">Takes a player out of whatever room or queue he is in.</param>
    public RoomBook(LocalServers servers, Random random, Action<long> vacate)
    {
        (Servers, Random, this.vacate) = (servers, random, vacate);
        Robots = new RobotGuests(servers, this, random);
        Weapons = [.. servers.Tables.Equipment.GetGearList().Select(weapon => weapon.Id)];
    }

    public LocalServers Servers { get; }

    public Random Random { get; }

    public RobotGuests Robots { get; }

    /// <summary>The weapons that there are to fight with.</summary>
    public HashSet<int> Weapons { get; }

    public DateTime Now => Servers.Clock.GetUtcNow().UtcDateTime;

    public void Receive(Connection<Protocol> connection, Protocol request)
    {
        // What is due happens before, however long ago the last tick was.
        Step();
        try
        {
            Serve(connection, request);
        }
        catch (RefusedException refusal)
        {
            connection.Send(RefusalOf(request, refusal.Code));
        }
    }

    /// <summary>Null for a player who is in none.</summary>
    public Room? RoomOf(long playerId) => Find(playerId)?.Room;

    public void Vacate(long playerId)
    {
        if (Find(playerId) is var (room, member))
            room.Part(member);
    }

    public void Step()
    {
        foreach (var room in rooms)
        {
            if (room.Leader is not null || Servers.Battles.IsRunning(room.BattleIdx))
                room.LastUse = Now;
        }

        rooms.RemoveAll(room => room.Leader is null && Now - room.LastUse >= room.Patience);
        Robots.Step();
        foreach (var room in rooms.OfType<SearchingRoom>())
            Match(room);
    }

    /// <summary>As the account has it now, whatever the client says.</summary>
    public Look LookOf(long playerId) => Servers.Accounts.Change(playerId, Look.Of);

    /// <summary>A line that may be shown to others.</summary>
    public string Checked(string? line)
    {
        ChatServer.Check(line, Servers.Tables.Factors.ChatByteLimit);
        return line;
    }

    /// <summary>Where the client waits for an answer of its own, the refusal is told there: it shows no error then.</summary>
    static Protocol RefusalOf(Protocol request, Result code) => request switch
    {
        FriendRoomEnterQ => new FriendRoomEnterA { Result = code },
        TeamRoomEnterQ => new TeamRoomEnterA { Result = code },
        TeamRoomReadyQ => new TeamRoomReadyA { Result = code },
        TeamRoomMatchCancelQ => new TeamRoomMatchCancelA { Result = code },
        ArenaRoomEnterQ => new ArenaRoomEnterA { Result = code },
        ArenaRoomReadyQ => new ArenaRoomReadyA { Result = code },
        _ => new ReqError { ReqId = request.ProtocolId, ReqResult = code },
    };

    void Serve(Connection<Protocol> connection, Protocol request)
    {
        switch (request)
        {
            case FriendRoomCreateQ wish:
                Require(FriendRoom.Suits(wish.BattleModeId, wish.IsTeam), Result.CheckDataBattleMode);
                var newRoom = new FriendRoom(this, DrawNumber(), Servers.Tables.BattleMode.GetData(wish.BattleModeId)!, wish);
                connection.Send(newRoom.Deed(Enter(connection, newRoom)));
                break;

            case FriendRoomEnterQ ticket:
                var room = rooms.OfType<FriendRoom>().FirstOrDefault(room => room.Number == ticket.RoomIdx)
                    .OrRefuse(Result.MatchFriendRoomNull);
                connection.Send(room.Description(Enter(connection, room)));
                break;

            case FriendRoomLeaveQ:
                Vacate(connection.PlayerId);
                connection.Send(new FriendRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            case TeamRoomEnterQ ticket:
                var party = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchTeamRoomNull,
                    code => new PartyRoom(
                        this, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_TeamPlay), ticket.ServerZone, code));
                connection.Send(party.Description(Enter(connection, party)));
                break;

            case TeamRoomLeaveQ:
                Vacate(connection.PlayerId);
                connection.Send(new TeamRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            case ArenaRoomEnterQ ticket:
                Require(LookOf(connection.PlayerId).Badge.League >= Servers.Tables.Factors.BattleclashAvailableLeague,
                    Result.CheckDataBattleMode);
                var arena = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchArenaRoomNull,
                    code => new ArenaRoom(
                        this, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_Arena), ticket.ServerZone, code));
                connection.Send(arena.Description(Enter(connection, arena)));
                break;

            case ArenaRoomLeaveQ:
                Vacate(connection.PlayerId);
                connection.Send(new ArenaRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            default:
                if (Find(connection.PlayerId) is not var (ownRoom, member))
                    throw new RefusedException(Result.MatchRoomMemberNo);

                ownRoom.Receive(member, request);
                break;
        }
    }

    BattleMode ModeFor(int wanted, int only)
    {
        Require(wanted == only, Result.CheckDataBattleMode);
        return Servers.Tables.BattleMode.GetData(only)!;
    }

    /// <summary>Players who come back to a room that is gone meet in a new one under its code.</summary>
    T Find<T>(string? typed, bool mayOpen, Result missing, Func<string, T> open) where T : SearchingRoom
    {
        var code = string.Concat((typed ?? "").Where(letter => !char.IsWhiteSpace(letter))).ToUpperInvariant();
        if (rooms.OfType<T>().FirstOrDefault(room => room.Code == code) is { } room)
            return room;

        Require(mayOpen, missing);
        var isCode = code.Length == CodeLength && code.All(CodeLetters.Contains);
        return open(isCode ? code : new string(Random.GetItems<char>(CodeLetters, CodeLength)));
    }

    /// <summary>A second room that searches becomes the other side; otherwise that is left to bots.</summary>
    void Match(SearchingRoom room)
    {
        if (!room.IsSearching)
            return;

        var rival = rooms.OfType<SearchingRoom>().FirstOrDefault(other =>
            other != room && other.IsSearching && other.Mode == room.Mode);
        if (rival is null && Now < room.SearchEnd)
            return;

        SearchingRoom[] sides = rival is null ? [room] : [room, rival];
        var order = new BattleOrder(room.Mode.Id, Random.Pick(BattleModeData.MapsOf(room.Mode)),
            [.. sides.SelectMany((side, index) => side.Enlist((sbyte)(index + 1)))])
        {
            Robots = [.. sides.SelectMany((side, index) => side.EnlistRobots((sbyte)(index + 1)))],
        };
        var battleIdx = Servers.OpenBattle(order);
        Array.ForEach(sides, side => side.SendOff(battleIdx));
    }

    bool IsInBattle(long playerId) => Servers.Presence.InBattle.ContainsKey(playerId);

    (Room Room, Member Member)? Find(long playerId)
    {
        foreach (var room in rooms)
        {
            if (room.Members.Find(member => member.PlayerId == playerId && !member.IsRobot) is { } member)
                return (room, member);
        }

        return null;
    }

    Member Enter(Connection<Protocol> connection, Room room)
    {
        if (room.Members.Find(member => member.Line == connection) is { } present)
            return present;

        var id = connection.PlayerId;
        Require(!IsInBattle(id), Result.MatchingEnterAlready);
        var verdict = room.MayEnter(id);
        Require(verdict == Result.OK, verdict);

        var look = LookOf(id);
        vacate(id);
        if (!rooms.Contains(room))
            Open(room, id);

        return room.Admit(id, connection, look);
    }

    void Open(Room room, long founderId)
    {
        var left = rooms.FindAll(other => other.FounderId == founderId && other.Leader is null);
        if (left.Count >= MostRoomsOfAPlayer)
            rooms.Remove(left[0]);

        room.FounderId = founderId;
        rooms.Add(room);
    }

    int DrawNumber()
    {
        int number;
        do
        {
            number = Random.Next(FirstNumber, LastNumber + 1);
        }
        while (rooms.Exists(room => room is FriendRoom friends && friends.Number == number));

        return number;
    }
}
