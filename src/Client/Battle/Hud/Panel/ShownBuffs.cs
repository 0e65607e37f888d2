using Brimzel.Design;

namespace Client;

/// <summary>Which buff goes into which slot of a list, and what a tooltip says of it.</summary>
public static class ShownBuffs
{
    /// <summary>A slot keeps its index: a buff that has ended leaves it empty.</summary>
    public static Buff? LiveAt(this List<Buff> buffs, int index) => index < buffs.Count && buffs[index].IsLive ? buffs[index] : null;

    /// <summary>The buffs, then the personal ones, without those that have no icon.</summary>
    public static Buff? ConditionAt(this BuffManager buffs, int index)
    {
        var buff = index < buffs.Buffs.Count ? buffs.Buffs.LiveAt(index) : buffs.PersonalBuff.LiveAt(index - buffs.Buffs.Count);
        return buff is { IsIgnoreShowBuffIcon: false } ? buff : null;
    }

    /// <summary>The row of a condition that attacks stack up.</summary>
    public static ConditionEffect? RowOf(eSkillConditionEffectIcon effect) =>
        ConditionEffectData.Instance.GetData(((int)effect * AttackEffectIconPool.RowsOfACondition) + 1);

    public static void Explain(this GameTooltip tooltip, ConditionEffect? condition)
    {
        tooltip.title = condition == null ? "" : GameTextManager.GetText(condition.NameKey);
        tooltip.text = condition == null ? "" : ConditionEffectData.Instance.GetDesciption(condition);
    }
}
