/// <summary>A pooled visual effect: it plays while its node is shown, and hides itself when its time is over.</summary>
public class EffectSystem : ChangeLayerObject
{
    public enum eFinishedType
    {
        Disable,
        Loop,
    }

    public float duration = 1;

    /// <summary>Runs once when the time is over, before the effect stops.</summary>
    public Action? onComplete;

    /// <summary>Runs once when the effect stops, for whatever reason.</summary>
    public Action? onFinished;

    float? authoredDuration;

    /// <summary>Where on a character it is attached.</summary>
    public eEffectPos Pos { get; set; }

    public eFinishedType FinishedType { get; set; }

    /// <summary>The pool that lent it, to which the borrower gives it back.</summary>
    public BasicObjectPool<EffectSystem>? returnObjectPool { get; set; }

    /// <summary>On the server clock; null while it loops or does not play.</summary>
    public DateTime? ExpireTime { get; set; }

    public SoundController SoundController => field ??= Node.Ensure<SoundController>();

    /// <summary>The length of the next play; without a positive one it is the prefab's again.</summary>
    public void SetDuration(float seconds)
    {
        authoredDuration ??= duration;
        duration = seconds > 0 ? seconds : authoredDuration.Value;
    }

    public virtual void Show(Action? onFinished = null)
    {
        this.onFinished = onFinished;
        Node.Active = true;
    }

    public virtual void Play()
    {
        Node.Active = true;
        if (FinishedType != eFinishedType.Loop)
            ExpireTime = GameConfig.NowTime.AddSeconds(duration);
    }

    public virtual void Stop()
    {
        ExpireTime = null;
        RunOnce(ref onFinished);
        Node.Active = false;
    }

    public void UpdateDurationTime(DateTime exprireTime)
    {
        if (FinishedType == eFinishedType.Loop)
            return;

        ExpireTime = exprireTime;
        SetDuration((float)(exprireTime - GameConfig.NowTime).TotalSeconds);
    }

    public void FinishedEffect()
    {
        RunOnce(ref onComplete);
        Stop();
    }

    protected override void OnShow() => Play();

    protected override void OnHide() => ExpireTime = null;

    protected override void Frame()
    {
        if (ExpireTime <= GameConfig.NowTime)
            FinishedEffect();
    }

    /// <summary>Forgets the callback before it runs, since it may well stop this effect or hand it a new one.</summary>
    protected static void RunOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}

/// <summary>An attack effect that plays to its end although the attack was cut short.</summary>
public sealed class EffectSystemResetAttackEffectWaitDuration : EffectSystem;
