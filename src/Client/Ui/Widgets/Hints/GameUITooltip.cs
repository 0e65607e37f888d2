/// <summary>The box in which tooltips appear: it wraps their text, follows their widget and stays on the screen.</summary>
public class GameUITooltip : Component
{
    const float Margin = 25;
    const float TitleGap = 20;

    /// <summary>The box keeps to the width that the screens were drawn for, and to that area's share of the height.</summary>
    const float DrawnWidth = 1280;

    public Sprite backgroudSprite = null!;
    public Label titleLabel = null!;
    public Label textLabel = null!;
    public Sprite lineSprite = null!;

    /// <summary>Covers the screen for a tooltip that was opened by a tap, and closes it.</summary>
    public Node trigger = null!;

    GameTooltip? gameTooltip;

    /// <summary>The side of the target on which the box opens.</summary>
    public enum Pivot
    {
        Auto,
        TopLeft,
        Top,
        TopRight,
        Left,
        Center,
        Right,
        BottomLeft,
        Bottom,
        BottomRight,
    }

    public bool IsShow => Node.Active;

    public void ShowTooltip(GameTooltip tooltip)
    {
        gameTooltip = tooltip;
        if (tooltip.text.Length == 0)
            return;

        trigger.Active = tooltip.IsClickType;
        Node.Active = true;
        SetText(tooltip);
        SetAnchor();
        SetPosition();
    }

    public void CloseTooltip() => Node.Active = false;

    public void OnClickTrigger() => CloseTooltip();

    protected override void LateFrame() => SetPosition();

    void SetText(GameTooltip tooltip)
    {
        (titleLabel.Text, titleLabel.FontSize, titleLabel.Align) = (tooltip.title, tooltip.TitleSize, tooltip.TitleAlignment);
        (textLabel.Text, textLabel.FontSize, textLabel.Align) = (tooltip.text, tooltip.TextSize, tooltip.TextAlignment);
        titleLabel.Node.Active = lineSprite.Node.Active = tooltip.title.Length > 0;
    }

    void SetAnchor()
    {
        var head = titleLabel.Node.Active ? titleLabel.Size + new Vector2(0, TitleGap) : Vector2.Zero;
        var content = new Vector2(Math.Max(head.X, textLabel.Width), head.Y + textLabel.Height);
        var half = Vector2.Round(content / 2);
        backgroudSprite.Size = 2 * (half + new Vector2(Margin));
        lineSprite.Width = 2 * half.X;

        titleLabel.Node.Position = new Vector3(0, half.Y - (titleLabel.Height / 2), 0);
        lineSprite.Node.Position = new Vector3(0, MathF.Round(half.Y - head.Y + (TitleGap / 2)), 0);
        textLabel.Node.Position = new Vector3(0, (textLabel.Height / 2) - half.Y, 0);
    }

    void SetPosition()
    {
        if (gameTooltip is not { IsAlive: true } tooltip)
            return;

        var point = Ui.Carry(Vector2.Zero, tooltip.target ?? tooltip.Node, null);
        var side = tooltip.Pivot == Pivot.Auto ? Pivot.Top : tooltip.Pivot;
        var room = Ui.Size * Math.Min(1, DrawnWidth / Ui.Size.X);
        Beside.Place(backgroudSprite, point, Beside.Way((int)side), new Vector2(tooltip.Padding), room);
    }
}
