/// <summary>The effects that any character can show; each is named as its template is.</summary>
public enum eCharacter_CommonEffect
{
    Fx_Stun,
    Fx_Blocking_01,
    Fx_Parring_01,
    Fx_GuardBreak_01,
    Fx_Disappear,
    Fx_HideAppear,
    Fx_DashCurse_End,
    Fx_evasion_01,
    fx_heal_01,
    Fx_Cure_01,
    Fx_Condition_Bleeding_Hit,
    Fx_Condition_Burn_Hit,
    Fx_Condition_ElectricShock_Hit,
    Fx_Orb_Attack,
    Fx_Orb_Hp,
    Fx_Orb_MaxHP,
    Fx_CreditShop_Purchase_Get,
    Fx_SpecialRelic_PoolOther_Shock,
    Fx_Monster_FastMove,
}
