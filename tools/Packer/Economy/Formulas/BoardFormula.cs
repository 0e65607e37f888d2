/*
 * Generates the rows of both festival games: prizes first, then one schedule for each game and
 * festival. All festivals share the same prizes through the one Board id, so changing a prize
 * changes it for every run. Grant, inherited from EconomyFormula, turns goods into reward ids and
 * adds a reward row only when the goods are first named. The schedules take their sizes from the
 * same constants and arrays as the prize rows, which keeps the two in step.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The two board games of a festival: twenty cards to turn, and a ring of twenty squares.</summary>
sealed class BoardFormula : EconomyFormula
{
    const int Board = 1;
    const int Cards = 20;
    const int Squares = 20;
    const int DieFaces = 6;

    /// <summary>
    /// The position decides the board on which a prize lies, from 1 on. The length is also the
    /// schedule's RoundCount, so another entry adds both a board and a round.
    /// </summary>
    static readonly Goods[] BestPrizes =
    [
        Box(BoxKind.Rare), Pack(Epic, 5), One(eGoodsType.Skin, FestivalSkins.OfCardBoard),
        Box(BoxKind.Epic), Tickets(TicketKind.EpicWeapon, 5),
    ];

    /// <summary>What so many laps in a row pay; the last range pays for every further lap too.</summary>
    static readonly (int Laps, Goods First, Goods? Second)[] LapRanges =
    [
        (2, Gold(500), null), (3, Pack(Rare, 10), Gold(500)), (4, Gems(30), XCoins(50)), (5, Box(BoxKind.Rare), null),
        (6, Pack(Epic, 2), null),
    ];

    protected override void Generate()
    {
        foreach (var (index, best) in BestPrizes.Index())
            AddCards(index + 1, best);

        AddRing();
        foreach (var festival in Calendar.Festivals)
            AddRuns(festival);
    }

    /// <summary>
    /// The counts must add up to Cards, which the schedule gives as its BlockCount: 1 + 2 + 3 + 4 +
    /// 4 + 6 = 20. Coins and gold grow with the board, from 15 and 75 on the first to 35 and 175 on
    /// the fifth.
    /// </summary>
    void AddCards(int board, Goods best)
    {
        (Goods Prize, int Count)[] prizes =
        [
            (best, 1), (Gems(10), 2), (Pack(Normal, 10), 3),
            (XCoins(10 + 5 * board), 4), (Battery(3), 4), (Gold(50 + 25 * board), 6),
        ];
        foreach (var (prize, count) in prizes)
        {
            Add(new GachaBoardReward
            {
                Id = NextId<GachaBoardReward>(),
                GroupId = Board,
                BoardIndex = board,
                RewardId = Grant(prize),
                InBoardCount = count,
                BestPrize = Flag(prize == best),
            });
        }
    }

    void AddRing()
    {
        // PrizeOn sets the corners 1, 6, 11 and 16 apart, five squares from each other. The
        // remainder by 4 spreads the other sixteen squares evenly, so that gold, coins, batteries
        // and normal packs get four each.
        for (var square = 1; square <= Squares; square++)
            Add(new MarbleBoardBlock { Id = square, BoardIndex = Board, BlockNumber = square, RewardId = Grant(PrizeOn(square)) });

        // Repeats each range once for each of its laps: laps 1 and 2 pay the first range, 3 to 5
        // the second, 6 to 9 the third, 10 to 14 the fourth and 15 to 20 the last.
        foreach (var (first, second) in LapRanges.SelectMany(range => Enumerable.Repeat((range.First, range.Second), range.Laps)))
        {
            // The next id is the row count plus one, so it equals the lap only while no other code
            // adds rows to this table.
            var lap = NextId<MarbleCycleReward>();
            Add(new MarbleCycleReward
            {
                Id = lap,
                BoardIndex = Board,
                CycleNumber = lap,
                RewardId1 = Grant(first),
                RewardId2 = second is { } extra ? Grant(extra) : 0,
            });
        }

        for (var face = 1; face <= DieFaces; face++)
            Add(new MarbleDice { Id = face, BoardIndex = Board, MoveCount = face, GetLimitCount = 1 });
    }

    /// <summary>The corners of the ring hold the better prizes.</summary>
    static Goods PrizeOn(int square) => square switch
    {
        1 => Dice(1),
        6 => Gems(10),
        11 => Pack(Rare, 10),
        16 => PackCoupons(1),
        _ => (square % 4) switch
        {
            0 => Gold(100),
            1 => XCoins(10),
            2 => Battery(3),
            _ => Pack(Normal, 5),
        },
    };

    /// <summary>
    /// One token or die is made here only to read its type and id; the price stands in TryCost and
    /// PaymentCost. A period ends when the next starts, so the runs follow each other without a
    /// gap.
    /// </summary>
    void AddRuns(Period festival)
    {
        Add(new GachaBoardSchedule
        {
            Id = festival.Number,
            GroupId = Board,
            PaymentType = (int)CardTokens(1).Type,
            CoinId = CardTokens(1).Id,
            RoundCount = BestPrizes.Length,
            BlockCount = Cards,
            TryCost = 10,
            GachaLimitCount = Cards,
            ScheduleStartTime = festival.Start,
            ScheduleEndTime = festival.End,
            RewardMailTitle = nameof(GameTextTag.mail_event_title),
            RewardMailTxt = nameof(GameTextTag.mail_event_content),
        });
        // RoundCount is 2 + 3 + 4 + 5 + 6 = 20 laps. That it equals the number of squares is
        // chance, and either can change alone.
        Add(new MarbleSchedule
        {
            Id = festival.Number,
            BoardIndex = Board,
            PaymentType = (int)Dice(1).Type,
            PaymentCoinId = Dice(1).Id,
            PaymentCost = 1,
            RoundCount = LapRanges.Sum(range => range.Laps),
            BlockCount = Squares,
            ScheduleStartTime = festival.Start,
            ScheduleEndTime = festival.End,
            RewardMailTitle = nameof(GameTextTag.mail_event_title),
            RewardMailTxt = nameof(GameTextTag.mail_event_content),
        });
    }
}
