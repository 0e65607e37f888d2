/*
 * Fills the counters for gold, energy, stars, experience and event coins from one battle reward.
 * SetSolo, SetRound and SetTeam are the entries, one for each kind of result; they share SetTotals
 * and SetGoldLimit but differ in the boosts, limits and groups they allow. Each ends by
 * repositioning the table, after the visible groups are settled. The setters only prepare the
 * counters, which run once their nodes are shown, so call them before the reveal gets that far.
 */
using Tolvan;
using TolvanBattle;

namespace Client;

/// <summary>The totals of a battle's reward, which count up when they are shown, with their boost marks and daily limits.</summary>
public sealed class RewardCounters : Component
{
    const float CountSeconds = 1.5f;
    const float TickVolume = 0.5f;
    const float ZeroAlpha = 0.4f;

    public Table counters = null!;
    public Node expGroup = null!;
    public Node rirerGroup = null!;
    public Node arenaRewardGroup = null!;
    public RollingScore battleStarEnergy = null!;
    public RollingScore totalExp = null!;
    public RollingScore rirerEnergy = null!;
    public RollingScore totalCredit = null!;
    public RollingScore totalarenaReward = null!;
    public Sprite arenaRewardIcon = null!;
    public Label arenaTitle = null!;
    public Node energyBoostGroup = null!;
    public Node goldBoostGroup_Period = null!;
    public Node goldBoostGroup_BattleStar = null!;
    public BrimZelTooltip energylimitTooltip = null!;
    public BrimZelTooltip goldlimitTooltip = null!;
    public Label goldlimitText = null!;

    static bool IsRegular => ModelCenter.Battle.BattleModeVariation is eBattleVariation.BeginnerMode or eBattleVariation.NormalMode;

    /// <summary>Sets a counter to run from 0, ticking, when it is shown. One that has nothing to count steps back.</summary>
    public static void Prepare(RollingScore counter, long target, float volume = TickVolume) =>
        Prepare(counter, target, volume, counter.Node);

    /// <summary>A battle on one's own account: a free-for-all or a round match.</summary>
    public void SetSolo(BattleReward reward)
    {
        var limits = FactorREFData.Instance.data;
        var variation = ModelCenter.Battle.BattleModeVariation;
        var isDuel = ModelCenter.Battle.MatchType == eBattleMatchType.SingleRoundMatch;

        // The stars are net of those lost by giving up. Period boosts are marked only in beginner
        // and normal battles, the pass boost in Arena too.
        SetTotals(reward, reward.AddWinPoint - reward.GiveupSubWinPoint, IsRegular, IsRegular || variation == eBattleVariation.Arena);
        // Duels and other battles keep separate gold earnings, yet both are measured against the
        // same daily limit.
        SetGoldLimit(isDuel ? reward.ArenaSingleRewardGold : reward.BattleRewardGold, limits.DailyBattleresultGoldLimit);
        energylimitTooltip.SetTextKey(GameTextTag.result_energy_limit, limits.DailyBattleresultEnergyLimit.ToString("n0"));
        // The hint appears as soon as the limit is reached, not only when it is passed.
        energylimitTooltip.Node.Active = ModelCenter.Player.PlayerInfo.BattleRewardEnergy1 >= limits.DailyBattleresultEnergyLimit;

        SetEventCoins(reward.ArenaReward);
        (rirerGroup.Active, arenaRewardGroup.Active) = (!isDuel, isDuel);
        counters.Reposition();
    }

    /// <summary>One game of a duel, shown before the question of a rematch.</summary>
    public void SetRound(BattleReward reward)
    {
        SetTotals(reward, reward.AddWinPoint - reward.GiveupSubWinPoint, IsRegular, IsRegular);
        SetGoldLimit(reward.ArenaSingleRewardGold, FactorREFData.Instance.data.DailyBattleresultGoldLimit);
        SetEventCoins(reward.ArenaReward);
        (rirerGroup.Active, arenaRewardGroup.Active) = (false, true);
        // The table is laid out last, because switching the groups changes which columns it has to
        // place.
        counters.Reposition();
    }

    public void SetTeam(BattleReward reward)
    {
        // Both boost marks are allowed whatever the variation, the stars are taken without a
        // deduction for giving up, and the ticking plays at full volume.
        SetTotals(reward, reward.AddWinPoint, hasPeriodBoosts: true, hasPassBoost: true, volume: 1);
        SetGoldLimit(ModelCenter.Player.PlayerInfo.TeamBattleRewardGold,
            FactorREFData.Instance.data.DailyBattleresultGoldLimitTeamMode);
        // SetTotals has prepared the experience as well, but a team result does not show it.
        expGroup.Active = false;
        counters.Reposition();
    }

    static void Prepare(RollingScore counter, long target, float volume, Node whole)
    {
        // The node to fade is passed separately, because a total fades with its parent while a
        // plain counter fades alone. A target of 0 gives an alpha of 0.4, and any other target
        // gives 1.
        counter.SetData(0, target, CountSeconds, eSound.UI26, volume);
        whole.Get<Widget>()!.Alpha = target == 0 ? ZeroAlpha : 1;
    }

    /// <summary>A total steps back together with its sign.</summary>
    static void PrepareTotal(RollingScore counter, long target, float volume = TickVolume) =>
        Prepare(counter, target, volume, counter.Node.Parent!);

    void SetTotals(BattleReward reward, int stars, bool hasPeriodBoosts, bool hasPassBoost, float volume = TickVolume)
    {
        PrepareTotal(totalCredit, reward.GoldAll, volume);
        PrepareTotal(rirerEnergy, reward.RirerEnergy, volume);
        PrepareTotal(battleStarEnergy, stars, volume);
        PrepareTotal(totalExp, reward.ExpAll, volume);

        // A mark needs both a mode that allows the boost and a bonus above zero from it.
        goldBoostGroup_BattleStar.Active = hasPassBoost && reward.GoldFromBoostGold > 0;
        goldBoostGroup_Period.Active = hasPeriodBoosts && reward.PeriodBoostBonusGold > 0;
        energyBoostGroup.Active = hasPeriodBoosts && reward.PeriodBoostBonusEnergy1 > 0;
    }

    void SetGoldLimit(int earnedToday, int limit)
    {
        // The text is set even below the limit; only the next line decides whether it is seen.
        // With a limit of 1000, earnings of 999 hide it and 1000 show it.
        goldlimitTooltip.text = goldlimitText.Text = GameTextManager.GetText(GameTextTag.result_gold_limit, limit.ToString("n0"));
        goldlimitTooltip.Node.Active = goldlimitText.Node.Active = earnedToday >= limit;
    }

    void SetEventCoins(GoodsInfo? coins)
    {
        // No coins count as zero, which dims the counter. The icon and title change only when the
        // coin's data is found, and otherwise stay as they were.
        PrepareTotal(totalarenaReward, coins?.Cnt ?? 0);
        if (coins is not null && EventCoinData.Instance.GetData(coins.Id) is { } coin)
            (arenaRewardIcon.SpriteName, arenaTitle.Text) = (coin.IconResourceKey, GameTextManager.GetText(coin.NameKey));
    }
}
