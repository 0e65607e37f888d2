using System.Numerics;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Takes in where the drivers have their characters and what those do, and sends every client its snapshot.</summary>
sealed class Sync : Duty
{
    const float SecondsBetweenClocks = 10;

    /// <summary>Landing cannot be hurt, so it is believed only this many seconds into the battle.</summary>
    const float LandingSeconds = 6;

    // PERF: refilled for each client ten times a second.
    readonly HeroSyncAll snapshot = new() { HeroSyncInfos = [], MonsterSyncInfos = [], ExposeMiniMapInfos = [] };

    public Sync(Battle battle)
        : base(battle)
    {
        battle.On<HeroSyncQ>(TakeSamples);
        battle.On<HeroBStateQ>(TakeBehaviour);
        battle.On<HeroAStateQ>(RelayAnimation);
        battle.On<DirectionMoveQ>(RelayThrow);
    }

    public override bool OutlastsDecision => true;

    public override void Start() => Battle.Every(SecondsBetweenClocks, () => Audience.TellAll(new Alive { ServerUTCNow = Now }));

    public override void Step()
    {
        // The dead leave no trail, or the reborn could be struck where they fell.
        foreach (var actor in Battle.Actors.Where(actor => !actor.IsDead))
            actor.Trail.Note(Now, actor.Place);

        foreach (var seat in Battle.Seats)
        {
            if (seat.State == SeatState.Playing)
                SendSnapshot(seat);
        }
    }

    /// <summary>Moves the actor to a sample that came with a request, and corrects the sample where it cannot be true.</summary>
    public T Follow<T>(Actor actor, T? claimed) where T : SyncInfoPos
    {
        var sample = Claims.Sane(claimed);

        // Viewers pass over samples older than the last, so one from the far future would freeze its character.
        if (!Battle.IsDue(sample.SyncTime))
            sample.SyncTime = Now;

        (sample.PosX, sample.PosZ) = Believe(actor, new Vector2(sample.PosX, sample.PosZ));
        actor.Move(sample);
        return sample;
    }

    /// <summary>Who is too fast is followed at the greatest speed rather than refused, so that the two ends meet again.</summary>
    (float X, float Z) Believe(Actor actor, Vector2 claimed)
    {
        actor.Pace.Refill();
        if (actor.Pace.IsStale(claimed))
            return (actor.Place.X, actor.Place.Y);

        var reached = actor.Pace.Approach(claimed);
        if (reached != claimed)
            Battle.Suspect(actor, "it moves too fast");

        return (reached.X, reached.Y);
    }

    void TakeSamples(Seat seat, HeroSyncQ request)
    {
        seat.LastSync = Now;
        seat.VisibleEnemies = request.VisibleEnemyTargets ?? [];

        // Samples of those who have just died or changed hands are still on their way, and no fault.
        foreach (var (index, sample) in request.CharacterSyncInfos ?? [])
        {
            if (seat.State == SeatState.Playing && Battle.Find(index) is { IsDead: false } actor && actor.Driver == seat)
                Follow(actor, sample);
        }
    }

    void TakeBehaviour(Seat seat, HeroBStateQ request)
    {
        var actor = Battle.Driven(seat, request.CharacterIndex);
        var sample = Follow(actor, request.SyncInfoBState);
        var state = (eBehaviourState)sample.BehaviourState;
        var isDowned = !actor.IsStanding;
        Require(
            Enum.IsDefined(state) && state is not (eBehaviourState.Dead or eBehaviourState.Fall)
                && isDowned == (state == eBehaviourState.Groggy),
            Result.BattleState);
        if (state.IsAttackOrSkill)
            Battle.RequireSound(actor.Pace.TryAttack(state.Attack), actor, "it attacks too fast", Result.BattleState);

        if (!isDowned)
        {
            Rules.Attacks.Enter(request);
            actor.Enter(state == eBehaviourState.Landing && Battle.Elapsed > LandingSeconds ? eBehaviourState.Idle : state);
            actor.Posture = sample.ActionState is eActionState.Combat or eActionState.Guard
                ? sample.ActionState
                : eActionState.Normal;
            (actor as Contender)?.Tally.HasGuarded |= state == eBehaviourState.GuardOn;
        }

        actor.Thrown = null;
        Audience.Relay(new HeroBStateA { CharacterIndex = actor.Index, SyncInfoBState = sample }, actor);
    }

    void RelayAnimation(Seat seat, HeroAStateQ request)
    {
        var actor = Battle.Driven(seat, request.CharacterIndex);
        var answer = new HeroAStateA
        {
            CharacterIndex = actor.Index,
            AnimationState = request.AnimationState,
            SyncInfoPos = Follow(actor, request.SyncInfoPos),
        };
        Audience.Relay(answer, actor);
    }

    void RelayThrow(Seat seat, DirectionMoveQ request)
    {
        var actor = Battle.Driven(seat, request.CharacterIndex);
        Require(Claims.AreSane(request.degree, request.time, request.distance), Result.SyncInfoNull);

        var answer = new DirectionMoveA
        {
            CharacterIndex = actor.Index,
            SyncInfoPos = Follow(actor, request.SyncInfoPos),
            degree = request.degree,
            time = request.time,
            distance = request.distance,
            easyType = request.easyType,
            isMovePhyics = request.isMovePhyics,
        };
        Audience.Relay(answer, actor);
    }

    void SendSnapshot(Seat seat)
    {
        snapshot.HeroSyncInfos!.Clear();
        snapshot.MonsterSyncInfos!.Clear();
        snapshot.ExposeMiniMapInfos!.Clear();
        snapshot.IsAllHeroExposureTime = Battle.SafeZone.ExposesAll;
        snapshot.TeamHeroInfos = Battle.HasTeams ? [] : null;

        foreach (var hero in Battle.Heroes)
        {
            if (hero.IsDead)
                continue;

            // A client takes 0 hit points in a sample for a death, so the downed are left out.
            if (hero.HitPoint > 0 && hero.IsStanding && seat.Sees(hero))
                snapshot.HeroSyncInfos[hero.Index] = hero.Sample;

            if (hero.Team == seat.Hero?.Team)
                snapshot.TeamHeroInfos?[hero.Index] = SummaryOf(hero);

            if (IsOnMinimapOf(seat, hero))
                snapshot.ExposeMiniMapInfos.Add(new() { HeroIndex = hero.Index, PosX = hero.Place.X, PosZ = hero.Place.Y });
        }

        foreach (var monster in Battle.Monsters.Living)
        {
            if (seat.Sees(monster))
                snapshot.MonsterSyncInfos[monster.Index] = monster.Sample;
        }

        seat.Send(snapshot);
    }

    static TeamHeroInfo SummaryOf(Contender hero) =>
        new() { IsAbleSpecialSkillUse = hero.IsSkillReady, Hp = hero.HitPoint, HpMax = hero.HitPointMax };

    bool IsOnMinimapOf(Seat seat, Contender hero) =>
        hero != seat.Hero
        && (hero.Team == seat.Hero?.Team || snapshot.IsAllHeroExposureTime || hero == Battle.Wanted.Exposed
            || hero.Buffs.Holds(eConditionType.MarkMiniMap) || SeesAll(seat.Hero) || IsSpotted(hero, seat.Hero?.Team));

    static bool SeesAll(Contender? viewer) => viewer is not null
        && (viewer.Buffs.Holds(eConditionType.SightLen_MiniMapAll)
            || viewer.Buffs.Holds(eConditionType.SightLen_MiniMapAll_ConfuseImmune));

    /// <param name="byTeam">Null for an observer, from whom nobody hides.</param>
    bool IsSpotted(Contender enemy, sbyte? byTeam)
    {
        if (byTeam is null)
            return true;

        foreach (var seat in Battle.Seats)
        {
            if (seat.Hero?.Team == byTeam && seat.Sees(enemy) && seat.VisibleEnemies.Contains(enemy.Index))
                return true;
        }

        return false;
    }
}
