/// <summary>Sweeps the filled sprite on its node in from one end and out at the other, as a waiting ring does.</summary>
public sealed class FillmountLooping : Component
{
    public float duration;
    public float delay = 1;

    protected override void OnShow() => Run(LoopTween(Node.Get<Sprite>()!), nameof(LoopTween));

    IEnumerator<Wait> LoopTween(Sprite sprite)
    {
        sprite.Fill = 0;
        while (true)
        {
            sprite.Invert = !sprite.Invert;
            Tween.Fill(Node, sprite.Invert ? 0 : 1, duration);
            yield return Wait.Seconds(duration + delay);
        }
    }
}
