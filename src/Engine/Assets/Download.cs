using System.Net;
using System.Text;

namespace Engine;

/// <summary>Fetches one address over HTTP or HTTPS on a worker. It ends exactly once, on the main thread, in a later frame.</summary>
public sealed class Download
{
    const float DefaultTimeLimit = 30;
    const int LargestInMemory = 64 << 20;

    static readonly HttpClient Http = new(new SocketsHttpHandler { Proxy = new DirectLoopback() })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    static readonly HashSet<Download> Running = [];

    readonly CancellationTokenSource stop = new();
    readonly (string Final, string Partial)? file;
    byte[] arrived = [];
    long received;
    long expected;
    bool cancelled;

    static Download() => Game.OnReset(() =>
    {
        foreach (var download in Running)
            download.Cancel();

        Running.Clear();
    });

    Download(string address, string? file, float timeLimit, Action<Download>? ended)
    {
        this.file = file is null ? null : (file, $"{file}.{Guid.NewGuid():N}.part");
        Running.Add(this);
        stop.CancelAfter(TimeSpan.FromSeconds(timeLimit));
        Task.Run(async () =>
        {
            var error = await Fetch(address);
            if (error is not null)
                DeletePartialFile();

            Dispatcher.Post(() => Finish(error, ended));
        });
    }

    public bool Done { get; private set; }

    public bool Succeeded => Done && Error is null;

    /// <summary>Why it failed. It never holds the address, whose query may be secret.</summary>
    public string? Error { get; private set; }

    /// <summary>The server's status; 0 when none arrived.</summary>
    public HttpStatusCode Status { get; private set; }

    /// <summary>What arrived; empty for a failure and for a download into a file.</summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    public long Received => Volatile.Read(ref received);

    /// <summary>The length that the server has announced; 0 when it has not.</summary>
    public long Expected => Volatile.Read(ref expected);

    /// <param name="timeLimit">Real seconds for the whole download.</param>
    public static Download Get(string address, Action<Download>? ended = null, float timeLimit = DefaultTimeLimit) =>
        new(address, null, timeLimit, ended);

    /// <summary>Downloads beside the file and renames, so that a cut download leaves nothing.</summary>
    public static Download ToFile(string address, string file, Action<Download>? ended = null, float timeLimit = DefaultTimeLimit) =>
        new(address, Path.GetFullPath(file), timeLimit, ended);

    /// <summary>Unless it is done already it fails, even if its last byte has arrived.</summary>
    public void Cancel()
    {
        if (Done)
            return;

        cancelled = true;
        stop.Cancel();
    }

    void Finish(string? error, Action<Download>? ended)
    {
        // One that began before a reset belongs to a game that is gone.
        if (!Running.Remove(this))
            return;

        stop.Dispose();
        Error = cancelled ? "cancelled" : error ?? Keep();
        DeletePartialFile();
        Done = true;
        ended?.Invoke(this);
    }

    /// <returns>Why what has arrived could not be kept.</returns>
    string? Keep()
    {
        Bytes = arrived;
        try
        {
            if (file is var (final, partial))
                File.Move(partial, final, overwrite: true);

            return null;
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            return failure.Message;
        }
    }

    void DeletePartialFile()
    {
        try
        {
            if (file is var (_, partial) && File.Exists(partial))
                File.Delete(partial);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"The remains of a download could not be deleted: {failure.Message}");
        }
    }

    async Task<string?> Fetch(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return "not an HTTP address";

        try
        {
            using var response = await Http.GetAsync(uri, HttpCompletionOption.ResponseHeadersRead, stop.Token);
            Status = response.StatusCode;
            if (!response.IsSuccessStatusCode)
                return $"status {(int)Status}";

            Volatile.Write(ref expected, response.Content.Headers.ContentLength ?? 0);
            await (file is var (_, partial) ? IntoFile(response.Content, partial) : IntoMemory(response.Content));
            return null;
        }
        catch (OperationCanceledException)
        {
            return "timed out";
        }
        catch (Exception failure) when (failure is HttpRequestException || SafeFile.IsFileFailure(failure))
        {
            return failure.Message;
        }
        catch (Exception failure)
        {
            // A redirect to nonsense throws other kinds, whose texts may hold the address. The download must still end.
            return failure.GetType().Name;
        }
    }

    async Task IntoMemory(HttpContent content)
    {
        using var memory = new MemoryStream();
        await Copy(content, memory, LargestInMemory);
        arrived = memory.ToArray();
    }

    async Task IntoFile(HttpContent content, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        await using var stream = File.Create(path);
        await Copy(content, stream, long.MaxValue);
        stream.Flush(flushToDisk: true);
    }

    async Task Copy(HttpContent content, Stream target, long limit)
    {
        await using var source = await content.ReadAsStreamAsync(stop.Token);
        var buffer = new byte[32 << 10];
        while (await source.ReadAsync(buffer, stop.Token) is > 0 and var count)
        {
            if (Interlocked.Add(ref received, count) > limit)
                throw new IOException("The answer is too large.");

            await target.WriteAsync(buffer.AsMemory(0, count), stop.Token);
        }
    }
}
