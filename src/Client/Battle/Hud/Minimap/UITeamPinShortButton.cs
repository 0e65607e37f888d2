/// <summary>Shows the quick pins while it is held: over itself for a finger, around the pointer for its key.</summary>
public sealed class UITeamPinShortButton : PressFireButton
{
    public Widget pins = null!;

    Vector3 restingPlace;

    protected override void OnPressAction() => pins.Node.Active = true;

    protected override void OnReleaseAction()
    {
        pins.Node.Active = false;
        pins.Node.Position = restingPlace;
    }

    protected override void OnKeyDown()
    {
        var room = (Ui.Size - pins.Size) / 2;
        pins.Node.WorldPosition = new Vector3(Vector2.Clamp(Ui.ToUnits(Input.Pointer), -room, room), 0);
        OnPressAction();
    }

    protected override void OnKeyUp(bool isLetGo)
    {
        if (isLetGo)
            Ui.TouchableAt(Ui.ToUnits(Input.Pointer))?.Node.Get<UITeamPinShortSelectButton>()?.Send();

        OnReleaseAction();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        restingPlace = pins.Node.Position;
    }
}
