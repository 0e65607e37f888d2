/// <summary>The effects of the legend sword that stand on the ground.</summary>
public enum eGame_Hero_Sword_LegendEffect
{
    Fx_SortSword_Legend_Skill_Explosion,
    Fx_SortSword_Legend_Skill_ThrowHit,
}

/// <summary>The effects of the rare hammer that stand on the ground.</summary>
public enum eGame_Hero_Hammer_RareEffect
{
    Fx_HammerAndShield_SpecialSkill_Type_A_02,
}

/// <summary>The effects of the legend hammer that stand on the ground.</summary>
public enum eGame_Hero_Hammer_LegendEffect
{
    FX_HammerAndShield_SpecialSkill_LE_Bottom01,
    Fx_Hammer_Legend_FeverHit,
}

/// <summary>The effects of the legend dual blades that stand on the ground.</summary>
public enum eGame_Hero_DualBlade_LegendEffect
{
    Fx_DualBlade_Legend_SpecialSkill,
}

/// <summary>The effects of the rare giant sword that stand on the ground.</summary>
public enum eGame_Hero_GiantSword_RareEffect
{
    Fx_Greatsword_Specialskill_Type_A_Hit_01,
    Fx_Greatsword_Specialskill_Type_A_Hit_02,
    Fx_Greatsword_Specialskill_Type_A_Hit_03,
    Fx_Greatsword_Specialskill_Type_A_Hit_04,
}

/// <summary>The effects of the epic giant sword that stand on the ground.</summary>
public enum eGame_Hero_GiantSword_EpicEffect
{
    Fx_GSword_TypeB_SpecialSkill_Landing_01,
    Fx_GSword_TypeB_SpecialSkill_Landing_02,
}

/// <summary>The effects of the legend giant sword that stand on the ground.</summary>
public enum eGame_Hero_GiantSword_LegendEffect
{
    Fx_GiantSword_Legend_SpecialSkill,
    Fx_GiantSword_Legend_SpecialSkill_Trail,
    Fx_GreatSword_SpecialSkill_Aim,
}

/// <summary>The effects of the normal giant hammer that stand on the ground.</summary>
public enum eGame_Hero_GiantHammer_NormalEffect
{
    Fx_GreatHammer_SpecialSkill_Aim,
}

/// <summary>The effects of the epic halberd that stand on the ground.</summary>
public enum eGame_Hero_Halberd_EpicEffect
{
    Fx_Halberd_Epic_Hit,
}

/// <summary>The effects of the legend halberd that stand on the ground.</summary>
public enum eGame_Hero_Halberd_LegendEffect
{
    Fx_Halberd_Legend_FeverHit,
}

/// <summary>The effects of the rare staff that stand on the ground.</summary>
public enum eGame_Hero_QuarterStaff_RareEffect
{
    Fx_QuarterStaff_SpecialSkill_Type_A_Swing_01,
    Fx_QuarterStaff_SpecialSkill_Type_A_Swing_02,
}

/// <summary>The effects of the legend staff that stand on the ground.</summary>
public enum eGame_Hero_QuarterStaff_LegendEffect
{
    Fx_QuaterStaff_Specialskill_Type_A_Hit_01_Dummy,
    Fx_QuaterStaff_Specialskill_Type_A_Hit_02_Dummy,
}
