/*
 * Runs the checks that come before the splash scene, as a chain of callbacks. StartAfterSplash
 * picks the branch: make store services available and restart, ask for permissions, or fetch the
 * game's data. RequestAndroidPermission and OnPermissionAnswer call each other, passing on an
 * index into the permission table, until none is missing. The fetch reports back through the
 * public On methods, and OnAllCompleted then restarts or loads the splash scene. Platform does the
 * system's part throughout.
 */
using System.Globalization;
using Tolvan;

namespace Client;

/// <summary>The first scene: it makes sure of store services, storage and the game's data before it lets the game start.</summary>
public abstract class DeviceCheckController : Component
{
    /// <summary>
    /// AnnouncedSize divides by this in whole numbers, so 1,572,864 bytes are announced as 1.
    /// </summary>
    protected const long Mebibyte = 1 << 20;

    /// <summary>Below this API level a permission takes effect only in a new process.</summary>
    const int LevelOfLivePermissions = 24;

    /// <summary>
    /// Asked for in this order. The index of an entry travels through the request and its answer,
    /// so the table must not change meanwhile.
    /// </summary>
    static readonly (string Name, bool IsRequired)[] permissions =
    [
        ("android.permission.READ_EXTERNAL_STORAGE", true),
        ("android.permission.WRITE_EXTERNAL_STORAGE", false),
    ];

    public Node download = null!;
    public Bar progressbar = null!;
    public Label progresstext = null!;

    /// <summary>
    /// Set once a required permission had to be asked for, and read when none is missing any more.
    /// </summary>
    bool toBeRestart;

    /// <summary>
    /// To use another platform, set it before StartAfterSplash, which already asks it for store
    /// services.
    /// </summary>
    public IStartPlatform Platform { get; set; } = new DesktopStartPlatform();

    public void StartAfterSplash()
    {
        // The restart follows whether or not the attempt succeeded, and the checks then begin
        // anew. Permissions matter only while the expansion file is out of reach; if it can be
        // reached, a missing one is not asked for here.
        if (!Platform.HasStoreServices)
            Platform.MakeStoreServicesAvailable(RestartApp);
        else if (!Platform.CanReachExpansionFile() && permissions.Any(each => each.IsRequired && !Platform.IsGranted(each.Name)))
            Run(ShowRequestPermission());
        else
            StartOBBDownload();
    }

    public virtual void StartOBBDownload()
    {
        // The bar is shown and reset before the fetch begins, because the fetch's events write to
        // the same bar and text.
        download.Active = true;
        ShowProgress(0, TextManager.GetString(StringTag.CheckDownloadFiles));
        Platform.FetchExpansionFile(this);
    }

    public IEnumerator<Wait> ShowRequestPermission()
    {
        yield return Wait.Frame;
        Tell(StringTag.AppPermissionsTitle1, TextManager.GetString(StringTag.AppPermissionsInfo1), () => RequestAndroidPermission(0));
    }

    /// <summary>Asks for each missing permission from this one on; it insists on those that are required.</summary>
    public void RequestAndroidPermission(int permissionIndex)
    {
        // The search may start just past the end: after the answer for index 1 it starts at 2,
        // finds nothing and gives -1, which ends the round.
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
        Platform.RequestPermission(permissions[index].Name, answer => Dispatcher.Post(() => OnPermissionAnswer(index, answer)));
    }

    public void OpenAndroidSettings() => Platform.OpenSettings();

    public void RestartApp() => Platform.Restart();

    public int getSDKInt() => Platform.SdkLevel;

    /// <summary>Tells how much is about to be downloaded. There is no way to refuse.</summary>
    public void OpenConfirmDialog(long fileSize, Action callback) => Tell(
        StringTag.OBBFileError,
        string.Format(CultureInfo.CurrentCulture, TextManager.GetString(StringTag.OBBFileDownloadMessage), AnnouncedSize(fileSize)),
        callback);

    public void OnTotalProgressed(long receivedBytes, long totalSize, int count, int totalCount)
    {
        // An unknown total of 0 would divide by zero, so it leaves the bar as it was. 50 of 200
        // bytes give 25 percent.
        if (totalSize != 0)
            ShowProgress(receivedBytes * 100 / totalSize, $"{receivedBytes}/{totalSize}  [{count}/{totalCount}]");
    }

    public void OnReachabilityChanged(bool reachable)
    {
        if (!reachable)
            progresstext.Text = "Check Your Internet Connection";
    }

    /// <summary>A file that was just downloaded is mounted only by a new process.</summary>
    public void OnAllCompleted(int totalFileCount)
    {
        // With no new file there is nothing to mount, so this process can go on to the splash.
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
        // The message goes to the log alone; the player reads a fixed text, and closing it quits
        // the game.
        Log.Warning($"The game's data could not be fetched: {message}");
        Tell(StringTag.OBBFileError, TextManager.GetString(StringTag.OBBFileErrorMessage), ThreadSafeDispatcher.ApplicationQuit);
    }

    public void OnSystemBackKey()
    {
        var dialogs = DialogManager.Instance;
        if (!dialogs.BackPress())
            return;

        var (title, question) = (TextManager.GetString(StringTag.Quit), TextManager.GetString(StringTag.QuitConfirm));
        dialogs.ShowPopup(ePopupBtnType.YesNo, title, question, answer =>
        {
            if (answer == ePopupEventType.Yes)
                ThreadSafeDispatcher.ApplicationQuit();
        });
    }

    protected static void LoadSplashScene() => Scenes.Load((int)eScene.Splash);

    /// <summary>A number of bytes in whole mebibytes.</summary>
    protected virtual long AnnouncedSize(long bytes) => bytes / Mebibyte;

    protected override void OnCreate()
    {
        UICommon.SaveDisplaySize();
        ThreadSafeDispatcher.Initialize();
        // OnDestroy pops this listener again; the two calls must stay paired, or the back key
        // would still reach a destroyed scene.
        ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(OnSystemBackKey);
    }

    protected override void OnDestroy() => ThreadSafeDispatcher.Instance.PopSystemBackKeyListener();

    static void Tell(StringTag title, string text, Action then) =>
        DialogManager.Instance.ShowPopup(ePopupBtnType.Ok, TextManager.GetString(title), text, _ => then());

    /// <summary>
    /// Takes 0 to 100 and gives the bar 0 to 1; dividing by a float keeps the fraction, so 25
    /// becomes 0.25.
    /// </summary>
    void ShowProgress(long percent, string text) => (progressbar.Value, progresstext.Text) = (percent / 100f, text);

    void OnPermissionAnswer(int index, PermissionAnswer answer)
    {
        // A refused optional permission counts as settled, so it never blocks the start. A
        // required one leads back to the explanation, whose button searches again from index 0 and
        // skips what has been granted by then.
        if (answer == PermissionAnswer.Granted || !permissions[index].IsRequired)
        {
            RequestAndroidPermission(index + 1);
        }
        else if (answer == PermissionAnswer.Denied)
        {
            Run(ShowRequestPermission());
        }
        else
        {
            Tell(StringTag.AppPermissionsTitle2, TextManager.GetString(StringTag.AppPermissionsInfo2), () =>
            {
                OpenAndroidSettings();
                Run(ShowRequestPermission());
            });
        }
    }
}
