/// <summary>What the hero tries on for head, body and cape.</summary>
public sealed class SkinEquippedGroup : View
{
    public SkinEquippedSlot headEquippedSlot = null!;
    public SkinEquippedSlot bodyEquippedSlot = null!;
    public SkinEquippedSlot capeEquippedSlot = null!;

    protected override ISignal[] Signals => [Page.ChangeSkin];

    SkinWindow Page => Node.Up<SkinWindow>()!;

    /// <summary>
    /// The part to clear comes from the slot's own equipParts, while Redraw fills the slots by
    /// field, so both must agree or the button takes off another part than the one shown.
    /// </summary>
    public void OnClickUnequipButton(SkinEquippedSlot slot) => Page.Unequip(slot.equipParts);

    protected override void Redraw()
    {
        headEquippedSlot.UpdateUI(Page.HeadSkin);
        bodyEquippedSlot.UpdateUI(Page.BodySkin);
        capeEquippedSlot.UpdateUI(Page.CapeSkin);
    }
}
