using Tolvan;

namespace Staging;

/// <summary>The download service of a build that expects an expansion file of that size.</summary>
public sealed class StoreWithExpansion(int size) : HttpDownloadPlugin
{
    /// <summary>The store's list, as its message spells it.</summary>
    public string Listed { get; set; } = "0";

    public override string GetSplitApplicationBinarySize() => $"{size}";

    public override void GetOBBDownloadInfo(string publicKey) => Dispatcher.Post(() => BGWebClient.GetInstance().OBBInfo(Listed));
}
