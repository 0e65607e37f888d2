namespace Tour;

/// <summary>Actors of a diorama set out in rows on the studio's floor.</summary>
/// <param name="Camera">As in a diorama.</param>
/// <param name="Spacing">Metres between columns and between rows.</param>
/// <param name="IsStacked">The rows stand above each other, not behind.</param>
sealed record Lineup(string Camera, Vector2 Spacing, bool IsStacked = false)
{
    public static Lineup Close { get; } = new("0 2.55 0 0 4 30 10.4", new Vector2(1.35f, 2.6f), IsStacked: true);

    public static Lineup Battle { get; } = new("0 .6 0 0 40 13.5 34", new Vector2(1.8f, 2.1f));

    public static Lineup Yard { get; } = new("0 .5 0 0 38 30 20", new Vector2(2.3f, 3.5f));

    /// <param name="actors">Each a model's name and its options.</param>
    public void Shoot(Stage stage, string name, IReadOnlyList<string> actors, int columns)
    {
        var rows = (actors.Count + columns - 1) / columns;
        var lines = actors.Select((actor, index) =>
        {
            var place = new Vector2(index % columns - (columns - 1) / 2f, index / columns - (rows - 1) / 2f) * Spacing;
            var spot = IsStacked ? $"{place.X} 0 up {(rows - 1 - index / columns) * Spacing.Y}" : $"{place.X} {place.Y}";
            var words = actor.Split(' ', 2);
            return $"actor {words[0]} {spot} {words.ElementAtOrDefault(1)}";
        });

        var diorama = Diorama.Parse(string.Join('\n', ["map studio", $"camera {Camera}", .. lines]), name);
        stage.Play(.1f);
        stage.Shoot(name);
        diorama.Root.DestroyNow();
    }
}
