namespace Tolvan;

/// <summary>A download of a large file, which tells how far it has come.</summary>
static class WatchedDownload
{
    const float TimeLimit = 60 * 60;

    public static Download Start(string url, string file, BGWebClient.OnDownloadProgressChanged progressed, Action<Download> ended)
    {
        var download = Download.ToFile(url, file, timeLimit: TimeLimit);
        Routine.Start(Watch());
        return download;

        IEnumerator<Wait> Watch()
        {
            long told = 0;
            while (!download.Done)
            {
                yield return Wait.Frame;
                if (download.Received > told)
                    progressed(url, told = download.Received, download.Expected);
            }

            ended(download);
        }
    }
}
