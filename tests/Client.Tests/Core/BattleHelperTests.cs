/*
 * Checks what jumps, bots' leaps, the stick, hiding and the map's shop answer in a small battle
 * built for the test. The tests about landing first call LayGround, since the landing point
 * depends on the areas under the path. The others place heroes or turn the camera, change state
 * through Buff, Judge or the bush flags, and ask Utils again.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The helpers that ask the battle's scene, ground and heroes.</summary>
public sealed class BattleHelperTests : RingTest
{
    const float RoomWall = 5;
    const float StageEdge = -5;

    /// <summary>
    /// The areas meet at z = 5 and z = -5. A jump from 0 to 8 would enter the room and one from 8
    /// to 0 would leave it, so both end at 5 but with different notices.
    /// </summary>
    [Theory]
    [InlineData(0, 3, false, 3, null)]
    [InlineData(0, 8, false, RoomWall, GameTextTag.map_building_warn_2)]
    [InlineData(8, 0, false, RoomWall, GameTextTag.map_building_warn_1)]
    [InlineData(0, -8, false, StageEdge, GameTextTag.pass1)]
    [InlineData(0, -8, true, -8, null)]
    public void AJumpStopsAtARoomsWallAndAtTheStageWithoutItsPass(float from, float to, bool hasPass, float lands,
        GameTextTag? notice)
    {
        LayGround();
        var (me, source, target) = (Me(), from * Vector3.UnitZ, to * Vector3.UnitZ);
        GameSceneManager.Instance.IsHaveFinalStateFreePass = hasPass;

        AssertNear(lands * Vector3.UnitZ, Utils.JumpCheckPosition(me, source, target, show: false));
        Assert.Equal(notice, Utils.JumpRefusal(source, target, hasPass));
    }

    [Theory]
    [InlineData(-6, -8)]
    [InlineData(0, StageEdge)]
    public void ABotLeapsToATargetOnTheStageOnlyFromTheStage(float from, float lands)
    {
        LayGround();
        var (bot, source, target) = (Other(0, from), from * Vector3.UnitZ, -8 * Vector3.UnitZ);

        AssertNear(lands * Vector3.UnitZ, Utils.JumpCheckPosition(bot, source, target, show: false));
    }

    [Fact]
    public void WhoeverLeansOnAWallLeapsAcrossTheGroundBeforeHim()
    {
        LayGround();

        // The start at x = 5.4 lies 0.4 beyond the ground's edge at 5. That must not hold the leap
        // back: it crosses to the far edge at -5, short of its goal at -20.
        AssertNear(new(-5, 0, 0), Utils.LandingPoint(new(5.4f, 0, 0), new(-20, 0, 0), mayEnterFinalStage: false));
    }

    [Fact]
    public void TheStickMeansWhatTheCameraSees()
    {
        // Turned 90 degrees about the vertical axis, the camera looks along +X, so stick up gives
        // +X and stick right gives -Z. The tilt of 50 degrees must not shorten the result.
        Camera.Main!.Node.Angles = new Vector3(50, 90, 0);

        AssertNear(Vector3.UnitX, Utils.CameraRelativeInput(0, 1));
        AssertNear(-Vector3.UnitZ, Utils.CameraRelativeInput(1, 0));
    }

    [Fact]
    public void ACloakHidesAHeroAndDeathTakesItOutOfReach()
    {
        var (me, foe) = (Me(), Other(0, 4));
        Assert.Equal((false, true), (Utils.IsHideTarget(me, foe), Utils.IsCanTargeting(foe)));

        Buff(foe, eConditionType.Cloaking);
        Assert.True(Utils.IsHideTarget(me, foe));

        Judge(foe, me, eAttackResultType.AttackSuccess_Hit, damage: 9999);
        Assert.Equal((false, false), (Utils.IsHideTarget(me, foe), Utils.IsCanTargeting(foe)));
    }

    [Fact]
    public void InATeamBattleABushHidesNobodyFromThoseWhoseMateSitsInItToo()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamDeathMatch);
        var (me, mate, foe) = (Me(), Other(2, 0, index: 3, team: 1), Other(0, 4));
        mate.IsInBush = true;
        Assert.Equal((false, true), (Utils.IsHideTarget(me, mate), Utils.IsHideTarget(foe, mate)));

        (mate.IsInBush, me.IsInBush, foe.IsInBush) = (false, true, true);
        // The mate stands outside but sees the foe through a team member in the bush; the foe sees
        // that member because he sits in a bush himself.
        Assert.Equal((false, false), (Utils.IsHideTarget(mate, foe), Utils.IsHideTarget(foe, me)));

        foe.IsInBush = false;
        Assert.True(Utils.IsHideTarget(foe, me));
    }

    [Fact]
    public void AShopOnTheMapSellsNothingThatWouldBeOfNoUse()
    {
        var (me, foe) = (Me(), Other(0, 4));
        // A price of 11 is refused for lack of money although health is full too, so money is
        // checked first. A price of 10 equals the credit and passes that check.
        GameSceneManager.Instance.SetCredit(10);
        Assert.Equal(eBuyCreditShopResult.LackMoney, Utils.ValidationBuyCreditShopProduct(11, eGoodsType.HPHeal, 0));
        Assert.Equal(eBuyCreditShopResult.FullHP, Utils.ValidationBuyCreditShopProduct(10, eGoodsType.HPHeal, 0));

        Judge(me, foe, eAttackResultType.AttackSuccess_Hit);
        Assert.Equal(eBuyCreditShopResult.Success, Utils.ValidationBuyCreditShopProduct(10, eGoodsType.HPHeal, 0));

        Buff(me, eConditionType.Bleed);
        Assert.Equal(eBuyCreditShopResult.Bleeding, Utils.ValidationBuyCreditShopProduct(10, eGoodsType.HPHeal, 0));
    }

    /// <summary>Open ground round the origin, a room to the north of it and the final stage to the south.</summary>
    static void LayGround()
    {
        Area(0, eNavMeshLayer.Walkable);
        Area(10, eNavMeshLayer.Room);
        Area(-10, eNavMeshLayer.FinalStage);

        static void Area(float z, eNavMeshLayer layer) =>
            new Node("area") { Position = z * Vector3.UnitZ }.Add(new GroundArea { Size = new Vector2(10), Areas = (int)layer });
    }
}
