using System.Collections.Concurrent;

namespace Engine;

/// <summary>A state that an animator enters or leaves.</summary>
/// <param name="Progress">The share of its clip that was played: 0 on entering.</param>
public readonly record struct StateChange(Animator Animator, string State, float Progress);

/// <summary>Runs a state graph: takes its ways, tells its hooks, fires its clips' events and poses the skeleton below.</summary>
public sealed partial class Animator : Component
{
    /// <summary>The longest stretch of a clip, in seconds, that a live blade is taken to sweep evenly.</summary>
    const float ArmedStep = .01f;

    /// <summary>Ends a circle of ways that are all open at once.</summary>
    const int MostChangesInAFrame = 16;

    static readonly ConcurrentDictionary<string, int> Ids = [];
    static int lastId = -1;

    readonly List<(GraphState State, StateHook Hook)> hooks = [];
    readonly List<Collider> blades = [];
    readonly List<int> fired = [];
    float[] parameters = [];
    GraphState? current;
    Playhead head;
    bool hasBegun;

    /// <summary>Exchanging it makes new hooks and begins at its default state; the parameters stay.</summary>
    public StateGraph? Graph
    {
        get;
        set
        {
            field = value;
            hooks.Clear();
            foreach (var state in value?.States ?? [])
                hooks.AddRange(state.Hooks.Select(order => order.Make()).OfType<StateHook>().Select(hook => (state, hook)));

            mixer = value is null ? null : new PoseMixer(value.Channels);
            puppet = null;
            Rewind();
        }
    }

    /// <summary>Sets <see cref="Graph"/> by its path: how a prefab names it.</summary>
    public string States
    {
        get => Graph?.Name ?? "";
        set => Graph = value == "" ? null : StateGraph.Load(value);
    }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game stands still.</summary>
    public bool RealTime { get; set; }

    /// <summary>The name of the current state; empty without a graph.</summary>
    public string State => current?.Name ?? "";

    /// <summary>The share of the current state's clip that has been played; it counts on past 1.</summary>
    public float Progress => current is null ? 0 : head.Progress;

    public Signal<StateChange> Entered { get; } = new();

    public Signal<StateChange> Left { get; } = new();

    /// <summary>Raised for each event of a clip, after the <see cref="IClipEvents"/> of the node have heard it.</summary>
    public Signal<ClipEvent> EventReached { get; } = new();

    /// <summary>The number that stands for a parameter's name in every graph.</summary>
    public static int Id(string parameter) => Ids.GetOrAdd(parameter, static _ => Interlocked.Increment(ref lastId));

    public bool In(string state) => current?.Name == state;

    /// <summary>This animator's own hooks of that class, over all states.</summary>
    public List<T> Hooks<T>() where T : StateHook => [.. hooks.Select(entry => entry.Hook).OfType<T>()];

    /// <summary>Sets a trigger. It stays set until a way takes it, in the animation step, or it is unfired.</summary>
    public void Fire(int trigger)
    {
        Set(trigger, 1);
        if (!fired.Contains(trigger))
            fired.Add(trigger);
    }

    /// <inheritdoc cref="Fire(int)"/>
    public void Fire(string trigger) => Fire(Id(trigger));

    public void Unfire(int trigger)
    {
        Set(trigger, 0);
        fired.Remove(trigger);
    }

    public void Unfire(string trigger) => Unfire(Id(trigger));

    public void Set(int parameter, float value)
    {
        if (parameter >= parameters.Length)
            Array.Resize(ref parameters, lastId + 1);

        parameters[parameter] = value;
    }

    public void Set(string parameter, float value) => Set(Id(parameter), value);

    public void Set(int parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Set(string parameter, bool value) => Set(Id(parameter), value);

    /// <summary>A parameter's value: 1 for a flag or trigger that is set, 0 for one that never was.</summary>
    public float Get(int parameter) => parameter < parameters.Length ? parameters[parameter] : 0;

    /// <inheritdoc cref="Get(int)"/>
    public float Get(string parameter) => Get(Id(parameter));

    /// <summary>Returns to the default state and forgets all parameters. The state that is dropped is not told.</summary>
    public void Reset()
    {
        Array.Clear(parameters);
        fired.Clear();
        Rewind();
    }

    // A pooled actor must come back at its beginning, but what it holds ("Weapon") is still the same.
    protected override void OnHide()
    {
        if (Node.Shown)
            return;

        while (fired is [.., var trigger])
            Unfire(trigger);

        Rewind();
    }

    protected override void Animate()
    {
        var seconds = RealTime ? Time.RealDelta : Time.Delta;
        Advance(seconds * Speed);
        Show(seconds);
    }

    // Every handler may hide the node, exchange the graph or ask for another state, so each round looks at all anew.
    void Advance(float left)
    {
        var changes = 0;
        while (IsShown && current is not null)
        {
            if (!hasBegun)
            {
                Begin();
            }
            else if (changes < MostChangesInAFrame && FindOpenWay(atClipPoints: false) is { } asked)
            {
                changes++;
                Take(asked);
            }
            else if (head.TakeDue(out var mark) || mixer!.Footfalls.TryDequeue(out mark))
            {
                PoseFor(mark);
                Puppet.Announce(mark, EventReached);
            }
            else if (changes < MostChangesInAFrame && FindOpenWay(atClipPoints: true) is { } reached)
            {
                changes++;
                Take(reached);
            }
            else if (left > 0)
            {
                left -= Step(left);
            }
            else
            {
                return;
            }
        }
    }

    float Step(float seconds)
    {
        if (PickClip(current!) is var picked && picked != head.Clip)
            Play(picked, current!.Fade);

        var armed = IsArmed;
        var used = head.Advance(armed ? MathF.Min(seconds, ArmedStep) : seconds);
        var stride = current!.Stride;
        mixer!.Advance(used, stride, stride is null ? default : new Vector2(Get(stride.Sideways), Get(stride.Forward)));
        if (!armed)
            return used;

        Pose();
        for (var i = 0; i < blades.Count; i++)
            blades[i].MeetSwept();

        return used;
    }

    // All ways from any state wait for a trigger, and in nearly all frames none is set.
    Transition? FindOpenWay(bool atClipPoints) =>
        FindOpen(current!.Transitions, atClipPoints) ?? (fired.Count > 0 ? FindOpen(Graph!.FromAny, atClipPoints) : null);

    Transition? FindOpen(List<Transition> ways, bool atClipPoints)
    {
        foreach (var way in ways)
        {
            if ((atClipPoints ? head.Progress >= way.At : way.At is null) && AreMet(way.Conditions))
                return way;
        }

        return null;
    }

    bool AreMet(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (!condition.IsMetBy(Get(condition.Parameter)))
                return false;
        }

        return true;
    }

    Clip PickClip(GraphState state)
    {
        foreach (var (when, clip) in state.Picks)
        {
            if (when.IsMetBy(Get(when.Parameter)))
                return clip;
        }

        return state.Clip;
    }

    void Take(Transition way)
    {
        foreach (var condition in way.Conditions)
        {
            if (condition.Comparison == Comparison.Fired)
                Unfire(condition.Parameter);
        }

        var (before, change) = (current!, new StateChange(this, State, Progress));
        current = way.To;
        hasBegun = false;
        Play(PickClip(way.To), way.To.Fade);

        Tell(before, change, static call => call.Hook.OnExit(call.Change));
        Left.Raise(change);
    }

    void Begin()
    {
        hasBegun = true;
        blades.Clear();
        Node.Collect(blades);
        blades.RemoveAll(static collider => !collider.Sweeps);

        var change = new StateChange(this, State, 0);
        Tell(current!, change, static call => call.Hook.OnEnter(call.Change));
        Entered.Raise(change);
    }

    void Tell(GraphState state, StateChange change, Action<(StateHook Hook, StateChange Change)> call)
    {
        for (var i = 0; i < hooks.Count; i++)
        {
            if (hooks[i].State == state)
                Guarded.Call(call, (hooks[i].Hook, change), "A state hook");
        }
    }

    void Rewind()
    {
        current = Graph?.States[0];
        hasBegun = isPosed = false;
        frozenFor = 0;
        if (current is not null)
            Play(PickClip(current), fade: 0);
    }
}
