using Tolvan;
using TolvanMatch;

namespace Client.Tests;

/// <summary>What the rooms' screens make of strangers' names and lines, and of news that comes at a bad moment.</summary>
public sealed class RoomScreenTests : LobbyTest
{
    const long Mira = 9001;
    const string MirasName = "[FF0000]Mira";

    ScriptedMatchServer server = null!;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static FriendsModel Friends => ModelCenter.Friends;

    static long Me => Player.PlayerId;

    [Fact]
    public void StrangersAreShownAsTheyWriteAndAKickEndsWhateverIsMoving()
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
        var room = Scenes.FindOne<TogetherPlayRoomWindow>()!;
        Assert.Equal([Me, Mira, 9002, RoomSeat.Nobody], room.userInfos.Take(4).Select(seat => seat.playerId));
        Assert.Equal((MirasName, false), (room.userInfos[1].nicknameLabel.Text, room.userInfos[1].nicknameLabel.Markup));

        room.OnClickMenuKickOut(Mira, MirasName);
        Play.Seconds(0.5);
        Assert.Contains(Markup.Escape(MirasName), Scenes.FindOne<CommonPopup>()!.Node.All<Label>().ConvertAll(label => label.Text).Aggregate(string.Concat));
        Play.Tap("noButton");

        // Not every picture of the game is an emoticon.
        var bubble = room.chatting.handle.speechBubble;
        Say(ChattingServerManager.ConvertEmoticonFormat("Icon_Lock"));
        Assert.Equal((true, false), (bubble.textGroup.Node.Active, bubble.emoticonGroup.Node.Active));
        Say(ChattingServerManager.ConvertEmoticonFormat("Emoticon2_Happy"));
        Assert.Equal("Emoticon2_Happy", bubble.emoticon.SpriteName);

        // A weapon that is banned while it is chosen can no longer be put on.
        var weapon = EquipmentData.Instance.GetGearList().First(weapon => weapon.Id != Player.CurrentHero!.EquippedGear!.Id).Id;
        ModelCenter.Inventory.AddGoods(eGoodsType.Equip, weapon, 1);
        room.OpenEquipChangeWindow();
        Play.Seconds(0.5);
        var panel = room.equipChangeWindow;
        panel.OnClickCard(CardOf(weapon));
        Assert.True(panel.equipButton.Usable);
        server.Push([new FriendRoomBanEquip { BanEquips = [weapon] }], until: () => Match.BanEquips.Count == 1);
        Assert.Equal((true, false, false), (CardOf(weapon).IsLock, CardOf(weapon).IsSelect, panel.equipButton.Usable));
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        room.chatting.OnClickMinimizeButton();
        Play.Seconds(0.1);
        Assert.True(DialogManager.IsShowIndicator);
        server.Push([new FriendRoomKickOut { KickOutPlayerId = Me }], until: () => Match.PlayerMatchInfos.Count == 0);
        Play.Until(() => !room.IsShown);
        Play.Seconds(0.5);
        Assert.False(DialogManager.IsShowIndicator);

        void Say(string line)
        {
            server.Push([new FriendRoomChat { PlayerId = Mira, Text = line }], until: () => Match.GetLogs(64).Last?.Value.text == line);
            Play.Seconds(0.1);
        }

        MiniEquipmentCard CardOf(int id) => panel.Node.All<MiniEquipmentCard>().Single(card => card.WeaponId == id);
    }

    [Fact]
    public void OneInvitationIsAnsweredOnceWhileAnotherFriendHearsThatThePlayerIsBusy()
    {
        EnterLobby();
        Play.Until(() => ChattingServerManager.Instance.IsConnected);
        var self = new FriendGameInfo { FriendPlayerId = Me };
        Friends.AddInviteReceive(Invitation(new() { FriendPlayerId = Mira, PlayerIconInfo = new() { Nickname = MirasName } }, "111"));
        Friends.sendInviteInfos.Add(new() { friendGameInfo = self });
        Friends.AddInviteReceive(Invitation(self, "222"));
        Hear(() => Friends.sendInviteInfos.Count == 0);

        var popup = Scenes.FindOne<ReceiveInvitePopup>()!;
        Assert.Contains(Markup.Escape(MirasName), popup.message.Text);
        Play.Tap("yesButton");
        popup.OnClickNoButton();
        popup.OnClickYesButton();
        Inject.Tap(Key.Escape);
        server.Admit();
        Assert.Equal(111, server.Expect<FriendRoomEnterQ>().RoomIdx);
        Play.Until(() => !popup.IsShown);

        static FriendsModel.InviteInfo Invitation(FriendGameInfo sender, string room) =>
            new() { inviteType = eInviteType.TogetherPlay, battleCode = room, friendGameInfo = sender };
    }

    [Fact]
    public void AnArenaThatIsEnteredAgainKnowsOfNoArmourAndAFriendRoomEndsTheParty()
    {
        EnterLobby();
        Match.CreateArenaRoomConnect(isSingle: true, 0);
        EnterArena();
        var page = (ArenaWindow)Lobby.CurrentFrameWindow!;
        page.equipmentSets.OnSelect(page.equipmentSets.elements[1]);
        Assert.Equal(2, server.Expect<ArenaRoomArmorSetQ>().ArenaArmorSetId);
        server.Answer(new ArenaRoomArmorSet { PlayerId = Me, ArenaArmorSetId = 2 });
        Assert.Equal([false, true], page.equipmentSets.elements.Take(2).Select(set => set.selectObject.Active));
        server.Drop();
        Play.Tap("okButton");
        EnterArena();
        Assert.DoesNotContain(page.equipmentSets.elements, set => set.selectObject.Active);
        Play.Tap("homeButton");
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home && !DialogManager.IsShowIndicator);

        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        server.Admit();
        server.Expect<TeamRoomEnterQ>();
        server.Answer(new TeamRoomEnterA
        {
            RoomKey = server.RoomKey,
            BossPlayerId = Me,
            PlayerMatchInfos = [new() { PlayerId = Me, PlayerIconInfo = new() }, new() { PlayerId = Mira, PlayerIconInfo = new() }],
        });
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.PartyRoom && !DialogManager.IsShowIndicator);
        Play.Seconds(1.5);
        Play.Tap(Scenes.FindOne<PartyRoomWindow>()!.playerSlots[1].toolMenu.Node);
        Play.Seconds(0.3);
        Play.Tap(Scenes.FindAll<MenuButton>()[1].Node);
        Play.Seconds(0.5);
        Assert.True(DialogManager.Instance.IsShowPopup);

        // Who has gone needs no sending away.
        server.Push([new TeamRoomLeave { LeavePlayerId = Mira, BossPlayerId = Me }], until: () => !DialogManager.Instance.IsShowPopup);
        Lobby.GoFriendRoom("77");
        server.Expect<FriendRoomEnterQ>();
        Assert.Null(ModelCenter.Battle.TeamRoomEnterA);
        server.Answer(new FriendRoomEnterA { Result = Result.MatchFriendRoomNull });
        Play.Seconds(1);
        Assert.Null(Scenes.FindOne<AcceleratorTeamRoomPopup>());

        void EnterArena()
        {
            server.Admit();
            server.Expect<ArenaRoomEnterQ>();
            server.Answer(new ArenaRoomEnterA
            {
                RoomKey = server.RoomKey,
                PlayerMatchInfos = [new() { PlayerId = Me, PlayerIconInfo = new(), PlayerArenaInfo = new(), SelectHeroId = 1 }],
            });
            Play.Until(() => Lobby.CurrentPage == LobbyTarget.Arena && !DialogManager.IsShowIndicator);
            Play.Seconds(1);
        }
    }

    protected override void End()
    {
        server?.Dispose();
        base.End();
    }

    void EnterLobby()
    {
        Play.EnterLobby();
        server = new(Play.Servers.Match);
    }
}
