/*
 * Draws the card of one owned weapon from two inputs. The weapon's data row gives the frame,
 * thumbnail, name, kind and rarity colour, the owned weapon itself gives the awakening, and the
 * achievement info gives the two counts. SetData writes everything in one pass and keeps neither
 * input, so a change shows only after another call.
 */
using Brimzel.Character;
using Tolvan;

/// <summary>An owned weapon, with the battles fought and won with it.</summary>
public sealed class OptionGearRecordElement : Component
{
    const float BarAlpha = 0.15f;

    public Sprite cardFrame = null!;
    public Sprite cardFrame_Front = null!;
    public Sprite namebar = null!;
    public Sprite gearThumbnail = null!;
    public Sprite gearIcon = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;
    public Node fx_Normal_Awakening = null!;
    public Node fx_Super_Awakening = null!;
    public Label title = null!;

    /// <summary>The lines that frame the name, in the colour of the weapon's rarity.</summary>
    public Sprite[] lineSprites = null!;

    public Label totalCount = null!;
    public Label winCount = null!;

    public void SetData(EquipmentModel gear, GearAchieveInfo info)
    {
        // Without a data row the picture, name and colours stay as they were, while awakening and
        // counts are still written.
        if (gear.EquipmentData is { } row)
        {
            ItemPicture.ShowFrame(row, cardFrame, cardFrame_Front);
            ItemPicture.ShowThumbnail(row, gearThumbnail);
            ItemPicture.ShowName(row, title);
            gearIcon.ShowWeaponKind(row);
            var color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)row.Rarity, isStrong: false);
            // The bar behind the name takes the same colour as the lines, but at an alpha of 0.15.
            namebar.Color = color.WithAlpha(BarAlpha);
            foreach (var line in lineSprites)
                line.Color = color;
        }

        ItemLooks.ShowAwakening(gear.Awakening, awakening1, awakening2);
        // The same value drives a second pair of nodes, so the effects agree with the awakening
        // marks.
        ItemLooks.ShowAwakening(gear.Awakening, fx_Normal_Awakening, fx_Super_Awakening);
        (totalCount.Text, winCount.Text) = ($"{info.DoCnt}", $"{info.WinCnt}");
    }
}
