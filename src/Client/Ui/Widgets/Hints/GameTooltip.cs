/// <summary>Explains the widget on its node while it is held, or after a tap.</summary>
public class GameTooltip : Component
{
    public Node? target;

    /// <summary>
    /// May hold a view that has since been destroyed, so it is used only after a check of IsAlive.
    /// </summary>
    GameUITooltip? gameUITooltip;
    /// <summary>
    /// True once a hold has lasted long enough; OnClick reads it to tell a tap from the end of a
    /// hold.
    /// </summary>
    bool _isOpendTooltip;

    /// <summary>Dragging closes the tooltip.</summary>
    public bool IsHoldType { get; set; }

    /// <summary>A tap opens and closes it, in place of holding.</summary>
    public bool IsClickType { get; set; }
    public float PressTime { get; set; } = 0.25f;
    public string TitleKey { get; set; } = "";
    public string[]? TitleKeyArgs { get; set; }
    public string TextKey { get; set; } = "";
    public string[]? TextKeyArgs { get; set; }
    public int TitleSize { get; set; } = 24;
    public TextAlign TitleAlignment { get; set; } = TextAlign.Center;
    public int TextSize { get; set; } = 18;
    public TextAlign TextAlignment { get; set; } = TextAlign.Left;
    public int Padding { get; set; } = 50;
    public GameUITooltip.Pivot Pivot { get; set; }

    public string title { get; set; } = "";
    public string text { get; set; } = "";

    /// <summary>The widget's own tap: not raised when the press opened the tooltip.</summary>
    public Signal onClick { get; } = new();

    /// <summary>
    /// Looks the view up on first use and again after the cached one has died. Withdraw reads the
    /// field instead, so that closing never creates a view.
    /// </summary>
    public GameUITooltip? GameUITooltip => gameUITooltip is { IsAlive: true } ? gameUITooltip : gameUITooltip = GetGameUITooltip();

    /// <summary>
    /// An empty or null key leaves the title as it was; only Clear empties it.
    /// </summary>
    public void SetTitleKey(string? key, params string[]? args) => title = Resolve(key, args) ?? title;

    public void SetTextKey(string? key, params string[]? args) => text = Resolve(key, args) ?? text;

    public void Clear()
    {
        title = TitleKey = text = TextKey = "";
        TitleKeyArgs = TextKeyArgs = null;
    }

    /// <summary>
    /// The key is itself the text here, and is treated as a format only when there are arguments,
    /// so braces in a plain text do no harm.
    /// </summary>
    protected virtual string TextOf(string key, string[] args) => args.Length > 0 ? string.Format(key, args) : key;

    /// <summary>The scene's own view, which the first trigger makes.</summary>
    protected virtual GameUITooltip? GetGameUITooltip() =>
        (Node.Roots.FirstOrDefault(root => root.Name == nameof(GameUITooltip)) ?? Node.Spawn("Prefabs/UI/GameUITooltip"))
        .Get<GameUITooltip>();

    protected override void OnCreate()
    {
        // The keys are resolved once, at creation; a key property that is set later changes
        // nothing until SetTitleKey or SetTextKey is called.
        SetTitleKey(TitleKey, TitleKeyArgs);
        SetTextKey(TextKey, TextKeyArgs);
        Node.Ensure<Widget>().Touchable = true;
    }

    protected override void OnShow()
    {
        var widget = Node.Ensure<Widget>();
        Listen(widget.Pressed, OnPress);
        Listen(widget.Clicked, _ => OnClick());
        if (IsHoldType)
            Listen(widget.Dragged, _ => Withdraw());
    }

    protected override void OnHide() => Withdraw();

    string? Resolve(string? key, string[]? args) => string.IsNullOrEmpty(key) ? null : TextOf(key, args ?? []);

    void OnPress(bool isDown)
    {
        // Without this, letting go would withdraw the tooltip that a tap is meant to toggle.
        if (IsClickType)
            return;

        // Runs under a name, by which Withdraw can stop it before the delay is over.
        if (isDown)
            Run(UpdateUI(PressTime), nameof(UpdateUI));
        else
            Withdraw();
    }

    void OnClick()
    {
        // With no view to be had, a tap falls through to the other branch and counts as the
        // widget's own.
        if (IsClickType && GameUITooltip is { } view)
        {
            if (view.IsShow)
                view.CloseTooltip();
            else
                view.ShowTooltip(this);
        }
        else if (!_isOpendTooltip)
        {
            onClick.Raise();
        }
    }

    IEnumerator<Wait> UpdateUI(float delay)
    {
        // Reset at the next press and not in Withdraw, because the click that follows a release
        // still needs the answer. With a PressTime of 0.25, a release after 0.1 seconds leaves it
        // false and the tap is raised; after 0.4 seconds it is true and the tap is swallowed.
        _isOpendTooltip = false;
        yield return Wait.RealSeconds(delay);
        _isOpendTooltip = true;
        GameUITooltip?.ShowTooltip(this);
    }

    void Withdraw()
    {
        Stop(nameof(UpdateUI));
        if (gameUITooltip is { IsAlive: true })
            gameUITooltip.CloseTooltip();
    }
}
