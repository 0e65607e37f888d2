namespace Engine;

/// <summary>One picture to be drawn: from where, into what, and in which light.</summary>
readonly record struct View(Lens Lens, Framebuffer Target)
{
    public Matrix4x4 WorldToClip { get; init; } = Lens.WorldToClip;

    public Lighting Lighting { get; init; } = Lighting.Studio;

    public Scenery? Scenery { get; init; }

    public bool HasShadows { get; init; }

    /// <summary>It is drawn only once, so nothing is prepared for what lies outside it.</summary>
    public bool IsStill { get; init; }

    public bool HasSky { get; init; }

    /// <summary>The target is cleared to it first.</summary>
    public Color? Background { get; init; }

    /// <summary>The picture darkens towards its corners.</summary>
    public bool HasVignette { get; init; }

    /// <summary>Of all that is unlit.</summary>
    public float Opacity { get; init; } = 1;

    /// <summary>Gives <c>grade.glsl</c> what it needs.</summary>
    public void SetGrade(ShaderProgram program) => program.Set("vignette", HasVignette ? .55f : 0);

    /// <summary>Lets a software rasteriser's threads fill what was drawn so far, while this one goes on with the rest.</summary>
    public void StartRasterising()
    {
        if (Gpu.IsSoftware && !IsStill)
            Gpu.Gl.Flush();
    }

    /// <summary>
    /// A software rasteriser keeps hold of what it has filled until that place in its queue is needed again. A still picture is
    /// large and taken once, so it must come first and in one piece: otherwise its memory would stay for good.
    /// </summary>
    public void EmptyQueue()
    {
        if (Gpu.IsSoftware && IsStill)
            Gpu.Gl.Finish();
    }
}
