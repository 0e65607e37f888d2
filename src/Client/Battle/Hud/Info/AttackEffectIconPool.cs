/*
 * Fills a fixed row of icons with the effects of one skill. Set clears the row, then AddCondition
 * takes an icon for the skill's condition and sums its stacks over the hits, and AddReaction takes
 * one for each different damage effect. An icon is free while its node is inactive: Take switches
 * on the first free one, and Clear switches them all off.
 */
using Brimzel.Design;
using static AttackEffectIcon;

/// <summary>A row of icons for all that a skill's attack does to its victim.</summary>
public sealed class AttackEffectIconPool : Component
{
    public enum eType
    {
        All,
        OnlyDamageEffect,
        OnlyConditionEffect,
    }

    /// <summary>The rows of the first stacking condition count from 101, those of the second from 201, and so on.</summary>
    public const int RowsOfACondition = 100;

    public Grid attackEffectGrid = null!;

    public List<AttackEffectIcon> attackEffectIconList => field ??= attackEffectGrid.Node.All<AttackEffectIcon>();

    public static IEnumerable<HitReference> HitsOf(Skill skill) =>
        skill.HitIds().Select(HitReferenceData.Instance.GetData).OfType<HitReference>();

    public void Set(Skill? skill, eType type = eType.All)
    {
        if (skill == null)
            return;

        Clear();
        if (type != eType.OnlyDamageEffect)
            AddCondition(skill);

        if (type != eType.OnlyConditionEffect)
        {
            int[] reactions = [skill.DamageEffectIcon1, skill.DamageEffectIcon2, skill.DamageEffectIcon3, skill.DamageEffectIcon4];
            Array.ForEach(reactions, AddReaction);
        }

        attackEffectGrid.Reposition();
    }

    public void Clear() => attackEffectIconList.ForEach(icon => icon.Clear());

    void AddCondition(Skill skill)
    {
        if (Take(eEffectType.ConditionEffect, skill.CondtionEffectIcon1) is not { } icon)
            return;

        icon.ClearStack();
        // Integer division gives the condition a row belongs to: 203 / 100 is 2, so that hit
        // counts for icon index 2. ClearStack has removed the 1 that Set counted, which leaves the
        // sum of the hits alone.
        foreach (var hit in HitsOf(skill).Where(hit => hit.ConditionEffectIndex / RowsOfACondition == icon.EffectIndex))
            icon.AddStack(hit.ConditionEffectParameter1);
    }

    /// <summary>
    /// With effects 3, 3, 0, 0 the first 3 takes an icon with a count of 1 and a blank label, the
    /// second makes it show 2, and the zeros take none.
    /// </summary>
    void AddReaction(int index)
    {
        var same = attackEffectIconList.Find(icon => icon.EffectType == eEffectType.DamageEffect && icon.EffectIndex == index);
        if (same is { Node.Active: true })
            same.AddStack(1);
        else
            Take(eEffectType.DamageEffect, index)?.HideStack();
    }

    /// <summary>Null for no effect, and when no icon is left.</summary>
    AttackEffectIcon? Take(eEffectType type, int index)
    {
        var icon = index == 0 ? null : attackEffectIconList.Find(icon => !icon.Node.Active);
        icon?.Node.Active = true;
        icon?.Set(type, index);
        return icon;
    }
}
