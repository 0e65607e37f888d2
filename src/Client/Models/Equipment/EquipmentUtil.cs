/*
 * Turns equipment ids, rarities and categories into sprite names, texts, colours and sounds. An id
 * goes through RowOf to its table row, and the LookOf overloads then pick a RarityLook or
 * KindLook, mostly from the two arrays, which are indexed by enum number. An unknown id gives no
 * row, hence a blank look, and TextOf turns its missing tag into the empty text. The public
 * methods each take one field of that look or build a name from the row.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

/// <summary>What the screens say and show about equipment. What has nothing to show is the empty text.</summary>
public static partial class EquipmentUtil
{
    /// <summary>
    /// Used when a default item has no row to take its TrainingStartLevel from.
    /// </summary>
    const short FallbackLevel = 11;

    /// <summary>In the order of <see cref="eEquipmentRarity"/>.</summary>
    static readonly RarityLook[] Rarities =
    [
        new(GameTextTag.rarity_1, GameConfig.BASICCOLOR, GameConfig.BASICCOLOR_STRONG),
        new(GameTextTag.rarity_2, GameConfig.NORMALCOLOR, GameConfig.NORMALCOLOR_STRONG),
        new(GameTextTag.rarity_3, GameConfig.RARECOLOR, GameConfig.RARECOLOR_STRONG),
        new(GameTextTag.rarity_4, GameConfig.EPICCOLOR, GameConfig.EPICCOLOR_STRONG),
        new(GameTextTag.rarity_6, GameConfig.LEGENDCOLOR, GameConfig.LEGENDCOLOR_STRONG),
    ];

    /// <summary>In the order of <see cref="eWeaponCategory"/>; the first also stands for any unknown category.</summary>
    static readonly KindLook[] Weapons =
    [
        new("Icon_Sword", GameTextTag.gear_text_1, GameTextTag.sword_select_desc, eSound.Fx_Sword_E),
        new("Icon_Sword", GameTextTag.gear_type_1, GameTextTag.sword_select_desc, eSound.Fx_Sword_E),
        new("Icon_Hammer", GameTextTag.gear_type_2, GameTextTag.hammer_select_desc, eSound.Fx_Hammer_E),
        new("Icon_DualSword", GameTextTag.gear_type_3, GameTextTag.dualSword_select_desc, eSound.Fx_DualBlade_E),
        new("Icon_GiantSword", GameTextTag.gear_type_4, GameTextTag.giantSword_select_desc, eSound.Fx_GreatSword_E),
        new("Icon_GiantHammer", GameTextTag.gear_type_5, GameTextTag.giantHammer_select_desc, eSound.Fx_GreatHammer_E),
        new("Icon_Halberd", GameTextTag.gear_type_6, GameTextTag.pollaxe_select_desc, eSound.Fx_Pollaxe_E),
        new("Icon_QuarterStaff", GameTextTag.gear_type_7, GameTextTag.quarterStaff_select_desc, eSound.Fx_QuarterStaff_E),
        new("Icon_LongSword", GameTextTag.gear_type_8, GameTextTag.sword_select_desc, eSound.Fx_LongSword_E),
    ];

    /// <summary>
    /// A row whose rarity has no name in the enum gets the Basic frame, whereas an unknown id gets
    /// none.
    /// </summary>
    public static string GetFrameSpriteName(int equipmentId) => RowOf(equipmentId) is { } row
        ? $"CardFrame_{Enum.GetName((eEquipmentRarity)row.Rarity) ?? nameof(eEquipmentRarity.Basic)}"
        : "";

    /// <summary>
    /// The check keeps an unknown id empty, where a bare _02 would name no frame.
    /// </summary>
    public static string GetNewFrameSpriteName(int equipmentId) =>
        GetFrameSpriteName(equipmentId) is { Length: > 0 } frame ? $"{frame}_02" : "";

    /// <summary>
    /// The enum member's own name is part of the sprite name, so renaming a member changes the
    /// sprite asked for. The look is fetched only to refuse values outside the table, which would
    /// print as a number.
    /// </summary>
    public static string GetRaritySpriteForShop(eEquipmentRarity rarity) => LookOf(rarity) is null ? "" : $"Shop_Item_Tag_{rarity}";

    public static string GetRariryName(eEquipmentRarity rarity) => TextOf(LookOf(rarity)?.Name);

    /// <summary>
    /// A rarity outside the table gives the default Color.
    /// </summary>
    public static Color GetEquipmentRarityColor(eEquipmentRarity rarity, bool isStrong) =>
        (isStrong ? LookOf(rarity)?.StrongColor : LookOf(rarity)?.Color) ?? default;

    /// <summary>Marks a text up in the colour of a rarity.</summary>
    public static string InColorOf(eEquipmentRarity rarity, string text) =>
        $"[{GetEquipmentRarityColor(rarity, isStrong: false).ToHex()}]{text}[-]";

    /// <summary>
    /// The row is tested first, since an unknown id would otherwise leave the bare folder as a
    /// path.
    /// </summary>
    public static string GetThumbnailTexturePath(int equipmentId, eSex sex) =>
        RowOf(equipmentId) is null ? "" : $"Texture/EquipmentUI/{GetThumbnailSpriteName(equipmentId, sex)}";

    public static string GetTitleIconSpriteName(Equipment? equipment) => LookOf(equipment).Icon;

    public static string GetTitleIconSpriteName(int equipmentId) => GetTitleIconSpriteName(RowOf(equipmentId));

    public static string GetEquipmentTypeName(int equipmentId) => TextOf(LookOf(RowOf(equipmentId)).Name);

    public static string GetEquipmentTypeDescription(int equipmentId) => TextOf(LookOf(RowOf(equipmentId)).Description);

    public static string GetBrandIconSpriteName(int equipmentId) =>
        ArmorBrandData.Instance.GetData(RowOf(equipmentId)?.EquipmentCategory ?? 0)?.ResourceName ?? "";

    /// <summary>
    /// Category 3 gives gear_type_3 for a weapon and armor_brand_3 for armour.
    /// </summary>
    public static string GetCategoryTextKey(int equipmentId) =>
        RowOf(equipmentId) is { } row ? CategoryKey((eEquipParts)row.EquipParts == eEquipParts.Weapon, row.EquipmentCategory) : "";

    /// <param name="category">0 is the tab that lists all.</param>
    public static string GetCategoryText(bool isGear, int category) =>
        category == 0 ? GetText(GameTextTag.all) : GetText(CategoryKey(isGear, category));

    /// <summary>
    /// Category 0 has no icon, so the weapon arm must shut it out before WeaponLook, which would
    /// answer with the sword. Weapon 3 gives Icon_DualSword; armour past Hazard gives nothing.
    /// </summary>
    public static string GetCategoryIconSpriteName(eEquipType equipType, int category) => (equipType, category) switch
    {
        (eEquipType.Weapon, not 0) => WeaponLook(category).Icon,
        (eEquipType.Armor, > 0 and <= (int)eEquipmentCategory.Hazard) => $"armorBrand_icon_{category}",
        _ => "",
    };

    /// <summary>Plays the sound of putting it on.</summary>
    public static Playing? GetEquipmentChangeAudioSource(int equipmentId) => UiSound.Play(LookOf(RowOf(equipmentId)).Sound);

    public static bool IsGiantWeapon(eWeaponCategory category) =>
        category is eWeaponCategory.GiantSword or eWeaponCategory.GiantHammer or eWeaponCategory.Halberd;

    /// <summary>What a hero wears of whom nothing else is known.</summary>
    public static List<EquipSimpleInfo> GetDefaultEquipSimpleInfo() =>
    [
        .. Enum.GetValues<eBasicEquipment>().Select(id => new EquipSimpleInfo
        {
            Id = (int)id,
            Lv = (short?)RowOf((int)id)?.TrainingStartLevel ?? FallbackLevel,
            SelColor = 1,
        }),
    ];

    /// <summary>
    /// With category 0 a weapon part shows the first entry of Weapons, a sword.
    /// </summary>
    internal static string IconOf(eEquipParts? part) => LookOf(part, category: 0).Icon;

    static Equipment? RowOf(int equipmentId) => EquipmentData.Instance.GetData(equipmentId);

    static string TextOf(GameTextTag? tag) => tag is { } known ? GetText(known) : "";

    static string CategoryKey(bool isGear, int category) => isGear ? $"gear_type_{category}" : $"armor_brand_{category}";

    /// <summary>
    /// The enum's number is the index, so a new rarity needs the same place in both. Rarity 4 finds
    /// the fifth entry, whose text is rarity_6; a negative number or one past the end finds null.
    /// </summary>
    static RarityLook? LookOf(eEquipmentRarity rarity) => Rarities.ElementAtOrDefault((int)rarity);

    static KindLook WeaponLook(int category) => Weapons.ElementAtOrDefault(category) ?? Weapons[0];

    /// <summary>
    /// A missing row leaves the part null, which ends in the blank look and not in the first
    /// weapon.
    /// </summary>
    static KindLook LookOf(Equipment? row) => LookOf((eEquipParts?)row?.EquipParts, row?.EquipmentCategory ?? 0);

    static KindLook LookOf(eEquipParts? part, int category) => part switch
    {
        eEquipParts.Weapon => WeaponLook(category),
        eEquipParts.Head => new("CardIcon_Head", GameTextTag.armor_type_head),
        eEquipParts.Body => new("CardIcon_Body", GameTextTag.armor_type_body),
        eEquipParts.Cape => new("CardIcon_Cape", GameTextTag.armor_type_cape),
        _ => new(""),
    };

    sealed record RarityLook(GameTextTag Name, Color Color, Color StrongColor);

    /// <summary>
    /// The defaults serve what is not a weapon: armour has no description, so its text is empty,
    /// and its sound is UI21.
    /// </summary>
    sealed record KindLook(string Icon, GameTextTag? Name = null, GameTextTag? Description = null, eSound Sound = eSound.UI21);
}
