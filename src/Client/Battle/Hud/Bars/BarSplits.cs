namespace Client;

/// <summary>The notches that cut a bar into cells. Its first child is the notch that all others are copies of.</summary>
public sealed class BarSplits : Component
{
    /// <summary>A notch after each full cell, but none at the very end.</summary>
    public void Cut(float whole, float cell)
    {
        var count = (int)MathF.Ceiling(whole / cell) - 1;
        var splits = Node.Children;
        while (splits.Count < count)
            splits[0].Clone(Node);

        var strip = Node.Ensure<Widget>().Rect;
        for (var i = 0; i < splits.Count; i++)
        {
            splits[i].Active = i < count;
            if (i < count)
                splits[i].Position = new Vector3(strip.PointAt(new Vector2((i + 1) * cell / whole, 0.5f)), 0);
        }
    }

    public void CollectInto(List<Node> splits)
    {
        splits.Clear();
        splits.AddRange(Node.Children);
    }
}
