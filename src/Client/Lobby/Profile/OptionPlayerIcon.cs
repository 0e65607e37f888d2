/*
 * Supplies the collection page with the player icons and carries out a choice. Collect builds two
 * lists, normal and rare icons together and epic ones apart, and Describe turns each icon into an
 * entry with its name, owner state and date. Preview draws an icon on the player's picture without
 * sending anything; Equip sends the choice and does nothing with the answer itself.
 */
using Brimzel.Design;
using TolvanGame;

/// <summary>The choice of the picture beside the player's name.</summary>
public sealed class OptionPlayerIcon : CollectionPage
{
    protected override ISignal[] Signals => [Player.ChangeSelPIcon];

    protected override int Current => Player.SelPIcon;

    protected override List<Collectible>[] Collect()
    {
        // The photo icon joins the four monster icons here only while the player has no photo
        // address.
        int[] hidden =
        [
            GameConfig.PLAYERICON_MONSTER_0, GameConfig.PLAYERICON_MONSTER_1, GameConfig.PLAYERICON_MONSTER_2,
            GameConfig.PLAYERICON_MONSTER_3, .. string.IsNullOrEmpty(Player.PhotoUrl) ? [GameConfig.PLAYERICON_PHOTO] : (int[])[],
        ];
        var icons = PlayerIconData.Instance.GetValidData(hidden);
        return [ListOf(eIconRarity.Normal, eIconRarity.Rare), ListOf(eIconRarity.Epic)];

        // False sorts before true, so the negated IsHave puts owned icons first; Order and then Id
        // settle the rest.
        List<Collectible> ListOf(params eIconRarity[] rarities) =>
        [
            .. icons.Where(icon => rarities.Contains((eIconRarity)icon.IconRarity))
                .Select(icon => (Icon: icon, Entry: Describe(icon)))
                .OrderBy(pair => (!pair.Entry.IsHave, pair.Icon.Order, pair.Icon.Id)).Select(pair => pair.Entry),
        ];
    }

    protected override void Preview(int id) =>
        userIconInfo.Set(Player.PlayerId, id, (int)ModelCenter.League.League, Player.Country, "", Player.PhotoUrl);

    protected override void Equip(int id) => this.Send(new PIconSelectReq { SelPIcon = id }, _ => { });

    static Collectible Describe(PlayerIcon icon)
    {
        var owned = Player.IconList?.PIcons?.Find(entry => entry.Id == icon.Id);
        var isPhoto = icon.Id == GameConfig.PLAYERICON_PHOTO;
        // The address is passed on only when the photo icon has no entry among the owned ones, and
        // then a default picture replaces the icon's own resource.
        var photo = isPhoto && owned == null ? Player.PhotoUrl : null;
        // Fills the placeholder in name and explanation; it stays blank when Variable1 matches no
        // equipment.
        var weapon = EquipmentData.Instance.GetData(icon.Variable1) is { } item ? GameTextManager.GetText(item.NameKey) : "";
        // The photo icon counts as owned even without an entry, and so carries no date.
        return new Collectible(icon.Id, photo == null ? icon.ResourceName : GameConfig.DEFALT_PLAYERICON_FACEBOOK,
            GameTextManager.GetText(icon.NameKey, weapon), GameTextManager.GetText(icon.ExplanationKey, weapon),
            owned != null || isPhoto, isPhoto ? null : owned?.GetDate, photo);
    }
}
