/*
 * Dresses the hero from server entries, lobby models or single ids. A weapon ends up as its table
 * row, level, awakening and costume, while armour becomes an EquipmentModel in Head, Body or Cape,
 * with skins in fields of their own. Methods that change what counts for the statistics set their
 * fields first and then call ResetStat, which builds the loadout from them. Skins taken from
 * entries skip that step, so their caller has to call ResetStat afterwards. A change of weapon
 * also recounts both attack chains.
 */
using Tolvan;

namespace Brimzel.Character;

public sealed partial class HeroInfo
{
    /// <summary>
    /// The second chain starts at the fifth attack, so a count that stops at four cannot run on
    /// from the first chain into it.
    /// </summary>
    const int LongestChain = 4;

    public SkinModel? HeadSkin { get; private set; }
    public SkinModel? BodySkin { get; private set; }
    public SkinModel? CapeSkin { get; private set; }
    /// <summary>
    /// MakeLoadout hands on the other three skins but not this one, so the weapon's skin does not
    /// reach the loadout.
    /// </summary>
    public SkinModel? GearSkin { get; private set; }

    /// <summary>The attacks in the weapon's first chain.</summary>
    public int AttackComboMax { get; set; }

    /// <summary>The attacks in its second chain, which begins with the fifth attack.</summary>
    public int SpecialAttackComboMax { get; set; }

    public void ChangeHeroData(int id) => CharacterData = RowOf(id);

    /// <summary>
    /// Each entry recomputes the statistics on its own. A record without a list leaves the present
    /// equipment on.
    /// </summary>
    public void Equip(Tolvan.HeroInfo record) => record.EquipInfos?.ForEach(Equip);

    public void Equip(EquipmentModel? model) => ChangeEquipment(model);

    public void Equip(EquipSimpleInfo entry)
    {
        // The id alone decides the route, and an id that is neither weapon nor armour is ignored.
        if (Loadout.IsWeaponId(entry.Id))
            ChangeGear(entry);
        else if (Loadout.IsArmorId(entry.Id))
            ChangeArmor(entry);
    }

    public void ChangeGear(EquipSimpleInfo entry) => ChangeGear(
        entry.Id, entry.Lv, (eEquipmentAwakening)entry.Awakening,
        entry.Awakening1Type, entry.Awakening1Value, entry.Awakening2Type, entry.Awakening2Value, entry.SelCostume);

    public void ChangeGear(
        int id, int level, eEquipmentAwakening awakening = eEquipmentAwakening.None,
        byte awakening1Type = 0, float awakening1Value = 0, byte awakening2Type = 0, float awakening2Value = 0, int costumeId = 0)
    {
        // Awakening, row and costume must be in place before ChangeGearLevel, because its
        // ResetStat reads them all through MakeLoadout.
        SetGearAwakeningInfo(awakening, awakening1Type, awakening1Value, awakening2Type, awakening2Value);
        GearDataInfo = GearData.Instance.GetData(id);
        // A costume id of 0 clears the costume of the former weapon instead of keeping it.
        GearCostumeDataInfo = costumeId > 0 ? GearCostumeData.Instance.GetData(id, costumeId) : null;
        ChangeGearLevel(level, isChangeGear: true);
    }

    /// <summary>A level gained in battle leaves the statistics alone: the server sends the new ones.</summary>
    public void ChangeGearLevel(int level, bool isChangeGear)
    {
        // Without a change of weapon only this field moves, and the loadout takes up the new level
        // at the next ResetStat.
        GearLevel = level;
        if (!isChangeGear)
            return;

        ResetStat();
        SetComboCount();
    }

    public void ChangeArmor(EquipSimpleInfo entry) => ChangeArmor(
        entry.Id, entry.Lv, entry.SelColor, entry.SelCostume, entry.ArmorSoulId, (eEquipmentAwakening)entry.Awakening,
        entry.Awakening1Type, entry.Awakening1Value, entry.Awakening2Type, entry.Awakening2Value);

    public void ChangeArmor(
        int id, short level, ushort selectColor = 1, byte selectCostume = 0, int armorSoulId = 0,
        eEquipmentAwakening awakening = eEquipmentAwakening.None,
        byte awakening1Type = 0, float awakening1Value = 0, byte awakening2Type = 0, float awakening2Value = 0)
    {
        // Unknown ids and weapon rows are dropped here; a weapon let through would be passed on by
        // ChangeEquipment to ChangeGear.
        if (EquipmentData.Instance.GetData(id) is not { EquipParts: not (int)eEquipParts.Weapon } item)
            return;

        ChangeEquipment(new EquipmentModel(
            (eEquipParts)item.EquipParts, id, level, count: 1,
            selectColor, selectColor, selectColor, selectColor,
            selectCostume, selectCostume, selectCostume, selectCostume,
            armorSoulId, awakening, awakening1Type, awakening1Value, awakening2Type, awakening2Value));
    }

    public void ChangeEquipment(EquipmentModel? model)
    {
        switch (model?.EquipParts)
        {
            case null:
                return;
            case eEquipParts.Weapon:
                // The costume is the one chosen for the preset now in SelSlot, so the slot has to
                // be set before the weapon.
                ChangeGear(
                    model.Id, model.Level, model.Awakening, model.Awakening1Type, model.Awakening1Value,
                    model.Awakening2Type, model.Awakening2Value, model.GetSelectCostume(SelSlot));
                // ChangeGear has already recomputed the statistics, so leaving here spares a
                // second pass.
                return;
            case eEquipParts.Head:
                Head = model;
                break;
            case eEquipParts.Body:
                Body = model;
                break;
            case eEquipParts.Cape:
                Cape = model;
                break;
        }

        ResetStat();
    }

    public void SetComboCount()
    {
        AttackComboMax = ChainFrom(eAttackNum.Attack1);
        SpecialAttackComboMax = ChainFrom(eAttackNum.Attack5);
    }

    public void UpdateSkinInfo(Tolvan.HeroInfo record) => record.SkinInfos?.ForEach(ChangeSkin);

    /// <summary>Puts the skin on without recomputing the statistics.</summary>
    public void ChangeSkin(SkinSimpleInfo entry)
    {
        // A skin whose id has no table row is skipped, and the part keeps the skin it had.
        if (new SkinModel(entry) is { skinData: { } row } skin)
            PutOn((eEquipParts)row.EquipParts, skin);
    }

    /// <summary>
    /// Null takes the skin off the part.
    /// </summary>
    public void ChangeSkin(eEquipParts part, SkinModel? skinModel)
    {
        PutOn(part, skinModel);
        ResetStat();
    }

    public void ChangeSlot(byte selSlot)
    {
        SelSlot = selSlot;
        ResetStat();
    }

    public void ChangeDrone(int droneId)
    {
        DroneId = droneId;
        ResetStat();
    }

    /// <summary>
    /// Stores the skin and no more; the statistics follow once the caller has run ResetStat.
    /// </summary>
    void PutOn(eEquipParts part, SkinModel? skin)
    {
        switch (part)
        {
            case eEquipParts.Head:
                HeadSkin = skin;
                break;
            case eEquipParts.Body:
                BodySkin = skin;
                break;
            case eEquipParts.Cape:
                CapeSkin = skin;
                break;
            case eEquipParts.Weapon:
                GearSkin = skin;
                break;
        }
    }

    int ChainFrom(eAttackNum first)
    {
        var length = 0;
        // Counts up to the first gap: with skills for Attack1 to Attack3 but none for Attack4, the
        // length is 3. Without a weapon it is 0.
        while (GearDataInfo is not null && length < LongestChain && GetSkillData(first + (sbyte)length) is not null)
            length++;

        return length;
    }
}
