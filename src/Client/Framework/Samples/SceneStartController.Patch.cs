/*
 * Takes the start scene from the sign-in to the game services. BeginPatch creates the patcher,
 * whose events then drive the flow: an error repeats the pass after a pause, a pass that fetched
 * files is followed by another, and one that fetched none ends the patching. OnFinishPatch then
 * sets up the bundles, loads the texts, shows the promotions and changes the scene. The static url
 * must be filled before BeginPatch, because the patcher receives it on construction.
 */
using G.Network;
using G.Util;

namespace Tolvan;

// What follows the sign-in: reminders to try, the download, the bundles and the promotions.
public partial class SceneStartController
{
    const long Mebibyte = 1 << 20;
    const float SecondsBeforeRetry = 1;

    /// <summary>Where patches lie, as the gate has told.</summary>
    static string url = "";

    /// <summary>The name of the patch, and of the bundle with the manifest.</summary>
    static readonly string patchName = "base";

    public Progress ProgressBar = null!;
    public Label ProgressBarText = null!;

    /// <summary>
    /// Set by BeginPatch and null again once a pass has found nothing to fetch; Patch does nothing
    /// while it is null.
    /// </summary>
    PatcherAsyncBG? patcher;

    /// <summary>
    /// A static field outlives the scene, so the address is cleared when the game resets.
    /// </summary>
    static SceneStartController() => Game.OnReset(() => url = "");

    static void ScheduleTestNotifications()
    {
        // These fall due between 80 seconds (60 + 5 * 4) and 105 seconds (60 + 5 * 9) from now.
        for (var i = 4; i <= 9; i++)
            Schedule(i, $"Tolvan{i}", $"Content {i}", 60 + 5 * i);

        // Each step waits for the callback of the one before: the first is cancelled as soon as it
        // is scheduled, then the second is scheduled, and after it the third.
        Schedule(1, "Tolvan3", "Content 3", 90, (_, id) =>
        {
            Notification.CancelUserNotification(id);
            Schedule(2, "Tolvan1", "Content 1", 30, (_, _) => Schedule(3, "Tolvan2", "Content 2", 60));
        });
        Notification.CancelUserNotification("111");
        Notification.RegisterPushNotificationDevice();

        static void Schedule(int id, string title, string body, long seconds, Notification.ScheduleResult? scheduled = null) =>
            Notification.ScheduleUserNotification($"{id}", title, body, -1, seconds, ReminderColor, scheduled);
    }

    void BeginPatch()
    {
        ShowProgress(0, Text(StringTag.CheckDownloadFiles));
        patcher = new PatcherAsyncBG(url);
        patcher.AllCompleted += OnAllCompleted;
        patcher.ErrorOccurred += OnErrorOccurred;
        patcher.TotalProgressed += OnTotalProgressed;
        patcher.ReachabilityChanged += OnReachabilityChanged;
        // The handlers are attached before the first pass, so none of its events is missed. Only
        // this pass brings the question; later ones call Patch without it and do not ask the
        // player again.
        Patch(OpenConfirmDialog);
    }

    void Patch(PatcherAsyncBG.OnOpenConfirmDialog? ask = null) => patcher?.Patch(
        patchName, AssetBundleUtility.GetAssetBundlesPath(), ConvertEx.ToKey(Deployment.KeyText), ask);

    /// <summary>There is no way to refuse the download.</summary>
    void OpenConfirmDialog(long fileSize, PatcherAsyncBG.OnConfirm onConfirm)
    {
        if (!IsAlive)
            return;

        var dialog = new CommonDialog(confirmDialog, canvas);
        dialog.Write("Title", StringTag.DownloadAssetTitle);
        // Whole mebibytes, rounded down: 1572864 bytes show as 1, and anything below 1048576 as 0.
        dialog.Write("WIFIText", StringTag.DownloadAssetMessage, fileSize / Mebibyte);
        dialog.ClosesOnTap("Okay", onConfirm.Invoke);
        dialog.ClosesOnBack(onConfirm.Invoke);
    }

    /// <summary>
    /// Multiplies before the integer division, since 512 / 2048 alone would be 0 where 512 * 100 /
    /// 2048 gives 25. A total of zero shows 0 instead of dividing by it.
    /// </summary>
    void OnTotalProgressed(long receivedBytes, long totalSize, int count, int totalCount) => ShowProgress(
        totalSize == 0 ? 0 : receivedBytes * 100 / totalSize, $"{receivedBytes}/{totalSize}  [{count}/{totalCount}]");

    void OnReachabilityChanged(bool reachable)
    {
        // Only the loss is announced; the next progress report writes over the message.
        if (!reachable)
            ProgressBarText.Text = "Check Your Internet Connection";
    }

    void OnErrorOccurred(string fileName, string message)
    {
        if (!IsAlive)
            return;

        Log.Warning($"The download has stopped at {fileName}: {message}");
        ShowProgress(0, Text(StringTag.ErrorDownloadFiles));
        // The pause keeps a lasting failure from starting pass after pass without a break.
        After(SecondsBeforeRetry, () => Patch());
    }

    /// <summary>Passes follow each other until one finds nothing to fetch.</summary>
    void OnAllCompleted(int totalFileCount)
    {
        if (!IsAlive)
            return;

        // With 3 files the patcher is kept and checks again; only a count of 0 lets the scene go
        // on.
        if (totalFileCount > 0)
        {
            ShowProgress(0, Text(StringTag.CheckDownloadFiles));
            Patch();
            return;
        }

        ShowProgress(0, Text(StringTag.CompleteDownloadFiles));
        // The handlers are detached before disposal, so that no late event reaches this scene.
        patcher?.ClearEvent();
        patcher?.Dispose();
        patcher = null;
        Run(OnFinishPatch());
    }

    IEnumerator<Wait> OnFinishPatch()
    {
        AssetBundleManager.ActiveVariants = ["sd"];
        var manifest = AssetBundleManager.Initialize(patchName, "");
        yield return manifest.End;

        // Without a manifest no bundle ever comes.
        string[] languages = manifest.GetAsset<AssetBundleManifest>() == null
            ? []
            : [TextManager.GetLanguageSetting(), "English", "Korean"];
        // The player's own language is tried first, then English, then Korean; the first that
        // yields a text ends the search. If none does, the scene goes on all the same.
        foreach (var language in languages)
        {
            const string Bundle = "textdata";
            var text = AssetBundleManager.LoadAssetAsync(Bundle, language, typeof(string));
            yield return text.End;
            // Unloaded after every attempt, before the break, so each load is matched whether or
            // not it found a text.
            AssetBundleManager.UnloadAssetBundle(Bundle);
            if (text.GetAsset<string>() != null)
                break;
        }

        PromoEvents.CheckPromoEvents(OpenPromoEventWindow, () =>
        {
            if (IsAlive)
                Scenes.Load(SampleScenes.GameService);
        });
    }

    /// <summary>
    /// A missing address becomes an empty one and still goes through the loader, so both cases end
    /// in the same callback.
    /// </summary>
    void OpenPromoEventWindow(string? imageUrl, string? destUrl, PromoEvents.OnCloseWindow onCloseWindow) =>
        ThreadSafeDispatcher.Instance.LoadImageFromUrl(imageUrl ?? "", picture =>
        {
            if (!IsAlive)
                return;

            // A promotion that cannot be shown counts as closed.
            if (picture == null)
                onCloseWindow(doNotShowAgainToday: false);
            else
                UICommon.OpenPromoEventWindow(promoEventFrame, canvas, picture, destUrl ?? "", onCloseWindow);
        });

    void ShowProgress(long percent, string text) => (ProgressBar.Value, ProgressBarText.Text) = ((int)percent, text);
}
