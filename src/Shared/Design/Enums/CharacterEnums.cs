/// <summary>Whether a fighter is a hero or a monster.</summary>
public enum eCharacterType
{
    Hero = 0,
    Monster = 1,
}

/// <summary>The model and effects of a fighter.</summary>
public enum eCharacterResourceType
{
    Basic_Male = 0,
    Basic_Female = 1,
    ExcubitorMachina = 2,
    Intercessor = 3,
    Intercessor_Special = 4,
    ExcubitorMachina_Desert = 5,
    ExcubitorMachina_Event = 6,
    Max = 7,
}

/// <summary>The body of a hero.</summary>
public enum eSex
{
    Male = 0,
    Female = 1,
}

/// <summary>The heroes that can wear an item.</summary>
public enum eAvailableSex
{
    All = 0,
    Female = 1,
    Male = 2,
}

/// <summary>The gestures of an emoticon set.</summary>
public enum eEmoticonType
{
    Dance = 0,
    Emoticon_Happy = 1,
    Emoticon_Surprise = 2,
    Emoticon_Sad = 3,
    Emoticon_Angry = 4,
    Max = 5,
}

/// <summary>What a fighter is doing: its own actions from 0, reactions and special states from 100.</summary>
public enum eBehaviourState : short
{
    None = 0,
    Idle = 1,
    Attack1 = 2,
    Attack2 = 3,
    Attack3 = 4,
    Attack4 = 5,
    Attack5 = 6,
    Attack6 = 7,
    Attack7 = 8,
    Attack8 = 9,
    SpecialSkill1 = 10,
    SpecialSkill2 = 11,
    GuardBreak = 12,
    Fall = 13,
    BeParriedEnd = 14,
    GuardOn = 15,
    GuardOff = 16,
    SheathWeapon = 17,
    UnSheathWeapon = 18,
    Move = 19,
    Dash = 20,
    Grab = 21,
    GuardingGrab = 22,
    Blow = 100,
    BeHit = 101,
    Impact = 102,
    KnockBack = 103,
    KnockDown = 104,
    KnockUp = 105,
    BeGuarded = 106,
    BeParried = 107,
    Parry = 108,
    Dead = 109,
    Landing = 110,
    FastMove = 111,
    SelectingChest = 112,
    LootingJarOfSouls = 113,
    TouchRelic = 114,
    VictoryPose = 115,
    DefeatPose = 116,
    MapIn = 117,
    HalberdNormalSkillTarget = 118,
    HalberdRareSkillTarget = 119,
    Emotion = 120,
    Groggy = 121,
}

/// <summary>Whether a hero has its weapon drawn.</summary>
public enum eStance
{
    CombatStance = 0,
    NormalStance = 1,
}

/// <summary>The first or second press of a special skill.</summary>
public enum eSpecialSkillCommand
{
    Command1 = 0,
    Command2 = 1,
}

/// <summary>The stance in which a special skill leaves its hero.</summary>
public enum eSpecialSkillEndState
{
    ForceNormalStance = 0,
    ForceAttackComboStance = 1,
    HoldStacne = 2,
}

/// <summary>The materials that a hero can be drawn with.</summary>
public enum eMaterialIndex
{
    Default = 0,
    Disappear = 1,
    Cloaking = 2,
}

/// <summary>The stats that the screens list for a hero.</summary>
public enum eAllStats
{
    Expertness = 0,
    Damage = 1,
    Hp = 2,
    Stamina = 3,
    CriticalChance = 4,
    CriticalDamage = 5,
    ConditionEffectRecovery = 6,
    FastPostureRecovery = 7,
    CriticalResist = 8,
    DamageEffectResist = 9,
    BeParriedRecovery = 10,
    Toughness = 11,
    Stability = 12,
    Weight = 13,
    Visibility = 14,
    GuardRange = 15,
}

/// <summary>The weight classes.</summary>
public enum eWeightAlterationType
{
    VeryLight = 0,
    Light = 1,
    Normal = 2,
    Heavy = 3,
    VeryHeavy = 4,
}
