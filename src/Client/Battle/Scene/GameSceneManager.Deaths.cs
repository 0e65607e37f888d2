/*
 * Carries one death message through the match in a fixed order. DeadCharacter takes the team
 * scores, puts the dead character into its last state and ends a hunt that this death decides. A
 * monster's death stops there; a hero's goes on to the death count, the rebirth time, the reward,
 * the notice and the killer's credit. In a royal match EndOrLeaveJar then either closes the field
 * or leaves a jar. The helpers read the raised counts, so the order of the steps matters.
 */
using Brimzel.Character;
using Brimzel.String.Notification;
using Tolvan;
using TolvanBattle;

// What a death means for the match: scores, notices, voices and what the dead leave behind.
public sealed partial class GameSceneManager
{
    const int NoMonster = -1;

    public void DeadCharacter(DeadCharacter death)
    {
        // Taken before the lookup, so that the scores are kept even when the dead character is not
        // known here.
        var isFirstKill = TakeDeathMatchScores(death);
        if (Heroes.FindCharacter(death.DeadCharacterIndex) is not { } dead)
            return;

        var killer = Heroes.FindCharacter(death.KillCharacterIndex);
        var lastState = death.HpChangeType == eHpChangeType.Fall ? eBehaviourState.Fall : eBehaviourState.Dead;
        // One who is already dead keeps the state he has, and the rest of the death is still
        // worked through.
        if (!dead.IsDead)
            dead.SetBehaviourState(lastState, isClient: true);

        // Goes by index and comes before the hero check; killer may be null, which ends the hunt
        // without an arrest.
        EndWantedByDeath(death.DeadCharacterIndex, killer);
        if (dead is not BattleHero hero)
            return;

        hero.HeroInfo.IncDeathScore();
        AwaitRebirth(hero);
        TakeDeathReward(death);
        AnnounceDeath(hero, killer, death);
        if (death.HpChangeType == eHpChangeType.LeaveBattle)
            isForceBattleLeave = hero.IsMe;

        // A kill by a monster, by a fall without a killer or by an unknown character credits
        // nobody.
        if (killer is BattleHero victor)
            CreditKill(victor, isFirstKill || IsFirstDeathOfRoyal(death));

        NotificationCenter.Instance.PostNotification(this, GameMessage.DeadHero, hero.IsMe);
        if (hero.IsMe)
        {
            SoundManager.Instance.Vibrate();
            SetCredit(death.DeadHeroCredit);
            BattleScreen.MyHeroDeadUI();
        }

        if (MatchInfo.IsRoyal)
            EndOrLeaveJar(death);
    }

    /// <summary>
    /// AliveHeroCnt no longer includes the dead hero: with 10 in the battle and 9 alive, 10 == 9 +
    /// 1 makes this the first death; with 8 alive it is not.
    /// </summary>
    static bool IsFirstDeathOfRoyal(DeadCharacter death) =>
        MatchInfo.IsRoyal && ModelCenter.Battle.CurrentBattleUserInfos.Count == death.AliveHeroCnt + 1;

    static void TakeDeathReward(DeadCharacter death)
    {
        // The reward goes to the player's own hero, whoever died. A missing list, no entry for his
        // index or another ability type leaves him as he is.
        if (Heroes.MyHero is not { } myHero
            || death.AniHeroDeathRewards?.Find(reward => reward.RewardHeroIndex == myHero.Index) is not { } mine
            || mine.AbilityType != (int)eAbilityType.AniHeroDeath_MaxHp)
        {
            return;
        }

        // MaxHp replaces the old maximum as a whole; AddMaxHp only feeds the text.
        myHero.HeroInfo.SetHitPointMax(mine.MaxHp);
        myHero.BuffMgr.BuffTextNoticeEffect(GameTextManager.GetText(GameTextTag.orbNotice_04, (int)mine.AddMaxHp));
        myHero.Effect(eCharacter_CommonEffect.Fx_Orb_MaxHP);
    }

    static void AnnounceDeath(BattleHero dead, Character? killer, DeadCharacter death)
    {
        if (MatchType == eBattleMatchType.SingleRoundMatch)
        {
            Notices.ShowRoundKO();
            return;
        }

        // The killer's slot says monster, but no such character is registered here, so the notice
        // gets the data id from the message instead of a Character.
        var isByUnseenMonster = killer == null && Utils.GetSlotType(death.KillCharacterIndex) == eCharacterType.Monster;
        Notices.ShowDeathNotification(dead, killer, isByUnseenMonster ? death.DataCharactorId : NoMonster);
        if (killer != null)
            dead.KillingHeroSlot = killer.Index;
    }

    /// <summary>
    /// Counts the kill first, because StreakVoice reads the score. The first kill of the match is
    /// voiced for any hero, while a streak is voiced only for the player's own.
    /// </summary>
    static void CreditKill(BattleHero killer, bool isFirstKill)
    {
        killer.HeroInfo.IncKillScore();
        if ((isFirstKill ? eSound.V_FirstKill : StreakVoice(killer)) is { } voice)
            PlayVoice(voice);

        if (GameManager.Instance.IsBattleMode && MatchType == eBattleMatchType.BattleRoyal && SurvivorsVoice() is { } count)
            PlayVoice(count, isPref: true);
    }

    static eSound? StreakVoice(BattleHero killer)
    {
        if (!killer.IsMe || !(MatchInfo.IsRoyal || MatchType == eBattleMatchType.TeamDeathMatch))
            return null;

        // A royal match counts by KillScore, a team deathmatch by CurrentKillScore. A score of 1
        // is silent in the team deathmatch, and whatever lies outside 1 to 6 gets the last voice.
        return (MatchInfo.IsRoyal ? killer.HeroInfo.KillScore : killer.HeroInfo.CurrentKillScore) switch
        {
            1 => MatchInfo.IsRoyal ? eSound.V_OneKill : null,
            2 => eSound.V_DoubleKill,
            3 => eSound.V_TripleKill,
            4 => eSound.V_Quardra,
            5 => eSound.V_Penta,
            6 => eSound.V_Hexa,
            _ => eSound.V_Unreal,
        };
    }

    /// <summary>
    /// Other counts are silent: going from 5 to 4 says nothing, from 4 to 3 speaks again.
    /// </summary>
    static eSound? SurvivorsVoice() => Heroes.GetCurrentLiveHeroCount() switch
    {
        5 => eSound.V_5left,
        3 => eSound.V_3left,
        2 => eSound.V_SuddenDeath,
        _ => null,
    };

    /// <summary>True when they are the first points of the match.</summary>
    bool TakeDeathMatchScores(DeadCharacter death)
    {
        if (MatchType != eBattleMatchType.TeamDeathMatch || MatchInfo == null || death.TeamDeathMatchScores is not { } scores)
            return false;

        // Must be read before SetScores overwrites the old scores. From 0:0 to 1:0 gives true,
        // from 1:0 to 2:0 false, and 0:0 again false as well.
        var wasScoreless = MatchInfo.IsInitialScore();
        MatchInfo.SetScores(scores);
        return wasScoreless && scores.Values.Any(score => score > 0);
    }

    void AwaitRebirth(BattleHero dead)
    {
        // Without a positive delay RebirthTime stays untouched. A delay of 5 sets it five seconds
        // after the present game time.
        if (MatchType == eBattleMatchType.TeamDeathMatch && MatchInfo != null && dead.Stat.RebirthDeleyTime > 0)
            dead.RebirthTime = GameConfig.NowTime.AddSeconds(dead.Stat.RebirthDeleyTime);
    }

    void EndOrLeaveJar(DeadCharacter death)
    {
        MinimapUI.Shown?.SetDeadCharacter(death.DeadCharacterIndex, death.PosX, death.PosZ);
        // Battle royal counts heroes, the other royal modes count teams. If MatchInfo is null the
        // count is null, the comparison below is false and the jar is left.
        var rivals = MatchType == eBattleMatchType.BattleRoyal ? death.AliveHeroCnt : MatchInfo?.CurrentLiveTeamCount();
        if (rivals < 2)
        {
            Heroes.AllMonsterDead();
            DungeonComponentManager.Instance.HideTextMesh();
            return;
        }

        GameResourcePool.Instance.SetJarOfSouls(death.DeadCharacterIndex, death.JarOfSouls, death.PosX, death.PosZ, death.AngleY);
    }
}
