/*
 * Keeps who sits in one place of a friend room and offers a menu about them. A subclass gives the
 * place its number and calls SetPlayer to fill or free it, which draws the common parts and
 * rebuilds the menu. The menu reports a click by index, so its texts and the actions in choices
 * must keep the same order.
 */
namespace Client;

/// <summary>A position of a friend room: somebody with a menu about them, or a free place to move to.</summary>
public abstract class RoomSeat : Component
{
    public const long Nobody = -1;

    public Node changeTrigger = null!;
    public MenuBox menuBox = null!;
    public Label nicknameLabel = null!;
    public Node hostIcon = null!;

    List<(string Text, Action Choose)> choices = [];

    /// <summary>The position of which the match server knows it.</summary>
    public abstract sbyte Index { get; }

    public long playerId { get; private set; } = Nobody;

    protected bool IsMine => playerId == Me.PlayerId;

    protected FriendRoomPopup Room => Node.Up<FriendRoomPopup>()!;

    static PlayerModel Me => ModelCenter.Player;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    public void OnChangePositionButtonClick() => Match.SendFriendRoomSlotChangeReq(Index);

    /// <param name="player">Null for a free place.</param>
    protected void SetPlayer(Tolvan.PlayerMatchInfo? player)
    {
        playerId = player?.PlayerId ?? Nobody;
        var nickname = player?.PlayerIconInfo?.Nickname ?? "";
        nicknameLabel.Text = nickname;
        hostIcon.Active = player != null && playerId == Match.BossPlayerId;
        changeTrigger.Active = player == null;
        menuBox.Node.Active = player != null && !IsMine;

        choices = [(nameof(GameTextTag.showplayerInfo_text), () => Room.OnClickMenuUserInfo(playerId))];
        // Only the leader gets this entry, and it sits in the middle: the friend request has index
        // 2 for the leader and 1 for others.
        if (Match.BossPlayerId == Me.PlayerId)
            choices.Add((nameof(GameTextTag.playerThrow_text), () => Room.OnClickMenuKickOut(playerId, nickname)));

        choices.Add((nameof(GameTextTag.friendRequest), () => ModelCenter.Friends.AskToBeFriends(playerId)));
        menuBox.Set(choices.ConvertAll(choice => choice.Text));
    }

    /// <summary>
    /// The handler reads choices at the click, so one registration serves each list that SetPlayer
    /// puts there later.
    /// </summary>
    protected override void OnCreate() => menuBox.onClickButton = index => choices[index].Choose();
}
