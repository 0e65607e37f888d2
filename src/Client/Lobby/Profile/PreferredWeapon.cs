namespace Client;

/// <summary>The weapon that a player fights with most: its kind and its name, in the colour of its rarity.</summary>
static class PreferredWeapon
{
    /// <param name="gearId">Anything but a weapon shows "none".</param>
    public static void Show(int gearId, Sprite kind, Label name)
    {
        var gear = EquipmentData.Instance.GetData(gearId);
        kind.Node.Active = gear != null;
        if (gear == null)
        {
            name.Text = GameTextManager.GetText(GameTextTag.common_none);
            name.ShowPlain(UiColors.Stone);
            return;
        }

        kind.ShowWeaponKind(gear);
        ItemPicture.ShowName(gear, name);
    }
}
