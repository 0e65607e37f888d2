/*
 * Places the minimap's other marks by three routes. Initialize calls PlaceSupplies once, and later
 * supply events only change how those markers look. LateFrame calls PointAtFinalStage and
 * PlaceSafeZone after Follow, so both use the frame's new scroll. Team pins arrive singly through
 * RecvPin, which borrows a marker from a pool and returns it when its time is up.
 */
using TolvanBattle;

// What the map shows beside heroes: the safe zone, the final stage, supplies and the team's pins.
public sealed partial class MinimapUI
{
    /// <summary>How far inside the map's edge the final stage's marker stays, in units of the screen.</summary>
    const float FinalStageInset = 20;
    const int FirstPins = 2;

    public Node finalStageDirection = null!;
    public Node finalStageIcon = null!;
    public Node finalStageDirectionIcon = null!;
    public Node supplyAreaParent = null!;

    /// <summary>In the order of the map's supplies.</summary>
    public Sprite[] supplyAreas = [];
    public MinimapPin noticePinObj = null!;
    public MinimapPin attentionPinObj = null!;

    BasicObjectPool<MinimapPin> NoticePinPool => field ??= PoolOf(noticePinObj);

    BasicObjectPool<MinimapPin> AttentionPinPool => field ??= PoolOf(attentionPinObj);

    public void RecvPin(PinA pin)
    {
        var type = (ePinType)pin.PinType;
        // An undefined type must stop here, since the type is also the index into the pin's
        // colours.
        if (!MatchInfo.IsTeamMatch || ModelCenter.Battle.IsObserverUser || !Enum.IsDefined(type))
            return;

        var pool = type is ePinType.Back or ePinType.Position ? NoticePinPool : AttentionPinPool;
        // The place is worked out once, which holds because OnCreate gives a team match the large,
        // unscrolled map. At a Ratio of 2, x 50 lands at 50 × 0.8 × 2 = 80.
        pool.Pop().Show(OnMap(new Vector3(pin.MapPosX, 0, pin.MapPosZ)), (int)type, marker => pool.Push(marker));
    }

    /// <summary>
    /// Only stored here; the next PlaceSafeZone draws it.
    /// </summary>
    public void UpdateLimitZoneCurrentRadius(float radius) => minimapLimitZone.CurrentRadius = radius;

    public void UpdateLimitZopneNextRadius(float radius) => minimapLimitZone.NextRadius = radius;

    public void SupplyOpenAlarm()
    {
        supplyAreaParent.Active = true;
        foreach (var marker in supplyAreas)
        {
            marker.SpriteName = "MiniMap_Supply_02";
            marker.Node.Get<FadeTween>()!.Play();
        }
    }

    public void SupplyActive()
    {
        supplyAreaParent.Active = true;
        foreach (var marker in supplyAreas)
        {
            marker.Node.Get<FadeTween>()!.Stop();
            // The fade may stop part way, so full alpha is set after it.
            marker.Alpha = 1;
        }
    }

    /// <summary>
    /// An index outside the array changes nothing.
    /// </summary>
    public void SupplyGet(int index) => supplyAreas.ElementAtOrDefault(index)?.SpriteName = "MiniMap_Supply";

    static BasicObjectPool<MinimapPin> PoolOf(MinimapPin template) =>
        new(template, template.Node.Name, template.Node.Parent, FirstPins, growth: 1);

    // The markers lie in the layer that is scaled, so they take no zoom of their own.
    void PlaceSupplies()
    {
        var places = DungeonComponentManager.Instance.Supplys.ConvertAll(static supply => supply.Node.WorldPosition);
        foreach (var (index, marker) in supplyAreas.Index())
        {
            // With 3 supplies and 5 markers, markers 3 and 4 are hidden.
            marker.Node.Active = index < places.Count;
            marker.Node.Position = MinimapScale.Of(places.ElementAtOrDefault(index), zoom: 1);
        }
    }

    void PlaceSafeZone()
    {
        if (GameSceneManager.Instance.LimitZone is { Node.Active: true } zone)
            minimapLimitZone.Show(OnMap(zone.CurrentCenter), OnMap(zone.NextCenter));
        else
            minimapLimitZone.Hide();
    }

    void PointAtFinalStage()
    {
        // The stage is taken to lie at the world's origin, which is also the scaled layer's
        // origin, so the layer's position serves as the stage's.
        var stage = miniMap.WorldPosition.XY();
        var view = minimapRoot.Bounds;
        var inset = new Vector2(FinalStageInset);
        // In a view from 0 to 200, a stage at x 260 puts the marker at 180 with the arrow pointing
        // right. At x 190 the marker is at 180 too, but the stage is inside the view, so the arrow
        // hides and the icon shrinks to half.
        var marker = Vector2.Clamp(stage, view.Min + inset, view.Max - inset);
        var way = stage - marker;
        var isOutside = !view.Contains(stage);

        finalStageDirection.WorldPosition = new Vector3(marker, 0);
        finalStageIcon.Scale = new Vector3(isOutside ? 1 : 0.5f);
        finalStageDirectionIcon.Active = isOutside;
        finalStageDirectionIcon.Rotation = Maths.FromAngles(0, 0, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees);
    }
}
