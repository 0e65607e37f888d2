/// <summary>One row of a list of buffs: the icon, the name and what it does.</summary>
public sealed class BuffElement : Component
{
    public ConditionInfoIcon _conditionInfoIcon = null!;
    public Label text = null!;

    public void Set(Buff? buff)
    {
        if (buff?.ConditionData is not { } row)
            return;

        _conditionInfoIcon.Set(buff);
        text.Text = $"{GameTextManager.GetText(row.NameKey)}\n[FFFFFF]{ConditionEffectData.Instance.GetDesciption(row)}[-]";
    }
}
