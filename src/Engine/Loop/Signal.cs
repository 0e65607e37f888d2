namespace Engine;

/// <summary>Any signal, for a listener who does not ask what was said.</summary>
public interface ISignal
{
    /// <summary>Calls at each raise, until the result is disposed.</summary>
    IDisposable Subscribe(Action call);
}

/// <summary>The listeners of a signal: each is held once, and one that fails is logged and does not stop the rest.</summary>
public abstract class SignalBase<THandler> : ISignal where THandler : Delegate
{
    // Replaced, never edited, so that listeners may come and go while the signal is raised.
    THandler[] handlers = [];

    public int Count => handlers.Length;

    public void Add(THandler handler)
    {
        if (!Holds(handler))
            handlers = [.. handlers, handler];
    }

    public void Remove(THandler handler)
    {
        var index = Array.IndexOf(handlers, handler);
        if (index >= 0)
            handlers = [.. handlers.AsSpan(0, index), .. handlers.AsSpan(index + 1)];
    }

    /// <summary>Replaces all listeners by this one, or by none.</summary>
    public void Set(THandler? only) => handlers = only is null ? [] : [only];

    public IDisposable Subscribe(Action call) => new Subscription<THandler>(this, Ignoring(call));

    private protected abstract THandler Ignoring(Action call);

    private protected void Tell<T>(Action<(THandler Handler, T Argument)> invoke, T argument)
    {
        var listeners = handlers;
        foreach (var handler in listeners)
        {
            if (listeners == handlers || Holds(handler))
                Guarded.Call(invoke, (handler, argument), "A listener");
        }
    }

    bool Holds(THandler handler) => Array.IndexOf(handlers, handler) >= 0;
}

/// <summary>Tells its listeners that something happened.</summary>
public sealed class Signal : SignalBase<Action>
{
    public void Raise() => Tell(static call => call.Handler(), 0);

    private protected override Action Ignoring(Action call) => call;
}

/// <summary>Tells its listeners that something happened, and what.</summary>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T argument) => Tell(static call => call.Handler(call.Argument), argument);

    private protected override Action<T> Ignoring(Action call) => _ => call();
}

/// <summary>One listener's place at a signal, given up when it is disposed.</summary>
sealed class Subscription<THandler> : IDisposable where THandler : Delegate
{
    readonly SignalBase<THandler> signal;
    readonly THandler handler;

    public Subscription(SignalBase<THandler> signal, THandler handler)
    {
        (this.signal, this.handler) = (signal, handler);
        signal.Add(handler);
    }

    public void Dispose() => signal.Remove(handler);
}
