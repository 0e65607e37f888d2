/// <summary>The prefabs of what play items leave on the map.</summary>
public enum ePlayItemPrefab
{
    Blackhole,
    CloudKillArea,
    HealArea,
    IceWall,
    SnareMine,
}

/// <summary>The prefabs of what weapon skills throw or set up.</summary>
public enum eSpecialSkillPrefab
{
    GiantHammerLegendProjectile,
    HammerNormalSkillObstacle,
    LongSwordRareAwakeningSkillProjectile,
    LongSwordRareSkillProjectile,
    QuarterStaffNormalSkillObstacle,
    QuarterStaffNormalSkillObstacle_Awakening,
    SwordLegendProjectile,
    SwordNormalAwakeningSkillProjectile,
    SwordNormalSkillProjectile,
}

/// <summary>The prefabs of the things on a map.</summary>
public enum eMapObjPrefab
{
    BreakObject_1,
    Chest,
    CreditDevice,
    CreditShop,
    FieldDropCredit,
    FinalStageGate,
    FootMark,
    JarOfSouls,
    LimitZone,
    ObstructGate,
    OrbDevice_Heal,
    Orb_Attack,
    Orb_Hp,
    Orb_MaxHp,
    Relic,
    RewardAnim,
    SummonArea,
    SummonAreaTrigger,
    Supply,
    TireSkidMark,
    WarpArriveZone,
    WarpSelectStartZone,
    WarpStartZone,
}
