/// <summary>The first scene for a build that always has an expansion file: it checks at once, without a splash.</summary>
public sealed class AndroidOBBCheckUIController : DeviceCheckController
{
    protected override void OnStart() => StartAfterSplash();
}
