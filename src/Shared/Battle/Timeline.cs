namespace Shared;

/// <summary>
/// Runs the rules that take time. A routine yields the seconds that it waits, and loses none of them to the length of a step.
/// </summary>
public sealed class Timeline
{
    /// <summary>What a routine yields to go on at the next step.</summary>
    public const float NextStep = 0;

    // Steps that add up to a wait must end it, although their sum as floats falls just short.
    const float Tolerance = 1e-4f;

    readonly List<Run> runs = [];

    /// <summary>The seconds of the present step.</summary>
    public float Delta { get; private set; }

    /// <summary>Runs the routine at once, up to its first wait.</summary>
    public Run Start(IEnumerator<float> routine)
    {
        var run = new Run(routine);
        runs.Add(run);
        run.Pass(0);
        return run;
    }

    public void Step(float seconds)
    {
        Delta = seconds;

        // What starts during this step has not waited through it.
        for (int i = 0, count = runs.Count; i < count; i++)
            runs[i].Pass(seconds);

        runs.RemoveAll(static run => run.IsDone);
    }

    public void StopAll() => runs.ForEach(static run => run.Stop());

    /// <summary>A routine under way.</summary>
    public sealed class Run(IEnumerator<float> routine)
    {
        float wait;

        public bool IsDone { get; private set; }

        public void Stop() => IsDone = true;

        internal void Pass(float seconds)
        {
            wait -= seconds;
            while (!IsDone && wait <= Tolerance)
            {
                IsDone |= !routine.MoveNext();
                if (IsDone || routine.Current <= NextStep)
                {
                    wait = 0;
                    return;
                }

                wait += routine.Current;
            }
        }
    }
}
