/*
 * Tests references, array lengths, sums and unique values in the tables for the house, boxes,
 * robots, ranking dates and coupons, using helpers inherited from Rules. Check is the entry point:
 * it runs the three private groups, then the ranking and coupon rules. The groups share no state,
 * so none depends on another having run.
 */
namespace Content;

/// <summary>Checks the tables that only the web server reads.</summary>
sealed class ServerRules : Rules
{
    const int Rarities = 5;
    const int WheelGrades = 4;

    protected override void Check()
    {
        CheckHouse();
        CheckBoxes();
        CheckRobots();
        Refer(Tables.RankingDates, dates => dates.Id, Tables.RankingTwoSchedule);

        RequireUnique(Tables.CouponCode, coupon => coupon.Code);
        foreach (var coupon in Tables.CouponCode.Rows)
            ReferAll(coupon, nameof(coupon.RewardIds), coupon.RewardIds, Tables.Reward);
    }

    void CheckHouse()
    {
        RequireIds(Tables.HouseRules, 1);
        Refer(Tables.HouseRules, house => house.FriendGiftRewardId, Tables.Reward);
        Refer(Tables.HouseRules, house => house.EnergyBoxId, Tables.Rirer);
        Require(Tables.HouseRules, house => house.WheelWeights, weights => weights.Length == WheelGrades, "needs one a grade");
        foreach (var house in Tables.HouseRules.Rows)
        {
            ReferAll(house, nameof(house.StartRewardIds), house.StartRewardIds, Tables.Reward);
            // The conditions are nested by slot, so they are flattened into one list of ids before
            // the lookup.
            ReferAll(house, nameof(house.DailyOfferConditions), house.DailyOfferConditions.SelectMany(slot => slot),
                Tables.ProductDailyCondition);
        }
    }

    void CheckBoxes()
    {
        Refer(Tables.BoxOdds, odds => odds.Id, Tables.Rirer);
        // The chances are shares of 1000: 600, 250, 100, 40 and 10 pass, while a sum of 999 fails.
        Require(Tables.BoxOdds, odds => odds.Chances, chances => chances.Length == Rarities && chances.Sum() == 1000,
            "needs one a rarity, 1000 in all");
        // The length is tested first, so Min never meets an empty array, on which it would throw.
        Require(Tables.BoxOdds, odds => odds.Points, points => points.Length == Rarities && points.Min() > 0,
            "needs one above 0 a rarity");
        // The reverse of the first reference above: a box needs odds too, unless it is a training
        // pack, such as those that EconomyFormula.PackOf adds without odds.
        foreach (var box in Tables.Rirer.Rows.Where(box => box.RirerType != (byte)eRirerType.TpPackage))
            Refer(box, nameof(box.Id), box.Id, Tables.BoxOdds);
    }

    void CheckRobots()
    {
        RequireUnique(Tables.Robot, robot => robot.Nickname);
        Require(Tables.Robot, robot => robot.Nickname, NicknameRules.IsWellFormed, "is no valid nickname");
        Refer(Tables.Robot, robot => robot.IconId, Tables.PlayerIcon);
        Refer(Tables.Robot, robot => robot.League, Tables.LeagueTwo);
        foreach (var robot in Tables.Robot.Rows)
            ReferAll(robot, nameof(robot.EquipmentIds), robot.EquipmentIds, Tables.Equipment);
    }
}
