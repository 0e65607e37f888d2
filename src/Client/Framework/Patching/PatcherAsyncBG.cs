using Tolvan;

namespace G.Network;

/// <summary>Brings a local folder up to date with a patch folder on a web server, one pass at a time.</summary>
/// <remarks>
/// Files come side by side through the device's download service. After a pass has failed, the next ones fetch them directly
/// and one after the other, until one completes. All events are raised through the dispatcher, in order.
/// </remarks>
public sealed partial class PatcherAsyncBG : IDisposable
{
    public const string PatchBin = "Patch.bin";

    const string ServiceError = "Error";

    readonly string baseUrl;
    readonly BGWebClient client = BGWebClient.GetInstance();

    List<PatcherItem> patcherItems = [];
    OnOpenConfirmDialog? OpenConfirmDialog;
    ListRequest? list;
    Download? directDownload;
    PatchStep patchStep;
    bool hasErrorBGWebClient;
    bool isDisposed;

    /// <summary>Takes the download service over from any older patcher.</summary>
    public PatcherAsyncBG(string url)
    {
        baseUrl = url;
        client.RefCount++;
        client.ClearEvent();
        client.DownloadFileCompleted += OnAsyncCompleted;
        client.DownloadProgressChanged += OnDownloadProgressChanged;
        client.InternaetReachabilityChanged += reachable => ReachabilityChanged?.Invoke(reachable);
    }

    /// <param name="onConfirm">No file is fetched before it is called.</param>
    public delegate void OnOpenConfirmDialog(long fileSize, OnConfirm onConfirm);

    public delegate void OnConfirm();

    public delegate void OnProgressed(
        string fileName, long fileDownloadedByte, long fileLength, int currentFileCount, int totalFileCount);

    public delegate void OnTotalProgressed(long totalDownloadedByte, long totalLength, int count, int totalCount);

    public delegate void OnFileCompleted(string fileName, int currentFileCount, int totalFileCount);

    public delegate void OnErrorOccurred(string fileName, string message);

    public delegate void OnReachabilityChanged(bool reachable);

    /// <param name="totalFileCount">How many files the pass has fetched; 0 when nothing was stale.</param>
    public delegate void OnAllCompleted(int totalFileCount);

    public event OnProgressed? Progressed;
    public event OnTotalProgressed? TotalProgressed;
    public event OnFileCompleted? FileCompleted;
    public event OnErrorOccurred? ErrorOccurred;
    public event OnReachabilityChanged? ReachabilityChanged;
    public event OnAllCompleted? AllCompleted;

    enum PatchStep
    {
        None,
        WaitPatchInfo,
        WaitDataFiles,
    }

    int CompletedCount => patcherItems.Count(item => item.IsCompleted);

    long TotalSize => patcherItems.Sum(item => item.ZipSize);

    public static bool IsCacheable(UInt128 hash) => hash != 0;

    public static bool IsCached(string name, UInt128 hash) =>
        name.EndsWith(".manifest", StringComparison.Ordinal) || (IsCacheable(hash) && AssetBundle.IsCached(name, hash));

    /// <param name="isOnlyUseBaseUrl">The base address is the patch folder itself, without platform and patch name.</param>
    public void Patch(
        string patchName, string dstFolder, uint[] key, OnOpenConfirmDialog? callback,
        string patchbin = PatchBin, bool isOnlyUseBaseUrl = false)
    {
        var folder = isOnlyUseBaseUrl ? "" : $"{AssetBundleUtility.GetPlatformName()}/{patchName}".TrimEnd('/') + "/";
        var request = new ListRequest(new Uri(baseUrl + folder), patchbin, Path.GetFullPath(dstFolder), key);
        BeginPass(callback);
        list = request;

        Directory.CreateDirectory(request.TargetFolder);
        Fetch(request.Address, request.File, error => OnListFetched(request, error));
    }

    /// <summary>Stops hearing from the download service.</summary>
    public void ClearEvent() => client.ClearEvent();

    /// <summary>The last patcher to go takes the download service with it.</summary>
    public void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        EndPass();
        Dispatcher.Post(client.Release);
    }

    void BeginPass(OnOpenConfirmDialog? callback)
    {
        EndPass();
        (OpenConfirmDialog, patcherItems, patchStep) = (callback, [], PatchStep.WaitPatchInfo);
    }

    void EndPass()
    {
        directDownload?.Cancel();
        (directDownload, list, patchStep) = (null, null, PatchStep.None);
    }

    /// <param name="endedDirectly">Takes the error of a direct download, or null. The service reports by address instead.</param>
    void Fetch(Uri address, string file, Action<string?> endedDirectly)
    {
        if (!hasErrorBGWebClient)
        {
            client.DownloadFileAsync(address, file);
            return;
        }

        directDownload = WatchedDownload.Start(address.AbsoluteUri, file, OnDownloadProgressChanged, download =>
        {
            if (download == directDownload)
                endedDirectly(download.Error);
        });
    }

    void OnAsyncCompleted(string url, BGWebClient.ResultCode code)
    {
        // While the direct way is taken, the service can only be reporting what is left of a failed pass.
        if (code == BGWebClient.ResultCode.Cancelled || hasErrorBGWebClient)
            return;

        var error = code == BGWebClient.ResultCode.Error ? ServiceError : null;
        if (patchStep == PatchStep.WaitPatchInfo && url == list?.Address.AbsoluteUri)
            OnListFetched(list, error);
        else if (SearchItem(url) is { } item)
            OnFileFetched(item, error);
    }

    void OnListFetched(ListRequest request, string? error)
    {
        list = null;
        if (error != null)
        {
            Fail(request.Name, error);
            return;
        }

        try
        {
            var bytes = File.ReadAllBytes(request.File);
            StoredObject.DeleteFile(request.File);
            var listed = PatchList.Read(bytes, request.Key, request.PatchFolder, request.TargetFolder);
            Offer(listed.FindAll(item => !IsCached(item.FileName, item.Hash128) && !item.IsUpToDate));
        }
        catch (Exception failure) when (SafePath.IsBadFile(failure))
        {
            Fail(request.Name, $"Invalid Patch Info ({failure.Message})");
        }
    }

    void Offer(List<PatcherItem> items)
    {
        patcherItems = items;
        if (items.Count == 0)
            Complete();
        else if (OpenConfirmDialog is { } ask)
            Dispatcher.Post(() => ask(TotalSize, Start));
        else
            Start();

        void Start()
        {
            if (patcherItems != items || patchStep != PatchStep.WaitPatchInfo)
                return;

            patchStep = PatchStep.WaitDataFiles;
            foreach (var item in hasErrorBGWebClient ? items[..1] : items)
                DownloadFile(item);
        }
    }

    void DownloadFile(PatcherItem item) => Fetch(item.URL, item.Fetched, error => OnFileFetched(item, error));

    PatcherItem? SearchItem(string url) =>
        patchStep == PatchStep.WaitDataFiles ? patcherItems.Find(item => !item.IsCompleted && item.IsFetchedFrom(url)) : null;

    void OnDownloadProgressChanged(string url, long writtenBytes, long expectedBytes)
    {
        if (SearchItem(url) is not { } item)
            return;

        item.ReceivedSize = writtenBytes;
        var (received, total) = (patcherItems.Sum(each => each.ReceivedSize), TotalSize);
        var (completed, count) = (CompletedCount, patcherItems.Count);
        Dispatcher.Post(() =>
        {
            Progressed?.Invoke(item.FileName, writtenBytes, expectedBytes, completed, count);
            TotalProgressed?.Invoke(received, total, completed, count);
        });
    }

    void OnFileFetched(PatcherItem item, string? error)
    {
        if ((error ?? Install(item)) is { } failure)
        {
            Fail(item.FileName, failure);
            return;
        }

        var (completed, count) = (CompletedCount, patcherItems.Count);
        Dispatcher.Post(() => FileCompleted?.Invoke(item.FileName, completed, count));
        if (completed == count)
            Complete();
        else if (hasErrorBGWebClient)
            DownloadFile(patcherItems[completed]);
    }

    /// <returns>Why the file could not be installed, or null.</returns>
    static string? Install(PatcherItem item)
    {
        try
        {
            item.Install();
            return null;
        }
        catch (Exception failure) when (SafePath.IsBadFile(failure))
        {
            return failure.Message;
        }
    }

    void Complete()
    {
        EndPass();
        hasErrorBGWebClient = false;

        var count = patcherItems.Count;
        Dispatcher.Post(() => AllCompleted?.Invoke(count));
    }

    void Fail(string fileName, string message)
    {
        EndPass();
        hasErrorBGWebClient = true;
        Dispatcher.Post(() => ErrorOccurred?.Invoke(fileName, message));
    }

    sealed record ListRequest(Uri PatchFolder, string Name, string TargetFolder, uint[] Key)
    {
        public Uri Address => new(PatchFolder, Name);

        public string File => Path.Join(TargetFolder, Name);
    }
}
