/*
 * Runs one team battle royal through three pictures: everyone at rest, 0.3 seconds into a common
 * attack, and after the player's death. The death arrives as a message, and only then is the view
 * passed to hero 2, the team-mate.
 */
using TolvanBattle;
using static Staging.StagedBattle;

namespace Tour;

/// <summary>A battle through the game's own camera: at rest, in a fight, and with the friend whom the fallen watches.</summary>
sealed class BattleSceneStop : Stop
{
    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Map = CrowdedBattle.Temple, Match = eBattleMatchType.TeamBattleRoyal }.Start(
            Fighter(1, z: -2),
            Fighter(2, x: -2.5f, z: -2.5f, yaw: 30, weapon: 10620, team: 1).Dress(2),
            Fighter(3, x: 0.4f, z: -0.2f, yaw: 190, weapon: 10550).Dress(3),
            Fighter(4, x: 3, z: 2, yaw: 220, weapon: 10330).Dress(4));
        stage.Play(5.5);
        stage.Shoot();

        battle.Me.FireChangeStance();
        stage.Play(0.8);
        // OtherHeros leaves the player out, so he is appended to make all four strike together.
        foreach (var hero in HeroManager.Instance.OtherHeros.Values.Append(battle.Me))
            hero.FireAttack();

        stage.Play(0.3);
        stage.Shoot("combat");

        battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 3, AliveHeroCnt = 3 });
        stage.Play(0.5);
        battle.GrantView(2);
        stage.Play(1.5);
        stage.Shoot("dead");
    }
}
