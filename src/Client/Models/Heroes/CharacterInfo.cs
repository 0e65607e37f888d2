using Brimzel.Design;
using Tolvan;

namespace Brimzel.Character;

/// <summary>
/// What the records of heroes and monsters share: the design row, the equipment, and the attacks that follow from them.
/// </summary>
public class CharacterInfo(int characterId)
{
    Skill?[] skillSet = [];

    public string Nickname { get; set; } = "";
    public int SelPIcon { get; set; }
    public int SelPIconFrame { get; set; }
    public Design.Character CharacterData { get; protected set; } = RowOf(characterId);

    public Gear? GearDataInfo
    {
        get;
        set
        {
            field = value;
            UpdateSkillSet();
        }
    }

    public int GearLevel
    {
        get;
        set
        {
            field = value;
            UpdateSkillSet();
        }
    }

    public GearCostume? GearCostumeDataInfo { get; set; }
    public GearAwakeningModel GearAwakeningInfo { get; } = new();
    public eEquipmentAwakening AwakeningGear => GearAwakeningInfo.Awakening;
    public bool IsAwakeningGear => AwakeningGear != eEquipmentAwakening.None;

    public EquipmentModel? Head { get; protected set; }
    public EquipmentModel? Cape { get; protected set; }
    public EquipmentModel? Body { get; protected set; }

    public void UpdateSkillSet()
    {
        SkillSetData.Instance.MakeSkillSet(GearDataInfo?.SkillSetIndex ?? CharacterData.SkillSetIndex, IsAwakeningGear, out var made);
        skillSet = made ?? [];
    }

    public Skill? GetSkillData(eAttackNum attackNum) =>
        attackNum > eAttackNum.None && (int)attackNum <= skillSet.Length ? skillSet[(int)attackNum - 1] : null;

    /// <summary>The special skills follow the new grade at the next <see cref="UpdateSkillSet"/>.</summary>
    public void SetGearAwakeningInfo(
        eEquipmentAwakening awakening, byte awakening1Type, float awakening1Value, byte awakening2Type, float awakening2Value)
    {
        GearAwakeningInfo.Awakening = awakening;
        GearAwakeningInfo.Awakening1Type = awakening1Type;
        GearAwakeningInfo.Awakening1Value = awakening1Value;
        GearAwakeningInfo.Awakening2Type = awakening2Type;
        GearAwakeningInfo.Awakening2Value = awakening2Value;
    }

    /// <summary>An empty row for a character that the tables do not know.</summary>
    protected static Design.Character RowOf(int id) => DesignDataManager.Tables.Character.GetData(id) ?? new Design.Character();
}
