global using BattleHero = Brimzel.Character.Hero;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>
/// A network battle without a map and without a server: the test places the heroes, reads what is sent and gives the verdicts.
/// </summary>
[Trait(Lane.Name, Lane.Fights)]
public abstract class RingTest : GameTest, IBattleLine
{
    protected const int LongSword = 10820;

    protected RingTest()
    {
        StagedBattle.Boot();
        new Node("camera").Add<Camera>();
        BattleNetManager.Instance.Line = this;
        new Node("pools").Add<GameResourcePool>();
        new Node("scene").Add<GameSceneManager>().BattleStart(GameConfig.NowTime);
    }

    public bool IsSendable => true;

    protected List<Protocol> Sent { get; } = [];

    protected static FactorREF Factors => FactorREFData.Instance.data;

    public void Send(Protocol protocol) => Sent.Add(Codec.Copy(protocol));

    /// <summary>The player's hero, at rest at the origin and facing +z.</summary>
    protected static BattleHero Me(int weapon = LongSword) => Enter(StagedBattle.Fighter(1, weapon: weapon));

    /// <summary>Another player's hero, facing -z.</summary>
    protected static BattleHero Other(float x, float z, short index = 2, sbyte team = 2, int weapon = LongSword) =>
        Enter(StagedBattle.Fighter(index, x, z, yaw: 180, weapon, team));

    /// <summary>The hit of the first row with that effect.</summary>
    protected static HitReference HitWith(eDamageEffect effect) =>
        HitReferenceData.Instance.Rows.First(row => row.DamageEffectIndex == (int)effect);

    protected static void Judge(
        BattleHero target, BattleHero attacker, eAttackResultType result, eDamageEffect effect = eDamageEffect.Hit, float damage = 10,
        float stamina = 50) =>
        target.SetDamage(
            result, target.HitPoint - damage, damage, 50, stamina, attacker, 0, 0, eAttackNum.Attack1, eAttackCritical.None, false,
            HitWith(effect).Id);

    protected static void Buff(BattleHero hero, eConditionType type) =>
        hero.BuffMgr.AddBuff(ConditionEffectData.Instance.Rows.First(row => row.ConditionType == (int)type).Id);

    protected static void AssertNear(Vector3 expected, Vector3 actual, float within = 0.05f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"{actual} is not at {expected}");

    /// <summary>Waits until the hero stands still in one of its two stances, and checks that nothing is left over.</summary>
    protected static void AssertComesToRest(BattleHero hero)
    {
        Until(() => hero.behaviourState == eBehaviourState.Idle && hero.animationController.animator.State.EndsWith("Moving"), 8);
        Assert.True(hero.IsCanAction);
        Assert.DoesNotContain(hero.Node.All<BaseTrigger>(), trigger => trigger.IsEnable);
        Assert.DoesNotContain(hero.Node.All<SlashArc>(), arc => arc.Armed);
    }

    static BattleHero Enter(HeroInfo record)
    {
        var hero = HeroManager.Instance.CreateHero(record.PlayerId, new Brimzel.Character.HeroInfo(record), record.SyncInfo);
        Frames();
        hero.MoveController.SetForcePosition(record.SyncInfo);
        hero.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
        hero.SetFindTargetView(hero.IsMe);
        Frames(10);
        return hero;
    }
}
