/// <summary>One cell of the health row in the own hero's panel.</summary>
public sealed class HitPointUnit : Component
{
    const float Gap = 2;

    public Color normalBack = new(0.36f, 0.425f, 0.481f);
    public Sprite _background = null!;
    public Sprite _effectForeground = null!;
    public Sprite _foreground = null!;

    public float FillAmount { get => _foreground.Fill; set => _foreground.Fill = value; }

    /// <summary>The white layer, which shows what was just lost.</summary>
    public float EffectAmount { get => _effectForeground.Fill; set => _effectForeground.Fill = value; }

    /// <summary>How much of the cell the hero's greatest health covers.</summary>
    public float fillAmountBack { get => _background.Fill; set => _background.Fill = value; }

    /// <summary>A cell that was gained in this battle is paler.</summary>
    public bool IsNewAdd { set => _background.Color = value ? Color.White.WithAlpha(0.3f) : normalBack; }

    public void Span(float left, float width)
    {
        var (start, end) = (MathF.Round(left), MathF.Round(left + width) - Gap);
        Node.Ensure<Widget>().Width = end - start;
        Node.Position = Node.Position with { X = (start + end) / 2 };
    }
}
