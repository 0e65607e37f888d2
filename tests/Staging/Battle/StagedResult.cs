/*
 * Starts a staged battle and finishes it by feeding it the messages that a server would send.
 * Begin builds the fighters and gives them scores, Reward or Unpaid makes the payload, and End or
 * EndAsSpectator delivers the closing message. Nothing checks that the rank in a reward agrees
 * with the winner named at the end. CountForSeason and EndAsSpectator change the shared
 * ModelCenter, so their effect is not confined to the battle passed in.
 */
using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>Ends a staged battle in each of the ways that lead to the result scene.</summary>
public static class StagedResult
{
    public const int Heroes = 12;

    /// <summary>
    /// Handed out by hero index in turn, so with twelve heroes the ninth to twelfth carry the same
    /// weapons as the first four.
    /// </summary>
    static readonly int[] Weapons = [10820, 10150, 10230, 10310, 10420, 10550, 10640, 10730];

    /// <summary>A reward as the battle server would send it for that rank.</summary>
    public static BattleReward Reward(int rank, int medals = 3)
    {
        // The points are added to the result of Copy rather than to the object that the model
        // holds. With no league info the addition is skipped and the reward carries null.
        var league = ModelCenter.League.LeagueTwoInfo is { } held ? Shared.Codec.Copy(held) : null;
        // Rank 1 gives 18 and rank 12 gives -4. The negative figure still goes out as AddWinPoint,
        // while WinPoint itself is never lowered.
        var stars = 20 - (2 * rank);
        league?.WinPoint += Math.Max(stars, 0);
        // GoldAll must stay the sum of the four gold parts: for rank 1 with 3 medals, 122 + 40 +
        // 13 + 30 = 205, which is also 183 - 8 + 30. ExpAll is likewise 20 + 8.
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

    /// <summary>Starts a battle, of two teams unless it is a free-for-all, in which everybody has some kills and deaths.</summary>
    public static StagedBattle Begin(
        eBattleMatchType match = eBattleMatchType.BattleRoyal, int? mode = null, int heroes = Heroes)
    {
        // Without a mode the id is that of the normal battle royal, whatever the match type.
        var battle = new StagedBattle { Match = match, BattleModeId = mode ?? GameConfig.BattleModeId_NormalBattleRoyal }.Start([..
            Enumerable.Range(1, heroes).Select(index => Fighter(index, match))]);
        // The remainders spread the scores over 0 to 6 kills and 0 to 4 deaths, the same on every
        // run: hero 1 gets 5 and 3, hero 2 gets 3 and 1.
        foreach (var hero in HeroManager.Instance.AllHeros)
            (hero.HeroInfo.KillScore, hero.HeroInfo.DeathScore) = ((short)(hero.Index * 5 % 7), (short)(hero.Index * 3 % 5));

        return battle;
    }

    /// <summary>A battle in a room of friends, which pays nothing.</summary>
    public static BattleReward Unpaid(int rank, int heroes) => new()
    {
        BattleRank = (sbyte)rank,
        AllHeroCount = (sbyte)heroes,
        KillCount = 5,
        Credit = 2160,
        HeroGold = -1,
        HeroFreeGold = -1,
        SeasonQuestInfoCnt = -1,
    };

    /// <summary>
    /// With a null reward only the end message is sent. Team 1 and hero 1 win in either case.
    /// </summary>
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
        // A given id is stored without looking it up. Otherwise the first RoyalRumble row is
        // taken, and First throws if the table has none. The schedule must already be loaded.
        ModelCenter.League.rankingTwoSchedule!.Id = (short)(seasonId ?? RankingTwoScheduleData.Instance.Rows
            .First(row => row.RankCategory == (int)eRankingTwoScheduleRankCategory.RoyalRumble).Id);
    }

    public static void EndAsSpectator(StagedBattle battle)
    {
        var heroes = HeroManager.Instance.AllHeros.Count();
        ModelCenter.Battle.IsObserverUser = true;
        // The ranks are shifted by one so that hero 2 comes first, in line with WinTeam 2, and
        // hero 1 last: of twelve, index 2 gives 12 % 12 + 1 = 1 and index 1 gives 11 + 1 = 12.
        // Kills fall with rank, from 5 to 0.
        battle.Receive(new BattleEndObserver
        {
            WinTeam = 2,
            Units = Enumerable.Range(1, heroes).Select(index => (Index: index, Rank: ((index + heroes - 2) % heroes) + 1))
                .Select(hero => new BattleEndObserverUnit
                {
                    HeroIndex = (short)hero.Index,
                    Team = (sbyte)TeamOf(hero.Index, battle.Match),
                    BattleRank = (sbyte)hero.Rank,
                    KillCount = (short)((heroes - hero.Rank) / 2),
                }).ToDictionary(unit => unit.HeroIndex),
        });
    }

    static HeroInfo Fighter(int index, eBattleMatchType match)
    {
        var weapon = Weapons[(index - 1) % Weapons.Length];
        var record = StagedBattle.Fighter(index, x: index - 1, weapon: weapon, team: TeamOf(index, match));
        return index == 1 ? record : record.Dress(index);
    }

    /// <summary>
    /// In a battle royal each hero is a team of his own. Otherwise odd indexes are team 1 and even
    /// ones team 2.
    /// </summary>
    static int TeamOf(int index, eBattleMatchType match) => match == eBattleMatchType.BattleRoyal ? index : 2 - (index % 2);
}
