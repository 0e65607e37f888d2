using Staging;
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
        for (var frame = 0; frame < 60; frame++)
        {
            Frames();
            Assert.InRange(camera.Fov, resting, widened);
        }

        Assert.Equal(resting, camera.Fov);
    }

    [Fact]
    public void AShakeMovesTheCameraAndLeavesItWhereItWas()
    {
        new StagedBattle().Start(Fighter(1));
        var lens = Camera.Main!.Node;
        var resting = lens.WorldPosition;
        HeroCameraController.Current!.HitCameraShake(HitCameraShake.eType.Defender_Critical);
        Frames(2);
        Assert.False(Maths.Same(resting, lens.WorldPosition));

        Seconds(1);
        Assert.True(Maths.Same(resting, lens.WorldPosition));
    }

    [Fact]
    public void APooledEffectStandsOnTheGroundAndForgetsItsLastDuration()
    {
        MountContent(("Prefabs/Effect/Game/Common/Fx_Obstacle_Hit.prefab", "node Fx_Obstacle_Hit +EffectSystem duration=0.5"));
        new StagedBattle().Start(Fighter(1));
        var pool = GameResourcePool.Instance;
        var ends = 0;

        var first = pool.Effect(new Vector3(3, 2, 5), eGame_CommonEffect.Fx_Obstacle_Hit, duration: 2, onComplete: () => ends++)!;
        Assert.Equal(new Vector3(3, 0, 5), first.Node.WorldPosition);
        Seconds(1.9);
        Assert.Equal(0, ends);

        Seconds(0.2);
        Assert.Same(first, pool.Effect(Vector3.Zero, eGame_CommonEffect.Fx_Obstacle_Hit));
        Seconds(0.6);
        Assert.Equal((false, 1), (first.Node.Active, ends));
        Assert.Null(pool.Effect(Vector3.Zero, eGame_TeamMatchEffect.Fx_HealArea));
    }

    [Fact]
    public void AQuietBattleMakesNoGarbage()
    {
        new StagedBattle { Sent = null }.Start([.. Enumerable.Range(1, 12).Select(index => Fighter(index, x: index - 6, z: index % 3 * 2))]);
        Seconds(3);

        Assert.Equal(0, Garbage(() => Seconds(1)));
    }
}
