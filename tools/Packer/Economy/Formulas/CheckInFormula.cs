/*
 * Builds the check-in boards and the special wheel with its weekly schedule. Gifts are written
 * down as Goods; Grant turns them into the reward ids that the rows store, while FrameOf picks the
 * frame from the same Goods, so prize and frame stay in step. A gift's position in its list
 * becomes its day number, so the order of a list is the order of the days.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>What coming back every day earns: the three kinds of check-in board, and the special wheel.</summary>
sealed class CheckInFormula : EconomyFormula
{
    const int DaysOfMonth = 30;

    protected override void Generate()
    {
        AddWeekBoard(1, Gold(500), Pack(Normal, 60), Gems(50), Pack(Rare, 30), Battery(30), PackCoupons(3), Box(BoxKind.Epic));
        AddWeekBoard(2, Gold(1000), Battery(20), Pack(Rare, 10), Gems(30), XCoins(100), PackCoupons(2), Box(BoxKind.Rare));
        AddWeekBoard(3, Gold(2000), Battery(40), Pack(Rare, 20), Gems(60), XCoins(200), PackCoupons(4), Box(BoxKind.Epic));
        AddMonths();
        AddPersonalBoard();
        AddSpecialWheel();
    }

    /// <summary>
    /// The epic box has to be tested before the arm for boxes in general, which would catch it too.
    /// Goods that are neither boxes nor FreeCash, such as gold, get the default frame.
    /// </summary>
    static eCheckInRewardState FrameOf(Goods goods) => goods switch
    {
        { Type: eGoodsType.Rirer, Id: (int)BoxKind.Epic } => eCheckInRewardState.Purple,
        { Type: eGoodsType.Rirer } => eCheckInRewardState.Yellow,
        { Type: eGoodsType.FreeCash } => eCheckInRewardState.Green,
        _ => eCheckInRewardState.Default,
    };

    /// <summary>
    /// One list feeds three groups of columns: reward ids, frames and pack points. All three keep
    /// the list's order, so the same number means the same gift in each.
    /// </summary>
    void AddWeekBoard(int id, params Goods[] days)
    {
        var board = new CheckInReward { Id = id, Available = 1, LimitDays = 14 };
        Fill(board, "DayReward{0}", Grant(days));
        Fill(board, "RewardState{0}", days.Select(FrameOf));
        Add(Fill(board, "Reward{0}Tpcount", days.Select(goods => goods.PackPoints)));
    }

    /// <summary>Only the odd months have a board, and each of them a 30th day; in the others the personal board runs.</summary>
    void AddMonths()
    {
        var days = Enumerable.Range(1, DaysOfMonth).Select(MonthlyGift).ToArray();
        foreach (var month in Calendar.Months.Where(month => month.Start.Month % 2 == 1))
        {
            // These columns repeat what MonthlyGift gives on the special days: a count for days 7,
            // 14, 22 and 29 and, despite the name, a text key for the boxes of days 15 and 30. If
            // a special day moves there, it must move here too.
            var board = new MonthlyCheckEvent
            {
                Id = month.Number,
                ScheduledStartTime = month.Start,
                Month = $"month_{month.Start.Month}",
                DayReward7Count = MonthlyGift(7).Count,
                DayReward14Count = MonthlyGift(14).Count,
                DayReward22Count = MonthlyGift(22).Count,
                DayReward29Count = MonthlyGift(29).Count,
                DayReward15Count = $"box_name_{MonthlyGift(15).Id}",
                DayReward30Count = $"box_name_{MonthlyGift(30).Id}",
            };
            Fill(board, "DayReward{0}", Grant(days));
            Add(Fill(board, "RewardState{0}", days.Select(FrameOf)));
        }
    }

    /// <summary>
    /// The special days come first, since the remainder would give them an ordinary gift: 29 % 4 is
    /// 1, which means gold. Gold grows with the day, from 100 on day 1 to 340 on day 25.
    /// </summary>
    static Goods MonthlyGift(int day) => day switch
    {
        15 => Box(BoxKind.Rare),
        30 => Box(BoxKind.Epic),
        7 or 14 => Gems(20),
        22 or 29 => Gems(40),
        _ => (day % 4) switch
        {
            1 => Gold(100 + 10 * (day - 1)),
            2 => Battery(10),
            3 => XCoins(20),
            _ => Energy(30),
        },
    };

    void AddPersonalBoard()
    {
        Goods[] days =
        [
            Gold(100), Battery(5), XCoins(20), Pack(Normal, 10), Gems(10),
            Gold(200), Battery(10), XCoins(30), Pack(Rare, 5), Gems(20),
        ];
        foreach (var (index, gift) in days.Index())
        {
            // Only the last day carries the bonus box and the others hold 0. The test uses the
            // list's length, so the box moves along when days are added.
            Add(new PersonalCheckIn
            {
                Id = index + 1,
                RewardId = Grant(gift),
                RewardState = (byte)FrameOf(gift),
                RewardTpcount = (byte)gift.PackPoints,
                BonusRewardId = index == days.Length - 1 ? Grant(Box(BoxKind.Rare)) : 0,
            });
        }
    }

    void AddSpecialWheel()
    {
        (Goods Prize, eRouletteRewardState Grade)[] days =
        [
            (Gold(500), eRouletteRewardState.Normal), (Gems(20), eRouletteRewardState.Normal),
            (Pack(Rare, 10), eRouletteRewardState.Rare),
            (XCoins(100), eRouletteRewardState.Normal), (PackCoupons(2), eRouletteRewardState.Rare),
            (Gems(50), eRouletteRewardState.Rare),
            (Pack(Epic, 5), eRouletteRewardState.Epic),
        ];
        foreach (var (index, (prize, grade)) in days.Index())
        {
            Add(new SpecialRouletteReward
            {
                Id = index + 1,
                RewardId = Grant(prize),
                ReferenceValue = OwnAmount,
                RewardState = (int)grade,
            });
        }

        foreach (var week in Calendar.Weeks)
        {
            var row = new SpecialRouletteSchedule
            {
                Id = week.Number,
                ScheduledStartTime = week.Start,
                ScheduledEndTime = week.End,
                DefaultRewardId = Grant(Gold(100)),
                RewardChangeCost = 10,
            };
            // The schedule names the prizes by the ids 1 to 7 written above, so those ids must go
            // on counting from 1 without a gap.
            Add(Fill(row, "Day{0}RouletteReward", Enumerable.Range(1, days.Length)));
        }
    }
}
