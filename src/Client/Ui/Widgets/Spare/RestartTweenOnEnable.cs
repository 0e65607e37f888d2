/// <summary>Plays the tweens of its node from their start each time it is shown.</summary>
public sealed class RestartTweenOnEnable : Component
{
    public bool includeChildren;

    /// <summary>Also those of children that are hidden at first.</summary>
    public bool includeDisable;

    List<Tween> _uiTweeners = [];

    public void ReversePlay() => _uiTweeners.ForEach(tween => tween.PlayBackward());

    protected override void OnCreate() =>
        _uiTweeners = Node.All<Tween>(includeDisable).FindAll(tween => includeChildren || tween.Node == Node);

    protected override void OnShow() => _uiTweeners.ForEach(tween => tween.Play());
}
