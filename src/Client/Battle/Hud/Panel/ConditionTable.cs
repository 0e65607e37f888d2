/// <summary>The buffs and conditions that lie on the own hero.</summary>
public sealed class ConditionTable : OwnBuffList
{
    public List<ConditionInfoIcon> conditionList = [];

    protected override void Draw(BuffManager? buffs)
    {
        for (var i = 0; i < conditionList.Count; i++)
            conditionList[i].SetOrHide(buffs?.ConditionAt(i));
    }
}
