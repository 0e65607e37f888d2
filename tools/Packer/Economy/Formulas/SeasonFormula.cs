/*
 * Builds the season rows with their levels and the battle pass with its steps, both from the dates
 * in Calendar. AddPasses writes one schedule for each pass season and calls AddStep for each of
 * its steps. AddStep asks FreeLane, EpicLane and RoyalLane what the step pays, and these fall back
 * on Cycle between the special steps. Row ids are computed from season and step, so the numbers of
 * levels and steps are part of the ids.
 */
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The seasons with their levels, and the battle pass, whose track takes its four weeks of three battles a day.</summary>
sealed class SeasonFormula : EconomyFormula
{
    const int SeasonLevels = 10;
    const int PassSteps = 30;
    const int PassThemes = 4;

    protected override void Generate()
    {
        AddSeasons();
        AddPasses();
    }

    void AddSeasons()
    {
        // Granted once before the loop, since all levels of all seasons pay the same two groups.
        var normal = GrantTogether(Gold(300));
        var priority = GrantTogether(Gold(600), Gems(20));
        foreach (var season in Calendar.Seasons)
        {
            Add(new Season
            {
                Id = season.Number,
                SeasonNum = season.Number,
                ScheduledStartTime = season.Start,
                ScheduledEndTime = season.End,
                SeasonLevelUpCost = 50,
                ChipExchangeRate = 1,
                NameKeySeason = "season_name",
            });
            for (byte level = 1; level <= SeasonLevels; level++)
            {
                // Season 1 has the ids 1 to 10 and season 2 has 11 to 20, so another SeasonLevels
                // would renumber the levels of later seasons. The cost rises from 100 chips at
                // level 1 to 1000 at level 10.
                Add(new SeasonLevel
                {
                    Id = (short)(SeasonLevels * (season.Number - 1) + level),
                    SeasonId = season.Number,
                    Level = level,
                    RequireChipsforNextLevel = 100 * level,
                    NormalRewardGroupId = normal,
                    PriorityRewardGroupId = priority,
                });
            }
        }
    }

    void AddPasses()
    {
        foreach (var season in Calendar.PassSeasons)
        {
            // The titles repeat after four passes: season 4 shows pass_title_4 and season 5 shows
            // pass_title_1 again.
            Add(new BattleStarEventSchedule
            {
                Id = season.Number,
                ScheduledStartTime = season.Start,
                ScheduledEndTime = season.End,

                // No pause between two passes: what was not claimed comes by mail.
                ScheduledRewardTime = season.End,
                BattlePassProductId = OfferFormula.EpicPass,
                BattlePassProductId2 = OfferFormula.RoyalPass,
                NameKeyEventTitle = $"pass_title_{(season.Number - 1) % PassThemes + 1}",
                NameKeyBattlePassProduct = nameof(GameTextTag.battlepass_epic_product_name),
                ExplanationKeyBattlePassProduct = "product_pass_desc",
                ButtonResourceName = "BattlePass_Button",
                BackgroundResourceName = "BattlePass_Background",
            });
            for (byte step = 1; step <= PassSteps; step++)
                AddStep(season.Number, step);
        }
    }

    void AddStep(short season, byte step)
    {
        var isMilestone = Flag(step % 5 == 0);
        // Season 2, step 30 gets the id 230; steps must stay below 100 or they would run into the
        // next season. The condition grows faster towards the end, with the division rounding
        // down: 10 at step 1, 21 at step 2, 60 at step 5 and 660 at step 30.
        Add(new BattleStarEventReward
        {
            Id = 100 * season + step,
            BattleStarEventId = season,
            RewardStep = step,
            RewardBattleStarCondition = (short)(10 * step + 2 * step * step / 5),
            RewardIdFree = Grant(FreeLane(step)),
            RewardIdFreeEmphasis = isMilestone,
            RewardIdAd = step % 3 == 0 ? Grant(Gold(100)) : 0,
            RewardIdBattlePass = Grant(EpicLane(step)),
            RewardIdBattlePassEmphasis = isMilestone,
            SelectBattlePassInfo = isMilestone,
            RewardIdBattlePass2 = Grant(RoyalLane(step)),
            RewardIdBattlePass2Emphasis = isMilestone,
            SelectBattlePass2Info = isMilestone,
        });
    }

    /// <summary>
    /// The ring has five goods, so its last one falls on the milestones. Steps 10, 20 and 30 are
    /// caught before it, which leaves the gems to steps 5, 15 and 25.
    /// </summary>
    static Goods FreeLane(int step) => step switch
    {
        PassSteps => Box(BoxKind.Epic),
        10 or 20 => Box(BoxKind.Rare),
        _ => Cycle(step, Gold(200), Pack(Normal, 15), Battery(10), XCoins(30), Gems(20)),
    };

    /// <summary>
    /// The last step pays exactly the price of one skin, so a change of ShopFormula.SkinPrice
    /// changes this reward too.
    /// </summary>
    static Goods EpicLane(int step) => step switch
    {
        PassSteps => XCoins(ShopFormula.SkinPrice),
        10 or 20 => Tickets(TicketKind.EpicWeapon, 5),
        _ => Cycle(step, Gold(600), Pack(Rare, 10), PackCoupons(1), Paint(1), Gems(100)),
    };

    static Goods RoyalLane(int step) => step switch
    {
        PassSteps => Tickets(TicketKind.LegendWeapon, 2),
        10 or 20 => Box(BoxKind.Epic),
        _ => Cycle(step, Gold(1200), Pack(Epic, 3), WeaponModules(2), ArmorModules(2), Gems(200)),
    };

    /// <summary>
    /// Steps count from 1: with five goods, step 6 pays the first again. Step 0 would give the
    /// index -1 and throw.
    /// </summary>
    static Goods Cycle(int step, params Goods[] ring) => ring[(step - 1) % ring.Length];
}
