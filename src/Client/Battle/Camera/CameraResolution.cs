/// <summary>Widens a camera's view on screens narrower than 16:9, so that they show as much from side to side.</summary>
public sealed class CameraResolution : Component
{
    float rawFov;
    bool isSet;

    public float FOV => rawFov * Widening;

    static float Widening => DisplayManager.MANUALRATIO > DisplayManager.SCREENRATIO ? DisplayManager.DIFFRATIO : 1;

    /// <param name="fixedFov">In degrees; without a positive one the camera's own is taken.</param>
    public void Setting(float fixedFov)
    {
        isSet = true;
        if (Node.Get<Camera>() is not { } camera)
            return;

        rawFov = fixedFov > 0 ? fixedFov : camera.Fov;
        if (camera.FlatSize > 0)
            camera.FlatSize *= Widening;
        else
            camera.Fov = FOV;
    }

    protected override void OnStart()
    {
        if (!isSet)
            Setting(-1);
    }
}
