namespace Client;

/// <summary>One caller's claim on the busy indicator: while any is out, touches and the back key are dead.</summary>
/// <remarks>Releasing it twice, or after all holds were voided, does nothing.</remarks>
public sealed class BusyHold : IDisposable
{
    internal BusyHold()
    {
    }

    public void Dispose() => DialogManager.Release(this);
}
