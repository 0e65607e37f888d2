/// <summary>A plain row with its writer's portrait and country. No log is made of such rows so far.</summary>
public sealed class ChatLogElement : Component
{
    public ChatLogSide meGroup = null!;
    public ChatLogSide otherGroup = null!;

    /// <summary>What the row covers, as seen from its own place.</summary>
    public Rect LogBounds { get; private set; }

    public void ResetUI()
    {
        meGroup.Clear();
        otherGroup.Clear();
    }

    public void CalculateBounds() => LogBounds = Widget.BoundsBelow(Node, Node) ?? default;
}
