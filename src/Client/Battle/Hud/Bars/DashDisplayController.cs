/// <summary>The ring beside the own hero's bar that fills until the next dash, and flashes when it is ready.</summary>
public sealed class DashDisplayController : Component
{
    public Node mainObject = null!;
    public Node dashCool = null!;
    public FillTween dashCoolFill = null!;
    public Sprite finishSprite = null!;
    public FadeTween finishImage = null!;
    public Node lockUI = null!;

    public void CoolTimeDash()
    {
        lockUI.Active = false;
        finishSprite.Node.Active = false;
        dashCool.Active = true;
        mainObject.Active = true;

        dashCoolFill.Duration = HeroManager.Instance.MyHero?.PlayItemMgr.GetRemainCoolTime(ePlayItemPos.Dash) ?? 0;
        dashCoolFill.Play();
    }

    public void OnFinishedFill()
    {
        dashCool.Active = false;
        finishSprite.Node.Active = true;
        finishImage.Play();
    }

    public void LockDash(bool isLock)
    {
        dashCoolFill.Stop();
        mainObject.Active = false;
        lockUI.Active = isLock;
    }
}
