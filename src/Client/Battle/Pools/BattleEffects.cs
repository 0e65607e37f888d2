/// <summary>The effects that every battle has, by the names of their prefabs.</summary>
public enum eGame_CommonEffect
{
    Fx_Bloodsucking_Hit_Projectile,
    Fx_Blunt_Back_Hit_01,
    Fx_Blunt_Critical_Hit_01,
    Fx_Blunt_Hit_01,
    Fx_Condition_Hit_01,
    Fx_LongSword_Legend_Slash_Back_Hit,
    Fx_LongSword_Legend_Slash_Critical_Hit,
    Fx_LongSword_Legend_Slash_Hit,
    Fx_Obstacle_Hit,
    Fx_Slash_Back_Hit_01,
    Fx_Slash_Critical_Hit_01,
    Fx_Slash_Hit_01,
    Fx_Teleport_MovePoint,
    Fx_Teleport_StartPoint,
}

/// <summary>The areas of play items.</summary>
public enum eGame_TeamMatchEffect
{
    Fx_AdvanceArea,
    Fx_CureArea,
    Fx_HealArea,
    Fx_ProtectArea,
    Fx_SilenceArea,
    Fx_SlowArea,
}

/// <summary>The effects of the things on a map.</summary>
public enum eGame_MapObjectEffect
{
    Fx_BreakObject_Disappear,
    Fx_CreditDeviceExecution,
    Fx_CreditShopPurchase,
    Fx_FinalStageOpen,
    Fx_Gate_Appear,
    Fx_Gate_Disappear,
    Fx_Gate_Hit,
    Fx_Gate_Open,
    Fx_IceWall_Obstacle_Break,
    Fx_IceWall_Obstacle_End,
    Fx_OrbDeviceExecution,
    Fx_Snare_End,
    Fx_Snare_Start,
    Fx_Supply_UseFinish,
    Fx_Supply_UseFinish_Core,
    Fx_WarpArrive,
    Fx_WarpStart,
}
