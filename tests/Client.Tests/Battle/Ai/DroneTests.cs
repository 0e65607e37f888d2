/*
 * Leads a drone through one battle beside its owner: it follows him as he walks, marks an enemy,
 * drifts when he stops, mourns his death and recovers when he is reborn. The steps build on one
 * another, so their order matters.
 */
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class DroneTests : GameTest
{
    [Fact]
    public void ItFollowsPointsOutAnEnemyOnceAndMournsUntilItsOwnerIsBack()
    {
        Rand.Seed(1);
        var me = Fighter(1, z: -8);
        me.SelDroneId = DroneData.Instance.Rows.First(Detects).Id;
        var battle = new StagedBattle().Start(me, Fighter(2, z: 12));
        var drone = battle.Me.MyDrone!;
        Assert.True(battle.Me.IsDroneHaveAblility(eDroneAbilityFlag.DetectEnemy));
        // A question about several flags asks for all of them together; having DetectEnemy alone
        // is not enough.
        Assert.False(battle.Me.IsDroneHaveAblility(eDroneAbilityFlag.DetectEnemy | eDroneAbilityFlag.FrostbiteImmune));

        battle.Me.MoveJoyStickHero(0, 1);
        Until(() => drone.AI.currentState == DroneAI.Following, 2);
        Until(() => drone.AI.detectEffectLineRenderer.Node.Shown, 5);
        battle.Me.StopJoyStickHero();
        Until(() => drone.AI.currentState == DroneAI.Drifting, 2);
        // The enemy has been pointed out already, so 400 frames at rest must pass without a second
        // warning.
        for (var frame = 0; frame < 400; frame++)
        {
            Frames();
            Assert.NotEqual(DroneAI.Warning, drone.AI.currentState);
        }

        Assert.InRange(Vector3.Distance(drone.Node.WorldPosition, drone.Home), 0, 2);

        // The owner dies while the drone is busy with a mood, which must not keep it from
        // mourning.
        drone.AI.ChangeState(DroneAI.InAMood);
        Frames(10);
        battle.Me.ChangeDeadState(isImmediate: true);
        Seconds(2);
        Assert.Equal(eDroneAnimationState.OwnerDead, drone.AnimController.State);

        battle.Receive(new TolvanBattle.Rebirth
        {
            HeroIndex = 1,
            GearLv = 1,
            HeroStat = me.HeroStat,
            SyncInfo =
            Fighter(1).SyncInfo
        });
        Frames(2);
        Assert.Equal(DroneAI.Drifting, drone.AI.currentState);
    }

    static bool Detects(Brimzel.Design.Drone row) =>
        DroneData.Instance.GetAbilityList(row.Id).Exists(ability => ability.AbliltyType == (int)eDroneAbility.DetectEnemy);
}
