/// <summary>The fever of a legendary weapon: it rises smoothly, and runs full once more as it is spent.</summary>
public sealed class UIMyFeverGage : Component
{
    const float RiseTime = 0.5f;

    public Sprite feverGage = null!;

    BattleHero? _target;
    int _maxFeverPoint = 1000;
    int _curFeverPoint;

    public void SetTarget(BattleHero? hero)
    {
        _target = hero;
        if (hero == null)
            return;

        // Ends a rise still running from before, which would draw its old points over the new
        // hero's.
        StopRoutines();
        _curFeverPoint = hero.Stat.FeverPoint;
        _maxFeverPoint = FactorREFData.Instance.data.FeverPointMax;
        Show(_curFeverPoint);
    }

    protected override void OnShow() => Show(_curFeverPoint);

    protected override void LateFrame()
    {
        if (_target == null || _target.Stat.FeverPoint == _curFeverPoint)
            return;

        // The rise starts at the last known points; these are then set to the new ones at once, so
        // the next frame does not start it again.
        Run(Fill(_curFeverPoint, _target.Stat.FeverPoint), nameof(Fill));
        _curFeverPoint = _target.Stat.FeverPoint;
    }

    IEnumerator<Wait> Fill(int from, int to)
    {
        // Zero means spent: from 600 of 1000 the gauge climbs to 1000 within RiseTime, then drops
        // to 0. A fall to any other value skips the loop and shows at once.
        var top = to == 0 ? _maxFeverPoint : to;
        for (var time = 0f; top > from && time < RiseTime; time += Time.Delta)
        {
            Show(float.Lerp(from, top, time / RiseTime));
            yield return Wait.Frame;
        }

        Show(to);
    }

    void Show(float points) => feverGage.Fill = HudParts.Share(points, _maxFeverPoint);
}
