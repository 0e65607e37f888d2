/*
 * Receives links from several callbacks, keeps the latest of each kind in its own field and passes
 * each on as it is accepted. A kept link stays until ClearDeferredDeepLink, so a listener that
 * subscribes later still gets it through CheckDeferredDeepLink. Invite links take a separate path:
 * GenerateUserInviteLink stores the callback, and AnswerInviter hands it the result.
 */
namespace Tolvan;

/// <summary>
/// Keeps the links that the install-attribution service resolves, also after a fresh install, until somebody listens.
/// </summary>
public sealed class DeferredDeepLinkManager : Component
{
    const string WrappedLinkKey = "deep_link_sub9";

    /// <summary>
    /// Held while a listener is added and served. The same thread may enter a Lock again, so a
    /// handler can unsubscribe itself during that delivery.
    /// </summary>
    readonly Lock gate = new();
    URLScheme.OpenWithURLScheme? _onOpenWithDeepLink;
    string? oneLink;
    string? dynamicLink;
    string? urlSchemeLink;
    Action<bool, string>? inviter;

    public delegate void ConversionData(
        bool isFirstLaunch, string af_status, IReadOnlyDictionary<string, object> parameters,
        IReadOnlyDictionary<string, string> sub9Parameters);

    /// <summary>A new listener has the kept link delivered at once.</summary>
    public event URLScheme.OpenWithURLScheme OnOpenWithDeepLink
    {
        add
        {
            lock (gate)
            {
                _onOpenWithDeepLink += value;
                CheckDeferredDeepLink();
            }
        }
        remove
        {
            lock (gate)
                _onOpenWithDeepLink -= value;
        }
    }

    public event ConversionData? OnConversionData;

    public static DeferredDeepLinkManager Instance => ServiceNode.Of<DeferredDeepLinkManager>("TolvanDeferredDeepLinkManager");

    public static Dictionary<string, string> ParseQueryString(string url) => URLScheme.ParseQueryString(url);

    public bool CheckDeferredDeepLink()
    {
        // One link is chosen, in this order: wrapped, dynamic, scheme. It is not cleared by
        // delivery, and Deliver raises the whole event, so earlier listeners hear it again when
        // another subscribes. True says that a link was kept, not that somebody heard it.
        if ((oneLink ?? dynamicLink ?? urlSchemeLink) is not { } link)
            return false;

        Deliver(link);
        return true;
    }

    public void ClearDeferredDeepLink() => oneLink = dynamicLink = urlSchemeLink = null;

    public void SubscribeAttributionDeepLink() => Device.Current.Report(ReportKind.Attribution, $"deep links to {Node.Name}");

    /// <summary>This device has no attribution service to shorten it, so the link spells its parameters out.</summary>
    public void GenerateUserInviteLink(string linkId, IReadOnlyDictionary<string, string> parameters, Action<bool, string> callback)
    {
        inviter = callback;
        var query = string.Join('&',
            parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        // Posted, so the callback does not run inside this call; the query is already built, so
        // later changes to the parameters have no effect. Id "a b" with k = "1&2" ends in
        // "a%20b?k=1%262".
        Dispatcher.Post(() =>
            onInviteLinkGenerated($"{ProjectSettings.DeepLinkAddressPrefix}{Uri.EscapeDataString(linkId)}?{query}"));
    }

    public void OnDynamicLink(string? link, bool isMatch = true)
    {
        if (isMatch && URLScheme.IsWebLink(link))
            Deliver(dynamicLink = link);
    }

    public void onDeepLinking(bool isFound, IReadOnlyDictionary<string, object> data)
    {
        if (!isFound)
            return;

        var link = data.GetValueOrDefault("link")?.ToString();
        // A scheme link that itself carries the wrapped key is not delivered as it stands; only
        // the web link found in the data counts then.
        if (URLScheme.IsSchemeLink(link) && !ParseQueryString(link).ContainsKey(WrappedLinkKey))
            Deliver(urlSchemeLink = link);

        if (WrappedLinkOf(data) is { } wrapped)
            Deliver(oneLink = wrapped);
    }

    public void onConversionDataSuccess(IReadOnlyDictionary<string, object> data) => OnConversionData?.Invoke(
        data.GetValueOrDefault("is_first_launch") is true,
        data.GetValueOrDefault("af_status")?.ToString() ?? "",
        data,
        WrappedLinkOf(data) is { } wrapped ? ParseQueryString(wrapped) : []);

    public void onInviteLinkGenerated(string link) => AnswerInviter(true, link);

    public void onInviteLinkGeneratedFailure(string error) => AnswerInviter(false, error);

    static string? WrappedLinkOf(IReadOnlyDictionary<string, object> data)
    {
        // Unescaping comes first, so that backslashes written as %5C are also caught when runs of
        // three are removed: a\\\/b becomes a/b. A missing value turns into empty text and has to
        // pass the same prefix test.
        var cleaned = Uri.UnescapeDataString(data.GetValueOrDefault(WrappedLinkKey)?.ToString() ?? "").Replace(@"\\\", "");
        return URLScheme.IsWebLink(cleaned) ? cleaned : null;
    }

    void Deliver(string link) => _onOpenWithDeepLink?.Invoke(link, ParseQueryString(link));

    void AnswerInviter(bool succeeded, string text)
    {
        var waiting = inviter;
        // Cleared before the call, so that the callback can ask for another link without losing
        // its new registration, and a second answer finds nobody waiting.
        inviter = null;
        waiting?.Invoke(succeeded, text);
    }
}
