/*
 * Starts the game as a child process on machines made poorer by an environment variable, a closed
 * file or a full device, and checks its exit code and what it prints. Start gives it the temporary
 * data folder, which is new for each test because xUnit creates the class anew, and which Dispose
 * deletes. The last tests call DataFolder and CommandLine directly, as they need no process. In
 * the cases here, a machine or folder that will not do ends with code 1, a wrong option with code
 * 2.
 */
using System.Runtime.Versioning;
using Engine;

namespace Brimzel.Tests;

/// <summary>The program on machines that lack something, and with command lines that are wrong.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("brimzel-");

    [LinuxFact]
    public void SavesAPictureWithoutDisplayOrSoundCard()
    {
        var shot = Path.Combine(data.FullName, "shot.png");
        using var game = Start($"--for 1.5 --shot {shot}", ("SDL_AUDIO_DRIVER", "absent"));

        Assert.Equal(0, game.WaitForExit());
        Assert.Contains("No sound card", game.Output);
        var picture = Texture.Decode(File.ReadAllBytes(shot))!;
        Assert.Equal((1280, 720), (picture.Width, picture.Height));
        // A blank picture has a single colour; more than 100 show that a scene was drawn.
        Assert.True(picture.Pixels.Distinct().Count() > 100, "The picture is empty.");
    }

    [LinuxTheory]
    [InlineData("TERM")]
    [InlineData("HUP")]
    public void EndsInGoodOrderWhenTheSystemOrAClosingTerminalAsksItTo(string signal)
    {
        // Ten minutes are far more than the test takes, so an exit with 0 comes from the signal
        // and not from the time running out.
        using var game = Start("--for 600", ("SDL_AUDIO_DRIVER", "dummy"));
        game.Expect(Launcher.FirstPictureLine);
        // The signal must come when the game is fully at work, with its picture shown and its
        // folders made.
        game.Until("the data folder", () => data.EnumerateDirectories().Any());

        game.Terminate(signal);

        Assert.Equal(0, game.WaitForExit());
    }

    [LinuxFact]
    public void PlaysOnWhenNobodyCanReadItsOutput()
    {
        // Each write to /dev/full fails as on a full disk. With exec the game takes the shell's
        // place, so the exit code is its own.
        var command = $"exec dotnet {typeof(Launcher).Assembly.Location} --data {data.FullName} --for 1.5 >/dev/full 2>&1";
        using var game = new ChildProcess(["sh", "-c", command]);

        Assert.Equal(0, game.WaitForExit());
    }

    /// <summary>
    /// The second value names the variable that is set to "absent", which takes away the display or
    /// the graphics library. A wrong option is reported before the display is missed, hence code 2
    /// in the last case.
    /// </summary>
    [LinuxTheory]
    [InlineData("--link x", "DISPLAY", 1, "There is no display")]
    [InlineData("--for 1", "SDL_EGL_LIBRARY", 1, "OpenGL 3.3 is not available")]
    [InlineData("--for 0 --shot /absent/shot.png", "DISPLAY", 1, "/absent/shot.png")]
    [InlineData("--for soon", "DISPLAY", 2, "--for needs a number of seconds")]
    public void SaysWhatIsWrongInsteadOfCrashing(string arguments, string brokenVariable, int code, string message)
    {
        using var game = Start(arguments, (brokenVariable, "absent"));

        Assert.Equal(code, game.WaitForExit());
        Assert.Contains(message, game.Output);
        Assert.DoesNotContain("Exception", game.Output);
    }

    [LinuxTheory]
    [InlineData("/proc/version", "/proc/version is a file. Name a folder with --data")]
    [InlineData("/sys", "/sys cannot be written to. Allow that, or name another folder with --data")]
    public void SaysWhatIsWrongWithADataFolder(string folder, string message)
    {
        // Does not use Start, which would name the temporary folder as well.
        using var game = new ChildProcess(["dotnet", typeof(Launcher).Assembly.Location, "--data", folder, "--for", "1"]);

        Assert.Equal(1, game.WaitForExit());
        Assert.Contains(message, game.Output);
    }

    /// <summary>As after a start with "sudo".</summary>
    [LinuxTheory]
    [InlineData("settings.json")]
    [InlineData("settings.json.copy")]
    [InlineData("accounts.db")]
    [SupportedOSPlatform("linux")]
    public void FilesThatItMayNotOpenAreNamedAndLeftAsTheyAre(string name)
    {
        var file = Path.Combine(data.FullName, name);
        File.WriteAllText(file, "{}");
        // Without any rights, only a privileged process can still open the file.
        File.SetUnixFileMode(file, UnixFileMode.None);

        // The administrator's rights would open them all the same.
        string[] asAnybody = Environment.IsPrivilegedProcess ? ["setpriv", "--bounding-set=-dac_override,-dac_read_search"] : [];
        using var game = new ChildProcess(
            [.. asAnybody, "dotnet", typeof(Launcher).Assembly.Location, "--data", data.FullName, "--for", "1"]);

        Assert.Equal(1, game.WaitForExit());
        Assert.Contains($"{file} cannot be read and written. Allow that, or name another folder with --data", game.Output);
        // The refusal must come before anything is written: no second file may appear beside the
        // locked one.
        Assert.Equal([name], data.EnumerateFiles().Select(left => left.Name));
    }

    [Fact]
    public void SaysThatTheDiskHasNoRoom()
    {
        // Asks for 2 to the power of 60, about 1.15 billion billion, which is more than the disk
        // has free.
        var failure = Assert.Throws<IOException>(() => DataFolder.Claim(data.FullName, room: 1L << 60));

        Assert.StartsWith($"There is no room for {data.FullName}.", failure.Message);
        Assert.Empty(data.EnumerateFiles());
    }

    /// <summary>
    /// In the second case an option follows where a value belongs; it must not be taken for the
    /// folder's name.
    /// </summary>
    [Theory]
    [InlineData("--server ftp://host", "--server needs an http or https address")]
    [InlineData("--data --for 1", "--data needs a value")]
    [InlineData("--shot", "--shot needs a value")]
    [InlineData("--fast", "There is no option \"--fast\"")]
    public void WrongCommandLineIsNamed(string arguments, string message) =>
        Assert.StartsWith(message, Assert.Throws<FormatException>(() => CommandLine.Parse(arguments.Split(' '))).Message);

    public void Dispose() => data.Delete(recursive: true);

    /// <summary>Tests that were themselves started with "nohup" would hand on that a closing terminal is ignored.</summary>
    ChildProcess Start(string arguments, (string, string?) variable)
    {
        string[] program = ["env", "--default-signal=HUP", "dotnet", typeof(Launcher).Assembly.Location];
        // Arguments are split at each space, so no single one, such as a path, may contain any.
        return new([.. program, "--data", data.FullName, .. arguments.Split(' ')], variable);
    }
}
