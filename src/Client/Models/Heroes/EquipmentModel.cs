/*
 * Ties an item's design rows to the state of the item itself: level, grade, owned colours and
 * costumes, and the choice made in each preset. The two shorter constructors hand over to the long
 * one, which looks up the rows, fills in the state and works out the status figures last. Those
 * figures are a snapshot, so code that sets Level or Awakening has to call
 * ResetEquipmentStatusInfo afterwards. The upgrade checks keep nothing and compare Level and Count
 * with the training rows at each call.
 */
using Brimzel.Design;
using Tolvan;

namespace Brimzel.Character;

/// <summary>One owned or worn weapon or piece of armour, with its colours and costumes in the three presets.</summary>
public sealed class EquipmentModel
{
    /// <summary>Stands for the level at which the item is first found.</summary>
    public const short StartLevel = -1;

    public EquipmentModel(
        eEquipParts equipParts, int id, short level, int count = 1,
        ushort haveColor = 1, ushort selColor1 = 1, ushort selColor2 = 1, ushort selColor3 = 1,
        byte haveCostume = 0, byte selCostume1 = 0, byte selCostume2 = 0, byte selCostume3 = 0,
        int armorSoulId = 0, eEquipmentAwakening awakening = eEquipmentAwakening.None,
        byte awakening1Type = 0, float awakening1Value = 0, byte awakening2Type = 0, float awakening2Value = 0)
    {
        var tables = DesignDataManager.Tables;

        Id = id;
        EquipParts = equipParts;
        // An id without an equipment row ends the construction here, so the constructor never
        // leaves EquipmentData null. The gear or armour row below may still be null.
        EquipmentData = tables.Equipment.GetData(id) ?? throw new ArgumentException($"There is no equipment {id}.", nameof(id));
        // The part decides which of the two rows is looked up: a weapon leaves ArmorData null,
        // anything else leaves GearData null.
        GearData = equipParts == eEquipParts.Weapon ? tables.Gear.GetData(id) : null;
        ArmorData = equipParts == eEquipParts.Weapon ? null : tables.Armor.GetData(id);
        TrainingCourseDatas = tables.TrainingCourse.GetDatas(EquipmentData.TrainingCourse);

        // StartLevel is swapped for the row's own start: with a TrainingStartLevel of 3, -1
        // becomes 3. Other values, 0 included, stay as given.
        Level = level == StartLevel ? (short)EquipmentData.TrainingStartLevel : level;
        Count = count;
        (HaveColor, SelectColor1, SelectColor2, SelectColor3) = (haveColor, selColor1, selColor2, selColor3);
        (HaveCostume, SelectCostume1, SelectCostume2, SelectCostume3) = (haveCostume, selCostume1, selCostume2, selCostume3);
        ArmorSoulId = armorSoulId;
        Awakening = awakening;
        (Awakening1Type, Awakening1Value) = (awakening1Type, awakening1Value);
        (Awakening2Type, Awakening2Value) = (awakening2Type, awakening2Value);
        // Stays last, because the figures are worked out from the Id, Level and Awakening set
        // above.
        ResetEquipmentStatusInfo();
    }

    /// <summary>
    /// Keeps the colour and costume choices of all three presets, where the constructor for a worn
    /// item knows a single look.
    /// </summary>
    public EquipmentModel(eEquipParts equipParts, EquipInfo owned) : this(
        equipParts, owned.Id, owned.Lv, owned.Cnt,
        owned.HaveColor, owned.SelColor, owned.SelColor2, owned.SelColor3,
        owned.HaveCostume, owned.SelCostume1, owned.SelCostume2, owned.SelCostume3,
        owned.ArmorSoulId, (eEquipmentAwakening)owned.Awakening,
        owned.Awakening1Type, owned.Awakening1Value, owned.Awakening2Type, owned.Awakening2Value)
    {
    }

    /// <summary>An item that another player wears, whose look lands in the first preset.</summary>
    public EquipmentModel(eEquipParts equipParts, EquipSimpleInfo worn) : this(
        equipParts, worn.Id, worn.Lv, selColor1: worn.SelColor, selCostume1: worn.SelCostume,
        armorSoulId: worn.ArmorSoulId, awakening: (eEquipmentAwakening)worn.Awakening,
        awakening1Type: worn.Awakening1Type, awakening1Value: worn.Awakening1Value,
        awakening2Type: worn.Awakening2Type, awakening2Value: worn.Awakening2Value)
    {
    }

    public int Id { get; set; }
    public eEquipParts EquipParts { get; set; }
    public Gear? GearData { get; set; }
    public Armor? ArmorData { get; set; }
    public Equipment EquipmentData { get; set; }
    public short Level { get; set; }

    /// <summary>The copies held, which pay for the next level.</summary>
    public int Count { get; set; }

    /// <summary>One bit a colour; colours count from 1.</summary>
    public ushort HaveColor { get; set; }

    public ushort SelectColor1 { get; set; }
    public ushort SelectColor2 { get; set; }
    public ushort SelectColor3 { get; set; }

    /// <summary>A costume's id is its bit.</summary>
    public byte HaveCostume { get; set; }

    public byte SelectCostume1 { get; set; }
    public byte SelectCostume2 { get; set; }
    public byte SelectCostume3 { get; set; }
    public int ArmorSoulId { get; set; }
    public eEquipmentAwakening Awakening { get; set; }
    public byte Awakening1Type { get; set; }
    public float Awakening1Value { get; set; }
    public byte Awakening2Type { get; set; }
    public float Awakening2Value { get; set; }
    /// <summary>
    /// A struct, so a reader gets a copy, and changing that copy does not reach the item.
    /// </summary>
    public EquipmentStatusInfo EquipmentStatusInfo { get; set; }
    public List<TrainingCourse> TrainingCourseDatas { get; set; }

    public EquipmentModel Clone()
    {
        var clone = (EquipmentModel)MemberwiseClone();
        // MemberwiseClone copies only the reference to the list, so without this line both items
        // would share one list. The design rows inside it stay shared.
        clone.TrainingCourseDatas = [.. TrainingCourseDatas];
        // Worked out anew, so that the clone's figures fit its level and grade even if the source
        // was changed without a reset.
        clone.ResetEquipmentStatusInfo();
        return clone;
    }

    /// <summary>Call after changing the level or the grade.</summary>
    public void ResetEquipmentStatusInfo() => EquipmentStatusInfo = EquipmentStatusInfo.Of(Id, Level, Awakening);

    /// <summary>
    /// Null when the course has no row for the level above, for example at level 10 when the rows
    /// end at 10.
    /// </summary>
    public TrainingCourse? GetNextTrainingCourseData() => TrainingCourseDatas.Find(step => step.Level == Level + 1);

    /// <summary>
    /// If the next row asks for 5 copies, a Count of 5 passes and 4 does not. Without a next row
    /// the comparison is with null, which gives false.
    /// </summary>
    public bool IsReadyForUpgrade() =>
        Level >= EquipmentData.TrainingStartLevel && !IsMaxLevel() && Count >= GetNextTrainingCourseData()?.RequireTrainingPoint;

    public bool IsMaxLevel() => Level >= EquipmentData.TrainingMaxLevel;

    /// <summary>
    /// Colour 3 sets 1 &lt;&lt; 2 = 4, so a HaveColor of 1 becomes 5. The ushort has room for
    /// colours 1 to 16.
    /// </summary>
    public void AddHaveColor(int color) => HaveColor |= (ushort)(1 << (color - 1));

    /// <summary>
    /// A slot outside 1 to 3 gives colour 1 instead of failing.
    /// </summary>
    public ushort GetSelectColor(int selSlot) => selSlot switch
    {
        1 => SelectColor1,
        2 => SelectColor2,
        3 => SelectColor3,
        _ => 1,
    };

    /// <summary>
    /// A slot outside 1 to 3 changes nothing. No signal is raised here; Hero.EquipColorChange does
    /// that for an item that is worn.
    /// </summary>
    public void SetSelectColor(int setSlot, ushort selectColor)
    {
        if (setSlot == 1)
            SelectColor1 = selectColor;
        else if (setSlot == 2)
            SelectColor2 = selectColor;
        else if (setSlot == 3)
            SelectColor3 = selectColor;
    }

    /// <summary>
    /// Replaces the whole mask, while AddHaveColor adds one bit to it.
    /// </summary>
    public void SetHaveCostume(byte haveCostume) => HaveCostume = haveCostume;

    /// <summary>
    /// With a mask of 5, ids 1 and 4 are held and 2 is not. Id 0 has no bit, so it gives false.
    /// </summary>
    public bool IsHaveCostume(int costumeId) => (HaveCostume & costumeId) != 0;

    /// <summary>
    /// A slot outside 1 to 3 gives 0, the value that the constructor also uses when no costume is
    /// chosen.
    /// </summary>
    public byte GetSelectCostume(int selSlot) => selSlot switch
    {
        1 => SelectCostume1,
        2 => SelectCostume2,
        3 => SelectCostume3,
        _ => 0,
    };

    public void SetSelectCostume(int setSlot, byte selectCostume)
    {
        if (setSlot == 1)
            SelectCostume1 = selectCostume;
        else if (setSlot == 2)
            SelectCostume2 = selectCostume;
        else if (setSlot == 3)
            SelectCostume3 = selectCostume;
    }

    /// <summary>
    /// Takes the level and grade as they are now, not from the status snapshot. Without a skin the
    /// Skin entry is null.
    /// </summary>
    public WornItem WornUnder(SkinModel? skin) => new(Id, Level, Awakening)
    {
        Awakening1 = (Awakening1Type, Awakening1Value),
        Awakening2 = (Awakening2Type, Awakening2Value),
        SoulId = ArmorSoulId,
        Skin = skin?.skinData,
    };
}
