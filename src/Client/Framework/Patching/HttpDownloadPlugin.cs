/*
 * Runs each download through WatchedDownload and reports it as comma-separated text, sent by
 * method name to the node of BGWebClient, which splits it again. The field order here must
 * therefore match what its Native… and OBBInfo methods parse.
 */
namespace Tolvan;

/// <summary>
/// Stands in for a download service with plain downloads. The game's data comes with the program: no file is expected.
/// </summary>
public class HttpDownloadPlugin : IDownloadPlugin
{
    /// <summary>
    /// The D format writes the result code as a number, which the receiver needs: success ends in
    /// ",0", a 404 in ",2,Http404".
    /// </summary>
    public void Downloads(string url, string file, string description) => WatchedDownload.Start(
        url,
        file,
        (_, written, expected) => Send(nameof(BGWebClient.NativeDownloadProgressChanged), $"{url},{written},{expected}"),
        download => Send(nameof(BGWebClient.NativeAsyncCompleted), download.Succeeded
            ? $"{url},{BGWebClient.ResultCode.Completed:D}"
            : $"{url},{BGWebClient.ResultCode.Error:D},Http{download.Status:D}"));

    /// <summary>
    /// A count of "0" is parsed into an empty list; posting it lets the caller return first.
    /// </summary>
    public virtual void GetOBBDownloadInfo(string publicKey) => Dispatcher.Post(() => Send(nameof(BGWebClient.OBBInfo), "0"));

    public string GetOBBFilePath(int versionCode) => Path.Join(GetWritableOBBDir(), "main.obb");

    public string GetWritableOBBDir() => Game.DataFolder;

    public string GetObbGuid() => GetBuildId();

    public virtual string GetSplitApplicationBinarySize() => "0";

    public string GetBuildId() => GameIdentity.Version;

    static void Send(string message, string text) => Scenes.Send(BGWebClient.NodeName, message, text);
}
