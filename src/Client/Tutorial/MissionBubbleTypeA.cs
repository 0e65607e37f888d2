/// <summary>The mission bubble at the edge of the screen: a ring closes on its place, and there it unfolds.</summary>
public sealed class MissionBubbleTypeA : MissionBubble
{
    public WindowOpenEffect? openEffect;

    protected override void OnShow()
    {
        base.OnShow();
        UiSound.Play(eSound.mission_open);
        openEffect?.Node.Active = false;
        Run(Open());
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Frame;
        missionFocus?.Node.Active = true;
        yield return Wait.Seconds(0.4f);

        var isOpen = openEffect == null;
        if (openEffect != null)
        {
            Listen(openEffect.OnFinished, () => isOpen = true);
            openEffect.Node.Active = true;
        }

        contents?.Active = true;
        yield return Wait.Until(() => isOpen);
        if (missionProgressCount.Active)
            fx_MissionProgress_Appear?.Restart();

        yield return Wait.Seconds(0.3f);
        MissionProgress?.Active = true;
    }
}
