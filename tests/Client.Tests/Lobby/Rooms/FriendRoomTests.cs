/*
 * Takes a leader through friend rooms: setting up a battle for single players, changing sides in a
 * team room, and watching from an observer's seat. OpenRoom enters the lobby, has companions
 * accept invitations and returns the room that the tapped choice opens. The tests then invite
 * guests, wait until the match manager counts them, and start. Seats are looked up in the scene at
 * each read, so they stay right after a battle has brought up the room again.
 */
namespace Client.Tests;

/// <summary>Battles among friends, from the mode page to the way back, by taps against the real servers.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class FriendRoomTests : RoomTest
{
    static IEnumerable<TogetherPlayerMatchInfo> Seats => Scenes.FindAll<TogetherPlayerMatchInfo>();

    /// <summary>
    /// Single makes this throw while the player sits in no seat, as when he watches.
    /// </summary>
    static TogetherPlayerMatchInfo MySeat => Seats.Single(seat => seat.playerId == ModelCenter.Player.PlayerId);

    [Fact]
    public void TheLeaderSetsUpTheBattleAndABannedWeaponLocksIt()
    {
        var room = (TogetherPlayRoomWindow)OpenRoom("singleButton");
        Companions.Invite(Play, "friendsInviteButton", 1);
        Play.Until(() => Match.PlayerMatchInfos.Count == 2);

        Play.Tap("settingButton");
        var settings = room.gameSettingWindow;
        List<string> maps = [];
        // Seven taps must show seven different maps. The eighth, below, comes round to the first
        // again, which is why maps[0] is expected in the room and in the battle.
        for (var step = 0; step < 7; step++)
        {
            Play.Tap("nextMapButton");
            maps.Add(settings.mapName.Text);
        }

        Assert.Equal(7, maps.Distinct().Count());
        Play.Tap("nextMapButton");
        Play.Tap(settings.aiToggles.Single(toggle => toggle.Value == 3).Node);
        Play.Tap(settings.forceGearLevelToggle.Node);
        // The ban falls on the weapon the leader wears himself, so his own seat is barred and the
        // start button locked until he changes.
        var worn = ModelCenter.Player.CurrentHero!.EquippedGear!.Id;
        var own = settings.Node.All<MiniEquipmentCard>().Single(card => card.WeaponId == worn);
        settings.OnClickCard(own);
        Assert.True(own.IsLock);
        Play.Tap("applyButton");
        Play.Until(() => MySeat.IsBan);
        Assert.Equal(
            (maps[0], "Easy", true, false), (room.mapName.Text, room.aiLevelLabel.Text, room.gearLvFixToggle.IsOn, room.startButton.Usable));

        // Another weapon has to be owned before the change window opens, or there would be no card
        // to choose.
        var other = GiveWeapon();
        Play.Tap("changeEquipButton");
        Play.Until(() => room.equipChangeWindow.IsShown);
        Play.Seconds(0.5);
        room.equipChangeWindow.OnClickCard(room.equipChangeWindow.Node.All<MiniEquipmentCard>().Single(card => card.WeaponId == other));
        Play.Tap("equipButton");
        Play.Until(() => !MySeat.IsBan);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        // Taken after the weapon change and before the start, so only the battle itself could
        // alter the models.
        var before = ModelPicture.Take();
        Play.Tap(room.startButton.usable.Node);
        Play.AwaitBattle();
        // Two people are in the room, so ten of the twelve heroes are filled in.
        Assert.Equal((12, maps[0]), (Heroes.AllHeros.Count(), GameTextManager.GetText(MapManager.Instance.CurrentMapData!.MapNameKey)));
        // The result of the forced gear level, which holds for the player, the guest and the
        // others alike.
        Assert.All(Heroes.AllHeros, hero => Assert.Equal(15, hero.HeroInfo.GearLevel));

        GiveUp();
        Play.LeaveResult();
        ModelPicture.AssertStill(before, "After a battle among friends");
        Assert.Equal(LobbyTarget.Home, Lobby.CurrentPage);
    }

    [Fact]
    public void TwoTeamsNeedBothSidesAndMeetInTheirRoomAgain()
    {
        var room = OpenRoom("teamButton");
        Assert.False(room.startButton.Usable);
        Companions.Invite(Play, "friendsInviteButton", 1);
        Play.Until(() => room.startButton.Usable);

        // Seat 3 is on the guest's side, which leaves the other side empty and locks the start.
        // Seat 2 leads back across and frees it.
        Play.Tap(Seats.Single(seat => seat.Index == 3).changeTrigger);
        Play.Until(() => MySeat.Index == 3);
        Assert.False(room.startButton.Usable);
        Play.Tap(Seats.Single(seat => seat.Index == 2).changeTrigger);
        Play.Until(() => room.startButton.Usable);
        // Noted before the battle, to tell a return to the same room from a new one.
        var number = room.roomNumber.Text;
        Play.Tap(room.startButton.usable.Node);
        Play.AwaitBattle();
        Assert.Equal(2, Heroes.AllHeros.Count());

        GiveUp();
        Play.CloseResult();
        Play.Until(() => Scenes.FindOne<TogetherPlayerTeamRoomWindow>() is { IsShown: true });
        // The window is searched for again, since the one held from before the battle belongs to
        // the scene that was left.
        Assert.Equal((number, 2, 2),
            (Scenes.FindOne<TogetherPlayerTeamRoomWindow>()!.roomNumber.Text, (int)MySeat.Index, Match.PlayerMatchInfos.Count));
    }

    [Fact]
    public void TheLeaderWatchesABattleOfHisFriendsToItsEnd()
    {
        var room = OpenRoom("singleButton");
        Companions.Invite(Play, "friendsInviteButton", 2);
        Play.Until(() => Match.PlayerMatchInfos.Count == 3);
        // With the leader in an observer's seat, three people make a battle of two heroes.
        Play.Tap(Scenes.FindAll<TogetherObserverMatchInfo>()[1].changeTrigger);
        Play.Until(() => Scenes.FindAll<TogetherObserverMatchInfo>()[1].playerId == Play.PlayerId);
        Play.Tap(room.startButton.usable.Node);
        Play.AwaitBattle();
        Assert.Equal((2, true), (Heroes.AllHeros.Count(), ModelCenter.Battle.IsObserverUser));

        var spectator = GameSceneUIController.Instance.battleWindow.spectatorMode;
        // Both fighters must still live, or there would be nobody else to turn the camera to.
        Play.Until(() => spectator.PrevSelectHero != null && spectator.userButtons.Count(card => card.Target is { IsLive: true }) == 2);
        Play.Seconds(1);
        var other = spectator.userButtons.First(card => card.Target is { IsLive: true } hero && hero != spectator.PrevSelectHero);
        Hand.Tap(other.nonSelectUI);
        Play.Until(() => HeroCameraController.Current!.Target == other.Target);
        Play.Until(() => Scenes.FindOne<ResultObserver>() != null, Autopilot.LongestBattle);
        Assert.Equal(2, ModelCenter.Battle.BattleEndObserverProtocol!.Units!.Count);
        // A battle that was only watched must not enter the player's own records.
        Assert.Empty(ModelCenter.Player.RecordData.RecordDataList);
        Play.LeaveResult();
    }

    FriendRoomPopup OpenRoom(string choice)
    {
        Play.EnterLobby();
        // Comes before any invitation is sent, so that the companions are there to accept it.
        Companions.Accept(Play);
        var page = Play.ChooseMode(eBattleSelect.TogetherPlay);
        Play.Tap(choice);
        Play.Until(() => page.ShownFriendRoom != null && !DialogManager.IsShowIndicator);
        Play.Seconds(0.5);
        return page.ShownFriendRoom!;
    }
}
