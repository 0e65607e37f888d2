/// <summary>Turns a drone on any page of the lobby but the home page.</summary>
public sealed class SpinMouseForDrone : SpinMouse
{
    public void SetTarget(Node? drone) => target = drone;

    protected override void OnDrag(Vector2 step)
    {
        if (LobbySceneUIController.Instance is { CurrentPage: not LobbyTarget.Home })
            base.OnDrag(step);
    }

    protected override void OnClick() => (target ?? Node).Get<Brimzel.Character.Drone>()?.SetEmotionLobby();
}
