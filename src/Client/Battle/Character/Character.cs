using Tolvan;

namespace Brimzel.Character;

/// <summary>A fighter of the battle, hero or monster: driven by one client and mirrored by all others.</summary>
public abstract partial class Character : Component
{
    /// <summary>Stands for every slot in <see cref="EnableAttackTrigger"/>.</summary>
    public const int AllTriggers = -1;

    /// <summary>Stands in a message where it could name a character.</summary>
    public const short Nobody = BattleRules.Nobody;

    public const int NoHitReference = -1;
    public const int NoBush = -1;

    const int TriggerSlots = 4;

    /// <summary>How far a blow or a look is tested for walls, in metres.</summary>
    const float WallTestDistance = 10;

    public CharacterMarking marking = null!;

    /// <summary>Nodes that keep their own layer when the character is shown or hidden.</summary>
    public Node[] ignoreChangeLayers = [];

    public CharacterAIDetectTarget aiDetectTarget = null!;

    protected readonly BaseTrigger?[] attackTriggers = new BaseTrigger?[TriggerSlots];

    Animator? animator;

    public eCharacterType characterType { get; protected set; }

    /// <summary>Its number in this battle: heroes from 1, monsters from 1000.</summary>
    public virtual short Index => Nobody;

    public abstract bool IsAI { get; }
    public abstract float ColliderRadius { get; }

    /// <summary>The hero's or the monster's record.</summary>
    public abstract CharacterInfo Info { get; }

    /// <summary>The hit points in its sync record.</summary>
    public abstract float HitPoint { get; set; }

    /// <summary>Null for a player's hero.</summary>
    public CharacterAI? AI { get; protected set; }

    public BuffManager BuffMgr { get; set; } = null!;
    public CharacterEffectPool EffectPool { get; set; } = null!;
    public CharacterMove MoveController { get; set; } = null!;
    public SoundController SoundController => field ??= Node.Ensure<SoundController>();
    public Node MyTransform => Node;

    public eAttackNum AttackNum { get; set; }
    public eWeaponCategory WeaponCategory { get; set; }
    public eEquipmentRarity WeaponRarity { get; set; }
    public eEquipmentAwakening AwakeningGear => Info.AwakeningGear;
    public bool IsAwakeningGear => AwakeningGear != eEquipmentAwakening.None;

    public bool IsMe { get; set; }
    public bool IsDead { get; set; }
    public short KillingHeroSlot { get; set; } = -1;
    public DateTime? RebirthTime { get; set; }

    /// <summary>The hero whose client drives this bot or monster.</summary>
    public int ControlHeroIndex { get; set; } = GameConfig.EMPTY_CONTROL_HERO_INDEX;

    public bool IsControlEmpty => ControlHeroIndex == GameConfig.EMPTY_CONTROL_HERO_INDEX;

    public bool IsImmortalSingleServer { get; set; }
    public bool IsSpecialSkillMove { get; set; }
    public bool IsSpecialSkillRotate { get; set; }
    public bool IsCanGuardOff { get; set; }
    public bool IsAttackSucces { get; set; }
    public bool IsGrabAttackSucces { get; set; }

    /// <summary>It is not dead; whether its node is shown is <see cref="Node.Shown"/>.</summary>
    public bool IsLive => !IsDead;

    public bool IsOnMap => Node.WorldPosition.Y != GameConfig.HideCharacterPosition.Y;

    /// <summary>The volume of the sounds that it makes: the player's own hero is the loudest.</summary>
    public float SoundVolume => IsMe ? 1 : GameConfig.OPPONENTFXVOLUME;

    /// <summary>The character whose body that volume is. Weapons and sensors are nobody's.</summary>
    public static Character? On(Collider volume) =>
        (eMapObjectTag)volume.Node.Tag is >= eMapObjectTag.MyHero and <= eMapObjectTag.Monster ? volume.Node.Get<Character>() : null;

    /// <summary>Whether this client decides its states and reports them.</summary>
    public virtual bool IsControlMe() => false;

    public bool Has(eAbnormal abnormal) => BuffMgr.Stat.IsExisteAbnormal(abnormal);

    public bool Wields(eWeaponCategory category, eEquipmentRarity rarity) => WeaponCategory == category && WeaponRarity == rarity;

    public bool IsWalledOffFrom(Character other) =>
        Utils.IsWallBetweenToTargetCharacter(Node.WorldPosition, other.Node.WorldPosition, WallTestDistance);

    public virtual Design.Skill? GetSkillData(eAttackNum attackNum) => null;

    public virtual void SetTarget(Character? target, bool checkTarget) { }

    public virtual void EndPlayItem(ePlayItemType itemType) { }

    public virtual void FireSpecialSkillForAI(float posX, float posZ, float angle) { }

    public virtual void StartAI()
    {
        AI?.StartAI();
        aiDetectTarget.SetEnable(AI is not null);
    }

    public virtual void StopAI()
    {
        AI?.StopAI();
        aiDetectTarget.Clear();
    }

    /// <summary>Runs whenever its buffs have been folded anew.</summary>
    public virtual void UpdateBuffStat()
    {
        if (!BuffMgr.Stat.IsNewAddAbnormal(eAbnormal.Snare))
            return;

        StopMove(isNetSyncClear: false);
        if (characterType == eCharacterType.Monster && IsControlMe())
            SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    /// <summary>Drops its buffs, effects, blows, driver and movement.</summary>
    public virtual void Clear()
    {
        BuffMgr.Clear();
        EffectPool.DisableAll();
        _isCloaking = false;
        Disarm();
        ControlHeroIndex = GameConfig.EMPTY_CONTROL_HERO_INDEX;
        StopAI();
        StopMove(isNetSyncClear: false);
    }

    public void StopMove(bool isNetSyncClear) => MoveController.Stop(isNetSyncClear);

    public void ForceMove(
        float degree, float time, float distance, CharacterMove.EaseType easeType, bool isMovePhysics = true,
        Action<bool>? onFinished = null) =>
        MoveController.ForceMove(degree, time, distance, easeType, isMovePhysics, onFinished);

    public EffectSystem? Effect(
        eCharacter_CommonEffect effectType, float duration = 0, float scale = 1, bool isLoop = false, Action? onComplete = null) =>
        Effect(ePrefabResourceType.Character_Common, effectType.ToString(), duration, scale, isLoop, onComplete);

    public EffectSystem? Effect(
        ePrefabResourceType type, string resourceName, float duration = 0, float scale = 1, bool isLoop = false,
        Action? onComplete = null) =>
        EffectPool.Effect(type, resourceName, duration, scale, isLoop, onComplete);

    public EffectSystem? Effect(
        eAuraType auraType, DateTime expireTime, float scale, bool isLoop = false, Action? onComplete = null) =>
        EffectPool.Effect(auraType, expireTime, scale, isLoop, onComplete);

    public EffectSystem? AttackEffect(string resourceName) => EffectPool.AttackEffect(resourceName);

    /// <summary>Plays a sound from where it stands.</summary>
    public void PlaySound(eSound sound, float volume) => SoundManager.Instance?.Play(SoundController, sound, volume);

    public void SetAttacktrigger(int index, BaseTrigger? trigger)
    {
        if (index is >= 0 and < TriggerSlots)
            attackTriggers[index] = trigger;
    }

    public void InitAttackTrigger()
    {
        foreach (var trigger in attackTriggers)
        {
            trigger?.SetOwner(this);
            trigger?.IsEnable = false;
        }
    }

    public virtual void EnableAttackTrigger(bool enable, int index, int skillHitReferenceIndex)
    {
        for (var slot = 0; slot < TriggerSlots; slot++)
        {
            if ((index == slot || index == AllTriggers) && attackTriggers[slot] is { } trigger)
            {
                trigger.SetSkillHitReference(skillHitReferenceIndex);
                trigger.IsEnable = enable;
            }
        }
    }

    public void Disarm() => EnableAttackTrigger(false, AllTriggers, NoHitReference);

    /// <summary>Draws or ends the arc behind the weapon of a trigger slot. Unlike arming, this happens on every client.</summary>
    public virtual void ShowSlashArc(bool show, int index) { }

    protected override void OnCreate()
    {
        animator = Node.Down<Animator>();
        MoveController = Node.Ensure<CharacterMove>();
        EffectPool = Node.Ensure<CharacterEffectPool>();
        BuffMgr = Node.Ensure<BuffManager>();
        BuffMgr.Owner = this;
    }
}
