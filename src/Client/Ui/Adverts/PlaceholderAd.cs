namespace Client;

/// <summary>Stands in for a rewarded video: a few seconds' wait above the game, which can be broken off.</summary>
public sealed class PlaceholderAd : Component, IRewardedAd
{
    public const float Seconds = 3;

    public Bar progress = null!;

    Action<bool>? closed;
    BusyHold? hold;

    public void Show(Action<bool> closed)
    {
        this.closed = closed;
        Node.Active = true;
        hold = DialogManager.BlockTouches(this);
        Tween.Value(Node, 0, 1, Seconds, share => progress.Value = share).InRealTime().Then(() => End(watched: true));
    }

    public void OnClickClose() => End(watched: false);

    public void Dispose() => Node.Destroy();

    void End(bool watched)
    {
        var viewer = closed;
        closed = null;
        hold?.Dispose();
        Dispose();
        viewer?.Invoke(watched);
    }
}

/// <summary>An ad network that always has the placeholder.</summary>
sealed class PlaceholderAdNetwork : IAdNetwork
{
    public void Load(string adUnit, Action<IRewardedAd?> loaded) =>
        Dispatcher.Post(() => loaded(Prefab.Find(nameof(PlaceholderAd))?.Spawn(active: false).Get<PlaceholderAd>()));
}
