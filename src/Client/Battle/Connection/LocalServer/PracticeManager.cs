/*
 * Holds the switches of the practice ground and carries out its commands. StartGame resets them,
 * remembers the player's hero record and waits for the battle to start, which in practice mode
 * creates the first monster. Buttons arrive at the public Command, which handles leaving itself
 * and passes the rest to the private one together with the player's hero. Some commands only flip
 * a flag for other code to read, while others act on the hero or the opponents at once.
 * ExitTraining undoes it all and returns to the lobby.
 */
using Brimzel.Design;
using Brimzel.String.Notification;
using static Option;

/// <summary>The switches of the practice ground, and what its buttons do.</summary>
public sealed partial class PracticeManager : SingletonBehaviour<PracticeManager>
{
    const float PracticeSkillCoolTime = 3;

    /// <summary>
    /// The hero's record as it was handed over at StartGame; InitHero goes back to it, and does
    /// nothing while it is null.
    /// </summary>
    Tolvan.HeroInfo? _myHeroInfo;

    public enum ePracticeCommand
    {
        Exit,
        ImmortalHero,
        StaminaInfinity,
        MaxHpUp,
        HpUp,
        GearLvUp,
        PlayItem,
        InitHero,
        CreateMonster,
        AIControl,
        InfinityCoolTime,
        InfinitySpecialSkill,
        CreateEnemyHero,
        TestCreateEnemyUI,
        ClearAllCreated,
        ChangeAttackType,
    }

    /// <summary>Monsters and the bot act.</summary>
    public bool IsAIOn { get; private set; }

    public bool IsImmortal { get; private set; }
    public bool IsInfinityCoolTime { get; private set; }
    public bool IsStaminaInfinity { get; private set; }
    public bool IsInfinitySpecialSkill { get; private set; }

    /// <summary>Stands in for the player's option, which stays as it is.</summary>
    public eAttackType AttackType { get; private set; }

    static HeroManager Heroes => HeroManager.Instance;

    static FactorREF Factors => FactorREFData.Instance.data;

    public void StartGame()
    {
        SetAttackType();
        Initialize();
        _myHeroInfo = ModelCenter.Battle.CurrentBattleMyHeroInfo;
        NotificationCenter.Instance.AddObserver(this, GameMessage.BattleStart, BattleStart);
    }

    public void Initialize()
    {
        // Drops the flags only. Opponents under control are not released by this, which is the
        // work of SwitchAI.
        ClearOption();
        _monsterCreateIndex = 0;
    }

    public void SetAttackType() => AttackType = Option.Instance.AttackType;

    public void ClearOption() => IsAIOn = IsImmortal = IsInfinityCoolTime = IsStaminaInfinity = IsInfinitySpecialSkill = false;

    public void Command(ePracticeCommand command)
    {
        // Leaving must work without a hero; the other commands are ignored until there is one.
        if (command == ePracticeCommand.Exit)
            ExitTraining();
        else if (Heroes.MyHero is { } hero)
            Command(command, hero);
    }

    public void ExitTraining()
    {
        SingleServer.Instance?.Clear();
        // Must come before ClearOption: that would set IsAIOn to false, this check would then
        // fail, and the opponents would stay under control.
        if (IsAIOn)
            SwitchAI();

        ClearOption();
        StopObserving();
        Heroes.Stop();
        GameSceneManager.Instance.ExitToLobby();
    }

    protected override void OnDestroy() => StopObserving();

    static void RaiseGearLevel(BattleHero hero)
    {
        // The level stops at the maximum: with a maximum of 5, a hero at 4 goes to 5, and one at 5
        // is sent 5 again, with sound and effect as usual.
        SingleServer.Instance.SendGearLvChange(hero.Index, (short)Math.Min(hero.HeroInfo.GearLevel + 1, Factors.MaxGearLevelup));
        UiSound.Play(eSound.UI8);
        hero.Effect(eCharacter_CommonEffect.Fx_Orb_Attack);
        NotificationCenter.Instance.PostNotification(GameMessage.AttackLevelUp);
    }

    static void ClearAllCreated()
    {
        // Monsters have a call of their own, while bots are put into the Dead state one by one.
        Heroes.AllMonsterDead();
        foreach (var bot in Heroes.OtherHeros.Values)
            bot.SetBehaviourState(eBehaviourState.Dead, isClient: true);
    }

    void Command(ePracticeCommand command, BattleHero hero)
    {
        switch (command)
        {
            case ePracticeCommand.ImmortalHero:
                IsImmortal = !IsImmortal;
                break;

            case ePracticeCommand.StaminaInfinity:
                IsStaminaInfinity = !IsStaminaInfinity;
                break;

            case ePracticeCommand.MaxHpUp:
                hero.HeroInfo.SetHitPointMax(Factors.IngameLimitMaxHp);
                hero.Effect(eCharacter_CommonEffect.Fx_Orb_MaxHP);
                break;

            case ePracticeCommand.HpUp:
                // Heals up to the hero's own maximum, but not beyond the general limit, should the
                // maximum be higher.
                hero.HitPoint = MathF.Min(hero.Stat.HitPointMax, Factors.IngameLimitMaxHp);
                hero.Effect(eCharacter_CommonEffect.Fx_Orb_Hp);
                break;

            case ePracticeCommand.GearLvUp:
                RaiseGearLevel(hero);
                break;

            case ePracticeCommand.InitHero when _myHeroInfo is not null:
                hero.ResetHeroInfo(_myHeroInfo);
                NotificationCenter.Instance.PostNotification(GameMessage.AttackLevelUp);
                break;

            case ePracticeCommand.CreateMonster:
                CreateMonster(hero);
                break;

            case ePracticeCommand.AIControl:
                SwitchAI();
                break;

            case ePracticeCommand.InfinityCoolTime:
                SwitchCoolTimes(hero);
                break;

            case ePracticeCommand.InfinitySpecialSkill:
                IsInfinitySpecialSkill = !IsInfinitySpecialSkill;
                // Brings the cool time switch to the same value. Turning the skill on with cool
                // times off switches those too; if they are on already, nothing happens. Turning
                // the skill off also ends endless cool times, even when they had been switched on
                // separately before.
                if (IsInfinityCoolTime != IsInfinitySpecialSkill)
                    SwitchCoolTimes(hero);

                // Fills the charge right away, so the skill can be used without waiting for the
                // next gain.
                if (IsInfinitySpecialSkill && hero.SpecialSkill is { } skill)
                    skill.ChargeTime = skill.MaxChargeTime;

                break;

            case ePracticeCommand.CreateEnemyHero:
                LandEnemyHero(hero);
                break;

            case ePracticeCommand.ClearAllCreated:
                ClearAllCreated();
                break;

            case ePracticeCommand.ChangeAttackType:
                // Toggles between two types; whatever is not AutoTarget becomes AutoTarget.
                AttackType = AttackType == eAttackType.AutoTarget ? eAttackType.Direction : eAttackType.AutoTarget;
                DPad.Instance?.SettingAttackType(AttackType);
                break;
        }
    }

    void BattleStart()
    {
        // The observer is registered for every mode that calls StartGame, but only practice begins
        // with a monster.
        if (GameManager.Instance.GameMode == eGameMode.Practice)
            Command(ePracticeCommand.CreateMonster);
    }

    void StopObserving()
    {
        // Also runs from OnDestroy, when the notification centre may be gone already, so it is
        // asked first.
        if (NotificationCenter.IsLive())
            NotificationCenter.Instance.RemoveObserver(this, GameMessage.BattleStart);
    }

    void SwitchAI()
    {
        IsAIOn = !IsAIOn;
        // Both groups are copied into one array, so a change of control cannot disturb the loop
        // through a changing collection.
        Brimzel.Character.Character[] opponents = [.. Heroes.Monsters.Values, .. Heroes.OtherHeros.Values];
        // The dead are passed over, both for taking and for releasing control.
        foreach (var opponent in opponents.Where(opponent => opponent.IsLive))
        {
            if (IsAIOn)
                Heroes.TakeControl(opponent);
            else
                Heroes.ReleaseControl(opponent);
        }
    }

    void SwitchCoolTimes(BattleHero hero)
    {
        IsInfinityCoolTime = !IsInfinityCoolTime;
        // Switching off restores the skill's maximum. Switching on shortens it to 3 seconds and
        // also frees the items that are cooling down at that moment.
        if (!IsInfinityCoolTime)
        {
            hero.SpecialSkill?.SetMaxCoolTime();
            return;
        }

        hero.SpecialSkill?.ChangeMaxCoolTime(PracticeSkillCoolTime);
        hero.PlayItemMgr.ClearCoolTimes();
    }
}
