/// <summary>The grades of drone.</summary>
public enum eDroneType
{
    None = 0,
    Common = 1,
    Deluxe = 2,
    Luxury = 3,
}

/// <summary>What a drone can do for its hero.</summary>
public enum eDroneAbility
{
    ViewHpInfo = 1,
    GetAllChestItem = 2,
    UseObstructGate = 3,
    SupplyUseTime = 4,
    GearLvUpLuck = 5,
    CreditShopAddItem = 6,
    DetectEnemy = 8,
    RelicOrDeviceRemainTime = 9,
    LimitZoneDamageResist = 12,
    LimitZoneCenterView = 13,
    MoveSpeed = 14,
    Visibility = 15,
    AddHpMax = 16,
    FootMarkDuration = 17,
    GearLvUp = 18,
    AddStamina = 19,
    TeamAddMaxHp = 20,
    TeamAddMaxStamina = 21,
    RebirthDeleyTime = 22,
    GuardRangeAdd = 23,
    DefenceDamageSub_Rate = 24,
    TickAddCredit = 25,
    CriticalChance = 26,
    CriticaltResist = 27,
    CriticalDamageRate = 28,
    FrostbiteImmune = 29,
}

/// <summary>The drone abilities that battle objects ask for, as a set.</summary>
[Flags]
public enum eDroneAbilityFlag
{
    None = 0,
    ViewHpInfo = 1 << 0,
    GetAllChestItem = 1 << 1,
    UseObstructGate = 1 << 2,
    SupplyUseTime = 1 << 3,
    GearLvUpLuck = 1 << 4,
    CreditShopAddItem = 1 << 5,
    DetectEnemy = 1 << 6,
    RelicOrDeviceRemainTime = 1 << 7,
    LimitZoneDamageResist = 1 << 8,
    LimitZoneCenterView = 1 << 9,
    MoveSpeed = 1 << 10,
    Visibility = 1 << 11,
    FootMarkDuration = 1 << 12,
    FrostbiteImmune = 1 << 13,
}

/// <summary>The colour of an ability's line on the drone page.</summary>
public enum eDroneAbilityTextColor
{
    White = 0,
    Blue = 1,
}

/// <summary>Whether a drone is listed only for those who own it.</summary>
public enum eDroneShowConditionOwned
{
    None = 0,
    IsShow = 1,
}

/// <summary>What a drone is doing in battle.</summary>
public enum eDroneBehaviourState
{
    Idle = 0,
    Move = 1,
    Hacking = 2,
    Emotion = 3,
    Surprise = 4,
    OwnerDead = 5,
}
