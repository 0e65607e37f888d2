namespace Engine;

/// <summary>What stands in for a sprite that does not exist: a tinted box with its name.</summary>
sealed class MissingSprite
{
    static readonly Vector4 BoxColor = new(0.75f, 0.2f, 0.65f, 0.6f);

    readonly string name;
    readonly TextBlock text = new();

    public MissingSprite(string name)
    {
        this.name = name;
        Log.Once($"There is no sprite '{name}'.");
    }

    public void Paint(Painter painter, Rect area)
    {
        painter.Add(area.Min, area.Max, BoxColor);
        text.Set(new TextSetting(name, Face.SemiBold, 13) { Box = area.Size, Align = 0.5f });
        text.Paint(painter, area.Center + text.Layout.Size * new Vector2(-0.5f, 0.5f), new TextInk(Vector4.One));
    }
}
