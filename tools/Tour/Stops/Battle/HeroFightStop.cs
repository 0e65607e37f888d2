using Staging;
using static Staging.StagedBattle;

namespace Tour;

/// <summary>A hero's marks, blows, guard and aims, and the circle round a downed team-mate.</summary>
sealed class HeroFightStop : Stop
{
    static readonly (eGuideUIPointerType Pointer, eGuideUIRotateType Rotate, float Length)[] Aims =
    [
        (eGuideUIPointerType.Guide_Direction_01, eGuideUIRotateType.Direction, 4),
        (eGuideUIPointerType.Guide_Range_Sector_90, eGuideUIRotateType.Direction, 8),
        (eGuideUIPointerType.Guide_DirectionPosition, eGuideUIRotateType.DirectionPosition, 2.5f),
    ];

    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Match = eBattleMatchType.TeamBattleRoyal }.Start(
            Fighter(1), Fighter(2, x: -3, z: -1, yaw: 60, weapon: 10620, team: 1),
                Fighter(3, x: 2.2f, z: 0.6f, yaw: 250, weapon: 10550));
        var me = battle.Me;
        stage.Play(1);

        me.FireAttack();
        stage.Until(() => battle.Take<TolvanBattle.AttackDamageQ>().Count > 0);
        battle[3].ShaderHitEffect();
        stage.Play(0.05);
        stage.Shoot("strike");

        stage.Until(() => me.IsCanAction);
        me.FireGuardOn();
        battle[2].SetBehaviourState(eBehaviourState.Groggy, isClient: true);
        me.MoveController.SetForcePosition(-1.5f, -0.4f, 80);
        stage.Play(1.5);
        stage.Shoot("guard");

        me.FireGuardOff();
        foreach (var (pointer, rotate, length) in Aims)
        {
            me.guideUI.ShowGuideUI(pointer, eGuideUIRangeType.Guide_Range_Round_01, rotate, rangeRadius: 4, length);
            me.guideUI.UpdateGuidePosition(0.6f, 0.6f, angle: 45, isMultiRadius: true);
            stage.Play(0.3);
            stage.Shoot(pointer.ToString());
        }
    }
}
