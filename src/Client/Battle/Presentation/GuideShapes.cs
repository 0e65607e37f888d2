/// <summary>A choice of shapes for the aim, of which one is shown at a time.</summary>
public abstract class GuideShapes : Component
{
    protected GuideLine? Current { get; private set; }

    public void SetColor(Color color) => Current?.SetColor(color);

    public void Hide() => Show(null);

    protected void Show(GuideLine? shape)
    {
        if (Current != shape)
            Current?.Node.Active = false;

        Current = shape;
        shape?.Node.Active = true;
    }
}

/// <summary>How far the aim reaches.</summary>
public sealed class GuideRange : GuideShapes
{
    /// <summary>In the order of the types, without the first.</summary>
    public GuideLine[] guideRanges = [];

    public GuideLine? GetGuideLine(eGuideUIRangeType type) => guideRanges.ElementAtOrDefault((int)type - 1);

    public void Set(eGuideUIRangeType type, float radius)
    {
        Show(GetGuideLine(type));
        Current?.SetSize(2 * radius);
    }
}

/// <summary>Where, or which way, the aim goes.</summary>
public sealed class GuidePointer : GuideShapes
{
    /// <summary>In the order of the types, without the first.</summary>
    public GuideLine[] guidePoints = [];

    public void Set(eGuideUIPointerType type, float length, float fixedWidth, float rangeRadius)
    {
        Show(guidePoints.ElementAtOrDefault((int)type - 1));
        switch (type)
        {
            case eGuideUIPointerType.Guide_Direction_01 or eGuideUIPointerType.Guide_Direction_02:
                Current?.SetDistance(length, fixedWidth);
                break;

            case eGuideUIPointerType.Guide_DirectionPosition or eGuideUIPointerType.Guide_DirectionArea:
                Current?.bothDirectionLine?.SetDistance(2 * rangeRadius, fixedWidth);
                Current?.bothPositonLine?.SetSize(length);
                break;

            default:
                Current?.SetSize(length);
                break;
        }
    }

    /// <param name="pos">The aimed offset from the hero, along the world's axes.</param>
    public void SetPosition(Vector3 pos, float angle, eGuideUIRotateType rotateType)
    {
        if (Current is not { } pointer)
            return;

        pointer.Node.Position = rotateType == eGuideUIRotateType.Position ? pos : Vector3.Zero;
        pointer.Node.Yaw = angle;

        if (rotateType == eGuideUIRotateType.DirectionPosition)
            pointer.bothPositonLine?.Node.WorldPosition = Node.ToWorld(pos);
        else if (rotateType == eGuideUIRotateType.DirectionArea && pointer.bothDirectionLine is { } strip)
            pointer.bothPositonLine?.Node.Position = Vector3.UnitZ * strip.Node.Scale.Z / 2;
    }
}
