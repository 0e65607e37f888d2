/*
 * Feeds banners into ConfigManager and checks the popup and the panel that show them. A small
 * local server answers each request with the same picture, so loading takes its real way without
 * an outside host. The popup is tested for its arrows, its targets and its silence for a day, the
 * panel for how far its row moves at each turn.
 */
namespace Client.Tests;

/// <summary>The banners that the operator publishes, with their pictures from a web server.</summary>
public sealed class PublishedBannerTests : LobbyTest
{
    static readonly byte[] Picture = ScriptedServer.Http(new Texture(4, 2, "banner").ToPng());

    [Fact]
    public void ThePopupTurnsItsBannersLeadsOnAndStaysAwayForADay()
    {
        Play.EnterLobby();
        using var server = new PlainServer((_, _) => Picture);
        // Without banners the popup does not open and the callback reports so.
        Assert.False(Opens());
        ConfigManager.Instance.BannerPopupInfos =
        [
            new(1, "", "", "", server.Address, 1, eBannerGoToType.Url, "https://example.org/news"),
            new(2, "", "", "", server.Address, 1, eBannerGoToType.Menu, "Mail"),
            new(3, "", "", "", server.Address, 1, eBannerGoToType.Menu, "Option"),
        ];

        // An index beyond the list means the last banner.
        Assert.True(Opens(7));
        // The last banner has a neighbour only on its left; the middle one, after a tap, has both.
        Assert.Equal((true, false), Arrows());
        var popup = Scenes.FindOne<BannerPopup>()!;
        // The picture comes over the network and arrives after the popup.
        Await(() => popup.image.Texture != null);
        Play.Tap("leftArrow");
        Assert.Equal((true, true), Arrows());
        Play.Tap("imageButton");
        Play.Until(() => Hand.Sees("mailPopup") || Scenes.FindOne<MailWindow>()?.IsShown == true);
        Play.AnswerPopups();

        // Opened without an index it begins at the first banner, the one that leads to a web page.
        Assert.True(Opens());
        Play.Tap("checkBox");
        Play.Tap("imageButton");
        Play.Seconds(0.5);
        Assert.Equal(["https://example.org/news"], ((RecordingDevice)Device.Current).Opened);
        Assert.False(Opens());
        Play.Skip(TimeSpan.FromDays(1));
        Assert.True(Opens());

        bool Opens(int first = 0)
        {
            bool? isOpen = null;
            Lobby.OpenBannerPopup(opened => isOpen = opened, null, first);
            Play.Seconds(0.5);
            // A callback that has not run within the pause counts as not opened.
            return isOpen == true;
        }

        static (bool, bool) Arrows() => (Hand.Sees("leftArrow"), Hand.Sees("rightArrow"));
    }

    /// <summary>
    /// Each banner is 300 wide. Up to one banner stands still; three go 300, 600 and back to 0; of
    /// six only four are shown, so 900 is the last place.
    /// </summary>
    [Theory]
    [InlineData(0, new float[] { 0, 0, 0 })]
    [InlineData(1, new float[] { 0, 0, 0 })]
    [InlineData(3, new float[] { 300, 600, 0 })]
    [InlineData(6, new float[] { 300, 600, 900 })]
    public void ThePanelGoesRoundItsBanners(int count, float[] places)
    {
        Play.EnterLobby();
        using var server = new PlainServer((_, _) => Picture);
        ConfigManager.Instance.BannerPanelInfos =
            [.. Enumerable.Range(1, count).Select(id => new BannerPanelInfo(id, server.Address, 1, eBannerGoToType.Menu, "Equipment"))];
        var panel = Prefab.Parse("panel frame depth=60\n  BannerPanel banners").Spawn().Down<BannerPanel>()!;
        var start = panel.row.Position.X;
        Assert.Equal(Math.Min(count, 4), panel.banners.Count(banner => banner.Node.Shown));

        // Hidden on its way and shown again, it begins at the first.
        Play.Seconds(3.55);
        // By now the row has moved on. If it kept its place, the first check would find 600
        // instead of 300.
        panel.Node.Active = false;
        panel.Node.Active = true;
        foreach (var place in places)
        {
            Play.Seconds(3.55);
            Assert.Equal(start - place, panel.row.Position.X, 0.5f);
        }

        if (count == 0)
            return;

        // The banner in view is tapped: 900 / 300 = 3 for six banners, and the first one where the
        // row ends at 0.
        Play.Tap(panel.banners[places[^1] == 900 ? 3 : 0].Node.Parent!);
        AssertArrivesAt(LobbyTarget.Equipment);
    }
}
