/*
 * Turns the server's messages about deaths, rewards and gear into changes of the local battle. A
 * handler that pays the player first checks that his own hero or team has earned it, then passes
 * the amounts on to the scene, the hero or the HUD. A kill by his own hero takes the longest path,
 * through event coins, orbs, credit and a wanted reward to the values of kill abilities. The
 * static helpers that set gear levels or hand out orbs also serve the handlers for orbs and
 * relics.
 */
using Brimzel.Character;
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// Deaths, and what kills and feats earn during the battle.
public sealed partial class Client
{
    public void Process(DeadCharacter message) => Scene.DeadCharacter(message);

    public void Process(WantedInfo message) => Scene.SetWantedInfo(message);

    public void Process(KillReward message)
    {
        // An attacker who is not found fails this pattern just as another player's hero does, so
        // neither pays anything here.
        if (Heroes.FindHero(message.AttackCharacterIndex) is not { IsMe: true } myHero)
            return;

        var dead = Heroes.FindCharacter(message.DeadCharacterIndex);
        if (dead is Monster monster)
            CountEventMonster(monster.MonsterInfo.Id);

        // Only a victim still on the map can be the source of the orbs. Otherwise the null source
        // makes HandOutOrbs claim them at once, so they are not lost.
        HandOutOrbs(dead is { IsOnMap: true } ? dead.Node : null, message.OrbIndexs, eRewardType.KillReward);
        Scene.AddCredit(message.Credit);
        if (message.WantedCredit > 0)
        {
            // Comes on top of the kill's own credit, and is paid before the count of living heroes
            // can end the method.
            Scene.AddCredit(message.WantedCredit);
            if (Heroes.GetCurrentLiveHeroCount() < 2)
                return;

            BattleScreen.SuccessWanted();
            Notify(GameTextTag.wanted2, eGameNotificationUIType.Info);
        }

        if (message.AbilityPlayerKillCurValues is not { } gains)
            return;

        foreach (var gain in gains)
            TakeKillAbility(myHero, gain);

        Hud.myHeroHp.killRewardAbility.Open(gains);
    }

    public void Process(KillTeamReward message)
    {
        var isMyTeam = Heroes.IsMyTeam(message.AttackTeam);
        // Both teams see the notification; the buffs and the credit below are for the winning team
        // alone.
        Notices.ShowKillTeamRewardMonsterNotification(isMyTeam, message.AttackCharacterIndex);
        if (!isMyTeam)
            return;

        // Here the list names buffs, not orbs.
        foreach (var buffId in message.OrbIndexs ?? [])
            Heroes.MyHero?.BuffMgr.AddBuff(buffId);

        Scene.AddCredit(message.Credit);
    }

    public void Process(BattleAchievementGet message)
    {
        if (!IsMine(message.HeroIndex) || BattleAchievementData.Instance.GetData(message.BattleAchievementId) is not { } feat)
            return;

        NotifyAbout(GameTextManager.GetText(feat.NameKey), GameTextTag.achievementForm);
    }

    public void Process(GearLvChange message)
    {
        if (LiveHero(message.HeroIndex) is { } hero)
            ChangeGearLevel(hero, message.GearLv, message.HeroStat);
    }

    public void Process(FeverItemGet message)
    {
        if (!IsMine(message.DoHeroIndex))
            return;

        // The meaning of ReferenceId hangs on the item type: for Credit it is the amount itself,
        // so a value of 50 adds 50 credit below.
        Hud.myHeroHp.FeverItemGet(message.FeverItemType, message.ReferenceId);
        if (message.FeverItemType == (int)eFeverItemSelectType.Credit)
            Scene.AddCredit(message.ReferenceId);
    }

    public void Process(BonusTpGet message)
    {
        if (!IsMine(message.HeroIndex))
            Notices.ShowGameTPOtherHeroGetNotification(Heroes.FindHero(message.HeroIndex), message.BonusTpEquipId);
    }

    public void Process(SeasonQuestAddCnt message)
    {
        if (!BattleRewards.IsSeasonQuestOpen)
            return;

        // The count is stored whatever the category. With no quest data the category is null, and
        // neither branch shows a gain.
        Scene.SeasonQuestInfoCnt = message.SeasonQuestInfoCnt;
        var category = (eSeasonQuestCategory?)ModelCenter.SeasonQuest.QuestData?.Category;
        if (category == eSeasonQuestCategory.FindMonsterPiece)
            BattleScreen.GetItem(eGetItemType.MonsterPiece, message.AddCnt);
        else if (category == eSeasonQuestCategory.FindBreakObjectFrog)
            BattleScreen.GetItem(eGetItemType.Frog, message.AddCnt);
    }

    /// <summary>
    /// The gains carry resulting values, not increments: a CurGearLv of 4 sets level 4, whatever
    /// the level was. Ability types without a case change nothing here.
    /// </summary>
    static void TakeKillAbility(BattleHero myHero, AbilityPlayerKillCurValue gain)
    {
        switch (gain.AbilityType)
        {
            case eAbilityType.PlayerKill_Critical:
                myHero.HeroInfo.SetCriticalValue(gain.CurCriticalChance, gain.CurCriticalDamageRate);
                break;

            case eAbilityType.PlayerKill_MaxHpHp:
                SetHitPoints(myHero, gain.CurHp, gain.CurMaxHp);
                break;

            case eAbilityType.PlayerKill_GearLv:
                ChangeGearLevel(myHero, gain.CurGearLv);
                break;
        }
    }

    static void SetHitPoints(BattleHero hero, float hitPoints, float most)
    {
        hero.SyncInfo.HitPoint = hitPoints;
        hero.HeroInfo.SetHitPointMax(most);
    }

    /// <summary>
    /// Callers that know only the level leave the stat out, and UpdateHeroStat then receives null.
    /// The message goes out last, so its listeners find level and stat already changed, and only
    /// for the player's own hero.
    /// </summary>
    static void ChangeGearLevel(BattleHero hero, int level, HeroStat? stat = null)
    {
        hero.HeroInfo.ChangeGearLevel(level, isChangeGear: false);
        hero.HeroInfo.UpdateHeroStat(stat);
        if (hero.IsMe)
            Post(GameMessage.AttackLevelUp);
    }

    /// <summary>The orbs spring from their source and are taken as they reach the hero; without a source, at once.</summary>
    static void HandOutOrbs(Node? source, List<int>? orbIds, eRewardType type)
    {
        if (source != null && orbIds is { Count: > 0 })
            GameResourcePool.Instance.CreateRewardAnim(source, orbIds, type);
        else
            orbIds?.ForEach(Net.SendOrbTake);
    }

    /// <summary>During a monster hunt each kill of the right kind earns coins, up to the day's limit.</summary>
    static void CountEventMonster(int id)
    {
        var battle = ModelCenter.Battle;
        if (!battle.IsChangeEventMonster || battle.EventContentsChange_KillEventMonster is not { } hunt)
            return;

        // Without the condition any monster counts; with it, the id must equal one of the three
        // reference values.
        var isHunted = !battle.IsConditionEventMonster
            || id == hunt.ReferenceValue2 || id == hunt.ReferenceValue4 || id == hunt.ReferenceValue6;
        // The limit covers this battle's count plus the count kept with the player. With a limit
        // of 10 and 6 kept there, a battle count of 3 still earns (9), while 4 does not (10).
        var earnedToday = battle.MyEventMonsterKillCnt
            + ModelCenter.Player.EventChangeMonsterKillRewardInfo.MonsterKillRewardLimitGetCnt;
        if (!isHunted || earnedToday >= battle.DailyGetLimit)
            return;

        // One kill raises the count by one, however many coins ReferenceValue8 shows. After a
        // reconnection RestoreAccounts overwrites this count with the server's.
        battle.MyEventMonsterKillCnt++;
        BattleScreen.GetItem(eGetItemType.EventCoin, hunt.ReferenceValue8);
    }
}
