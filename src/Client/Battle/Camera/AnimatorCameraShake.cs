/// <summary>Shakes the camera by the numbers that a clip's event or a skill gives.</summary>
public sealed class AnimatorCameraShake : Component
{
    readonly CameraShakeInfo info = new();

    public Curve[] animationCurves { get; set; } = [];

    public CameraShake cameraShake => field ??= Node.Ensure<CameraShake>();

    /// <param name="curveIndex">One outside the list keeps the curve of the last shake.</param>
    public void Play(float duration, float magnitude, float speed, int curveIndex)
    {
        info.duration = duration;
        info.magnitude = magnitude;
        info.speed = speed;
        if (curveIndex >= 0 && curveIndex < animationCurves.Length)
            info.animationCurve = animationCurves[curveIndex];

        cameraShake.Play(info);
    }
}
