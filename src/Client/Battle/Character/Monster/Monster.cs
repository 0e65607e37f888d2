using Tolvan;

namespace Brimzel.Character;

/// <summary>A fighter that no player owns: taken from a pool, driven by one client, and given back when it has dissolved.</summary>
public partial class Monster : Character
{
    const int DefaultId = 3;
    const short DefaultIndex = 1002;

    /// <summary>Where its bar hangs.</summary>
    public Node HUDTransform = null!;

    public MaterialsConverter[] skins = [];
    public BaseTrigger[] attackTrigger = [];

    bool hasStarted;
    bool _isNewCreate;
    float _colliderRadius;

    public Monster() => characterType = eCharacterType.Monster;

    /// <summary>The least seconds between two normal attacks on a target that stays in reach.</summary>
    public float attackInterval { get; set; } = 1.5f;

    public float normalAttack1_Weight { get; set; }
    public float normalAttack2_Weight { get; set; }
    public float normalAttack3_Weight { get; set; }
    public float normalAttack4_Weight { get; set; }

    /// <summary>Seconds between two chances of a special attack.</summary>
    public float specialAttackInterval { get; set; } = 2;

    public float specialAttackPercentage { get; set; } = 55;

    /// <summary>Null only in a monster that has never left its pool.</summary>
    public MonsterInfo MonsterInfo { get; private set; } = null!;

    public MonsterAnimState animationController { get; private set; } = null!;

    public Design.Character Row => MonsterInfo.CharacterData;

    public override short Index => MonsterInfo?.Index ?? base.Index;
    public override bool IsAI => true;
    public override float ColliderRadius => _colliderRadius;
    public override CharacterInfo Info => MonsterInfo;

    public override float HitPoint
    {
        get => MonsterInfo.SyncInfo.HitPoint;
        set => MonsterInfo.SyncInfo.HitPoint = value;
    }

    /// <param name="isNewCreate">It was summoned, and makes an entrance.</param>
    public virtual void SetMonsterInfo(Tolvan.MonsterInfo record, bool isNewCreate)
    {
        _isNewCreate = isNewCreate;
        MoveController.Capsule.Enabled = true;
        MonsterInfo = new MonsterInfo(record);
        SetSize(Row.Bodysize);

        for (var slot = 0; slot < attackTrigger.Length; slot++)
            SetAttacktrigger(slot, attackTrigger[slot]);

        InitAttackTrigger();
        EffectPool.Init((eCharacterResourceType)Row.ResourceType);
    }

    public void SetSize(float size)
    {
        Node.Scale = new Vector3(size);
        _colliderRadius = MoveController.Capsule.Radius * size;
    }

    public override bool IsControlMe() => MonsterInfo is not null && ControlHeroIndex == HeroManager.Instance.MyHeroIndex;

    public override Design.Skill? GetSkillData(eAttackNum attackNum) => MonsterInfo.GetSkillData(attackNum);

    public eAttackNum GetCurrentAttackNum() => behaviourState.IsAttackOrSkill ? behaviourState.Attack : eAttackNum.Attack1;

    /// <summary>Without a network: nothing hurts it.</summary>
    public void SetImmortal(bool isImmortal)
    {
        IsImmortalSingleServer = isImmortal;
        if (!isImmortal)
            BuffMgr.Stat.RemoveAbnormal(eAbnormal.Immortal);
    }

    public override void StartAI()
    {
        BreakOff();
        base.StartAI();
    }

    public override void StopAI()
    {
        base.StopAI();
        BreakOff();
    }

    public override void Rebirth()
    {
        base.Rebirth();
        SetMaterial(eMaterialIndex.Default);
        marking.VisibleMark(CharacterMarking.eMarkType.Shadow, true);
        SetBehaviourState(_isNewCreate ? eBehaviourState.MapIn : eBehaviourState.Idle, isClient: true);
        if (BattleNetManager.Instance.IsSingleServer)
            Every(1, 1, SingleServerTimer);
    }

    public override void Retired()
    {
        base.Retired();
        Cancel();
    }

    /// <summary>Gives it back to its pool.</summary>
    public override void Hide()
    {
        base.Hide();
        Cancel();
        HeroManager.Instance.RemoveMonster(Index);
    }

    /// <summary>Without a network: a second's burn.</summary>
    public void SingleServerTimer() => SingleServer.Instance.Burn(this);

    public virtual void InitState() => Disarm();

    /// <summary>Ends whatever special attack is under way.</summary>
    /// <param name="isCheckFired">What has been fired plays out.</param>
    public virtual void InitSpecialAttack(bool isCheckFired) { }

    // The clips of the special attacks call these at their marked moments, on every client.
    public virtual void SpecialAttack1Ready() { }
    public virtual void SpecialAttack1Fire() { }
    public virtual void SpecialAttack2Ready() { }
    public virtual void SpecialAttack2Fire() { }

    protected virtual void SpecialAttack1Start(bool isClient) { }
    protected virtual void SpecialAttack2Start(bool isClient) { }

    /// <summary>Tells the server whom a special attack has caught, if anyone.</summary>
    protected void ReportHits(eAttackNum attack, IEnumerable<Hero> caught)
    {
        if (caught.Select(hero => hero.Index).ToList() is { Count: > 0 } targets && GetSkillData(attack) is { } skill)
            BattleNetManager.Instance.SendAttackDamage(eAttackTryType.Common, Index, targets, attack, skill.Hit1, GetSyncInfoPos());
    }

    /// <summary>Gives up a special attack that cannot be made.</summary>
    protected void CancelSpecialAttack()
    {
        InitSpecialAttack(isCheckFired: false);
        if (IsControlMe())
            SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animationController = Node.Down<MonsterAnimState>()!;
        animationController.Init(this);
        AI = Node.Ensure<MonsterAI>();
        _renderers = Array.ConvertAll(skins, skin => skin.mRenderer);
        onUncloaked = () => SetMaterial(eMaterialIndex.Default);
    }

    protected override void OnStart()
    {
        if (MonsterInfo is null)
        {
            var sync = new SyncInfoMonster { HitPoint = CharacterData.Instance.GetData(DefaultId)!.HitPoint };
            SetMonsterInfo(new Tolvan.MonsterInfo { Index = DefaultIndex, Id = DefaultId, SyncInfo = sync }, isNewCreate: false);
        }

        hasStarted = true;
        Rebirth();
    }

    /// <remarks>One that is used again comes back before it has its new record, and so enters as it did the last time.</remarks>
    protected override void OnShow()
    {
        if (hasStarted)
            Rebirth();
    }

    void BreakOff()
    {
        InitState();
        InitSpecialAttack(isCheckFired: false);
    }
}
