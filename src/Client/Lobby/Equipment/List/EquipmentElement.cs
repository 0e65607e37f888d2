using Brimzel.Character;

/// <summary>A card in the row of items. What is new stops being so once the player has had it before their eyes.</summary>
public sealed class EquipmentElement : Component
{
    public Widget centerPivot = null!;
    public EquipmentCard equipmentCard = null!;

    bool isWatched;

    public EquipmentModel? equipmentModel => equipmentCard.equipmentModel;

    public bool IsEnableNew => equipmentCard.IsEnableNew;

    public bool IsEnableUpgrade => equipmentCard.IsEnableUpgrade;

    public void SetEquipmentModel(EquipmentModel model)
    {
        isWatched = false;
        equipmentCard.SetEquipmentModel(model);
    }

    /// <summary>From now on the item counts as seen as soon as the card is in view.</summary>
    public void OnRemoveNew() => isWatched = IsEnableNew;

    protected override void OnHide() => isWatched = false;

    protected override void Frame()
    {
        if (!isWatched || !centerPivot.InView)
            return;

        isWatched = false;
        ModelCenter.Guide.RemoveData(eGuideType.Equipment, equipmentModel!.Id);
    }
}
