/*
 * Checks that the lobby still opens when a server's answer is refused or a room cannot be reached,
 * and that invitations, links and the server list behave when they arrive from outside. The tests
 * set up the failure first, by handlers that refuse an answer, a closed port or a denied menu, and
 * then start the lobby or follow the link. Follow plays the part of a link opened from outside,
 * and ClosedPort supplies a port that refuses connections.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>What the lobby waits for when it starts, and the links and invitations that reach it from outside.</summary>
public sealed class LobbyWaysInTests : LobbyTest
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    [Fact]
    public void TheHomePageOpensThoughChatAndRankingGetNoProperAnswer()
    {
        Play.ReachSignInButtons();
        // The handlers must be in place before the sign-in, because the lobby sends these calls on
        // its way in. Each refuses its answer, which leaves one log line apiece.
        WebManager.Instance.Register(new Mishearing(new ChatConnectRes()));
        WebManager.Instance.Register(new Mishearing(new RankingTwoListRes()));
        Play.Tap("Guest");

        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby) && Lobby.CurrentPage == LobbyTarget.Home);
        Assert.Equal(2, TakeLog(LogLevel.Info).Count(line => line.Contains("API refused")));
    }

    [Fact]
    public void TheHomePageOpensThoughTheRoomCannotBeReached()
    {
        EnterLobbyWithPages();
        ModelCenter.Battle.reconnectMatchServerInfo = new() { MatchServer = BarePort.Host, MatchPort = ClosedPort(), MatchKey = "" };
        // The old lobby is kept so that the wait below can tell the new instance from it.
        var left = Lobby;
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.Until(() => Lobby != null && Lobby != left);
        AddBarePages(LobbyTarget.PartyRoom);

        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby) && Lobby.CurrentPage == LobbyTarget.Home, seconds: 3);
        Assert.True(Lobby.commonWindow.walletController.IsEnableGold);
        Assert.True(Hand.Sees("CommonPopup"));
    }

    [Fact]
    public void ARefusedSwitchSettlesNoGuideMarkAndEntersNoRoom()
    {
        EnterLobbyWithPages(LobbyTarget.Profile);
        // Copies the row and changes its guides alone, so a successful visit would settle the
        // UserLevel mark.
        Lobby.Links.Rows[LobbyTarget.Profile] = Lobby.Links.Rows[LobbyTarget.Profile] with { Guides = [eGuideHelperType.UserLevel] };
        var invitation =
            new FriendsModel.InviteInfo { inviteType = eInviteType.TogetherPlay, battleCode = "7", friendGameInfo = new() };
        ModelCenter.Guide.SetGuideHelper(eGuideHelperType.UserLevel, referenceValue: 99, isSet: true, isActive: true);
        var mark = ModelCenter.Guide.guideHelperList.Single(line => line.type == eGuideHelperType.UserLevel);

        // Get builds the page so that its menu can be set before the first attempt; the config
        // below then denies that menu.
        Lobby.Links.Get<LobbyPage>(LobbyTarget.Profile, Lobby.pages)!.menu = eLobbyMenu.Battle;
        ConfigManager.Instance.Parse("""{ "DeniedMenu": { "Battle": true } }""");
        Action[] attempts =
            [() => Lobby.GoProfileWindow(), () => Lobby.AcceptRoomInvite(invitation), () => Follow("gameroom_id", "7")];
        foreach (var attempt in attempts)
        {
            attempt();
            AssertArrivesAt(LobbyTarget.Home);
            Assert.True(DialogManager.Instance.IsShowPopup);
            // Index 0 means that no room was asked for, and the mark must stay lit because the
            // page never opened.
            Assert.Equal((0, true), (Match.FindTogetherPlayRoomIdx, mark.isActive));
            // Without this, the popup of one attempt would satisfy the check of the next.
            DialogManager.Instance.ClearPopupPool();
        }

        // Battle stays denied in the config; the two pages just no longer belong to that menu, so
        // the same calls now succeed.
        Lobby.Links.Find<LobbyPage>(LobbyTarget.Profile)!.menu = eLobbyMenu.None;
        Lobby.Links.Find<LobbyPage>(LobbyTarget.BattleRoom)!.menu = eLobbyMenu.None;
        Lobby.GoProfileWindow();
        AssertArrivesAt(LobbyTarget.Profile);
        Assert.False(mark.isActive);

        Lobby.AcceptRoomInvite(invitation);
        // The battle code "7" of the invitation becomes room number 7.
        Play.Until(() => Match.FindTogetherPlayRoomIdx == 7, seconds: 3);
        Assert.Equal(LobbyTarget.BattleRoom, Lobby.CurrentPage);
    }

    [Fact]
    public void ACouponLinkBringsItsMailAndARoomLinkWithoutANumberSaysSo()
    {
        Play.EnterLobby().Seconds(6);
        // The letters are counted only after six seconds, so that mail arriving with the start is
        // not taken for the coupon's.
        var letters = Player.MailInfos.Count;
        Follow("coupon_id", "WELCOME");
        Play.Until(() => Player.MailInfos.Count > letters, seconds: 1);

        Follow("gameroom_id", "abc");
        Play.Seconds(0.5);
        Assert.Equal(GameTextManager.GetText(GameTextTag.error_battleRoom_number), Scenes.FindOne<CommonPopup>()!._desc.Text);
        Assert.Equal((LobbyTarget.Home, false), (Lobby.CurrentPage, Match.IsConnected));
    }

    [Fact]
    public void TheServersAreMeasuredBeforeTheyAreOffered()
    {
        Play.EnterLobby();
        Lobby.Links.Rows[LobbyTarget.Server] = new("Prefabs/UI/Lobby/Home/Buffs/UserBuffPopup");
        var locations = Option.Instance.ServerLocations;
        locations.Insert(0, new ServerLocationInfo { PingUrl = BarePort.Host, PingPort = ClosedPort() });
        // Gives each location a value that no measurement yields, so the checks below prove that
        // it was written anew: -1 for the closed port, 0 to 5000 for the real server.
        locations.ForEach(location => location.PingSpeed = int.MinValue);

        var isOpen = false;
        Lobby.OpenServerPopup(result => isOpen = result);
        Assert.True(DialogManager.IsShowIndicator);
        // Also ends when the indicator goes away without an opened popup, so a failure reaches the
        // checks instead of looping on.
        while (!isOpen && DialogManager.IsShowIndicator)
        {
            // The measurement needs fixed steps, and its time limit runs with them: they must not outrun the sockets.
            Thread.Sleep(10);
            Play.Seconds(FrameTime);
        }

        Assert.True(isOpen);
        Assert.Equal(-1, locations[0].PingSpeed);
        Assert.InRange(locations[1].PingSpeed, 0, 5000);
        Assert.False(DialogManager.IsShowIndicator);
    }

    static void Follow(string key, string value) =>
        DynamicLinkReceiver.Instance.OnOpenWithURLScheme("", new Dictionary<string, string> { [key] = value });

    /// <summary>
    /// Takes a port and releases it on return, so its number is real but nothing of the test
    /// listens there.
    /// </summary>
    static ushort ClosedPort()
    {
        using var port = new BarePort();
        return (ushort)port.Number;
    }
}
