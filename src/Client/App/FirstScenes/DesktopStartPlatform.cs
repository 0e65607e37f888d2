namespace Client;

/// <summary>A desktop has all that the first scene asks for, and the game's data comes with the program.</summary>
sealed class DesktopStartPlatform : IStartPlatform
{
    public bool HasStoreServices => Device.Current.Facts.HasStoreServices;

    public int SdkLevel => 0;

    // TODO(PatcherAsyncBG): GetOBBFileSize() of a patcher with an empty address
    public long ExpansionFileSize => -1;

    public void MakeStoreServicesAvailable(Action tried) => Dispatcher.Post(tried);

    // TODO(PatcherAsyncBG): CheckOBBFilePermission(ref size, versionCode: -1, testFileCreate: true)
    public bool CanReachExpansionFile() => true;

    // TODO(PatcherAsyncBG): hand its events to the listener's handlers, DownloadOBB(listener.OpenConfirmDialog, -1, null, 0),
    //   and ClearEvent() when all is completed
    public void FetchExpansionFile(DeviceCheckController listener) =>
        Dispatcher.Post(() => listener.OnErrorOccurred("", "The store names no expansion file."));

    public bool IsGranted(string permission) => true;

    public void RequestPermission(string permission, Action<PermissionAnswer> answered) => Device.Current.RequestPermission(
        permission, granted => answered(granted ? PermissionAnswer.Granted : PermissionAnswer.Denied));

    public void OpenSettings() => Log.Info("This system has no page of permissions to open.");

    public void Restart() => Scenes.Load((int)eScene.AndroidOBBCheck);
}
