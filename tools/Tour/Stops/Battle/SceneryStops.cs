/*
 * Poses scenery and one weapon's track, and takes pictures of them. Each Visit builds its staging
 * first, then places or moves the hero, plays some seconds and shoots. In SceneryStop the local
 * Shoot repeats that order for one spot after another, and the footprints come last because they
 * need a hero who is walking. RoofsStop photographs one hall from three places.
 */
using Brimzel.Map;
using static Staging.ObjectYard;

namespace Tour;

/// <summary>What stands on a map and asks no server: watcher, bush, footprints, and the tutorial's gate.</summary>
sealed class SceneryStop : Stop
{
    public override void Visit(Stage stage)
    {
        var yard = new ObjectYard(credit: WarpCost, mode: eGameMode.OpeningMission);
        Find<ObstructGate>().Hide();
        void Shoot(string view, Vector3 place)
        {
            yard.StandAt(place);
            stage.Play(1);
            stage.Shoot(view);
        }

        var gate = Find<TutorialObstructGate>().Node;
        Shoot("watcher", new Vector3(-3.3f, 0, -6.6f));
        // One unit along Forward before the gate is the near side; the later view at plus two
        // units is beyond it. The shut picture has to be taken before OpenGate.
        Shoot("tutorial-gate-shut", gate.WorldPosition - gate.Forward);
        TutorialObstructGateMananger.Instance.OpenGate(0);
        Shoot("tutorial-gate-open", gate.WorldPosition - gate.Forward);
        Shoot("tutorial-gate-passed", gate.WorldPosition + (gate.Forward * 2));
        Shoot("bush", Find<Bush>().Node.WorldPosition);

        var me = yard.Battle.Me;
        yard.StandAt(new Vector3(-4, 0, -1.8f));
        // A maximum of 1000 gives 200 here. It is set before the joystick moves, so the whole 1.6
        // seconds are walked at a fifth.
        me.HitPoint = me.Stat.HitPointMax / 5;
        me.MoveController.MoveJoyStick(1, 0);
        stage.Play(1.6);
        stage.Shoot("footprints");
    }
}

/// <summary>A hall from beside it, from behind its wall, where its chest is not drawn, and from within.</summary>
sealed class RoofsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var hall = new RoofedHall();
        (string View, Vector3 Place)[] views =
            [("beside", RoofedHall.Beside), ("behind", RoofedHall.BehindItsWall), ("inside", RoofedHall.Inside)];
        stage.Play(4);

        foreach (var (view, place) in views)
        {
            hall.StandAt(place);
            stage.Shoot(view);
        }
    }
}

/// <summary>The track of the legend giant hammer.</summary>
sealed class SkidMarkStop : Stop
{
    const int WheelHammer = 10550;

    public override void Visit(Stage stage)
    {
        var me = new StagedBattle { Mode = eGameMode.OpeningMission }.Start(StagedBattle.Fighter(1, weapon: WheelHammer)).Me;
        // Two stance changes, each given 1.5 seconds to play out before the walk begins.
        for (var change = 0; change < 2; change++)
        {
            me.FireChangeStance();
            stage.Play(1.5);
        }

        me.MoveController.MoveJoyStick(1, 0);
        stage.Play(1.2);
        stage.Shoot();
    }
}
