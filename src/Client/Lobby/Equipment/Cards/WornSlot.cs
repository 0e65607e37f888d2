/*
 * Draws one equipment part of whichever hero the subclass returns as Wearer. Worn looks the item
 * up afresh on each read, Signals names that hero's ChangeEquippedEquipment, and Redraw hands the
 * item to ItemPicture for its picture and frame.
 */
using Brimzel.Character;
using Tolvan;

namespace Client;

/// <summary>One part of a hero's outfit: what they wear there, how rare it is, and whether the armour is a set.</summary>
public abstract class WornSlot : View
{
    public eEquipParts equipParts;
    public Node setMark = null!;
    public Sprite frameSprite = null!;
    public Sprite frameSprite_Legend = null!;
    public Sprite thumbnailSprite = null!;
    public Sprite typeIconSprite = null!;

    protected abstract Hero? Wearer { get; }

    protected EquipmentModel? Worn => Wearer?.ItemOn(equipParts);

    protected override ISignal[] Signals => Wearer is { } hero ? [hero.ChangeEquippedEquipment] : [];

    /// <summary>Lets the camera look at the part.</summary>
    protected void TurnTo(LobbyHeroTouchContoller? stage)
    {
        switch (equipParts)
        {
            case eEquipParts.Head:
                stage?.AutoCamHead();
                break;
            case eEquipParts.Body:
                stage?.AutoCamBody();
                break;
            case eEquipParts.Cape:
                stage?.AutoCamCape();
                break;
            default:
                stage?.AutoCamWeapon();
                break;
        }
    }

    protected override void Redraw()
    {
        typeIconSprite.SpriteName = equipParts == eEquipParts.Weapon ? "CardIcon_Gear" : EquipmentUtil.IconOf(equipParts);
        // With no wearer or nothing worn, only the type icon has been set; picture, frame and set
        // mark keep their last state. Past this point Worn was not null, so Wearer is not null
        // either, which the set mark relies on.
        if (Worn?.EquipmentData is not { } item)
            return;

        ItemPicture.ShowThumbnail(item, thumbnailSprite);
        ItemPicture.ShowFrame(item, frameSprite, frameSprite_Legend);
        setMark.Active = equipParts != eEquipParts.Weapon && EquipmentUtil.IsOfOneBrand(Wearer!);
    }
}
