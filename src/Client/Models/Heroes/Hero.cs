/*
 * Keeps three things in step: the worn items and skins by part, the server's record of their ids,
 * and the stats in heroInfo. Equip is the full path: it calls Wear or WearSkin, which store the
 * object, count it into the stats and raise the signal, and then it writes the id into the record.
 * The property setters take the same path but leave the record alone. Items are recorded for each
 * preset, skins once for the hero, so the preset in use must be set before an item is equipped.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using HeroInfo = Brimzel.Character.HeroInfo;

/// <summary>One of the player's heroes in the lobby: what it wears in its three presets, and the stats that follow.</summary>
/// <remarks>The items and skins are the inventory's own objects. The fighter of a battle is <c>Brimzel.Character.Hero</c>.</remarks>
public sealed partial class Hero
{
    public const int MaleId = 1;
    public const int FemaleId = 2;

    /// <summary>
    /// Has to stand above WeaponFirst: static fields are initialised in the order of the text, and
    /// spreading an array that is still null would throw.
    /// </summary>
    internal static readonly eEquipParts[] ArmorParts = [eEquipParts.Head, eEquipParts.Body, eEquipParts.Cape];
    internal static readonly eEquipParts[] WeaponFirst = [eEquipParts.Weapon, .. ArmorParts];
    /// <summary>
    /// The order of the lists made for a room, which differs from the WeaponFirst order used for a
    /// battle.
    /// </summary>
    static readonly eEquipParts[] RoomOrder = [eEquipParts.Weapon, eEquipParts.Body, eEquipParts.Cape, eEquipParts.Head];

    /// <summary>
    /// A part may be missing or hold null; ItemOn and SkinOn return null for both.
    /// </summary>
    readonly Dictionary<eEquipParts, EquipmentModel?> items = [];
    readonly Dictionary<eEquipParts, SkinModel?> skins = [];
    Playing? equipSound;

    /// <summary>Dresses the hero from the inventory, which must be filled first.</summary>
    public Hero(HeroEquipInfo heroEquipInfo, int droneId)
    {
        // Comes first, because SelSlot and Sex below read from the record.
        HeroEquipInfo = heroEquipInfo;
        // Fills the dictionary directly: Wear would count the item into heroInfo, which does not
        // exist yet.
        foreach (var part in WeaponFirst)
            items[part] = ModelCenter.Inventory.GetEquipmentModel(part, heroEquipInfo.ItemId(part, SelSlot));

        // Armour only, so SkinOn gives null for the weapon until a weapon skin is put on.
        foreach (var part in ArmorParts)
            skins[part] = ModelCenter.Inventory.GetSkinModel(Sex, part, heroEquipInfo.SkinId(part));

        // Comes last, since HeroInfo is handed this hero and should find it dressed.
        heroInfo = new HeroInfo(this, droneId);
    }

    /// <summary>A hero in borrowed clothes, none of which is the inventory's.</summary>
    public Hero(eSex sex, int equippedHead, short headLevel, int equippedBody, short bodyLevel, int equippedCape, short capeLevel,
        int equippedGear, short gearLevel, int droneId)
    {
        // A record made on the spot, with the first preset in use. The ids of the borrowed items
        // are not written into it, and no skins are set.
        HeroEquipInfo = new HeroEquipInfo { Id = IdOf(sex), SelSlot = 1 };
        Borrow(eEquipParts.Head, equippedHead, headLevel);
        Borrow(eEquipParts.Body, equippedBody, bodyLevel);
        Borrow(eEquipParts.Cape, equippedCape, capeLevel);
        Borrow(eEquipParts.Weapon, equippedGear, gearLevel);
        heroInfo = new HeroInfo(this, droneId);

        void Borrow(eEquipParts part, int id, short level) => items[part] = InventoryModel.PlainEquipment(part, id, level, count: 1);
    }

    /// <summary>Tells the part that changed, or null for all of them.</summary>
    public Signal<eEquipParts?> ChangeEquippedEquipment { get; } = new();

    /// <inheritdoc cref="ChangeEquippedEquipment"/>
    public Signal<eEquipParts?> ChangeEquippedSkin { get; } = new();

    /// <summary>The server's record, which is edited in place.</summary>
    public HeroEquipInfo HeroEquipInfo { get; }

    public HeroInfo heroInfo { get; }
    public int Id => HeroEquipInfo.Id;
    public Brimzel.Design.Character? characterInfo => CharacterData.Instance.GetData(Id);
    /// <summary>
    /// Gives the enum's value 0 when the tables have no row for the id.
    /// </summary>
    public eSex Sex => (eSex)(characterInfo?.Sex ?? 0);

    /// <summary>The preset in use, from 1 to 3.</summary>
    public byte SelSlot => HeroEquipInfo.SelSlot;

    /// <summary>
    /// Setting one of these eight changes the dress and the stats and raises the signal, but does
    /// not write the record; use Equip for that.
    /// </summary>
    public EquipmentModel? EquippedGear { get => ItemOn(eEquipParts.Weapon); set => Wear(eEquipParts.Weapon, value); }
    public EquipmentModel? EquippedHead { get => ItemOn(eEquipParts.Head); set => Wear(eEquipParts.Head, value); }
    public EquipmentModel? EquippedBody { get => ItemOn(eEquipParts.Body); set => Wear(eEquipParts.Body, value); }
    public EquipmentModel? EquippedCape { get => ItemOn(eEquipParts.Cape); set => Wear(eEquipParts.Cape, value); }
    public SkinModel? EquippedGear_Skin { get => SkinOn(eEquipParts.Weapon); set => WearSkin(eEquipParts.Weapon, value); }
    public SkinModel? EquippedHead_Skin { get => SkinOn(eEquipParts.Head); set => WearSkin(eEquipParts.Head, value); }
    public SkinModel? EquippedBody_Skin { get => SkinOn(eEquipParts.Body); set => WearSkin(eEquipParts.Body, value); }
    public SkinModel? EquippedCape_Skin { get => SkinOn(eEquipParts.Cape); set => WearSkin(eEquipParts.Cape, value); }

    /// <summary>
    /// OfType drops the nulls, which come from bare parts and from items without an armour row, so
    /// the sequence can hold fewer than three.
    /// </summary>
    public IEnumerable<Armor> WornArmor => ArmorParts.Select(part => ItemOn(part)?.ArmorData).OfType<Armor>();

    public static int IdOf(eSex sex) => sex == eSex.Female ? FemaleId : MaleId;

    public EquipmentModel? ItemOn(eEquipParts part) => items.GetValueOrDefault(part);

    public SkinModel? SkinOn(eEquipParts part) => skins.GetValueOrDefault(part);

    /// <summary>
    /// Compares ids, not objects, so a clone of the worn item counts as equipped too.
    /// </summary>
    public bool IsEquipped(EquipmentModel? equipment) => equipment is not null && ItemOn(equipment.EquipParts)?.Id == equipment.Id;

    public bool IsEquipped(Skin? skin) => skin is not null && SkinOn((eEquipParts)skin.EquipParts)?.skinData?.Id == skin.Id;

    /// <summary>
    /// Compares the models with ==, not the row ids. A null skin, or one without a row, gives false
    /// even when the part is bare.
    /// </summary>
    public bool IsEquipped(SkinModel? skin) => PartOf(skin) is { } part && SkinOn(part) == skin;

    /// <summary>Wears an item in the preset in use.</summary>
    public void Equip(EquipmentModel? equipment, bool isFxSound = true)
    {
        if (equipment is null)
            return;

        Wear(equipment.EquipParts, equipment);
        // ItemId returns a reference, so the assignment writes into the record, under the preset
        // in use. Wear has already raised its signal by then.
        HeroEquipInfo.ItemId(equipment.EquipParts, SelSlot) = equipment.Id;
        if (!isFxSound)
            return;

        // Cuts off the sound of the change before, so that quick changes do not play over each
        // other.
        equipSound?.Stop();
        equipSound = EquipmentUtil.GetEquipmentChangeAudioSource(equipment.Id);
    }

    public void Equip(SkinModel? skin, bool isFxSound = true)
    {
        // Both the part and the id come from the row, so a skin without one is ignored.
        if (skin?.skinData is not { } row)
            return;

        WearSkin((eEquipParts)row.EquipParts, skin);
        // SkinId takes no slot: the same skin stays on in all three presets.
        HeroEquipInfo.SkinId((eEquipParts)row.EquipParts) = row.Id;
        if (!isFxSound)
            return;

        equipSound?.Stop();
        // Null without a live SoundManager, which the next Stop allows for.
        equipSound = SoundManager.IsLive() ? SoundManager.Instance.Play(eSound.UI21) : null;
    }

    public void UnEquipSkin(eEquipParts part)
    {
        // A value outside the enum would otherwise add a stray entry to the dictionary.
        if (!Enum.IsDefined(part))
            return;

        WearSkin(part, null);
        // In the record, 0 stands for no skin.
        HeroEquipInfo.SkinId(part) = 0;
    }

    /// <summary>Changes into another preset.</summary>
    public void SetPreset(byte selSlot)
    {
        // Must come before the loop, because Equip writes under SelSlot. Going from preset 1 to 2
        // with SelSlot still at 1 would write the ids of preset 2 over those of preset 1.
        UpdateSlot(selSlot);
        // Silent, as each of the four parts would otherwise start its own sound. Skins are left
        // alone, since they do not belong to a preset.
        foreach (var part in WeaponFirst)
            Equip(ModelCenter.Inventory.GetEquipmentModel(part, HeroEquipInfo.ItemId(part, selSlot)), isFxSound: false);
    }

    /// <summary>
    /// Switches the slot in the record and in the stats, but does not change the items; SetPreset
    /// does both.
    /// </summary>
    public void UpdateSlot(byte slot)
    {
        HeroEquipInfo.SelSlot = slot;
        heroInfo.ChangeSlot(slot);
    }

    public void UpdateDrone(int droneId) => heroInfo.ChangeDrone(droneId);

    public void EquipColorChange(EquipmentModel? equipment, ushort selectColor)
    {
        if (equipment is null)
            return;

        // Stored on the item for the preset in use; its colours in the other two presets stay.
        equipment.SetSelectColor(SelSlot, selectColor);
        // An item that is not worn keeps the new colour too, but needs no new stats and no signal.
        if (IsEquipped(equipment))
            UpdateEquipped(equipment.EquipParts);
    }

    public void SkinColorChange(int skinId, ushort selectColor) =>
        SkinColorChange(ModelCenter.Inventory.GetSkinModel(Sex, skinId), selectColor);

    public void SkinColorChange(SkinModel? skin, ushort selectColor)
    {
        // A null skin falls through: the assignment is skipped, and IsEquipped gives false for
        // null.
        skin?.selectColor = selectColor;
        if (IsEquipped(skin) && PartOf(skin) is { } part)
            UpdateEquippedSkin(part);
    }

    /// <summary>Finds what is worn in the inventory again, after its lists were made anew.</summary>
    public void ResetEquippedModel()
    {
        // The id is read from the old object before Wear replaces it, and a bare part asks for id
        // 0. The ids come from what is worn, not from the record, and each part raises its own
        // signal.
        foreach (var part in WeaponFirst)
            Wear(part, ModelCenter.Inventory.GetEquipmentModel(part, ItemOn(part)?.Id ?? 0));

        foreach (var part in ArmorParts)
            WearSkin(part, ModelCenter.Inventory.GetSkinModel(Sex, part, SkinOn(part)?.skinData?.Id ?? 0));
    }

    /// <summary>Counts an item into the stats, silently.</summary>
    public void UpdateEquip(EquipmentModel? equipment)
    {
        if (equipment is not null)
            heroInfo.ChangeEquipment(equipment);
    }

    /// <summary>Counts a skin into the stats, silently.</summary>
    public void UpdateSkin(eEquipParts part, SkinModel? skin) => heroInfo.ChangeSkin(part, skin);

    public void UpdateEquipped(eEquipParts part)
    {
        if (!Enum.IsDefined(part))
            return;

        // The stats are updated before the signal, so that listeners read the new figures.
        UpdateEquip(ItemOn(part));
        ChangeEquippedEquipment.Raise(part);
    }

    public void UpdateEquippedSkin(eEquipParts part)
    {
        UpdateSkin(part, SkinOn(part));
        ChangeEquippedSkin.Raise(part);
    }

    /// <summary>
    /// For a refresh of the whole hero: one signal with null in place of one for each part.
    /// </summary>
    public void UpdateEquipped_All()
    {
        // Parts without an item give null, which UpdateEquip skips.
        foreach (var part in Enum.GetValues<eEquipParts>())
            UpdateEquip(ItemOn(part));

        ChangeEquippedEquipment.Raise(null);
    }

    public void UpdateEquippedSkin_All()
    {
        // Unlike UpdateEquip, UpdateSkin passes null on, so bare parts are counted too.
        foreach (var part in WeaponFirst)
            UpdateSkin(part, SkinOn(part));

        ChangeEquippedSkin.Raise(null);
    }

    /// <summary>What a room needs to show of the items: ids, levels and colours.</summary>
    public List<EquipSimpleInfo> GetCurrentEquipSimpleInfos() =>
        [.. RoomOrder.Select(ItemOn).OfType<EquipmentModel>().Select(LookOf)];

    /// <summary>
    /// Bare parts are left out, so an entry's place does not tell its part: without a body skin,
    /// the cape's can come right after the weapon's.
    /// </summary>
    public List<SkinSimpleInfo> GetCurrentSkinSimpleInfos() => DescribeSkins(RoomOrder);

    /// <summary>All that a battle needs of the items and skins.</summary>
    internal (List<EquipSimpleInfo> Items, List<SkinSimpleInfo> Skins) DescribeForBattle() =>
        ([.. WeaponFirst.Select(ItemOn).OfType<EquipmentModel>().Select(Describe)], DescribeSkins(WeaponFirst));

    /// <summary>
    /// Null without a skin or without its row, so callers can test the skin and get its part in one
    /// step.
    /// </summary>
    static eEquipParts? PartOf(SkinModel? skin) => (eEquipParts?)skin?.skinData?.EquipParts;

    /// <summary>
    /// Relies on a worn skin having its row. Equip checks this, the property setters do not.
    /// </summary>
    static SkinSimpleInfo LookOf(SkinModel skin) => new() { Id = skin.skinData!.Id, SelColor = skin.selectColor };

    /// <summary>
    /// Reduces the three colours to that of the preset in use.
    /// </summary>
    EquipSimpleInfo LookOf(EquipmentModel item) => new() { Id = item.Id, Lv = item.Level, SelColor = item.GetSelectColor(SelSlot) };

    EquipSimpleInfo Describe(EquipmentModel item)
    {
        // LookOf makes a new entry at each call, so the fields below can be added without touching
        // a list made for a room.
        var entry = LookOf(item);
        entry.ArmorSoulId = item.ArmorSoulId;
        entry.SelCostume = item.GetSelectCostume(SelSlot);
        entry.Awakening = (byte)item.Awakening;
        entry.Awakening1Type = item.Awakening1Type;
        entry.Awakening1Value = item.Awakening1Value;
        entry.Awakening2Type = item.Awakening2Type;
        entry.Awakening2Value = item.Awakening2Value;
        // EquipmentModel's constructor for a worn item reads these same fields back, with the
        // colour and costume placed in the first preset.
        return entry;
    }

    List<SkinSimpleInfo> DescribeSkins(eEquipParts[] order) => [.. order.Select(SkinOn).OfType<SkinModel>().Select(LookOf)];

    void Wear(eEquipParts part, EquipmentModel? item)
    {
        // Stored first, because UpdateEquipped reads the item back through ItemOn.
        items[part] = item;
        UpdateEquipped(part);
    }

    void WearSkin(eEquipParts part, SkinModel? skin)
    {
        skins[part] = skin;
        UpdateEquippedSkin(part);
    }
}
