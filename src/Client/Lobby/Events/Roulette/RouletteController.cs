/// <summary>A wheel of prizes. It is told on which prize to stop, and rests with the arrow on the middle of that piece.</summary>
public sealed class RouletteController : Component
{
    public const float RADIAL360 = 360;

    const float RewardSoundDelay = 0.5f;

    public float durationTime = 5;
    public int _turnCnt = 10;

    /// <summary>The way round by the share of the time; both end at 1.</summary>
    public Curve spinCurve = Curve.Linear;

    public Node wheel = null!;
    public Node elementsParent = null!;
    public Node effect_RouletteCircleLight = null!;
    public Node effect_RouletteCircleLight_Rolling = null!;
    public Node effect_RouletteCircleLight_Rolling_Set = null!;

    readonly List<PieceElement> _elements = [];
    PieceElement? _target;
    Tween? rotation;

    /// <summary>What the lights round the wheel do.</summary>
    public enum eEffect
    {
        AllDisable,
        Ready,
        Spin,
        Stop,
    }

    /// <summary>Called when a spin begins.</summary>
    public Action? onStart { get; set; }

    /// <summary>Called when the wheel has come to rest, but not when a redraw ends the spin.</summary>
    public Action? onStop { get; set; }

    public bool IsSpinning { get; private set; }

    /// <summary>Lays the pieces out clockwise, the first one right of the top. The wheel keeps its turn.</summary>
    public void SetRoulette(IReadOnlyList<PieceInfo> pieceInfos)
    {
        rotation?.Stop();
        IsSpinning = false;
        PlayEffect(eEffect.AllDisable);

        _elements.Clear();
        elementsParent.Collect(_elements);
        while (_elements.Count < pieceInfos.Count)
            _elements.Add(_elements[0].Node.Clone(elementsParent).Get<PieceElement>()!);

        var unit = RADIAL360 / pieceInfos.Sum(piece => piece.Units);
        var left = 0f;
        foreach (var (index, element) in _elements.Index())
        {
            element.Node.Active = index < pieceInfos.Count;
            if (index >= pieceInfos.Count)
                continue;

            var right = left - pieceInfos[index].Units * unit;
            element.Set(index, left, right, pieceInfos[index]);
            left = right;
        }
    }

    public void Ready()
    {
        PlayEffect(eEffect.Ready);
        ResultUI(isActive: false);
    }

    /// <summary>Turns to the first piece that holds this reward. Without one, or while it spins, nothing happens.</summary>
    public void StartSpin(int rewardId, Action? onFinished = null)
    {
        var target = _elements.Find(element => element.Node.Active && element.pieceInfo.rewardData?.Id == rewardId);
        if (IsSpinning || target == null)
            return;

        _target = target;
        UiSound.Play(eSound.Roulette_Spin);
        PlayEffect(eEffect.Spin);
        ResultUI(isActive: false);
        IsSpinning = true;
        onStart?.Invoke();

        var end = new Vector3(0, 0, -(target.Angle_Center + _turnCnt * RADIAL360));
        rotation = Tween.Turn(wheel, end, durationTime);
        (rotation.Curve, rotation.Clock) = (spinCurve, TweenClock.Fixed);
        rotation.Then(() =>
        {
            OnSpinFinished();
            onFinished?.Invoke();
        });
    }

    public void PlayEffect(eEffect effect)
    {
        effect_RouletteCircleLight.Active = effect == eEffect.Ready;
        effect_RouletteCircleLight_Rolling.Active = effect == eEffect.Spin;
        effect_RouletteCircleLight_Rolling_Set.Active = effect == eEffect.Stop;
    }

    /// <summary>Darkens all pieces but the one on which the wheel has stopped, or none.</summary>
    public void ResultUI(bool isActive)
    {
        foreach (var element in _elements)
            element.SetActiveCover(isActive && _target != null && element != _target);
    }

    void OnSpinFinished()
    {
        onStop?.Invoke();
        Run(Celebrate(), nameof(Celebrate));
        IsSpinning = false;
        ResultUI(isActive: true);
    }

    IEnumerator<Wait> Celebrate()
    {
        UiSound.Play(eSound.Roulette_Reward2);
        PlayEffect(eEffect.Stop);
        _target!.PlaySelectEffect();
        yield return Wait.Seconds(RewardSoundDelay);

        UiSound.Play(eSound.Roulette_Reward);
    }
}
