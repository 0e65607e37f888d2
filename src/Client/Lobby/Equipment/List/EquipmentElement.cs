using Brimzel.Character;

/// <summary>A card in the row of items. What is new stops being so once the player has had it before their eyes.</summary>
public sealed class EquipmentElement : Component
{
    public Widget centerPivot = null!;
    public EquipmentCard equipmentCard = null!;
    public Label equipmentMainAbilityLabel = null!;

    bool isWatched;

    public EquipmentModel? equipmentModel => equipmentCard.equipmentModel;

    public bool IsEnableNew => equipmentCard.IsEnableNew;

    public bool IsEnableUpgrade => equipmentCard.IsEnableUpgrade;

    public void SetEquipmentModel(EquipmentModel model)
    {
        isWatched = false;
        equipmentCard.SetEquipmentModel(model);
    }

    /// <summary>Shows below the card what the item starts from, before any level.</summary>
    public void UpdateUI_MainAbility(bool enable)
    {
        equipmentMainAbilityLabel.Node.Active = enable;
        if (enable)
            equipmentMainAbilityLabel.Text = $"{equipmentModel?.GearData?.DamageBase ?? equipmentModel?.ArmorData?.HitPoint}";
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
