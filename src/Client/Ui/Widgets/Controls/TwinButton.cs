namespace Client;

/// <summary>A button in a usable and a greyed look, of which one is shown; each has its own handler.</summary>
public sealed class TwinButton : Component
{
    public Button usable = null!;
    public Button greyed = null!;

    public bool Usable
    {
        get => usable.Node.Active;
        set => (usable.Node.Active, greyed.Node.Active) = (value, !value);
    }

    public string Text
    {
        get => usable.Text;
        set => usable.Text = greyed.Text = value;
    }
}
