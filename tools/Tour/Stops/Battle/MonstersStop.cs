/*
 * Summons the monsters one at a time beside the hero, forces each into its special attack and
 * shoots the warning and the landing. Each is hidden before the next appears, so they never share
 * a picture.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>
/// The five kinds of monster, each as it prepares and as it makes its special attacks, and a drone beside the hero.
/// </summary>
sealed class MonstersStop : Stop
{
    /// <summary>
    /// Warns counts from the change of state to the first picture, Lands from there to the second:
    /// the giant is shot after 0.95 and 1.3 seconds.
    /// </summary>
    static readonly (string Name, int Id, int State, double Warns, double Lands)[] Specials =
    [
        ("crawler", 3, MonsterAI.FirstSpecial, 0.8, 0.6),
        ("desert", 4, MonsterAI.FirstSpecial, 0.8, 0.6),
        ("event", 5, MonsterAI.FirstSpecial, 0.8, 0.6),
        ("sentinel-wave", 7, MonsterAI.FirstSpecial, 0.7, 0.45),
        ("giant-leap", 8, MonsterAI.SecondSpecial, 0.95, 0.35),
    ];

    public override void Visit(Stage stage)
    {
        var me = Fighter(1, x: -2, yaw: 90);
        me.SelDroneId = DroneData.Instance.Rows[0].Id;
        var battle = new StagedBattle().Start(me);
        // These two kinds get a pool of one before any monster is summoned.
        HeroManager.Instance.CreateMonsterPool(eCharacterResourceType.ExcubitorMachina_Event, 1);
        HeroManager.Instance.CreateMonsterPool(eCharacterResourceType.Intercessor_Special, 1);

        foreach (var (name, id, state, warns, lands) in Specials)
        {
            var monster = battle.Summon(id, x: 3, z: 1, isDriven: true);
            stage.Play(0.2);
            monster.AI!.ChangeState(state);
            stage.Play(warns);
            stage.Shoot($"{name}-warns");
            stage.Play(lands);
            stage.Shoot($"{name}-lands");
            monster.Hide();
        }
    }
}
