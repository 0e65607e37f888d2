using static Brimzel.Character.CharacterMarking;

namespace Brimzel.Character;

// Going down, dying, rescuing a team-mate, and coming back.
public sealed partial class Hero
{
    const float FallenScale = 0.5f;
    const float FallShrink = 0.02f;
    const float FallStepSeconds = 0.05f;

    const int DeadBotEmoticonPercent = 15;
    const float DeadBotSoonest = 0.5f;
    const float DeadBotLatest = 1.5f;

    /// <summary>The downed team-mate that this hero is rescuing.</summary>
    public Hero? DuringRebirthMyTeamHero { get; private set; }

    public DateTime? MyTeamHeroGroggyAwakeStartTime { get; private set; }

    /// <summary>Begins or gives up the rescue of a team-mate; a hero rescues one at a time.</summary>
    public void SetMyTeamHeroGroggyAwake(bool isStart, Hero targetHero)
    {
        if (isStart && DuringRebirthMyTeamHero is null)
        {
            DuringRebirthMyTeamHero = targetHero;
            MyTeamHeroGroggyAwakeStartTime = GameConfig.NowTime;
            After(Factors.TeamBattleroyalGroggyAwakeTime, MyTeamHeroGroggyAwakeSuccess);
        }
        else if (!isStart && DuringRebirthMyTeamHero == targetHero)
        {
            EndRescue();
        }
    }

    public void MyTeamHeroGroggyAwakeSuccess()
    {
        if (IsControlMe() && DuringRebirthMyTeamHero is { } rescued)
            BattleNetManager.Instance.SendGroggyAwake(Index, rescued.Index);

        EndRescue();
    }

    public override void Retired()
    {
        StopTimers();

        // Asked now, because retiring takes the bot from its driver.
        if (IsMyControlBot)
            Run(AIDeadEmoticon());

        base.Retired();
        SetFovMesh(false);

        // In a death match the view stays with it until it is reborn, and still shows who comes and goes.
        var isWatched = HeroCameraController.Current?.IsCameraOwner(this) == true;
        FindTarget.SetVision(isWatched && MatchType == eBattleMatchType.TeamDeathMatch);

        GiveUpFight();
        PlayItemMgr.Clear();
        groggyAwakeGage.Node.Active = false;
        RenderController.ShowsThroughWalls = false;
    }

    public override void DeadFinished()
    {
        if (IsLive)
            return;

        base.DeadFinished();
        RenderController.ShowDeadEffect(() =>
        {
            if (MatchType == eBattleMatchType.BattleRoyal && HeroManager.Instance.GetCurrentLiveHeroCount() > 0)
                Hide();
        });
    }

    /// <summary>It has been rescued.</summary>
    public override void GroggyAwake()
    {
        StandUp();

        // Credits, devices and supplies pass over a downed hero. To them a capsule that was off and on again has only just come.
        MoveController.Capsule.Enabled = false;
        MoveController.Capsule.Enabled = true;
    }

    public override void Rebirth()
    {
        base.Rebirth();
        HeroInfo.Rebirth();
        Stop(nameof(FallMove));
        Node.Scale = Vector3.One;
        StandUp();

        GameResourcePool.Instance?.HideJarOfSouls(Index);
        RenderController.SetDefault();
        RenderController.ShowsThroughWalls = true;
        if (HeroCameraController.Current is not { } camera)
            return;

        // All see the dead, but an enemy who is back has to be found again.
        SetVisibleLayer(camera.IsSameTeamCameraOwner(this));
        if (camera.IsCameraOwner(this))
            camera.SetTarget(this);
    }

    public override void Hide()
    {
        base.Hide();
        MyDrone?.StopAI();
        StopResetCombatStanceTimer();
    }

    public override void Clear()
    {
        base.Clear();
        FindTarget.SetVision(false);
    }

    protected override void Dead(bool isClient)
    {
        base.Dead(isClient);
        SetAnimationState(eHeroAnimationState.Die, isClient);
    }

    protected override void Fall(bool isClient)
    {
        base.Fall(isClient);
        PlaySound(Sex == eSex.Male ? eSound.Battle14 : eSound.Battle15, SoundVolume);
        SetAnimationState(eHeroAnimationState.Fall, isClient);
        Run(FallMove(), nameof(FallMove));
    }

    protected override void Groggy(bool isClient)
    {
        base.Groggy(isClient);
        SetAnimationState(eHeroAnimationState.Groggy, isClient);
        Stance = eStance.NormalStance;
        StopTimers();
        GiveUpFight();
        if (IsMe || Node.CompareTag(eMapObjectTag.MyTeamHero))
            groggyAwakeGage.Node.Active = true;
    }

    void StopTimers()
    {
        StopResetCombatStanceTimer();
        StopRoutines();
        Cancel();
    }

    void GiveUpFight()
    {
        FindTarget.SetTarget(null);
        HitPoint = 0;
        HeroInfo.SetFeverPoint(0);
        HideGuideUI();
        SpecialSkill?.End();
        EndRescue();
    }

    void StandUp()
    {
        Stance = eStance.NormalStance;
        InitAttackCombo();
        SetBehaviourState(eBehaviourState.Idle, isClient: true);
        animationController.Init(this);
        SetAnimationState(eHeroAnimationState.ImmediatelyNormal);

        HitPoint = Stat.HitPointMax;
        SyncInfo.Stamina = Stat.StaminaMax;
        SyncInfo.SpecialSkillChargeTime = 0;

        marking.VisibleMark(eMarkType.Shadow, true);
        groggyAwakeGage.PutAway();
        if (!IsMe)
        {
            FollowHUDUIPool.Instance?.EnableHUD(this);
            return;
        }

        FollowHUDUIPool.Instance?.EnableMyHeroHUD();
        HideGuideUI();
        marking.VisibleMark(eMarkType.Direction, true);
    }

    void EndRescue()
    {
        Cancel(MyTeamHeroGroggyAwakeSuccess);
        DuringRebirthMyTeamHero = null;
        MyTeamHeroGroggyAwakeStartTime = null;
    }

    /// <summary>Seen from above, a hero that falls off the map grows smaller.</summary>
    IEnumerator<Wait> FallMove()
    {
        while (Node.Scale.X > FallenScale)
        {
            yield return Wait.Seconds(FallStepSeconds);
            Node.Scale -= new Vector3(FallShrink);
        }

        Hide();
    }

    IEnumerator<Wait> AIDeadEmoticon()
    {
        if (Rand.Range(0, 100) >= DeadBotEmoticonPercent)
            yield break;

        yield return Wait.Seconds(Rand.Range(DeadBotSoonest, DeadBotLatest));
        ShowAnyFace();
    }
}
