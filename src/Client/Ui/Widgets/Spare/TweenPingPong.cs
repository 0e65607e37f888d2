/// <summary>Lets its node pulse by a fifth of its size, until stopped or for a while.</summary>
public sealed class TweenPingPong : Component
{
    const float Swing = 0.2f;

    public float speed = 8;
    public bool _isPlay;

    float _durationTime;
    float travelled;

    public void Play() => _isPlay = true;

    public void Stop() => _isPlay = false;

    public void PlayFromTime(float durationTime)
    {
        Initialize();
        _durationTime = durationTime;
    }

    public void Initialize()
    {
        travelled = 0;
        UpdateScale(1);
    }

    /// <param name="value">From 0 to 2; 1 is the size at rest.</param>
    public void UpdateScale(float value) => Node.Scale = new Vector3(1 + (Swing * (value - 1)));

    protected override void Frame()
    {
        var isPulsing = _isPlay || _durationTime > 0;
        _durationTime = Math.Max(0, _durationTime - Time.Delta);
        travelled = isPulsing ? travelled + (Time.Delta * speed) : 0;
        UpdateScale(Maths.PingPong(1 + travelled, 2));
    }
}
