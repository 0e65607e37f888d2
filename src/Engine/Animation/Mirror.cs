namespace Engine;

/// <summary>Turns a clip into the same movement of the body's other side.</summary>
static class Mirror
{
    public static string OfName(string channel) => channel switch
    {
        [.. var stem, 'L'] => stem + 'R',
        [.. var stem, 'R'] => stem + 'L',
        _ => channel,
    };

    public static Vector3 OfValue(string channel, Vector3 value) => channel switch
    {
        "move" or "lift" or "stepL" or "stepR" or "gripL" or "gripR" => value * new Vector3(-1, 1, 1),
        "bladeL" or "bladeR" => value * new Vector3(-1, 1, -1),
        _ when channel == "free" || Channels.MovesNode(channel) => value,
        _ => value * new Vector3(1, -1, -1),
    };

    /// <summary>An event of the first hand ("…_1") becomes that of the second, and an effect changes sides.</summary>
    public static ClipMark Of(ClipMark mark)
    {
        var name = mark.Event.Name switch
        {
            [.. var stem, '_', '1'] => stem + "_2",
            [.. var stem, '_', '2'] => stem + "_1",
            var other => other,
        };
        var effect = mark.Effect is { Place: { } place } ? mark.Effect with { Place = OfValue("move", place) } : mark.Effect;
        return new ClipMark(mark.Event with { Name = name }, effect);
    }
}
