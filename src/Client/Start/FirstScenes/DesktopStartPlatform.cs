/*
 * Answers the first scene's questions on a desktop: permissions count as granted, and the
 * expansion file is left to PatcherAsyncBG. The size and access checks each dispose their patcher
 * at once, while a fetch keeps one alive to report to the listener.
 */
using G.Network;

namespace Client;

/// <summary>A desktop has all that the first scene asks for, and the game's data comes with the program.</summary>
sealed class DesktopStartPlatform : IStartPlatform
{
    const int ThisVersion = -1;

    public bool HasStoreServices => Device.Current.Facts.HasStoreServices;

    public int SdkLevel => 0;

    public long ExpansionFileSize
    {
        get
        {
            using var patcher = new PatcherAsyncBG("");
            return patcher.GetOBBFileSize();
        }
    }

    /// <summary>
    /// Nothing is attempted here. The first scene passes its restart as the callback, so its checks
    /// run again.
    /// </summary>
    public void MakeStoreServicesAvailable(Action tried) => Dispatcher.Post(tried);

    public bool CanReachExpansionFile()
    {
        using var patcher = new PatcherAsyncBG("");
        long size = 0;
        return patcher.CheckOBBFilePermission(ref size, ThisVersion, testFileCreate: true);
    }

    public void FetchExpansionFile(DeviceCheckController listener)
    {
        // The download outlives this method, so the listener holds the patcher; a using would
        // dispose it too early.
        var patcher = listener.HoldWhileShown(new PatcherAsyncBG(""));
        patcher.TotalProgressed += listener.OnTotalProgressed;
        patcher.ReachabilityChanged += listener.OnReachabilityChanged;
        patcher.ErrorOccurred += listener.OnErrorOccurred;
        patcher.AllCompleted += listener.OnAllCompleted;
        patcher.DownloadOBB((size, confirm) => listener.OpenConfirmDialog(size, confirm.Invoke), ThisVersion, null, 0);
    }

    public bool IsGranted(string permission) => true;

    /// <summary>
    /// A refusal is only ever Denied here, so the path through the settings page is not taken.
    /// </summary>
    public void RequestPermission(string permission, Action<PermissionAnswer> answered) => Device.Current.RequestPermission(
        permission, granted => answered(granted ? PermissionAnswer.Granted : PermissionAnswer.Denied));

    public void OpenSettings() => Log.Info("This system has no page of permissions to open.");

    public void Restart() => Scenes.Load((int)eScene.AndroidOBBCheck);
}
