namespace Client;

/// <summary>A panel of the result whose points count from what they were before the battle to what they are now.</summary>
public abstract class PointsPanel : Component
{
    public float durationTime = 1.5f;

    /// <param name="show">Takes the points reached, and the share of the count that is done.</param>
    protected IEnumerator<Wait> Counting(int from, int to, Action<int, float> show)
    {
        for (var time = 0f; time < durationTime; time += Time.Delta)
        {
            var share = Ease.OutCubic.Apply(time / durationTime);
            show(from + (int)MathF.Ceiling(share * (to - from)), share);
            yield return Wait.Frame;
        }

        show(to, 1);
    }
}
