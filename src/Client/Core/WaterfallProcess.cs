/// <summary>Runs steps that answer later one after the other, such as those from sign-in to the lobby.</summary>
public sealed class WaterfallProcess
{
    readonly List<Process> steps = [];

    /// <summary>What the failure of a step does to the chain.</summary>
    public enum FailedProcessType
    {
        Stop,
        Next,
    }

    /// <param name="proc">Calls back, at once or later, whether it succeeded. Only its first answer counts.</param>
    public void Add(Action<Action<bool>> proc, FailedProcessType processType) => steps.Add(new Process(processType, proc));

    /// <summary>Runs all steps from the first; answers false when one that may not fail has failed.</summary>
    public void Start(Action<bool>? onFinished) => ProcessStack(new Stack<Process>(Enumerable.Reverse(steps)), onFinished);

    public static void ProcessStack(Stack<Process> stack, Action<bool>? onFinished)
    {
        if (!stack.TryPop(out var step))
        {
            onFinished?.Invoke(true);
            return;
        }

        var answered = false;
        step.proc(succeeded =>
        {
            if (answered)
                return;

            answered = true;
            if (succeeded || step.processType == FailedProcessType.Next)
            {
                ProcessStack(stack, onFinished);
                return;
            }

            stack.Clear();
            onFinished?.Invoke(false);
        });
    }

    /// <summary>One step with its rule for failure.</summary>
    public readonly record struct Process(FailedProcessType processType, Action<Action<bool>> proc);
}
