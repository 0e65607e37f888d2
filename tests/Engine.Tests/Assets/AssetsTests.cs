/*
 * Checks how assets, settings and downloads behave when a path is a pattern or leads nowhere, a
 * file is damaged, or a transfer breaks off. The asset test mounts its own small content, while
 * the settings and download tests write into the test's data folder. RestartEngine stands for a
 * new start of the game, so what is read after it must have come from disk.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public sealed class AssetsTests : GameTest
{
    [Theory]
    [InlineData("Armour/Male_4", "Male 4 steel")]
    [InlineData("Armour/Female_1?metal=gold", "Female 1 gold")]
    [InlineData("Armour/Male_9", "own file")]
    [InlineData("Armour/Robot_1", null)]
    [InlineData("../settings", null)]
    public void PatternsLeadManyPathsToOneFile(string path, string? text)
    {
        // Armour/Male_4 fills sex with Male and dye with 4, and metal falls back to the steel
        // given in the pattern; ?metal=gold overrides that. Male_9 has a file of its own, which
        // goes before the pattern, and Robot is not among the permitted words.
        MountContent(
            ("paths/armour.paths", "# all armour\nArmour/{sex:Male|Female}_{dye} -> suit metal=steel"),
            ("suit.txt", "{sex} {dye} {metal}"),
            ("Armour/Male_9.txt", "own file"));

        Assert.Equal(text, Assets.Text(path));
    }

    [Fact]
    public void AMissingAssetIsNullAndLoggedOnce()
    {
        Assert.Null(Assets.Load<Curve>("nowhere"));
        Assert.Null(Assets.Load<Curve>("nowhere"));
        Assert.Single(TakeLog(LogLevel.Warning));
    }

    [Fact]
    public void SettingsSurviveARestartAndTheLossOfOneOfTheirTwoFiles()
    {
        Settings.Set("volume", 0.5f);
        Settings.Flush();
        // The name is set after the flush, so the restart itself has to bring it to disk.
        Settings.Set("name", "Aldric");
        RestartEngine();
        // The name holds text, so reading it as a whole number gives the fallback 7.
        Assert.Equal((0.5f, "Aldric", 7), (Settings.GetFloat("volume"), Settings.GetString("name"), Settings.GetInt("name", 7)));

        var (file, copy) = (Path.Combine(DataFolder, "settings.json"), Path.Combine(DataFolder, "settings.json.copy"));
        // The main file breaks off in the middle of a number, so the values have to come from the
        // copy, and the broken file is kept under another name.
        File.WriteAllText(file, "{\"volume\": 0.");
        RestartEngine();
        Assert.Equal((0.5f, "Aldric"), (Settings.GetFloat("volume"), Settings.GetString("name")));
        Assert.True(File.Exists(file + ".damaged"));
        Assert.Equal(2, TakeLog(LogLevel.Warning).Count);

        RestartEngine();
        Assert.Equal(File.ReadAllBytes(copy), File.ReadAllBytes(file));

        // With both files empty there is nothing to recover from: the settings start without
        // values, and two warnings say so.
        File.WriteAllText(file, "");
        File.WriteAllText(copy, "");
        RestartEngine();
        Assert.False(Settings.Has("volume"));
        Assert.Equal(2, TakeLog(LogLevel.Warning).Count);
    }

    [Theory]
    [InlineData("200 OK\r\nContent-Length: 5", true)]
    [InlineData("200 OK\r\nContent-Length: 5", false, true)]
    [InlineData("200 OK\r\nContent-Length: 50", false)]
    [InlineData("404 Not Found\r\nContent-Length: 5", false)]
    [InlineData("302 Found\r\nLocation: file:///nowhere\r\nContent-Length: 5", false)]
    public void OnlyAWholeDownloadLeavesAFile(string head, bool whole, bool cancelledAtTheEnd = false)
    {
        // Port 0 lets the system choose a free one, which the address below takes from
        // LocalEndpoint.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var folder = Path.Combine(DataFolder, "cache");
        Directory.CreateDirectory(folder);
        var download = Download.ToFile($"http://{server.LocalEndpoint}/a", Path.Combine(folder, "a"));
        // Leaving this block closes the connection after five bytes, so a promised length of 50
        // ends 45 short.
        using (var peer = server.AcceptSocket())
        {
            peer.Receive(new byte[4096]);
            peer.Send(Encoding.ASCII.GetBytes($"HTTP/1.1 {head}\r\n\r\nhello"));
        }

        if (cancelledAtTheEnd)
        {
            // The cancel waits until all five bytes are on disk, the latest moment at which it
            // still has to win over a complete body.
            Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder).Any(file => new FileInfo(file).Length == 5), 60_000));
            download.Cancel();
        }

        Await(() => download.Done);

        Assert.Equal(whole, download.Succeeded);
        // The whole folder is read, so a partial file left under any other name fails the test as
        // well.
        Assert.Equal(whole ? ["hello"] : [], Directory.GetFiles(folder).Select(File.ReadAllText));
    }
}
