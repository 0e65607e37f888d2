/*
 * Checks a hero's buffs and stacks: how they begin, last, get used up and change the hero's
 * statistics. Tests write the numbers they need into the condition rows of their own Ring, add
 * buffs through Book or Afflict, and let Pass move the clock and update the buffs. What depends on
 * time or on hit points is therefore seen only after a Pass.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared.Tests;

public sealed class BuffTests
{
    readonly Ring ring = new();

    BuffBook Book => ring.Hero.Buffs;
    ConditionEffect Burn => Row(eConditionType.Burn);

    /// <summary>
    /// Each slow is a factor: 0.5 * 0.5 = 0.25 of the speed of 4. Armour with a value above zero
    /// puts its own in place of the chill's, 0.75 * 0.5 = 0.375, and leaves the other slow alone.
    /// </summary>
    [Theory]
    [InlineData(0, 0.25f)]
    [InlineData(0.75f, 0.375f)]
    public void SlowsMultiplyAndArmourMaySetTheChill(float chilledSpeed, float factor)
    {
        Row(eConditionType.Frostbite).Variable1 = Row(eConditionType.WideSlow).Variable1 = 0.5f;
        Ring.Give(ring.Hero, (ref stats) => (stats.SpeedCombat, stats.FrostbiteFixMoveSpeedSub) = (4, chilledSpeed));

        ring.Afflict(ring.Hero, eConditionType.Frostbite);
        ring.Afflict(ring.Hero, eConditionType.WideSlow);

        Assert.Equal(4 * factor, ring.Hero.Hero!.Current.SpeedCombat);
    }

    [Fact]
    public void ABuffGivenAgainIsProlongedAndItsStateComesAndGoesOnce()
    {
        Burn.DurationTime = 2;
        Book.Add(Burn.Id);
        Assert.True(Book.Stat.IsNewAddAbnormal(eAbnormal.Burn));

        ring.Pass(1);
        Book.Add(Burn.Id);
        ring.Pass(1.5f);
        // Given again at second 1, the buff ends at 3 and not at 2. At 2.5 it has used 1.5 of its
        // 2 seconds, which is 0.75, and its state no longer counts as new.
        Assert.Equal((0.75f, false), (Book.Buffs.Single().FillAmount, Book.Stat.IsNewAddAbnormal(eAbnormal.Burn)));

        ring.Pass(0.6f);
        Assert.Empty(Book.Buffs);
        Assert.True(Book.Stat.IsNewRemoveAbnormal(eAbnormal.Burn));
    }

    [Theory]
    [InlineData(eConditionType.Cloaking, eBuffUpdateAction.Attack, 0)]
    [InlineData(eConditionType.Cloaking, eBuffUpdateAction.AttackSuccess, 2)]
    [InlineData(eConditionType.DefenceDamage, eBuffUpdateAction.Damage, 1)]
    [InlineData(eConditionType.DefenceDamage, eBuffUpdateAction.Attack, 2)]
    [InlineData(eConditionType.AttackPower, eBuffUpdateAction.AttackSuccess, 1)]
    [InlineData(eConditionType.HalberdLegendSkillTransform, eBuffUpdateAction.HalberdLegendSkillShieldDamage, 1)]
    public void ActionsUseOrEndTheBuffsThatTheyBearOn(eConditionType type, eBuffUpdateAction action, int usesLeft)
    {
        Row(type).DurationCount = 2;
        ring.Afflict(ring.Hero, type);

        Book.Spend(action);

        // A buff that has ended is gone from the list and adds nothing, so 0 means ended, 1 means
        // one use spent and 2 means untouched.
        Assert.Equal(usesLeft, Book.Buffs.Sum(buff => buff.Count));
    }

    [Theory]
    [InlineData(703)]
    [InlineData(803)]
    public void ABlessingThatChargesTheSkillIsGoodForOneUse(int blessing)
    {
        Book.ReplaceRelicBuffs([Buff.Fresh(ring.Tables.ConditionEffect.GetData(blessing)!, ring.Now)]);
        ring.Afflict(ring.Hero, eConditionType.AttackPower);

        // Another buff was added after the blessing, and the charge must still come to exactly one
        // use.
        Assert.Equal(ring.Hero.Hero!.Gear!.SpecialSkillChargeTime, ring.Hero.ChargeTime);
    }

    [Fact]
    public void ACleansingTakesTheEvilBuffsAndTheStacksAndThenItself()
    {
        ring.Afflict(ring.Hero, eConditionType.AttackPower);
        Book.Add(Burn.Id);
        Book.SetStack(Burn, 2);

        ring.Afflict(ring.Hero, eConditionType.RemoveEvilSideBuff);

        // Single also proves that the burn and the cleansing buff itself are gone.
        Assert.Equal(eConditionType.AttackPower, Book.Buffs.Single().ConditionType);
        Assert.Empty(Book.Stacks);
    }

    [Fact]
    public void StacksSurviveASnapshotAndLapseWithoutHits()
    {
        Book.RestoreStacks(new() { [(byte)eConditionType.Burn] = new GearBuffStackInfo { Cnt = 3, DoTime = ring.Now } });
        // Waits for exactly the time allowed: the stacks still count at the limit and lapse only
        // beyond it.
        ring.Pass(ring.Tables.Factors.WaittimeConditionStackInitialization);
        Assert.Equal(3, Book.StackCount(Burn));

        ring.Pass(0.1f);
        Assert.Equal(0, Book.StackCount(Burn));
    }

    [Fact]
    public void TheBuffOfLowHitPointsFollowsThem()
    {
        Ring.Give(ring.Hero, (ref stats) => stats.MinHpAttackRate = 0.2f);
        // The limit itself still counts as low; a single hit point more ends the buff at the next
        // update.
        ring.Hero.HitPoint = ring.Tables.Factors.ArmorAbilityType25HpCondition;
        ring.Pass(1);
        Assert.Single(Book.PersonalBuffs);

        ring.Hero.HitPoint++;
        ring.Pass(0.1f);
        Assert.False(ring.Hero.Has(eAbnormal.MinHpAttackDamageRate));
    }

    /// <summary>
    /// The relief is taken off the burn: 14 - 4 = 10 hit points lost. A relief of 20 leaves no
    /// damage at all, rather than a gain of 6.
    /// </summary>
    [Theory]
    [InlineData(4, 490)]
    [InlineData(20, 500)]
    public void ArmourEasesABurnButNeverMakesItHeal(float relief, float left)
    {
        (Burn.Variable2, ring.Hero.HitPoint) = (14, 500);
        Ring.Give(ring.Hero, (ref stats) => stats.BurningDamageSub = relief);
        Book.Add(Burn.Id);

        ring.Rules.Health.Burn(ring.Hero);

        Assert.Equal(left, ring.Hero.HitPoint);
    }

    /// <summary>
    /// The tests rely on getting the very row that the rules read, so that writing to it changes
    /// the rule.
    /// </summary>
    ConditionEffect Row(eConditionType type) => ring.Tables.ConditionEffect.GetData(type)!;
}
