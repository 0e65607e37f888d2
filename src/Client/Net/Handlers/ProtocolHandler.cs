using Tolvan;

namespace TolvanGame;

/// <summary>Stands for one call of the web API: it writes the answer into the models, then tells those who waited for it.</summary>
/// <remarks>Callbacks belong to the protocol id, not to a request: the first answer runs all that wait at that moment.</remarks>
public abstract class ProtocolHandler
{
    List<CallbackResponse> _onResponse = [];

    public delegate void CallbackResponse(ProtocolRes response);

    /// <summary>Is called with the next answer only.</summary>
    public event CallbackResponse OnResponse
    {
        add
        {
            _onResponse.Remove(value);
            _onResponse.Add(value);
        }
        remove => _onResponse.Remove(value);
    }

    internal bool IsAwaited => _onResponse.Count > 0;

    public abstract ProtocolId GetProtocolId();

    public Protocol Request(WebClient client, Protocol protocol, Action<ProtocolRes>? onFinished)
    {
        if (onFinished != null)
            _onResponse.Add(onFinished.Invoke);

        client.Request(protocol);
        return protocol;
    }

    /// <summary>Writes an answer into the models. One that came nested inside another has no request.</summary>
    public abstract void Process(WebClient? client, Protocol? request, ProtocolRes response);

    /// <summary>Runs the waiting callbacks with this answer.</summary>
    public void OnFinished(ProtocolRes response) => Tell(TakeWaiting(), response);

    /// <summary>Whether the answer is of this call's class.</summary>
    internal abstract bool Takes(ProtocolRes response);

    /// <summary>An otherwise empty answer of this call's class.</summary>
    internal abstract ProtocolRes FailureOf(Result result);

    /// <summary>The callbacks are set aside first: those of a request that is sent meanwhile belong to the next answer.</summary>
    internal void Succeed(WebClient client, Protocol request, ProtocolRes response)
    {
        var waiting = TakeWaiting();
        Guarded.Call(() => Process(client, request, response), $"Writing the answer to {GetProtocolId()} into the models");
        Tell(waiting, response);
    }

    internal void DropWaiting() => _onResponse.Clear();

    List<CallbackResponse> TakeWaiting()
    {
        var waiting = _onResponse;
        _onResponse = [];
        return waiting;
    }

    void Tell(List<CallbackResponse> waiting, ProtocolRes response)
    {
        foreach (var callback in waiting)
            Guarded.Call(callback.Invoke, response, $"A callback of {GetProtocolId()}");
    }
}

/// <summary>The base of the handlers; the web manager finds every class that derives from it.</summary>
public abstract class ProtocolHandler<TAnswer> : ProtocolHandler where TAnswer : ProtocolRes, new()
{
    readonly ProtocolId id = new TAnswer().ProtocolId;

    /// <summary>Whether a failed answer is kept from the models. Only one nested inside another ever gets this far.</summary>
    protected virtual bool HasResultGuard => true;

    public sealed override ProtocolId GetProtocolId() => id;

    public sealed override void Process(WebClient? client, Protocol? request, ProtocolRes response)
    {
        if (response.Result == Result.OK || !HasResultGuard)
            Apply((TAnswer)response, request);
    }

    internal sealed override bool Takes(ProtocolRes response) => response is TAnswer;

    internal sealed override ProtocolRes FailureOf(Result result) => new TAnswer { Result = result };

    /// <summary>Writes the answer into the models; some answers hold nothing for them.</summary>
    protected virtual void Apply(TAnswer answer, Protocol? request)
    {
    }
}

/// <summary>The server's answer to a request that it would not even look at.</summary>
public sealed class HandlerError : ProtocolHandler<ErrorRes>;
