/*
 * Packs what the player wants from the match server into request messages and hands them to the
 * session's Send, for the queue among strangers as well as for friend, team and arena rooms. The
 * senders return nothing: outcomes arrive later in this class's Process overloads, which update
 * the manager and the battle model. Gear, hero and drone are read from the player model at the
 * moment of the call, so a request describes the hero as it is then.
 */
using Brimzel.Character;

namespace TolvanMatch;

// One sender for each request. Those that describe the hero send nothing without one.
public sealed partial class Client
{
    static PlayerModel Player => ModelCenter.Player;

    /// <summary>
    /// Null both without a current hero and with a hero who wears no gear, so the friend room
    /// senders need only one check.
    /// </summary>
    static EquipmentModel? WornGear => Player.CurrentHero?.EquippedGear;

    /// <summary>
    /// The manager fills these from its own properties and sets at most one of the two schedule
    /// ids, so a normal match sends 0 for both ids and both prices. In a challenge with 3 free
    /// plays, a play count of 2 gives a GMChallengeUseCash of 0, and a count of 3 gives the retry
    /// cost.
    /// </summary>
    public void SendRoomEnterQ(
        int battleModeId, sbyte allPlayerCount, sbyte serverZone, eBettingType bettingType, int gmChallengeScheduleId,
        int gmChallengeUseCash, int rankingTwoScheduleId, int rankingTwoUseGold) =>
        Send(new RoomEnterQ
        {
            BattleModeId = battleModeId,
            AllPlayerCount = allPlayerCount,
            ServerZone = serverZone,
            BettingType = (sbyte)bettingType,
            GMChallengeScheduleId = gmChallengeScheduleId,
            GMChallengeUseCash = gmChallengeUseCash,
            RankingTwoScheduleId = rankingTwoScheduleId,
            RankingTwoUseGold = rankingTwoUseGold,
        });

    /// <summary>
    /// The answer closes the connection through OnLeft. The manager's LeaveForGood does not wait
    /// for it and disconnects straight after sending.
    /// </summary>
    public void SendRoomLeaveQ() => Send(new RoomLeaveQ());

    public void SendCheckMatchOKQ() => Send(new CheckMatchOKQ());

    /// <summary>
    /// Returns silently without worn gear, so no answer will follow and a caller must not wait for
    /// one. The AI level is not a parameter but comes from the battle model.
    /// </summary>
    public void SendFriendRoomCreateQ(int battleModeId, sbyte serverZone, bool isTeam, bool isGearLvFix)
    {
        if (WornGear is not { } gear)
            return;

        Send(new FriendRoomCreateQ
        {
            BattleModeId = battleModeId,
            ServerZone = serverZone,
            IsTeam = isTeam,
            GearLvFix = Convert.ToByte(isGearLvFix),
            AiSelect = Room.friendRoomAI_DefaultLevel,
            GearId = gear.Id,
            GearAwakening = (byte)gear.Awakening,
        });
    }

    /// <summary>
    /// Without worn gear nothing goes out, and so FriendRoomRefused is not raised either: that
    /// signal follows only a refusal by the server.
    /// </summary>
    public void SendFriendRoomEnterQ(int roomIdx, bool isBattleEndEnter)
    {
        if (WornGear is not { } gear)
            return;

        Send(new FriendRoomEnterQ
        {
            RoomIdx = roomIdx,
            BattleEndEnter = isBattleEndEnter,
            GearId = gear.Id,
            GearAwakening = (byte)gear.Awakening,
        });
    }

    public void SendFriendRoomLeaveQ() => Send(new FriendRoomLeaveQ());

    public void SendFriendRoomKickOutQ(long kickOutPlayerId) =>
        Send(new FriendRoomKickOutQ { KickOutPlayerId = kickOutPlayerId });

    public void SendFriendRoomBattleModeQ(int battleModeId) => Send(new FriendRoomBattleModeQ { BattleModeId = battleModeId });

    public void SendFriendRoomStartQ() => Send(new FriendRoomStartQ());

    /// <summary>
    /// Answered by FriendRoomSlotChangeRes, a name that does not follow the usual pattern, so
    /// AnswerTo lists this request by hand.
    /// </summary>
    public void SendFriendRoomSlotChangeReqQ(sbyte slot) => Send(new FriendRoomSlotChangeReqQ { SlotPos = slot });

    public void SendFriendRoomAiSelectQ(byte aiSelect) => Send(new FriendRoomAiSelectQ { AiSelect = aiSelect });

    /// <summary>
    /// Tells the room of gear only, by id and awakening, whereas the team and arena versions send
    /// the full equipment and skins.
    /// </summary>
    public void SendFriendRoomChangeQ()
    {
        if (WornGear is { } gear)
            Send(new FriendRoomChangeQ { GearId = gear.Id, GearAwakening = (byte)gear.Awakening });
    }

    public void SendFriendRoomChatQ(string text) => Send(new FriendRoomChatQ { Text = text });

    public void SendFriendRoomMsgQ(string? message)
    {
        // Null and "" are dropped, but a text of blanks still goes out.
        if (!string.IsNullOrEmpty(message))
            Send(new FriendRoomMsgQ { Msg = message });
    }

    public void SendFriendRoomBanEquipQ(List<int> banEquips) => Send(new FriendRoomBanEquipQ { BanEquips = banEquips });

    public void SendFriendRoomGearLvFixQ(bool isGearLvFix) =>
        Send(new FriendRoomGearLvFixQ { GearLvFix = Convert.ToByte(isGearLvFix) });

    /// <summary>
    /// A null room code is sent as "", so the message's RoomCode is never null. The code that comes
    /// back in a successful TeamRoomEnterA is what the manager keeps.
    /// </summary>
    public void SendTeamRoomEnterQ(int battleModeId, sbyte serverZone, string? roomCode, bool needCreate, sbyte needPlayerCnt) =>
        Send(new TeamRoomEnterQ
        {
            BattleModeId = battleModeId,
            ServerZone = serverZone,
            RoomCode = roomCode ?? "",
            NeedCreate = needCreate,
            NeedPlayerCnt = needPlayerCnt,
        });

    public void SendTeamRoomLeaveQ() => Send(new TeamRoomLeaveQ());

    public void SendTeamRoomKickOutQ(long playerId) => Send(new TeamRoomKickOutQ { KickOutPlayerId = playerId });

    public void SendTeamRoomBattleModeQ() => Send(new TeamRoomBattleModeQ());

    /// <summary>
    /// Leaves the model alone: the player's own ready state changes only when TeamRoomReadyA comes
    /// back with OK.
    /// </summary>
    public void SendTeamRoomReadyQ(bool isReady) => Send(new TeamRoomReadyQ { IsReady = isReady });

    public void SendTeamRoomChangeQ()
    {
        // Only a hero is required here, not worn gear. The drone and the icon belong to the
        // player, not to the hero.
        if (Player.CurrentHero is not { } hero)
            return;

        Send(new TeamRoomChangeQ
        {
            EquipInfos = hero.GetCurrentEquipSimpleInfos(),
            SkinInfos = hero.GetCurrentSkinSimpleInfos(),
            SelDroneId = Player.SelDroneId,
            SelPIcon = Player.SelPIcon,
        });
    }

    /// <summary>
    /// Room.IsMatching stays as it is until the server's TeamRoomMatchCancel arrives and
    /// CancelMatch clears it.
    /// </summary>
    public void SendTeamRoomMatchCancelQ() => Send(new TeamRoomMatchCancelQ());

    public void SendTeamRoomChatQ(string text) => Send(new TeamRoomChatQ { Text = text });

    public void SendTeamRoomMsgQ() => Send(new TeamRoomMsgQ());

    public void SendTeamRoomPlayerStateQ(eTeamRoomState playerState) =>
        Send(new TeamRoomPlayerStateQ { PlayerState = (int)playerState });

    public void SendArenaRoomEnterQ(int battleModeId, sbyte serverZone, string? roomCode, bool needCreate) =>
        Send(new ArenaRoomEnterQ
        {
            BattleModeId = battleModeId,
            ServerZone = serverZone,
            RoomCode = roomCode ?? "",
            NeedCreate = needCreate,
        });

    public void SendArenaRoomLeaveQ() => Send(new ArenaRoomLeaveQ());

    public void SendArenaRoomKickOutQ(long playerId) => Send(new ArenaRoomKickOutQ { KickOutPlayerId = playerId });

    public void SendArenaRoomBattleModeQ() => Send(new ArenaRoomBattleModeQ());

    /// <summary>
    /// The ready state is not touched here. The model takes it over when an ArenaRoomReady arrives.
    /// </summary>
    public void SendArenaRoomReadyQ(bool isReady) => Send(new ArenaRoomReadyQ { IsReady = isReady });

    /// <summary>
    /// Its answer clears the same isChangeMyInfo flag as the team room's, since both rooms share
    /// the one battle model.
    /// </summary>
    public void SendArenaRoomChangeQ()
    {
        if (Player.CurrentHero is not { } hero)
            return;

        Send(new ArenaRoomChangeQ
        {
            EquipInfos = hero.GetCurrentEquipSimpleInfos(),
            SkinInfos = hero.GetCurrentSkinSimpleInfos(),
            SelDroneId = Player.SelDroneId,
            SelPIcon = Player.SelPIcon,
        });
    }

    public void SendArenaRoomMatchCancelQ() => Send(new ArenaRoomMatchCancelQ());

    public void SendArenaRoomChatQ() => Send(new ArenaRoomChatQ());

    public void SendArenaRoomMsgQ() => Send(new ArenaRoomMsgQ());

    public void SendArenaRoomPlayerStateQ(eArenaRoomState playerState) =>
        Send(new ArenaRoomPlayerStateQ { PlayerState = (int)playerState });

    /// <summary>
    /// The choice comes back as an ArenaRoomArmorSet message, which listeners hear through the
    /// manager's OnReceiveArenaRoomArmorSet.
    /// </summary>
    public void SendArenaRoomArmorSetQ(byte arenaArmorSetId) =>
        Send(new ArenaRoomArmorSetQ { ArenaArmorSetId = arenaArmorSetId });
}
