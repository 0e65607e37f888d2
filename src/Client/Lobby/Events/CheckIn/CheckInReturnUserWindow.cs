/// <summary>The board of a player who comes back after a long time.</summary>
public sealed class CheckInReturnUserWindow : WeekBoard
{
    protected override CheckInModel.eType Type => CheckInModel.eType.ReturnUserCheck;

    protected override int BoardId => Info.checkInRewardId;
}
