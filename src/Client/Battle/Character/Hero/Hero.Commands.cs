namespace Brimzel.Character;

// What the controls, a bot's mind and the tutorials ask of a hero. A command that it cannot follow changes nothing.
public sealed partial class Hero
{
    bool _isGuardPressed;

    /// <summary>The main tutorial takes the stick away with this.</summary>
    public bool IsStopJoystick { get; set; }

    /// <summary>The main tutorial takes the attack button away with this.</summary>
    public bool IsStopAttack { get; set; }

    /// <summary>When its guard last went up: a blow soon after is parried.</summary>
    public DateTime GuardOnTime { get; set; }

    public bool IsCanAttack => IsCanAction || animationController.IsCanAttackActionSkip;

    static bool IsMainTutorial => GameManager.Instance?.GameMode == eGameMode.MainTutorial;

    static Option.eAttackType AttackType =>
        GameManager.Instance?.GameMode == eGameMode.Practice ? PracticeManager.Instance.AttackType : Option.Instance.AttackType;

    /// <summary>The player is busy with a window of the battle screen.</summary>
    bool IsWindowOpen => IsMe && GameSceneUIController.Instance?.IsOpenedUI() == true;

    bool IsDancing => behaviourState == eBehaviourState.Emotion;

    /// <summary>Tells the watch for idle players that this one is at the controls.</summary>
    public void MyHeroActionDetect()
    {
        if (IsMe && IsLive && GameManager.Instance.IsBattleMode)
            GameSceneUIController.Instance?.battleWindow.myHeroActionDetect.DetectReset();
    }

    public void MoveJoyStickHero(float x, float y)
    {
        var isHeard = HearCommand();
        if (IsMainTutorial && IsStopJoystick)
            return;

        if (!isHeard || !(IsCanMove || IsDancing))
        {
            MoveController.StopJoyStick();
            return;
        }

        if (Has(eAbnormal.Confuse_Default))
            (x, y) = (-x, -y);
        else if (Has(eAbnormal.Confuse_Special))
            (x, y) = (x * Rand.Range(-1, 1), y * Rand.Range(-1, 1));  // Backwards or not at all, never as the player wants.

        MoveController.MoveJoyStick(x, y);
        if (IsCanAction && behaviourState != eBehaviourState.Move && !IsDancing && (x != 0 || y != 0))
            SetBehaviourState(eBehaviourState.Move, isClient: true);
    }

    public void StopJoyStickHero()
    {
        MoveController.StopJoyStick();
        if (IsCanAction && !IsDancing)
            SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    /// <summary>Makes the next attack of the chain, at whatever the hero finds to aim at.</summary>
    public void FireAttack()
    {
        if (!HearCommand() || (IsMainTutorial && IsStopAttack) || !IsCanAttack || !BeginAttack())
            return;

        if (IsMe)
            FindTarget.FindAttackTarget(Factors.TargetDecisionDistance);

        MakeAttack();
    }

    /// <summary>Makes the next attack of the chain towards that yaw.</summary>
    public void FireAttackDirection(float angle)
    {
        HideGuideUI();
        if (!HearCommand() || !IsCanAttack)
            return;

        DropTarget();
        if (!BeginAttack())
            return;

        Node.Yaw = angle;
        MakeAttack();
    }

    public void FireGuardOn()
    {
        _isGuardPressed = true;
        if (!HearCommand() || !IsCanAction)
            return;

        // An aim is called off first: once it guards, the hero keeps whatever guide is shown.
        if (IsMe)
            UsePlayItemNSpecialSkillCancel();

        StopMove(isNetSyncClear: false);
        GuardOnTime = GameConfig.NowTime;
        SetBehaviourState(eBehaviourState.GuardOn, isClient: true);
        if (IsMe)
            ShowGuardGuideUI();
    }

    public void FireGuardOff()
    {
        MyHeroActionDetect();
        _isGuardPressed = false;
        if (behaviourState == eBehaviourState.GuardingGrab || !IsCanGuardOff)
            return;

        if (IsGuarding)
            SetBehaviourState(eBehaviourState.GuardOff, isClient: true);

        IsCanGuardOff = false;
        if (IsMe && AttackType == Option.eAttackType.Direction)
            DropTarget();

        HideGuideUI();
    }

    /// <summary>Draws the weapon or puts it away.</summary>
    public void FireChangeStance()
    {
        if (!HearCommand() || !IsCanAction || IsTransformed)
            return;

        var draws = Stance == eStance.NormalStance;
        Stance = draws ? eStance.CombatStance : eStance.NormalStance;
        SetBehaviourState(draws ? eBehaviourState.UnSheathWeapon : eBehaviourState.SheathWeapon, isClient: true);
    }

    public void FirePlayEmotion(eEmoticonType emoticon)
    {
        MyHeroActionDetect();
        if (emoticon != eEmoticonType.Dance)
            BattleNetManager.Instance.SendEmoticon(Index, emoticon);
        else if (IsCanAction)
            SetBehaviourState(eBehaviourState.Emotion, isClient: true);
    }

    /// <summary>
    /// A winner who still stands comes out of hiding, turns to the camera and raises the weapon. The clip brings him back to rest.
    /// </summary>
    /// <returns>Whether he stands.</returns>
    public bool PoseForVictory()
    {
        if (!IsLive || IsGroggy || OwnCamera is not { } camera)
            return false;

        StopMove(isNetSyncClear: false);
        UsePlayItemNSpecialSkillCancel();
        Cloaking(false);
        MoveController.LookRotation(camera.mainCamera.Node);
        SetBehaviourState(eBehaviourState.VictoryPose, isClient: true);
        return true;
    }

    /// <summary>For bots, who have nothing to express: one of the emoticons by chance.</summary>
    public void ShowAnyFace() =>
        FirePlayEmotion((eEmoticonType)Rand.Range((int)eEmoticonType.Emoticon_Happy, (int)eEmoticonType.Max));

    /// <summary>The own hero's blow at a chest has landed.</summary>
    public void OpenChest()
    {
        if (!IsMe || GameSceneManager.Instance is not { } scene)
            return;

        if (scene.SelectedFunctionMapObj is Map.Chest chest)
        {
            chest.Open();
            BattleNetManager.Instance.SendChestItemList(chest.Index);
            return;
        }

        scene.ClearFunction();
        if (behaviourState == eBehaviourState.Idle)
            return;

        SetBehaviourState(eBehaviourState.Idle, isClient: true);
        SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
    }

    /// <summary>Counts a command as a sign of life, and tells whether it reaches the hero.</summary>
    bool HearCommand()
    {
        MyHeroActionDetect();
        return !IsWindowOpen;
    }
}
