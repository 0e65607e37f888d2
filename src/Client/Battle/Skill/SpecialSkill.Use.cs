using Tolvan;
using static Brimzel.Character.CharacterMove;

namespace Brimzel.Character;

// One use from its aim to its end, and the steps that the skills are put together from.
public abstract partial class SpecialSkill
{
    /// <summary>Sends the graph to the normal stance when the skill is over.</summary>
    const sbyte WeaponPutAway = -1;

    readonly SyncInfoSpecialSkill _specailSkillInfo = new();

    public byte skillNo { get; set; }
    public float targetPosX { get; set; }
    public float targetPosZ { get; set; }
    public float angleY { get; set; }
    public short targetIdx { get; set; } = Character.Nobody;

    /// <summary>The step of the attack chain that it was used from.</summary>
    public float gageStep { get; set; }

    /// <summary>Where in its chain the graph goes on after the skill.</summary>
    public sbyte combatStanceStateNo { get; set; }

    /// <summary>For the strikes of what the skill has thrown or left behind, which catch any number.</summary>
    public AreaStrike WideArea => field ??= new AreaStrike(this, AreaStrike.Everyone);

    /// <summary>The owner faces the aim first.</summary>
    protected virtual bool TurnsToAim => true;

    /// <summary>Of a skill of one clip: the fire goes out before the clip begins.</summary>
    protected virtual bool FiresAtOnce => false;

    /// <summary>It carries the owner to the aimed point, which must then be one that the owner can stand on.</summary>
    protected virtual bool TravelsToTarget => false;

    protected AreaStrike Area => field ??= new AreaStrike(this);

    protected Vector3 Here => Node.WorldPosition;
    protected Vector3 Target => new(targetPosX, 0, targetPosZ);

    protected bool IsDrivenHere => owner.IsControlMe();
    protected bool IsInSkillState => owner.behaviourState is eBehaviourState.SpecialSkill1 or eBehaviourState.SpecialSkill2;

    /// <summary>The clip last waited for was not cut short.</summary>
    protected bool WasPlayedThrough { get; private set; }

    public void SaveData(SyncInfoSpecialSkill info) => SaveData(
        info.SkillNo, info.TargetX, info.TargetZ, info.TargetAngle, info.TargetIdx, info.GageTimeSec, info.CombatStanceStateNo);

    public void SaveData(
        byte skillNo, float targetPosX, float targetPosZ, float angleY, int targetIdx, float gageStep, int combatStanceStateNo)
    {
        this.skillNo = skillNo;
        (this.targetPosX, this.targetPosZ, this.angleY) = (targetPosX, targetPosZ, angleY);
        this.targetIdx = (short)targetIdx;
        this.gageStep = gageStep;
        this.combatStanceStateNo = (sbyte)combatStanceStateNo;
    }

    /// <param name="isClient">This client has decided on the use; else the server has told of it.</param>
    public virtual void Use(bool isClient)
    {
        if (isClient != IsDrivenHere)
            return;

        if (TurnsToAim)
            Turn();

        if (isClient)
            Begin(GetCurrentSkillData());
        else
            TellGraphOfStance();
    }

    /// <summary>The server's answer to the fire has come; runs on every client.</summary>
    public virtual void Fire(SyncInfoSpecialSkill info) => SaveData(info);

    /// <summary>The clip has come to a marked moment: every client shows it, and the driving one reports what it does.</summary>
    public void AnimationEvent(eSpecialSkillCommand command)
    {
        Show(command);
        if (IsDrivenHere)
            TakeEffect(command);
    }

    /// <summary>Ends the use; the cool-down goes on.</summary>
    public virtual void End()
    {
        IsProcessing = IsSpecialSkillIgnoreHitEffect = IsAloft = false;
        IsCoolTiming = true;
        Stop(nameof(UseProcess));
        if (_isReservationClearCoolTime)
            ClearCoolTime();
    }

    /// <summary>Ends the use and its cool-down.</summary>
    public void Cancel()
    {
        End();
        Ended();

        // Some clips hold their last pose for a next step that will not come now.
        if (IsDrivenHere && IsInSkillState)
            owner.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
    }

    public Vector3 ConvertSafetyArea(Vector3 point) =>
        TravelsToTarget ? Utils.JumpCheckPosition(owner, Here, point, show: true) : point;

    public virtual bool IsCanTargeting(Character? target) =>
        target is { IsLive: true, IsGroggy: false } && target.Index != owner.Index && !owner.IsMyTeam(target);

    /// <summary>Tells the server that the skill takes effect now.</summary>
    public void SendSpecialSkillFire()
    {
        var row = skillNo == (byte)eSkillNo.SpecialSkill1 ? Skill1Data : Skill2Data!;
        BattleNetManager.Instance.SendSpecialSkillFire(owner.Index, Record(row));
    }

    public void SendDirectionMove(float degree, float time, float distance, EaseType easeType, bool isMovePhysics) =>
        BattleNetManager.Instance.SendDirectionMove(
            owner.Index, owner.GetSyncInfoPos(), degree, time, distance, easeType, isMovePhysics);

    /// <summary>Plays a clip until it is nearly over. An owner that has been thrown out of its skill ends the use instead.</summary>
    public IEnumerator<Wait> WaitAnimationState(eHeroAnimationState state, Action? update = null)
    {
        // Each wait has its own verdict: that of a clip which never began comes seconds later, perhaps in the next use.
        bool? verdict = null;
        if (IsInSkillState)
            owner.SetAnimationState(state, onFinished: isOk => verdict = isOk);

        while (verdict is null && IsInSkillState)
        {
            update?.Invoke();
            yield return Wait.Frame;
        }

        WasPlayedThrough = verdict == true;
        if (!WasPlayedThrough && !IsInSkillState)
            End();
    }

    /// <summary>The steps of one use, on the driving client. Most skills are one clip with marked moments.</summary>
    protected virtual IEnumerator<Wait> UseProcess()
    {
        if (FiresAtOnce)
            SendSpecialSkillFire();

        yield return Play(eHeroAnimationState.SpecialSkill1Start);
        End();
    }

    /// <summary>What every client shows at a marked moment of the clip.</summary>
    protected virtual void Show(eSpecialSkillCommand command) { }

    /// <summary>What the driving client reports at a marked moment of the clip.</summary>
    protected virtual void TakeEffect(eSpecialSkillCommand command) { }

    protected Wait Play(eHeroAnimationState state) => Wait.For(WaitAnimationState(state));

    protected void Turn() => Node.Yaw = angleY;

    /// <summary>Carries the owner straight ahead, here and on the other clients.</summary>
    /// <returns>The wait for its arrival.</returns>
    protected Wait Rush(float time, float distance, bool collides = false)
    {
        owner.ForceMove(Forward, time, distance, EaseType.linear, collides);
        SendDirectionMove(Forward, time, distance, EaseType.linear, collides);
        return Wait.Seconds(time);
    }

    /// <summary>The hit of that step, or the first where the row names none for it.</summary>
    protected int HitOf(eSpecialSkillCommand step) => SkillData.Instance.GetHitReferenceData(Skill1Data, (int)step);

    /// <summary>An effect on the ground in the colour of the owner's team.</summary>
    protected EffectSystem? ShowOnGround<T>(T effect, Vector3 place, float scale = 1) where T : struct, Enum =>
        GameResourcePool.Instance?.Effect(owner, place, effect, scale: scale);

    /// <summary>An effect at the owner's feet that points along the aim.</summary>
    protected void ShowAlongAim<T>(T effect) where T : struct, Enum
    {
        if (owner.IsOnMap)
            ShowOnGround(effect, Here)?.Node.Yaw = angleY;
    }

    /// <summary>Makes an owner that passed through the others solid again, unless it lies downed.</summary>
    protected void Land()
    {
        owner.IsIgnorePhysicsState = owner.IsGroggy;
        if (owner.IsMe)
            owner.SetVisibleLayer(true);
    }

    void Begin(Design.Skill row)
    {
        ChooseStanceAfterwards((eSpecialSkillEndState)row.SpecialSkillEndState);
        TellGraphOfStance();
        SetUseTime(GameConfig.NowTime);
        IsSpecialSkillIgnoreHitEffect = true;

        BattleNetManager.Instance.SendSpecialSkillUse(owner.Index, Record(row));
        Run(UseProcess(), nameof(UseProcess));
    }

    void ChooseStanceAfterwards(eSpecialSkillEndState endState)
    {
        switch (endState)
        {
            case eSpecialSkillEndState.ForceNormalStance:
                combatStanceStateNo = 0;
                owner.InitAttackCombo();
                break;

            case eSpecialSkillEndState.HoldStacne when owner.Stance == eStance.NormalStance:
                combatStanceStateNo = WeaponPutAway;
                break;

            case eSpecialSkillEndState.ForceAttackComboStance or eSpecialSkillEndState.HoldStacne:
                combatStanceStateNo = (sbyte)((int)owner.AttackNum < owner.HeroInfo.AttackComboMax ? owner.AttackNum : 0);
                break;
        }
    }

    void TellGraphOfStance() => owner.animationController.SetInteger(AnimHashID.Instance.CombatStanceState, combatStanceStateNo);

    SyncInfoSpecialSkill Record(Design.Skill row)
    {
        var info = _specailSkillInfo;
        info.CopyFrom(owner.GetSyncInfoPos());
        (info.SkillNo, info.SpecialSkillId) = (skillNo, row.Id);
        (info.TargetX, info.TargetZ, info.TargetAngle, info.TargetIdx) = (targetPosX, targetPosZ, angleY, targetIdx);
        (info.GageTimeSec, info.CombatStanceStateNo) = (gageStep, combatStanceStateNo);
        return info;
    }
}
