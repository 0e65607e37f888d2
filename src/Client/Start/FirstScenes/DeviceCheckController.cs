/*
 * StartAfterSplash, which derived scenes call, decides between three ways: try to get store
 * services and restart, ask for permissions, or fetch the game's data. The permission steps call
 * each other until nothing required is missing, and then lead to the fetch or to a restart. The
 * platform reports the fetch through the public On methods, which move the bar and end in a
 * restart, the splash scene or quitting. Everything that depends on the system goes through
 * Platform, so that must be set before the checks start.
 */
using Tolvan;

namespace Client;

/// <summary>The first scene: it makes sure of store services, storage and the game's data before it lets the game start.</summary>
public abstract class DeviceCheckController : Component
{
    protected const long Mebibyte = 1 << 20;

    /// <summary>Below this API level a permission takes effect only in a new process.</summary>
    const int LevelOfLivePermissions = 24;

    /// <summary>
    /// Asked for in this order, by index. A refusal of a required one brings the explanation back,
    /// while an optional one is passed over.
    /// </summary>
    static readonly (string Name, bool IsRequired)[] permissions =
    [
        ("android.permission.READ_EXTERNAL_STORAGE", true),
        ("android.permission.WRITE_EXTERNAL_STORAGE", false),
    ];

    public Prefab confirmDialog = null!;
    public Prefab systemDialog = null!;
    public Prefab eulaText = null!;
    public Prefab requestPermissionDialog = null!;
    public Node download = null!;
    public Bar progressbar = null!;
    public Label progresstext = null!;

    /// <summary>
    /// Set once a required permission had to be requested in this process. It matters only at the
    /// end of the requests, where an old API level then calls for a restart.
    /// </summary>
    bool toBeRestart;

    public IStartPlatform Platform { get; set; } = new DesktopStartPlatform();

    Panel Canvas => Node.Get<Panel>()!;

    public void StartAfterSplash()
    {
        // The order counts: without store services nothing else is checked. Permissions are
        // requested only if the file cannot be reached as things are and a required one is
        // missing, so a missing optional one alone does not hold up the start.
        if (!Platform.HasStoreServices)
            Platform.MakeStoreServicesAvailable(RestartApp);
        else if (!Platform.CanReachExpansionFile() && permissions.Any(each => each.IsRequired && !Platform.IsGranted(each.Name)))
            Run(ShowRequestPermission());
        else
            StartOBBDownload();
    }

    public virtual void StartOBBDownload()
    {
        download.Active = true;
        ShowProgress(0, TextManager.GetString(StringTag.CheckDownloadFiles));
        Platform.FetchExpansionFile(this);
    }

    public IEnumerator<Wait> ShowRequestPermission()
    {
        yield return Wait.Frame;
        Explain(StringTag.AppPermissionsTitle1, StringTag.AppPermissionsInfo1, () => RequestAndroidPermission(0));
    }

    /// <summary>Asks for each missing permission from this one on; it insists on those that are required.</summary>
    public void RequestAndroidPermission(int permissionIndex)
    {
        // With the first permission granted and the second not, a start at 0 finds 1. After its
        // answer the search starts at 2, the array's length, which FindIndex accepts and answers
        // with -1.
        var index = Array.FindIndex(permissions, permissionIndex, each => !Platform.IsGranted(each.Name));
        if (index < 0)
        {
            if (toBeRestart && getSDKInt() < LevelOfLivePermissions)
                RestartApp();
            else
                StartOBBDownload();

            return;
        }

        toBeRestart |= permissions[index].IsRequired;
        // The platform may answer on any thread, so the answer is posted to the dispatcher before
        // it touches dialogs or coroutines.
        Platform.RequestPermission(permissions[index].Name, answer => Dispatcher.Post(() => OnPermissionAnswer(index, answer)));
    }

    public void OpenAndroidSettings() => Platform.OpenSettings();

    public void RestartApp() => Platform.Restart();

    public int getSDKInt() => Platform.SdkLevel;

    /// <summary>Tells how much is about to be downloaded. There is no way to refuse.</summary>
    public void OpenConfirmDialog(long fileSize, Action callback) =>
        Confirm(callback, StringTag.OBBFileDownloadMessage, AnnouncedSize(fileSize));

    public void OnTotalProgressed(long receivedBytes, long totalSize, int count, int totalCount)
    {
        // A total of 0 would divide by zero, so such a report is skipped. For 50 of 200 bytes the
        // whole percentage is 25, which ShowProgress turns into a bar value of 0.25.
        if (totalSize != 0)
            ShowProgress(receivedBytes * 100 / totalSize, $"{receivedBytes}/{totalSize}  [{count}/{totalCount}]");
    }

    public void OnReachabilityChanged(bool reachable)
    {
        // Only the loss is written; the next progress report replaces the text.
        if (!reachable)
            progresstext.Text = "Check Your Internet Connection";
    }

    /// <summary>A file that was just downloaded is mounted only by a new process.</summary>
    public void OnAllCompleted(int totalFileCount)
    {
        if (totalFileCount > 0)
        {
            RestartApp();
            return;
        }

        ShowProgress(0, TextManager.GetString(StringTag.CompleteDownloadFiles));
        LoadSplashScene();
    }

    public void OnErrorOccurred(string fileName, string message)
    {
        Log.Warning($"The game's data could not be fetched: {message}");
        // The button and the back key both quit, so a failed fetch does not lead on to the splash
        // scene.
        Confirm(ThreadSafeDispatcher.ApplicationQuit, StringTag.OBBFileErrorMessage);
    }

    public void OnSystemBackKey()
    {
        var (title, question) = (TextManager.GetString(StringTag.Quit), TextManager.GetString(StringTag.QuitConfirm));
        UICommon.ShowYesNoDialog(systemDialog, eulaText, Canvas, title, question, answer =>
        {
            if (answer == UICommon.ButtonType.Yes)
                ThreadSafeDispatcher.ApplicationQuit();
        });
    }

    protected static void LoadSplashScene() => Scenes.Load((int)eScene.Splash);

    /// <summary>A number of bytes in whole mebibytes.</summary>
    protected virtual long AnnouncedSize(long bytes) => bytes / Mebibyte;

    protected override void OnCreate()
    {
        UICommon.SaveDisplaySize();
        // Comes before the first use of Instance, on which the back key listener is registered.
        ThreadSafeDispatcher.Initialize();
        ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(OnSystemBackKey);
    }

    // The quit question may still be open when the checks end; its listener must not outlive the scene.
    protected override void OnDestroy() => ThreadSafeDispatcher.Instance.ClearSystemBackKeyListener();

    void Explain(StringTag title, StringTag message, Action then) => UICommon.ShowRequestPermission(
        requestPermissionDialog, Canvas, TextManager.GetString(title), TextManager.GetString(message), _ => then());

    /// <summary>Tells of the game's data. The back key answers like the only button.</summary>
    void Confirm(Action then, StringTag message, params object[] arguments)
    {
        var dialog = new CommonDialog(confirmDialog, Canvas);
        dialog.Write("Title", StringTag.OBBFileError);
        dialog.Write("WIFIText", message, arguments);
        dialog.ClosesOnTap("Okay", then);
        dialog.ClosesOnBack(then);
    }

    void ShowProgress(long percent, string text) => (progressbar.Value, progresstext.Text) = (percent / 100f, text);

    void OnPermissionAnswer(int index, PermissionAnswer answer)
    {
        // An optional permission moves on to the next index whatever the answer was.
        if (answer == PermissionAnswer.Granted || !permissions[index].IsRequired)
        {
            RequestAndroidPermission(index + 1);
        }
        else if (answer == PermissionAnswer.Denied)
        {
            // Shows the explanation again and then searches from index 0, where permissions
            // granted meanwhile are skipped.
            Run(ShowRequestPermission());
        }
        else
        {
            // The system will not ask again, so the player is sent to the settings. The
            // explanation then returns, and confirming it checks the permissions anew.
            Explain(StringTag.AppPermissionsTitle2, StringTag.AppPermissionsInfo2, () =>
            {
                OpenAndroidSettings();
                Run(ShowRequestPermission());
            });
        }
    }
}
