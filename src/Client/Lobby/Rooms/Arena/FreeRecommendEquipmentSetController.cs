/// <summary>The armour sets that the arena lends, of which the player may choose one.</summary>
public sealed class FreeRecommendEquipmentSetController : Component
{
    public FreeRecommendEquipmentSetElement[] elements = null!;

    int _currentArenaArmorSetId;

    /// <summary>Takes the chosen set, or 0 for none.</summary>
    public Action<int>? onSelect { get; set; }

    /// <summary>A second tap on the chosen set takes it off.</summary>
    public void OnSelect(FreeRecommendEquipmentSetElement element)
    {
        Mark(_currentArenaArmorSetId == element.arenaArmorSetId ? 0 : element.arenaArmorSetId);
        onSelect?.Invoke(_currentArenaArmorSetId);
    }

    public void Mark(int arenaArmorSetId)
    {
        _currentArenaArmorSetId = arenaArmorSetId;
        foreach (var element in elements)
            element.selectObject.Active = element.arenaArmorSetId == arenaArmorSetId;
    }
}
