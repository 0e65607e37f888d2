using System.Collections.Frozen;
using System.Reflection;
using G.Network;
using G.Util;

namespace Client;

/// <summary>What the battle, match and chat clients share: the introduction, the dispatch, and the news of a drop.</summary>
/// <remarks>A message's handler is the public overload of <c>Process</c> that takes it.</remarks>
public abstract class SocketSession<TMessage> : TcpClient where TMessage : class, IUnionMember
{
    public const int AnswerSeconds = 10;

    /// <summary>By the id that a message bears. One that is of another class than its id says fails, and is dropped.</summary>
    static FrozenDictionary<int, MethodInvoker>? handlers;

    readonly List<Question> questions = [];
    bool _isCheckDisconnect;

    /// <summary>Raised once for a lost connection, at the end of an update.</summary>
    public Signal Disconnected { get; } = new();

    public bool IsAuthenticated { get; set; }

    public bool IsSendable => State == TcpState.Connected && IsAuthenticated;

    public override bool HasOpenQuestion => questions.Count > 0;

    /// <summary>Until the server has let the player in, a question that it leaves open ends the connection.</summary>
    protected virtual bool IsAdmitted => IsAuthenticated;

    public void Connect(string host, int port, string? commonKey)
    {
        KeyChain.Set(KeyIndex.Common, commonKey);
        Connect(host, port);
    }

    /// <summary>Ends the connection without telling anybody.</summary>
    public void Close()
    {
        Disconnected.Set(null);
        Disconnect();
    }

    public void Send(TMessage protocol)
    {
        if (State == TcpState.Connected && AnswerTo(protocol) is { } answer)
            questions.Add(new Question(protocol.UnionKey, answer, Time.Real + AnswerSeconds, HoldFor(protocol)));

        Send(Codec.Encode(protocol), Frames.SlotOf(protocol.UnionKey));
    }

    public void SendAuthQ() => Send(Introduction(Tolvan.Account.GetAccountId()));

    /// <summary>Hands a message to its handler; one that has none is dropped. False when the connection is to be closed.</summary>
    public bool Process(TMessage message)
    {
        try
        {
            return (handlers ??= FindHandlers()).GetValueOrDefault(message.UnionKey)?.Invoke(this, message) is not false;
        }
        catch (Exception failure)
        {
            Log.Error($"Handling {message.GetType()}", failure);
            return true;
        }
    }

    public override void ProcessUpdate()
    {
        base.ProcessUpdate();
        if (questions is [var oldest, ..] && Time.Real > oldest.Deadline)
        {
            Settle(0);
            if (!IsAdmitted)
                Disconnect();
        }

        if (_isCheckDisconnect)
        {
            _isCheckDisconnect = false;
            Disconnected.Raise();
        }
    }

    protected abstract TMessage Introduction(string accountPass);

    /// <summary>The class of the message that answers a request; null when none is waited for.</summary>
    protected abstract Type? AnswerTo(TMessage request);

    /// <summary>What keeps the screen busy until the request is answered, refused, lost or overdue.</summary>
    protected virtual BusyHold? HoldFor(TMessage request) => null;

    /// <summary>False for an answer without a key, which admits nobody.</summary>
    protected bool Authenticate(string? remoteKey)
    {
        if (string.IsNullOrEmpty(remoteKey))
            return false;

        KeyChain.Set(KeyIndex.Remote, remoteKey);
        return IsAuthenticated = true;
    }

    protected void NoteRefusal(int requestId) => Settle(questions.FindIndex(question => question.RequestId == requestId));

    protected override void OnConnect()
    {
        _isCheckDisconnect = false;
        SendAuthQ();
    }

    protected override void OnDisconnect()
    {
        IsAuthenticated = false;
        _isCheckDisconnect = true;
        while (questions.Count > 0)
            Settle(0);
    }

    protected override bool OnProcess(byte[] payload)
    {
        if (Decode<TMessage>(payload) is not { } message)
            return true;

        for (var index = 0; index < questions.Count; index++)
        {
            if (questions[index].Answer == message.GetType())
            {
                Settle(index);
                break;
            }
        }

        return Process(message);
    }

    FrozenDictionary<int, MethodInvoker> FindHandlers() => GetType().GetMethods()
        .Where(method => method.Name == nameof(Process) && method.DeclaringType == GetType())
        .ToFrozenDictionary(
            method => ((TMessage)Activator.CreateInstance(method.GetParameters()[0].ParameterType)!).UnionKey, MethodInvoker.Create);

    void Settle(int index)
    {
        if (index < 0)
            return;

        questions[index].Hold?.Dispose();
        questions.RemoveAt(index);
    }

    readonly record struct Question(int RequestId, Type Answer, double Deadline, BusyHold? Hold);
}
