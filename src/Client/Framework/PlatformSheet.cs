namespace Tolvan;

/// <summary>A screen of one of the stand-in platforms. It takes the back key for as long as it is shown.</summary>
public abstract class PlatformSheet : Component
{
    public void Close()
    {
        Node.Active = false;
        Node.Destroy();
    }

    protected override void OnShow() => ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(Close);

    protected override void OnHide() => ThreadSafeDispatcher.Instance.PopSystemBackKeyListener();
}
