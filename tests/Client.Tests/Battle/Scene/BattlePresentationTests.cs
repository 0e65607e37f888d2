/*
 * Checks what a player sees and hears of a battle: the width of the view, camera shakes, sounds,
 * and effects with their pooling, besides the memory a quiet battle uses. The tests read a value
 * at rest, set something off, step the game on with Frames or Seconds and compare. The resting
 * value must therefore be read before the trigger and after anything from the start has died down.
 * Judge gives a hero the verdict on a blow without a server, and FlamesOn finds the burn effect a
 * hero is wearing.
 */
using Tolvan;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BattlePresentationTests : GameTest
{
    [Fact]
    public void TheViewWidensForAFightAndReturnsWithoutAJump()
    {
        var battle = new StagedBattle().Start(Fighter(1));
        var camera = Camera.Main!;
        var resting = camera.Fov;
        battle.Me.Stance = eStance.CombatStance;
        Seconds(1);
        var widened = camera.Fov;
        Assert.True(widened > resting);

        battle.Me.Stance = eStance.NormalStance;
        // Checking each of the 60 frames catches a jump or an overshoot that a look at the end
        // would miss. The last assert then wants the exact resting value, so the return may not
        // stop just short of it.
        for (var frame = 0; frame < 60; frame++)
        {
            Frames();
            Assert.InRange(camera.Fov, resting, widened);
        }

        Assert.Equal(resting, camera.Fov);
    }

    [Fact]
    public void InAWideWindowAFightDoesNotNarrowTheView()
    {
        // A window of about 2.39 to 1. The range below begins at the resting value, so the stance
        // may leave the view alone or widen it by up to 5, but not narrow it.
        Screen.SetSize(1720, 720);
        var battle = new StagedBattle { Match = eBattleMatchType.TeamDeathMatch }.Start(Fighter(1));
        var resting = Camera.Main!.Fov;
        battle.Me.Stance = eStance.CombatStance;
        Seconds(1);
        Assert.InRange(Camera.Main.Fov, resting, resting + 5);
    }

    [Fact]
    public void ARestingViewFitsTheWindowAsSoonAsItsShapeChanges()
    {
        new StagedBattle().Start(Fighter(1));
        var resting = Camera.Main!.Fov;
        Screen.SetSize(960, 720);
        Frames(2);
        // 960 by 720 is 4:3, and 16:9 divided by 4:3 is 4/3, the factor by which the view must
        // grow. Two frames leave no time for a slow glide.
        Assert.Equal(resting * 4 / 3, Camera.Main.Fov, 0.01f);
    }

    [Fact]
    public void AShakeMovesTheCameraAndLeavesItWhereItWas()
    {
        new StagedBattle().Start(Fighter(1));
        // The shake is looked for on the camera's own node, and its place is read before the shake
        // starts.
        var lens = Camera.Main!.Node;
        var resting = lens.WorldPosition;
        HeroCameraController.Current!.HitCameraShake(HitCameraShake.eType.Defender_Critical);
        Frames(2);
        Assert.False(Maths.Same(resting, lens.WorldPosition));

        Seconds(1);
        Assert.True(Maths.Same(resting, lens.WorldPosition));
    }

    [Theory]
    [InlineData(eAttackCritical.None)]
    [InlineData(eAttackCritical.Normal)]
    public void ABlowIsHeardSeenAndFeltWhileTheGameRunsOn(eAttackCritical critical)
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 2, yaw: 180));
        // Lets the sounds and glows of the start die away, since the asserts below need a silent
        // speaker and no rim light.
        Seconds(3);
        var (me, lens) = (battle.Me, Camera.Main!.Node);
        // The effects already in the scene are remembered, so that Except leaves just those that
        // the blow adds.
        var (resting, effectsBefore) = (lens.WorldPosition, Scenes.FindAll<EffectSystem>());
        Assert.False(me.SoundController.Speaker.IsPlaying);
        Assert.Equal(0, Rim());

        Judge(battle, eAttackResultType.AttackSuccess_Hit, stamina: 50, critical);
        Frames(2);

        Assert.True(me.SoundController.Speaker.IsPlaying);
        Assert.Single(Scenes.FindAll<EffectSystem>().Except(effectsBefore));
        Assert.True(Rim() > 0);
        Assert.False(Maths.Same(resting, lens.WorldPosition));
        // Even a critical blow may not slow or stop the game.
        Assert.Equal(1, Time.Scale);

        // Takes the highest value of all the hero's renderers: 0 means that none of them glows,
        // and one glowing part is enough to exceed it.
        float Rim() => me.Node.All<Renderer>().Max(renderer => renderer.GetFloat(ShaderPropertyToID.Instance.Rim_Range));
    }

    [Fact]
    public void AMissilesHitAndAnothersParryAreHeardWhereTheyHappen()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 2, yaw: 180));
        var channel = battle[2].SoundController.Speaker;
        // The sound expected below belongs to a slash, so the hit is chosen by its effect type and
        // not by an id. The data holds the type as a number, hence the cast.
        var cut = HitReferenceData.Instance.Rows.First(row => row.HitEffectType == (int)eHitEffectType.Slash);

        battle[2].SetDamage(eAttackResultType.AttackSuccess_Hit, cut.Id, 100, 10, eHpChangeType.ProjectileHit, 1, 0);
        Assert.Equal(nameof(eSound.Battle2), channel.Current?.Sound.Name);

        // With struck set to 2 the verdict falls on hero 2, so the parry must be heard from his
        // speaker and take the place of the hit played just before.
        Judge(battle, eAttackResultType.Parrying, stamina: 50, struck: 2);
        Assert.Equal(nameof(eSound.parry_success), channel.Current?.Sound.Name);
    }

    [Fact]
    public void BothFeetAreHeardButNoStepCutsABlowShort()
    {
        var me = new StagedBattle().Start(Fighter(1)).Me;
        var channel = me.SoundController.Speaker;
        me.MoveJoyStickHero(0, 1);
        // The two feet have different sounds. Waiting for one and then for the other proves that
        // both are heard in turn.
        Until(() => channel.Current?.Sound.Name == nameof(eSound.Battle7), 2);
        Until(() => channel.Current?.Sound.Name == nameof(eSound.Battle8), 1);

        // The hero is still walking, as the joystick was not let go, so steps fall due while the
        // blow sounds.
        me.PlaySound(eSound.Battle2, volume: 1);
        var blow = channel.Current!;
        // Length divided by pitch is the time the sound really takes. At nine tenths of it the
        // blow must still be playing.
        Seconds(0.9 * blow.Sound.Length / blow.Pitch);
        Assert.True(blow.IsPlaying);
    }

    /// <summary>
    /// A guard with 50 stamina left holds and must not widen the view. With 0 left it is broken and
    /// must, and so must a parry.
    /// </summary>
    [Theory]
    [InlineData(eAttackResultType.Guard, 50, false)]
    [InlineData(eAttackResultType.Guard, 0, true)]
    [InlineData(eAttackResultType.Parrying, 50, true)]
    public void AParryAndABrokenGuardWidenTheView(eAttackResultType result, float stamina, bool widens)
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 2, yaw: 180));
        // Stance and guard are given time to settle first, since a change of stance moves the view
        // as well and would spoil the value taken as before.
        battle.Me.FireChangeStance();
        Seconds(2);
        battle.Me.FireGuardOn();
        Seconds(1);
        var (before, widest) = (Camera.Main!.Fov, 0f);

        Judge(battle, result, stamina);
        // The widening passes again, so the widest view over the 30 frames is kept and not the
        // last one.
        for (var frame = 0; frame < 30; frame++)
        {
            Frames();
            widest = Math.Max(widest, Camera.Main.Fov);
        }

        Assert.Equal(widens, widest > before);
    }

    [Fact]
    public void StolenLifeThatOutlivesItsReceiverFadesUnseen()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 2));
        battle[2].HealEffect(10, eHpChangeType.BloodSuckerHeal, targetIndex: 1);
        Assert.Single(Scenes.FindAll<EffectSystemHommingObject>());

        // Takes the receiver away while the effect is still flying to him. It must end by itself
        // and log no error.
        HeroManager.Instance.ClearAll();
        Seconds(5);

        Assert.Empty(Scenes.FindAll<EffectSystemHommingObject>());
        Assert.Empty(TakeLog(LogLevel.Error));
    }

    [Fact]
    public void APooledEffectStandsOnTheGroundAndForgetsItsLastDuration()
    {
        // Mounts a prefab with a known duration of 0.5, on which the times below rest.
        MountContent(("Prefabs/Effect/Game/Common/Fx_Obstacle_Hit.prefab", "node Fx_Obstacle_Hit +EffectSystem duration=0.5"));
        new StagedBattle().Start(Fighter(1));
        var pool = GameResourcePool.Instance;
        var ends = 0;

        // Asked for at height 2 but expected at height 0, and with a duration of 2 in place of the
        // prefab's own 0.5.
        var first = pool.Effect(new Vector3(3, 2, 5), eGame_CommonEffect.Fx_Obstacle_Hit, duration: 2, onComplete: () => ends++)!;
        Assert.Equal(new Vector3(3, 0, 5), first.Node.WorldPosition);
        Seconds(1.9);
        Assert.Equal(0, ends);

        Seconds(0.2);
        // After 2.1 seconds the effect is back in the pool and is handed out again. It must now
        // last its own 0.5 seconds: were the 2 remembered, it would still be active 0.6 seconds
        // later. The count staying at 1 shows that the old callback is forgotten too.
        Assert.Same(first, pool.Effect(Vector3.Zero, eGame_CommonEffect.Fx_Obstacle_Hit));
        Seconds(0.6);
        Assert.Equal((false, 1), (first.Node.Active, ends));
        Assert.NotNull(pool.Effect(Vector3.Zero, eGame_TeamMatchEffect.Fx_HealArea));
    }

    [Fact]
    public void AQuietBattleMakesNoGarbage()
    {
        // Twelve heroes spread over x from -5 to 6 and z of 0, 2 or 4, so that they do not stand
        // in one spot.
        var heroes = Enumerable.Range(1, 12).Select(index => Fighter(index, x: index - 6, z: index % 3 * 2));
        // Without a list of sent messages the stage itself does not add to the memory being
        // measured.
        new StagedBattle { Sent = null }.Start([.. heroes]);
        // Whatever is set up once at the start is done before the measuring begins.
        Seconds(3);

        Assert.Equal(0, Garbage(() => Seconds(1)));
    }

    /// <summary>The verdict on the first blow that one of the two heroes deals the other, unless told otherwise the player.</summary>
    static void Judge(
        StagedBattle battle, eAttackResultType result, float stamina, eAttackCritical critical = eAttackCritical.None, int struck = 1)
    {
        // 3 - struck turns 1 into 2 and 2 into 1, so struck has to be one of these two.
        var (target, attacker) = (battle[struck], battle[3 - struck]);
        // The hit points passed are those left after the blow, so they must agree with the damage
        // of 10 that follows. The hit itself comes from the attacker's own first attack.
        target.SetDamage(
            result, target.HitPoint - 10, 10, 50, stamina, attacker, 0, 0, eAttackNum.Attack1, critical, false,
            attacker.GetSkillData(eAttackNum.Attack1)!.Hit1);
    }

    [Fact]
    public void ABuffThatOutlastsItsEffectDoesNotStopItOnTheNextCharacter()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 3));
        battle.Me.BuffMgr.AddBuff(GameConfig.BurnConditionID);
        var flames = FlamesOn(battle.Me);

        // Gives the flames back to the pool while the buff on the player goes on, so the buff
        // still remembers an effect that is no longer his.
        battle.Me.EffectPool.DisableAll();
        battle[2].BuffMgr.AddBuff(GameConfig.BurnConditionID);
        // The same flames now hang on hero 2. Ending the player's buff must not put them out.
        Assert.Same(battle[2], flames.Node.Up<BattleHero>());
        battle.Me.BuffMgr.Clear();

        Assert.True(flames.Node.Shown);
    }

    [Fact]
    public void AnEffectThatFirstPlayedOutOfSightIsSeenOnWhoeverIsInSight()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, z: 3));
        battle[2].ForceHiddenLayer();
        battle[2].BuffMgr.AddBuff(GameConfig.BurnConditionID);
        var flames = FlamesOn(battle[2]);
        // The flames take over the hidden layer of the hero they first play on.
        Assert.Equal((int)eLayer.HiddenObject, flames.Node.Layer);

        battle[2].BuffMgr.Clear();
        battle.Me.BuffMgr.AddBuff(GameConfig.BurnConditionID);
        // The pool hands the same object to the visible player. Every particle node below it must
        // have left the hidden layer, not just the topmost one.
        Assert.Same(flames, FlamesOn(battle.Me));
        Assert.DoesNotContain(flames.Node.All<Particles>(), part => part.Node.Layer == (int)eLayer.HiddenObject);
    }

    /// <summary>
    /// Passes over hidden effects, such as those waiting in a pool. Single throws when the hero
    /// wears no burn effect or more than one.
    /// </summary>
    static EffectSystem FlamesOn(BattleHero hero) =>
        hero.Node.All<EffectSystem>(hidden: false).Single(effect => effect.Node.Name.Contains("Burn"));
}
