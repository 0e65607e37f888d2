namespace Tolvan;

/// <summary>The device's download service. It answers later, with named messages to the node of <see cref="BGWebClient"/>.</summary>
public interface IDownloadPlugin
{
    void Downloads(string url, string file, string description);

    /// <summary>Asks the store for its list of expansion files.</summary>
    void GetOBBDownloadInfo(string publicKey);

    string GetOBBFilePath(int versionCode);

    string GetWritableOBBDir();

    /// <summary>The identifier that this build's expansion file carries.</summary>
    string GetObbGuid();

    /// <summary>The size of this build's expansion file, in bytes.</summary>
    string GetSplitApplicationBinarySize();

    string GetBuildId();
}
