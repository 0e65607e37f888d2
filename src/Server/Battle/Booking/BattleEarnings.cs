/*
 * Works out what a battle is worth to one player, writes the breakdown into the reward and credits
 * the player. Pay runs gold, experience, coins and energy in turn; a duel gets coins, other
 * battles energy. Gold and energy are held to daily limits, but the breakdown keeps the amounts
 * before that cut, so its parts can add up to more than the total. EarnedGold needs the fields
 * that PayGold fills.
 */
using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>What every battle pays by its course: gold, experience, and either energy or the arena's coins.</summary>
sealed class BattleEarnings(Outcome outcome)
{
    const int CoinsOfADuel = 10;
    const int WinsToBestCoin = 3;

    readonly Battle battle = outcome.Battle;
    readonly Contender hero = outcome.Hero;
    readonly Player player = outcome.Player;
    readonly BattleReward reward = outcome.Reward;

    BattleRates Rates => battle.Rates;

    /// <summary>A duel pays for its rounds instead.</summary>
    int PaidKills => outcome.Duel is null ? hero.Tally.Kills : 0;

    /// <summary>
    /// 0 without a duel, so the sums below need no case of their own.
    /// </summary>
    int PaidRounds => outcome.Duel?.WinsOf(hero) ?? 0;

    /// <summary>What the battle's course is worth, before boosts and whatever the day's limit leaves of it.</summary>
    public static int EarnedGold(BattleReward reward) =>
        reward.GoldFromRank + reward.GoldFromKill + reward.GoldFromRoundWin + reward.GoldFromCredit
        + reward.GoldFromAchieves!.Values.Sum();

    public void Pay()
    {
        PayGold();
        PayExperience();
        PayCoins();
        if (outcome.Duel is null)
            PayEnergy();
    }

    /// <summary>Only for a duel. Also keeps the duellist's record, by which every third win in a row pays the best coin.</summary>
    public void PayCoins()
    {
        if (outcome.Duel is not { } duel)
            return;

        var arena = player.Account.Arena;
        var wins = outcome.HasWon ? 1 : 0;
        // Streaks and counts move even when no coin follows, so they come before the check for
        // giving up and for the day's limit.
        arena.StraightWinSingle = (short)(outcome.HasWon ? arena.StraightWinSingle + 1 : 0);
        arena.StraightLoseSingle = (short)(outcome.HasWon ? 0 : arena.StraightLoseSingle + 1);
        arena.BattleCntSingle++;
        arena.DayBattleCntSingle++;
        arena.WinCntSingle += wins;
        arena.DayWinCntSingle += wins;
        (reward.WinTeamHistorys, reward.ArenaReMatchWaitSec) = (duel.Offer, duel.SecondsToAnswer);
        if (outcome.Seat.HasGivenUp || arena.DayRewardSingle >= battle.Factors.ArenaRewardLimitSingle[0])
            return;

        // The streak already includes this battle: after two wins a third makes it 3, and 3 % 3 is
        // 0, which pays ARENACOIN3; a fourth pays ARENACOIN2. A loss has to be caught first, since
        // its streak of 0 would pass the same test.
        var coin = !outcome.HasWon ? GameConstants.ARENACOIN1
            : arena.StraightWinSingle % WinsToBestCoin == 0 ? GameConstants.ARENACOIN3
            : GameConstants.ARENACOIN2;
        reward.ArenaReward = Goods.Of(eGoodsType.EventCoin, coin, CoinsOfADuel);
        player.Credit(reward.ArenaReward);
        arena.DayRewardSingle++;
    }

    void PayGold()
    {
        reward.GoldFromRank = Rates.RankGold[outcome.Rank - 1];
        reward.GoldFromKill = PaidKills * Rates.KillGold;
        reward.GoldFromRoundWin = PaidRounds * Rates.KillGold;
        // A whole division, which drops credits short of a full piece of gold.
        reward.GoldFromCredit = hero.Credit / Rates.CreditsPerGold;
        reward.GoldFromAchieves = ByAchievement(Rates.AchievementGold);

        var earned = EarnedGold(reward);
        // Both bonuses are reckoned from the earned gold, not from each other: 200 earned with a
        // rate of 0.5 in both gives 100 and 100, so 400 in all.
        reward.PeriodBoostBonusGold = DrawPeriodBoosts(ePeriodBoostType.BattleGoldPlus, earned);
        reward.GoldFromBoostGold = (int)(earned * GoldBoosts().Sum(boost => boost.RateValue));

        var gold = WithinTheDay(earned + reward.PeriodBoostBonusGold + reward.GoldFromBoostGold);
        // A battle that the day's limit leaves without gold uses up no boosts.
        if (gold > 0)
            player.UseBoosts(eBoostCategory.BattleRewordGold);

        reward.GoldAll = gold;
        player.Credit(eGoodsType.FreeGold, 0, gold);
    }

    /// <summary>Counts the gold, as far as the day's limit for such battles allows it.</summary>
    int WithinTheDay(int gold)
    {
        // A ref, so that the addition below writes straight into the account. Duels, the team mode
        // and other battles fill separate counters.
        ref var today = ref outcome.Duel is not null ? ref player.Account.Arena.DayGoldSingle
            : ref outcome.IsTeamMode ? ref player.Info.TeamBattleRewardGold
            : ref player.Info.BattleRewardGold;
        var limit = outcome.IsTeamMode
            ? battle.Factors.DailyBattleresultGoldLimitTeamMode
            : battle.Factors.DailyBattleresultGoldLimit;

        // With a limit of 500 and 480 already paid, 50 gold becomes 20. Max keeps the remainder
        // from turning negative, which would take gold back, when the counter stands above the
        // limit.
        var paid = Math.Min(gold, Math.Max(limit - today, 0));
        today += paid;
        return paid;
    }

    /// <summary>The weekend's boosts raise the gold of its ordinary battles.</summary>
    IEnumerable<Boost> GoldBoosts()
    {
        var boosts = player.BoostsOf(eBoostCategory.BattleRewordGold);
        return GameConstants.IsWeekend(player.Now)
            ? [.. boosts, .. player.BoostsOf(eBoostCategory.WBZMaxReward), .. player.BoostsOf(eBoostCategory.WBZInsurance)]
            : boosts;
    }

    void PayExperience()
    {
        reward.ExpFromRank = Rates.RankExperience[outcome.Rank - 1];
        reward.ExpFromKill = PaidKills * Rates.KillExperience;
        reward.ExpFromRoundWin = PaidRounds * Rates.KillExperience;
        reward.ExpFromCredit = hero.Credit / Rates.CreditsPerExperience;
        reward.ExpFromAchieves = ByAchievement(Rates.AchievementExperience);
        reward.ExpFromAbility = (int)hero.Build.Abilities[eAbilityType.BattleRewardExpe1Plus];
        reward.ExpAll = reward.ExpFromRank + reward.ExpFromKill + reward.ExpFromRoundWin + reward.ExpFromCredit
            + reward.ExpFromAbility + reward.ExpFromAchieves.Values.Sum();
        player.Credit(eGoodsType.UserLevelEXP, 0, reward.ExpAll);
    }

    /// <summary>The bonuses come on top of what the stack gives, and only when it gives something.</summary>
    void PayEnergy()
    {
        var room = Math.Max(battle.Factors.DailyBattleresultEnergyLimit - player.Info.BattleRewardEnergy1, 0);
        var drawn = player.Stack(outcome.IsTeamMode).Draw(Math.Min(Rates.RankEnergy[outcome.Rank - 1], room), player.Now);
        if (drawn == 0)
            return;

        reward.PeriodBoostBonusEnergy1 = DrawPeriodBoosts(ePeriodBoostType.BattleEnergy1Plus, drawn);
        reward.RirerEnergyFromAbility = (int)hero.Build.Abilities[eAbilityType.BattleRewardEnergy1Plus];
        // The bonuses have to fit into the same room as the draw: with 10 left, 8 drawn and
        // bonuses of 5, 10 is paid.
        reward.RirerEnergy = Math.Min(drawn + reward.PeriodBoostBonusEnergy1 + reward.RirerEnergyFromAbility, room);
        player.Info.BattleRewardEnergy1 += reward.RirerEnergy;
        player.Credit(eGoodsType.Energy1, 0, reward.RirerEnergy);
    }

    /// <summary>
    /// Grades count from 1, the table from 0. ToDictionary throws on a repeated id, so the tally
    /// has to hold an achievement once at most.
    /// </summary>
    Dictionary<int, int> ByAchievement(int[] byGrade) => hero.Tally.Achievements
        .ToDictionary(id => id, id => byGrade[player.Tables.BattleAchievement.GetData(id)!.Grade - 1]);

    int DrawPeriodBoosts(ePeriodBoostType type, int earned)
    {
        var total = 0;
        foreach (var boost in player.Account.PeriodBoosts.Where(boost => boost.BoostType == (byte)type))
        {
            // Without a positive LimitAmount the boost has no cap. With a limit of 100 and 90
            // already given, 200 earned at a rate of 0.5 plus an Amount of 5 makes 105, of which
            // 10 is given.
            var room = boost.LimitAmount > 0 ? boost.LimitAmount - boost.GetAmount : int.MaxValue;
            var bonus = Math.Min((int)(earned * boost.Rate) + boost.Amount, room);
            boost.GetAmount += bonus;
            total += bonus;
        }

        return total;
    }
}
