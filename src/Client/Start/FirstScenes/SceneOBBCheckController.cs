using Tolvan;

/// <summary>
/// The first scene as the game has it: the maker's splash, then the checks; it asks for no file that it does not need.
/// </summary>
public sealed class SceneOBBCheckController : DeviceCheckController
{
    public override void StartOBBDownload()
    {
        if (Platform.ExpansionFileSize < 1)
            LoadSplashScene();
        else
            base.StartOBBDownload();
    }

    protected override long AnnouncedSize(long bytes) => Math.Max(1, base.AnnouncedSize(bytes));

    protected override void OnStart() => TolvanSplash.ShowTolvanSplash(
        Screen.Width > Screen.Height ? TolvanSplash.Orientations.Landscape : TolvanSplash.Orientations.Portrait, StartAfterSplash);
}
