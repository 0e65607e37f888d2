/// <summary>A weapon in full, beside the worn one or, for a legend, beside its fever.</summary>
public sealed class GearInfoPopup : ItemInfoPopup
{
    public GearDetail gearDetail = null!;

    protected override void Redraw()
    {
        base.Redraw();
        gearDetail.Node.Active = WornBeside == null && EquipmentData.IsLegend(Item.EquipmentData);
        if (gearDetail.Node.Active)
        {
            gearDetail.Node.Position = OtherSide.Node.Position;
            gearDetail.Set(Item);
        }
    }
}
