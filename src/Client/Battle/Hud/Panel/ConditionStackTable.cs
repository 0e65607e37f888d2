using Brimzel.String.Notification;

/// <summary>How near each stacking condition is to breaking out on the own hero.</summary>
public sealed class ConditionStackTable : OwnBuffList
{
    public List<ConditionStackItem> conditionStackInfos = [];

    protected override string Changed => GameMessage.UpdateDamageBuffStack;

    protected override void Draw(BuffManager? buffs)
    {
        foreach (var item in conditionStackInfos)
        {
            var count = buffs?.GearBuffStackCnt.GetValueOrDefault(item.condtionType)?.Count ?? 0;
            item.Node.Active = count > 0;
            item.SetStackCount(count);
        }
    }
}
