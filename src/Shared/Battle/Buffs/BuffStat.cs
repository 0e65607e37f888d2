/*
 * Accumulates the effect of buffs in one reusable object. A fold starts with Init, which makes
 * everything neutral, and then calls Add once for each live buff; Add sets state bits through
 * StatesOf, multiplies the speed and leaves the other modifiers to AddModifiers. Some modifiers
 * are multiplied, some summed and some overwritten, so only for the last kind does the order of
 * the buffs matter. The state bits of the fold before are kept, which lets callers ask what has
 * just begun or ended.
 */
using Brimzel.Design;

/// <summary>The sum of a character's live buffs: its abnormal states, those before the last change, and its modifiers.</summary>
public sealed class BuffStat
{
    /// <summary>
    /// Bit sets: the states of the running fold, and those that stood when Init was last called.
    /// </summary>
    eAbnormal abnormal;
    eAbnormal previous;

    /// <summary>
    /// Needed because a float starts at 0, and a factor of 0 would stay 0 through every
    /// multiplication.
    /// </summary>
    public BuffStat() => Init();

    public float FixedBodySize { get; private set; }
    public float MoveSpeed { get; private set; }
    public float BleedDamageRate { get; private set; }
    public float AttackPower { get; private set; }
    public float MaxStamina { get; private set; }
    public float StaminaIncrease { get; private set; }
    public float BurnDamagePerSec { get; private set; }
    public float DashCoolTime { get; private set; }
    public float SightLen { get; private set; }
    public float CriticalChance { get; private set; }
    public float DamageReflection { get; private set; }
    public float Stability { get; private set; }
    public float SightFixed { get; private set; }
    public float DamageEffectResist { get; private set; }
    public float CriticalResist { get; private set; }
    public float DefenceDamageRate { get; private set; }
    public float AddFeverAttackDamageRate { get; private set; }
    public float AddFeverGuardDamageRate { get; private set; }
    public float FixedDashCoolTime { get; private set; }
    public float AttackDamageAdd { get; private set; }

    // No condition changes these.
    public float HitReferencAttackPower => 0;
    public float HealPerSec => 0;
    public float CriticalDamageRate => 0;
    public float HpMax => 1;
    public float CreditGetRate => 1;
    public float RelicDebufRateAdd => 0;
    public float HyperArmorRate => 1;

    /// <summary>Begins a new fold: the states become the previous ones and every modifier is neutral.</summary>
    public void Init()
    {
        // Must come before the reset, or the previous states would be lost and every state would
        // look new.
        previous = abnormal;
        abnormal = eAbnormal.None;

        // Factors, multiplied together, so neutral is 1: buffs of 0.5 and 0.8 on one of them leave
        // 0.4.
        MoveSpeed = BleedDamageRate = MaxStamina = StaminaIncrease = DashCoolTime = SightLen = DefenceDamageRate = 1;
        // Sums, so neutral is 0: buffs of 0.25 and 0.5 on one of them give 0.75.
        AttackPower = BurnDamagePerSec = CriticalChance = Stability = CriticalResist = AttackDamageAdd = 0;
        // Overwritten, not combined: the buff folded last decides the value, and 0 remains when no
        // buff sets it. The two fever rates below follow the same rule.
        FixedBodySize = DamageReflection = SightFixed = DamageEffectResist = FixedDashCoolTime = 0;
        AddFeverAttackDamageRate = AddFeverGuardDamageRate = 0;
    }

    /// <summary>
    /// Lasts only until the next Init, since a fold rebuilds the states from the buffs alone.
    /// </summary>
    public void AddeAbnormal(eAbnormal bits) => abnormal |= bits;

    /// <summary>
    /// Leaves the previous states alone, so a bit they held now counts as newly removed. The next
    /// fold sets it again if a live buff still carries it.
    /// </summary>
    public void RemoveAbnormal(eAbnormal bits) => abnormal &= ~bits;

    /// <summary>Whether all the bits are set.</summary>
    public bool IsExisteAbnormal(eAbnormal bits) => (abnormal & bits) == bits;

    /// <summary>
    /// True as soon as one of several bits is missing. With only Burn set, asking for Burn and
    /// Bleed together gives true here and true from IsAnyAbnormal as well.
    /// </summary>
    public bool IsNotExisteAbnormal(eAbnormal bits) => !IsExisteAbnormal(bits);

    public bool IsAnyAbnormal(eAbnormal bits) => (abnormal & bits) != 0;

    /// <summary>
    /// For several bits, true in the fold that completes the set, even if some of them were there
    /// before.
    /// </summary>
    public bool IsNewAddAbnormal(eAbnormal bits) => (previous & bits) != bits && IsExisteAbnormal(bits);

    /// <summary>
    /// For several bits, losing one of a formerly complete set is enough.
    /// </summary>
    public bool IsNewRemoveAbnormal(eAbnormal bits) => (previous & bits) == bits && !IsExisteAbnormal(bits);

    /// <summary>Folds one buff in.</summary>
    /// <param name="chilledSpeed">When above 0, the speed factor that the wearer's armour sets in place of a frostbite's own.</param>
    public void Add(ConditionEffect buff, float chilledSpeed = 0)
    {
        var (type, first, second) = ((eConditionType)buff.ConditionType, buff.Variable1, buff.Variable2);

        // Two buffs may set the same bit. When one of them ends, the next fold still finds it in
        // the other, so no counting is needed.
        abnormal |= StatesOf(type);
        // Every type passes through this product, and those not named multiply by 1. A Burn with a
        // first value of 0.5 and a MoveSpeed of 1.2 together give 0.6. The armour's factor
        // replaces a frostbite's own value but is still multiplied with the other buffs.
        MoveSpeed *= type switch
        {
            eConditionType.Frostbite => chilledSpeed > 0 ? chilledSpeed : first,
            eConditionType.HalberdLegendSkillTransform => second,
            eConditionType.Burn or eConditionType.MoveSpeed or eConditionType.MoveSpeed_DashCoolTime
                or eConditionType.AttackExpire_Invisible_MoveSpeed or eConditionType.MoveSpeed_NoDash
                or eConditionType.MoveSpeed_PlayItemArea or eConditionType.WideSlow or eConditionType.DualSwordBasicSpecial
                or eConditionType.MoveSpeed_Invincibility or eConditionType.StaminaLimitless => first,
            _ => 1,
        };
        AddModifiers(type, first, second);
    }

    /// <summary>
    /// Which of the two values a modifier takes depends on the type, and the speed has been dealt
    /// with before. A type without a case, such as Snare, changes nothing here and may still set a
    /// state.
    /// </summary>
    void AddModifiers(eConditionType type, float first, float second)
    {
        switch (type)
        {
            case eConditionType.Burn:
                // The first value has gone into the speed, so the damage is the second. It adds
                // up: burns of 3 and 5 per second make 8.
                BurnDamagePerSec += second;
                break;
            case eConditionType.Bleed:
                BleedDamageRate *= first;
                break;
            case eConditionType.AttackPower or eConditionType.AttackPower_FillSpecialSkill:
                AttackPower += first;
                break;
            case eConditionType.MoveSpeed_DashCoolTime:
                // The first value was the speed factor, unlike in plain DashCoolTime below, which
                // carries its factor first.
                DashCoolTime *= second;
                break;
            case eConditionType.DashCoolTime:
                DashCoolTime *= first;
                break;
            case eConditionType.DefenceDamage or eConditionType.DefenceDamage_FillSpecialSkill:
                DefenceDamageRate *= first;
                break;
            case eConditionType.CriticalResist:
                CriticalResist += first;
                break;
            case eConditionType.SightLen or eConditionType.SightLen_MiniMapAll or eConditionType.SightLen_MiniMapAll_ConfuseImmune:
                SightLen *= first;
                break;
            case eConditionType.StaminaIncrease or eConditionType.Drained:
                StaminaIncrease *= first;
                break;
            case eConditionType.MaxStamina:
                MaxStamina *= first;
                break;
            case eConditionType.CriticalChance or eConditionType.CriticalChance_DecAttackStamina:
                CriticalChance += first;
                break;
            case eConditionType.SwordEpicSpecial:
                Stability += first;
                break;
            case eConditionType.DualSwrodEpicSpecial:
                // Shares this field with SightLenAbsolute, so with both live the one folded later
                // sets the sight. The second value is multiplied in and does not depend on order.
                SightFixed = first;
                DefenceDamageRate *= second;
                break;
            case eConditionType.HammerEpicSepcial:
                DamageReflection = first;
                break;
            case eConditionType.GiantHammerRareSpecial_1:
                DamageEffectResist = first;
                break;
            case eConditionType.HalberdLegendSkillTransform:
                // Here the first value is the body size; Add has taken the second as the speed
                // factor.
                FixedBodySize = first;
                break;
            case eConditionType.SightLenAbsolute:
                SightFixed = first;
                break;
            case eConditionType.DualSwordLegendFeverBuff:
                AddFeverAttackDamageRate = first;
                AddFeverGuardDamageRate = second;
                break;
            case eConditionType.FixedDashCoolTime:
                FixedDashCoolTime = first;
                break;
            case eConditionType.AttackDamageAdd:
                AttackDamageAdd += first;
                break;
        }
    }

    /// <summary>
    /// A combined condition sets several bits at once, so a check for one effect need not know
    /// every condition that brings it: NoSkill holds under Silence as well as under the condition
    /// of its own name. The combined sight condition likewise sets ConfuseImmune, by which
    /// Immunity.AgainstBuff turns away both kinds of confusion. Types not listed set no bit.
    /// </summary>
    static eAbnormal StatesOf(eConditionType type) => type switch
    {
        eConditionType.Burn => eAbnormal.Burn,
        eConditionType.Frostbite => eAbnormal.Frostbite,
        eConditionType.Bleed => eAbnormal.Bleed,
        eConditionType.ElectricShock => eAbnormal.ElectricShock,
        eConditionType.DetectHide => eAbnormal.DetectHide,
        eConditionType.DetectWall => eAbnormal.DetectWall,
        eConditionType.DetectHide_DetectWall or eConditionType.DetectHide_DetectWall_RemoveDebuff =>
            eAbnormal.DetectHide | eAbnormal.DetectWall,
        eConditionType.Cloaking or eConditionType.AttackExpire_Invisible_MoveSpeed => eAbnormal.Cloaking,
        eConditionType.SightLen or eConditionType.SightLen_MiniMapAll => eAbnormal.SightLen,
        eConditionType.SightLen_MiniMapAll_ConfuseImmune => eAbnormal.SightLen | eAbnormal.ConfuseImmune,
        eConditionType.InfinityStamina or eConditionType.StaminaLimitless => eAbnormal.InfinityStamina,
        eConditionType.InfinityStamina_SnareImmune => eAbnormal.InfinityStamina | eAbnormal.SnareImmune,
        eConditionType.Confuse_Default => eAbnormal.Confuse_Default,
        eConditionType.Confuse_Special => eAbnormal.Confuse_Special,
        eConditionType.ConfuseImmune => eAbnormal.ConfuseImmune,
        eConditionType.Snare => eAbnormal.Snare,
        eConditionType.SnareImmune => eAbnormal.SnareImmune,
        eConditionType.Heal_Invincibility or eConditionType.GiantHammerRareSpecial_2 or eConditionType.MoveSpeed_Invincibility =>
            eAbnormal.Immortal,
        eConditionType.MoveSpeed_NoDash => eAbnormal.NoDash,
        eConditionType.MoveSpeed_PlayItemArea => eAbnormal.PlayItemAreaMoveSpeed,
        eConditionType.DamageEffectImmune => eAbnormal.DamageEffectImmune,
        eConditionType.AttackActionSkip_DamageEffectImmune => eAbnormal.DamageEffectImmune | eAbnormal.AttackSkip,
        eConditionType.Silence => eAbnormal.NoPlayItem | eAbnormal.NoSkill,
        eConditionType.NoSkill => eAbnormal.NoSkill,
        eConditionType.NoGuard => eAbnormal.NoGaurd,
        eConditionType.AttackPower_FillSpecialSkill or eConditionType.DefenceDamage_FillSpecialSkill => eAbnormal.FillSpecialSkill,
        eConditionType.HammerEpicSepcial => eAbnormal.Thornmail,
        eConditionType.HalberdLegendSkillTransform => eAbnormal.HalberdLegendSkillTransform,
        eConditionType.CantParryAttack => eAbnormal.CantParryAttack,
        eConditionType.AttackSuccessShowInBush => eAbnormal.ShowInBush,
        eConditionType.MinHpAttackDamageRate => eAbnormal.MinHpAttackDamageRate,
        eConditionType.MinHpBloodSuck => eAbnormal.MinHpBloodSuck,
        _ => eAbnormal.None,
    };
}
