/*
 * Films one hero through four phases, each a row of frames on a single page. The phases build on
 * one another: the cloak is lifted before the hero dissolves, and the return reverses that
 * dissolve.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>A hero with an awakened legend, moment by moment: its weapon opens, then it cloaks, dissolves and returns.</summary>
sealed class HeroVeilsStop : Stop
{
    const int LegendGiantSword = 10450;
    const float Distance = 7;

    static readonly Vector3 Focus = new(0, 1, 0);

    public override void Visit(Stage stage)
    {
        var record = Fighter(1, yaw: 150, weapon: LegendGiantSword);
        record.EquipInfos![0].Awakening = (byte)eEquipmentAwakening.Great;
        var hero = new StagedBattle().Start(record).Me;
        var strips = new FilmStrips(stage);
        hero.SetFovMesh(false);
        stage.Play(2);

        hero.FireAttack();
        strips.Film(Focus, Distance, 1.2);

        hero.Cloaking(true);
        strips.Film(Focus, Distance, 0.35);

        hero.Cloaking(false);
        stage.Play(0.5);
        hero.RenderController.ShowDeadEffect(null);
        strips.Film(Focus, Distance, 3);

        // SetDefault is handed over as a callback rather than called here, so the reversal decides
        // when it runs.
        hero.RenderController.ReverseDeadEffect(hero.RenderController.SetDefault);
        strips.Film(Focus, Distance, 1.2);
        strips.Shoot("strips");
    }
}
