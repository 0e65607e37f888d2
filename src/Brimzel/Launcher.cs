using System.Runtime.InteropServices;
using System.Runtime.Loader;
using Shared;

namespace Brimzel;

/// <summary>Takes the program from its command line to a running window, and to its exit code.</summary>
public static class Launcher
{
    /// <summary>Begins the line that is logged once the window shows its first picture.</summary>
    public const string FirstPictureLine = "Drawing with";

    const string ApplicationId = "com.tolvan.brimzel";
    const int Failed = 1;
    const int Misused = 2;

    static bool wasSignalled;
    static string? abortReason;

    /// <param name="arguments">The command line.</param>
    /// <param name="begin">Puts the first scene into the started game.</param>
    public static int Run(string[] arguments, Action<CommandLine> begin)
    {
        if (arguments is ["--help" or "-h"])
        {
            Tell(Console.Out, CommandLine.Usage);
            return 0;
        }

        CommandLine line;
        try
        {
            line = CommandLine.Parse(arguments);
        }
        catch (FormatException mistake)
        {
            Tell(Console.Error, $"{mistake.Message}\n\n{CommandLine.Usage}");
            return Misused;
        }

        try
        {
            Play(line, begin);
        }
        catch (Exception failure)
            when (failure is PlatformException or ContentException or IOException or UnauthorizedAccessException)
        {
            abortReason = failure.Message;
        }

        if (abortReason == null)
            return 0;

        Log.Print(Console.Error, $"{GameIdentity.Name} cannot go on: {abortReason}");
        if (line.Seconds is null)
            MessageBox.ShowError(GameIdentity.Name, abortReason);

        return Failed;
    }

    /// <summary>Ends the program after this frame, as a failure.</summary>
    internal static void Abort(string reason)
    {
        abortReason = reason;
        Game.Quit();
    }

    /// <summary>The published program has no console on Windows, where a box says it instead.</summary>
    static void Tell(TextWriter console, string text)
    {
        console.WriteLine(text);
        if (Console.OpenStandardError() == Stream.Null)
            MessageBox.ShowError(GameIdentity.Name, text);
    }

    /// <summary>The runtime notes what a start compiles, and at the next start compiles it ahead on a spare core.</summary>
    static void CompileAhead(string dataFolder)
    {
        AssemblyLoadContext.Default.SetProfileOptimizationRoot(dataFolder);
        AssemblyLoadContext.Default.StartProfileOptimization("start.profile");
    }

    static void Play(CommandLine line, Action<CommandLine> begin)
    {
        using var claim = DataFolder.Claim(line.DataFolder);
        CompileAhead(line.DataFolder);
        using var window = GameWindow.Open(new() { Title = GameIdentity.Name, DisplayOptional = line.Seconds is not null });
        window.ShowCover(Emblem.Draw(), Emblem.Background);
        Log.Info($"{FirstPictureLine} {Gpu.Name}.");

        // Not sooner: workers that load code hold up the loading of the graphics driver, and with it the first picture.
        StartUp.ReadFirstLayouts();

        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInGoodOrder);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInGoodOrder);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInGoodOrder);
        using var soundCard = SoundCard.Open();
        try
        {
            Game.Start(line.DataFolder);
            Device.Current = new DesktopDevice(ApplicationId, Path.Combine(Game.DataFolder, "pictures")) { Link = line.Link };
            Device.Current.Push.IsAvailable = Deployment.Setting("PUSH", "") != "";
            begin(line);
            GameLoop.Run(window, line.Seconds ?? double.PositiveInfinity);
            if (line.Shot is { } file)
                File.WriteAllBytes(file, Screen.Capture()!.ToPng());
        }
        finally
        {
            Game.Quit();
            Game.Reset();
        }
    }

    /// <summary>
    /// The first signal lets the game save and close its connections; a second one ends it at once. Only a terminal that closes
    /// sends several by itself.
    /// </summary>
    static void QuitInGoodOrder(PosixSignalContext signal)
    {
        signal.Cancel = !wasSignalled || signal.Signal == PosixSignal.SIGHUP;
        wasSignalled = true;
        Dispatcher.Post(Game.Quit);
    }
}
