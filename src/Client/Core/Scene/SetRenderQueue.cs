/// <summary>Draws the models below it just before, with or just behind another widget.</summary>
public sealed class SetRenderQueue : View3D
{
    /// <summary>Where the models lie against the target.</summary>
    public enum RenderType
    {
        FRONT,
        BETWEEN,
        BACK,
    }

    /// <summary>Without one, this widget's own depth holds.</summary>
    public Widget? targetWidget { get; set; }

    public RenderType renderType { get; set; }

    public void UpdateRenderQueue()
    {
        if (targetWidget != null)
            Depth = targetWidget.Depth + renderType switch { RenderType.FRONT => 1, RenderType.BACK => -1, _ => 0 };
    }

    protected override void OnStart() => UpdateRenderQueue();

    protected override void FixedStep() => UpdateRenderQueue();
}

/// <summary>An effect that is drawn at its place among the widgets.</summary>
public sealed class UIEffectEmitterWidget : Fx;
