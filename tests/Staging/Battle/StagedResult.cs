using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>Ends a staged battle in each of the ways that lead to the result scene.</summary>
public static class StagedResult
{
    public const int Heroes = 12;

    static readonly int[] Weapons = [10820, 10150, 10230, 10310, 10420, 10550, 10640, 10730];

    /// <summary>A reward as the battle server would send it for that rank.</summary>
    public static BattleReward Reward(int rank, int medals = 3)
    {
        var league = ModelCenter.League.LeagueTwoInfo is { } held ? Shared.Codec.Copy(held) : null;
        var stars = 20 - (2 * rank);
        league?.WinPoint += Math.Max(stars, 0);
        return new BattleReward
        {
            BattleRank = (sbyte)rank,
            AllHeroCount = Heroes,
            KillCount = 4,
            Credit = 1340,
            GoldFromRank = 130 - (8 * rank),
            GoldFromKill = 40,
            GoldFromCredit = 13,
            GoldFromAchieves = Enumerable.Range(1, medals).ToDictionary(id => id, _ => 10),
            GoldAll = 183 - (8 * rank) + (10 * medals),
            ExpFromRank = 20,
            ExpFromKill = 8,
            ExpAll = 28,
            RirerEnergy = 10,
            AddWinPoint = stars,
            LeagueTwoInfo = league,
            MvpHeroIndex = 3,
            HeroGold = -1,
            HeroFreeGold = -1,
            SeasonQuestInfoCnt = -1,
            BonusTpId = rank == 1 ? 10150 : 0,
            BonusTpAmount = 5,
        };
    }

    /// <summary>Starts a battle of twelve, of two teams unless it is a free-for-all.</summary>
    public static StagedBattle Begin(eBattleMatchType match = eBattleMatchType.BattleRoyal, int? mode = null) =>
        new StagedBattle { Match = match, BattleModeId = mode ?? GameConfig.BattleModeId_NormalBattleRoyal }.Start([..
            Enumerable.Range(1, Heroes).Select(index => Fighter(index, match))]);

    public static void End(StagedBattle battle, BattleReward? reward)
    {
        if (reward is not null)
            battle.Receive(reward);

        battle.Receive(new BattleEnd { WinTeam = 1, WinHeroIndexs = [1] });
    }

    /// <summary>Makes the battle one of a season that ranks by points, or else of that season.</summary>
    public static void CountForSeason(int? seasonId = null)
    {
        ModelCenter.Battle.SetMatchMode(eMatchMode.RankingTwo);
        ModelCenter.League.rankingTwoSchedule!.Id = (short)(seasonId ?? RankingTwoScheduleData.Instance.Rows
            .First(row => row.RankCategory == (int)eRankingTwoScheduleRankCategory.RoyalRumble).Id);
    }

    public static void EndAsSpectator(StagedBattle battle)
    {
        ModelCenter.Battle.IsObserverUser = true;
        battle.Receive(new BattleEndObserver
        {
            WinTeam = 2,
            Units = Enumerable.Range(1, Heroes).Select(index => new BattleEndObserverUnit
            {
                HeroIndex = (short)index,
                Team = (sbyte)TeamOf(index, battle.Match),
                BattleRank = (sbyte)(((index + Heroes - 2) % Heroes) + 1),
                KillCount = (short)(index % 5),
            }).ToDictionary(unit => unit.HeroIndex),
        });
    }

    static HeroInfo Fighter(int index, eBattleMatchType match)
    {
        var weapon = Weapons[(index - 1) % Weapons.Length];
        var record = StagedBattle.Fighter(index, x: index - 1, weapon: weapon, team: TeamOf(index, match));
        return index == 1 ? record : record.Dress(index);
    }

    static int TeamOf(int index, eBattleMatchType match) => match == eBattleMatchType.BattleRoyal ? index : 2 - (index % 2);
}
