/*
 * Plays the match server's part by script, so that rooms can receive odd data and news at an exact
 * moment. EnterLobby puts a ScriptedMatchServer in the real one's place, and the other Enter
 * helpers build an arena, a friend room or a party on it. A connection follows a fixed order: the
 * client connects, Admit lets it in, Expect takes its request and Answer replies. Push sends news
 * unasked and waits for its effect. Some tests need no script and enter the lobby directly, which
 * leaves the server null.
 */
using Tolvan;
using TolvanMatch;

namespace Client.Tests;

/// <summary>What the rooms' screens make of strangers' names and lines, and of news that comes at a bad moment.</summary>
public sealed class RoomScreenTests : LobbyTest
{
    const long Mira = 9001;
    const string MirasName = "[FF0000]Mira";

    /// <summary>
    /// Null until EnterLobby of this class has run. The Enter helpers call it, so a test needs it
    /// by hand only when it uses none of them.
    /// </summary>
    ScriptedMatchServer server = null!;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static FriendsModel Friends => ModelCenter.Friends;

    static BattleModel Room => ModelCenter.Battle;

    static long Me => Player.PlayerId;

    [Fact]
    public void AStrangersNameIsShownAsWrittenAndOnlyRealSeatsAreTaken()
    {
        var room = EnterFriendRoom();
        // Four players were sent but three have seats: the one who claims place 99 is dropped, and
        // the fourth seat stays empty.
        Assert.Equal([Me, Mira, 9002, RoomSeat.Nobody], room.userInfos.Take(4).Select(seat => seat.playerId));
        // The label shows the brackets because its markup is off, not because the name was
        // altered.
        Assert.Equal((MirasName, false), (room.userInfos[1].nicknameLabel.Text, room.userInfos[1].nicknameLabel.Markup));

        room.OnClickMenuKickOut(Mira, MirasName);
        Play.Seconds(0.5);
        // The question is made of several labels, so their texts are joined. Its text does read
        // markup, and the name must therefore stand in it escaped.
        var question = string.Concat(Scenes.FindOne<CommonPopup>()!.Node.All<Label>().Select(label => label.Text));
        Assert.Contains(Markup.Escape(MirasName), question);
    }

    /// <summary>
    /// Both names are written in the form of an emoticon line, but only the second is one. The
    /// first must come out as text, or a stranger could put any picture of the game into the chat.
    /// </summary>
    [Theory]
    [InlineData("Icon_Lock", false)]
    [InlineData("Emoticon2_Happy", true)]
    public void OfTheGamesPicturesOnlyEmoticonsAreShownInTheChat(string picture, bool isShown)
    {
        var bubble = EnterFriendRoom().chatting.handle.speechBubble;
        var line = ChattingServerManager.ConvertEmoticonFormat(picture);
        // Waits until the line is the newest in the log. Only then does the bubble have something
        // to show.
        server.Push([new FriendRoomChat { PlayerId = Mira, Text = line }], until: () => Match.GetLogs(64).Last?.Value.text == line);
        Play.Seconds(0.1);

        Assert.Equal((!isShown, isShown), (bubble.textGroup.Node.Active, bubble.emoticonGroup.Node.Active));
        Assert.Equal(isShown, bubble.emoticon.SpriteName == picture);
    }

    [Fact]
    public void AWeaponThatIsBannedWhileItIsChosenCanNoLongerBePutOn()
    {
        var room = EnterFriendRoom();
        var weapon = EquipmentData.Instance.GetGearList().First(weapon => weapon.Id != Player.CurrentHero!.EquippedGear!.Id).Id;
        // Goes into the client's inventory alone, which is enough for a card to appear.
        ModelCenter.Inventory.AddGoods(eGoodsType.Equip, weapon, 1);
        room.OpenEquipChangeWindow();
        Play.Seconds(0.5);
        var panel = room.equipChangeWindow;
        panel.OnClickCard(Card());
        Assert.True(panel.equipButton.Usable);

        server.Push([new FriendRoomBanEquip { BanEquips = [weapon] }], until: () => Match.BanEquips.Count == 1);
        // The chosen card has to be locked and unselected at once, and the button must go with it.
        // Otherwise a weapon chosen a moment too early could still be put on.
        Assert.Equal((true, false, false), (Card().IsLock, Card().IsSelect, panel.equipButton.Usable));

        // Looks the card up at each call, so the check does not depend on the panel keeping its
        // card objects after the ban.
        MiniEquipmentCard Card() => panel.Node.All<MiniEquipmentCard>().Single(card => card.WeaponId == weapon);
    }

    [Fact]
    public void AKickEndsWhateverIsMovingAndNobodyIsAskedInAnyMore()
    {
        var room = EnterFriendRoom();
        // A tap just inside the screen's corner, beside the content, must not close the room.
        Hand.TapAt(Ui.Rect.PointAt(Pivots.TopLeft) + new Vector2(5, -5));
        Assert.True(room.IsShown);

        Lobby.Open(LobbyTarget.InviteFriends, null, null, eInviteType.TogetherPlay, "77");
        Play.Seconds(0.5);
        room.chatting.OnClickMinimizeButton();
        // A tenth of a second leaves the chat in mid-movement, with the indicator up. The kick has
        // to arrive in this state.
        Play.Seconds(0.1);
        Assert.True(DialogManager.IsShowIndicator);

        server.Push([new FriendRoomKickOut { KickOutPlayerId = Me }], until: () => Match.PlayerMatchInfos.Count == 0);
        Play.Until(() => !room.IsShown);
        Play.Seconds(0.5);
        // The movement was cut short, so nothing would lift the indicator if the closing room did
        // not. The invitation popup must go too, as there is no room left to invite to.
        Assert.False(DialogManager.IsShowIndicator);
        Assert.Null(Scenes.FindOne<InviteFriendsPopup>());
    }

    [Fact]
    public void OneInvitationIsAnsweredOnceWhileAnotherFriendHearsThatThePlayerIsBusy()
    {
        EnterLobby();
        Play.OpenModePage();
        ((BattleRoomWindow)Lobby.CurrentFrameWindow!).OpenTogetherPlayEnterRoomPopup();
        Play.Until(() => ChattingServerManager.Instance.IsConnected);
        // The second invitation has the player himself as its sender, so the reply that he is busy
        // comes back to him. There it clears the invitation he is noted as having sent, which is
        // what Hear waits for.
        var self = new FriendGameInfo { FriendPlayerId = Me };
        Friends.AddInviteReceive(Invitation(new() { FriendPlayerId = Mira, PlayerIconInfo = new() { Nickname = MirasName } }, "111"));
        Friends.sendInviteInfos.Add(new() { friendGameInfo = self });
        Friends.AddInviteReceive(Invitation(self, "222"));
        Hear(() => Friends.sendInviteInfos.Count == 0);

        var popup = Scenes.FindOne<ReceiveInvitePopup>()!;
        Assert.Contains(Markup.Escape(MirasName), popup.message.Text);
        Press("yesButton");
        server.Admit();
        // After the first yes the popup is still open while the server is asked. No, yes again and
        // Escape must all be without effect in that time.
        popup.OnClickNoButton();
        popup.OnClickYesButton();
        Inject.Tap(Key.Escape);
        // The number comes from the code "111" of the first invitation. The second, "222", must
        // not have replaced it.
        Assert.Equal(111, server.Expect<FriendRoomEnterQ>().RoomIdx);
        server.Answer(new FriendRoomEnterA { RoomKey = server.RoomKey, PlayerMatchInfos = [] });
        Play.Until(() => !popup.IsShown);
        Assert.Null(Scenes.FindOne<TogetherPlayEnterRoomPopup>());

        static FriendsModel.InviteInfo Invitation(FriendGameInfo sender, string room) =>
            new() { inviteType = eInviteType.TogetherPlay, battleCode = room, friendGameInfo = sender };
    }

    [Fact]
    public void AnArenaThatIsEnteredAgainKnowsOfNoArmour()
    {
        EnterArena();
        var page = (ArenaWindow)Lobby.CurrentFrameWindow!;
        // The second element stands for set 2, as the request shows. The set is marked as chosen
        // after the server's answer.
        page.equipmentSets.OnSelect(page.equipmentSets.elements[1]);
        Assert.Equal(2, server.Expect<ArenaRoomArmorSetQ>().ArenaArmorSetId);
        server.Answer(new ArenaRoomArmorSet { PlayerId = Me, ArenaArmorSetId = 2 });
        Assert.Equal([false, true], page.equipmentSets.elements.Take(2).Select(set => set.selectObject.Active));
        // After the drop the page stays the same object, but the room entered next is a new one
        // that was told of no set. A mark left over would promise armour the server does not know
        // of.
        server.Drop();
        Play.Tap("okButton");
        ArriveInArena();
        Assert.DoesNotContain(page.equipmentSets.elements, set => set.selectObject.Active);
    }

    [Fact]
    public void EverybodyStandsInThePartyAsWhoTheyAre()
    {
        EnterParty();
        // The sexes follow from the hero ids that ArriveInParty sends, the male one for the player
        // and the female one for the guest.
        Assert.Equal([eSex.Male, eSex.Female], Scenes.FindOne<PartyRoomWindow>()!.playerSlots.Take(2)
            .Select(slot => (eSex)slot.stand.player!.HeroInfo.CharacterData.Sex));
    }

    [Fact]
    public void TheQuestionWhetherToSendSomebodyAwayClosesWhenHeGoes()
    {
        EnterParty();
        Play.Tap(Scenes.FindOne<PartyRoomWindow>()!.playerSlots[1].toolMenu.Node);
        Play.Seconds(0.3);
        Play.Tap(Scenes.FindAll<MenuButton>()[1].Node);
        Play.Seconds(0.5);
        Assert.True(DialogManager.Instance.IsShowPopup);

        // Nobody answers the question here: the guest's leaving alone has to close it.
        server.Push([new TeamRoomLeave { LeavePlayerId = Mira, BossPlayerId = Me }], until: () => !DialogManager.Instance.IsShowPopup);
    }

    /// <summary>
    /// Four places to start from: one with a popup open, one with a quiet room and two with a
    /// search running. All must end in the inviter's party.
    /// </summary>
    [Theory]
    [InlineData("an offer on the home page")]
    [InlineData("a friend room")]
    [InlineData("an arena that searches")]
    [InlineData("a party that searches")]
    public void WhoeverAcceptsAnInvitationHasLeftTheRoomHeWasIn(string from)
    {
        if (from == "an offer on the home page")
        {
            EnterLobby();
            Lobby.Open(LobbyTarget.ProductPromotion, null, null, ModelCenter.Product.GetPromotionProduct()!);
        }
        else if (from == "a friend room")
        {
            EnterFriendRoom();
        }
        else if (from == "a party that searches")
        {
            EnterParty();
            // The search starts on the server's word, without the ready button.
            server.Push([new TeamRoomMatchStart()], until: () => Room.IsMatching);
        }
        else
        {
            EnterArena();
            server.Push([new ArenaRoomMatchStart()], until: () => Room.IsMatching);
        }

        Friends.AddInviteReceive(new()
        {
            inviteType = eInviteType.TeamPlay,
            battleCode = "MIRA",
            friendGameInfo = new() { FriendPlayerId = Mira, PlayerIconInfo = new() { Nickname = MirasName } },
        });
        Play.Seconds(1);
        // The popup's name is part of the path, as another dialog could have a button of the same
        // name.
        Press("ReceiveInvitePopup/yesButton");
        // Among these starting points, the script waits for a request to leave only from the
        // friend room.
        if (from == "a friend room")
            server.Expect<FriendRoomLeaveQ>();

        // The old line is gone before the page changes, since a search on it could still find a match.
        server.Admit();
        Assert.Equal("MIRA", server.Expect<TeamRoomEnterQ>().RoomCode);
        // The request was taken by the line above, so the helper can answer it straight away.
        ArriveInParty();
        Press("readyButton");
        // A request that arrives shows that the new connection carries the party and that the page
        // listens to it.
        Assert.True(server.Expect<TeamRoomReadyQ>().IsReady);
    }

    [Fact]
    public void AnUnknownRoomIsToldOfOnceAndADropLeadsBackIntoTheLastOne()
    {
        EnterFriendRoom();
        // Asks for room 78 from inside room 77. The drop comes before any answer, so it is the
        // room asked for, 78, that must be tried again.
        Match.EnterTogetherPlayRoomConnect(78, isBattleEndEnter: false);
        server.Expect<FriendRoomEnterQ>();
        server.Drop();
        Play.Tap("okButton");
        server.Admit();
        Assert.Equal(78, server.Expect<FriendRoomEnterQ>().RoomIdx);

        server.Answer(new FriendRoomEnterA { Result = Result.MatchFriendRoomNull });
        Play.Seconds(1);
        // The message lies over the popup for the room's number, whose box must not take the keys
        // meanwhile.
        Assert.Null(TextBox.Focused);
        // One Escape closes the message and no more: no second message follows, and the popup for
        // the number is still there for another try.
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.False(DialogManager.Instance.IsShowPopup);
        Assert.NotNull(Scenes.FindOne<TogetherPlayEnterRoomPopup>());
    }

    [Fact]
    public void TheNextRoomsNumberOrCodeTakesThePlaceOfTheLastOne()
    {
        Play.EnterLobby();
        Play.OpenModePage();
        var page = (BattleRoomWindow)Lobby.CurrentFrameWindow!;
        foreach (var open in (Action[])[page.OpenTogetherPlayEnterRoomPopup, page.OpenTeamPlayEnterRoomPopup])
        {
            // The second entry must read "45". If the popup kept its old text, it would read
            // "12345".
            foreach (var entry in (string[])["123", "45"])
            {
                open();
                Play.Seconds(0.5);
                Inject.Text(entry);
                Play.Seconds(0.1);
                Assert.Equal(entry, TextBox.Focused!.Text);
                Play.Tap("cancelButton");
                Play.Seconds(0.5);
            }
        }
    }

    [Fact]
    public void ThePageBelowKnowsOfAnotherWeaponAndComesBackWholeWhenAMatchFails()
    {
        Play.EnterLobby();
        Play.OpenModePage();
        var weapon = EquipmentData.Instance.GetGearList().First(weapon => weapon.Id != Player.CurrentHero!.EquippedGear!.Id);
        ModelCenter.Inventory.AddGoods(eGoodsType.Equip, weapon.Id, 1);
        // Changes the model directly while the mode page is open, so the page has to follow the
        // model's news and not a visit to the equipment page.
        Player.CurrentHero!.Equip(ModelCenter.Inventory.GetEquipmentModel(weapon.Id));
        Assert.Equal(GameTextManager.GetText(weapon.NameKey), Scenes.FindOne<BattleRoomInformation>()!.gearName.Text);

        Lobby.GoEquipmentWindow();
        AssertArrivesAt(LobbyTarget.Equipment);
        Play.Seconds(1);
        // A match is announced and then called off while the equipment page lies on top. The page
        // has to come back with its hero, not half taken down.
        MatchNews.Made.Raise();
        Play.Seconds(1);
        MatchNews.Failed.Raise();
        Play.Seconds(1);
        Assert.NotNull(Scenes.FindOne<LobbyHeroTouchContoller>());
    }

    [Fact]
    public void EveryMapOnWhichABattleMayBeFoughtHasItsCard()
    {
        Play.EnterLobby();
        Lobby.OpenMapInfoPopup();
        Play.Seconds(0.5);
        var maps = BattleModeData.MapsOf(BattleModeData.Instance.GetData(ModelCenter.League.MatchingModeId)!);
        // A mode may list the same map twice, while each map has one card. Cards whose facts are
        // hidden do not count.
        Assert.Equal(maps.Distinct().Count(), Scenes.FindAll<MapInfoElement>().Count(card => card.facts.Node.Shown));
    }

    protected override void End()
    {
        // Null when the test has entered the lobby without a script. The script ends before the
        // base class clears up the rest.
        server?.Dispose();
        base.End();
    }

    void EnterLobby()
    {
        // Lets a test and the helpers it uses both call this, without a second server being made.
        if (server != null)
            return;

        Play.EnterLobby();
        // Comes after the entry, which still runs with the real servers.
        server = new(Play.Servers.Match);
    }

    /// <summary>Unlike a tap, this does not wait for what follows, which the script has yet to answer.</summary>
    void Press(string button)
    {
        // Waits until the button can be touched, then clicks once and returns at once. The test
        // can so play the server's next step itself.
        Play.Until(() => Hand.FindAll(button).Exists(Hand.CanTouch), what: button);
        Inject.Click(Ui.ToScreen(Hand.MiddleOf(Hand.Find(button))));
    }

    void EnterArena()
    {
        EnterLobby();
        Match.CreateArenaRoomConnect(isSingle: true, 0);
        ArriveInArena();
    }

    /// <summary>
    /// Also serves for coming back after a drop, since the client then connects and asks in the
    /// same order.
    /// </summary>
    void ArriveInArena()
    {
        server.Admit();
        server.Expect<ArenaRoomEnterQ>();
        // The player is alone in the room and no armour set is named, so a fresh entry starts with
        // none chosen.
        server.Answer(new ArenaRoomEnterA
        {
            RoomKey = server.RoomKey,
            PlayerMatchInfos = [new() { PlayerId = Me, PlayerIconInfo = new(), PlayerArenaInfo = new(), SelectHeroId = 1 }],
        });
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Arena && !DialogManager.IsShowIndicator);
        Play.Seconds(1);
    }

    /// <summary>
    /// Sends one player for each case: the player as leader, a stranger with markup in the name,
    /// one without any icon data, and one whose place lies beyond the seats.
    /// </summary>
    TogetherPlayRoomWindow EnterFriendRoom()
    {
        EnterLobby();
        Play.OpenModePage();
        Match.EnterTogetherPlayRoomConnect(77, isBattleEndEnter: false);
        server.Admit();
        server.Expect<FriendRoomEnterQ>();
        server.Answer(new FriendRoomEnterA
        {
            RoomKey = server.RoomKey,
            RoomIdx = 77,
            BossPlayerId = Me,
            BattleModeId = GameConfig.BattleModeId_TogetherSinglePlay_OverField,
            PlayerMatchInfos =
            [
                new() { PlayerId = Me, PlayerIconInfo = new(), GearId = GameConfig.DefaultWeaponId },
                new() { PlayerId = Mira, PlayerIconInfo = new() { Nickname = MirasName }, SlotPos = 1 },
                new() { PlayerId = 9002, SlotPos = 2 },
                new() { PlayerId = 9003, PlayerIconInfo = new(), SlotPos = 99 },
            ],
        });
        Play.Seconds(1);
        return Scenes.FindOne<TogetherPlayRoomWindow>()!;
    }

    /// <summary>One's own, with one guest.</summary>
    void EnterParty()
    {
        EnterLobby();
        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        server.Admit();
        server.Expect<TeamRoomEnterQ>();
        // The request to enter has been taken, and its answer is given in there.
        ArriveInParty();
    }

    /// <summary>
    /// The caller must have admitted the client and taken its TeamRoomEnterQ, since this begins
    /// with the answer. It serves for the player's own party and for one he was invited to, so he
    /// is named leader in both.
    /// </summary>
    void ArriveInParty()
    {
        server.Answer(new TeamRoomEnterA
        {
            RoomKey = server.RoomKey,
            BossPlayerId = Me,
            MatchStartTime = DateTime.MaxValue,
            PlayerMatchInfos =
            [
                new() { PlayerId = Me, PlayerIconInfo = new(), SelectHeroId = Hero.MaleId },
                new() { PlayerId = Mira, PlayerIconInfo = new(), SelectHeroId = Hero.IdOf(eSex.Female) },
            ],
        });
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.PartyRoom && !DialogManager.IsShowIndicator);
        Play.Seconds(1.5);
    }
}
