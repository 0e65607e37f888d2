using System.Diagnostics.CodeAnalysis;

namespace Tolvan;

/// <summary>Receives the links that open the game, and passes on those that are its own.</summary>
public sealed class URLScheme : Component
{
    bool isStartLinkTaken;

    public delegate void OpenWithURLScheme(string url, IReadOnlyDictionary<string, string> parameters);

    /// <summary>A link that arrives while nobody listens is dropped.</summary>
    public event OpenWithURLScheme? OnOpenWithURLScheme;

    public static URLScheme Instance => ServiceNode.Of<URLScheme>("TolvanURLSchemeListener");

    /// <summary>The last web link that was accepted.</summary>
    public string? dynamicLink { get; private set; }

    /// <summary>The keys and values behind the question mark, as they stand: nothing is decoded.</summary>
    public static Dictionary<string, string> ParseQueryString(string url)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var piece in url[(url.IndexOf('?') + 1)..].Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Split('=', StringSplitOptions.RemoveEmptyEntries) is [var key, ..] parts)
                parameters[key.Trim()] = parts is [_, var value] ? value.Trim() : "";
        }

        return parameters;
    }

    /// <summary>Delivers the link that the program was started with, once. Call it when the listener is there.</summary>
    public void DeliverStartLink()
    {
        if (!NativeCheckURLScheme())
            return;

        NativeClearURLScheme();
        if (IsWebLink(Device.Current.Link))
            OnDynamicLink(Device.Current.Link);
        else
            NativeOpenURL(Device.Current.Link);
    }

    public void NativeOpenURL(string? url)
    {
        if (IsSchemeLink(url))
            OnOpenWithURLScheme?.Invoke(url, ParseQueryString(url));
    }

    public void OnDynamicLink(string? link, bool isMatch = true)
    {
        dynamicLink = isMatch && IsWebLink(link) ? link : null;
        if (dynamicLink != null)
            OnOpenWithURLScheme?.Invoke(dynamicLink, ParseQueryString(dynamicLink));
    }

    /// <summary>Always false: links are pushed to the listener, never polled.</summary>
    public bool CheckUrlScheme() => false;

    public bool NativeCheckURLScheme() => !isStartLinkTaken && Device.Current.Link != null;

    public void NativeClearURLScheme() => isStartLinkTaken = true;

    public void ClearUrlScheme()
    {
        dynamicLink = null;
        NativeClearURLScheme();
    }

    internal static bool IsSchemeLink([NotNullWhen(true)] string? link) =>
        link?.StartsWith(ProjectSettings.urlScheme, StringComparison.Ordinal) == true;

    internal static bool IsWebLink([NotNullWhen(true)] string? link) =>
        link?.StartsWith(ProjectSettings.DeepLinkAddressPrefix, StringComparison.Ordinal) == true;
}
