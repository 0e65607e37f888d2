namespace Client;

/// <summary>Writes the players' names below it in one size, the largest whole one in which all of them fit.</summary>
public sealed class NameRow : Component
{
    float fullSize;

    List<Label> Names => field ??= Node.All<Label>().FindAll(label => !label.Markup);

    /// <summary>To be called when somebody has come or gone.</summary>
    public void Fit()
    {
        if (fullSize == 0)
            fullSize = Names[0].FontSize;

        Names.ForEach(name => name.FontSize = fullSize);
        var size = MathF.Floor(Names.Min(name => name.DrawnFontSize));
        Names.ForEach(name => name.FontSize = size);
    }
}
