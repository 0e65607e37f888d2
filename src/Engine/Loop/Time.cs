namespace Engine;

/// <summary>The clocks of the game. They move only when a frame is stepped, so whoever steps the frames owns time.</summary>
public static class Time
{
    /// <summary>Game seconds of one fixed step, whatever the frame rate: skills count steps.</summary>
    public const float Step = 0.02f;

    const int DefaultFrameRate = 60;
    const float Smoothing = 0.2f;

    // A hitch is not caught up beyond this, or its fixed steps would cause the next hitch.
    const float LongestFrame = 1f / 3;

    // Sums of float frame times miss their mark by a hair; a wait must not cost a whole frame more for that.
    internal const double Slack = 1e-6;

    static float frameDelta;
    static double unstepped;

    /// <summary>Game seconds of this frame; inside a fixed step, <see cref="Step"/>.</summary>
    public static float Delta => InFixedStep ? Step : frameDelta;

    public static float RealDelta { get; private set; }

    /// <summary><see cref="Delta"/>, evened out over the last frames.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>Game seconds to a real second; 0 stops game time while frames go on.</summary>
    public static float Scale { get; set => field = MathF.Max(0, value); } = 1;

    /// <summary>Game seconds since start-up.</summary>
    public static double Now { get; private set; }

    /// <summary>Monotonic real seconds since start-up.</summary>
    public static double Real { get; private set; }

    /// <summary>The earliest moment, on the clock of <see cref="Real"/>, at which the input of this frame can have come.</summary>
    public static double InputBegan { get; private set; }

    public static long FrameCount { get; private set; }

    /// <summary>The frames a second that the window aims at; never 0.</summary>
    public static int FrameRate { get; set => field = value > 0 ? value : DefaultFrameRate; } = DefaultFrameRate;

    public static bool InFixedStep { get; internal set; }

    /// <summary>How far this frame lies between the last fixed step and the next, 0 to 1.</summary>
    public static float StepFraction => Math.Clamp((float)(unstepped / Step), 0, 1);

    internal static double Read(bool real) => real ? Real : Now;

    internal static void Advance(double realSeconds)
    {
        FrameCount++;
        InputBegan = Real + Slack;
        Real += realSeconds;
        RealDelta = MathF.Min((float)realSeconds, LongestFrame);
        frameDelta = RealDelta * Scale;
        SmoothDelta = float.Lerp(SmoothDelta, frameDelta, Smoothing);
        Now += frameDelta;
        unstepped += frameDelta;
    }

    internal static bool TakeFixedStep()
    {
        if (unstepped + Slack < Step)
            return false;

        unstepped -= Step;
        return true;
    }

    internal static void Reset()
    {
        Real = InputBegan = Now = unstepped = 0;
        RealDelta = SmoothDelta = frameDelta = 0;
        FrameCount = 0;
        Scale = 1;
        FrameRate = DefaultFrameRate;
        InFixedStep = false;
    }
}
