using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>A program that a test has started and whose output it can wait for. Disposing ends it.</summary>
public sealed class ChildProcess : IDisposable
{
    /// <summary>Only a failing test waits this long, so it is generous enough for a build on a crowded machine.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    readonly Process process;
    readonly List<string> lines = [];
    int read;

    /// <param name="command">The program and its arguments.</param>
    /// <param name="environment">Variables to set, or to remove with null. It never inherits a display.</param>
    public ChildProcess(string[] command, params (string Name, string? Value)[] environment)
    {
        var start = new ProcessStartInfo(command[0], command[1..]);
        start.RedirectStandardInput = start.RedirectStandardOutput = start.RedirectStandardError = true;
        foreach (var inherited in new[] { "DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER", "XDG_RUNTIME_DIR", "XMODIFIERS" })
            start.Environment.Remove(inherited);

        foreach (var (name, value) in environment)
            start.Environment[name] = value;

        process = Process.Start(start)!;
        process.OutputDataReceived += Note;
        process.ErrorDataReceived += Note;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    public int Id => process.Id;

    public string Output
    {
        get
        {
            lock (lines)
                return string.Join('\n', lines);
        }
    }

    public void Tell(string line) => process.StandardInput.WriteLine(line);

    /// <summary>Waits for the next line that matches, passing over those before it.</summary>
    public Match Expect(string pattern)
    {
        var match = Match.Empty;
        Until($"a line like \"{pattern}\"", () =>
        {
            lock (lines)
            {
                while (read < lines.Count && !match.Success)
                    match = Regex.Match(lines[read++], pattern);
            }

            return match.Success;
        }, pauseMilliseconds: 1);
        return match;
    }

    /// <summary>Waits for a condition; fails, with all output, when the program ends first.</summary>
    public void Until(string what, Func<bool> holds, int pauseMilliseconds = 20)
    {
        for (var clock = Stopwatch.StartNew(); !holds(); Thread.Sleep(pauseMilliseconds))
        {
            if (process.HasExited)
            {
                var code = WaitForExit();
                Assert.True(holds(), $"It ended with code {code} while the test waited for {what}:\n{Output}");
                return;
            }

            Assert.True(clock.Elapsed < Patience, $"The test waited in vain for {what}:\n{Output}");
        }
    }

    public int WaitForExit()
    {
        Assert.True(process.WaitForExit(Patience), $"It did not end:\n{Output}");

        // Only this form waits for the last of the output.
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Asks it to end, as the system would, or with "HUP" a terminal that closes.</summary>
    public void Terminate(string signal = "TERM")
    {
        using var kill = Process.Start("sh", ["-c", $"kill -{signal} {Id}"]);
        kill.WaitForExit();
    }

    public void Dispose()
    {
        process.Kill(entireProcessTree: true);
        process.WaitForExit(Patience);
        process.Dispose();
    }

    void Note(object sender, DataReceivedEventArgs line)
    {
        lock (lines)
        {
            if (line.Data is { } text)
                lines.Add(text);
        }
    }
}
