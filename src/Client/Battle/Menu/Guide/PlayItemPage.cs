/*
 * Shows each free-for-all item as a sign with two grades, switched by the toggle or by tapping the
 * selected sign again; both ways end in UpdateUI, which redraws sign, text and toggle.
 */
using Brimzel.Character;

/// <summary>The guide to the items of a free-for-all, each in its plain and its special form.</summary>
public sealed class PlayItemPage : GuidePage
{
    /// <summary>
    /// A grade of this page, not an item level: UpdateUI turns grade 2 into MaxPlayItemLevel and
    /// grade 1 into level 1.
    /// </summary>
    const int SpecialGrade = 2;

    public Toggle specialCheckToggle = null!;

    public void OnChangeSpecialCheckToggle(bool isUpgrade) => ChangeGrade(isUpgrade ? SpecialGrade : 1);

    protected override void SetElements() => elementController.SetElements(PlayItemManager.FreeForAllKinds, (element, kind) =>
        element.Set((int)kind, SpecialGrade, PlayItemData.Instance.GetLevelData(kind, 1)!.ResourceName, ""));

    protected override void UpdateUI()
    {
        var isSpecial = _currentElement.CurrentLevel == SpecialGrade;
        var level = isSpecial ? GameConfig.MaxPlayItemLevel : 1;
        if (PlayItemData.Instance.GetLevelData((ePlayItemType)_currentElement.ReferenceId, level) is not { } item)
            return;

        // The colour is set on the sign's icon, from which GuidePage copies it to the portrait
        // once UpdateUI returns.
        _currentElement.icon.Color = isSpecial ? GameConfig.ItemLevel3Color : GameConfig.ItemLevel1Color;
        Describe(GameTextManager.GetText(item.NameKey), PlayItemData.Instance.GetDescription(item));
        // Follows a grade reached by tapping the sign, without notifying, since the grade is
        // already set.
        specialCheckToggle.Set(isSpecial, notify: false);
    }
}
