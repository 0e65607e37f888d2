/// <summary>One shape of the aim. It is drawn within a square of one metre round its node, which is then scaled.</summary>
public class GuideLine : Component
{
    /// <summary>Of a pointer in two parts: the one at the aimed place.</summary>
    public GuideLine? bothPositonLine { get; set; }

    /// <summary>Of a pointer in two parts: the one that leads there.</summary>
    public GuideLine? bothDirectionLine { get; set; }

    public Node MyTransform => Node;

    List<Renderer> renderers => field ??= Node.All<Renderer>();

    public void SetSize(float size) => Node.Scale = new Vector3(size, 1, size);

    public void SetDistance(float length, float fixedWidth) =>
        Node.Scale = new Vector3(fixedWidth > 0 ? fixedWidth : length, 1, length);

    public void SetColor(Color color)
    {
        foreach (var renderer in renderers)
            renderer.Set(ShaderPropertyToID.Instance.Color, color);
    }
}

/// <summary>The sector of a guard, between two edges.</summary>
public sealed class GuardGuideLine : GuideLine
{
    /// <summary>The edges lie this far inside what the guard really covers.</summary>
    const float GAP_ANGLE = 10;

    public Node leftLine = null!;
    public Node rightLine = null!;

    public void SetRange(float angleY)
    {
        var half = angleY / 2 - GAP_ANGLE;
        leftLine.Rotation = Maths.FromYaw(-half);
        rightLine.Rotation = Maths.FromYaw(half);
    }
}
