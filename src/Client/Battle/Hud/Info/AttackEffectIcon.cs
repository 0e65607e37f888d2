/*
 * Draws one effect of an attack as an icon and keeps its stack count. Set picks sprite and tooltip
 * by effect type and index and counts the first stack; AddStack and ClearStack change the count
 * and redraw the label, while HideStack blanks the label and leaves the count. Set adds to the
 * count it finds, so Clear has to come before an icon is used again.
 */
using static GameTextTag;

/// <summary>One thing that an attack does to its victim, with its stacks and a tooltip.</summary>
public sealed class AttackEffectIcon : Component
{
    public enum eEffectType
    {
        None,
        DamageEffect,
        ConditionEffect,
    }

    /// <summary>By the effect's index, which counts from 1.</summary>
    static readonly (GameTextTag Title, GameTextTag Text)[] Reactions =
    [
        (knockBack, knockBack_des),
        (knockDown, knockDown_des),
        (impact, impact_des),
        (blow, blow_des),
        (heavyHit, heavyHit_des),
        (overpower, overpower_des),
        (taken, taken_des),
    ];

    public Sprite iconSprite = null!;
    public Label? stackLabel;

    int _stack;

    public int EffectIndex { get; private set; }

    public eEffectType EffectType { get; private set; }

    public void Set(eEffectType effectType, int effectIndex)
    {
        (EffectType, EffectIndex) = (effectType, effectIndex);
        AddStack(1);
        iconSprite.SpriteName = effectType switch
        {
            eEffectType.ConditionEffect => Utils.GetConditionEffectIcon((eSkillConditionEffectIcon)effectIndex),
            eEffectType.DamageEffect => Utils.GetDamageEffectIcon((eSkillDamageEffectIcon)effectIndex),
            _ => "",
        };

        if (Node.Get<BrimZelTooltip>() is not { } tooltip)
            return;

        tooltip.Explain(effectType == eEffectType.ConditionEffect ? ShownBuffs.RowOf((eSkillConditionEffectIcon)effectIndex) : null);
        // The index counts from 1 and the table from 0: index 1 takes knockBack, index 7 taken.
        // Outside that range no keys are set.
        if (effectType != eEffectType.ConditionEffect && effectIndex >= 1 && effectIndex <= Reactions.Length)
        {
            tooltip.SetTitleKey(Reactions[effectIndex - 1].Title);
            tooltip.SetTextKey(Reactions[effectIndex - 1].Text);
        }
    }

    public void AddStack(int stack)
    {
        _stack += stack;
        ShowStack();
    }

    /// <summary>
    /// Goes through AddStack so that the label is redrawn too, which is blank for 0.
    /// </summary>
    public void ClearStack() => AddStack(-_stack);

    public void ShowStack() => stackLabel?.Text = _stack > 0 ? _stack.ToString() : "";

    public void HideStack() => stackLabel?.Text = "";

    public void Clear()
    {
        (EffectIndex, _stack) = (0, 0);
        Node.Active = false;
    }
}
