/// <summary>Weapon or armour, as the id at which its items begin.</summary>
public enum eEquipType
{
    Weapon = 10000,
    Armor = 20000,
}

/// <summary>The items that every hero starts with.</summary>
public enum eBasicEquipment
{
    Weapon = 10820,
    Head = 20411,
    Body = 20412,
    Cape = 20413,
}

/// <summary>The kinds of weapon.</summary>
public enum eWeaponCategory
{
    None = 0,
    Sword = 1,
    Hammer = 2,
    DualSword = 3,
    GiantSword = 4,
    GiantHammer = 5,
    Halberd = 6,
    QuarterStaff = 7,
    LongSword = 8,
}

/// <summary>The brands of armour.</summary>
public enum eEquipmentCategory
{
    None = 0,
    Dcompany = 1,
    NewEast = 2,
    Beast = 3,
    FourStar = 4,
    BRIMZEL = 5,
    Hazard = 6,
}

/// <summary>How rare an item is; not the rarity digit of a weapon's id.</summary>
public enum eEquipmentRarity
{
    Basic = 0,
    Normal = 1,
    Rare = 2,
    Epic = 3,
    Legend = 4,
}

/// <summary>How far an item is awakened.</summary>
public enum eEquipmentAwakening
{
    None = 0,
    Normal = 1,
    Great = 2,
}

/// <summary>What a weapon puts into the two hands.</summary>
public enum eGearParts
{
    None = 0,
    GearAndShield = 1,
    Gear = 2,
    GearAndGear = 3,
    ShieldAndShield = 4,
}

/// <summary>The hand that holds a piece of a weapon.</summary>
public enum eGearPartsPos
{
    Right = 0,
    Left = 1,
}

/// <summary>What a weapon does when its fever gauge is full.</summary>
public enum eGearFeverType
{
    None = 0,
    Buff = 1,
    ItemSelect = 2,
    HitReference = 3,
    CoolTimeZero = 4,
}

/// <summary>What a fever draw gives.</summary>
public enum eFeverItemSelectType
{
    Orb = 1,
    ConditionEffect = 2,
    Credit = 3,
}

/// <summary>The frame around the icon of a legend ability.</summary>
public enum eLegendAbilityIconFrameType
{
    None = 0,
    ButtonType = 1,
    BuffType = 2,
}
