namespace Tolvan;

/// <summary>A download of a large file, which tells how far it has come and fails when it stalls.</summary>
static class WatchedDownload
{
    // Seconds: for the whole file, and without a single byte arriving.
    const float TimeLimit = 60 * 60;
    const float LongestSilence = 30;

    public static Download Start(
        string url, string file, BGWebClient.OnDownloadProgressChanged? progressed, Action<Download> ended)
    {
        var download = Download.ToFile(url, file, timeLimit: TimeLimit);
        Routine.Start(Watch());
        return download;

        IEnumerator<Wait> Watch()
        {
            var (told, heardAt) = (0L, Time.Real);
            while (!download.Done)
            {
                yield return Wait.Frame;
                if (download.Received > told)
                {
                    (told, heardAt) = (download.Received, Time.Real);
                    progressed?.Invoke(url, told, download.Expected);
                }
                else if (Time.Real - heardAt > LongestSilence)
                {
                    download.Cancel();
                }
            }

            ended(download);
        }
    }
}
