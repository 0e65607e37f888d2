/*
 * Follows a party of the player and three robots through gathering, chat, battles and leaving.
 * Gather builds the full party, ArriveInParty waits until its page has settled, and GoHome goes to
 * the home page while the party lives on. Most checks read the room in the battle model, which
 * Members unpacks, or the page that draws it. Both are looked up at each read, because battles and
 * scene changes replace them. Robots get ready by themselves, so the tests wait for three ready
 * members before going on.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>A party with three robots, by taps against the real servers.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class PartyTests : RoomTest
{
    static BattleModel Room => ModelCenter.Battle;

    static PartyRoomWindow Page => (PartyRoomWindow)Lobby.CurrentFrameWindow!;

    /// <summary>
    /// Throws while there is no room, so wait for TeamRoomEnterA first wherever a battle or a
    /// change of room may have cleared it.
    /// </summary>
    static List<PlayerTeamMatchInfo> Members => Room.TeamRoomEnterA!.PlayerMatchInfos!;

    static Label NameAt(int place) => Page.playerSlots[place].userIconInfo.nickNameLabel!;

    [Fact]
    public void APartyGathersTalksAndSeesWhatItsMembersPutOn()
    {
        Gather();
        Assert.All(Page.playerSlots, slot => Assert.True(slot.stand.player!.Node.Shown));
        // The three are the robots. The player himself has not pressed ready.
        Assert.Equal(3, Page.playerSlots.Count(slot => slot.readyState.Text == "Ready"));

        // Characters to choose from are listed beside the box, which must not lie beyond the window's edge any more.
        Play.Tap("handle");
        // Closed again while it is still sliding open, the chat must not take the focus, neither
        // now nor after the slide would have ended.
        Play.Seconds(0.1);
        Assert.Null(TextBox.Focused);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.Null(TextBox.Focused);
        Play.Tap("handle");
        Play.Seconds(0.5);
        Assert.Equal("input", TextBox.Focused?.Node.Name);
        // Typed markup has to arrive as plain characters, so the row is compared with the raw
        // text, brackets and all.
        Inject.Text("[FF0000]red?");
        Play.Seconds(0.1);
        Inject.Tap(Key.Enter);
        Hear(() => Scenes.FindAll<ChattingLogElement>().Exists(row => row.meGroup.text.Text == "[FF0000]red?"));
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        // Whoever is sent away leaves their place free, and nobody moves up. The others' names need not fit to his.
        var kept = Page.playerSlots[2].playerInfo!.PlayerId;
        var size = NameAt(0).FontSize;
        // A name far too wide for its neighbour. If the labels shared one size, the player's own
        // name would shrink with it.
        NameAt(1).Text = "WWWWWWWWWWWW";
        Play.Tap(Page.playerSlots[1].toolMenu.Node);
        Play.Seconds(0.3);
        Play.Tap(Scenes.FindAll<MenuButton>()[1].Node);
        Play.Tap("yesButton");
        Play.Until(() => Members.Count == 3);
        // Slot 1 is empty and slot 2 still holds the same player. Had the others moved up, slot 1
        // would be taken.
        Assert.Equal((null, kept), (Page.playerSlots[1].playerInfo, Page.playerSlots[2].playerInfo!.PlayerId));
        Assert.True(NameAt(0).FontSize >= size);

        var weapon = ChangeWeaponAtHome();
        Assert.Contains(Members.Single(member => member.PlayerId == Play.PlayerId).EquipInfos!, item => item.Id == weapon);
    }

    [Fact]
    public void APartyFightsOnOneSideAndStandsInItsRoomAgain()
    {
        Gather();
        Play.Tap("readyButton");
        Play.Until(() => Room.IsMatching);
        Play.Seconds(1);
        // One second into the search the button does not work yet, so this tap must change
        // nothing. The later one, once the button is usable, ends the search.
        Play.Tap(Page.matchCancelButton.Node);
        Play.Seconds(1);
        Assert.True(Room.IsMatching);
        Play.Until(() => Page.matchCancelButton.Usable);
        Play.Tap(Page.matchCancelButton.Node);
        Play.Until(() => !Room.IsMatching);

        // The code must survive both battles, while the gold must have grown by the end.
        var (code, gold) = (Room.TeamRoomEnterA!.RoomCode, ModelCenter.Inventory.Gold);
        for (var battle = 1; battle <= 2; battle++)
        {
            Play.Seconds(1.5);
            Play.Tap("readyButton");
            Play.AwaitBattle();
            var mine = Heroes.AllHeros.Where(hero => hero.IsMyTeam(Heroes.MyHero!)).ToList();
            // The party's four members are filled up to six, against six others.
            Assert.Equal((12, 6), (Heroes.AllHeros.Count(), mine.Count));

            // Leaving early and playing to the end must both lead back to the same room.
            if (battle == 1)
                GiveUp();
            else
                new Autopilot(Play).PlayToTheEnd();

            Play.ReachResult();
            // The line below needs a sender from Members, which throws until the room is back. It
            // comes in while the result still covers the party, so the chat handle must show news
            // afterwards.
            Play.Until(() => Room.TeamRoomEnterA is not null, what: "the room behind the result");
            Match.ReceiveLog(BattleMatchManager.cChatMessageType.TEAM_COMMON, $"Battle {battle} was fun!", Members[0].PlayerId);
            Play.CloseResult();
            ArriveInParty();
            Assert.True(Scenes.FindOne<AcceleratorTeamRoomPopup>()!.handle.HasNews);
            Play.Tap("handle");
            Play.Seconds(0.5);
            // In the second round only "Battle 2 was fun!" may be there: the first one's line must
            // not have been carried over.
            Assert.Equal([$"Battle {battle} was fun!"],
                Scenes.FindAll<ChattingLogElement>().Select(row => row.otherGroup.text.Text).Where(line => line.Contains("fun")));
            Play.Tap("handle");
            Play.Seconds(0.5);
            // The robots get ready again after each battle, whereas the player must be back at
            // "Getting ready".
            Hear(() => Members.Count(member => member.IsReady) == 3);
            Assert.Equal((code, 4, "Getting ready"), (Room.TeamRoomEnterA!.RoomCode, Members.Count, Page.playerSlots[0].readyState.Text));
        }

        Inject.Tap(Key.Escape);
        Play.Tap("yesButton");
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home && !DialogManager.IsShowIndicator);
        Play.Seconds(1);
        Assert.False(Hand.Sees(nameof(AcceleratorTeamRoomPopup)));

        // Taken after the party has been left, so that it can be compared with a fresh entry,
        // which has no party either.
        var picture = ModelPicture.Take();
        Assert.True(ModelCenter.Inventory.Gold > gold);
        EndRun();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After the party's battles");
    }

    [Fact]
    public void APartyEndsOnlyWhenThePlayerHasAgreed()
    {
        Play.EnterLobby();
        Play.ChooseMode(eBattleSelect.TeamBatttleRoyal);
        ArriveInParty();
        GoHome();
        Lobby.homeWindow.Node.Down<HomeMenu>()!.OnClickTutorialButton();
        Play.Seconds(0.5);
        // Going home keeps the party, and this click must not raise the question about leaving it.
        Assert.False(DialogManager.Instance.IsShowPopup);

        var hero = ModelCenter.Player.CurrentHero!;
        // Any change of what he wears, even by a bare request, must mark the player's data as
        // changed for the party.
        WebManager.Instance.Request(
            new TolvanGame.EquipCostumeChangeReq { EquipId = hero.EquippedGear!.Id, SelSlot = hero.SelSlot }, _ => { });
        Play.Seconds(0.1);
        Assert.True(Room.isChangeMyInfo);

        // Loads the lobby anew while the party exists. The room must still be there when the mode
        // page opens.
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby) && Lobby.CurrentPage != LobbyTarget.None);
        GoHome();
        Lobby.GoBattleRoomWindow();
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.BattleRoom && !DialogManager.IsShowIndicator);
        var code = Room.TeamRoomEnterA!.RoomCode;
        // Four ways out of the party: another mode, a friend room, the entry by code and a new
        // party of the same mode. Each must ask first, and "no" must leave the room code as it
        // was.
        foreach (var choose in (Action[])
        [
            () => Play.ChooseMode(eBattleSelect.NormalBattleRoyal),
            () => Lobby.GoFriendRoom("77"),
            () => Play.Tap(Play.FindMode(eBattleSelect.TeamBatttleRoyal).teamModeElement.enterRoomButton.Node),
            () => Play.ChooseMode(eBattleSelect.TeamBatttleRoyal),
        ])
        {
            choose();
            Play.Tap("noButton");
            Play.Seconds(0.5);
            Assert.Equal(code, Room.TeamRoomEnterA?.RoomCode);
        }

        Play.ChooseMode(eBattleSelect.TeamBatttleRoyal);
        Play.Tap("yesButton");
        ArriveInParty();
        // Agreeing gives up the old party, so the new one has a code of its own.
        Assert.NotEqual(code, Room.TeamRoomEnterA!.RoomCode);

        // Its search is as old as it is, whoever comes and goes meanwhile.
        Play.Tap("readyButton");
        Play.Until(() => Room.IsMatching);
        Play.Seconds(3);
        // News of the members redraws the banner. It has to go on at 00:03 and not start again
        // from 00:00.
        Room.ChangeMember.Raise();
        Play.Seconds(0.1);
        Assert.Equal("00:03", Page.bannerValue.Text);
    }

    /// <summary>With three robots, who get ready by themselves.</summary>
    void Gather()
    {
        Play.EnterLobby();
        // Before the invitations go out, so that the robots are there to accept them.
        Companions.Accept(Play);
        Play.ChooseMode(eBattleSelect.TeamBatttleRoyal);
        ArriveInParty();
        Companions.Invite(Play, "inviteButton", 3);
        Hear(() => Members.Count(member => member.IsReady) == 3);
        Play.Seconds(0.5);
    }

    void ArriveInParty()
    {
        // Lobby may be null while the scene changes after a battle, hence the question mark. The
        // added wait lets the page come to rest.
        Play.Until(() => Lobby?.CurrentFrameWindow is PartyRoomWindow && !DialogManager.IsShowIndicator, what: "the party");
        Play.Seconds(1.5);
    }

    void GoHome()
    {
        Play.Tap("homeButton");
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home && !DialogManager.IsShowIndicator);
        Play.AnswerPopups();
    }

    /// <summary>The party sees him in the lobby, and then with what he has put on there.</summary>
    int ChangeWeaponAtHome()
    {
        GoHome();
        // The party's own view of him must say that he is in the lobby, which shows that the news
        // has made its way through the server.
        Play.Until(() => Members.Single(member => member.PlayerId == Play.PlayerId).PlayerState == (int)eTeamRoomState.Lobby);
        var weapon = GiveWeapon();
        Lobby.GoEquipmentWindow();
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Equipment && !DialogManager.IsShowIndicator);
        Play.Seconds(0.5);
        Play.Tap(Scenes.FindOne<PresetUI>()!.tabController.TabList[1].Node);
        // Choosing the second preset already counts as a change, before any weapon is touched.
        Play.Until(() => Room.isChangeMyInfo, what: "the news of another preset");
        Play.Seconds(1);
        // A card may be without a model, so the id is compared through a null check.
        Play.Tap(Scenes.FindAll<EquipmentCard>().First(card => card.equipmentModel?.Id == weapon).Node);
        Play.Tap("equipButton");
        Play.Seconds(0.5);
        Play.Tap("handle");
        Play.Tap("returnButton");
        ArriveInParty();
        return weapon;
    }
}
