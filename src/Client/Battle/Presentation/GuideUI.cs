/// <summary>The aim on the ground around the own hero: a range, and a pointer within it.</summary>
public sealed class GuideUI : Component
{
    const float PersonalRadius = 0.5f;

    public GuideRange _range = null!;
    public GuidePointer _pointer = null!;

    float _radius = 1;
    eGuideUIRotateType _rotateType;

    public Color ableColor { get; set; } = new(0, 0.495f, 1);
    public Color disableColor { get; set; } = new(0.83f, 0.118f, 0.09f);

    public bool IsShow { get; private set; }

    /// <summary>The finger is over the button that calls the aim off.</summary>
    public bool IsCancelOver { get; set; }

    /// <param name="fixedWidth">Of a pointer that is a strip; at 0 it is as wide as it is long.</param>
    public void ShowGuideUI(
        eGuideUIPointerType pointerType, eGuideUIRangeType rangeType, eGuideUIRotateType rotateType, float rangeRadius,
        float pointerLength, float fixedWidth = 0, bool isCancelOver = false)
    {
        IsShow = true;
        IsCancelOver = isCancelOver;
        _rotateType = rotateType;
        _radius = rangeRadius;
        _range.Set(rangeType, rangeRadius);
        _pointer.Set(pointerType, pointerLength, fixedWidth, rangeRadius);
        DisableGuideArea(isCancelOver);
    }

    /// <summary>A small ring at the hero's feet, for what needs no aim.</summary>
    public void ShowNoneGuideUI() => ShowRange(eGuideUIRangeType.Guide_Range_Personal, PersonalRadius);

    /// <summary>The sector that a guard covers, which turns with the hero.</summary>
    public void ShowGuardGuideUI(float guardAngle, float rangeRadius)
    {
        ShowRange(eGuideUIRangeType.Guide_Guard, rangeRadius);
        (_range.GetGuideLine(eGuideUIRangeType.Guide_Guard) as GuardGuideLine)?.SetRange(guardAngle);
        Node.Rotation = Quaternion.Identity;
    }

    /// <summary>Aims at an offset from the hero along the world's axes.</summary>
    /// <param name="isMultiRadius">The offset is a share of the range.</param>
    public void UpdateGuidePosition(float x, float z, float angle, bool isMultiRadius)
    {
        if (!IsShow)
            return;

        Node.WorldRotation = Quaternion.Identity;
        _pointer.SetPosition(new Vector3(x, 0, z) * (isMultiRadius ? _radius : 1), angle, _rotateType);
        DisableGuideArea(IsCancelOver);
    }

    public void DisableGuideArea(bool disable)
    {
        var color = disable ? disableColor : ableColor;
        _pointer.SetColor(color);
        _range.SetColor(color);
    }

    public void Hide()
    {
        IsShow = false;
        _pointer.Hide();
        _range.Hide();
    }

    void ShowRange(eGuideUIRangeType type, float radius) =>
        ShowGuideUI(eGuideUIPointerType.None, type, eGuideUIRotateType.Position, radius, pointerLength: 0);
}
