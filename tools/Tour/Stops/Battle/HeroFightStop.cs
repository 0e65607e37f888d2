/*
 * Shoots two moments of one team fight: the player's blow as it lands, then his guard beside a
 * groggy team-mate. The second waits until the hero can act again.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>A hero's marks, blows and guard, and the circle round a downed team-mate.</summary>
sealed class HeroFightStop : Stop
{
    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Match = eBattleMatchType.TeamBattleRoyal }.Start(
            Fighter(1),
            Fighter(2, x: -3, z: -1, yaw: 60, weapon: 10620, team: 1).Dress(2),
            Fighter(3, x: 2.2f, z: 0.6f, yaw: 250, weapon: 10550).Dress(3));
        var me = battle.Me;
        stage.Play(1);

        me.FireAttack();
        // Waits for the attack's own damage request, so the hit flash coincides with the blow.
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
    }
}
