using Brimzel.String.Notification;

/// <summary>A list in the own hero's panel that follows their buffs, and empties when they die.</summary>
public abstract class OwnBuffList : Component
{
    protected virtual string Changed => GameMessage.UpdateBuffState;

    /// <param name="buffs">Null for an empty list.</param>
    protected abstract void Draw(BuffManager? buffs);

    protected override void OnCreate()
    {
        NotificationCenter.Instance.AddObserver(this, Changed, OnShow);
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    protected override void OnShow() => Redraw(HeroManager.Instance.MyHero is { IsDead: false } hero ? hero.BuffMgr : null);

    void DeadHero(NotificationCenter.Notification death)
    {
        if (death.bValue)
            Redraw(null);
    }

    void Redraw(BuffManager? buffs)
    {
        Draw(buffs);
        Node.Get<Arranger>()?.Reposition();
    }
}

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

/// <summary>The own hero's relic buffs, with the name of the first.</summary>
public sealed class RelicBuffTable : OwnBuffList
{
    public List<ConditionInfoIcon> buffItems = [];
    public Label relicBuffDesc = null!;

    protected override void Draw(BuffManager? buffs)
    {
        for (var i = 0; i < buffItems.Count; i++)
            buffItems[i].SetOrHide(buffs?.RelicBuffs.LiveAt(i));

        relicBuffDesc.Node.Active = buffItems.Exists(static item => item.Node.Active);
        if (relicBuffDesc.Node.Active)
            relicBuffDesc.Text = GameTextManager.GetText(buffs!.RelicBuffs[0].ConditionData.NameKey);
    }
}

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
