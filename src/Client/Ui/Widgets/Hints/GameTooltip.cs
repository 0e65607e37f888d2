/// <summary>Explains the widget on its node while it is held, or after a tap.</summary>
public class GameTooltip : Component
{
    public Node? target;

    /// <summary>Dragging closes the tooltip.</summary>
    public bool isHoldType;

    /// <summary>A tap opens and closes it, in place of holding.</summary>
    public bool isClickType;
    public float pressTime = 0.25f;
    public string titleKey = "";
    public string[]? titleKeyArgs;
    public string textKey = "";
    public string[]? textKeyArgs;
    public int titleSize = 24;
    public TextAlign titleAlignment = TextAlign.Center;
    public int _textSize = 18;
    public TextAlign textAlignment = TextAlign.Left;
    public int padding = 50;
    public GameUITooltip.Pivot pivot;

    GameUITooltip? gameUITooltip;
    bool _isOpendTooltip;

    public string title { get; set; } = "";
    public string text { get; set; } = "";

    /// <summary>The widget's own tap: not raised when the press opened the tooltip.</summary>
    public Signal onClick { get; } = new();

    public GameUITooltip? GameUITooltip => gameUITooltip is { IsAlive: true } ? gameUITooltip : gameUITooltip = GetGameUITooltip();

    public void SetTitleKey(string? key, params string[]? args) => title = Resolve(key, args) ?? title;

    public void SetTextKey(string? key, params string[]? args) => text = Resolve(key, args) ?? text;

    public void Clear()
    {
        title = titleKey = text = textKey = "";
        titleKeyArgs = textKeyArgs = null;
    }

    protected virtual string TextOf(string key, string[] args) => args.Length > 0 ? string.Format(key, args) : key;

    /// <summary>The scene's own view, which the first trigger makes.</summary>
    protected virtual GameUITooltip? GetGameUITooltip() =>
        (Node.Roots.FirstOrDefault(root => root.Name == nameof(GameUITooltip)) ?? Node.Spawn("Prefabs/UI/GameUITooltip"))
        .Get<GameUITooltip>();

    protected override void OnCreate()
    {
        SetTitleKey(titleKey, titleKeyArgs);
        SetTextKey(textKey, textKeyArgs);
        Node.Ensure<Widget>().Touchable = true;
    }

    protected override void OnShow()
    {
        var widget = Node.Ensure<Widget>();
        Listen(widget.Pressed, OnPress);
        Listen(widget.Clicked, _ => OnClick());
        if (isHoldType)
            Listen(widget.Dragged, _ => Withdraw());
    }

    protected override void OnHide() => Withdraw();

    string? Resolve(string? key, string[]? args) => string.IsNullOrEmpty(key) ? null : TextOf(key, args ?? []);

    void OnPress(bool isDown)
    {
        if (isClickType)
            return;

        if (isDown)
            Run(UpdateUI(pressTime), nameof(UpdateUI));
        else
            Withdraw();
    }

    void OnClick()
    {
        if (isClickType && GameUITooltip is { } view)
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
