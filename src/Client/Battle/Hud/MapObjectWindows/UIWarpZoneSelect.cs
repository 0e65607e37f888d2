/*
 * Shows the arrival zones of the current map as buttons and warps to the one chosen. Opening pairs
 * buttons and zones by their order in the two lists, and each button carries its zone's index in
 * Value, which OnSelectArriveZone reads back for the request.
 */
using Brimzel.Map;
using static DungeonComponentManager;

/// <summary>The window of a paid warp: one numbered button for each place of arrival.</summary>
public sealed class UIWarpZoneSelect : WarpWindow
{
    public List<Button> arriveZoneIcons = [];

    protected override bool ClosesByFunctionKey => IsOpen;

    public void OpenWarpZoneSelectUI(short startIndex)
    {
        Open(startIndex);
        var map = DungeonComponentManager.Instance;
        if (map.WarpStartZones.Find(zone => zone.WarpStartZoneIndex == startIndex) is not { } start)
            return;

        startZoneIcon.Position = OnMap(start.Node.WorldPosition);
        foreach (var (index, button) in arriveZoneIcons.Index())
            ShowArrival(button, map.WarpArriveZones.ElementAtOrDefault(index), start);
    }

    public void OnSelectArriveZone(Button button)
    {
        RequestWarp((short)button.Value);
        Close();
    }

    public override void Close()
    {
        // The base call comes first because it removes the listener for function state changes, so
        // ClearFunction cannot lead back into Close through it.
        base.Close();
        Scene.ClearFunction();
    }

    void ShowArrival(Button button, WarpArriveZone? zone, WarpStartZone start)
    {
        // In a zone that serves both ways, the arrival with the start's own index is where the
        // hero stands. It gets the start icon, and its button is hidden.
        var isStart = start.MatchingType == eWarpMatching.Both && zone?.WarpArriveZoneIndex == start.WarpStartZoneIndex;
        button.Node.Active = zone != null && !isStart;
        if (zone == null)
            return;

        (isStart ? startZoneIcon : button.Node).Position = OnMap(zone.Node.WorldPosition);
        button.Value = zone.WarpArriveZoneIndex;
        button.Text = $"{zone.WarpArriveZoneIndex}";
    }
}
