/// <summary>The board of a new player's first seven visits.</summary>
public sealed class CheckInNewUserWindow : WeekBoard
{
    protected override CheckInModel.eType Type => CheckInModel.eType.NewUserCheck;

    protected override int BoardId => CheckInModel.NEW_USER_DATA_ID;

    protected override bool TakesOnClosing => Info.checkInRewardlimitTime > GameConfig.NowTime.Date;
}
