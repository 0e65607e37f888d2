using System.Globalization;

namespace Tolvan;

/// <summary>
/// Hands downloads to the device's service, turns its messages into events, and watches whether there is a network.
/// </summary>
public sealed class BGWebClient : Component
{
    public const string NodeName = nameof(BGWebClient);

    const string CopyFailed = "CopyFailed";
    const string GamesOnPcFeature = "com.google.android.play.feature.HPE_EXPERIENCE";
    const int FieldsOfAFile = 3;

    static readonly TimeSpan ErrorCountInterval = TimeSpan.FromHours(1);

    OnOBBInfo? OBBInfoCallback;
    DateTime lastSendTime;

    public delegate void OnAsyncCompleted(string url, ResultCode code);

    public delegate void OnDownloadProgressChanged(string url, long writtenBytes, long expectedWrittenBytes);

    public delegate void OnInternetReachabilityChanged(bool reachable);

    public delegate void OnOBBInfo(List<StoreFile> files);

    public event OnAsyncCompleted? DownloadFileCompleted;
    public event OnDownloadProgressChanged? DownloadProgressChanged;
    public event OnInternetReachabilityChanged? InternaetReachabilityChanged;

    /// <summary>How a download has ended.</summary>
    public enum ResultCode
    {
        Completed,
        Cancelled,
        Error,
    }

    public IDownloadPlugin Plugin { get; set; } = new HttpDownloadPlugin();

    /// <summary>How many patchers use it.</summary>
    public int RefCount { get; set; }

    public bool InternetReachable { get; private set; } = true;

    public static BGWebClient GetInstance() => ServiceNode.Of<BGWebClient>(NodeName);

    /// <summary>Whether this is the store's player for computers, which has no download service.</summary>
    public static bool IsGooglePlayGamesPC() => Device.Current.Facts.Features.Contains(GamesOnPcFeature);

    public bool CheckRef() => RefCount > 0;

    public void ClearEvent() => (DownloadFileCompleted, DownloadProgressChanged, InternaetReachabilityChanged) = (null, null, null);

    /// <summary>The reports name the download by its address.</summary>
    public void DownloadFileAsync(Uri uri, string fileName)
    {
        if (IsGooglePlayGamesPC())
            HTTPDownloadFileAsync(uri.AbsoluteUri, fileName);
        else
            Plugin.Downloads(uri.AbsoluteUri, fileName, "Update Data");
    }

    public string GetOBBFilePath(int versionCode) => Plugin.GetOBBFilePath(versionCode);

    public string GetWritableOBBDir() => Plugin.GetWritableOBBDir();

    public string GetObbGuid() => Plugin.GetObbGuid();

    public string GetSplitApplicationBinarySize() => Plugin.GetSplitApplicationBinarySize();

    public string GetBuildId() => Plugin.GetBuildId();

    /// <summary>With an address given the store is not asked, and the empty list is answered at once.</summary>
    public void GetOBBDownloadInfo(string publicKey, string? obburl, OnOBBInfo callback)
    {
        if (obburl != null)
        {
            callback([]);
            return;
        }

        OBBInfoCallback = callback;
        Plugin.GetOBBDownloadInfo(publicKey);
    }

    /// <param name="text">Address and code, and for an error its reason.</param>
    public void NativeAsyncCompleted(string text)
    {
        InternetReachable = true;
        if (text.Split(',') is not [var url, var number, .. var rest])
            return;

        if ((ResultCode?)NumberOf(number) is not { } code || !Enum.IsDefined(code))
            return;

        DownloadFileCompleted?.Invoke(url, code);
        if (code == ResultCode.Error && rest is [var reason, ..])
            CountError(reason.StartsWith(CopyFailed, StringComparison.Ordinal) ? CopyFailed : reason);
    }

    /// <param name="text">Address, bytes written and bytes expected.</param>
    public void NativeDownloadProgressChanged(string text)
    {
        if (text.Split(',') is not [var url, var first, var second])
            return;

        if ((NumberOf(first), NumberOf(second)) is not ({ } written, { } expected))
            return;

        DownloadProgressChanged?.Invoke(url, written, expected);
        InternetReachable = true;
    }

    /// <param name="text">The number of files, then name, size and address of each.</param>
    public void OBBInfo(string text)
    {
        var fields = text.Split(',');
        var count = (int)(NumberOf(fields[0]) ?? 0);
        var files = fields.Skip(1).Chunk(FieldsOfAFile).Take(count).Where(file => file.Length == FieldsOfAFile);
        OBBInfoCallback?.Invoke([.. files.Select(file => new StoreFile(file[0], NumberOf(file[1]) ?? 0, file[2]))]);
    }

    /// <summary>The name goes at once, so that a patcher that is made in this very frame gets a new client.</summary>
    internal void Release()
    {
        if (--RefCount > 0)
            return;

        Node.Name = "ToBeDestroyed";
        Node.Destroy();
    }

    protected override void Frame()
    {
        if (InternetReachable == (Device.Current.Reachability != Reachability.None))
            return;

        InternetReachable = !InternetReachable;
        InternaetReachabilityChanged?.Invoke(InternetReachable);
    }

    static long? NumberOf(string field) => long.TryParse(field, CultureInfo.InvariantCulture, out var number) ? number : null;

    void HTTPDownloadFileAsync(string url, string fileName) => WatchedDownload.Start(url, fileName, progressed: null, download =>
        DownloadFileCompleted?.Invoke(url, download.Succeeded ? ResultCode.Completed : ResultCode.Error));

    void CountError(string reason)
    {
        if (DateTime.UtcNow - lastSendTime < ErrorCountInterval || !WebClient.HasAddress)
            return;

        lastSendTime = DateTime.UtcNow;
        WebClient.GetInstance(null, DontDestroy: true).RequestKeyCount("BGD_E_" + reason);
    }

    /// <summary>An expansion file as the store lists it.</summary>
    public readonly record struct StoreFile(string Name, long Size, string Address);
}
