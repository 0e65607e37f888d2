namespace Engine;

/// <summary>A button that is on or off: a check box, or with a group one of several tabs.</summary>
public class Toggle : Button
{
    bool isOn;
    string? offSprite;

    /// <summary>Setting it tells the listeners; see <see cref="Set"/> for the quiet way.</summary>
    public bool IsOn
    {
        get => isOn;
        set => Set(value);
    }

    /// <summary>Of the toggles of one screen with the same group at most one is on, and a tap never switches it off.</summary>
    public string? Group { get; set; }

    /// <summary>The face while it is on.</summary>
    public string? OnSprite { get; set; }

    /// <summary>What is shown while it is on; unless told, the child named "checked".</summary>
    public Node? Checked { get; set; }

    /// <summary>What is shown while it is off; unless told, the child named "unchecked".</summary>
    public Node? Unchecked { get; set; }

    /// <summary>Raised for the toggle of a group that goes off, then for the one that comes on.</summary>
    public Signal<Toggle> Changed { get; } = new();

    public void Set(bool on, bool notify = true)
    {
        if (isOn == on)
            return;

        isOn = on;
        if (on && Group is not null)
        {
            foreach (var other in Screen().All<Toggle>().Where(other => other != this && other.Group == Group))
                other.Set(false, notify);
        }

        Redraw();
        if (notify)
            Changed.Raise(this);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Redraw();
    }

    protected override void OnClick() => Set(Group is not null || !isOn);

    /// <summary>The nearest panel that is no scroll view.</summary>
    Node Screen()
    {
        var node = Node;
        while (node.Get<Panel>() is null or Scroll && node.Parent is not null)
            node = node.Parent;

        return node;
    }

    void Redraw()
    {
        (Checked ??= Node.Find("checked"))?.Active = isOn;
        (Unchecked ??= Node.Find("unchecked"))?.Active = !isOn;
        if (OnSprite is null || !Node.Shown)
            return;

        offSprite ??= SpriteName;
        SpriteName = isOn ? OnSprite : offSprite;
    }
}
