/// <summary>The large map on which a tap drops a pin at that place.</summary>
public sealed class UITeamPinMapSelect : Component
{
    public Sprite mapImage = null!;
    public Node myIcon = null!;

    /// <param name="point">On the screen.</param>
    public void OnClickMapPosition(Vector2 point)
    {
        var place = MinimapScale.ToWorld(Ui.Carry(point, null, mapImage.Node), MinimapScale.Doubled);
        BattleNetManager.Instance.SendTeamPin(ePinType.Position, place.X, place.Z);
        Close();
    }

    public void Close() => Node.Active = false;

    public void OnCloseButtonClick() => Close();

    protected override void OnShow()
    {
        mapImage.SpriteName = MapManager.Instance.CurrentMapData!.MinimapResourceName;
        LateFrame();
    }

    protected override void LateFrame()
    {
        if (HeroManager.Instance.MyHero is { } hero)
            myIcon.Position = MinimapScale.Of(hero.Node.WorldPosition, MinimapScale.Doubled);
    }
}

/// <summary>The touch area over the pin map; it answers the press, not the release.</summary>
public sealed class UITeamPinMapTouch : PressFireButton
{
    public UITeamPinMapSelect parents => Node.Up<UITeamPinMapSelect>()!;

    protected override void OnPressAction() => parents.OnClickMapPosition(Finger.Current!.Position);
}
