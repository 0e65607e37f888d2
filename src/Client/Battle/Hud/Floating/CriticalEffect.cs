/// <summary>The mark that names a special blow for a moment, where it landed.</summary>
public sealed class CriticalEffect : FollowTargetHUD
{
    const float Height = 100;
    const float ShowTime = 0.5f;

    /// <summary>The kind of blow that it stands for.</summary>
    public eTextEffectType kind;
    public Node mark = null!;
    public Label word = null!;

    public override Rect Room => LettersOf(word, scale: 1);

    protected override Node Body => mark;

    public void SetTarget(Node target)
    {
        (TargetObj, height, positionType) = (target, Height, ePositionType.WolrdPosition);
        Node.Active = true;
        SetPosition();
        After(ShowTime, Clear);
    }
}
