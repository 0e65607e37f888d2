/*
 * Shows one drone's name, kind colour, pictures and abilities. OpenReady keeps the drone and
 * Redraw reads it without a null check, so Redraw needs an OpenReady that reported true.
 */
using Brimzel.Design;

/// <summary>Explains a drone that is on offer.</summary>
public sealed class DroneInfoPopup : LobbyPopup
{
    public DroneAbilityController controller = null!;
    public Sprite frame = null!;
    public Sprite thumbnail = null!;
    public Label title = null!;
    public Sprite titleBackground = null!;

    Drone? _drone;

    /// <param name="args">The drone's row.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Without arguments, or with a first one that is no Drone, this is null and onFinished
        // gets false.
        _drone = args is [Drone drone, ..] ? drone : null;
        onFinished?.Invoke(_drone is not null);
    }

    protected override void Redraw()
    {
        title.Text = GameTextManager.GetText(_drone!.NameKey);
        titleBackground.Color = DroneKind.Of(_drone).Color;
        (frame.SpriteName, thumbnail.SpriteName) = (DroneElement.FrameOf(_drone), _drone.ResourceName);
        controller.SetData(_drone);
    }
}
