/*
 * Gives MapTutorial the field's lines, flight time and features, and replaces its ending.
 */
using static GameTextTag;

namespace Client;

/// <summary>The tour of the field, which has warps. Nothing in the game starts it by itself.</summary>
public sealed class MapTutorial_OverField : MapTutorial
{
    protected override GameTextTag[] OpeningLines => [t_map_field];

    protected override float FlightSeconds => 10;

    protected override StateGraph? GraphOf(MapTutorialCameraController camera) => camera.overFieldTempleControl;

    protected override IEnumerator<Wait> ShowFeatures()
    {
        LightHumming(finalStage);
        yield return Wait.Seconds(1);
        yield return SayDim(t_map_centre);

        // ShowPathsAndZone does not silence what went before, as ShowAlone does. Its first Light
        // would overwrite the handle of the looping hum, which could then no longer be stopped.
        Silence();
        yield return Wait.For(ShowPathsAndZone(t_map_zone));
        yield return Wait.For(ShowAlone(supply, t_map_supply_1, t_map_supply_2));
        yield return Wait.For(ShowAlone(warp, t_map_warp));
    }

    protected override IEnumerator<Wait> TakeLeave()
    {
        yield return SayDim(t_map_finish_2);
    }

    /// <summary>
    /// Success is passed on only when the completion call answers, whatever its answer holds.
    /// </summary>
    protected override void Finish(Action<bool> onFinished) =>
        TutorialManager.Instance.EventTutorialComplete(FactorREFData.Instance.data.EventTutorialOverfield, _ => onFinished(true));
}
