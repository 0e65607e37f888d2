/// <summary>Lets a node grow to its size, a little beyond and back, each time it is shown.</summary>
public sealed class ScaleEnableTween : Component
{
    public Node? targetTransform;
    public float startScale = 0.5f;
    public float endScale = 1;
    public float duration = 0.5f;
    public float startDelay;

    protected override void OnShow()
    {
        targetTransform ??= Node;
        targetTransform.Scale = new Vector3(startScale);
        Tween.Scale(targetTransform, new Vector3(endScale), duration, Ease.OutBack, startDelay);
    }
}
