using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>Lets players into the rooms and out again. What a member asks for, the room itself answers.</summary>
/// <param name="vacate">Takes a player out of whatever room or queue he is in.</param>
sealed class RoomDesk(RoomBook book, Action<long> vacate)
{
    /// <summary>Without those that look or sound alike.</summary>
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    const int CodeLength = 6;

    // Five digits, but not the number that a client asks for when it cannot read one.
    const int FirstNumber = 10000;
    const int LastNumber = 99998;

    /// <summary>Nobody mistypes a number so often within seconds, but all of them can be tried in a minute.</summary>
    readonly Allowances wrongNumbers = new(book.Servers.Clock, perSecond: 1, reserve: 5);

    ServerTables Tables => book.Servers.Tables;

    public void Receive(Connection<Protocol> connection, Protocol request)
    {
        // What is due happens before, however long ago the last tick was.
        book.Step();
        try
        {
            Serve(connection, request);
        }
        catch (RefusedException refusal)
        {
            connection.Send(RefusalOf(request, refusal.Code));
        }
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
        if (AnswerAtTheDoor(connection, request) is { } answer)
            connection.Send(answer);
        else if (book.Find(connection.PlayerId) is var (room, member))
            room.Receive(member, request);
        else
            throw new RefusedException(Result.MatchRoomMemberNo);
    }

    /// <summary>Null for what only a member can ask for.</summary>
    Protocol? AnswerAtTheDoor(Connection<Protocol> connection, Protocol request) => request switch
    {
        FriendRoomCreateQ wish => Open(connection, wish),
        FriendRoomEnterQ ticket => Join(connection, ticket),
        TeamRoomEnterQ ticket => Join(connection, ticket),
        ArenaRoomEnterQ ticket => Join(connection, ticket),
        FriendRoomLeaveQ => new FriendRoomLeaveA { IsNowBattle = Leave(connection.PlayerId) },
        TeamRoomLeaveQ => new TeamRoomLeaveA { IsNowBattle = Leave(connection.PlayerId) },
        ArenaRoomLeaveQ => new ArenaRoomLeaveA { IsNowBattle = Leave(connection.PlayerId) },
        _ => null,
    };

    FriendRoomCreateA Open(Connection<Protocol> connection, FriendRoomCreateQ wish)
    {
        Require(FriendRoom.Suits(wish.BattleModeId, wish.IsTeam), Result.CheckDataBattleMode);
        var room = new FriendRoom(book, DrawNumber(), Tables.BattleMode.GetData(wish.BattleModeId)!, wish);
        return room.Deed(Enter(connection, room));
    }

    FriendRoomEnterA Join(Connection<Protocol> connection, FriendRoomEnterQ ticket)
    {
        var tries = wrongNumbers.Of(connection.PlayerId);
        Require(tries.TryTake(1), Result.MatchFriendRoomNull);
        var room = book.Numbered(ticket.RoomIdx).OrRefuse(Result.MatchFriendRoomNull);
        tries.Add(1);
        return room.Description(Enter(connection, room));
    }

    TeamRoomEnterA Join(Connection<Protocol> connection, TeamRoomEnterQ ticket)
    {
        var room = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchTeamRoomNull, code => new PartyRoom(
            book, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_TeamPlay), ticket.ServerZone, code));
        return room.Description(Enter(connection, room));
    }

    ArenaRoomEnterA Join(Connection<Protocol> connection, ArenaRoomEnterQ ticket)
    {
        var league = book.LookOf(connection.PlayerId).Badge.League;
        Require(league >= Tables.Factors.BattleclashAvailableLeague, Result.CheckDataBattleMode);
        var room = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchArenaRoomNull, code => new ArenaRoom(
            book, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_Arena), ticket.ServerZone, code));
        return room.Description(Enter(connection, room));
    }

    /// <returns>Whether the player is in a battle, which goes on.</returns>
    bool Leave(long playerId)
    {
        book.Vacate(playerId);
        return IsInBattle(playerId);
    }

    BattleMode ModeFor(int wanted, int only)
    {
        Require(wanted == only, Result.CheckDataBattleMode);
        return Tables.BattleMode.GetData(only)!;
    }

    /// <summary>Players who come back to a room that is gone meet in a new one under its code.</summary>
    T Find<T>(string? typed, bool mayOpen, Result missing, Func<string, T> open) where T : SearchingRoom
    {
        var code = string.Concat((typed ?? "").Where(letter => !char.IsWhiteSpace(letter))).ToUpperInvariant();
        if (book.Coded<T>(code) is { } room)
            return room;

        Require(mayOpen, missing);
        var isCode = code.Length == CodeLength && code.All(CodeLetters.Contains);
        return open(isCode ? code : new string(book.Random.GetItems<char>(CodeLetters, CodeLength)));
    }

    int DrawNumber()
    {
        int number;
        do
        {
            number = book.Random.Next(FirstNumber, LastNumber + 1);
        }
        while (book.Numbered(number) is not null);

        return number;
    }

    Member Enter(Connection<Protocol> connection, Room room)
    {
        if (room.Members.Find(member => member.Line == connection) is { } present)
            return present;

        var id = connection.PlayerId;
        Require(!IsInBattle(id), Result.MatchingEnterAlready);
        var verdict = room.MayEnter(id);
        Require(verdict == Result.OK, verdict);

        var look = book.LookOf(id);
        vacate(id);
        book.Keep(room, id);
        return room.Admit(id, connection, look);
    }

    bool IsInBattle(long playerId) => book.Servers.Presence.InBattle.ContainsKey(playerId);
}
