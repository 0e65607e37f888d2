using System.Text.Json;
using G.Util;

namespace Tolvan;

/// <summary>How the ad gate and the install tracker are spoken to: a name with a record behind it, as JSON, compressed.</summary>
static class PromotionPost
{
    public static string TextOf<T>(string name, T record) => name + JsonSerializer.Serialize(record);

    /// <returns>The answer's body; null for any failure, since the game goes on without these services.</returns>
    public static async Task<byte[]?> Send(string address, string text, TimeSpan timeLimit)
    {
        try
        {
            using var stop = new CancellationTokenSource(timeLimit);
            using var body = new ByteArrayContent(GCompressor.Compress(text));
            using var response = await WebPost.Http.PostAsync(address, body, stop.Token);
            return response.IsSuccessStatusCode ? await response.Content.ReadAsByteArrayAsync(stop.Token) : null;
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException)
        {
            return null;
        }
    }

    /// <summary>Empty while the setting names no host.</summary>
    public static string AddressOf(string hostSetting, int port) =>
        Deployment.Setting(hostSetting, "") is { Length: > 0 } host ? $"https://{host}:{port}/Gate" : "";
}
