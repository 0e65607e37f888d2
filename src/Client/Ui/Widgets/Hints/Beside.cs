namespace Client;

/// <summary>Places a box next to a point of the screen, and keeps it inside.</summary>
static class Beside
{
    /// <summary>
    /// The way from a target to its box for the nine sides, which are numbered from 1 row by row from the top left.
    /// </summary>
    public static Vector2 Way(int side) => new(((side - 1) % 3) - 1, 1 - ((side - 1) / 3));

    /// <param name="gap">From the point to the box's near edges.</param>
    /// <param name="room">The size of the area, around the screen's centre, that the box stays in.</param>
    public static void Place(Widget box, Vector2 point, Vector2 way, Vector2 gap, Vector2 room)
    {
        var half = box.Size / 2;
        var reach = Vector2.Max(Vector2.Zero, (room / 2) - half);
        var centre = Vector2.Clamp(point + (way * (gap + half)), -reach, reach);
        box.Node.Position = new Vector3(Ui.Carry(Vector2.Round(centre), null, box.Node.Parent), 0);
    }
}
