/*
 * Checks the back key in each frame and raises OnBackPressed unless ThreadSafeDispatcher has the
 * key; ExecuteBackPress raises it without that check.
 */
using Tolvan;

/// <summary>Tells the scene's screens of the back key.</summary>
public sealed class InputManager : SingletonBehaviour<InputManager>, IManager
{
    public Signal OnBackPressed { get; } = new();

    public void Initialize()
    {
    }

    public void ExecuteBackPress() => OnBackPressed.Raise();

    protected override void Frame()
    {
        if (Input.Back && !ThreadSafeDispatcher.Instance.HasBackKey)
            ExecuteBackPress();
    }
}
