namespace Engine;

/// <summary>One state of a graph.</summary>
public sealed class GraphState
{
    const float UsualFade = .15f;

    internal GraphState(string name, Clip clip) => (Name, Clip) = (name, clip);

    public string Name { get; }

    /// <summary>What it plays, unless a parameter picks another.</summary>
    public Clip Clip { get; }

    /// <summary>Every clip that it may play.</summary>
    public IEnumerable<Clip> Clips => Picks.Select(pick => pick.Clip).Prepend(Clip).Concat(Stride is null ? [] : [Stride.Clip]);

    /// <summary>It never ends by itself: it loops or holds its last pose until it is asked for another state.</summary>
    public bool Holds => !Transitions.Exists(transition => transition.At is not null);

    /// <summary>Seconds over which the pose before it fades away.</summary>
    internal float Fade { get; set; } = UsualFade;

    internal List<Transition> Transitions { get; } = [];

    internal List<(Condition When, Clip Clip)> Picks { get; } = [];

    internal Stride? Stride { get; set; }

    internal List<HookOrder> Hooks { get; } = [];
}

/// <summary>A way into a state, open while all its conditions hold.</summary>
/// <param name="At">The share of the clip from which on it is open; null for any time.</param>
sealed record Transition(GraphState To, Condition[] Conditions, float? At);

/// <summary>A clip of walking that is laid over a state's own as two parameters give the actor's velocity.</summary>
/// <param name="Speed">The metres a second at which its feet do not slide.</param>
sealed record Stride(Clip Clip, float Speed, int Sideways, int Forward);

enum Comparison { Fired, Equal, Unequal, Less, Greater }

/// <summary>A test of one parameter.</summary>
readonly record struct Condition(int Parameter, Comparison Comparison, float Value = 0)
{
    public bool IsMetBy(float actual) => Comparison switch
    {
        Comparison.Equal => actual == Value,
        Comparison.Less => actual < Value,
        Comparison.Greater => actual > Value,
        _ => actual != Value,
    };
}
