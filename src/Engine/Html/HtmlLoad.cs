/*
 * Runs a page load as an iterator that Continue advances to its next yield, so waiting means
 * returning true and looking again at the next call. The steps fetch the page if needed, parse it
 * on a worker, fetch its pictures together, and decode them on a worker. Page is set last; a
 * failed or oversized page sets Error instead and leaves Page null.
 */
namespace Engine;

/// <summary>Fetches and reads one page with its pictures, without holding up a frame.</summary>
sealed class HtmlLoad
{
    const float TimeLimit = 15;
    const int LongestPage = 1 << 20;
    const int MostPictures = 32;

    readonly List<Download> downloads = [];
    readonly IEnumerator<bool> steps;

    /// <param name="html">The page itself; null to fetch it from the address.</param>
    public HtmlLoad(string address, string? html)
    {
        Address = address;
        // This only creates the iterator; no download starts before the first Continue.
        steps = Steps(html);
    }

    public string Address { get; }

    /// <summary>Set when the load has ended well.</summary>
    public HtmlPage? Page { get; private set; }

    public string Error { get; private set; } = "";

    /// <summary>Takes the next steps that are due; false once the load has ended.</summary>
    public bool Continue() => steps.MoveNext();

    public void Cancel() => downloads.ForEach(download => download.Cancel());

    IEnumerator<bool> Steps(string? html)
    {
        if (html is null)
        {
            var download = Fetch(Address);
            while (!download.Done)
                yield return true;

            // The size is checked once the download is done, against 1,048,576 bytes.
            if (download.Error is not null || download.Bytes.Length > LongestPage)
            {
                Error = download.Error ?? "the page is too large";
                yield break;
            }

            html = download.Text;
        }

        var reading = Task.Run(() => new HtmlPage(html, Uri.TryCreate(Address, UriKind.Absolute, out var uri) ? uri : null));
        while (!reading.IsCompleted)
            yield return true;

        // A task that threw also counts as completed, and Result then throws its exception out of
        // Continue.
        var page = reading.Result;
        // Distinct comes before ToDictionary, which throws on a repeated key. ToDictionary also
        // starts the fetches at once, so they run side by side.
        var pictures = page.Blocks.OfType<HtmlFigure>()
            .Select(figure => figure.Image["src"] ?? "")
            .Where(source => source != "" && page.Resolve(source)?.Scheme is "http" or "https")
            .Distinct()
            .Take(MostPictures)
            .ToDictionary(source => source, source => Fetch(page.Resolve(source)!.AbsoluteUri));
        while (!downloads.TrueForAll(download => download.Done))
            yield return true;

        var decoding = Task.Run(() => Decode(pictures, page));
        while (!decoding.IsCompleted)
            yield return true;

        Page = page;
    }

    static void Decode(Dictionary<string, Download> pictures, HtmlPage page)
    {
        foreach (var (source, download) in pictures)
        {
            // A picture that fails is left out of Pictures and does not fail the page.
            if (download.Succeeded && Texture.Decode(download.Bytes, source) is { } texture)
                page.Pictures[source] = texture;
        }
    }

    Download Fetch(string address)
    {
        downloads.Add(Download.Get(address, timeLimit: TimeLimit));
        return downloads[^1];
    }
}
