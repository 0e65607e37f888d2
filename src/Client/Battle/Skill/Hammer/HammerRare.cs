using Tolvan;

namespace Brimzel.Character;

/// <summary>Marks the aimed point, which is struck a moment later.</summary>
public sealed class HammerRare : FiringSkill
{
    public override void Fire(SyncInfoSpecialSkill info)
    {
        base.Fire(info);
        var mark = ShowOnGround(
            eGame_Hero_Hammer_RareEffect.Fx_HammerAndShield_SpecialSkill_Type_A_02, Target, Skill1Data.GuideUiPointerLength);
        (mark as HammerTypeAEffectDamage)?.StartDamageDelayTime(owner.Index, IsDrivenHere);
    }
}
