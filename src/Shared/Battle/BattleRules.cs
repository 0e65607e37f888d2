using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>
/// The rules of one battle, for whichever server holds it: they read its fighters and deliver the messages that follow.
/// </summary>
public sealed class BattleRules
{
    /// <summary>The cause of a change that no character caused.</summary>
    public const short Nobody = -1;

    readonly Dictionary<short, FighterMemory> memories = [];

    public BattleRules(DesignTables tables, IBattleHost host)
    {
        Tables = tables;
        Host = host;
        Damage = new DamageRules(this);
        Attacks = new AttackRules(this);
        Fever = new FeverRules(this);
        Health = new HealthRules(this);
        Conditions = new ConditionRules(this);
        Goods = new GoodsRules(this);
        Passives = new PassiveRules(this);
        Skills = new SkillRules(this);
        Items = new PlayItemRules(this);
        Areas = new AreaRules(this);
        Obstacles = new ObstacleRules(this);
        Projectiles = new ProjectileRules(this);
    }

    public DamageRules Damage { get; }
    public AttackRules Attacks { get; }
    public FeverRules Fever { get; }
    public HealthRules Health { get; }
    public ConditionRules Conditions { get; }
    public GoodsRules Goods { get; }
    public PassiveRules Passives { get; }
    public SkillRules Skills { get; }
    public PlayItemRules Items { get; }
    public AreaRules Areas { get; }
    public ObstacleRules Obstacles { get; }
    public ProjectileRules Projectiles { get; }
    public Timeline Timeline { get; } = new();

    internal DesignTables Tables { get; }
    internal IBattleHost Host { get; }
    internal FactorREF Factors => Tables.Factors;
    internal DateTime Now => Host.Now;

    /// <summary>Lets game time pass for all that ticks.</summary>
    public void Step(float seconds)
    {
        Timeline.Step(seconds);
        Obstacles.Standing.Prune(Now);
        Projectiles.Flying.Prune(Now);
    }

    /// <summary>Forgets whom every attack under way has hit.</summary>
    public void ForgetHits()
    {
        foreach (var memory in memories.Values)
            memory.SettledHits = null;
    }

    internal void Deliver(Protocol message) => Host.Deliver(message);

    internal IFighter? FindHero(short index) => Host.Find(index) is { Hero: not null } hero ? hero : null;

    internal FighterMemory MemoryOf(IFighter fighter)
    {
        if (!memories.TryGetValue(fighter.Index, out var memory))
            memories[fighter.Index] = memory = new FighterMemory();

        return memory;
    }

    /// <summary>The fighters behind the indexes, each looked up when its turn comes. Unknown ones are passed over.</summary>
    internal IEnumerable<IFighter> FindAll(IEnumerable<short>? indexes) => (indexes ?? []).Select(Host.Find).OfType<IFighter>();

    /// <summary>
    /// Those who match and are neither dead nor downed, as a list of their own: the messages sent about them may change who is on
    /// the map.
    /// </summary>
    internal List<IFighter> Living(Func<IFighter, bool> match) =>
        [.. Host.Fighters.Where(fighter => !fighter.IsDead && fighter.State != eBehaviourState.Groggy && match(fighter))];

    internal List<IFighter> EnemiesWithin(IFighter of, Vector2 centre, float radius) =>
        Living(other => other.IsEnemyOf(of) && other.IsWithin(centre, radius));

    internal List<IFighter> EnemiesTouching(IFighter of, Vector2 centre, float radius) =>
        Living(other => other.IsEnemyOf(of) && other.Touches(centre, radius));

    internal List<IFighter> TeamWithin(IFighter of, Vector2 centre, float radius) =>
        Living(other => !other.IsEnemyOf(of) && other.IsWithin(centre, radius));

    internal bool IsInvincible(IFighter fighter) => fighter.IsImmortal || Host.IsUntouchable(fighter);

    /// <summary>
    /// The hit points that a fighter really ends with. Screens show whole ones, so whoever has less than 1 left falls, and the battle
    /// has its say on a lethal blow.
    /// </summary>
    public float Leave(IFighter fighter, float hitPoint) =>
        hitPoint >= 1 ? hitPoint : Host.OnLethalBlow(fighter, Math.Min(hitPoint, 0));
}

/// <summary>What the rules remember of one fighter between requests.</summary>
sealed class FighterMemory
{
    /// <summary>Whom the present attack has struck, and with which hit. Null until an attack has been announced.</summary>
    public HashSet<HitReferenceCheck>? SettledHits { get; set; }

    /// <summary>The shock that it carries has gone off in the present attack.</summary>
    public bool IsElecticDamageCheckSingleServer { get; set; }

    public int GreatHammerStep { get; set; }
    public Timeline.Run? SkillRun { get; set; }
    public Timeline.Run? HealRun { get; set; }
    public float SecondsToHeal { get; set; }
    public float SecondsToHide { get; set; }
}

/// <summary>A target that an attack has struck with one of its hits.</summary>
readonly record struct HitReferenceCheck(short Target, int HitReference);

/// <summary>The objects of one kind that skills and items have put on the map, under one running index.</summary>
public sealed class SpawnedObjects<T>(Func<T, DateTime> expiryOf) where T : ZoneObject
{
    // A bomb strikes as it expires, and the report of that comes a little later.
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    readonly Dictionary<short, T> objects = [];
    short lastIndex;

    /// <summary>Also those that expired within the last second.</summary>
    public IReadOnlyCollection<T> All => objects.Values;

    public T? Find(short index) => objects.GetValueOrDefault(index);

    public void Remove(short index) => objects.Remove(index);

    internal T Add(Func<short, T> make)
    {
        lastIndex = (short)(lastIndex % (short.MaxValue - 1) + 1);
        return objects[lastIndex] = make(lastIndex);
    }

    internal void Prune(DateTime now)
    {
        foreach (var (index, spawned) in objects)
        {
            if (expiryOf(spawned) + Grace < now)
                objects.Remove(index);
        }
    }
}
