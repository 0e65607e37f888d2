namespace Engine;

/// <summary>One behaviour of a node. It overrides the steps it needs and owns its routines, delayed calls and listeners.</summary>
public abstract class Component
{
    List<Routine>? routines;
    List<IDisposable>? heldWhileShown;
    List<IDisposable>? heldForLife;
    bool created;
    bool started;
    bool hasDelayedCalls;

    public Node Node { get; internal set; } = null!;

    /// <summary>Switching it runs the show and hide steps as the node's flag does, but leaves the routines running.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Reconcile();
        }
    } = true;

    /// <summary>Neither it nor its node has been destroyed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>It is between its show step and its hide step.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Within each kind of step, lower numbers go first: the camera before the bars that follow its picture.</summary>
    public virtual int StepOrder => 0;

    bool IsOnShownNode => IsAlive && Node is { Shown: true };

    /// <summary>Runs the steps at once up to their first wait. A name replaces the running routine of that name.</summary>
    /// <returns>The routine; on a hidden node it never begins and is cancelled already.</returns>
    public Routine Run(IEnumerator<Wait> steps, string? name = null)
    {
        if (name is not null)
            Stop(name);

        var routine = new Routine(steps, name);
        if (!IsOnShownNode)
        {
            routine.Stop();
            return routine;
        }

        routines ??= [];
        routines.RemoveAll(static other => other.Done);
        routines.Add(routine);
        return routine.Begin();
    }

    public bool IsRunning(string name) => FindRoutine(name) is not null;

    public void Stop(string name) => FindRoutine(name)?.Stop();

    public void StopRoutines()
    {
        if (routines is not { Count: > 0 } stopping)
            return;

        // A routine's `finally` may start another one, which must not be lost or stopped with these.
        routines = null;
        foreach (var routine in stopping)
            routine.Stop();

        stopping.Clear();
        routines ??= stopping;
    }

    /// <summary>Calls once, never in this frame. Hiding does not end the call; destruction does.</summary>
    public void After(float seconds, Action call, bool realTime = false) => Delay(call, seconds, null, realTime);

    public void Every(float first, float each, Action call, bool realTime = false) => Delay(call, first, each, realTime);

    public bool IsPending(Action? call = null) => hasDelayedCalls && DelayedCalls.Has(this, call);

    /// <summary>Ends the delayed calls of this action, or all of them.</summary>
    public void Cancel(Action? call = null)
    {
        if (hasDelayedCalls)
            DelayedCalls.Cancel(this, call);
    }

    /// <summary>Subscribes until the next hide step; call it in the show step.</summary>
    public void Listen<THandler>(SignalBase<THandler> signal, THandler handler) where THandler : Delegate =>
        HoldWhileShown(new Subscription<THandler>(signal, handler));

    /// <summary>Subscribes until the next hide step, whatever the signal says.</summary>
    public void Listen(ISignal signal, Action handler) => HoldWhileShown(signal.Subscribe(handler));

    /// <summary>Subscribes until destruction, shown or not; call it in the create step.</summary>
    public void ListenForLife<THandler>(SignalBase<THandler> signal, THandler handler) where THandler : Delegate =>
        (heldForLife ??= []).Add(new Subscription<THandler>(signal, handler));

    /// <summary>Disposes the thing at the next hide step, or at destruction, whichever comes first.</summary>
    public T HoldWhileShown<T>(T thing) where T : IDisposable
    {
        (heldWhileShown ??= []).Add(thing);
        return thing;
    }

    /// <summary>Calls once at the next hide step, whatever a derived class does in that step.</summary>
    public void WhenHidden(Action call) => HoldWhileShown(new Ending(call));

    /// <summary>Takes this component off its node at once, with its hide and destroy steps.</summary>
    public void Remove()
    {
        if (!IsAlive)
            return;

        End();
        Node.Forget(this);
    }

    /// <summary>At once when it is put on its node, shown or not; a layout's properties and fields are not yet set.</summary>
    protected internal virtual void OnAdded() { }

    /// <summary>Once, the first time the node is shown; fields are bound before.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    /// <summary>Once, before its first frame; never inside the call that made it.</summary>
    protected virtual void OnStart() { }

    protected virtual void FixedStep() { }

    protected virtual void Frame() { }

    /// <summary>After the frame steps and routines, before the late steps: state hooks, clip events and poses.</summary>
    protected virtual void Animate() { }

    protected virtual void LateFrame() { }

    /// <summary>Only for a component whose create step has run.</summary>
    protected virtual void OnDestroy() { }

    internal void TakeFixedStep() => FixedStep();

    internal void TakeFrame() => Frame();

    internal void TakeAnimate() => Animate();

    internal void TakeLateFrame() => LateFrame();

    /// <summary>Runs whatever steps are owed for the present state, so that nested changes tell it exactly once.</summary>
    internal void Reconcile()
    {
        if (!created && IsOnShownNode)
        {
            created = true;
            Guarded.Call(static self => self.OnCreate(), this, "A create step");
        }

        var live = Enabled && IsOnShownNode;
        if (live && !IsShown)
            Show();
        else if (!live && IsShown)
            Hide();

        if (!IsOnShownNode)
            StopRoutines();
    }

    internal void Start()
    {
        if (started || !IsShown)
            return;

        started = true;
        Guarded.Call(static self => self.OnStart(), this, "A start step");
        JoinSteps();
    }

    internal void End()
    {
        if (!IsAlive)
            return;

        IsAlive = false;
        Reconcile();
        if (created)
            Guarded.Call(static self => self.OnDestroy(), this, "A destroy step");

        Cancel();
        Release(heldWhileShown);
        Release(heldForLife);
    }

    static void Release(List<IDisposable>? things)
    {
        while (things is [.., var last])
        {
            things.RemoveAt(things.Count - 1);
            Guarded.Call(static thing => thing.Dispose(), last, "A release");
        }
    }

    void Show()
    {
        IsShown = true;
        if (started)
            JoinSteps();
        else
            Steps.AwaitStart(this);

        Guarded.Call(static self => self.OnShow(), this, "A show step");
    }

    void Hide()
    {
        IsShown = false;
        if (!IsOnShownNode)
            StopRoutines();

        Release(heldWhileShown);
        Guarded.Call(static self => self.OnHide(), this, "A hide step");
    }

    void JoinSteps()
    {
        foreach (var list in Steps.Of(GetType()))
            list.Add(this);
    }

    void Delay(Action call, float seconds, float? period, bool realTime)
    {
        if (!IsAlive)
            return;

        hasDelayedCalls = true;
        DelayedCalls.Add(this, call, seconds, period, realTime);
    }

    Routine? FindRoutine(string name)
    {
        for (var i = 0; i < routines?.Count; i++)
        {
            if (routines[i].Name == name && !routines[i].Done)
                return routines[i];
        }

        return null;
    }

    sealed class Ending(Action call) : IDisposable
    {
        public void Dispose() => call();
    }
}
