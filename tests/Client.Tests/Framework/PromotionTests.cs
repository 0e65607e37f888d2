/*
 * Takes an in-house advert from the gate's offer, through its player page, to the status handed
 * back, with one local server acting as gate, page host and log receiver. The constructor points
 * the game and the tracker at that server, and Reply tells the roles apart by path. A test sets
 * gateReply before it calls ShowInHouseAd, because the gate request is answered with whatever the
 * field holds when it comes in. Results return on two ways: statuses through the callback, tracked
 * through the log path.
 */
using System.Collections.Concurrent;
using System.Text;
using G.Util;
using Tolvan;
using static Tolvan.InHouseAd;

namespace Client.Tests;

/// <summary>The maker's own adverts against a scripted gate.</summary>
public sealed class PromotionTests : GameTest
{
    /// <summary>
    /// The duration of 3 lies between the two moments at which the first test taps the dial, about
    /// 1 and 5 seconds in.
    /// </summary>
    const string Player = """
        <meta name=message content=onPlayerReady data-at=0><meta name=message content="state:1" data-at=0.1>
        <input type=hidden id=duration value=3>
        """;

    readonly ConcurrentQueue<string> tracked = [];
    readonly List<InHouseAdStatus> statuses = [];
    readonly PlainServer server;
    byte[] gateReply = [];

    public PromotionTests()
    {
        server = new(Reply);
        GateAddress = server.Address + "/Gate";
        InHouseAdTracker.SetTrackerServerUrl(server.Address + "/Log");
    }

    [Fact]
    public void AnAdvertRewardsOnlyAfterItsCountdownAndIsTracked()
    {
        // Reply serves no page of this name, only ads_player_fit_height.html, so the panel fills
        // only if the game swaps the name for a landscape offer.
        gateReply = Offer("ads_player.html?landscape=1");
        ShowInHouseAd("test", statuses.Add);
        Await(() => Scenes.FindOne<HtmlPanel>()?.Has("duration") == true);
        Seconds(1);
        // Three taps during the countdown: together they must open the landing page exactly once
        // and leave the advert up, with the sound still paused.
        Hand.Tap("dial");
        Hand.TapAt(new(-620, 340));
        Hand.TapAt(default);
        Assert.True(Audio.Paused);
        Assert.Equal(["https://landing.invalid/"], ((RecordingDevice)Device.Current).Opened);

        Seconds(4);
        Hand.Tap("dial");
        Frames();
        Assert.Equal([InHouseAdStatus.RewardGranted], statuses);
        Assert.False(Audio.Paused);

        // The receiver refuses everything, so each report comes twice.
        Await(() => tracked.Count == 4);
        Assert.Equal(["InHouseAdClick", "InHouseAdPlay"], tracked.Select(log => log.Split('{')[0]).Distinct().Order());
        // A report is a name followed by a body that starts at the first brace. Two names sent
        // twice make the 4 entries, and one distinct body means that click and play carry the same
        // data.
        Assert.Single(tracked.Select(log => log[log.IndexOf('{')..]).Distinct());
    }

    [Fact]
    public void EveryFailureIsNoAdAndGivesTheSoundBack()
    {
        byte[][] replies =
        [
            ScriptedServer.Http([], 500), ScriptedServer.Http([1, 2, 3]), ScriptedServer.Http(GCompressor.Compress("{}")),
            Offer("gone.html?"),
        ];
        foreach (var reply in replies)
        {
            gateReply = reply;
            // Without this the wait below would end at once on the status of the previous reply.
            statuses.Clear();
            ShowInHouseAd("test", statuses.Add);
            Await(() => statuses.Count > 0);

            Assert.Equal([InHouseAdStatus.NoAd], statuses);
            Assert.False(Audio.Paused);
        }
    }

    [Fact]
    public void AScreenThatCannotBeBuiltIsNoAdAndGivesTheSoundBack()
    {
        MountContent(("Prefabs/Framework/InHouseAdScreen.prefab", "nonsense here"));
        gateReply = Offer("ads_player.html?landscape=1");
        ShowInHouseAd("test", statuses.Add);
        Await(() => statuses.Count > 0);

        Assert.Equal([InHouseAdStatus.NoAd], statuses);
        Assert.False(Audio.Paused);
        Assert.Single(TakeLog(LogLevel.Error));
    }

    [Fact]
    public void TheInstallIsReportedOnceEvenThoughItNeverArrives()
    {
        InHouseAdTracker.Click();
        InHouseAdTracker.Install();
        Await(() => tracked.Count == 2);

        RestartEngine();
        InHouseAdTracker.SetTrackerServerUrl(server.Address + "/Log");
        InHouseAdTracker.Install();
        // The marker is sent after the second Install, so waiting for both its copies gives a
        // repeated install report the chance to show up in the list.
        InHouseAdTracker.SendLogData("last");
        Await(() => tracked.Count(log => log == "last") == 2);

        Assert.Equal(["InHouseAdInstall", "InHouseAdInstall", "last", "last"], tracked.Select(log => log.Split('{')[0]));
    }

    [Fact]
    public void APageThatNeverPlaysIsGivenUp()
    {
        gateReply = Offer("silent.html?");
        ShowInHouseAd("test", statuses.Add);
        Await(() => Scenes.FindOne<HtmlPanel>()?.Has("silence") == true);
        Seconds(31);

        Assert.Equal([InHouseAdStatus.NoAd], statuses);
        Assert.Null(Scenes.FindOne<InHouseAdScreen>());
    }

    protected override void End() => server.Dispose();

    byte[] Offer(string page) => ScriptedServer.Http(GCompressor.Compress(
        $$"""{"AdOwner":"com.tolvan.other","AdUrl":"{{server.Address}}/{{page}}","LandingUrl":"https://landing.invalid/"}"""));

    /// <summary>
    /// A log entry is recorded and then falls through to the 404 at the end, which is the refusal
    /// that makes the tracker send it again.
    /// </summary>
    byte[] Reply(string path, byte[] body)
    {
        if (path == "/Log")
            tracked.Enqueue(GCompressor.Extract(body));

        if (path == "/Gate" && GCompressor.Extract(body).StartsWith("CrossPromotionGetAdUrl{\"Udid\":"))
            return gateReply;

        if (path.StartsWith("/silent.html"))
            return ScriptedServer.Http("<input id=silence>"u8.ToArray());

        return path.StartsWith("/ads_player_fit_height.html")
            ? ScriptedServer.Http(Encoding.UTF8.GetBytes(Player))
            : ScriptedServer.Http([], 404);
    }
}
