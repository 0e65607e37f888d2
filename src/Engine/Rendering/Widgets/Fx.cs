using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// An effect among widgets, which plays whenever it is shown. It is seen from above: what would lie on the ground
/// lies in the screen, with its forward pointing up. Particles below its node are drawn with it.
/// </summary>
public class Fx : WorldWidget
{
    /// <summary>Effects rise towards the viewer by at most so many units.</summary>
    const float Headroom = 10_000;

    /// <summary>Its name in <c>content/effects</c>.</summary>
    public string Effect
    {
        get => Particles.Effect;
        set => Particles.Effect = value;
    }

    /// <summary>How many units a metre of the effect measures.</summary>
    public float Metre { get; set; } = 100;

    public bool Loop
    {
        get => Particles.Loop;
        set => Particles.Loop = value;
    }

    /// <summary>The colours that <see cref="Tint"/> picks from: names of the palette, with commas between them.</summary>
    public string Tints
    {
        get;
        set
        {
            field = value;
            ApplyTint();
        }
    } = "";

    /// <summary>Which of <see cref="Tints"/> its <c>team</c> layers have; a number outside them changes nothing.</summary>
    public int Tint
    {
        get;
        set
        {
            field = value;
            ApplyTint();
        }
    }

    public Particles Particles { get; } = new() { RealTime = true };

    internal override void Paint(Painter painter)
    {
        painter.Flush();
        DrawWithinClip(painter);
        Gpu.Gl.Disable(EnableCap.DepthTest);

        var half = Ui.Size / 2;
        var lens = new Lens(Vector3.Zero, Quaternion.Identity, 0, half.X / half.Y, -Headroom, Headroom) { FlatSize = half.Y };
        WorldRenderer.Painter.Begin(new View(lens, Gpu.Frame) { Opacity = painter.Alpha });
        AddRenderers(Matrix4x4.CreateScale(Metre) * Matrix4x4.CreateRotationX(-MathF.PI / 2), Matrix4x4.Identity);
        WorldRenderer.Painter.FinishOver();
    }

    protected internal override void OnAdded()
    {
        base.OnAdded();
        Node.Add(Particles);
    }

    void ApplyTint()
    {
        if (Tints.Split(',', StringSplitOptions.RemoveEmptyEntries).ElementAtOrDefault(Tint) is { } name)
            Particles.StartColor = Palette.Find(name).Color;
    }
}
