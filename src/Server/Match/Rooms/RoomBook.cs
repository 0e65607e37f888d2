using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>All rooms of the match server, the ways into them, and what they need of the other servers.</summary>
/// <param name="vacate">Takes a player out of whatever room or queue he is in.</param>
sealed class RoomBook(LocalServers servers, Random random, Action<long> vacate)
{
    static readonly TimeSpan EmptyPatience = TimeSpan.FromMinutes(5);

    // Five digits, but not the number that a client asks for when it cannot read one.
    const int FirstNumber = 10000;
    const int LastNumber = 99998;

    readonly List<Room> rooms = [];

    /// <summary>The weapons that there are to fight with.</summary>
    public HashSet<int> Weapons { get; } =
    [
        .. servers.Tables.Equipment.Rows
            .Where(item => item.Available == 1 && item.EquipParts == (int)eEquipParts.Weapon)
            .Select(item => item.Id),
    ];

    public DateTime Now => servers.Clock.GetUtcNow().UtcDateTime;

    public void Receive(Connection<Protocol> connection, Protocol request)
    {
        // A request is judged by what is true now, however long ago the last tick was.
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

    public void Vacate(long playerId)
    {
        if (Find(playerId) is var (room, member))
            room.Part(member);
    }

    public void Step()
    {
        foreach (var room in rooms)
        {
            if (room.Leader is not null || servers.Battles.IsRunning(room.BattleIdx))
                room.LastUse = Now;
        }

        rooms.RemoveAll(room => Now - room.LastUse >= EmptyPatience);
    }

    public BattleMode ModeOf(int id) => servers.Tables.BattleMode.GetData(id).OrRefuse(Result.DataBattleModeNull);

    /// <summary>As the account has it now, whatever the client says.</summary>
    public Look LookOf(long playerId) => servers.Accounts.Change(playerId, Look.Of);

    /// <summary>A line that may be shown to others.</summary>
    public string Checked(string? line)
    {
        ChatServer.Check(line, servers.Tables.Factors.ChatByteLimit);
        return line;
    }

    public long OpenBattle(BattleOrder order) => servers.OpenBattle(order);

    public void SendOn(Connection<Protocol> player, long battleIdx) => servers.SendOn(player, battleIdx);

    /// <summary>Where the client waits for an answer of its own, the refusal is told there: it shows no error then.</summary>
    static Protocol RefusalOf(Protocol request, Result code) => request switch
    {
        FriendRoomEnterQ => new FriendRoomEnterA { Result = code },
        TeamRoomEnterQ => new TeamRoomEnterA { Result = code },
        ArenaRoomEnterQ => new ArenaRoomEnterA { Result = code },
        _ => new ReqError { ReqId = request.ProtocolId, ReqResult = code },
    };

    void Serve(Connection<Protocol> connection, Protocol request)
    {
        switch (request)
        {
            case FriendRoomCreateQ wish:
                Require(FriendRoom.Suits(wish.BattleModeId, wish.IsTeam), Result.CheckDataBattleMode);
                var newRoom = new FriendRoom(this, DrawNumber(), ModeOf(wish.BattleModeId), wish);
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

            case TeamRoomEnterQ:
                throw new RefusedException(Result.MatchTeamRoomNull);

            case ArenaRoomEnterQ:
                throw new RefusedException(Result.MatchArenaRoomNull);

            default:
                if (Find(connection.PlayerId) is not var (ownRoom, member))
                    throw new RefusedException(Result.MatchRoomMemberNo);

                ownRoom.Receive(member, request);
                break;
        }
    }

    bool IsInBattle(long playerId) => servers.Presence.InBattle.ContainsKey(playerId);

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
        var id = connection.PlayerId;
        Require(!IsInBattle(id), Result.MatchingEnterAlready);
        room.CheckEntry(id);

        var look = LookOf(id);
        vacate(id);
        if (!rooms.Contains(room))
            rooms.Add(room);

        return room.Admit(id, connection, look);
    }

    int DrawNumber()
    {
        int number;
        do
        {
            number = random.Next(FirstNumber, LastNumber + 1);
        }
        while (rooms.Exists(room => room is FriendRoom friends && friends.Number == number));

        return number;
    }
}
