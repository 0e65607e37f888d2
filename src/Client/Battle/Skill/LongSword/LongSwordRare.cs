namespace Brimzel.Character;

/// <summary>Sends a wave along the aim.</summary>
public sealed class LongSwordRare : LongSwordCommon
{
    protected override bool TurnsToAim => true;

    protected override void TakeDrawnEffect(eSpecialSkillCommand command) => SendSpecialSkillFire();
}
