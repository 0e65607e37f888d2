/*
 * Gives MapTutorial the temple's lines, flight time, camera graph and features; the base class
 * runs ShowFeatures after the flight and TakeLeave once the battle window is open.
 */
using static GameTextTag;

namespace Client;

/// <summary>The tour of the temple before a newcomer's first battle. It ends on the page of the guide that shows the controls.</summary>
public sealed class MapTutorial_AncientTemple : MapTutorial
{
    const int ControlsPage = 6;

    protected override GameTextTag[] OpeningLines => [t_map_temple_1, t_map_temple_2];

    protected override float FlightSeconds => 8;

    protected override StateGraph? GraphOf(MapTutorialCameraController camera) => camera.ancientTempleControl;

    protected override IEnumerator<Wait> ShowFeatures()
    {
        yield return Wait.For(ShowPathsAndZone(t_map_centre));
        yield return Wait.For(ShowAlone(supply, t_map_supply_1, t_map_supply_2));
    }

    protected override IEnumerator<Wait> TakeLeave()
    {
        // Holds until Unblock, while the window opens and its tabs are turned.
        Block(Unseen);
        var isOpen = false;
        var menu = GameSceneUIController.Instance.battleWindow.OpenOptionWindow(() => isOpen = true);
        yield return Wait.Until(() => isOpen);
        menu.mainTapController.SetTab((int)GameOptionWindow.eMainTab_GameRoom.Guide);
        yield return Wait.Frame;
        menu.guideTabController?.SetTab(ControlsPage);
        yield return Wait.Seconds(1);

        Unblock();
        yield return SayDim(t_map_guide);
        // The window may have been closed during the speech, so it is closed only while still
        // active.
        if (menu.Node.Active)
            menu.Close();

        yield return SayDim(t_map_finish_1, t_map_finish_2);
    }
}
