using static Staging.StagedBattle;

namespace Client.Tests;

/// <summary>The player and one opponent ahead of him on the practice ground, with the local server as their judge.</summary>
[Trait(Lane.Name, Lane.Fights)]
public abstract class SparringTest : GameTest
{
    protected StagedBattle Battle { get; private set; } = null!;

    protected BattleHero Me => Battle.Me;
    protected BattleHero Foe => Battle[2];

    protected static float Lost(BattleHero hero) => hero.Stat.HitPointMax - hero.HitPoint;

    protected static void Place(BattleHero hero, float x, float z, float yaw = 0) => hero.MoveController.SetForcePosition(x, z, yaw);

    /// <summary>Charges the skill, and uses it so many metres straight ahead.</summary>
    protected static void UseSkill(BattleHero hero, float ahead)
    {
        var skill = hero.SpecialSkill!;
        skill.Cancel();
        skill.ChargeTime = skill.MaxChargeTime;

        var target = hero.Node.WorldPosition + hero.Node.Forward * (skill.GetCurrentSkillData().GuideUiPointerType > 0 ? ahead : 0);
        hero.FireSpecialSkillForAI(target.X, target.Z, hero.Node.Yaw);
    }

    protected static void Draw(BattleHero hero)
    {
        hero.FireChangeStance();
        Until(() => hero.IsCanAction);
    }

    /// <summary>Waits until the hero stands still, and checks that nothing of what it did is left over.</summary>
    protected static void AssertComesToRest(BattleHero hero, string after)
    {
        var animator = hero.animationController.animator;
        bool Rests() => hero.behaviourState == eBehaviourState.Idle && animator.State.EndsWith("Moving");
        for (var frame = 0; frame < 600 && !(Rests() && hero.SpecialSkill is not { IsProcessing: true }); frame++)
            Frames();

        Assert.True(Rests() && hero.IsCanAction, $"{after}: left in {hero.behaviourState}, playing {animator.State}");
        Assert.False(hero.Node.All<BaseTrigger>().Any(trigger => trigger.IsEnable), $"{after}: left armed");
        Assert.False(hero.Node.All<SlashArc>().Any(arc => arc.Armed), $"{after}: left drawing an arc");
        Assert.False(hero.IsSpecialSkillMove || hero.IsIgnorePhysicsState, $"{after}: left steering or passing through others");
        Assert.False(hero.SpecialSkill is { IsProcessing: true } or { IsSpecialSkillIgnoreHitEffect: true }, $"{after}: in use");
        Assert.True(hero.marking.shadowMark!.Active, $"{after}: left without its shadow");
    }

    protected void Start(
        int weapon = GameConfig.DefaultWeaponId, float foeAhead = 2, int foeWeapon = GameConfig.DefaultWeaponId,
        eEquipmentAwakening grade = eEquipmentAwakening.None)
    {
        var player = Fighter(1, weapon: weapon);
        player.EquipInfos![0].Awakening = (byte)grade;

        // A mission has no monsters of its own, and its player can fall.
        Battle = new StagedBattle { Mode = eGameMode.OpeningMission }.Start(player, Fighter(2, weapon: foeWeapon, isBot: true));
        Foe.ControlHeroIndex = Me.Index;
        Place(Foe, 0, foeAhead, yaw: 180);
        Foe.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
        Frames(10);
    }
}
