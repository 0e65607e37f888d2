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
        // An active item means that buffs is not null and the list has a first entry, since LiveAt
        // gives null past its end. The name is that of entry 0, whichever slot is live.
        if (relicBuffDesc.Node.Active)
            relicBuffDesc.Text = GameTextManager.GetText(buffs!.RelicBuffs[0].ConditionData.NameKey);
    }
}
