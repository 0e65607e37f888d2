using EquipmentModel = Brimzel.Character.EquipmentModel;

/// <summary>A weapon as the friend rooms show it: its kind, rarity and name, and whether it is chosen or forbidden.</summary>
public sealed class MiniEquipmentCard : Component
{
    public Sprite frame = null!;
    public Sprite thumbnail = null!;

    /// <summary>The weapon itself, where there is room for more than the sign of its kind.</summary>
    public Sprite? picture;
    public Label nameLabel = null!;
    public Label levelLabel = null!;
    public Node checkMark = null!;
    public Node cover = null!;
    public Node lockIcon = null!;

    public EquipmentModel? EquipmentModel { get; private set; }

    /// <summary>It is shown as the player's own.</summary>
    public bool IsCarry { get; private set; }

    public bool IsSelect { get; private set; }

    public bool IsLock { get; private set; }

    public int WeaponId => EquipmentModel?.Id ?? 0;

    public void Set(int gearId) => Set(InventoryModel.CatalogueCopy(gearId), isCarry: true);

    public void Set(EquipmentModel? model, bool isCarry)
    {
        (EquipmentModel, IsCarry, cover.Active) = (model, isCarry, !isCarry);
        SetSelect(false);
        SetLock(false);
        if (model is not { EquipmentData: { } weapon })
            return;

        var rarity = (eEquipmentRarity)weapon.Rarity;
        var look = rarity is >= eEquipmentRarity.Normal and <= eEquipmentRarity.Legend ? rarity : eEquipmentRarity.Basic;
        frame.SpriteName = $"SpectatorMode_Icon_Bg_{look}";
        thumbnail.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory);
        if (picture is not null)
            ItemPicture.ShowThumbnail(weapon, picture);

        nameLabel.Text = GameTextManager.GetText(weapon.NameKey);
        levelLabel.SetText(GameTextTag.home_level, model.Level);
    }

    public void SetSelect(bool isSelected) => IsSelect = checkMark.Active = isSelected;

    public void SetLock(bool isLocked) => IsLock = lockIcon.Active = isLocked;

    public void SetLevelUI(bool isShown) => levelLabel.Node.Active = isShown;
}
