/*
 * Fills three grids with equipment cards, ability gauges and skin icons, built from the game's
 * tables and from models made on the spot, so no account or server is needed. Each grid in Layout
 * holds one widget as a template, which Lists.Bind repeats for each value.
 */
using Brimzel.Character;
using Tolvan;

namespace Tour;

/// <summary>Cards of equipment in every rarity and state, with the smaller widgets that the equipment screens share.</summary>
sealed class EquipmentCardsStop : DialogStop
{
    const string Layout = """
        FrameWindow EquipmentCards : PageFrame
          backdrop on
          grid cards topleft cell=228x316 columns=5
            EquipmentCard
          grid gauges bottomleft 0,-12 cell=336x44 columns=1
            AbilityProgressBar
          grid skins bottomright 0,-80 cell=160x192 horizontal
            SkinMiniIconSlot
        """;

    protected override void Show(Stage stage)
    {
        // Added first, so that the themes are in place before any card is spawned or bound.
        new Node("themes").Add<EquipmentColorUIThemaController>();
        var page = Prefab.Parse(Layout).Spawn();
        int[] weapons = [10140, 10820, 10110, 10430, 10650];
        Lists.Bind(page.Search("cards")!, weapons, (EquipmentCard card, int id, int i) =>
        {
            // The index i gives each card another state: the third argument runs 7, 0, 7, 7, 25,
            // the count 0, 30, 60, 90, 120, and Awakening 0, 0, 0, 1, 2.
            var item = new EquipmentModel(eEquipParts.Weapon, id, (short)(i == 1 ? 0 : i == 4 ? 25 : 7), count: i * 30)
            {
                Awakening = (eEquipmentAwakening)Math.Max(0, i - 2),
            };
            card.SetEquipmentModel(item);
            card.UpdateNewMark(i == 2);
            card.UpdateEquippedMark(i == 0);
        });
        // The values come to half the maximum, the maximum and one and a half times it, so the
        // last gauge is overfull; it also has ability type 0.
        Lists.Bind(page.Search("gauges")!, AwakeningAbilityData.Instance.Rows.Take(3), (AbilityProgressBar bar, Brimzel.Design.AwakeningAbility row, int i) =>
            bar.Set(eEquipmentAwakening.Normal, i == 2 ? 0 : (eAbilityType)row.AbilityType, row.AbilityValueMax * (i + 1) / 2));
        Lists.Bind(page.Search("skins")!, SkinData.Instance.GetDataAllList().Take(3), (SkinMiniIconSlot slot, Brimzel.Design.Skin skin) =>
            slot.SetSkin(skin));
        stage.Play(2);
        stage.Shoot();
    }
}
