/*
 * Drives the whole client from its start through terms, login and lobby, and through restarts,
 * damaged data, advertisements and downloads. Play advances the game and performs the longer
 * walks, Hand and Inject give single touches and keys, and the results are read from the managers
 * and ModelCenter. Some tests only call StartUp.Initialize and then use one service directly.
 * Content or files that a test replaces have to be in place before the step that reads them.
 */
namespace Client.Tests;

/// <summary>From the first frame to the lobby, and back to the splash.</summary>
public sealed class RoadTests : WholeGameTest
{
    static SceneControlManager SceneControl => SceneControlManager.Instance;

    [Fact]
    public void ANewGuestReachesTheLobbyAndIsKnownAtTheNextStart()
    {
        Play.Until(() => Hand.Sees("EULAPopup"));
        Play.Seconds(1);
        // A tap beside the popup, the back key and the greyed button are tried in turn; none of
        // them may close the terms.
        Hand.TapAt(new Vector2(-600, 0));
        Inject.Tap(Key.Escape);
        Hand.Tap("secondButton/greyed");
        Play.Seconds(1);
        Assert.True(Hand.Sees("EULAPopup"), "The terms were got round.");

        LoginSceneUIController.Instance!.loginWindow.AskForParentsAddress(age: 14, _ => { });
        Play.Until(() => Hand.Sees("parentalConsentEmailPopup"));
        Play.Seconds(1);
        // Closes only the popup on top: the request for the parents' address goes, the terms
        // beneath it stay.
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.Equal((false, true), (Hand.Sees("parentalConsentEmailPopup"), Hand.Sees("EULAPopup")));

        var player = Play.EnterLobby().PlayerId;
        Assert.Equal(player, ModelCenter.Player.PlayerId);
        Assert.Empty(TakeLog(LogLevel.Warning));
        // Without its first letter the word matches both "Refused" and "refused".
        Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.Contains("efused"));

        // The second run goes straight to the lobby without a sign-in step, so the same id shows
        // that the guest was remembered.
        EndRun();
        Play.ArriveInLobby();
        Assert.Equal(player, Play.PlayerId);
    }

    [Fact]
    public void ARestartWaitsForTheRunningLoadAndComesBackWithFreshModels()
    {
        Play.EnterLobby();
        var model = ModelCenter.Player;
        List<eScene> visited = [];
        SceneControl.OnChangedScene += (_, scene) => visited.Add(scene);

        SceneControl.LoadScene(eScene.Lobby);
        // Dropped, because the lobby is still loading: GameResult never appears among the visited
        // scenes. The restart asked for next is kept and carried out after that load.
        SceneControl.LoadScene(eScene.GameResult);
        GameManager.Instance.RestartGame();
        // The models are replaced only when the restart really runs, so the load in progress keeps
        // those it began with.
        Assert.Same(model, ModelCenter.Player);

        Play.Until(() => visited.Count == 4);
        Assert.Equal([eScene.Lobby, eScene.Splash, eScene.Login, eScene.Lobby], visited);
        Assert.NotSame(model, ModelCenter.Player);
        Assert.Equal(model.PlayerId, ModelCenter.Player.PlayerId);
    }

    [Fact]
    public void TheLobbysMusicIsNotLeftDuckedByTheSceneBefore()
    {
        Play.EnterLobby();
        SoundManager.Instance.SetSoundRatio(0.5f);
        Play.Seconds(1);

        var volume = 0f;
        // Read inside the event, at the moment of the scene change; a later look could miss a
        // volume that is still ducked on arrival and recovers afterwards.
        SceneControl.OnChangedScene += (_, _) => volume = SoundManager.Instance.Music!.Volume;
        SceneControl.LoadScene(eScene.Lobby);
        Play.Until(() => volume > 0);
        Assert.Equal(Option.Instance.BgmVolume, volume);
    }

    [Fact]
    public void FiftyVisitsToTheLobbyLeaveNothingBehind()
    {
        Play.EnterLobby();
        var (nodes, handlers) = (new int[50], new int[50]);
        for (var visit = 0; visit < nodes.Length; visit++)
        {
            SceneControl.LoadScene(eScene.Lobby);
            Play.ArriveInLobby();
            Play.Seconds(0.1);
            nodes[visit] = Scenes.FindAll<Component>(hidden: true).Count;
            handlers[visit] = Handlers.CountLasting();
        }

        // The last visit is measured against the highest of the first five, which leaves room for
        // what is created once and kept. The lower bound of 1 catches a count that finds nothing
        // at all.
        Assert.InRange(nodes[^1], 1, nodes[..5].Max());
        Assert.InRange(handlers[^1], 1, handlers[..5].Max());
    }

    [Theory]
    [InlineData("Gear")]
    [InlineData("Quest")]
    public void ADamagedTableEndsInTheRestartPopup(string table)
    {
        MountContent(($"DesignData/{table}", "damaged"));

        // One damaged table may show before the terms and another only after signing in, so either
        // popup ends the wait.
        Play.Until(() => Hand.Sees("CommonPopup") || Hand.Sees("EULAPopup"));
        if (Hand.Sees("EULAPopup"))
        {
            Play.ReachSignInButtons();
            Play.Tap("Guest");
            Play.Until(() => Hand.Sees("CommonPopup"));
        }

        Play.Until(() => Playthrough.IsSettledIn(eScene.Login));
        // Exactly one error may be logged, and it has to name the table.
        Assert.Contains(table, Assert.Single(TakeLog(LogLevel.Error)));
        Play.Tap("okButton");
        Play.Until(() => SceneControl.CurrentScene == eScene.Splash);
    }

    [Fact]
    public void OnlyTheMinutesOfAPauseDecideOnARestart()
    {
        Play.EnterLobby();
        // Only the minutes part of the pause counts: 359 s is 5 min 59 s and 3720 s is 1 h 2 min,
        // giving 5 and 2, while 360 s gives 6 and restarts. That case has to come last, since its
        // load is still running afterwards.
        foreach (var (seconds, restarts) in new[] { (359, false), (3720, false), (360, true) })
        {
            Game.SetPaused(true);
            // Moves the game's clock on during the pause, so no real time has to pass.
            GameConfig.ServerTime = GameConfig.NowTime.AddSeconds(seconds);
            Game.SetPaused(false);

            Assert.Equal(restarts, SceneControl.IsLoading);
        }
    }

    [Fact]
    public void AVideoRewardsOnlyWhoWatchesItToTheEnd()
    {
        Play.ReachSignInButtons();
        var rewards = 0;

        VideoADManager.Instance.Show(VideoADManager.ePlacement.Drone, () => rewards++);
        Play.Tap("close");
        // Waits beyond the full length of the film, so that a reward still arriving after the
        // early close would be noticed.
        Play.Seconds(PlaceholderAd.Seconds + 1);
        Assert.Equal(0, rewards);

        VideoADManager.Instance.Show(VideoADManager.ePlacement.Drone, () => rewards++);
        Play.Seconds(PlaceholderAd.Seconds + 1);
        Assert.Equal(1, rewards);
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void TheLoginFilmIsSkippedByTheSecondTap()
    {
        Play.ReachSignInButtons();
        var ended = 0;
        LoginManager.Instance.PlayVideo(_ => ended++);
        Play.Seconds(1.5);

        // The first tap leaves the film running; the second ends it and calls back once.
        foreach (var expected in new[] { 0, 1 })
        {
            Play.Tap("skipTrigger");
            Play.Seconds(0.5);
            Assert.Equal(expected, ended);
        }
    }

    [Fact]
    public void AChallengeCostsGemsOnceItsFreePlaysAreUsed()
    {
        Play.EnterLobby();
        var (player, gems) = (ModelCenter.Player, ModelCenter.Inventory.Cash);
        var challenge = player.GameModeChallengeSchedule!;
        ModelCenter.Battle.SetMatchMode(eMatchMode.Challenge);

        // With <= there is one play more than is free: given 3 free plays the loop runs 4 times,
        // and only the last is charged.
        for (var play = 0; play <= challenge.PlayCountFree; play++)
            GameManager.Instance.UseMoneyByMatchMode();

        Assert.Equal(gems - challenge.RetryCostAmount, ModelCenter.Inventory.Cash);
    }

    [Fact]
    public void TheRemoteConfigurationSkipsWhatIsMalformed()
    {
        StartUp.Initialize();
        var config = ConfigManager.Instance;
        const string Banner = """ "ImageUrl": "u", "ImageVersion": 2, "GotoType": 1, "GotoTarget": "t", "Name": "n", "Title": "t" """;

        // Entry 1 lacks "Desc", 7 is no object and "BannerPanel" is no list. Each is skipped by
        // itself, so entry 2 and the denied menus still get through.
        config.Parse($$"""
            { "DeniedMenu": { "Shop": true, "Mail": false },
              "BannerPopup": [{ "Id": 1, {{Banner}} }, 7, { "Id": 2, "Desc": "d", {{Banner}} }], "BannerPanel": 3 }
            """);

        Assert.Equal(2, Assert.Single(config.BannerPopupInfos!).Id);
        Assert.Equal((true, false), (config.CheckDeniedMenu(eLobbyMenu.Shop), config.CheckDeniedMenu(eLobbyMenu.Mail)));
        Assert.True(DialogManager.Instance.IsShowPopup);
    }

    [Fact]
    public void ABannerIsKeptByVersionAndABadDownloadIsNotKept()
    {
        StartUp.Initialize();
        var (whole, requests) = (ScriptedServer.Http(new Texture(5, 5, "banner").ToPng()), 0);

        // The first transfer breaks off within the picture's last chunk, which a lenient decoder would forgive.
        using var server = new PlainServer((_, _) => Interlocked.Increment(ref requests) == 1 ? whole[..^4] : whole);
        var folder = Path.Combine(DataFolder, "Images/BannerPopup/7");
        // Files are named by version within the banner's folder. Version 3 is asked for, so "2" is
        // outdated, and "3" holds no readable picture and forces a download.
        SafeFile.Write(Path.Combine(folder, "2"), new Texture(2, 2, "old").ToPng());
        SafeFile.Write(Path.Combine(folder, "3"), "cut"u8);

        var wasDelivered = false;
        Ask(_ => wasDelivered = true);
        // The second request may start only after the first has drawn the broken answer, or the
        // two could change places.
        Await(() => requests == 1);
        Assert.Equal(5, Fetch().Width);
        // One file is left, so the outdated version was removed. Its last 12 bytes are the closing
        // chunk of a PNG, which the broken transfer could not have delivered whole.
        Assert.Equal(whole[^12..], File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder)))[^12..]);

        // Empties the memory, so the next fetch has to come from the disk; the request count
        // staying at 2 proves it.
        LoadTextureFromCacheOrDownload.Instance.Clear();
        Assert.Equal(5, Fetch().Width);
        Assert.Equal((false, 2), (wasDelivered, requests));

        void Ask(Action<Texture> then) => LoadTextureFromCacheOrDownload.Instance.GetTexture(
            server.Address, (_, texture) => then(texture), LoadTextureFromCacheOrDownload.eCacheType.BannerPopup, 7, 3);

        Texture Fetch()
        {
            Texture? fetched = null;
            Ask(texture => fetched = texture);
            Await(() => fetched != null);
            return fetched!;
        }
    }

    [Fact]
    public void APhotoIsNeverReadFromTheDisk()
    {
        StartUp.Initialize();
        var file = Path.Combine(DataFolder, "private.png");
        SafeFile.Write(file, new Texture(2, 2, "private").ToPng());
        List<Texture?> answers = [];

        LoadTextureFromCacheOrDownload.Instance.GetProfileTexture(false, new Uri(file).AbsoluteUri, (_, photo) => answers.Add(photo));
        Await(() => answers.Count > 0);

        // A file address is answered once, with null, though a valid picture lies there.
        Assert.Null(Assert.Single(answers));
    }
}
