namespace Client;

/// <summary>A page whose list is fetched once a visit, and then when the player asks for it, but not all the time.</summary>
public abstract class FriendListPage : View
{
    const float CheckSeconds = 0.5f;

    public Scroll scrollView = null!;
    public Wrap friendsGrid = null!;
    public Button refreshButton = null!;
    public Sprite refreshButtonIcon = null!;
    public Label refreshCount = null!;
    public Label friendCount = null!;
    public Node emptyLabel = null!;

    bool expectsNews = true;

    protected static FriendsModel Friends => ModelCenter.Friends;

    /// <summary>Before this the list is not worth asking for again.</summary>
    protected abstract DateTime NextUpdate { get; }

    public void ExpectNews() => expectsNews = true;

    public override void StartProcess()
    {
        scrollView.ResetPosition();
        if (expectsNews)
            UpdateData();

        expectsNews = false;
        Run(WatchRefreshButton(), nameof(WatchRefreshButton));
    }

    public void OnClickRefreshButton()
    {
        var hold = DialogManager.ShowIndicator(this);
        UpdateData(hold.Dispose);
    }

    protected abstract void Request(Action<bool> onFinished);

    /// <summary>The player has seen the list, so nobody on it is new any longer.</summary>
    protected abstract void ClearMarks();

    protected void ShowCount(int count, int limit)
    {
        friendCount.Text = $"({count}/{limit})";
        emptyLabel.Active = count == 0;
    }

    protected override void OnHide()
    {
        ClearMarks();
        ModelCenter.Guide.CheckFriends(notify: true);
    }

    void UpdateData(Action? onFinished = null)
    {
        if (Utils.RemainTime(NextUpdate) > TimeSpan.Zero)
        {
            onFinished?.Invoke();
            return;
        }

        Request(_ =>
        {
            UpdateRefereshButtonUI();
            onFinished?.Invoke();
        });
    }

    void UpdateRefereshButtonUI()
    {
        var left = Utils.RemainTime(NextUpdate);
        refreshButton.Usable = left < TimeSpan.Zero;
        refreshButtonIcon.Color = refreshButton.Usable ? Color.White : Color.Black.WithAlpha(0.5f);
        refreshCount.Node.Active = !refreshButton.Usable;
        refreshCount.Text = ((int)left.TotalSeconds).ToString();
    }

    IEnumerator<Wait> WatchRefreshButton()
    {
        while (true)
        {
            UpdateRefereshButtonUI();
            yield return Wait.Seconds(CheckSeconds);
        }
    }
}
