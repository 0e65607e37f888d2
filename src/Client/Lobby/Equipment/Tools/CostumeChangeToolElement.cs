using Brimzel.Character;
using Brimzel.Design;

/// <summary>One look of a weapon: its own, or a costume with its price.</summary>
public sealed class CostumeChangeToolElement : Component
{
    public Sprite thumbnail = null!;
    public Node lockGroup = null!;
    public PriceButton buyButton = null!;
    public Node equipGroup = null!;

    /// <summary>Null for the weapon's own look.</summary>
    public GearCostume? Costume { get; private set; }

    /// <summary>0 for the weapon's own look, and one bit for each costume.</summary>
    public int CostumeId { get; private set; }

    public bool IsWorn { get; private set; }

    /// <param name="index">0 for the weapon's own look.</param>
    public void Set(EquipmentModel weapon, int index)
    {
        CostumeId = index == 0 ? 0 : 1 << (index - 1);
        Costume = index == 0 ? null : GearCostumeData.Instance.GetData(weapon.Id, CostumeId);
        IsWorn = weapon.GetSelectCostume(ModelCenter.Player.CurrentHero!.SelSlot) == CostumeId;

        thumbnail.SpriteName = Costume?.ResourceName ?? weapon.EquipmentData.ResourceName;
        equipGroup.Active = IsWorn;
        lockGroup.Active = Costume != null && !weapon.IsHaveCostume(CostumeId);
        buyButton.Show(new Price(Tolvan.eGoodsType.Cash, Costume?.PurchaseCost ?? 0));
    }
}
