/// <summary>Marks for a moment where the lobby was touched, for recordings.</summary>
public sealed class DisplayPointer : Component
{
    const float MAX_DURATION = 3;

    public Node pointerGroup = null!;

    protected override void OnStart() => HideMarker();

    protected override void Frame()
    {
        if (!Input.IsUp(Key.MouseLeft) || !Utils.IsScene(eScene.Lobby))
            return;

        pointerGroup.WorldPosition = new Vector3(Ui.ToUnits(Input.Pointer), 0);
        pointerGroup.Restart();
        // Drops the hiding still due from an earlier tap. Without this, taps at 0 and 2 seconds
        // would lose the marker at 3 seconds instead of 5.
        Cancel(HideMarker);
        After(MAX_DURATION, HideMarker);
    }

    void HideMarker() => pointerGroup.Active = false;
}
