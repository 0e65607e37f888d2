/*
 * Holds one combatant's values and ties its buffs to its hero statistics. The private constructor
 * wires them together: the hero reads the same BuffStat object that the BuffBook folds into, and
 * every fold comes back through OnRefolded, which updates the hero. Time comes from the injected
 * clock alone, for the guard as for the buffs. A monster has no Hero, so whatever concerns hero
 * statistics falls back to its Row, to 0 or to nothing.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>A hero or monster that is nothing but its values, for a battle without a scene.</summary>
public class Fighter : IFighter, IBuffHolder
{
    readonly TimeProvider clock;
    readonly Skill?[] skills;

    /// <summary>A monster.</summary>
    public Fighter(DesignTables tables, TimeProvider clock, short index, Character row)
        : this(tables, clock, index, row, hero: null)
    {
    }

    /// <summary>A hero with full hit points and stamina, and no charge.</summary>
    public Fighter(DesignTables tables, TimeProvider clock, short index, sbyte team, Loadout loadout)
        : this(tables, clock, index, tables.Character.GetData(loadout.HeroId)!, Dress(tables, loadout))
    {
        Team = team;
        GearLevel = loadout.Weapon?.Level ?? 0;

        // One charge's time multiplied by the number of charges: 20 with 2 charges gives 40.
        // Without gear it is 0, so the cap in OnRefolded lets no charge build up.
        MaxChargeTime = (Hero!.Gear?.SpecialSkillChargeTime ?? 0) * Hero.SkillCharges;
    }

    Fighter(DesignTables tables, TimeProvider clock, short index, Character row, HeroBuild? hero)
    {
        this.clock = clock;
        Index = index;
        Row = row;
        Hero = hero;
        Buffs = new BuffBook(tables, this);
        // Assigned once, because the book refills this object and never replaces it. The book's
        // constructor does not fold, so OnRefolded cannot run before this.
        hero?.BuffStat = Buffs.Stat;
        HitPoint = this.HitPointMax;
        Stamina = hero?.Current.StaminaMax ?? 0;

        tables.SkillSet.MakeSkillSet(hero?.Gear?.SkillSetIndex ?? row.SkillSetIndex, hero is { IsAwakened: true }, out var made);
        skills = made ?? [];
    }

    public short Index { get; }
    public sbyte Team { get; }
    public Character Row { get; }
    public HeroBuild? Hero { get; }
    public BuffBook Buffs { get; }
    public Vector2 Place { get; set; }
    public float Yaw { get; set; }
    public float Radius => Row.Bodysize / 2;
    public eBehaviourState State { get; private set; } = eBehaviourState.Idle;
    public DateTime GuardOnTime { get; private set; }
    public eAttackNum AttackNum { get; private set; }

    /// <summary>Set by the battle, which alone knows what 0 hit points lead to.</summary>
    public bool IsDead { get; set; }

    public float HitPoint { get; set; }
    public float Stamina { get; set; }
    public float ChargeTime { get; set; }
    public float MaxChargeTime { get; }
    public int GearLevel { get; set; }

    DateTime IBuffHolder.Now => clock.GetUtcNow().UtcDateTime;
    HeroStats? IBuffHolder.HeroStats => Hero?.Current;

    /// <summary>
    /// Attacks count from 1 and the array from 0. Attack 0 asks for index -1, which gives null, as
    /// does a number past the end.
    /// </summary>
    public Skill? SkillOf(eAttackNum attack) => skills.ElementAtOrDefault((int)attack - 1);

    public void Enter(eBehaviourState state)
    {
        State = state;
        if (state == eBehaviourState.GuardOn)
            GuardOnTime = clock.GetUtcNow().UtcDateTime;

        // Skills are remembered too, and the number stays after the state is left; only attacks
        // use up buffs below.
        if (state.IsAttackOrSkill)
            AttackNum = state.Attack;

        if (state.IsAttack)
            Buffs.Spend(eBuffUpdateAction.Attack);
    }

    /// <summary>The hit points, stamina and fever that the battle has added to the maxima and the gauge are kept.</summary>
    public void Rebuild()
    {
        if (Hero is not { Loadout: { Weapon: { } weapon } loadout } hero)
            return;

        // Read before Wear, which builds the values anew, and written back before Update derives
        // the current ones from them.
        var (hitPointMax, staminaMax, fever) = (hero.Original.HitPointMax, hero.Original.StaminaMax, hero.Original.FeverPoint);
        hero.Wear(loadout with { Weapon = weapon with { Level = GearLevel } });
        hero.SetHitPointMax(hitPointMax);
        hero.SetStaminaMax(staminaMax);
        hero.SetFeverPoint(fever);
        hero.Update();
    }

    void IBuffHolder.OnRefolded()
    {
        Hero?.Update();
        // Holds only in the fold where the state first appears, so later folds with the buff still
        // live add no further charge. With 20 per charge and a maximum of 40, 15 becomes 35 and 30
        // becomes 40.
        if (Buffs.Stat.IsNewAddAbnormal(eAbnormal.FillSpecialSkill))
            ChargeTime = Math.Min(ChargeTime + (Hero?.Gear?.SpecialSkillChargeTime ?? 0), MaxChargeTime);
    }

    static HeroBuild Dress(DesignTables tables, Loadout loadout)
    {
        var hero = new HeroBuild(tables);
        hero.Wear(loadout);
        hero.Update();
        return hero;
    }
}
