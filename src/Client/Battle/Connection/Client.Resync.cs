/*
 * Rebuilds the running battle from one SyncAllA message after a reconnection. SyncAllProcess runs
 * as a routine over several frames: it starts the scene and the zone, then restores scores, match
 * state and deaths, raises heroes whom the server has alive, and after that gives back belongings,
 * credit and match mode. Resume then returns the player to play or sends him to watch. The order
 * matters, since deaths and revivals change what the later steps put back.
 */
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// Catching up with a battle that went on while the connection was down.
public sealed partial class Client
{
    const string ResyncRoutine = "SyncAllProcess";

    /// <summary>
    /// False as well while the scene has no match info.
    /// </summary>
    static bool HasRebirth => Scene.MatchInfo is { IsRebirthMap: true };

    public void Process(SyncAllA message) => Scene.Run(SyncAllProcess(message), ResyncRoutine);

    static IEnumerator<Wait> SyncAllProcess(SyncAllA battle)
    {
        // The message counts only in the BattleStart state; in any other the routine ends before
        // it touches anything.
        if (Net.ProcessState != BattleNetManager.eProcessState.BattleStart)
            yield break;

        SceneControlManager.Instance.GameLoadingEnd();
        Scene.BattleStart(battle.CurrentServerTime, battle.StartServerTime);
        MapObjects.ResetZone();
        MapObjects.SettingZoneObject(battle.MyHeroInfoZone);
        if (battle.LimitZone != null)
            Scene.SetLimitZone(battle.LimitZone);

        yield return Wait.Frame;

        // An absent list becomes an empty one, which the steps below read as nobody being dead.
        var dead = battle.DeadHeroInfos ?? [];
        RestoreHeroScores(battle);
        RestoreMatch(battle);
        // Before the revivals, so that both lists are settled: those named here are down, and
        // ReviveAllBut then raises only heroes who are missing from it.
        dead.ForEach(RestoreDeath);
        if (HasRebirth || MatchType is eBattleMatchType.SingleRoundMatch or eBattleMatchType.TeamBattleRoyal)
            ReviveAllBut(dead, battle.MyHeroInfoZone);

        // A death or a new round has just emptied the slots, but something may have been bought since.
        if (Heroes.MyHero is { } myHero && battle.MyHeroInfoExtra is { } extra)
            RestoreBelongings(myHero, extra);

        RestoreAccounts(battle);
        Resume(isMyHeroDead: dead.Exists(death => IsMine(death.HeroIndex)));
        if (MatchType == eBattleMatchType.SingleRoundMatch)
            BattleScreen.battleWindow.specialCreditShop.UpdateSoldOutShopInfo(battle.MyHeroInfoExtra?.SoldOutTeamCreditShopIds);

        yield return Wait.Frame;

        // The markers wait for the next frame, when the heroes' deaths and revivals are already in
        // place.
        dead.ForEach(death => MinimapUI.Shown?.SetDeadCharacter(death.HeroIndex, death.PosX, death.PosZ));
        MinimapUI.Shown?.UpdateIcons();
        BattleScreen.battleWindow.killCountUI.ChangeCurrentCount();
    }

    static void RestoreBelongings(BattleHero myHero, HeroInfoExtra extra)
    {
        myHero.SpecialSkill?.SetUseTime(extra.SpecialSkillUseTime);
        foreach (var (slot, itemId) in (extra.SlotPlayItemIndexs ?? []).Index())
        {
            // Entries past PlayItem2 belong to no slot handled here and are ignored.
            if (slot > (int)ePlayItemPos.PlayItem2)
                break;

            // Zero or less marks an empty slot and clears what the client still holds there. With
            // a list of 12 and 0, the first slot gets item 12 and the second is emptied.
            if (itemId > 0)
                GivePlayItem(myHero, (sbyte)slot, itemId);
            else
                myHero.PlayItemMgr.RemovePlayItem((ePlayItemPos)slot);
        }

        myHero.HeroInfo.SetFeverPoint(extra.FeverPoint);
        // Comes after the loop, once the slots hold the items that these times belong to.
        myHero.PlayItemMgr.ResetPlayItemCoolTime(extra.PlayItemCoolTimes);
        myHero.BuffMgr.ResetGearBuffStackCnt(extra.GearBuffStackInfos);
        if (BattleRewards.IsSeasonQuestOpen)
            Scene.SeasonQuestInfoCnt = extra.SeasonQuestInfoCnt;
    }

    static void RestoreHeroScores(SyncAllA battle)
    {
        foreach (var (index, score) in battle.HeroBattleInfos ?? [])
        {
            if (Heroes.FindHero(index)?.HeroInfo is not { } record)
                continue;

            // The scores are set, not added, so kills already counted here are not counted twice.
            // A hero with 7 kills, 2 of them since he last rose, gets a KillScore of 7 and a
            // CurrentKillScore of 2.
            record.KillScore = score.KillCntAll;
            record.DeathScore = score.DeathCnt;
            record.CurrentKillScore = score.KillCntAfterRebirth;
            // The bonus is shown for the player's own hero alone, and only if its id is found in
            // the equipment data.
            if (IsMine(index) && EquipmentData.Instance.GetData(score.BonusTpId) is { } item)
                BattleScreen.gameTPGetUI.GetTP(item.Rarity, item.NameKey, score.BonusTpAmount);
        }
    }

    static void RestoreMatch(SyncAllA battle)
    {
        // Team scores and round wins exclude each other. Sudden death is announced only when the
        // team scores came along with it.
        if (MatchType == eBattleMatchType.TeamDeathMatch && battle.TeamDeathMatchScores != null)
        {
            Scene.MatchInfo?.SetScores(battle.TeamDeathMatchScores);
            if (battle.IsSuddenDeath)
                Scene.BattleNotice(eBattleNoticeType.SuddenDeath);
        }
        else if (MatchInfo.IsRoundMatch && battle.RoundSyncAllInfo is { } round)
        {
            Scene.MatchInfo?.SetScores(round.TeamRoundWins);
            RestoreRound(round);
        }
    }

    /// <summary>
    /// Ready and Started pass the phase's end time on and say that this is a reconnection. Ready
    /// resets the map objects first; End has no time left to run and only posts its message.
    /// </summary>
    static void RestoreRound(RoundSyncAllInfo round)
    {
        switch (round.RoundState)
        {
            case eRoundState.Ready:
                MapObjects.ResetRoundReady();
                Scene.RoundReady(round.StateEndTime, isReConnect: true);
                break;

            case eRoundState.Started:
                Scene.RoundStart(round.StateEndTime, isReConnect: true);
                break;

            case eRoundState.End:
                Post(GameMessage.RoundEnd);
                break;
        }
    }

    /// <summary>
    /// The player's own hero, if still alive here, dies with the full set of notices. Other heroes
    /// are just marked dead and hidden, as is his own if he was already down, except in a team
    /// death match.
    /// </summary>
    static void RestoreDeath(DeadHeroInfo death)
    {
        if (Heroes.FindHero(death.HeroIndex) is not { } hero)
            return;

        // Ends the wanted state even for a hero who was already dead here; the killer may no
        // longer be found and is then null.
        Scene.EndWantedByDeath(death.HeroIndex, Heroes.FindCharacter(death.KillCharacterIndex));
        if (hero is { IsMe: true, IsDead: false })
        {
            hero.SetBehaviourState(eBehaviourState.Dead, isClient: true);
            NotificationCenter.Instance.PostNotification(GameMessage.DeadHero, true);
            SoundManager.Instance.Vibrate();
            Notices.ShowMyDeathNotification();
        }
        else if (!hero.IsMe || MatchType != eBattleMatchType.TeamDeathMatch)
        {
            hero.IsDead = true;
            hero.SetFovMesh(false);
            hero.Hide();
        }

        // Where heroes rise again the time of rising is kept; elsewhere the jar of souls is set at
        // the place of death.
        if (HasRebirth)
            hero.RebirthTime = death.RebirthTime;
        else
            GameResourcePool.Instance.SetJarOfSouls(death.HeroIndex, death.JarOfSouls, death.PosX, death.PosZ, death.AngleY);
    }

    static void ReviveAllBut(List<DeadHeroInfo> dead, HeroInfoZone? myHero)
    {
        // Picks heroes who are dead here but missing from the server's list. If 2 and 5 are dead
        // here and the server names only 5, hero 2 rises.
        foreach (var hero in Heroes.AllHeros.Where(hero => hero.IsDead && !dead.Exists(death => death.HeroIndex == hero.Index)))
        {
            Revive(hero);

            // Rising has cleared his buffs, and he may be down again.
            if (hero.IsMe)
                MapObjects.SettingZoneObject(myHero);
        }
    }

    static void RestoreAccounts(SyncAllA battle)
    {
        if (battle.MyHeroInfoExtra is { } extra)
        {
            Scene.IsHaveFinalStateFreePass = extra.IsFinalStageFreePass;
            Scene.IsHaveFinalStateCreditPass = extra.IsFinalStageCreditPass;
            // Sets the balance outright, so whatever was earned or spent during the break is
            // already in it.
            Scene.SetCredit(extra.Credit);
        }

        MapObjects.SetSupplyActiveTime(battle.SupplyActiveTime);
        ModelCenter.Battle.MyEventMonsterKillCnt = battle.MyEventMonsterKillCnt;
        ModelCenter.Player.SetGMChallengeSchedule(battle.GMChallengeScheduleId);
        // An id of 0 means no schedule. The first match wins, so a battle with both ids set counts
        // as Challenge.
        ModelCenter.Battle.SetMatchMode(battle switch
        {
            { GMChallengeScheduleId: not 0 } => eMatchMode.Challenge,
            { RankingTwoScheduleId: not 0 } => eMatchMode.RankingTwo,
            _ => eMatchMode.Normal,
        });
    }

    static void Resume(bool isMyHeroDead)
    {
        Net.PingPong();
        // Death alone does not put the player out: in a team death match or a single round match
        // he stays with the battle. Elsewhere the camera lets go of him and he becomes a
        // spectator.
        var isOut = isMyHeroDead && MatchType is not (eBattleMatchType.TeamDeathMatch or eBattleMatchType.SingleRoundMatch);
        if (isOut)
        {
            Rig?.SetTarget(null);
            BattleScreen.battleWindow.GoSpectatorMode();
        }
        else if (MatchType != eBattleMatchType.SingleRoundMatch)
        {
            NotificationCenter.Instance.PostNotification(GameMessage.BattleStart, true);
        }

        // Shown for a dead hero in every mode, so also where he is not out for good, and after any
        // switch to spectating.
        if (isMyHeroDead)
            BattleScreen.MyHeroDeadUI();
    }
}
