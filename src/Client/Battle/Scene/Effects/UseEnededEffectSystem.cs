/// <summary>An effect with a part that loops while it plays and a closing effect that plays when it is stopped.</summary>
public sealed class UseEnededEffectSystem : EffectSystem
{
    public Node? loopEffect;
    public EffectSystem? endEffect;

    public override void Play()
    {
        base.Play();
        loopEffect?.Active = true;
        endEffect?.Node.Active = false;
    }

    public override void Stop()
    {
        loopEffect?.Active = false;
        ExpireTime = null;

        // Under a hidden node the closing effect would never end, and the borrower never hear of it.
        if (endEffect != null && Node.Shown)
            endEffect.Show(base.Stop);
        else
            base.Stop();
    }
}
