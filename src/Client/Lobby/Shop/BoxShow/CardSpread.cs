namespace Client;

/// <summary>
/// Where the cards of a box lie. The best comes last: among a few it stands large in the middle, many lie in rows of five.
/// </summary>
static class CardSpread
{
    const int Columns = 5;
    const int MostInALine = 9;
    const float Gap = 12;
    const float Margin = 16;
    const float BestScale = 1.2f;
    const float OtherScale = 0.85f;

    /// <summary>Rows leave the top of the screen to the box's name, and the bottom to the buttons.</summary>
    const float RowsHeight = 530;
    const float RowsMiddle = 16;

    static readonly Vector2 Card = new(208, 296);

    public static bool IsInRows(int count) => count > MostInALine;

    /// <summary>The card's middle, from that of the screen, and its scale.</summary>
    public static (Vector3 Place, float Scale) PlaceOf(int index, int count) =>
        IsInRows(count) ? InRows(index, count) : InLine(index, count);

    static (Vector3 Place, float Scale) InLine(int index, int count)
    {
        var (best, others) = (Card.X * BestScale, Card.X * OtherScale);
        var width = best + (count - 1) * (others + Gap);
        var fit = FitFor(width);

        var before = count / 2;
        var column = index == count - 1 ? before : index < before ? index : index + 1;
        var left = column * (others + Gap) + (column > before ? best - others : 0);
        var middle = left + (column == before ? best : others) / 2 - width / 2;
        return (new Vector3(middle * fit, 0, 0), (column == before ? BestScale : OtherScale) * fit);
    }

    static (Vector3 Place, float Scale) InRows(int index, int count)
    {
        var rows = (count + Columns - 1) / Columns;
        var scale = Math.Min((RowsHeight + Gap) / rows - Gap, Card.Y) / Card.Y;
        scale *= FitFor(Columns * (Card.X * scale + Gap) - Gap);

        var (row, column) = Math.DivRem(index, Columns);
        var inThisRow = Math.Min(Columns, count - row * Columns);
        var step = Card * scale + new Vector2(Gap);
        return (new Vector3((column - (inThisRow - 1) / 2f) * step.X, RowsMiddle + ((rows - 1) / 2f - row) * step.Y, 0), scale);
    }

    static float FitFor(float width) => Math.Min(1, (Ui.Size.X - 2 * Margin) / width);
}
