using Brimzel.String.Notification;
using Tolvan;
using static eEquipmentRarity;
using static eWeaponCategory;

namespace Brimzel.Character;

/// <summary>
/// The charged ability of a hero's weapon. The driving client runs a use and reports it; the others replay what is relayed.
/// </summary>
public abstract partial class SpecialSkill : Component
{
    /// <summary>Seconds by which a bot's cool-down outlasts a player's.</summary>
    public const float AI_COOLTIME_ADD = 5;

    float _chargeTime;
    bool _isReservationClearCoolTime;

    public enum eSkillNo
    {
        SpecialSkill1,
        SpecialSkill2,
    }

    public Hero owner => field ??= Node.Get<Hero>()!;

    public Design.Skill Skill1Data => owner.GetSkillData(eAttackNum.SpecialSkill1)!;
    public Design.Skill? Skill2Data => owner.GetSkillData(eAttackNum.SpecialSkill2);

    /// <summary>The server's word that a team-mate or a watched hero could use it now.</summary>
    public bool IsSpecialSkillOn { get; set; }

    /// <summary>Hits hurt the owner, but do not throw it out of the skill.</summary>
    public bool IsSpecialSkillIgnoreHitEffect { get; set; }

    /// <summary>From a use to the end of its cool-down.</summary>
    public bool IsPlaying { get; set; }

    /// <summary>From a use to its <see cref="End"/>.</summary>
    public bool IsProcessing { get; set; }

    /// <summary>From the take-off of a leap to its <see cref="End"/>: the owner is above whatever lies on the ground.</summary>
    public bool IsAloft { get; protected set; }

    public bool IsCoolTiming { get; set; }

    public int MaxCount { get; set; } = 1;

    /// <summary>The uses that are charged.</summary>
    public int Count
    {
        get;
        set
        {
            var before = field;
            field = Math.Min(value, MaxCount);
            if (field != before && owner.IsMe)
                NotificationCenter.Instance.PostNotification(this, DPadControl.SpecialSkillCountUpdate);
        }
    }

    /// <summary>Seconds of charge, as the server counts them.</summary>
    public float ChargeTime
    {
        get => _chargeTime;
        set
        {
            _chargeTime = MathF.Min(value, MaxChargeTime);
            var uses = MaxCount;
            while (uses > 0 && _chargeTime < ChargeTimeValue * uses)
                uses--;

            Count = uses;
        }
    }

    /// <summary>The charge that one use costs.</summary>
    public float ChargeTimeValue => Gear.SpecialSkillChargeTime;

    public float MaxChargeTime => ChargeTimeValue * MaxCount;

    /// <summary>How far the next use is charged, from 0 to 1.</summary>
    public float ChargeTimeAmount =>
        ChargeTimeValue == 0 ? 0 : Math.Clamp((_chargeTime - ChargeTimeValue * Count) / ChargeTimeValue, 0, 1);

    /// <summary>When the present cool-down began.</summary>
    public DateTime? UseTime { get; set; }

    public float MaxCoolTime { get; set; }

    public float RemainCoolTime =>
        UseTime is { } used ? MathF.Max(MaxCoolTime - (float)(GameConfig.NowTime - used).TotalSeconds, 0) : 0;

    public virtual bool IsCanUse => Count >= 1 && !IsPlaying;

    /// <summary>The weapon has one skill for each stance.</summary>
    public virtual bool IsDualSkill => false;

    /// <summary>Its guide may change while the player aims.</summary>
    public virtual bool IsChangeGuideSkill => false;

    public virtual int GuideUIPointerScale => 1;

    Design.Gear Gear => owner.HeroInfo.GearDataInfo!;

    /// <summary>A new skill for that weapon; null when it has none.</summary>
    public static SpecialSkill? Of(eWeaponCategory category, eEquipmentRarity rarity) => (category, rarity) switch
    {
        (_, Basic) => new BasicGearSkill(),
        (Sword, Normal) => new SwordNormal(),
        (Sword, Rare) => new SwordRare(),
        (Sword, Epic) => new SwordEpic(),
        (Sword, Legend) => new SwordLegend(),
        (Hammer, Normal) => new HammerNormal(),
        (Hammer, Rare) => new HammerRare(),
        (Hammer, Epic) => new HammerEpic(),
        (Hammer, Legend) => new HammerLegend(),
        (DualSword, Normal) => new DualSwordNormal(),
        (DualSword, Rare) => new DualSwordRare(),
        (DualSword, Epic) => new DualSwordEpic(),
        (DualSword, Legend) => new DualSwordLegend(),
        (GiantSword, Normal) => new GiantSwordNormal(),
        (GiantSword, Rare) => new GiantSwordRare(),
        (GiantSword, Epic) => new GiantSwordEpic(),
        (GiantSword, Legend) => new GiantSwordLegend(),
        (GiantHammer, Normal) => new GiantHammerNormal(),
        (GiantHammer, Rare) => new GiantHammerRare(),
        (GiantHammer, Epic) => new GiantHammerEpic(),
        (GiantHammer, Legend) => new GiantHammerLegend(),
        (Halberd, Normal) => new HalberdNormal(),
        (Halberd, Rare) => new HalberdRare(),
        (Halberd, Epic) => new HalberdEpic(),
        (Halberd, Legend) => new HalberdLegend(),
        (QuarterStaff, Normal) => new QuarterStaffNormal(),
        (QuarterStaff, Rare) => new QuarterStaffRare(),
        (QuarterStaff, Epic) => new QuarterStaffEpic(),
        (QuarterStaff, Legend) => new QuarterStaffLegend(),
        (LongSword, Rare) => new LongSwordRare(),
        (LongSword, Epic) => new LongSwordEpic(),
        (LongSword, Legend) => new LongSwordLegend(),
        _ => null,
    };

    public Design.Skill GetSkill1Data() => Skill1Data;

    public virtual Design.Skill GetCurrentSkillData() => Skill1Data;

    public void SetMaxCoolTime() => MaxCoolTime = Gear.SpecialSkillCoolTime * (1 - owner.Stat.SpecialSkillCoolTimeSub_Rate);

    public void ChangeMaxCoolTime(float seconds) => MaxCoolTime = seconds;

    /// <summary>Grants one more use.</summary>
    public void FillSpecialSkill()
    {
        _chargeTime = ChargeTimeValue;
        Count++;
    }

    /// <summary>Takes up the cool-down of a use made at that time, if any of it is left.</summary>
    public void SetUseTime(DateTime time)
    {
        UseTime = time;
        IsPlaying = IsProcessing = IsCoolTiming = RemainCoolTime > 0;
        if (IsPlaying && owner.IsAI)
            UseTime = time.AddSeconds(AI_COOLTIME_ADD);
    }

    /// <summary>Ends the cool-down; during a use, as soon as that is over.</summary>
    public void ClearCoolTime()
    {
        _isReservationClearCoolTime = IsProcessing;
        if (!IsProcessing)
            UseTime = GameConfig.NowTime.AddSeconds(-MaxCoolTime);
    }

    /// <summary>Forgets the last use and its cool-down.</summary>
    public void Ended()
    {
        IsPlaying = IsProcessing = IsCoolTiming = false;
        angleY = gageStep = targetPosX = targetPosZ = 0;
        targetIdx = Character.Nobody;
        UseTime = null;
    }

    protected override void OnCreate() => SetMaxCoolTime();

    protected override void Frame()
    {
        if (IsCoolTiming && RemainCoolTime == 0)
            Ended();
    }
}
