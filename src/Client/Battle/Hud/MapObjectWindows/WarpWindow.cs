/*
 * Holds what the warp windows share: the open state, the map picture, the price and the request to
 * the server. Open stores the start index that RequestWarp later sends, and it listens for
 * function state changes until Close, so the window also closes when the function ends elsewhere.
 */
using Brimzel.Map;

namespace Client;

/// <summary>A map on which the player says where a warp takes him.</summary>
public abstract class WarpWindow : MapObjectWindow
{
    public enum eState
    {
        Opened,
        Close,
    }

    public Sprite mapImage = null!;
    public Node startZoneIcon = null!;
    public Label creditValue = null!;

    public eState CurrentState { get; private set; } = eState.Close;

    public override bool IsOpen => CurrentState == eState.Opened;

    protected short StartIndex { get; set; }

    public override void Close()
    {
        CurrentState = eState.Close;
        ui.Active = false;
        // Matches the Add in Open; left out, the listener would outlast the window and pile up
        // with each opening.
        Scene.FunctionStateChange.Remove(FunctionStateChanged);
    }

    protected static Vector3 OnMap(Vector3 world) => MinimapScale.Of(world, MinimapScale.Doubled);

    /// <param name="variant">What follows the name of the map's picture.</param>
    protected void Open(short startIndex, string variant = "")
    {
        (CurrentState, StartIndex) = (eState.Opened, startIndex);
        ui.Active = true;
        mapImage.SpriteName = MapManager.Instance.CurrentMapData?.MinimapResourceName + variant;
        creditValue.Text = $"{WarpStartZone.Price:n0}";
        Scene.FunctionStateChange.Add(FunctionStateChanged);
    }

    /// <summary>
    /// With a numbered arrival zone the place is left at its default, so both coordinates go out as
    /// 0.
    /// </summary>
    protected void RequestWarp(short arriveIndex, Vector3 place = default) =>
        Net.SendWarpMove(HeroManager.Instance.MyHeroIndex, StartIndex, arriveIndex, place.X, place.Z);
}
