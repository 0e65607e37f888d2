namespace Tolvan;

/// <summary>The step that asks leave to track. This platform has no such question: it only reports the advertising id.</summary>
public static class ATT
{
    const int Authorized = 3;

    static Action? _onCompleted;

    static ATT() => Game.OnReset(() => _onCompleted = null);

    /// <summary>Explains the system's question to the player, and then goes on.</summary>
    public delegate void OnRequestAppTrackingAuthDialog(Action goOn);

    public static int GetAppTrackingAuthorizationStatus() => Authorized;

    public static void RequestAppTrackingAuthorizationIfRequired(OnRequestAppTrackingAuthDialog dialog, Action callback)
    {
        _onCompleted = callback;
        CallCallback();
    }

    public static void CallCallback()
    {
        WebClient.GetInstance(null, DontDestroy: true).RequestUpdateAdId();

        var completed = _onCompleted;
        _onCompleted = null;
        completed?.Invoke();
    }
}
