/*
 * Pays the extra prizes of a battle one after another and notes them in the reward. The
 * challenge's prize goes out by mail, the others are credited at once. PayChallenge reads the gold
 * figures in the reward, so BattleEarnings has to pay first. The event prizes share Grant, which
 * also moves the day's counter in the account.
 */
using TolvanBattle;

namespace Server;

/// <summary>What a battle pays beyond its usual reward: the challenge's prize, the bonus card's, and those of running events.</summary>
sealed class BattlePrizes(Outcome outcome)
{
    readonly Battle battle = outcome.Battle;
    readonly Player player = outcome.Player;
    readonly AccountRecord account = outcome.Player.Account;
    readonly Tally tally = outcome.Hero.Tally;
    readonly BattleReward reward = outcome.Reward;

    public void Pay()
    {
        PayChallenge();
        PayBonusCard();
        PayChests();
        PayPlace();
        PayHunt();
    }

    /// <summary>
    /// The client shows the prize but never adds it, so it goes by mail. A prize of gold multiplies what the battle was worth,
    /// even when the day's limit has left nothing of that.
    /// </summary>
    void PayChallenge()
    {
        if (player.Tables.GameModeChallengeSchedule.GetData(outcome.Seat.Entrant.ChallengeScheduleId) is not { } day)
            return;

        var value = GameModeChallengeScheduleData.RankValuesOf(day)[outcome.Rank - 1];
        // With 120 gold earned, 30 of it left by the day's limit and a value of 3, the prize is
        // 360. For other reward types the value is no factor but the key to a list of goods, of
        // which the first is taken.
        var prize = day.RewardType == (int)eGMChallengeModeRewardReference.Gold
            ? Goods.Of(eGoodsType.FreeGold, 0, Math.Max(reward.GoldAll, BattleEarnings.EarnedGold(reward)) * value)
            : player.Tables.GoodsOf(value).FirstOrDefault();
        if (prize is not { Cnt: > 0 })
            return;

        reward.GMChallengeReward = prize;
        player.Mail(eMailType.GMChallengeReward, [prize]);
    }

    void PayBonusCard()
    {
        (reward.BonusTpId, reward.BonusTpAmount) = tally.BonusCard;
        player.Credit(eGoodsType.Equip, reward.BonusTpId, reward.BonusTpAmount);
        player.AnnounceFind(reward.BonusTpId, eEquipTpGetType.Battle);
    }

    void PayChests()
    {
        ref var gotToday = ref account.BoxBonusEvent.InGameBoxBonusLimitGetCnt;
        // Within reads the day's count before Grant raises it through the ref. Without a chest
        // event the goods are null, and Grant pays nothing.
        reward.EventInGameBoxBonus = Grant(outcome.Seat.Standings.ChestEvent?.Within(tally.ChestPrizes, gotToday), ref gotToday);
    }

    void PayPlace()
    {
        var (rank, kind) = outcome.Duel is null
            ? (outcome.Rank, eEventContentChangeType.RankInReward)
            : (outcome.Hero.Rank, eEventContentChangeType.PlayArena);
        if (player.RunningEvent(kind) is not { } row)
            return;

        var prize = new DailyPrize(row);
        if (rank > prize.WorstRank)
            return;

        ref var gotToday = ref account.RankEvent.RankRewardLimitGetCnt;
        reward.EventRankReward = Grant(prize.Within(prize.Amount, gotToday), ref gotToday);
    }

    void PayHunt()
    {
        // Both events are needed: the hunt sets the coins for a kill, the festival the goods in
        // which they are paid.
        if (battle.MonsterEvent is not { } hunt || player.RunningEvent(eEventContentChangeType.EventDate) is not { } festival)
            return;

        ref var gotToday = ref account.MonsterEvent.MonsterKillRewardLimitGetCnt;
        var coins = Math.Min(tally.EventMonsterKills, hunt.ReferenceValue10 - gotToday) * hunt.ReferenceValue8;
        var purse = Goods.Of((eGoodsType)festival.ReferenceValue1, festival.ReferenceValue2, coins);
        reward.EventMonsterKillReward = Grant(purse, ref gotToday);
    }

    GoodsInfo? Grant(GoodsInfo? goods, ref int gotToday)
    {
        // A count of 0 or less, as when the day's allowance is used up, pays nothing and leaves
        // the counter as it was.
        if (goods is not { Cnt: > 0 })
            return null;

        player.Credit(goods);
        gotToday += goods.Cnt;
        return goods;
    }
}
