using System.Text.Json.Nodes;

namespace Tolvan;

/// <summary>The social network, asked in the name of whoever is signed in to it. It answers in a later frame.</summary>
public interface ISocialNetwork
{
    void RefreshAccessToken(Action answered);

    /// <param name="path">With its query, such as "/me/friends?fields=id,name".</param>
    void Graph(string path, HttpMethod method, Action<GraphAnswer> answered);
}

/// <summary>What the social network says to a request: a record, a picture, or why there is neither.</summary>
public sealed record GraphAnswer(JsonObject? Result = null, Texture? Picture = null, string? Error = null, bool Cancelled = false);
