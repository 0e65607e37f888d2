namespace Engine;

/// <summary>What a routine yields: when it goes on. A plain value, which can be kept and yielded again.</summary>
public readonly struct Wait
{
    Wait(WaitKind kind, float length = 0, object? subject = null) => (Kind, Length, Subject) = (kind, length, subject);

    public static Wait Frame => default;

    /// <summary>After the next fixed step and its contacts.</summary>
    public static Wait FixedStep => new(WaitKind.FixedStep);

    /// <summary>After the frame has been drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }

    internal float Length { get; }

    internal object? Subject { get; }

    public static Wait Seconds(float game) => new(WaitKind.Seconds, game);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Asked at once and then in every frame.</summary>
    public static Wait Until(Func<bool> done) => new(WaitKind.Until, subject: done);

    /// <summary>Until the other routine has ended, whether it finished or was cancelled.</summary>
    public static Wait For(Routine other) => Until(() => other.Done);

    /// <summary>Until the task has ended in any way; the routine goes on on the main thread.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);

    /// <summary>Runs the inner steps as part of this routine, which goes on as soon as they end.</summary>
    public static Wait For(IEnumerator<Wait> inner) => new(WaitKind.Inner, subject: inner);
}

enum WaitKind
{
    Frame,
    FixedStep,
    EndOfFrame,
    Seconds,
    RealSeconds,
    Until,
    Inner,
}
