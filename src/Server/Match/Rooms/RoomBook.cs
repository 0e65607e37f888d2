namespace Server;

/// <summary>A player's invitation to his room. The chat server leaves it for the match server, which it must not call.</summary>
sealed record Invitation(long GuestId, long HostId, InviteRoomReq Request);

/// <summary>All rooms of the match server, and what they need of the other servers.</summary>
sealed class RoomBook
{
    /// <summary>Those that he has left stay for a while, too. The oldest gives way.</summary>
    const int MostRoomsOfAPlayer = 4;

    readonly List<Room> rooms = [];
    readonly Speech speech;

    public RoomBook(LocalServers servers, Random random)
    {
        (Servers, Random, speech) = (servers, random, new Speech(servers));
        Robots = new RobotGuests(servers, this, random);
        Weapons = [.. servers.Tables.Equipment.GetGearList().Select(weapon => weapon.Id)];
    }

    public LocalServers Servers { get; }

    public Random Random { get; }

    public RobotGuests Robots { get; }

    /// <summary>The weapons that there are to fight with.</summary>
    public HashSet<int> Weapons { get; }

    public DateTime Now => Servers.Clock.GetUtcNow().UtcDateTime;

    public FriendRoom? Numbered(int number) => rooms.OfType<FriendRoom>().FirstOrDefault(room => room.Number == number);

    public T? Coded<T>(string code) where T : SearchingRoom => rooms.OfType<T>().FirstOrDefault(room => room.Code == code);

    /// <summary>Null for a player who is in none.</summary>
    public (Room Room, Member Member)? Find(long playerId)
    {
        foreach (var room in rooms)
        {
            if (room.Members.Find(member => member.PlayerId == playerId && !member.IsRobot) is { } member)
                return (room, member);
        }

        return null;
    }

    /// <summary>Enters a room that is new under whoever opens it.</summary>
    public void Keep(Room room, long founderId)
    {
        if (rooms.Contains(room))
            return;

        var left = rooms.FindAll(other => other.FounderId == founderId && other.Leader is null);
        if (left.Count >= MostRoomsOfAPlayer)
            rooms.Remove(left[0]);

        room.FounderId = founderId;
        rooms.Add(room);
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
            if (room.Leader is not null || Servers.Battles.IsRunning(room.BattleIdx))
                room.LastUse = Now;
        }

        rooms.RemoveAll(room => room.Leader is null && Now - room.LastUse >= room.Patience);
        while (Servers.Invitations.TryDequeue(out var invitation))
        {
            if (Find(invitation.HostId) is var (room, host) && room.Leader == host && room.IsMeantBy(invitation.Request))
                room.Forgive(invitation.GuestId);

            Robots.Consider(invitation);
        }

        Robots.Step();
        foreach (var room in rooms.OfType<SearchingRoom>())
            Match(room);
    }

    /// <summary>As the account has it now, whatever the client says.</summary>
    public Look LookOf(long playerId) => Servers.Accounts.Change(playerId, Look.Of);

    /// <summary>The member's line as it may be shown to others.</summary>
    public string Hear(Member member, string? line) => speech.Hear(member.PlayerId, line);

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
}
