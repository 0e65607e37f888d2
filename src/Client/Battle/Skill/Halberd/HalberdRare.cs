namespace Brimzel.Character;

/// <summary>Hooks all in the sector before the hero, and has the server pull them in.</summary>
public sealed class HalberdRare : SectorSkill
{
    public override bool IsCanTargeting(Character? target) => base.IsCanTargeting(target) && !target!.IsIgnorePhysicsState;

    public override void End()
    {
        owner.Disarm();
        base.End();
    }

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        owner.Disarm();
        base.TakeEffect(command);
        foreach (var hooked in Area.Targets)
            BattleNetManager.Instance.SendSpecialSkillTarget(owner.Index, hooked);
    }
}
