using System.Net.Http.Headers;

namespace Tolvan;

/// <summary>One attempt of the web transport: a POST on a worker, whose outcome comes back through the dispatcher.</summary>
static class WebPost
{
    /// <summary>Far above any real answer; a server's word alone must not claim the memory.</summary>
    const int LongestAnswer = 16 * 1024 * 1024;

    /// <summary>Redirections are not followed: a pass goes only to the address it was meant for.</summary>
    public static readonly HttpClient Http = new(new SocketsHttpHandler
    {
        MaxConnectionsPerServer = 10,
        AllowAutoRedirect = false,
        Proxy = new DirectLoopback(),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>Calls exactly one of the two on the main thread, unless it was cancelled before.</summary>
    public static void Start(Uri address, byte[] body, Action<byte[]> answered, Action<int, string> failed, CancellationToken cancel)
    {
        Task.Run(async () =>
        {
            try
            {
                var answer = await Exchange(address, body, cancel);
                HandBack(() => answered(answer));
            }
            catch (Exception failure)
            {
                var error = failure is InvalidDataException
                    ? ProtoWebClient.PWC_DeserializeError
                    : ProtoWebClient.PWC_HttpWebRequestError;
                HandBack(() => failed(error, failure.Message));
            }
        }, cancel);

        void HandBack(Action outcome) => Dispatcher.Post(() =>
        {
            if (!cancel.IsCancellationRequested)
                outcome();
        });
    }

    static async Task<byte[]> Exchange(Uri address, byte[] body, CancellationToken cancel)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = new ByteArrayContent(body) };
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/octet-stream");

        using var response = await Http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel);
        response.EnsureSuccessStatusCode();
        if (response.Content.Headers.ContentLength is not (<= LongestAnswer and { } length))
            throw new InvalidDataException("The answer declares no usable length.");

        try
        {
            var answer = new byte[length];
            await using var stream = await response.Content.ReadAsStreamAsync(cancel);
            await stream.ReadExactlyAsync(answer, cancel);
            return answer;
        }
        catch (IOException failure)
        {
            throw new InvalidDataException("Received Data Length is Wrong", failure);
        }
    }
}
