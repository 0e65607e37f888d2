/*
 * Checks what can be seen on a map and from where: bushes, fog, a watching camera, roofs, effects
 * and footprints. Some tests use a real map through StagedBattle and others a small staged place,
 * ObjectYard or RoofedHall. Being hidden by a roof is a matter of the node's layer, not of its
 * being active, so those tests compare layers.
 */
using Brimzel.Map;
using static Staging.ObjectYard;

namespace Client.Tests;

public sealed class MapSightTests : GameTest
{
    [Fact]
    public void AHeroHidesInABushOfARealMapUntilHeLeavesIt()
    {
        var battle = new StagedBattle { Map = 1 }.Start(StagedBattle.Fighter(1));
        var bush = Find<Bush>();
        battle.Me.MoveController.SetForcePosition(bush.Node.WorldPosition.X, bush.Node.WorldPosition.Z, 0);
        Seconds(0.2);
        Assert.Equal((true, bush.bushId), (battle.Me.IsInBush, battle.Me.InBushID));

        // The origin of this map lies outside the bush, so the hero has left it for certain.
        battle.Me.MoveController.SetForcePosition(0, 0, 0);
        Seconds(0.2);
        Assert.False(battle.Me.IsInBush);
    }

    [Fact]
    public void TheMapsFogSwitchesTheShadeOutsideTheHerosSight()
    {
        var shade = new ObjectYard().Battle.Me.fovMesh.Node.Get<Renderer>()!;
        // Off comes first and on second, so the shade is seen to follow the switch in both
        // directions.
        foreach (var isFoggy in (bool[])[false, true])
        {
            GameSceneManager.Instance.SetActiveFogVision(isFoggy);
            Frames();
            Assert.Equal(isFoggy, shade.Enabled);
        }
    }

    [Fact]
    public void AWatcherFollowsTheFirstComerAloneAndKeepsItsLastLook()
    {
        var yard = new ObjectYard();
        var eye = Find<CCTV>();
        // The bone's forward axis points away from where the eye looks, so it is turned round
        // before the yaw is taken.
        float LookYaw() => Maths.YawOf(-eye.cameraBone.Forward);

        yard.StandAt(new Vector3(8, 0, 0));
        // The hero comes first, 3 to the east, which is a yaw of 90. The bot added next stands 2
        // to the west, so turning to the nearer one would give a different yaw.
        yard.StandAt(eye.Node.WorldPosition.Flat() + new Vector3(3, 0, 0));
        yard.AddBot(eye.Node.WorldPosition.X - 2, eye.Node.WorldPosition.Z);
        Seconds(0.5);
        Assert.Equal(90, LookYaw(), 1f);

        yard.StandAt(new Vector3(8, 0, 0));
        Seconds(0.5);
        // With the hero gone the eye neither turns to the bot nor goes back to a resting pose.
        Assert.Equal(90, LookYaw(), 1f);
    }

    [Fact]
    public void AChestInAHallIsSeenOnlyFromWithinWhereTheRoofIsGone()
    {
        var hall = new RoofedHall();

        hall.StandAt(RoofedHall.BehindItsWall);
        Assert.Equal((int)eLayer.HiddenObject, hall.Chest.mainMaterialConvert.Node.Layer);

        hall.StandAt(RoofedHall.Inside);
        Assert.NotEqual((int)eLayer.HiddenObject, hall.Chest.mainMaterialConvert.Node.Layer);
        Assert.False(hall.Roof.Active);

        hall.StandAt(RoofedHall.Beside);
        Assert.True(hall.Roof.Active);
    }

    [Fact]
    public void UnderRoofsAnEffectIsSeenWithTheThingItPlaysOn()
    {
        var hall = new RoofedHall();
        foreach (var (place, isSeen) in new[] { (RoofedHall.Inside, true), (RoofedHall.BehindItsWall, false) })
        {
            hall.StandAt(place);
            var burst = GameResourcePool.Instance.ShowMapObjectEffect(eGame_MapObjectEffect.Fx_OrbDeviceExecution, hall.Chest.Node)!;
            Seconds(0.3);
            // The effect plays in both places; outside, only its layer hides it, just like the
            // chest it plays on.
            Assert.Equal((true, isSeen), (burst.Node.Shown, burst.Node.Layer != (int)eLayer.HiddenObject));
        }
    }

    /// <summary>
    /// 700 and 699 pin the edge of the first step: at 700 a print still lasts 3 seconds, one point
    /// less makes it 5.
    /// </summary>
    [Theory]
    [InlineData(700, 3)]
    [InlineData(699, 5)]
    [InlineData(1, 8)]
    public void FootprintsLastLongerTheWorseAHeroIsHurt(float hitPoints, float seconds)
    {
        var hero = new ObjectYard().Battle.Me;
        // Set before the print is made, as the lasting time depends on the health at that moment.
        hero.SyncInfo.HitPoint = hitPoints;
        GameResourcePool.Instance.PrintFootMark(hero);
        var print = Find<FootMark>();
        Seconds(seconds - 0.1);
        Assert.True(print.Node.Active);
        Seconds(0.2);
        Assert.False(print.Node.Active);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(0, false)]
    public void OnWaterAHeroLeavesARingInPlaceOfAPrint(float eastAndNorth, bool isWet)
    {
        var hero = new StagedBattle { Map = CrowdedBattle.Temple }.Start(StagedBattle.Fighter(1, eastAndNorth, eastAndNorth)).Me;
        GameResourcePool.Instance.PrintFootMark(hero);
        var print = Find<FootMark>();
        // The two kinds exclude each other: a ring without marks on the water, all the marks
        // without a ring on dry ground.
        Assert.Equal((isWet, !isWet), (print.ring.Node.Shown, print.marks.All(mark => mark.Node.Shown)));
    }
}
