/*
 * Runs the game or its bench as a child process on a virtual X server, sends it mouse and key
 * input, and judges it by pixels, printed lines and exit code. Input goes out only after a wait
 * for a colour or a line of output has shown that the program is ready for it. The process and
 * screen end with the test method, before Dispose deletes the data folder they worked in.
 */
using System.Globalization;
using Engine;

namespace Brimzel.Tests;

/// <summary>The program as a process of its own on an X server, worked from outside as a player would.</summary>
public sealed class RealWindowTests : IDisposable
{
    const int Clicks = 40;
    const int Patch = 60;
    const int ColoursOfAScene = 20;
    const int Jade = 0x25D3A4;

    static readonly string Root = Path.GetDirectoryName(Assets.ContentFolder)!;

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("brimzel-");

    [LinuxFact]
    public void ANewPlayerClicksThroughToTheFirstBattle()
    {
        using var screen = new VirtualScreen();
        using var game = new ChildProcess([Path.Combine(Root, "play"), "--data", data.FullName], screen.Display);
        var window = screen.TakeWindow(game, "Brimzel");

        ClickMainButton("agree to all", 640, 490);
        AwaitMainButton("play as guest", 530, 660);
        // The first Escape has to bring up the question about quitting and the second to dismiss
        // it, or the click on the guest button further down would find nothing.
        screen.Do("key Escape");
        AwaitMainButton("yes, quit", 640, 418);
        screen.Do("key Escape");

        screen.Do($"windowsize {window} 1500 900");
        // The layout grows with the window: the button's height on the screen goes from 660 to
        // 825, a factor of 1.25.
        ClickMainButton("play as guest in the larger window", 615, 825);
        game.Expect("Entered the scene GameRoom");

        game.Terminate();
        Assert.Equal(0, game.WaitForExit());
        Assert.DoesNotMatch("Warning|Error", game.Output);

        void AwaitMainButton(string what, int x, int y) => game.Until($"the button \"{what}\"", () => screen.Shows(x, y, Jade));

        void ClickMainButton(string what, int x, int y)
        {
            AwaitMainButton(what, x, y);
            // The pointer is parked in the corner afterwards, so that the next button is looked
            // for without the pointer resting on it.
            screen.Do($"mousemove {x} {y} sleep 0.5 click 1 sleep 0.5 mousemove 0 0");
        }
    }

    [LinuxFact]
    public void WhatKeepsTheGameFromStartingIsSaidInABoxOfTheSystem()
    {
        using var screen = new VirtualScreen();
        // /proc/version is a file, so it cannot serve as the data folder and the start has to
        // fail.
        using var game = new ChildProcess(["dotnet", typeof(Launcher).Assembly.Location, "--data", "/proc/version"], screen.Display);

        // Its button "OK", a third of the way down the screen.
        game.Until("the box", () => screen.CountColours(820, 360, Patch) > 2);
        screen.Do("mousemove 850 374 click 1");

        Assert.Equal(1, game.WaitForExit());
        Assert.Contains("Name a folder with --data", game.Output);
    }

    [LinuxFact]
    public void ProvingSceneObeysMouseAndKeys() =>
        WorkProvingScene("dotnet", Path.Combine(AppContext.BaseDirectory, "Bench.dll"), "--proving-scene");

    public void Dispose() => data.Delete(recursive: true);

    /// <summary>
    /// A line ending in "place of cheer 640 360" becomes the entry "cheer" with "640 360", ready to
    /// paste into mousemove. Four different names must come, since a repeated one makes
    /// ToDictionary throw.
    /// </summary>
    static Dictionary<string, string> ReadPlaces(ChildProcess game) => Enumerable.Range(0, 4)
        .Select(_ => game.Expect(@"place of (\w+) (\d+ \d+)$").Groups)
        .ToDictionary(groups => groups[1].Value, groups => groups[2].Value);

    static float ReadNumber(ChildProcess game, string name) =>
        float.Parse(game.Expect($@"{name} ([\d.]+)$").Groups[1].Value, CultureInfo.InvariantCulture);

    void WorkProvingScene(params string[] command)
    {
        using var screen = new VirtualScreen();
        using var game = new ChildProcess([.. command, "--data", data.FullName], screen.Display);
        var places = ReadPlaces(game);
        var window = screen.TakeWindow(game, "Brimzel");
        game.Until("the scene on the X server", () => screen.CountColours(700, 330, Patch) > ColoursOfAScene);

        screen.Do($"mousemove {places["cheer"]} click 1");
        game.Expect("cheers 1$");
        // Forty clicks of about 13 ms each; with the single one before, the count must reach 41,
        // so one lost click fails the test.
        screen.Do(string.Join(' ', Enumerable.Repeat("mousedown 1 sleep 0.003 mouseup 1 sleep 0.01", Clicks)));
        game.Expect($"cheers {Clicks + 1}$");

        // The drag covers 40 + 35 = 75 pixels in two moves with the button held down.
        screen.Do($"mousemove {places["pace"]} mousedown 1 mousemove_relative 40 0 mousemove_relative 35 0 mouseup 1");
        Assert.InRange(ReadNumber(game, "pace"), 0.75f, 0.9f);

        screen.Do($"mousemove {places["list"]} click 5");
        Assert.InRange(ReadNumber(game, "list"), 0.05f, 1);

        screen.Do($"mousemove {places["name"]} click 1");
        game.Expect("typing$");
        screen.Do("type Jade7");
        game.Expect("name Jade7$");

        // A single colour here shows that the scene does not reach this corner yet, which gives
        // the same count after the resize its meaning.
        Assert.Equal(1, screen.CountColours(1500 - Patch, 900 - Patch, Patch));
        screen.Do($"windowsize {window} 1500 900");
        // The resize moves the controls, so the old places must not be used for the next click.
        places = ReadPlaces(game);
        game.Expect("screen 1500 900$");
        game.Until("the scene in the new corner", () => screen.CountColours(1500 - Patch, 900 - Patch, Patch) > ColoursOfAScene);

        screen.Do($"mousemove {places["cheer"]} click 1");
        game.Expect($"cheers {Clicks + 2}$");
        screen.Do("key Escape");
        Assert.Equal(0, game.WaitForExit());
        Assert.DoesNotMatch("Warning|Error", game.Output);
    }
}
