/// <summary>The safe zone's present and next circle on the minimap, drawn by the gauge's material.</summary>
public sealed class MinimapLimitZone : Component
{
    /// <summary>The material reads a centre in hundreds of units.</summary>
    const float MoveScale = 0.01f;

    public Picture minimapRadialGage = null!;

    public float ZoomScale { get; set; } = 1;

    /// <summary>In metres; 0 draws no circle.</summary>
    public float CurrentRadius { get; set; }
    public float NextRadius { get; set; }

    /// <summary>Draws the circles around these points of the minimap.</summary>
    public void Show(Vector3 currentCenter, Vector3 nextCenter)
    {
        minimapRadialGage.Node.Active = true;
        SetCircle("_Radial_A_Size", "_MoveA_X", "_MoveA_Y", CurrentRadius, currentCenter);
        SetCircle("_Radial_B_Size", "_MoveB_X", "_MoveB_Y", NextRadius, nextCenter);
    }

    public void Hide() => minimapRadialGage.Node.Active = false;

    void SetCircle(string size, string moveX, string moveY, float radius, Vector3 center)
    {
        var turned = Utils.CameraRelativeInput(center.X, center.Y);
        minimapRadialGage.Set(size, MathF.Max(0, radius) * ZoomScale * MinimapScale.Ratio / minimapRadialGage.Width);
        minimapRadialGage.Set(moveX, -MoveScale * turned.Z);
        minimapRadialGage.Set(moveY, MoveScale * turned.X);
    }
}
