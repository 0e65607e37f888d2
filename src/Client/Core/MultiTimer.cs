/// <summary>Counts down to a moment on the server clock, and tells its owner at a steady pace of real time.</summary>
public sealed class MultiTimer : Component
{
    bool _isOnce;
    float _updateInterval = 1;
    double _lastInterval;

    /// <summary>For the author of a layout; the timer does not read it.</summary>
    public string timerName { get; set; } = "";

    public DateTime EndTime { get; private set; }

    /// <summary>As of the last tick; negative for a timer that runs on past its end.</summary>
    public TimeSpan RemainTime { get; private set; }

    public bool IsRun { get; private set; }

    /// <summary>Raised at every tick. Its listeners are dropped when the timer is hidden.</summary>
    public Signal OnChangedTime { get; } = new();

    /// <summary>Raised after the last tick of a timer that runs once.</summary>
    public Signal OnTimeEnd { get; } = new();

    public void StartTimer(DateTime end, bool isOnce, float interval = 1)
    {
        EndTime = end;
        _isOnce = isOnce;
        _updateInterval = interval;
        _lastInterval = Time.Real;
        UpdateRemainTime();
        IsRun = true;
    }

    public void StopTimer() => IsRun = false;

    public void UpdateRemainTime() => RemainTime = Utils.RemainTime(EndTime);

    public void ResetEvent()
    {
        OnChangedTime.Set(null);
        OnTimeEnd.Set(null);
    }

    protected override void OnHide() => OnChangedTime.Set(null);

    protected override void Frame()
    {
        if (!IsRun || Time.Real <= _lastInterval + _updateInterval)
            return;

        UpdateRemainTime();
        OnChangedTime.Raise();
        _lastInterval = Time.Real;

        if (_isOnce && RemainTime <= TimeSpan.Zero)
        {
            IsRun = false;
            OnTimeEnd.Raise();
        }
    }
}
