using Tolvan;
using static GameTextTag;

/// <summary>The friend room of two teams: those at the even positions fight those at the odd ones.</summary>
public sealed class TogetherPlayerTeamRoomWindow : FriendRoomPopup
{
    protected override GameTextTag StartHint => corVenna_start_team;

    protected override bool IsReadyToStart => Members.Exists(IsOnOtherTeam) && !Members.TrueForAll(IsOnOtherTeam);

    public override void OnClickGameStartButton_Disable() => Popups.Toast(corvenna_error_player);

    protected override void ClearSeats() => Array.ForEach(userInfos, seat => seat.SetEmpty(isAI: false));

    protected override void Seat(PlayerMatchInfo member) =>
        Array.Find(userInfos, seat => seat.Index == member.SlotPos)?.Set(member, IsOnOtherTeam(member));

    static bool IsOnOtherTeam(PlayerMatchInfo member) => member.SlotPos % 2 != 0;
}
