/// <summary>Shrinks a cell of a sideways list the further it is from the centre; it lies two levels below the list.</summary>
public sealed class CoverFlowUnit : Component
{
    public float cellWidth = 300;
    public float downScale = 0.15f;

    protected override void LateFrame()
    {
        var offset = Node.Position.X + Node.Parent!.Position.X - Node.Parent.Parent!.Get<Panel>()!.ClipOffset.X;
        var distance = cellWidth > 0 ? Math.Min(1, Math.Abs(offset) / cellWidth) : 0;
        Node.Scale = new Vector3(1 - (downScale * distance));
    }
}
