/// <summary>Plays the login scene's film. A first tap offers to skip it, a second one does.</summary>
public sealed class VideoController : Component
{
    const string Still = "BI";
    const int StillHeight = 392;
    const float FilmSeconds = 8;

    public Picture screen = null!;
    public Node skip = null!;

    readonly Video video = new(Still, () => SpriteAtlas.ToTexture(Still, StillHeight), FilmSeconds);
    Action? onFinished;

    /// <param name="onFinished">Called once, when the film has ended, was skipped or cannot be played.</param>
    public void PlayLoginVideo(Action onFinished)
    {
        this.onFinished = onFinished;
        Run(Play(), nameof(Play));
    }

    public void OnClickSkip()
    {
        if (!video.IsPlaying || skip.Active)
            video.Stop();
        else
            skip.Active = true;
    }

    protected override void OnCreate() => ListenForLife(video.Failed, _ =>
    {
        Stop(nameof(Play));
        onFinished?.Invoke();
    });

    IEnumerator<Wait> Play()
    {
        yield return Wait.Frame;
        video.Prepare();
        while (!video.IsPrepared)
            yield return Wait.Seconds(1);

        screen.Texture = video.Picture;
        video.Play();
        yield return Wait.Until(() => !video.IsPlaying);

        skip.Active = false;
        yield return Wait.Frame;
        onFinished?.Invoke();
    }
}
