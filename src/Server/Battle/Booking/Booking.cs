using TolvanBattle;

namespace Server;

/// <summary>One player's outcome of one battle, as it is written into the account and into the reward message.</summary>
sealed class Booking(Outcome outcome)
{
    readonly Battle battle = outcome.Battle;
    readonly Contender hero = outcome.Hero;
    readonly AccountRecord account = outcome.Player.Account;
    readonly BattleReward reward = outcome.Reward;

    /// <returns>Null when this game has been booked before.</returns>
    public BattleReward? Book()
    {
        var open = account.OpenEntries.FindAll(entry => entry.BattleIdx == battle.Index);
        account.OpenEntries.RemoveAll(open.Contains);
        if ((account.LastBookedBattle, account.LastBookedGame) == (battle.Index, battle.Contest.Game))
        {
            // It was for a rematch that never came.
            open.ForEach(entry => entry.Repay(outcome.Player));
            return null;
        }

        (account.LastBookedBattle, account.LastBookedGame) = (battle.Index, battle.Contest.Game);
        account.LastSeen = outcome.Player.Now;
        if (outcome.IsMvp)
            account.Info.MvpCnt++;

        Describe();
        if (!battle.IsAmongFriends)
            Pay();

        TellBalances();
        return reward;
    }

    void Describe()
    {
        reward.BattleRank = (sbyte)outcome.ShownRank;
        reward.AllHeroCount = (sbyte)battle.Heroes.Count;
        reward.KillCount = sbyte.CreateSaturating(hero.Tally.Kills);
        reward.Credit = hero.Credit;

        // The result shows medals among friends too, where they are worth nothing.
        reward.GoldFromAchieves = hero.Tally.Achievements.ToDictionary(id => id, _ => 0);
        reward.MvpHeroIndex = battle.Contest.Mvp?.Index ?? BattleRules.Nobody;
        reward.RoomCode = outcome.Seat.Entrant.RoomCode;
        reward.EventChangeLimitDate = outcome.Player.Midnight;
        reward.SeasonQuestInfoCnt = -1;
    }

    /// <summary>Battles that are left at their start could be had by the dozen, unless they are for prizes.</summary>
    void Pay()
    {
        if (battle.Contest.IsFought || outcome.Seat.Entrant.IsForPrizes)
        {
            PayAll();
            return;
        }

        new BattleEarnings(outcome).PayCoins();
        new BattleStars(outcome).TakeFromALeaver();
    }

    /// <summary>In this order, since some prizes and counters build on the gold, the energy and the stars.</summary>
    void PayAll()
    {
        reward.IsBattleSave = true;
        new BattleEarnings(outcome).Pay();
        new BattleStars(outcome).Pay();
        new BattlePrizes(outcome).Pay();
        new BattleCounters(outcome).Count();
    }

    /// <summary>These overwrite the client's, changed or not.</summary>
    void TellBalances()
    {
        var (info, boxes, arena) = (account.Info, account.Boxes, account.Arena);
        (reward.HeroGold, reward.HeroFreeGold, reward.MyRirerEnergy1) = (info.Gold, info.FreeGold, boxes.Energy1);
        (reward.RirerEnergy1StackCnt, reward.RirerEnergy1StackTime) = (boxes.Energy1StackCnt, boxes.Energy1StackTime);
        (reward.RirerEnergy1TeamStackCnt, reward.RirerEnergy1TeamStackTime) = (boxes.Energy1TeamStackCnt, boxes.Energy1TeamStackTime);
        (reward.BattleRewardGold, reward.BattleRewardGoldDate) = (info.BattleRewardGold, info.BattleRewardGoldDate);
        (reward.TeamBattleRewardGold, reward.BattleRewardEnergy1) = (info.TeamBattleRewardGold, info.BattleRewardEnergy1);
        (reward.ArenaSingleRewardGold, reward.ArenaSingleRewardItemCnt) = (arena.DayGoldSingle, arena.DayRewardSingle);
        reward.LeagueTwoInfo = Codec.Copy(account.League);
    }
}
