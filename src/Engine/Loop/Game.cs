namespace Engine;

/// <summary>The one running game of this process: its start, its frames and its end.</summary>
public static class Game
{
    static readonly List<Action> ResetSteps = [];

    /// <summary>
    /// Raised with true when the system suspends the game, with false when it goes on. Losing the focus is neither.
    /// </summary>
    public static Signal<bool> PauseChanged { get; } = new();

    public static Signal Quitting { get; } = new();

    public static bool IsPaused { get; private set; }

    /// <summary>Somebody has asked to quit: whoever steps the frames stops after this one.</summary>
    public static bool HasQuit { get; private set; }

    /// <summary>Where settings and the player's files are kept.</summary>
    public static string DataFolder { get; private set; } = "";

    /// <summary>Where files are kept that can be made or fetched again.</summary>
    public static string TempFolder => Path.Combine(DataFolder, "temp");

    /// <summary>Opens the data folder and its settings. Without a window, this is all that the null device needs.</summary>
    public static void Start(string dataFolder)
    {
        DataFolder = Path.GetFullPath(dataFolder);
        Directory.CreateDirectory(TempFolder);
        Settings.Open(Path.Combine(DataFolder, "settings.json"));
    }

    /// <summary>Runs one frame that took so many real seconds; 0 runs it without moving any clock.</summary>
    public static void Step(double realSeconds)
    {
        Time.Advance(realSeconds);
        Steps.StartNewComponents();

        while (Time.TakeFixedStep())
            FixedStep();

        Dispatcher.Run();

        Device.Current.Notifications.Step();
        Input.Step();
        Ui.Step();

        Steps.Frame.Run();
        Routine.ResumeAfterFrameSteps();
        DelayedCalls.RunDue();
        Steps.Animation.Run();

        // What appeared during this frame takes its late step too, so that it is never drawn unplaced.
        Steps.StartNewComponents();
        Steps.Late.Run();

        Audio.Step();
        Gpu.DrawFrame();

        Routine.ResumeAtEndOfFrame();
        Node.DestroyDoomed();
    }

    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;

        IsPaused = paused;
        PauseChanged.Raise(paused);
    }

    public static void Quit()
    {
        if (HasQuit)
            return;

        HasQuit = true;
        Quitting.Raise();
        Settings.FlushAndWait();
    }

    /// <summary>Names a step of every later <see cref="Reset"/>. Call it once, from a static constructor.</summary>
    public static void OnReset(Action step)
    {
        lock (ResetSteps)
            ResetSteps.Add(step);
    }

    /// <summary>Destroys every node and puts the engine, and all that registered with it, back to the first state.</summary>
    public static void Reset()
    {
        Node.DestroyAll();
        Routine.Reset();

        Action[] registered;
        lock (ResetSteps)
            registered = [.. ResetSteps];

        // Latest first: what registered later may stand on what registered earlier.
        foreach (var step in Enumerable.Reverse(registered))
            Guarded.Call(step, "A reset step");

        // Once more, for what the handlers of all that ended have begun.
        Node.DestroyAll();
        Routine.Reset();
        DelayedCalls.Reset();
        Dispatcher.Reset();
        Steps.Reset();
        Scenes.Reset();
        Settings.Close();
        Assets.Reset();
        Rand.Reset();
        Time.Reset();
        Log.Reset();

        PauseChanged.Set(null);
        Quitting.Set(null);
        IsPaused = HasQuit = false;
        DataFolder = "";
    }

    static void FixedStep()
    {
        Time.InFixedStep = true;
        Steps.Fixed.Run();
        Contacts.Step();
        Routine.ResumeAfterFixedStep();
        Time.InFixedStep = false;
    }
}
