/// <summary>Lets a weapon with moving parts play along with its hero.</summary>
public sealed class HeroGearAnimState : Component
{
    public enum eHeroGearAnimationState
    {
        Attack1,
        Attack2,
        Attack3,
        Attack4,
        Attack5,
        Attack6,
        Attack7,
        Attack8,
        Move,
        CombatStance,
        NormalStance,
        Transform_In,
        Transform_Out,
        SpecialSkill1Start,
        SpecialSkill1Action1,
        SpecialSkill1Action2,
    }

    /// <summary>The weapon's own; a rigid one has none.</summary>
    public Animator? animator { get; set; }

    public void SetAnimationState(eHeroGearAnimationState state)
    {
        if (Enum.GetName(state) is { } trigger)
            animator?.Fire(trigger);
    }
}
