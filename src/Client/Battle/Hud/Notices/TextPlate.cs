namespace Client;

/// <summary>The plate behind a line of text, which it follows in width. It hangs below the label, at a lower depth.</summary>
public sealed class TextPlate : Component
{
    const float Margin = 10;

    Label line = null!;
    Widget plate = null!;

    protected override void OnCreate()
    {
        line = Node.Parent!.Get<Label>()!;
        plate = Node.Get<Widget>()!;
    }

    protected override void LateFrame() => plate.Width = line.Text == "" ? 0 : MathF.Ceiling(line.TextSize.X) + 2 * Margin;
}
