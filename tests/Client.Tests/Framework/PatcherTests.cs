/*
 * Checks the patcher, which compares a folder with a list from a web server and fetches what
 * differs, and the asset bundles and expansion files that arrive by it. PatchServer holds the
 * files and builds the list lines, while the patcher's two events write their outcome into heard.
 * Pass starts a patch and Outcome waits for its one message and clears the list, so each pass has
 * to be read before the next begins. The bundle test patches first and initializes the bundle
 * manager after that, because the manifest is one of the fetched files.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using G.Network;
using Tolvan;
using TolvanGame;
using static Staging.PatchServer;

namespace Client.Tests;

/// <summary>Patching a folder from a web server, and loading the bundles that come that way.</summary>
public sealed class PatcherTests : GameTest
{
    readonly PatchServer server = new();
    readonly PatcherAsyncBG patcher;
    readonly List<string> heard = [];

    /// <summary>
    /// Success and failure share one list, so a pass that reported both would fail in Outcome.
    /// </summary>
    public PatcherTests()
    {
        patcher = new PatcherAsyncBG(server.Address);
        patcher.AllCompleted += count => heard.Add($"completed {count}");
        patcher.ErrorOccurred += (file, message) => heard.Add($"{file}: {message}");
    }

    string Folder => Path.Join(DataFolder, "patched");

    [Fact]
    public void OnlyWhatIsStaleIsFetchedAndOnlyAfterTheConfirmation()
    {
        var (text, archive) = ("new text"u8.ToArray(), Zip(("deep/packed.txt", "new text"u8.ToArray())));
        // Only the first two lines are work: plain.txt is old and packed.txt is missing. The
        // manifest is passed over, same.txt already matches, and a line that is no entry ends the
        // list, so ignored.txt is never read.
        server.List(
            server.Offer("a\\b", "plain.txt", text),
            server.Offer("", "deep/packed.txt", text, "packed.zip", archive),
            server.Offer("", "x.manifest", text),
            server.Offer("", "same.txt", text),
            "the end",
            server.Offer("", "ignored.txt", text));
        SafeFile.Write(Path.Join(Folder, "plain.txt"), "old text"u8);
        SafeFile.Write(Path.Join(Folder, "same.txt"), text);

        (long Size, PatcherAsyncBG.OnConfirm Confirm)? question = null;
        long received = 0;
        patcher.TotalProgressed += (bytes, _, _, _) => received = bytes;
        patcher.Patch("base", Folder, ListKey, (size, confirm) => question = (size, confirm));
        Await(() => question != null);
        // The size asked about is what will be downloaded, so the archive counts with its packed
        // length and not with that of the file in it.
        Assert.Equal(text.Length + archive.Length, question!.Value.Size);
        // Nothing may change in the folder before the player has confirmed.
        Assert.Equal("old text", File.ReadAllText(Path.Join(Folder, "plain.txt")));

        question.Value.Confirm();
        Assert.Equal("completed 2", Outcome());
        Assert.Equal(question.Value.Size, received);
        Assert.Equal(["deep/packed.txt", "plain.txt", "same.txt"], Files());
        // A second pass finds each file as listed, so it fetches nothing and still completes.
        Assert.Equal("completed 0", Pass());
    }

    [Fact]
    public void AFailedPassIsRepeatedDirectlyAndTheNextGoesThroughTheServiceAgain()
    {
        // The server has no list yet. The download service only reports "Error", while the direct
        // repeat knows the status, so the message tells which way was taken.
        Assert.Equal("Patch.bin: Error", Pass());
        Assert.Equal("Patch.bin: status 404", Pass());

        server.List(server.Offer("", "one.txt", [1]), server.Offer("", "two.txt", [2]));
        Assert.Equal("completed 2", Pass());

        // The success in between has reset the choice, so this failure comes from the service
        // again and not with a status.
        server.Files.Clear();
        Assert.Equal("Patch.bin: Error", Pass());
    }

    [Fact]
    public void WhatIsDamagedOrLeadsElsewhereEndsThePassAndLeavesNothing()
    {
        // Each line is a whole list of its own. Paths that lead out and lengths that are no number
        // are refused as invalid. The others fail later: an entry leading out of its archive, a
        // file that is no archive, bytes of the right length but in another order, an archive
        // without the file, and a length of 4 listed for 3 bytes.
        byte[] file = [1, 2, 3];
        var outside = Path.Join(DataFolder, "outside");
        File.WriteAllText(outside, "mine");
        (string Line, string Error)[] cases =
        [
            (server.Offer("", "../outside", file), "Invalid Patch Info ("),
            (server.Offer("", "a", file, outside, file), "Invalid Patch Info ("),
            (server.Offer("../other", "b", file), "Invalid Patch Info ("),
            ($",c,c,three,3,0,{NoHash}", "Invalid Patch Info ("),
            (server.Offer("", "d", file, "d.zip", Zip(("d", file), ("../outside", file))), "leads out"),
            (server.Offer("", "e", file, "e.zip", file), "e: "),
            (server.Offer("", "f", file, "f", [3, 2, 1]), "content"),
            (server.Offer("", "h", file, "h.zip", Zip()), "content"),
            (server.Offer("", "g", file).Replace(",3,3,", ",3,4,"), "size"),
        ];

        foreach (var (line, error) in cases)
        {
            server.List(line);
            Assert.Contains(error, Pass());
            // Even a file that was fine in itself, like d in its archive, must not stay behind
            // when the pass fails.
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

        local.Patch("", Folder, ListKey, null, isOnlyUseBaseUrl: true);

        // The count is the number of files in the local server's patch folder and changes with it.
        Assert.Equal("completed 3", Outcome());
    }

    [Fact]
    public void ADamagedExpansionFileIsFetchedAgainAndAWholeOrLockedOneIsKept()
    {
        // A whole expansion file has the length the store names and an entry with the game's
        // version in it.
        var archive = server.Files["/main.obb"] =
            Zip((PatcherAsyncBG.IdentifierEntry, Encoding.UTF8.GetBytes(GameIdentity.Version)));
        var plugin = BGWebClient.GetInstance().Plugin = new StoreWithExpansion(archive.Length);
        // The length is right but the content is only zeros, so a check of the size alone would
        // accept it.
        File.WriteAllBytes(plugin.GetOBBFilePath(-1), new byte[archive.Length]);

        (string?, string)[] passes = [(null, "obb: Error"), (server.Address + "main.obb", "completed 1"), (null, "completed 0")];
        // Without an address the damaged file cannot be replaced, with one it is fetched, and the
        // last pass needs no address because the file is now whole.
        foreach (var (address, outcome) in passes)
        {
            patcher.DownloadOBB(null, -1, address, 0);
            Assert.Equal(outcome, Outcome());
        }

        // One that cannot be opened may only lack a permission.
        using var locked = File.Open(plugin.GetOBBFilePath(-1), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // The check fails on the locked file but must not delete it as if it were damaged.
        long size = 0;
        Assert.False(patcher.CheckOBBFilePermission(ref size, -1, testFileCreate: true));
        Assert.True(File.Exists(locked.Name));
    }

    [Fact]
    public void AllFilesOfTheStoresListAreFetchedUnlessOneLeadsElsewhere()
    {
        var store = new StoreWithExpansion(size: 1);
        BGWebClient.GetInstance().Plugin = store;
        server.Files["/file"] = [1];

        (string Second, string Outcome)[] lists = [("../patch.obb", "obb: Error"), ("patch.obb", "completed 2")];
        foreach (var (second, outcome) in lists)
        {
            // The list starts with the number of files, followed by a name, a length and an
            // address for each.
            store.Listed = $"2,main.obb,1,{server.Address}file,{second},1,{server.Address}file?token=secret";
            server.Files["/file?token=secret"] = [2];
            patcher.DownloadOBB(null, -1, null, 0);
            Assert.Equal(outcome, Outcome());
        }

        // The two addresses differ only in their query, so a 1 here would mean that it was lost on
        // the way.
        Assert.Equal([2], File.ReadAllBytes(Path.Join(store.GetWritableOBBDir(), "patch.obb")));
    }

    [Fact]
    public void WithoutADownloadServiceFilesComeDirectlyAndAStalledOneFails()
    {
        var device = (RecordingDevice)Device.Current;
        device.Facts = device.Facts with { Features = ["com.google.android.play.feature.HPE_EXPERIENCE"] };
        // Without a plugin there is no download service, and the patcher has to fetch the files
        // itself.
        BGWebClient.GetInstance().Plugin = null!;
        server.List(server.Offer("", "one.txt", [1]));
        Assert.Equal("completed 1", Pass());

        // The listener takes connections but never answers, so only the patcher's own time limit
        // can end the pass, and it must do so within the 31 seconds below.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        using var stalled = new PatcherAsyncBG($"http://{silent.LocalEndpoint}/");
        stalled.ErrorOccurred += (_, message) => heard.Add(message);
        stalled.Patch("", Folder, ListKey, null);
        Seconds(31);
        Assert.Equal("Error", Outcome());
    }

    [Fact]
    public void DownloadErrorsAreCountedOnTheServerOnceAnHour()
    {
        using var web = new ScriptedServer { Otherwise = _ => ScriptedServer.Reply(new KeyCountRes()) };
        ScriptedGame.SignIn(web);
        // The key is made from the word before the colon. The second error comes within the same
        // hour and must not be counted.
        BGWebClient.GetInstance().NativeAsyncCompleted("address,2,CopyFailed: disk full");
        BGWebClient.GetInstance().NativeAsyncCompleted("address,2,Other");
        // This request marks the end. If the second error had been counted, its key would stand
        // between the two that are compared.
        WebManager.Instance.webClient!.RequestKeyCount("last");
        Await(() => web.Sent<KeyCountReq>().Exists(request => request.Key == "last"));

        Assert.Equal(["BGD_E_CopyFailed", "last"], web.Sent<KeyCountReq>().Select(request => request.Key).TakeLast(2));
    }

    [Fact]
    public void BundlesComeWithTheirVariantAndDependenciesAndAreCounted()
    {
        // Bundle a exists only as the variants hd and sd. The hash is written in hexadecimal, so
        // "1f" is the 0x1f asked for below.
        var manifest = """
            { "Bundles": {
                "a.hd": {}, "a.sd": { "Hash": "1f", "Dependencies": ["shared"] }, "shared": {},
                "nosy": { "Dependencies": ["../x"] } } }
            """;
        server.List(
            server.Offer("", "base", Zip(("AssetBundleManifest.json", Encoding.UTF8.GetBytes(manifest)))),
            server.Offer("", "a.sd", Zip(("note.txt", "small"u8.ToArray()), ("Hall.prefab", "node Hall"u8.ToArray()))),
            server.Offer("", "shared", Zip()),
            server.Offer("", "nosy", Zip()),
            server.Offer("", "broken", [1]));
        // The file outside the folder really exists, so loading nosy can only fail because its
        // dependency leads out.
        SafeFile.Write(AssetBundleUtility.GetAssetBundlesPath() + "../x", Zip());
        patcher.Patch("base", AssetBundleUtility.GetAssetBundlesPath(), ListKey, null);
        Outcome();
        Await(AssetBundleManager.Initialize("base", "").IsDone);
        // Asking for "a" now means a.sd.
        AssetBundleManager.ActiveVariants = ["sd"];

        Assert.Equal("small", Load("a").GetAsset<string>());
        Assert.True(PatcherAsyncBG.IsCached("a.sd", 0x1f));
        Assert.Equal("broken is not a valid asset bundle.", Load("broken").DownloadingError);
        Assert.Equal("../x is not a valid asset bundle.", Load("nosy").DownloadingError);
        Assert.Equal("absent network error", Load("absent").DownloadingError);

        Await(AssetBundleManager.LoadLevelAsync("a", "Hall", isAdditive: true).IsDone);
        Assert.NotNull(Scenes.Find("Hall"));

        // Load and LoadLevelAsync each used a.sd, so it takes two unloads to go. Its dependency
        // already goes with the first.
        AssetBundleManager.UnloadAssetBundle("a.sd");
        Assert.Null(AssetBundleManager.GetLoadedAssetBundle("shared", out _));
        Assert.NotNull(AssetBundleManager.GetLoadedAssetBundle("a.sd", out _));
        AssetBundleManager.UnloadAssetBundle("a.sd");
        Assert.Null(AssetBundleManager.GetLoadedAssetBundle("a.sd", out _));

        // Only a.sd has a hash, so it is the single file in the cache. It is spoilt after the
        // unload, because a bundle still in memory would hide the damage. Loading must then notice
        // it and get the bundle anew.
        File.WriteAllBytes(Assert.Single(Directory.GetFiles(Path.Join(DataFolder, "BundleCache"))), [1]);
        Assert.Equal("small", Load("a").GetAsset<string>());

        // A failed load also ends as done, so the error has to be read from the operation.
        static AssetBundleLoadAssetOperation Load(string bundle)
        {
            var operation = AssetBundleManager.LoadAssetAsync(bundle, "note", typeof(string));
            Await(operation.IsDone);
            return operation;
        }
    }

    protected override void End() => server.Dispose();

    Server.LocalServers StartServers() => Server.LocalServers.StartAsync(DataFolder, log: _ => { }).Result;

    /// <summary>
    /// With null in place of the question the download starts without waiting for a confirmation.
    /// </summary>
    string Pass()
    {
        patcher.Patch("base", Folder, ListKey, null);
        return Outcome();
    }

    string Outcome()
    {
        Await(() => heard.Count > 0);
        var outcome = Assert.Single(heard);
        heard.Clear();
        return outcome;
    }

    /// <summary>
    /// GetFiles throws if the folder is missing, so a pass that fails has to leave at least the
    /// empty folder.
    /// </summary>
    IEnumerable<string> Files() =>
        Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Folder, file)).Order();
}
