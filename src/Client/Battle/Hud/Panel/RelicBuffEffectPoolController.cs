/// <summary>Flies a relic or a free pass across the screen, into its slot.</summary>
public sealed class RelicBuffEffectPoolController : Component
{
    const int Flyers = 5;
    const int Growth = 3;

    public HomingObjectUI homingObjectUI_positiveBuff = null!;
    public HomingObjectUI homingObjectUI_negativeBuff = null!;

    BasicObjectPool<HomingObjectUI> _homingObjectPositiveUIPool = null!;
    BasicObjectPool<HomingObjectUI> _homingObjectNegativeUIPool = null!;

    /// <summary>Both points are on the screen. Without a curve to fly on, it arrives at once.</summary>
    public void Play(bool isPositive, Vector3 from, Vector3 to, Action? onFinished = null)
    {
        if (!Node.Shown || AnimationCurveManager.Instance?.Pick() is not { } curves)
        {
            onFinished?.Invoke();
            return;
        }

        var pool = isPositive ? _homingObjectPositiveUIPool : _homingObjectNegativeUIPool;
        var flyer = pool.Pop();
        flyer.SetHomingObjectUI(Node.FromWorld(from), Node.FromWorld(to), curves, isWorldSpace: false);
        flyer.Play(_ =>
        {
            pool.Push(flyer);
            onFinished?.Invoke();
        });
    }

    protected override void OnCreate()
    {
        _homingObjectPositiveUIPool =
            new BasicObjectPool<HomingObjectUI>(homingObjectUI_positiveBuff, "effect", Node, Flyers, Growth);
        _homingObjectNegativeUIPool =
            new BasicObjectPool<HomingObjectUI>(homingObjectUI_negativeBuff, "effect", Node, Flyers, Growth);
    }
}
