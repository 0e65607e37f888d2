namespace Engine;

/// <summary>How a sign stands in the world.</summary>
public enum SignPose
{
    /// <summary>It always faces the camera.</summary>
    Facing,

    /// <summary>It turns with its node, and is read by whoever looks along the node's forward.</summary>
    Upright,

    /// <summary>It lies level, its top towards its node's forward.</summary>
    Lying,
}

/// <summary>Takes the labels and sprites at and below its node off the screen and stands them in the world.</summary>
public sealed class Sign : Renderer
{
    public SignPose Stands { get; set; }

    /// <summary>How many of the widgets' units make a metre.</summary>
    public float Metre { get; set; } = 100;

    internal void Paint(Painter painter, in View view)
    {
        var turn = Stands switch
        {
            SignPose.Facing => view.Lens.Rotation,
            SignPose.Upright => Node.WorldRotation,
            _ => Node.WorldRotation * Maths.FromAngles(90, 0, 0),
        };

        var place = Matrix4x4.CreateScale(Node.WorldScale / Metre) * Matrix4x4.CreateFromQuaternion(turn);
        place.Translation = Node.WorldPosition;
        Paint(painter, Node, place * view.WorldToClip, 1);
    }

    static void Paint(Painter painter, Node node, in Matrix4x4 toClip, float alpha)
    {
        if (node.Get<Widget>() is { Enabled: true } widget)
        {
            alpha *= widget.Alpha;
            painter.BeginInWorld(toClip, alpha);
            widget.Paint(painter);
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            if (node.Children[i] is not { Shown: true } child)
                continue;

            var place = Matrix4x4.CreateScale(child.Scale) * Matrix4x4.CreateFromQuaternion(child.Rotation);
            place.Translation = child.Position;
            Paint(painter, child, place * toClip, alpha);
        }
    }
}
