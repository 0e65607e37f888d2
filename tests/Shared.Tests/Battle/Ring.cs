/*
 * Runs the real battle rules for the tests, being their clock, their source of chance and their
 * receiver of messages all at once. A test prepares fighters with AddHero, AddMonster, Give,
 * Afflict and Enter, acts through Strike or the Rules, and lets time go by with Pass. Each message
 * the rules deliver is recorded in Sent and then applied by the ledger, so a test can check both
 * the messages and the fighters.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared.Tests;

/// <summary>
/// A battle without a scene: two heroes face each other two metres apart, with round numbers and no luck but what a test hands
/// in.
/// </summary>
sealed class Ring : TimeProvider, IBattleHost
{
    public const int Sword = 10110;
    public const int HitId = 1;

    /// <summary>Changes some of a hero's statistics.</summary>
    public delegate void Change(ref HeroStats stats);

    readonly List<Fighter> fighters = [];
    readonly FighterLedger ledger;

    public Ring(int weapon = Sword)
    {
        // A set of its own, so that a test may change rows.
        Tables = ServerTables.Load(RealTables.Read);
        Tables.HitReference.Clear();
        // The adjustable hit goes in together with the real ones, so other hit ids are still
        // found.
        Tables.HitReference.SetData(Codec.Encode(new List<HitReference>([Hit, .. RealTables.Full.HitReference.Rows])));
        // Fetched back because encoding passes on only the values: a change to the object made in
        // the initializer would not reach the rules.
        Hit = Tables.HitReference.GetData(HitId)!;

        // Looks the fighter up at each call, so those added later are found too.
        ledger = new FighterLedger(Tables, index => fighters.Find(fighter => fighter.Index == index));
        Rules = new BattleRules(Tables, this);
        Hero = AddHero(team: 0, Vector2.Zero, weapon);
        Foe = AddHero(team: 1, new Vector2(0, 2));
        Foe.Yaw = 180;
    }

    public DesignTables Tables { get; }
    public BattleRules Rules { get; }
    public Fighter Hero { get; }
    public Fighter Foe { get; }
    /// <summary>
    /// With DamageVariable 1 and a hero's CalcDamage of 100, a plain blow deals 100.
    /// </summary>
    public HitReference Hit { get; } =
        new() { Id = HitId, DamageVariable = 1, StaminaDamage = 30, FeverPointAttack = 10, CanGuard = 1, CanParrying = 1 };
    public List<Protocol> Sent { get; } = [];
    public Dice Dice { get; } = new();
    /// <summary>
    /// The UTC kind matters: GetUtcNow turns this into an offset, and a time of unspecified kind
    /// would be taken as local.
    /// </summary>
    public DateTime Now { get; private set; } = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    public bool HasEndlessCharge { get; set; }

    public IEnumerable<string> SentNames => Sent.Select(message => message.GetType().Name);

    Random IBattleHost.Random => Dice;
    IEnumerable<IFighter> IBattleHost.Fighters => fighters;

    public override DateTimeOffset GetUtcNow() => Now;

    public IFighter? Find(short index) => fighters.Find(fighter => fighter.Index == index);

    public void Deliver(Protocol message)
    {
        Sent.Add(message);
        ledger.Apply(message);
    }

    /// <summary>
    /// Indexes count from 1, so Hero is 1, Foe is 2 and the next hero 3; tests write these numbers
    /// out. Abilities and statistics from the loadout are replaced, so that only the round numbers
    /// count.
    /// </summary>
    public Fighter AddHero(sbyte team, Vector2 place, int weapon = Sword)
    {
        var loadout = new Loadout(1) { Weapon = new WornItem(weapon, 1) };
        var hero = new Fighter(Tables, this, (short)(fighters.Count + 1), team, loadout) { Place = place };
        (hero.HitPoint, hero.Stamina) = (1000, 100);

        hero.Hero!.Abilities.Clear();
        hero.Hero.Original = new() { HitPointMax = 1000, StaminaMax = 100, CalcDamage = 100, WeightDamageAlteration = 1 };
        hero.Hero.Update();
        fighters.Add(hero);
        return hero;
    }

    public Fighter AddMonster(Vector2 place)
    {
        var row = new Character { HitPoint = 150, AttackDamage = 40, Bodysize = 1 };
        // Starts at 1000 to keep clear of the heroes' indexes.
        fighters.Add(new Fighter(Tables, this, (short)(1000 + fighters.Count), row) { Place = place, Yaw = 180 });
        return fighters[^1];
    }

    /// <summary>
    /// Changes add up over several calls. The reference lets the change land in Original itself,
    /// and Update then carries it into the values in force.
    /// </summary>
    public static void Give(Fighter hero, Change change)
    {
        change(ref hero.Hero!.Original);
        hero.Hero.Update();
    }

    /// <summary>Puts the game's first buff of that type on the fighter.</summary>
    public void Afflict(Fighter fighter, eConditionType type) => fighter.Buffs.Add(Tables.ConditionEffect.GetData(type)!.Id);

    public void Enter(Fighter fighter, eBehaviourState state)
    {
        fighter.Enter(state);
        // The rules must hear of the state as well as the fighter, for they keep track of whom the
        // current attack has hit.
        Rules.Attacks.Enter(new() { CharacterIndex = fighter.Index, SyncInfoBState = new() { BehaviourState = (short)state } });
    }

    public AttackDamageA Strike(Fighter attacker, params Fighter[] targets)
    {
        Rules.Attacks.Settle(new AttackDamageQ
        {
            AttackIndex = attacker.Index,
            AttackNum = eAttackNum.Attack1,
            HitReferenceId = HitId,
            TargetIndexs = [.. targets.Select(target => target.Index)],
        });
        return Last<AttackDamageA>();
    }

    /// <summary>
    /// Throws if no such message was sent; otherwise it may be one from an earlier action, unless
    /// Sent was cleared in between.
    /// </summary>
    public T Last<T>() => Sent.OfType<T>().Last();

    /// <summary>
    /// Runs whole steps, so seconds should be a multiple of step: 1.5 at 0.1 gives 15. Each step
    /// moves the clock first, then the buffs, then the rules, so the rules see buffs that are up to
    /// date.
    /// </summary>
    public void Pass(float seconds, float step = 0.1f)
    {
        for (var steps = (int)MathF.Round(seconds / step); steps > 0; steps--)
        {
            Now = Now.AddMilliseconds(Math.Round(step * 1000));
            fighters.ForEach(fighter => fighter.Buffs.Update());
            Rules.Step(step);
        }
    }
}

/// <summary>Always draws the same fraction, and counts how often it was asked.</summary>
sealed class Dice : Random
{
    /// <summary>
    /// Must stay below 1, or Next would return maxValue itself. The high default makes any chance
    /// below 0.99 fail.
    /// </summary>
    public float Fraction { get; set; } = 0.99f;
    public int Draws { get; private set; }

    public override float NextSingle()
    {
        Draws++;
        return Fraction;
    }

    /// <summary>
    /// Goes through NextSingle so that it is counted too; 0.99 of 10 gives 9, the last choice.
    /// </summary>
    public override int Next(int maxValue) => (int)(NextSingle() * maxValue);
}
