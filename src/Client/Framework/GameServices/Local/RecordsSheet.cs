namespace Tolvan;

/// <summary>The stand-in game service's own screen: a plain list of achievements or scores.</summary>
public sealed class RecordsSheet : PlatformSheet
{
    public Label title = null!;
    public Grid records = null!;
    public Label emptyHint = null!;

    public void Show(string heading, List<Line> lines)
    {
        title.Text = heading;
        emptyHint.Node.Active = lines.Count == 0;
        Lists.Bind(records, lines, (RecordsSheetRow row, Line line) => row.Show(line));
    }

    /// <summary>One achievement or score.</summary>
    /// <param name="IsMarked">It is unlocked, or the player's own.</param>
    public sealed record Line(string Picture, string Caption, string Note, string Value, bool IsMarked);
}

/// <summary>Shows one line of the <see cref="RecordsSheet"/>.</summary>
public sealed class RecordsSheetRow : Component
{
    public Sprite picture = null!;
    public Label caption = null!;
    public Label note = null!;
    public Label value = null!;

    public void Show(RecordsSheet.Line line)
    {
        (picture.SpriteName, caption.Text, note.Text, value.Text) = (line.Picture, line.Caption, line.Note, line.Value);
        value.Color = line.IsMarked ? UiColors.Jade : UiColors.Stone;
    }
}
