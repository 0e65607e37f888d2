/// <summary>How long, how far and how fast the camera shakes.</summary>
public sealed class CameraShakeInfo
{
    static readonly Curve FadingOut = Curve.Parse("0:1,0.25:0.844,0.5:0.5,0.75:0.156,1:0");

    public float duration = 2;
    public float magnitude = 1;
    public float speed = 22;

    /// <summary>The strength at each share of the duration.</summary>
    public Curve animationCurve = FadingOut;
}

/// <summary>Shakes the camera's node round its resting place by smooth noise.</summary>
public sealed class CameraShake : Component
{
    const float NoiseRange = 1000;

    /// <summary>The noise is pushed off centre, so that a shake is a jolt in one direction more than a blur.</summary>
    static readonly Vector3 Bias = new(0.5f, 0.3f, 0.3f);

    public Node shaken = null!;

    CameraShakeInfo? selected;
    Vector3 lastOffset;
    float noiseStart;
    float elapsed;
    float phase;

    public bool isPlaying => selected != null;

    public void Play(CameraShakeInfo? info)
    {
        Stop();
        selected = info;
        noiseStart = Rand.Range(-NoiseRange, NoiseRange);
        elapsed = 0;
        phase = 0;
    }

    public void Stop()
    {
        selected = null;
        lastOffset = Vector3.Zero;
        shaken.Position = Vector3.Zero;
    }

    protected override void OnHide() => selected = null;

    protected override void Frame()
    {
        if (selected is not { } info)
            return;

        if (elapsed >= info.duration)
        {
            selected = null;
            Displace(Vector3.Zero);
            return;
        }

        elapsed += Time.Delta;
        var share = elapsed / info.duration;
        var damper = info.animationCurve.At(share);
        phase += damper * Time.Delta;

        var at = noiseStart + (share * info.speed / 10);
        var noise = new Vector3(Maths.Noise(at + NoiseRange, at + NoiseRange), Maths.Noise(at, 0), Maths.Noise(0, at));
        Displace(((2 * noise) - Vector3.One + Bias) * info.magnitude * damper * MathF.Sin(phase * info.speed));
    }

    /// <summary>Moves by the difference, so that whatever else has moved the node meanwhile is kept.</summary>
    void Displace(Vector3 offset)
    {
        shaken.Position = shaken.Position - lastOffset + offset;
        lastOffset = offset;
    }
}
