/// <summary>Hides its node a fixed time after each showing.</summary>
public sealed class DisableSecondAfterEnable : Component
{
    public float duration = 3;

    public void InActive() => Node.Active = false;

    protected override void OnShow() => After(duration, InActive);

    protected override void OnHide() => Cancel();
}
