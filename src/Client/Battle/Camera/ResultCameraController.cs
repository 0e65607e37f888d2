/// <summary>Plays the camera's flights round the heroes on the result screen.</summary>
public sealed class ResultCameraController : Component
{
    public Camera cam1 = null!;

    public void StartAnimation(string name) => cam1.Node.Up<ClipPlayer>()?.Play(name);

    public void StopAnimation() => cam1.Node.Up<ClipPlayer>()?.Stop();
}
