namespace Engine;

/// <summary>
/// The shadows of a map's props about what a camera sees. While it moves on, the shadows ahead are drawn a few cells a frame, so
/// that no frame waits for them.
/// </summary>
sealed class PropShadows
{
    const int Texels = 2048;

    /// <summary>Metres that are drawn beyond what is seen.</summary>
    const float Margin = 9;

    /// <summary>The next map is begun when what is seen comes this near to the edge of the present one.</summary>
    const float Reserve = 3;

    const int CellsAFrame = 4;

    readonly WeakReference<MapCell[]?> drawnCells = new(null);

    /// <summary>The cells that the next map still lacks, by their index.</summary>
    readonly Queue<int> missing = [];

    ShadowMap shown = new();
    ShadowMap next = new();

    // In the sun's view.
    Bounds3 shownArea;
    Bounds3 nextArea;

    public void Bind(ShaderProgram lit) => shown.Bind(lit, 1, "propShadows", "worldToProps", "propOffset");

    /// <param name="program">In use already.</param>
    /// <param name="seen">What the camera sees, in the sun's view.</param>
    public void Draw(ShaderProgram program, MapCell[] cells, in Matrix4x4 sunView, Bounds3 seen)
    {
        if (!drawnCells.TryGetTarget(out var drawn) || drawn != cells || !Covers(shownArea, seen))
        {
            Begin(cells, sunView, seen);
            DrawMissing(program, cells, int.MaxValue);
            drawnCells.SetTarget(cells);
        }
        else if (missing.Count > 0)
        {
            next.Resume();
            DrawMissing(program, cells, CellsAFrame);
        }
        else if (!Covers(shownArea, seen.Grown(Reserve)))
        {
            Begin(cells, sunView, seen);
        }
    }

    /// <summary>Draws these cells only, for a picture that is taken once.</summary>
    public void DrawStill(ShaderProgram program, MapCell[] cells, in Matrix4x4 sunView)
    {
        var area = Bounds3.Empty;
        foreach (var cell in cells)
            area = area.With(cell.Mesh.Bounds.Transformed(sunView));

        Begin(cells, sunView, area);
        DrawMissing(program, cells, int.MaxValue);
        drawnCells.SetTarget(null);
    }

    static bool Covers(Bounds3 outer, Bounds3 inner) =>
        outer.Min.X <= inner.Min.X && outer.Min.Y <= inner.Min.Y && outer.Max.X >= inner.Max.X && outer.Max.Y >= inner.Max.Y;

    static bool Meets(Bounds3 one, Bounds3 other) =>
        one.Min.X < other.Max.X && other.Min.X < one.Max.X && one.Min.Y < other.Max.Y && other.Min.Y < one.Max.Y;

    void Begin(MapCell[] cells, in Matrix4x4 sunView, Bounds3 seen)
    {
        missing.Clear();
        nextArea = seen.Grown(Margin);
        var casters = nextArea;
        for (var i = 0; i < cells.Length; i++)
        {
            var bounds = cells[i].Mesh.Bounds.Transformed(sunView);
            if (!Meets(bounds, nextArea))
                continue;

            missing.Enqueue(i);
            casters = new Bounds3(
                casters.Min with { Z = MathF.Min(casters.Min.Z, bounds.Min.Z) },
                casters.Max with { Z = MathF.Max(casters.Max.Z, bounds.Max.Z) });
        }

        next.Begin(Texels, sunView, casters);
    }

    void DrawMissing(ShaderProgram program, MapCell[] cells, int most)
    {
        program.Set("worldToClip", next.WorldToClip);
        program.Set("bones", Matrix4x4.Identity);
        for (; most > 0 && missing.TryDequeue(out var index); most--)
            GpuMesh.Draw(cells[index].Mesh, cells[index].PropIndices);

        if (missing.Count == 0)
            (shown, next, shownArea) = (next, shown, nextArea);
    }
}
