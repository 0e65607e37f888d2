namespace Brimzel.Character;

/// <summary>Strikes all around twice, and fires with each stroke.</summary>
public sealed class LongSwordLegend : LongSwordCommon
{
    protected override void TakeDrawnEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        StrikeAround(command);
    }
}
