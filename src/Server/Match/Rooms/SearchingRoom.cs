using Brimzel.Design;
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>A room that searches for opponents as soon as everybody in it is ready.</summary>
abstract class SearchingRoom(RoomBook book, BattleMode mode, sbyte serverZone, string code) : Room(book, mode)
{
    const int SearchSeconds = 10;

    /// <summary>The clients count a search's time from any moment in the past, and otherwise from its beginning.</summary>
    static readonly TimeSpan Never = TimeSpan.FromDays(365);

    public string Code => code;

    /// <summary>That of whoever opened the room.</summary>
    public sbyte ServerZone => serverZone;

    /// <summary>When bots take the place of opponents who have not come; null while the room does not search.</summary>
    public DateTime? SearchEnd { get; private set; }

    public bool IsSearching => SearchEnd is not null;

    /// <summary>Nobody can come, go or get ready while the room searches.</summary>
    protected abstract Result Busy { get; }

    /// <summary>What was asked for does not fit the state of the room.</summary>
    protected abstract Result Untimely { get; }

    protected DateTime MatchStartTime => Book.Now + Never;

    public override Result MayEnter(long playerId) => IsSearching ? Busy : base.MayEnter(playerId);

    public override void Part(Member member)
    {
        Remove(member);
        if (IsSearching)
        {
            SearchEnd = null;
            Tell(NewsOfCancel(member.PlayerId));
        }

        Tell(NewsOfDeparture(member.PlayerId));
        Settle();
    }

    public override void SendOff(long battleIdx)
    {
        SearchEnd = null;
        base.SendOff(battleIdx);
        Members.ForEach(member => member.IsReady = false);
    }

    /// <summary>The members as fighters of one side.</summary>
    public abstract IEnumerable<Entrant> Enlist(sbyte team);

    public IEnumerable<RobotEntrant> EnlistRobots(sbyte team) =>
        Members.Where(member => member.IsRobot).Select(robot => robot.EnlistRobot(team));

    protected void DeclareReady(Member member, bool isReady, Protocol answer)
    {
        Require(!IsSearching, Busy);
        member.Line!.Send(answer);
        SetReady(member, isReady);
    }

    protected void SetReady(Member member, bool isReady)
    {
        member.IsReady = isReady;
        Tell(NewsOfReadiness(member));
        if (!Members.TrueForAll(each => each.IsReady))
            return;

        SearchEnd = Book.Now.AddSeconds(SearchSeconds);
        Tell(NewsOfSearch());
    }

    protected abstract Protocol NewsOfReadiness(Member member);

    protected abstract Protocol NewsOfLook(Member member);

    protected abstract Protocol NewsOfWhereabouts(Member member);

    protected abstract Protocol NewsOfSearch();

    protected abstract Protocol NewsOfCancel(long playerId);

    protected override void KickOut(Member leader, long playerId)
    {
        RequireLeader(leader);
        Require(!IsSearching, Busy);
        base.KickOut(leader, playerId);
        Settle();
    }

    /// <summary>The clients take the flag of whoever has called the search off back by themselves.</summary>
    protected void Cancel(Member member)
    {
        SearchEnd = null;
        member.IsReady = false;
        Tell(NewsOfCancel(member.PlayerId));
    }

    /// <summary>The room's own mode, which is all that there is to choose; a request that names none asks for the same.</summary>
    protected void RequireOwnMode(Member leader, int modeId)
    {
        RequireLeader(leader);
        Require(modeId == 0 || modeId == Mode.Id, Result.CheckDataBattleMode);
    }

    /// <summary>The account knows what the player has changed about the hero.</summary>
    protected void Redress(Member member, Protocol answer)
    {
        member.Look = Book.LookOf(member.PlayerId);
        member.Line!.Send(answer);
        Tell(NewsOfLook(member));
    }

    protected void MoveTo(Member member, int state)
    {
        Require(Enum.IsDefined((eTeamRoomState)state), Untimely);
        member.State = state;
        Tell(NewsOfWhereabouts(member));
    }

    protected T Describe<T>(Member member) where T : RoomMember, new() => new()
    {
        PlayerId = member.PlayerId,
        PlayerIconInfo = member.Look.Badge,
        EquipInfos = member.Look.Equipment,
        SkinInfos = member.Look.Skins,
        IsReady = member.IsReady,
        SelectHeroId = member.Look.HeroId,
        SelDroneId = member.Look.DroneId,
        PlayerState = member.State,
    };

    /// <summary>Somebody is missing now, so the players must get ready anew, or all might stand ready without a search.</summary>
    void Settle()
    {
        foreach (var member in Members.Where(member => member is { IsReady: true, IsRobot: false }))
        {
            member.IsReady = false;
            Tell(NewsOfReadiness(member));
        }
    }
}
