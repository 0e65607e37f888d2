namespace Engine;

/// <summary>Steps that run over several frames, pausing at each <see cref="Wait"/> they yield.</summary>
public sealed class Routine
{
    static readonly List<Routine> Waiting = [];

    readonly Stack<IEnumerator<Wait>> nesting = new(1);
    Wait wait;
    double due;
    long waitingSince;
    bool executing;

    internal Routine(IEnumerator<Wait> steps, string? name)
    {
        nesting.Push(steps);
        Name = name;
    }

    /// <summary>It has ended, by finishing, failing or being stopped.</summary>
    public bool Done { get; private set; }

    /// <summary>It was stopped, or failed, before its end.</summary>
    public bool Cancelled { get; private set; }

    internal string? Name { get; }

    /// <summary>Runs steps that belong to no component, at once up to their first wait; only a stop or a reset ends them.</summary>
    public static Routine Start(IEnumerator<Wait> steps) => new Routine(steps, null).Begin();

    /// <summary>Ends the routine and disposes its steps, innermost first. One that stops itself runs on to its next wait.</summary>
    public void Stop()
    {
        if (Done)
            return;

        Done = Cancelled = true;
        if (!executing)
            DisposeSteps();
    }

    internal static void ResumeAfterFrameSteps() => ResumeAll(WaitKind.Frame);

    internal static void ResumeAfterFixedStep() => ResumeAll(WaitKind.FixedStep);

    internal static void ResumeAtEndOfFrame()
    {
        ResumeAll(WaitKind.EndOfFrame);
        Waiting.RemoveAll(static routine => routine.Done);
    }

    internal static void Reset()
    {
        for (var i = 0; i < Waiting.Count; i++)
            Waiting[i].Stop();

        Waiting.Clear();
    }

    internal Routine Begin()
    {
        Resume();
        if (!Done)
            Waiting.Add(this);

        return this;
    }

    static void ResumeAll(WaitKind phase)
    {
        var count = Waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Waiting[i];
            if (!routine.Done && routine.IsDueIn(phase))
                routine.Resume();
        }
    }

    bool IsDueIn(WaitKind phase)
    {
        if (wait.Kind is WaitKind.FixedStep or WaitKind.EndOfFrame)
            return wait.Kind == phase;

        if (phase != WaitKind.Frame)
            return false;

        return wait.Kind switch
        {
            WaitKind.Until => true,
            WaitKind.Frame => Time.FrameCount > waitingSince,
            _ => Time.FrameCount > waitingSince && Time.Read(wait.Kind == WaitKind.RealSeconds) + Time.Slack >= due,
        };
    }

    void Resume()
    {
        executing = true;
        try
        {
            RunToNextWait();
        }
        catch (Exception failure)
        {
            Log.Error("A routine failed", failure);
            Done = Cancelled = true;
        }

        executing = false;
        if (Done)
            DisposeSteps();
    }

    void RunToNextWait()
    {
        while (!Done)
        {
            if (wait.Subject is Func<bool> holds && !holds())
                return;

            if (!nesting.Peek().MoveNext())
            {
                nesting.Pop().Dispose();
                wait = default;
                Done |= nesting.Count == 0;
                continue;
            }

            wait = nesting.Peek().Current;
            if (wait.Subject is IEnumerator<Wait> inner)
            {
                nesting.Push(inner);
            }
            else if (wait.Kind != WaitKind.Until)
            {
                waitingSince = Time.FrameCount;
                due = Time.Read(wait.Kind == WaitKind.RealSeconds) + wait.Length;
                return;
            }
        }
    }

    void DisposeSteps()
    {
        wait = default;
        while (nesting.TryPop(out var steps))
            Guarded.Call(steps.Dispose, "Ending a routine");
    }
}
