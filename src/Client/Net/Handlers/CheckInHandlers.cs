using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Keeps the month's board.</summary>
public sealed class HandlerMonthlyCheckEventInfo : ProtocolHandler<MonthlyCheckEventInfoRes>
{
    protected override void Apply(MonthlyCheckEventInfoRes answer, Protocol? request) =>
        CheckIn.SetMonthlyCheckEventInfo(answer.MonthlyCheckEventInfo);
}

/// <summary>Marks a day of the month's board; its reward comes by mail.</summary>
public sealed class HandlerMonthlyCheckEventReward : ProtocolHandler<MonthlyCheckEventRewardRes>
{
    protected override void Apply(MonthlyCheckEventRewardRes answer, Protocol? request)
    {
        if (CheckIn.MonthlyCheckEventInfo is { } board)
            (board.DayCnt, board.RecvDate) = (answer.DayCnt, GameConfig.NowTime);

        RefreshMail();
    }
}

/// <summary>Marks a day of the seven-day board; its reward comes by mail.</summary>
public sealed class HandlerCheckInReward : ProtocolHandler<CheckInRewardRes>
{
    protected override void Apply(CheckInRewardRes answer, Protocol? request)
    {
        CheckIn.SetCheckInInfo(answer.CheckInRewardId, answer.CheckInRewardedDate, answer.CheckInRewardDay);
        RefreshMail();
    }
}

/// <summary>Marks a day of the personal board; its reward comes by mail.</summary>
public sealed class HandlerPersonalCheckInReward : ProtocolHandler<PersonalCheckInRewardRes>
{
    protected override void Apply(PersonalCheckInRewardRes answer, Protocol? request)
    {
        Player.PlayerAddInfo?.PersonalCheckInRewardedDate = answer.PersonalCheckInRewardedDate;
        Player.PlayerAddInfo?.PersonalCheckInRewardedId = answer.PersonalCheckInRewardedId;
        RefreshMail();
    }
}

/// <summary>Keeps the spins taken and the days attended.</summary>
public sealed class HandlerRouletteInfo : ProtocolHandler<RouletteInfoRes>
{
    protected override void Apply(RouletteInfoRes answer, Protocol? request) =>
        CheckIn.SetRouletteInfo(answer.RouletteInfo, notify: true);
}

/// <summary>Counts a spin of the daily wheel; its prize comes by mail.</summary>
public sealed class HandlerRouletteDayGet : ProtocolHandler<RouletteDayGetRes>
{
    protected override void Apply(RouletteDayGetRes answer, Protocol? request)
    {
        CheckIn.SetRouletteInfo(answer.RouletteInfo, notify: false);
        RefreshMail();
    }
}

/// <summary>Counts the spin of the special wheel; its prize comes by mail.</summary>
public sealed class HandlerRouletteSpecialGet : ProtocolHandler<RouletteSpecialGetRes>
{
    protected override void Apply(RouletteSpecialGetRes answer, Protocol? request)
    {
        CheckIn.SetRouletteInfo(answer.RouletteInfo, notify: false);
        RefreshMail();
    }
}

/// <summary>Pays for the days of the week that were missed.</summary>
public sealed class HandlerRouletteSpecialAttendAll : ProtocolHandler<RouletteSpecialAttendAllRes>
{
    protected override void Apply(RouletteSpecialAttendAllRes answer, Protocol? request)
    {
        CheckIn.SetRouletteInfo(answer.RouletteInfo, notify: false);
        Inventory.UseCash(answer.UseCash);
    }
}
