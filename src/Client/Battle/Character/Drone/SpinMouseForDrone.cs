using Brimzel.Character;

/// <summary>Turns a drone that a page shows; a tap makes it show off.</summary>
public sealed class SpinMouseForDrone : SpinMouse
{
    /// <summary>False on the home page, where the drone keeps facing the player.</summary>
    public bool isTurnable = true;

    public void SetTarget(Node? drone) => target = drone;

    /// <summary>Lays this touch area over a drone of the stage; without a drone there is nothing to touch.</summary>
    public void Cover(Drone? drone)
    {
        SetTarget(drone?.Node);
        Node.Active = drone is { IsShown: true };
        if (drone is not null && Camera.Main is { } camera)
            Node.Position = new Vector3(Ui.Carry(camera.ToUi(drone.effect.WorldPosition).XY(), null, Node.Parent), 0);
    }

    protected override void OnDrag(Vector2 step)
    {
        if (isTurnable)
            base.OnDrag(step);
    }

    protected override void OnClick() => (target ?? Node).Get<Drone>()?.SetEmotionLobby();
}
