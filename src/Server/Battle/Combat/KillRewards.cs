/*
 * Pays a killer for a dead hero or monster and tells the clients what was gained. Both PayFor
 * overloads first raise the killer's tallies and quest counts, then grant credits and orbs, and
 * the later steps read the tallies just raised. A hero kill also lets the killer's abilities grow
 * through GrowAbilities, while a giant killed in a team battle is paid to the whole team by
 * PayTeam. FeedOnDeath is a separate entry that raises the maximum health of living heroes and
 * returns the records of it. Both kinds of health growth go through RaiseHitPointMax, which keeps
 * the limit.
 */
using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>What a kill is worth: credits, orbs, counts, and the abilities that grow with it.</summary>
sealed class KillRewards(Battle battle)
{
    BattleRates Rates => battle.Rates;

    public void PayFor(Contender victim, Contender killer, int bounty)
    {
        // Must run before the killer's own kill is counted, or the sum of kills could not be zero
        // any more. Once set, the mark stays for later kills.
        killer.Tally.HasFirstBlood |= battle.Heroes.TrueForAll(hero => hero.Tally.Kills == 0);
        killer.Tally.Kills++;
        killer.Tally.KillsThisLife++;
        // Comes before the contest check, so quests and tallies count even where deaths pay
        // nothing.
        CountForQuest(victim, killer, bounty);
        if (!battle.Contest.PaysForDeaths)
            return;

        battle.Wanted.NoteKill(killer);
        killer.Earn(Rates.KillCredit + bounty);
        // Building this message does part of the work: GrowAbilities and HandOut change the killer
        // as the fields are filled, in the order written, so abilities grow before the orbs are
        // handed out.
        Audience.Tell(killer.Seat, new KillReward
        {
            DeadCharacterIndex = victim.Index,
            AttackCharacterIndex = killer.Index,
            Credit = Rates.KillCredit,
            WantedCredit = bounty,
            AbilityPlayerKillCurValues = GrowAbilities(killer),
            OrbIndexs = battle.Orbs.HandOut(killer, Rates.KillOrbs),
        });
    }

    public void PayFor(Creature monster, Contender killer)
    {
        killer.Tally.MonsterKills++;
        killer.Tally.GiantKills += monster.IsGiant ? 1 : 0;
        killer.Tally.EventMonsterKills += CountsForEvent(monster) ? 1 : 0;
        battle.Progress.Count(killer, eSeasonQuestCategory.KillMonster);
        battle.Progress.Search(killer, eSeasonQuestCategory.FindMonsterPiece, battle.Factors.SeasonquestMonsterPiece);

        // Group ids start at 1 and the rate tables at 0, so group 1 reads entry 0.
        var group = monster.Row.MonsterKillRewardGroupId - 1;
        // A giant's team reward replaces the personal one: no orbs are drawn, and the killer's
        // MonsterKillCredit_Add does not count.
        if (monster.IsGiant && battle.HasTeams)
        {
            PayTeam(monster, killer, Rates.MonsterCredits[group]);
            return;
        }

        var credits = Rates.MonsterCredits[group] + (int)killer.Build.Abilities[eAbilityType.MonsterKillCredit_Add];
        // Nothing is drawn here yet. The picks happen as HandOut reads the sequence, and reading
        // it a second time would draw other orbs.
        var orbs = Enumerable.Range(0, Rates.MonsterOrbCounts[group]).Select(_ => battle.Random.Pick(Rates.MonsterOrbs[group]));
        killer.Earn(credits);
        Audience.Tell(killer.Seat, new KillReward
        {
            DeadCharacterIndex = monster.Index,
            AttackCharacterIndex = killer.Index,
            Credit = credits,
            OrbIndexs = battle.Orbs.HandOut(killer, orbs),
        });
    }

    /// <summary>A hero has died, and those whose armour feeds on that grow.</summary>
    public List<AniHeroDeathReward> FeedOnDeath()
    {
        List<AniHeroDeathReward> rewards = [];
        foreach (var hero in battle.Heroes.Where(hero => !hero.IsDead))
        {
            // Zero or less means that the hero has no such ability, and it gets no record.
            if (hero.Build.Abilities[eAbilityType.AniHeroDeath_MaxHp] is not (> 0 and var gain))
                continue;

            rewards.Add(new AniHeroDeathReward
            {
                RewardHeroIndex = hero.Index,
                AbilityType = (int)eAbilityType.AniHeroDeath_MaxHp,
                DeathCnt = battle.Heroes.Sum(each => each.Tally.Deaths),
                _Value = gain,
                _CurValue = RaiseHitPointMax(hero, gain),
            });
        }

        return rewards;
    }

    /// <summary>
    /// Pays the full amount to each member, undivided and whether alive or dead: with 300 credits
    /// and three heroes, each earns 300.
    /// </summary>
    void PayTeam(Creature giant, Contender killer, int credits)
    {
        // Each client adds the buffs to its own hero.
        foreach (var hero in battle.Heroes.Where(hero => hero.Team == killer.Team))
        {
            hero.Earn(credits);
            Array.ForEach(Rates.GiantTeamBuffs, hero.Buffs.Add);
        }

        battle.Audience.TellAll(new KillTeamReward
        {
            DeadCharacterIndex = giant.Index,
            DeadCharacterId = giant.Row.Id,
            AttackCharacterIndex = killer.Index,
            AttackTeam = killer.Team,
            OrbIndexs = [.. Rates.GiantTeamBuffs],
            Credit = credits,
        });
    }

    /// <summary>
    /// Without an event nothing counts. With the first, third and fifth values all 0 any monster
    /// does; otherwise its row id must be the second, fourth or sixth value.
    /// </summary>
    bool CountsForEvent(Creature monster) => battle.MonsterEvent is { } hunt
        && (hunt is { ReferenceValue1: 0, ReferenceValue3: 0, ReferenceValue5: 0 }
            || new[] { hunt.ReferenceValue2, hunt.ReferenceValue4, hunt.ReferenceValue6 }.Contains(monster.Row.Id));

    /// <summary>
    /// Expects the kill to be tallied already, since FirstKill looks for a count of 1. One kill can
    /// fulfil several feats. The killer's health is read before GrowAbilities can raise it, and a
    /// killer without a seat fails that comparison, as its threshold is null.
    /// </summary>
    void CountForQuest(Contender victim, Contender killer, int bounty)
    {
        (eSeasonQuestCategory Category, bool Holds)[] feats =
        [
            (eSeasonQuestCategory.KillHero, true),
            (eSeasonQuestCategory.FirstKill, killer.Tally is { HasFirstBlood: true, Kills: 1 }),
            (eSeasonQuestCategory.KillWanted, bounty > 0),
            (eSeasonQuestCategory.KillHighLevelHero, victim.GearLevel > killer.GearLevel),
            (eSeasonQuestCategory.KillHeroWithLessHp, killer.HitPoint <= killer.Seat?.Standings.QuestThreshold),
        ];
        foreach (var feat in feats.Where(feat => feat.Holds))
            battle.Progress.Count(killer, feat.Category);
    }

    /// <returns>Null when no ability has grown.</returns>
    List<AbilityPlayerKillCurValue>? GrowAbilities(Contender killer)
    {
        List<AbilityPlayerKillCurValue>? grown = null;
        var kills = killer.Tally.Kills;

        // A copy, since a new weapon level collects the abilities anew.
        foreach (var ability in killer.IsStanding ? killer.Build.Abilities.Entries.ToList() : [])
        {
            switch (ability.AbilityType)
            {
                // With a Value1 of 3 this holds at kills 3, 6 and 9. The floor of 1 makes 0 mean
                // each kill and avoids a division by zero.
                case eAbilityType.PlayerKill_GearLv when kills % Math.Max((int)ability.Value1, 1) == 0:
                    killer.GearLevel = Math.Min(killer.GearLevel + (int)ability.Value2, battle.Factors.MaxGearLevelup);
                    battle.Rules.Goods.SendGearLvChange(killer, (short)killer.GearLevel);
                    Report(killer.GearLevel, 0);
                    break;
                // The maximum rises first, so that the healing may fill the new room: 950 of 1000,
                // with values 100 and 200, becomes 1100 of 1100 if the battle's limit allows it.
                case eAbilityType.PlayerKill_MaxHpHp:
                    var most = RaiseHitPointMax(killer, ability.Value1);
                    killer.HitPoint = Math.Min(killer.HitPoint + ability.Value2, most);
                    Report(most, killer.HitPoint);
                    break;
                // The bonus is set anew from the total of kills, not added to the last one: at 4
                // kills a value of 2 gives 8.
                case eAbilityType.PlayerKill_Critical:
                    killer.Build.SetCriticalBonus(kills * ability.Value1, kills * ability.Value2);
                    Report(kills * ability.Value1, kills * ability.Value2);
                    break;
            }

            void Report(float first, float second) =>
                (grown ??= []).Add(new() { AbilityType = ability.AbilityType, _CurValue1 = first, _CurValue2 = second });
        }

        return grown;
    }

    /// <summary>
    /// Returns the maximum read back from the hero after the limit is applied. With a limit of
    /// 10000, a hero at 9900 that gains 300 is set to 10000.
    /// </summary>
    float RaiseHitPointMax(Contender hero, float gain)
    {
        hero.Build.SetHitPointMax(Math.Min(hero.HitPointMax + gain, battle.Factors.IngameLimitMaxHp));
        return hero.HitPointMax;
    }
}
