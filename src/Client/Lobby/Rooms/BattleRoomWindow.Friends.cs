/*
 * Opens the friend room windows and joins them to the match server's messages.
 * OpenTogetherRoomWindow offers the choice, OnSelected asks the server for a room or opens the
 * entry popup, and the answers registered in ListenToFriendRooms open the window that RoomFor
 * picks. Windows come from Popup, which reuses the one under this page or spawns it inactive.
 */
using TolvanMatch;
using eSelectType = TogetherPlaySelectWindow.eSelectType;

// The friend rooms and the ways into them. They lie over this page, which hears of them only while it is shown.
public sealed partial class BattleRoomWindow
{
    /// <summary>The friend room in which the player sits.</summary>
    public FriendRoomPopup? ShownFriendRoom => Node.All<FriendRoomPopup>().FirstOrDefault(room => room.Node.Active);

    public void OpenTeamPlayEnterRoomPopup() => Popup<TeamPlayEnterRoomPopup>().Open(null, this);

    public void OpenTogetherPlayEnterRoomPopup() => Popup<TogetherPlayEnterRoomPopup>().Open(null, this);

    /// <summary>
    /// Mode and AI changes go to the TogetherPlayRoomWindow, never to the team room.
    /// </summary>
    public void OnChangeFriendRoomBattleMode(FriendRoomBattleMode message) =>
        Popup<TogetherPlayRoomWindow>().ChangeFriendRoomBattleMode(message.BattleModeId);

    public void OnChangeFriendRoomAiSelect(FriendRoomAiSelect message) =>
        Popup<TogetherPlayRoomWindow>().ChangeFriendRoomBattleAiSelect(message.AiSelect);

    void ListenToFriendRooms()
    {
        // Creating and entering differ only in how the window is filled; the server's IsTeam
        // decides which window it is.
        Listen(Match.OnReceiveFriendRoomCreateA, room => Open(RoomFor(room.IsTeam), window => window.CraeteRoom(room)));
        Listen(Match.OnReceiveFriendRoomEnterA, room => Open(RoomFor(room.IsTeam), window => window.EnterRoom(room)));
        // After a refusal the entry popup opens again for another try.
        Listen(Match.FriendRoomRefused, OpenTogetherPlayEnterRoomPopup);
        Listen(Match.OnReceiveFriendRoomBattleMode, OnChangeFriendRoomBattleMode);
        Listen(Match.OnReceiveFriendRoomAiSelect, OnChangeFriendRoomAiSelect);
    }

    void OpenTogetherRoomWindow()
    {
        var choice = Popup<TogetherPlaySelectWindow>();
        // The callback is set before opening, so that it is in place for the first tap.
        choice.Set(OnSelected);
        choice.Open(null, this);
    }

    void OnSelected(eSelectType choice)
    {
        // Whatever is neither of the two tested choices creates a room for single play.
        if (choice == eSelectType.EnterRoom)
            OpenTogetherPlayEnterRoomPopup();
        else if (choice == eSelectType.CreateTeamRoom)
            Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherTeamPlay, isTeam: true);
        else
            Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple, isTeam: false);
    }

    FriendRoomPopup RoomFor(bool isTeam) => isTeam ? Popup<TogetherPlayerTeamRoomWindow>() : Popup<TogetherPlayRoomWindow>();

    void Open(FriendRoomPopup window, Action<FriendRoomPopup> fill)
    {
        // The window is filled before it opens, so it has its room data from the start.
        fill(window);
        window.Open(null, this);
    }

    /// <summary>A popup of this page, which is made at its first use.</summary>
    T Popup<T>() where T : PopupWindow =>
        Node.All<T>().FirstOrDefault() ?? Prefab.Find(typeof(T).Name)!.Spawn(Node, active: false).Get<T>()!;
}
