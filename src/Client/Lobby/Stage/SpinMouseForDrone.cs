using Brimzel.Character;

/// <summary>Turns a drone on any page of the lobby but the home page.</summary>
public sealed class SpinMouseForDrone : SpinMouse
{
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
        if (LobbySceneUIController.Instance is { CurrentPage: not LobbyTarget.Home })
            base.OnDrag(step);
    }

    protected override void OnClick() => (target ?? Node).Get<Drone>()?.SetEmotionLobby();
}
