using Tolvan;

/// <summary>Shows one of the framework's texts on the label of its node. It does not follow a later change of language.</summary>
public sealed class ManagedText : Component
{
    /// <summary>The tag's name or number, as a layout gives it.</summary>
    public string? stringTagString { get; set; }

    public StringTag Tag
    {
        get => Enum.TryParse(stringTagString, out StringTag tag) ? tag : StringTag.Max;
        set
        {
            stringTagString = value.ToString();
            Redraw();
        }
    }

    protected override void OnCreate() => Redraw();

    void Redraw() => Node.Get<Label>()?.Text = TextManager.GetString(Tag);
}
