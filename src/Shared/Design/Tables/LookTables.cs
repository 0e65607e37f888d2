using Brimzel.Design;
using Shared;

/// <summary>The paints of the armour.</summary>
public sealed class EquipmentColorData : Table<EquipmentColor>
{
    /// <summary>The colours on offer for a piece; colour n of the list is bit n of the piece's masks.</summary>
    public List<EquipmentColor> GetDataAll(int index) => FindAll(color =>
        color.EquipmentId == index && color.Available == 1 && IsColor(color.MaleExpressRgb) && IsColor(color.FemaleExpressRgb));

    static bool IsColor(string? text) => text is not (null or "" or "none");
}

/// <summary>The costumes of the weapons.</summary>
public sealed class GearCostumeData : Table<GearCostume>
{
    public GearCostume? GetData(int equipmentId, int costumeId) =>
        Find(costume => costume.EqiupmentId == equipmentId && costume.CostumeId == costumeId);

    public int GetCostumeCount(int equipmentId) => Rows.Count(costume => costume.EqiupmentId == equipmentId);
}

/// <summary>The skins, single and in sets.</summary>
public sealed class SkinData : Table<Skin>
{
    public List<Skin> GetDataAllList() => FindAll(skin => skin.Available == 1);

    public List<Skin> GetNotSetSkinDatas() => FindAll(skin => skin is { Available: 1, SkinSetId: 0 });
}

/// <summary>The sets of skins.</summary>
public sealed class SkinSetData : Table<SkinSet>
{
    /// <summary>All sets, available or not, as the screens list them.</summary>
    public List<SkinSet> GetOrderedSets() => [.. Rows.OrderBy(set => set.Order)];
}
