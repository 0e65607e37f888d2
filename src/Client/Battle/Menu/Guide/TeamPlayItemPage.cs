/// <summary>The guide to the items of team battles.</summary>
public sealed class TeamPlayItemPage : GuidePage
{
    const int FirstItem = 10001;
    /// <summary>
    /// Together with FirstItem this covers the IDs 10001 to 10009, each of which needs a row in the
    /// item data.
    /// </summary>
    const int Items = 9;

    protected override void SetElements() => elementController.SetElements(Enumerable.Range(FirstItem, Items), (element, id) =>
    {
        element.Set(id, 1, PlayItemData.Instance.GetData(id)!.ResourceName, "");
        // Set once, as these items have a single grade; GuidePage copies it to the portrait.
        element.icon.Color = GameConfig.ItemLevel1Color;
    });

    protected override void UpdateUI()
    {
        if (PlayItemData.Instance.GetData(_currentElement.ReferenceId) is { } item)
            Describe(GameTextManager.GetText(item.NameKey), PlayItemData.Instance.GetDescription(item));
    }
}
