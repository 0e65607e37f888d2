namespace Tolvan;

/// <summary>The stand-in game service's own screen: a plain list of achievements or scores.</summary>
public sealed class RecordsSheet : PlatformSheet
{
    public Label title = null!;
    public Grid records = null!;
    public Label emptyHint = null!;

    public void Show(GameTextTag heading, List<(string Name, string Value)> rows)
    {
        title.Text = GameTextManager.GetText(heading);
        emptyHint.Node.Active = rows.Count == 0;
        Lists.Bind(records, rows, (RecordsSheetRow row, (string Name, string Value) record) =>
            (row.caption.Text, row.value.Text) = record);
    }
}

/// <summary>One line of the <see cref="RecordsSheet"/>.</summary>
public sealed class RecordsSheetRow : Component
{
    public Label caption = null!;
    public Label value = null!;
}
