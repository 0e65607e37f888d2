namespace Tolvan;

/// <summary>A screen of one of the stand-in platforms. It takes the back key for as long as it is shown.</summary>
public abstract class PlatformSheet : Component
{
    public static bool IsAnyShown { get; private set; }

    public void Close()
    {
        Node.Active = false;
        Node.Destroy();
    }

    protected override void OnShow()
    {
        IsAnyShown = true;
        ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(Close);
    }

    protected override void OnHide()
    {
        IsAnyShown = false;
        ThreadSafeDispatcher.Instance.PopSystemBackKeyListener();
    }
}
