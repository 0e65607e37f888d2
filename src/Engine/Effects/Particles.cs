namespace Engine;

/// <summary>Plays an effect at its node, from the beginning each time the node is shown.</summary>
public sealed class Particles : Renderer
{
    /// <summary>The colour of an effect that belongs to no team.</summary>
    internal static readonly Color NoTeam = Color.FromRgb(0xF0B840);

    int plays;

    /// <summary>Sets <see cref="Recipe"/> by its name in <c>content/effects</c>.</summary>
    public string Effect
    {
        get => Recipe?.Name ?? "";
        set => Recipe = value == "" ? null : EffectRecipe.Find(value);
    }

    public EffectRecipe? Recipe { get; set; }

    /// <summary>The colour of its <c>team</c> layers and the opacity of all; the same as the property <c>_Color</c>.</summary>
    public Color StartColor
    {
        get => (Color)GetVector(ShaderProperty.Color, NoTeam);
        set => Set(ShaderProperty.Color, value);
    }

    /// <summary>Seconds of the recipe since it began.</summary>
    public float Age { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Begins anew whenever its last layer is gone.</summary>
    public bool Loop { get; set; }

    /// <summary>Goes on while the game stands still.</summary>
    public bool RealTime { get; set; }

    public bool IsPlaying => IsShown && Age < Recipe?.Seconds;

    internal override void Emit(FlatBatch batch, in Matrix4x4 place, in Matrix4x4 toView)
    {
        if (Recipe is not null)
            LayerShape.Emit(batch, Recipe, place * toView, GetVector(ShaderProperty.Color, NoTeam), Age, plays);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Age = 0;
        plays++;
    }

    protected override void Frame()
    {
        Age += Speed * (RealTime ? Time.RealDelta : Time.Delta);
        if (Loop && Recipe is { Seconds: > 0 })
            Age %= Recipe.Seconds;
    }
}
