using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>One player's outcome of one battle, as it is written into the account and into the reward message.</summary>
sealed class Booking(Battle battle, Seat seat, Contender hero, Player player)
{
    /// <summary>Of several teams, a place counts as the best rank of that many heroes.</summary>
    const int RanksPerTeamPlace = 3;

    /// <summary>What it counts to lose against a single team or hero.</summary>
    const int LosersRank = 8;

    const int CoinsOfADuel = 10;
    const int WinsToBestCoin = 3;

    readonly Tally tally = hero.Tally;
    readonly BattleReward reward = new();

    BattleRates Rates => battle.Rates;
    PlayerInfo Info => player.Info;
    AccountRecord Account => player.Account;
    bool IsTeamMode => battle.Mode.BattleVariation == (int)eBattleVariation.TeamMode;
    RoundMatch? Duel => battle.Contest as RoundMatch;

    /// <summary>The rank among twelve by which the tables are read.</summary>
    int Rank => hero.Rank == 1 ? 1
        : battle.Contest is not BattleRoyal ? LosersRank
        : battle.HasTeams ? 1 + (hero.Rank - 1) * RanksPerTeamPlace
        : hero.Rank;

    /// <returns>Null when this game has been booked before.</returns>
    public BattleReward? Book()
    {
        Account.OpenEntries.RemoveAll(entry => entry.BattleIdx == battle.Index);
        if ((Account.LastBookedBattle, Account.LastBookedGame) == (battle.Index, battle.Contest.Game))
            return null;

        (Account.LastBookedBattle, Account.LastBookedGame) = (battle.Index, battle.Contest.Game);
        Account.LastSeen = player.Now;
        reward.BattleRank = (sbyte)hero.Rank;
        reward.AllHeroCount = (sbyte)battle.Heroes.Count;
        reward.KillCount = sbyte.CreateSaturating(tally.Kills);
        reward.Credit = hero.Credit;
        reward.MvpHeroIndex = battle.Contest.Mvp?.Index ?? BattleRules.Nobody;
        reward.RoomCode = seat.Entrant.RoomCode;
        reward.EventChangeLimitDate = player.Midnight;
        reward.SeasonQuestInfoCnt = -1;
        if (battle.Contest.Mvp == hero)
            Info.MvpCnt++;

        if (!battle.IsAmongFriends)
            PayAll();

        TellBalances();
        return reward;
    }

    void PayAll()
    {
        reward.IsBattleSave = true;
        PayGold();
        PayExperience();
        if (Duel is null)
            PayEnergy();
        else
            PayCoins(Duel);

        PayStars();
        PayRankingPoints();
        CountAward();
        PayChallengePrize();
        PayBonusCard();
        PayChestPrizes();
        PayPlacePrize();
        PayHunt();
        new BattleCounters(battle, seat, hero, player, reward).Count(isSaved: !IsTeamMode);
    }

    void PayGold()
    {
        reward.GoldFromRank = Rates.RankGold[Rank - 1];
        reward.GoldFromKill = Duel is null ? tally.Kills * Rates.KillGold : 0;
        reward.GoldFromRoundWin = (Duel?.WinsOf(hero) ?? 0) * Rates.KillGold;
        reward.GoldFromCredit = hero.Credit / Rates.CreditsPerGold;
        reward.GoldFromAchieves = ByAchievement(Rates.AchievementGold);

        var earned = reward.GoldFromRank + reward.GoldFromKill + reward.GoldFromRoundWin + reward.GoldFromCredit
            + reward.GoldFromAchieves.Values.Sum();
        reward.PeriodBoostBonusGold = DrawPeriodBoosts(ePeriodBoostType.BattleGoldPlus, earned);
        reward.GoldFromBoostGold = (int)(earned * GoldBoosts().Sum(boost => boost.RateValue));
        player.UseBoosts(eBoostCategory.BattleRewordGold);

        ref var today = ref Duel is not null ? ref Account.Arena.DayGoldSingle
            : ref IsTeamMode ? ref Info.TeamBattleRewardGold
            : ref Info.BattleRewardGold;
        var limit = IsTeamMode ? battle.Factors.DailyBattleresultGoldLimitTeamMode : battle.Factors.DailyBattleresultGoldLimit;
        var gold = Math.Min(earned + reward.PeriodBoostBonusGold + reward.GoldFromBoostGold, Math.Max(limit - today, 0));
        today += gold;
        reward.GoldAll = gold;
        player.Credit(eGoodsType.FreeGold, 0, gold);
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
        reward.ExpFromRank = Rates.RankExperience[Rank - 1];
        reward.ExpFromKill = Duel is null ? tally.Kills * Rates.KillExperience : 0;
        reward.ExpFromRoundWin = (Duel?.WinsOf(hero) ?? 0) * Rates.KillExperience;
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
        var room = Math.Max(battle.Factors.DailyBattleresultEnergyLimit - Info.BattleRewardEnergy1, 0);
        var drawn = player.Stack(IsTeamMode).Draw(Math.Min(Rates.RankEnergy[Rank - 1], room), player.Now);
        if (drawn == 0)
            return;

        reward.PeriodBoostBonusEnergy1 = DrawPeriodBoosts(ePeriodBoostType.BattleEnergy1Plus, drawn);
        reward.RirerEnergyFromAbility = (int)hero.Build.Abilities[eAbilityType.BattleRewardEnergy1Plus];
        reward.RirerEnergy = Math.Min(drawn + reward.PeriodBoostBonusEnergy1 + reward.RirerEnergyFromAbility, room);
        Info.BattleRewardEnergy1 += reward.RirerEnergy;
        player.Credit(eGoodsType.Energy1, 0, reward.RirerEnergy);
    }

    /// <summary>Also keeps the duellist's record, by which every third win in a row pays the best coin.</summary>
    void PayCoins(RoundMatch duel)
    {
        var (arena, hasWon) = (Account.Arena, hero.Rank == 1);
        arena.StraightWinSingle = (short)(hasWon ? arena.StraightWinSingle + 1 : 0);
        arena.StraightLoseSingle = (short)(hasWon ? 0 : arena.StraightLoseSingle + 1);
        arena.BattleCntSingle++;
        arena.DayBattleCntSingle++;
        arena.WinCntSingle += hasWon ? 1 : 0;
        arena.DayWinCntSingle += hasWon ? 1 : 0;
        (reward.WinTeamHistorys, reward.ArenaReMatchWaitSec) = (duel.Offer, duel.SecondsToAnswer);

        if (!seat.HasGivenUp && arena.DayRewardSingle < battle.Factors.ArenaRewardLimitSingle[0])
        {
            var coin = !hasWon ? GameConstants.ARENACOIN1
                : arena.StraightWinSingle % WinsToBestCoin == 0 ? GameConstants.ARENACOIN3
                : GameConstants.ARENACOIN2;
            reward.ArenaReward = Goods.Of(eGoodsType.EventCoin, coin, CoinsOfADuel);
            player.Credit(reward.ArenaReward);
            arena.DayRewardSingle++;
        }
    }

    void PayStars()
    {
        // Where nobody is relegated, the result shows no loss of stars that the player never had.
        var stars = Rates.RankStars[Rank - 1];
        reward.AddWinPoint = player.LeagueRow.DemotionScore == 0 ? Math.Max(stars, -player.Account.League.WinPoint) : stars;
        reward.GiveupSubWinPoint = seat.HasGivenUp ? player.LeagueRow.GiveupBattleStarDeductionAmount : 0;
        Ladder.Climb(player, reward.AddWinPoint - reward.GiveupSubWinPoint);

        if (player.RunningPass() is { } pass)
        {
            reward.BattleStarEventScheduleId = pass.ScheduleId;
            pass.WinPoint += Math.Max(reward.AddWinPoint, 0);
        }
    }

    /// <summary>The season's list of awards counts every team battle, ranked or not.</summary>
    void CountAward()
    {
        if (battle.HasTeams && battle.Contest.Mvp == hero)
            player.RunningRanking()?.Info.MvpCnt += 1;
    }

    void PayRankingPoints()
    {
        var season = player.Tables.RankingTwoSchedule.GetData(seat.Entrant.RankingScheduleId);
        if (season is null || player.RunningRanking() is not { } record || record.SeasonId != season.Id)
            return;

        if (season.CountsStars())
        {
            (reward.AddRoyalRumblePoint, reward.GiveupSubRoyalRumblePoint) = (reward.AddWinPoint, reward.GiveupSubWinPoint);
        }
        else
        {
            var forTeam = hero.Rank == 1 ? season.RoyalRumblePointTeamWin : season.RoyalRumblePointTeamLose;
            reward.AddRoyalRumblePoint = battle.HasTeams ? forTeam : season.PointsByRank()[Rank - 1];
            reward.GiveupSubRoyalRumblePoint = seat.HasGivenUp ? seat.Standings.League.GiveupRoyalRumblePointDeductionAmount : 0;
        }

        var info = record.Info;
        info.Point = Math.Max(info.Point + reward.AddRoyalRumblePoint - reward.GiveupSubRoyalRumblePoint, 0);
        info.BattleCnt++;
        info.WinCnt += hero.Rank == 1 ? 1 : 0;
        info.KillCnt += tally.Kills;
        record.SetTime = player.Now;
    }

    /// <summary>The client shows the prize but never adds it, so it goes by mail.</summary>
    void PayChallengePrize()
    {
        if (player.Tables.GameModeChallengeSchedule.GetData(seat.Entrant.ChallengeScheduleId) is not { } day)
            return;

        var value = GameModeChallengeScheduleData.RankValuesOf(day)[Rank - 1];
        reward.GMChallengeReward = day.RewardType == (int)eGMChallengeModeRewardReference.Gold
            ? Goods.Of(eGoodsType.FreeGold, 0, reward.GoldAll * value)
            : player.Tables.GoodsOf(value).FirstOrDefault();

        if (reward.GMChallengeReward is { Cnt: > 0 } prize)
            player.Mail(eMailType.GMChallengeReward, [prize]);
    }

    void PayBonusCard()
    {
        (reward.BonusTpId, reward.BonusTpAmount) = tally.BonusCard;
        player.Credit(eGoodsType.Equip, reward.BonusTpId, reward.BonusTpAmount);
    }

    void PayChestPrizes()
    {
        ref var chestPrizes = ref Account.BoxBonusEvent.InGameBoxBonusLimitGetCnt;
        reward.EventInGameBoxBonus = Grant(seat.Standings.ChestEvent?.Within(tally.ChestPrizes, chestPrizes), ref chestPrizes);
    }

    void PayPlacePrize()
    {
        ref var rankPrizes = ref Account.RankEvent.RankRewardLimitGetCnt;
        var isArena = Duel is not null;
        var placeEvent = isArena ? eEventContentChangeType.PlayArena : eEventContentChangeType.RankInReward;
        var prize = player.RunningEvent(placeEvent) is { } row ? new DailyPrize(row) : null;
        if ((isArena ? hero.Rank : Rank) <= prize?.WorstRank)
            reward.EventRankReward = Grant(prize.Within(prize.Amount, rankPrizes), ref rankPrizes);
    }

    void PayHunt()
    {
        if (battle.MonsterEvent is not { } hunt || player.RunningEvent(eEventContentChangeType.EventDate) is not { } festival)
            return;

        ref var huntPrizes = ref Account.MonsterEvent.MonsterKillRewardLimitGetCnt;
        var coins = Math.Min(tally.EventMonsterKills, hunt.ReferenceValue10 - huntPrizes) * hunt.ReferenceValue8;
        var purse = Goods.Of((eGoodsType)festival.ReferenceValue1, festival.ReferenceValue2, coins);
        reward.EventMonsterKillReward = Grant(purse, ref huntPrizes);
    }

    /// <summary>These overwrite the client's, changed or not.</summary>
    void TellBalances()
    {
        var boxes = Account.Boxes;
        (reward.HeroGold, reward.HeroFreeGold, reward.MyRirerEnergy1) = (Info.Gold, Info.FreeGold, boxes.Energy1);
        (reward.RirerEnergy1StackCnt, reward.RirerEnergy1StackTime) = (boxes.Energy1StackCnt, boxes.Energy1StackTime);
        (reward.RirerEnergy1TeamStackCnt, reward.RirerEnergy1TeamStackTime) = (boxes.Energy1TeamStackCnt, boxes.Energy1TeamStackTime);
        (reward.BattleRewardGold, reward.BattleRewardGoldDate) = (Info.BattleRewardGold, Info.BattleRewardGoldDate);
        (reward.TeamBattleRewardGold, reward.BattleRewardEnergy1) = (Info.TeamBattleRewardGold, Info.BattleRewardEnergy1);
        (reward.ArenaSingleRewardGold, reward.ArenaSingleRewardItemCnt) = (Account.Arena.DayGoldSingle, Account.Arena.DayRewardSingle);
        reward.LeagueTwoInfo = Codec.Copy(Account.League);
    }

    GoodsInfo? Grant(GoodsInfo? goods, ref int gotToday)
    {
        if (goods is not { Cnt: > 0 })
            return null;

        player.Credit(goods);
        gotToday += goods.Cnt;
        return goods;
    }

    Dictionary<int, int> ByAchievement(int[] byGrade) =>
        tally.Achievements.ToDictionary(id => id, id => byGrade[player.Tables.BattleAchievement.GetData(id)!.Grade - 1]);

    int DrawPeriodBoosts(ePeriodBoostType type, int earned)
    {
        var total = 0;
        foreach (var boost in Account.PeriodBoosts.Where(boost => boost.BoostType == (byte)type))
        {
            var room = boost.LimitAmount > 0 ? boost.LimitAmount - boost.GetAmount : int.MaxValue;
            var bonus = Math.Min((int)(earned * boost.Rate) + boost.Amount, room);
            boost.GetAmount += bonus;
            total += bonus;
        }

        return total;
    }
}
