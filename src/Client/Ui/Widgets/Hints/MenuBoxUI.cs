/// <summary>The one menu that all menu boxes share: a column of buttons, closed by a tap anywhere.</summary>
public sealed class MenuBoxUI : Component
{
    const float FRAME_INTERVAL = 30;

    public Sprite background = null!;
    public Grid grid = null!;

    MenuBox? _sender;
    OnClickEvent? onClick;

    /// <summary>Takes the index of the chosen button.</summary>
    public delegate void OnClickEvent(int index);

    /// <summary>The side of the tapped widget on which the menu opens; by itself, towards the middle of the screen.</summary>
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

    Panel Panel => Node.Get<Panel>()!;

    /// <summary>Does nothing while a menu is open.</summary>
    public void Show(MenuBox sender, IReadOnlyList<string>? buttonNames, OnClickEvent? onClickEvent)
    {
        if (buttonNames is not { Count: > 0 } || Node.Active)
            return;

        (_sender, onClick, Node.Active) = (sender, onClickEvent, true);
        Panel.Depth = (sender.Node.Up<Panel>()?.Depth ?? 0) + 1;
        Lists.Bind(grid, buttonNames, (MenuButton button, string name, int index) => button.Set(index, name));
        background.Height = MathF.Truncate(Widget.BoundsBelow(grid.Node, grid.Node)?.Height ?? 0) + FRAME_INTERVAL;
        SetPosition(sender);
    }

    public void Hide()
    {
        Panel.Depth = 0;
        (_sender, onClick, Node.Active) = (null, null, false);
    }

    public void OnClickButtonEvent(MenuButton button)
    {
        var chosen = onClick;
        Hide();
        chosen?.Invoke(button.Index);
    }

    // The menu outlives scenes and pages; its cover must not outlive the widget that opened it.
    protected override void Frame()
    {
        if (_sender is not { IsShown: true })
            Hide();
    }

    void SetPosition(MenuBox sender)
    {
        var tapped = Widget.BoundsOf(sender.Node, null) ?? default;
        var side = sender.pivot != Pivot.Auto ? sender.pivot : tapped.Center.X <= 0 ? Pivot.Right : Pivot.Left;
        Beside.Place(background, tapped.Center, Beside.Way((int)side), (tapped.Size / 2) + new Vector2(sender.padding), Ui.Size);
    }
}
