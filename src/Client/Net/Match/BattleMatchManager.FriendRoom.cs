/*
 * Leads into a friend room, keeps its state and passes its news on. The connect methods store what
 * is wanted and ask for a server; the first request then goes out from SendFirstRequest after the
 * sign-in, or at once if the connection can already send. The Send methods only ask, and are
 * dropped without a connection. The Receive methods bring the boss, members, banned equipment and
 * gear rule up to date before they raise their signal, so listeners find the new state. Chat lines
 * need the member in the list, which fixes the order of several steps.
 */
using Tolvan;
using TolvanMatch;
using static GameTextTag;

// The private room in which friends meet for a battle. Its state outlasts the connection, until the next room.
public sealed partial class BattleMatchManager
{
    /// <summary>Asked for in place of a number that cannot be read, so that the server reports an unknown room.</summary>
    const int NoSuchRoom = 99999;

    /// <summary>
    /// Kept after the first request, because SendFirstRequest enters this room again after a drop.
    /// </summary>
    public int FindTogetherPlayRoomIdx { get; set; }
    /// <summary>
    /// Counts for the first sign-in only: SendFirstRequest sends false in its place once the
    /// connection has been accepted before.
    /// </summary>
    public bool IsBattleEndEnterTogetherTeamPlay { get; private set; }
    public long BossPlayerId { get; private set; }
    /// <summary>
    /// Holds the player too. The list is refilled and never replaced, so whoever keeps a reference
    /// sees the changes.
    /// </summary>
    public List<PlayerMatchInfo> PlayerMatchInfos { get; } = [];
    public List<int> BanEquips { get; } = [];
    public bool IsGearLvFix { get; private set; }

    public Signal<FriendRoomCreateA> OnReceiveFriendRoomCreateA { get; } = new();
    public Signal<FriendRoomEnterA> OnReceiveFriendRoomEnterA { get; } = new();

    /// <summary>A room could not be entered; the player is about to be told why.</summary>
    public Signal FriendRoomRefused { get; } = new();

    public Signal<FriendRoomEnter> OnReceiveFriendRoomEnter { get; } = new();
    public Signal<FriendRoomLeave> OnReceiveFriendRoomLeave { get; } = new();
    public Signal<FriendRoomKickOut> OnReceiveFriendRoomKickOut { get; } = new();
    /// <summary>
    /// Raised for a refused change as well, so listeners must look at IsChange.
    /// </summary>
    public Signal<FriendRoomSlotChangeRes> OnReceiveFriendRoomSlotChangeRes { get; } = new();
    public Signal<FriendRoomChange> OnReceiveFriendRoomChange { get; } = new();
    public Signal<FriendRoomMsg> OnReceiveFriendRoomMsg { get; } = new();
    public Signal<FriendRoomBanEquip> OnReceiveFriendRoomBanEquip { get; } = new();
    public Signal<FriendRoomBattleMode> OnReceiveFriendRoomBattleMode { get; } = new();
    public Signal<FriendRoomAiSelect> OnReceiveFriendRoomAiSelect { get; } = new();
    public Signal<FriendRoomGearLvFix> OnReceiveFriendRoomGearLvFix { get; } = new();

    public void CreateTogetherPlayRoomConnect(int battleModeId, bool isTeam)
    {
        Prepare(battleModeId, 0);
        AskForServer(isTeam ? eConnectType.CreateTogetherTeamPlayRoom : eConnectType.CreateTogetherSinglePlayRoom);
    }

    /// <summary>
    /// "123" asks for room 123, while null, "" or "12a" ask for NoSuchRoom.
    /// </summary>
    public void EnterTogetherPlayRoomConnect(string? roomIdxStr, bool isBattleEndEnter) =>
        EnterTogetherPlayRoomConnect(int.TryParse(roomIdxStr, out var roomIdx) ? roomIdx : NoSuchRoom, isBattleEndEnter);

    public void EnterTogetherPlayRoomConnect(int roomIdx, bool isBattleEndEnter)
    {
        Prepare(0, 0);
        (FindTogetherPlayRoomIdx, IsBattleEndEnterTogetherTeamPlay) = (roomIdx, isBattleEndEnter);
        if (!CheckTcpSendableState())
        {
            // The request to enter follows after the sign-in and reads the two properties set
            // above, so they must be stored by now.
            AskForServer(eConnectType.EnterTogetherPlayRoom);
            return;
        }

        // Without the purpose, a drop would end in no room.
        ConnectType = eConnectType.EnterTogetherPlayRoom;
        // The sign-in is already over, so SendFirstRequest will not run by itself and the request
        // goes out here.
        SendFriendRoomEnter(roomIdx, isBattleEndEnter);
    }

    public void SendFriendRoomCreate(bool isTeam, bool isGearLvFix) =>
        Line?.SendFriendRoomCreateQ(BattleModeId, ServerZone, isTeam, isGearLvFix);

    public void SendFriendRoomEnter(int roomIdx, bool isBattleEndEnter) => Line?.SendFriendRoomEnterQ(roomIdx, isBattleEndEnter);

    public void SendFriendRoomLeave()
    {
        if (Line is not { } line)
            return;

        // Has to go out before the connection is closed. The server's answer is not awaited.
        line.SendFriendRoomLeaveQ();
        ForceDisconnect();
    }

    public void SendFriendRoomKickOut(long kickOutPlayerId)
    {
        // An id that is not among the members known here is not sent at all.
        if (FindMember(kickOutPlayerId) != null)
            Line?.SendFriendRoomKickOutQ(kickOutPlayerId);
    }

    public void SendFriendRoomChange() => Line?.SendFriendRoomChangeQ();

    public void SendFriendRoomMsg(string? msg) => Line?.SendFriendRoomMsgQ(msg);

    public void SendFriendRoomBattleMode(int battleModeId) => Line?.SendFriendRoomBattleModeQ(battleModeId);

    public void SendFriendRoomAiSelect(byte aiSelect) => Line?.SendFriendRoomAiSelectQ(aiSelect);

    public void SendFriendRoomStart() => Line?.SendFriendRoomStartQ();

    public void SendFriendRoomSlotChangeReq(sbyte slot) => Line?.SendFriendRoomSlotChangeReqQ(slot);

    public void SendFriendRoomBanEquip(List<int> banEquips) => Line?.SendFriendRoomBanEquipQ(banEquips);

    public void SendFriendRoomGearLvFixQ(bool isGearLvFix) => Line?.SendFriendRoomGearLvFixQ(isGearLvFix);

    /// <summary>
    /// The player's own entry, made from the local model. GearId is 0 without a hero or without
    /// equipped gear.
    /// </summary>
    public PlayerMatchInfo GetMyMatchInfo() => new()
    {
        PlayerId = Player.PlayerId,
        GearId = Player.CurrentHero?.EquippedGear?.Id ?? 0,
        PlayerIconInfo = Player.MakeBadge(),
    };

    public void ReceiveFriendRoomCreateA(FriendRoomCreateA message)
    {
        // Whoever opens a room is its boss and its only member, so the list is made here and not
        // taken from the message.
        TakeSeat(Player.PlayerId, [GetMyMatchInfo()], message.BanEquips, message.GearLvFix);
        OnReceiveFriendRoomCreateA.Raise(message);
    }

    public void ReceiveFriendRoomEnterA(FriendRoomEnterA message)
    {
        TakeSeat(message.BossPlayerId, message.PlayerMatchInfos, message.BanEquips, message.GearLvFix);
        OnReceiveFriendRoomEnterA.Raise(message);
    }

    public void ReceiveFriendRoomEnter(FriendRoomEnter message)
    {
        // Added before the announcement, which looks up the nickname in the list and would
        // otherwise log nothing.
        PlayerMatchInfos.Add(message.PlayerMatchInfo);
        Announce(chat_party_enter, message.PlayerMatchInfo.PlayerId);
        OnReceiveFriendRoomEnter.Raise(message);
    }

    public void ReceiveFriendRoomLeave(FriendRoomLeave message)
    {
        // An id above 0 names the boss from now on; 0 leaves the boss as it was.
        if (message.BossPlayerId > 0)
            BossPlayerId = message.BossPlayerId;

        // Must precede the removal, since the nickname is read from the member's entry.
        Announce(chat_party_exit, message.LeavePlayerId);
        RemoveMember(message.LeavePlayerId);
        OnReceiveFriendRoomLeave.Raise(message);
    }

    public void ReceiveFriendRoomKickOut(FriendRoomKickOut message)
    {
        // The player who is thrown out gets a toast instead of a chat line, and RemoveMember then
        // empties the whole list.
        if (message.KickOutPlayerId == Player.PlayerId)
            Popups.Toast(kinmerle_throw2);
        else
            Announce(chat_party_throw, message.KickOutPlayerId);

        RemoveMember(message.KickOutPlayerId);
        OnReceiveFriendRoomKickOut.Raise(message);
    }

    public void ReceiveFriendRoomSlotChangeRes(FriendRoomSlotChangeRes message)
    {
        // Slots are written only when the change was granted and slots came with it. Ids that
        // match no member are passed over.
        if (message is { IsChange: true, PlayerIDSlots: { } slots })
        {
            foreach (var (playerId, slot) in slots)
                FindMember(playerId)?.SlotPos = slot;
        }

        OnReceiveFriendRoomSlotChangeRes.Raise(message);
    }

    public void ReceiveFriendRoomChange(FriendRoomChange message)
    {
        // A change for somebody not in the list is not stored, but the signal below is still
        // raised.
        if (FindMember(message.PlayerId) is { } member)
            (member.GearId, member.GearAwakening) = (message.GearId, message.GearAwakening);

        OnReceiveFriendRoomChange.Raise(message);
    }

    public void ReceiveFriendRoomMsg(FriendRoomMsg message) => OnReceiveFriendRoomMsg.Raise(message);

    public void ReceiveFriendRoomBanEquip(FriendRoomBanEquip message)
    {
        // The message carries the full list, not a difference; null means that nothing is banned.
        Refill(BanEquips, message.BanEquips);
        OnReceiveFriendRoomBanEquip.Raise(message);
    }

    public void ReceiveFriendRoomGearLvFix(FriendRoomGearLvFix message)
    {
        IsGearLvFix = message.GearLvFix != 0;
        OnReceiveFriendRoomGearLvFix.Raise(message);
    }

    /// <summary>
    /// Keeps the list object and swaps its contents; null leaves it empty. The items must not be
    /// the same list, as it is cleared before they are read.
    /// </summary>
    static void Refill<T>(List<T> list, List<T>? items)
    {
        list.Clear();
        list.AddRange(items ?? []);
    }

    PlayerMatchInfo? FindMember(long playerId) => PlayerMatchInfos.Find(member => member.PlayerId == playerId);

    /// <summary>
    /// Starts the state of a room afresh, for its creator as for a guest. The members go in before
    /// the announcement, which finds the player among them; if the player is missing there, no line
    /// is logged.
    /// </summary>
    void TakeSeat(long bossPlayerId, List<PlayerMatchInfo>? members, List<int>? banEquips, byte gearLvFix)
    {
        (BossPlayerId, IsGearLvFix) = (bossPlayerId, gearLvFix != 0);
        Refill(PlayerMatchInfos, members);
        Refill(BanEquips, banEquips);
        Announce(chat_party_enter, Player.PlayerId);
    }

    /// <summary>When the player goes, so does everybody.</summary>
    void RemoveMember(long playerId) =>
        PlayerMatchInfos.RemoveAll(member => member.PlayerId == playerId || playerId == Player.PlayerId);

    /// <summary>
    /// Logs a system line with the member's nickname filled in. Without an entry or its
    /// PlayerIconInfo nothing is logged, so call it while the member is in the list.
    /// </summary>
    void Announce(GameTextTag news, long playerId)
    {
        if (FindMember(playerId)?.PlayerIconInfo is { } member)
            ReceiveLog(cChatMessageType.TOGETHER_SYSTEM, GameTextManager.GetText(news, member.Nickname ?? ""), playerId);
    }
}
