namespace Brimzel.Character;

/// <summary>The skill of every basic weapon: the hero puts it away and heals over time.</summary>
public sealed class BasicGearSkill : SpecialSkill
{
    protected override bool TurnsToAim => false;

    protected override IEnumerator<Wait> UseProcess()
    {
        owner.Stance = eStance.NormalStance;
        yield return Play(eHeroAnimationState.SpecialSkill1Start);
        if (WasPlayedThrough)
            SendSpecialSkillFire();

        yield return Wait.For(HealProcess());
        End();
    }

    /// <summary>The server does the healing; this only waits for it.</summary>
    IEnumerator<Wait> HealProcess()
    {
        IsSpecialSkillIgnoreHitEffect = false;

        var (interval, each, total) = (Skill1Data.VariableValue1, Skill1Data.VariableValue2, Skill1Data.VariableValue3);
        var goal = MathF.Min(owner.HitPoint + total, owner.Stat.HitPointMax) - 1;
        for (var elapsed = 0f; owner.HitPoint < goal && elapsed <= total / each * interval; elapsed += Time.RealDelta)
            yield return Wait.Frame;
    }
}
