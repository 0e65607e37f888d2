using System.Buffers.Binary;
using System.Text.RegularExpressions;

namespace Brimzel.Tests;

/// <summary>An X server of the test's own, without a window manager, worked with xdotool.</summary>
sealed class VirtualScreen : IDisposable
{
    const int Width = 1700;
    const int Height = 1000;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brimzel-screen-");
    readonly ChildProcess server;

    public VirtualScreen()
    {
        // The server picks a free number and tells it once it is ready; it keeps its picture in a file of the folder.
        var options = $"-displayfd 1 -screen 0 {Width}x{Height}x24 -nolisten tcp -noreset";
        server = new ChildProcess(["Xvfb", .. options.Split(' '), "-fbdir", folder.FullName]);
        Display = ("DISPLAY", $":{server.Expect(@"^\d+$").Value}");
    }

    /// <summary>The variable that sends a program here.</summary>
    public (string Name, string? Value) Display { get; }

    /// <summary>Runs a chain of xdotool commands and answers what they print.</summary>
    public string Do(string commands)
    {
        using var tool = new ChildProcess(["xdotool", .. commands.Split(' ')], Display);
        tool.WaitForExit();
        return tool.Output;
    }

    /// <summary>Waits for the program's window, puts it into the screen's corner and gives it the keyboard.</summary>
    public string TakeWindow(ChildProcess program, string title)
    {
        var window = "";
        var search = $"search --onlyvisible --name ^{title}$";
        program.Until($"the window \"{title}\"", () => Regex.IsMatch(window = Do(search), @"^\d+$"));
        Do($"windowmove {window} 0 0 windowfocus --sync {window}");
        return window;
    }

    /// <summary>How many colours the server shows in a square: a scene has hundreds there, a blank screen one.</summary>
    public int CountColours(int left, int top, int side) => ColoursIn(left, top, side).Count;

    /// <summary>Whether a pixel has this colour, given as 0xRRGGBB.</summary>
    public bool Shows(int x, int y, int colour) => ColoursIn(x, y, 1).Contains(colour);

    HashSet<int> ColoursIn(int left, int top, int side)
    {
        // An XWD file: a header that begins with its own length, twelve bytes for each colour of a table, then the pixels.
        const int ColourCountAt = 76;
        var file = File.ReadAllBytes(Path.Combine(folder.FullName, "Xvfb_screen0"));
        var tableLength = 12 * BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(ColourCountAt));
        var pixels = BinaryPrimitives.ReadInt32BigEndian(file) + tableLength;
        return Enumerable.Range(0, side * side)
            .Select(index => (top + index / side) * Width + left + index % side)
            .Select(pixel => BitConverter.ToInt32(file, pixels + pixel * sizeof(int)) & 0xFFFFFF)
            .ToHashSet();
    }

    public void Dispose()
    {
        // Ended politely, the server takes its socket away.
        server.Terminate();
        server.WaitForExit();
        server.Dispose();
        folder.Delete(recursive: true);
    }
}
