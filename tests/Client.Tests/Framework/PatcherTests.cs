using System.Collections.Concurrent;
using System.IO.Compression;
using System.Text;
using G.Network;
using G.Util;
using Tolvan;

namespace Client.Tests;

/// <summary>Patching a folder from a web server, and loading the bundles that come that way.</summary>
public sealed class PatcherTests : GameTest
{
    const string NoHash = "00000000000000000000000000000000";

    static readonly uint[] Key = ConvertEx.ToKey(Deployment.KeyText);

    readonly ConcurrentDictionary<string, byte[]> served = [];
    readonly PlainServer server;
    readonly PatcherAsyncBG patcher;
    readonly List<string> heard = [];

    public PatcherTests()
    {
        server = new((path, _) => served.TryGetValue(path, out var file) ? ScriptedServer.Http(file) : ScriptedServer.Http([], 404));
        patcher = new PatcherAsyncBG(server.Address + "/");
        patcher.AllCompleted += count => heard.Add($"completed {count}");
        patcher.ErrorOccurred += (file, message) => heard.Add($"{file}: {message}");
    }

    string Folder => Path.Join(DataFolder, "patched");

    [Fact]
    public void OnlyWhatIsStaleIsFetchedAndOnlyAfterTheConfirmation()
    {
        var (text, archive) = ("new text"u8.ToArray(), Zip(("deep/packed.txt", "new text"u8.ToArray())));
        List(Offer("a\\b", "plain.txt", text), Offer("", "deep/packed.txt", text, "packed.zip", archive),
            Offer("", "x.manifest", text),
            Offer("", "same.txt", text), "the end", Offer("", "ignored.txt", text));
        SafeFile.Write(Path.Join(Folder, "plain.txt"), "old text"u8);
        SafeFile.Write(Path.Join(Folder, "same.txt"), text);

        (long Size, Action Confirm)? question = null;
        long received = 0;
        patcher.TotalProgressed += (bytes, _, _, _) => received = bytes;
        patcher.Patch("base", Folder, Key, (size, confirm) => question = (size, confirm));
        Await(() => question != null);
        Assert.Equal(text.Length + archive.Length, question!.Value.Size);
        Assert.Equal("old text", File.ReadAllText(Path.Join(Folder, "plain.txt")));

        question.Value.Confirm();
        Assert.Equal("completed 2", Outcome());
        Assert.Equal(question.Value.Size, received);
        Assert.Equal(["deep/packed.txt", "plain.txt", "same.txt"], Files());
        Assert.Equal("completed 0", Pass());
    }

    [Fact]
    public void AFailedPassIsRepeatedDirectlyAndTheNextGoesThroughTheServiceAgain()
    {
        Assert.Equal("Patch.bin: Error", Pass());
        Assert.Equal("Patch.bin: status 404", Pass());

        List(Offer("", "one.txt", [1]), Offer("", "two.txt", [2]));
        Assert.Equal("completed 2", Pass());

        served.Clear();
        Assert.Equal("Patch.bin: Error", Pass());
    }

    [Fact]
    public void WhatIsDamagedOrLeadsElsewhereEndsThePassAndLeavesNothing()
    {
        byte[] file = [1, 2, 3];
        var outside = Path.Join(DataFolder, "outside");
        File.WriteAllText(outside, "mine");
        (string Line, string Error)[] cases =
        [
            (Offer("", "../outside", file), "Invalid Patch Info ("),
            (Offer("", "a", file, outside, file), "Invalid Patch Info ("),
            (Offer("../other", "b", file), "Invalid Patch Info ("),
            ($",c,c,three,3,0,{NoHash}", "Invalid Patch Info ("),
            (Offer("", "d", file, "d.zip", Zip(("d", file), ("../outside", file))), "leads out"),
            (Offer("", "e", file, "e.zip", file), "e: "),
            (Offer("", "f", file, "f", [3, 2, 1]), "checksum"),
            (Offer("", "g", file).Replace(",3,3,", ",3,4,"), "size"),
        ];

        foreach (var (line, error) in cases)
        {
            List(line);
            Assert.Contains(error, Pass());
            Assert.Empty(Files());
            Assert.Equal("mine", File.ReadAllText(outside));
        }
    }

    [Fact]
    public void TheLocalServersPatchFolderIsFetched()
    {
        using var servers = StartServers();
        using var local = new PatcherAsyncBG(servers.Address + "/patch/");
        local.AllCompleted += count => heard.Add($"completed {count}");
        local.ErrorOccurred += (_, message) => heard.Add(message);

        local.Patch("", Folder, Key, null, isOnlyUseBaseUrl: true);

        Assert.Equal("completed 1", Outcome());
    }

    [Fact]
    public void ADamagedExpansionFileIsFetchedAgainAndAWholeOneIsKept()
    {
        var archive = served["/main.obb"] = Zip((PatcherAsyncBG.IdentifierEntry, Encoding.UTF8.GetBytes(GameIdentity.Version)));
        var plugin = BGWebClient.GetInstance().Plugin = new ExpectingPlugin(archive.Length);
        File.WriteAllBytes(plugin.GetOBBFilePath(-1), new byte[archive.Length]);

        (string?, string)[] passes = [(null, "obb: Error"), (server.Address + "/main.obb", "completed 1"), (null, "completed 0")];
        foreach (var (address, outcome) in passes)
        {
            patcher.DownloadOBB(null, -1, address, 0);
            Assert.Equal(outcome, Outcome());
        }
    }

    [Fact]
    public void BundlesComeWithTheirVariantAndDependenciesAndAreCounted()
    {
        var manifest = """
            { "Bundles": {
                "a.hd": {}, "a.sd": { "Hash": "1f", "Dependencies": ["shared"] }, "shared": {}, "broken": { "Dependencies": ["../x"] } } }
            """;
        List(
            Offer("", "base", Zip(("AssetBundleManifest.json", Encoding.UTF8.GetBytes(manifest)))),
            Offer("", "a.sd", Zip(("note.txt", "small"u8.ToArray()), ("Hall.prefab", "node Hall"u8.ToArray()))),
            Offer("", "shared", Zip()),
            Offer("", "broken", [1]));
        patcher.Patch("base", AssetBundleUtility.GetAssetBundlesPath(), Key, null);
        Outcome();
        Await(AssetBundleManager.Initialize("base", "").IsDone);
        AssetBundleManager.ActiveVariants = ["sd"];

        Assert.Equal("small", Load("a").GetAsset<string>());
        Assert.True(PatcherAsyncBG.IsCached("a.sd", 0x1f));
        Assert.Equal("broken is not a valid asset bundle.", Load("broken").DownloadingError);
        Assert.Equal("absent network error", Load("absent").DownloadingError);

        Await(AssetBundleManager.LoadLevelAsync("a", "Hall", isAdditive: true).IsDone);
        Assert.NotNull(Scenes.Find("Hall"));

        AssetBundleManager.UnloadAssetBundle("a.sd");
        Assert.Null(AssetBundleManager.GetLoadedAssetBundle("shared", out _));
        Assert.NotNull(AssetBundleManager.GetLoadedAssetBundle("a.sd", out _));
        AssetBundleManager.UnloadAssetBundle("a.sd");
        Assert.Null(AssetBundleManager.GetLoadedAssetBundle("a.sd", out _));

        static AssetBundleLoadAssetOperation Load(string bundle)
        {
            var operation = AssetBundleManager.LoadAssetAsync(bundle, "note", typeof(string));
            Await(operation.IsDone);
            return operation;
        }
    }

    protected override void End() => server.Dispose();

    static byte[] Zip(params (string Name, byte[] Content)[] members)
    {
        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in members)
            {
                using var member = archive.CreateEntry(name).Open();
                member.Write(content);
            }
        }

        return file.ToArray();
    }

    Server.LocalServers StartServers() => Server.LocalServers.StartAsync(DataFolder, log: _ => { }).Result;

    /// <summary>Puts a file on the server, and gives its line of the list.</summary>
    string Offer(string relative, string name, byte[] installed, string? zipName = null, byte[]? fetched = null)
    {
        served[Path.Join("/Android/base", relative.Replace('\\', '/'), zipName ?? name)] = fetched ??= installed;
        return $"{relative},{name},{zipName ?? name},{installed.Length},{fetched.Length},0,{Crc.GetCRC(installed)},{NoHash}";
    }

    void List(params string[] lines)
    {
        using var file = new MemoryStream();
        using (var text = new StreamWriter(new ZLibStream(file, CompressionMode.Compress)))
            text.Write(string.Join("\r\n", lines));

        served["/Android/base/Patch.bin"] = new XXTea(Key).Encrypt(file.ToArray())!;
    }

    string Pass()
    {
        patcher.Patch("base", Folder, Key, null);
        return Outcome();
    }

    string Outcome()
    {
        Await(() => heard.Count > 0);
        var outcome = Assert.Single(heard);
        heard.Clear();
        return outcome;
    }

    IEnumerable<string> Files() =>
        Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Folder, file)).Order();

    sealed class ExpectingPlugin(int size) : HttpDownloadPlugin
    {
        public override string GetSplitApplicationBinarySize() => $"{size}";
    }
}
