/*
 * Starts the servers from the command line and keeps them up until a signal arrives. Main lays the
 * arguments over the default options, starts LocalServers with Print as its log, and waits in
 * EndSignal. Leaving the try block disposes the servers before the exit code is returned: 0 after
 * a signal, 1 for a caught failure, 2 for bad arguments.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Server;

/// <summary>Runs the servers alone, until the process is told to end.</summary>
static class Program
{
    const string DefaultUrls = "http://127.0.0.1:56792";

    /// <summary>New accounts begin with their tutorials and opening missions done.</summary>
    const string SeasonedSwitch = "--seasoned";

    static async Task<int> Main(string[] args)
    {
        var options = new Dictionary<string, string>
        {
            ["--urls"] = DefaultUrls,
            ["--data"] = Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
                GameIdentity.Name + "Server"),
        };
        var seasoned = args.Contains(SeasonedSwitch);
        // The switch is taken out first so that the rest falls into pairs: --seasoned --data x
        // leaves --data x. A name without a value makes a chunk of one, which the pattern rejects;
        // a repeated name keeps its last value.
        foreach (var option in args.Where(arg => arg != SeasonedSwitch).Chunk(2))
        {
            if (option is not [var name, var value] || !options.ContainsKey(name))
            {
                Console.Error.WriteLine($"Usage: Server [--urls URL[;URL…]] [--data DIR] [{SeasonedSwitch}]");
                return 2;
            }

            options[name] = value;
        }

        try
        {
            await using var servers = await LocalServers.StartAsync(
                options["--data"], options["--urls"], seasoned: seasoned, alone: true, log: Print);
            Console.WriteLine($"The gate is {servers.GateAddress}");
            await EndSignal();
            return 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FormatException or InvalidDataException
            or SocketException or InvalidOperationException or ArgumentOutOfRangeException)
        {
            Console.Error.WriteLine($"The servers cannot start: {failure.Message}");
            return 1;
        }
    }

    /// <summary>The servers outlive the terminal or the disk that their log goes to.</summary>
    static void Print(string line)
    {
        // An IOException escaping from here would land in whatever server code was logging.
        try
        {
            Console.WriteLine(line);
        }
        catch (IOException)
        {
            // There is nowhere left to report it.
        }
    }

    static async Task EndSignal()
    {
        // Main's continuation, and with it the shutdown, must not run inside the signal handler.
        var ended = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        await ended.Task;

        void End(PosixSignalContext signal)
        {
            // Without Cancel the default handling would end the process before the servers are
            // disposed. TrySetResult tolerates a second signal, where SetResult would throw.
            signal.Cancel = true;
            ended.TrySetResult();
        }
    }
}
