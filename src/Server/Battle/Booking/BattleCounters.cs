/*
 * Adds one battle to a player's lasting records, and writes into the reward what it added to
 * quests, challenges and the season quest. Count runs the steps, which change the account in
 * place, so a second call would count the battle twice. The season quest reads gold, energy and
 * stars out of the reward, so BattleEarnings and BattleStars have to fill those in before Count
 * runs.
 */
using TolvanBattle;

namespace Server;

/// <summary>All that counts a player's battles: records, quests, challenges and the season quest.</summary>
sealed class BattleCounters(Outcome outcome)
{
    const int TopRanks = 3;

    readonly Battle battle = outcome.Battle;
    readonly Contender hero = outcome.Hero;
    readonly Tally tally = outcome.Hero.Tally;
    readonly Player player = outcome.Player;
    readonly BattleReward reward = outcome.Reward;

    int WeaponId => hero.Build.Gear!.Id;
    int Wins => outcome.HasWon ? 1 : 0;
    int Mvps => outcome.IsMvp ? 1 : 0;
    int TeamBattles => battle.HasTeams ? 1 : 0;

    public void Count()
    {
        // The team mode is none of the player's battles and wins.
        if (!outcome.IsTeamMode)
        {
            player.Info.BattleCnt++;
            player.Info.WinCnt += Wins;
            if (battle.Contest is not RoundMatch)
                WeekendChallenges.Count(player.Account.Weekend, outcome.ShownRank, player.Now);
        }

        // These run for the team mode as well; it is left out of the totals above alone.
        CountRecords();
        CountQuests();
        CountChallenges();
        CountSeasonQuest();
    }

    void CountRecords()
    {
        var account = player.Account;
        foreach (var id in tally.Achievements)
            account.Achievements.FindOrAdd(record => record.AchieveId == id, () => new AchieveInfo { AchieveId = id }).Cnt++;

        var weapon = account.WeaponRecords.FindOrAdd(
            record => record.GearId == WeaponId, () => new GearAchieveInfo { GearId = WeaponId });
        weapon.DoCnt++;
        weapon.WinCnt += Wins;
        // This battle is already counted here, so it can change the favourite. The list holds at
        // least this weapon's record by now, so MaxBy finds one; on a tie it takes the earlier in
        // the list.
        player.Info.PreferGearId = account.WeaponRecords.MaxBy(record => record.DoCnt)!.GearId;
    }

    void CountQuests()
    {
        (eQuestCategory Category, int Condition, int Amount)[] lines =
        [
            (eQuestCategory.PlayNormalGame, 0, 1),
            (eQuestCategory.WinNormalGame, 0, Wins),
            (eQuestCategory.KillPlayerOnUseCategoryWeapon, player.Tables.Equipment.GetData(WeaponId)!.EquipmentCategory, tally.Kills),
            (eQuestCategory.KillMonsterFromNormalGame, 0, tally.MonsterKills),
            (eQuestCategory.KillPlayerOnUseWeapon, WeaponId, tally.Kills),
            (eQuestCategory.TeamMatchPlay, 0, TeamBattles),
            (eQuestCategory.TeamMatchMPV, 0, Mvps),
            (eQuestCategory.FirstWinByWeapon, WeaponId, Wins),
        ];

        reward.QuestDoValues = [];
        // A line with nothing to count is dropped, so a loss reports no win and a hero without
        // kills no kill quest.
        foreach (var (category, condition, amount) in lines.Where(line => line.Amount > 0))
        {
            player.CountQuest(category, amount, condition);
            reward.QuestDoValues.Add(new QuestDoValue { Category = (byte)category, CondV1 = condition, DoValue = amount });
        }
    }

    void CountChallenges()
    {
        reward.ChallengeDailyCnts = [];
        foreach (var challenge in player.Account.Challenges.Where(challenge => challenge.State == eChallengeState.Open))
        {
            var row = player.Tables.ChallengeDaily.GetData(challenge.Id)!;
            // No more than the challenge still lacks: with a CheckCount of 10, a Cnt of 8 and 5
            // kills, 2 are added. A full challenge comes to 0 and is skipped below.
            var added = Math.Min(AmountOf((ChallengeGoal)row.Category), row.CheckCount - challenge.Cnt);
            if (added < 1 || (row.ConditionValue2 != 0 && !WearsBrand(row.ConditionValue2)))
                continue;

            challenge.Cnt += added;
            reward.ChallengeDailyCnts[challenge.Id] = added;
        }
    }

    int AmountOf(ChallengeGoal goal) => goal switch
    {
        ChallengeGoal.PlayBattles => 1,
        ChallengeGoal.FinishInTopThree => outcome.Rank <= TopRanks ? 1 : 0,
        ChallengeGoal.WinBattles => Wins,
        ChallengeGoal.DefeatHeroes => tally.Kills,
        ChallengeGoal.DefeatMonsters => tally.MonsterKills,
        ChallengeGoal.CollectCredits => tally.CreditsEarned,
        ChallengeGoal.PlayTeamBattles => TeamBattles,
        _ => 0,
    };

    /// <summary>
    /// One piece of armour of the brand is enough.
    /// </summary>
    bool WearsBrand(int brand) => hero.Record.EquipInfos!.Exists(
        item => Loadout.IsArmorId(item.Id) && player.Tables.Equipment.GetData(item.Id)?.EquipmentCategory == brand);

    void CountSeasonQuest()
    {
        var (quest, standings) = (player.RunningSeasonQuest(), outcome.Seat.Standings);
        var before = quest.Cnt;

        // The switch binds tighter than the plus: what the tally gathered in the battle counts for
        // any category, and the arms add what is known only from the result. A category without an
        // arm adds 0, and so does a victory in which the hero has guarded.
        player.Count(standings.QuestCategory, tally.SeasonQuestCount + standings.QuestCategory switch
        {
            eSeasonQuestCategory.EarnGoldInBattleResult => (int)reward.GoldAll,
            eSeasonQuestCategory.EarnEnergy1InBattleResult => reward.RirerEnergy,
            eSeasonQuestCategory.EarnBattleStarInBattleResult => Math.Max(reward.AddWinPoint, 0),
            eSeasonQuestCategory.VictoryWithNotUseGuard when !tally.HasGuarded => Wins,
            eSeasonQuestCategory.VictoryMapId when battle.Map.Id == standings.QuestThreshold => Wins,
            _ => 0,
        });

        reward.SeasonQuestThisBattleAddCnt = quest.Cnt - before;
        // The new total if the battle moved the quest, otherwise -1: from 7 to 9 gives 2 above and
        // 9 here.
        reward.SeasonQuestInfoCnt = quest.Cnt > before ? quest.Cnt : -1;
    }
}
