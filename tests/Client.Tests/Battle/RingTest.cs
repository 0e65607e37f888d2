global using BattleHero = Brimzel.Character.Hero;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>
/// A network battle without a map and without a server: the test places the heroes, reads what is sent and gives the verdicts.
/// </summary>
public abstract class RingTest : GameTest, IBattleLine
{
    protected const int LongSword = 10820;

    protected RingTest()
    {
        StartUp.Initialize();
        DesignDataManager.LoadAtOnce();
        new Node("game").Add<GameManager>();
        var scene = new Node("scene");
        if (!HeroManager.IsLive())
            scene.Add<HeroManager>();

        if (!BattleNetManager.IsLive())
            scene.Add<BattleNetManager>();

        new Node("camera").Add<Camera>();
        BattleNetManager.Instance.Line = this;
        scene.Add<GameSceneManager>().BattleStart(GameConfig.NowTime);
    }

    public bool IsSendable => true;

    protected List<Protocol> Sent { get; } = [];

    protected static FactorREF Factors => FactorREFData.Instance.data;

    public void Send(Protocol protocol) => Sent.Add(Codec.Copy(protocol));

    /// <summary>The player's hero, at rest at the origin and facing +z.</summary>
    protected static BattleHero Me(int weapon = LongSword) => Enter(ModelCenter.Player.PlayerId, 1, 1, weapon, 0, 0);

    /// <summary>Another player's hero, facing -z.</summary>
    protected static BattleHero Other(float x, float z, short index = 2, sbyte team = 2, int weapon = LongSword) =>
        Enter(1000 + index, index, team, weapon, x, z);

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

    static BattleHero Enter(long player, short index, sbyte team, int weapon, float x, float z)
    {
        var place = new SyncInfoHero { PosX = x, PosZ = z, AngleY = index == 1 ? 0 : 180 };
        var info = new Brimzel.Character.HeroInfo(new Tolvan.HeroInfo
        {
            PlayerId = player,
            HeroIndex = index,
            Team = team,
            HeroId = 1 + index % 2,
            SyncInfo = place,
            EquipInfos = [.. new[] { weapon, 20121, 20122, 20123 }.Select(id => new EquipSimpleInfo { Id = id, Lv = 1 })],
        });
        info.FillVitals();

        var hero = HeroManager.Instance.CreateHero(player, info, place);
        Frames();
        hero.MoveController.SetForcePosition(place);
        hero.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
        hero.SetFindTargetView(hero.IsMe);
        Frames(10);
        return hero;
    }
}
