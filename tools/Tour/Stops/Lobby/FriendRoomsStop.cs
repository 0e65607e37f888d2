/*
 * Pictures an invitation, the ways into a friend room, a room with its chat and settings, and a
 * room of two teams. Match sends the room's requests, Companions supplies the other players, and
 * Room tells when the window has caught up. The steps share one lobby: ShootChat and ShootChoices
 * work in the room that ShootRoom opens, and ShootTeams makes another. Fill crowds the room for a
 * single picture without lasting members.
 */
using Tolvan;

namespace Tour;

/// <summary>
/// An invitation, and the friend rooms: the ways in, a full room of its leader's, its settings and weapons, and the room
/// of two teams.
/// </summary>
sealed class FriendRoomsStop : LobbyStop
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>
    /// Null while no room window is found or it shows no friend room, which is what the waits after
    /// creating a room test.
    /// </summary>
    static FriendRoomPopup? Room => Scenes.FindOne<BattleRoomWindow>()?.ShownFriendRoom;

    protected override void Visit()
    {
        ShootInvitation();
        ShootWaysIn();
        ShootRoom();
        ShootChat();
        ShootChoices();
        ShootTeams();
    }

    void ShootInvitation()
    {
        // Comes first because the invitation borrows the game info of the first friend, and the
        // list would otherwise have to hold one already.
        Companions.Accept(play);
        ModelCenter.Friends.AddInviteReceive(new()
        {
            inviteType = eInviteType.TeamPlay,
            friendGameInfo = ModelCenter.Friends.gameFriendInfoList[0].friendGameInfo,
        });
        Look("invitation");
        play.Tap("noButton");
        play.Seconds(1);
    }

    void ShootWaysIn()
    {
        var page = play.OpenModePage();
        // Brings the friendly mode to the centre before its button is tapped.
        page.centerOnChild.JumpTo(page.friendlyElement.Node);
        play.Seconds(1);
        play.Tap(page.friendlyElement.playButton.Node);
        Look("choice");

        play.Tap("enterButton");
        Look("number");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
    }

    void ShootRoom()
    {
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple, isTeam: false);
        play.Until(() => Room != null);
        Look("alone");

        play.Tap("friendsInviteButton");
        play.Seconds(1);
        play.Tap(Scenes.FindAll<InviteFriendsElement>()[0].inviteButton.Node);
        Look("invited");
        Inject.Tap(Key.Escape);
        play.Seconds(0.5);
        Companions.Invite(play, "friendsInviteButton", 2);
        // One friend invited by hand and two through Companions make four with the player.
        play.Until(() => Match.PlayerMatchInfos.Count == 4);
        Match.SendFriendRoomAiSelect(2);
        Match.SendFriendRoomBattleMode(GameConfig.BattleModeId_TogetherSinglePlay_Warp_AI);
        Match.SendFriendRoomGearLvFixQ(true);
        var weapons = EquipmentData.Instance.GetGearList().ConvertAll(weapon => weapon.Id);
        // Bans the weapon the player holds, and those at indexes 4, 13, 22 and so on, one in nine.
        Match.SendFriendRoomBanEquip([ModelCenter.Player.CurrentHero!.EquippedGear!.Id, .. weapons.Where((_, index) => index % 9 == 4)]);
        play.Seconds(3);
        Match.SendFriendRoomChat("Who took my sword?", isEmoticon: false);
        play.Seconds(0.6);
        stage.Shoot("banned");
        // The picture follows without a wait, because the guests are already out of the list and
        // the next update of the room would drop them.
        Fill(Room!, weapons);
        stage.Shoot("full");
    }

    void ShootChat()
    {
        play.Tap("handle");
        Look("chat");
        play.Tap("emojiButton");
        Look("emoticons");
        // Pressed twice, for the emoticons and for the chat beneath them.
        LobbySceneUIController.Instance.BackPress();
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
    }

    void ShootChoices()
    {
        play.Tap(nameof(TogetherPlayRoomWindow.settingButton));
        Look("settings");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        play.Tap(nameof(TogetherPlayerMatchInfo.changeEquipButton));
        Look("weapon");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        // Skips indexes 3, 8, 13 and so on, so four weapons of every five are added and the list
        // keeps some that may be missing.
        foreach (var weapon in EquipmentData.Instance.GetGearList().Where((_, index) => index % 5 != 3))
            ModelCenter.Inventory.AddGoods(eGoodsType.Equip, weapon.Id, 7);

        play.Tap(nameof(TogetherPlayerMatchInfo.changeEquipButton));
        play.Seconds(1);
        // Takes the tenth card, so at least ten must be listed.
        play.Tap(Scenes.FindOne<TogetherPlayRoomEquipChangeWindow>()!.Node.All<MiniEquipmentCard>()[9].Node);
        Look("weapons");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        Inject.Tap(Key.Escape);
        play.Seconds(1);
    }

    void ShootTeams()
    {
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherTeamPlay, isTeam: true);
        // This wait ends at once if an earlier room is still shown, so that room must be left by
        // now.
        play.Until(() => Room != null);
        Companions.Invite(play, "friendsInviteButton", 3);
        play.Until(() => Match.PlayerMatchInfos.Count == 4);
        Look("teams");
    }

    /// <summary>Shows somebody at every free position, until the next news of the room.</summary>
    static void Fill(FriendRoomPopup room, List<int> weapons)
    {
        var members = Match.PlayerMatchInfos;
        var icons = members.ConvertAll(member => member.PlayerIconInfo!.SelPIcon);
        // Positions run from 0 to 15. With members at 0 to 3, the guests take 4 to 15.
        var free = Enumerable.Range(0, 16).Where(position => !members.Exists(member => member.SlotPos == position)).ToList();
        // Position 15 becomes GrandMaster5 with id 9015 and weapons[30], so the list needs at
        // least 31 weapons when that place is free. Icons repeat those of the real members: with
        // four of them, position 6 gets icons[2].
        var crowd = free.ConvertAll(position => new PlayerMatchInfo
        {
            PlayerId = 9000 + position,
            PlayerIconInfo = new()
            {
                Nickname = position % 2 == 0 ? $"Guest{position}" : $"GrandMaster{position % 10}",
                SelPIcon = icons[position % icons.Count],
            },
            SlotPos = (sbyte)position,
            GearId = weapons[position * 2],
        });
        // The guests are in the list only while UpdateUI draws them. Removing them straight after
        // keeps later counts of the members right.
        members.AddRange(crowd);
        room.UpdateUI();
        members.RemoveAll(crowd.Contains);
    }
}
