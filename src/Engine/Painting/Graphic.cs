namespace Engine;

/// <summary>The special ways to shade a widget. Each costs a draw of its own; they are in <c>shaders/widget.frag</c>.</summary>
public enum WidgetMaterial
{
    /// <summary>Without colour: what is locked or not owned.</summary>
    Grey,

    /// <summary>Added to what lies behind: flashes and light.</summary>
    Additive,

    /// <summary>A band of light that passes every three seconds.</summary>
    Sweep,

    /// <summary>Uncovered clockwise up to "_RadialGage" (0 to 1), with a smooth edge.</summary>
    Gauge,

    /// <summary>
    /// The two circles of a shrinking zone: dark beyond A and a red line along it, a white line along B. "_Radial_A_Size" is a
    /// radius as a share of the widget's width (0: no circle); the centre lies 100 × ("_MoveA_Y", −"_MoveA_X") units from the
    /// widget's.
    /// </summary>
    Zones,
}

/// <summary>A widget that shows something: the colours and the material that sprites, pictures and labels share.</summary>
public abstract class Graphic : Widget
{
    /// <summary>A program keeps its values between draws, so each draw sets all that a material can read.</summary>
    static readonly string[] MaterialProperties =
        ["_RadialGage", "_Radial_A_Size", "_Radial_B_Size", "_MoveA_X", "_MoveA_Y", "_MoveB_X", "_MoveB_Y"];

    float[]? materialValues;

    /// <summary>Whether the colour is multiplied by one that runs between the two below.</summary>
    public bool Gradient { get; set; }

    public Color GradientTop { get; set; } = Color.White;

    public Color GradientBottom { get; set; } = Color.White;

    public WidgetMaterial? Material { get; set; }

    /// <summary>It shows a paint that something can be dyed with, and so is painted in its very colour.</summary>
    public bool IsSwatch { get; set; }

    /// <summary>The colour without its alpha, which the painter has already multiplied down the tree.</summary>
    private protected Vector4 Tint => (IsSwatch ? Color : UiColors.Painted(Color)).WithAlpha(1);

    private protected Vector4 TopShade => Gradient ? (Vector4)UiColors.Painted(GradientTop) : Vector4.One;

    private protected Vector4 BottomShade => Gradient ? (Vector4)UiColors.Painted(GradientBottom) : Vector4.One;

    /// <summary>Sets a value of the material; a property that no material has is ignored.</summary>
    public void Set(string property, float value)
    {
        var index = Array.IndexOf(MaterialProperties, property);
        if (index >= 0)
            (materialValues ??= new float[MaterialProperties.Length])[index] = value;
    }

    internal void SetMaterialValues(ShaderProgram program)
    {
        Matrix3x2.Invert(Painter.ToPixels(Node), out var toLocal);
        program.Set("toCentred", new Matrix4x4(toLocal * Matrix3x2.CreateTranslation(-Rect.Center)));
        program.Set("size", Size);
        program.Set("time", (float)(Time.Real % 3600));
        for (var i = 0; i < MaterialProperties.Length; i++)
            program.Set(MaterialProperties[i], materialValues?[i] ?? 0);
    }
}
