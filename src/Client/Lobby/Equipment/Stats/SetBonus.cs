/*
 * Writes the armour set's title and bonus text from what EquipmentUtil.GetSetEffect finds, naming
 * the set after the head piece's category and hiding the bonus text when there is no set.
 */
namespace Client;

/// <summary>Says which set a hero's armour makes, and what that adds.</summary>
public sealed class SetBonus : Component
{
    public Label setAbilityTitle = null!;
    public Label setAbilityText = null!;

    public void Show(Hero hero)
    {
        // Unless all three pieces are worn, both labels stay as they were.
        if (hero is not { EquippedHead.EquipmentData: { } head, EquippedBody: not null, EquippedCape: not null })
            return;

        var isSet = EquipmentUtil.GetSetEffect(hero, out var effect);
        setAbilityTitle.Text = isSet
            ? GameTextManager.GetText(GameTextTag.armor_set_1, EquipmentUtil.GetCategoryText(isGear: false, head.EquipmentCategory))
            : GameTextManager.GetText(GameTextTag.armor_set_2);
        (setAbilityText.Text, setAbilityText.Node.Active) = (isSet ? effect : "", isSet);
        Node.Get<Table>()!.Reposition();
    }
}
