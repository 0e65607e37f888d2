/// <summary>The colours of one rarity; a name that has several passes through them.</summary>
public sealed record EquipmentColorUIThema(eEquipmentRarity rarity, IReadOnlyList<Color> colors);
