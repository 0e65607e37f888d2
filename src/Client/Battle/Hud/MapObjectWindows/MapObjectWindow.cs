using Brimzel.String.Notification;

namespace Client;

/// <summary>A window that the player opens at something on the map. Its own node stays shown; only its root comes and goes.</summary>
public abstract class MapObjectWindow : Component
{
    public Node ui = null!;

    bool couldClose;
    bool wasKeyDown;
    bool isKeyPressedHere;

    public abstract bool IsOpen { get; }

    protected static GameSceneManager Scene => GameSceneManager.Instance;

    protected static BattleNetManager Net => BattleNetManager.Instance;

    protected static BattleHero? MyHero => HeroManager.Instance.MyHero;

    /// <summary>A press of the function key that began while it was open closes it, when the key is let go.</summary>
    protected virtual bool ClosesByFunctionKey => false;

    public abstract void Close();

    /// <summary>Ends it at once, from any state.</summary>
    public virtual void Closed() => Close();

    public void DeadHero(NotificationCenter.Notification notification)
    {
        if (notification.bValue)
            Closed();
    }

    public void FunctionStateChanged()
    {
        if (IsOpen && Scene.FunctionState == eFunctionState.None)
            Close();
    }

    protected override void OnCreate() => NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);

    protected override void OnHide()
    {
        if (IsOpen && GameSceneManager.IsLive())
            Closed();
    }

    protected override void Frame()
    {
        var isDown = Input.Axis("Function") > 0;
        var closes = isKeyPressedHere && !isDown;

        // The press that opens a window arrives before this step of the same frame, so the state of the frame before counts.
        isKeyPressedHere = isDown && ClosesByFunctionKey && (isKeyPressedHere || (couldClose && !wasKeyDown));
        (wasKeyDown, couldClose) = (isDown, ClosesByFunctionKey);
        if (closes)
            Close();
    }
}
