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
        switch (request)
        {
            case FriendRoomCreateQ wish:
                Require(FriendRoom.Suits(wish.BattleModeId, wish.IsTeam), Result.CheckDataBattleMode);
                var newRoom = new FriendRoom(book, DrawNumber(), Tables.BattleMode.GetData(wish.BattleModeId)!, wish);
                connection.Send(newRoom.Deed(Enter(connection, newRoom)));
                break;

            case FriendRoomEnterQ ticket:
                var room = book.Numbered(ticket.RoomIdx).OrRefuse(Result.MatchFriendRoomNull);
                connection.Send(room.Description(Enter(connection, room)));
                break;

            case TeamRoomEnterQ ticket:
                var party = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchTeamRoomNull,
                    code => new PartyRoom(
                        book, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_TeamPlay), ticket.ServerZone, code));
                connection.Send(party.Description(Enter(connection, party)));
                break;

            case ArenaRoomEnterQ ticket:
                Require(book.LookOf(connection.PlayerId).Badge.League >= Tables.Factors.BattleclashAvailableLeague,
                    Result.CheckDataBattleMode);
                var arena = Find(ticket.RoomCode, ticket.NeedCreate, Result.MatchArenaRoomNull,
                    code => new ArenaRoom(
                        book, ModeFor(ticket.BattleModeId, GameConstants.BattleModeId_Arena), ticket.ServerZone, code));
                connection.Send(arena.Description(Enter(connection, arena)));
                break;

            case FriendRoomLeaveQ:
                book.Vacate(connection.PlayerId);
                connection.Send(new FriendRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            case TeamRoomLeaveQ:
                book.Vacate(connection.PlayerId);
                connection.Send(new TeamRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            case ArenaRoomLeaveQ:
                book.Vacate(connection.PlayerId);
                connection.Send(new ArenaRoomLeaveA { IsNowBattle = IsInBattle(connection.PlayerId) });
                break;

            default:
                if (book.Find(connection.PlayerId) is not var (ownRoom, member))
                    throw new RefusedException(Result.MatchRoomMemberNo);

                ownRoom.Receive(member, request);
                break;
        }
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
