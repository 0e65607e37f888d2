/*
 * Fills one item slot with the name, icon, description and cooldown of the item a hero carries
 * there, or with a set text and no icon when the slot is empty.
 */
namespace Client;

/// <summary>One of the two item slots on the info screen.</summary>
public sealed class InfoPlayItem : Component
{
    public Label playItemNameLabel = null!;
    public Label coolTimeLabel = null!;
    public Label playItemDescriptionLabel = null!;
    public Sprite playItemEdgeSprite = null!;
    public Sprite playItemIconSprite = null!;

    public void Show(BattleHero hero, ePlayItemPos slot)
    {
        var item = hero.PlayItemMgr.GetPlayItem(slot);
        playItemEdgeSprite.Node.Active = playItemIconSprite.Node.Active = item != null;
        // Catches an empty slot as well as an item without a data row, so both item and row can be
        // used freely below.
        if (item?.playItemData is not { } row)
        {
            playItemNameLabel.Text = coolTimeLabel.Text = "";
            playItemDescriptionLabel.SetText(GameTextTag.gameInfo_PlayItem_slot_3);
            return;
        }

        playItemNameLabel.Text = GameTextManager.GetText(row.NameKey);
        playItemIconSprite.SetPlayItemIcon(row);
        playItemDescriptionLabel.Text = PlayItemData.Instance.GetDescription(row);
        coolTimeLabel.Text = $"{GameTextManager.GetText(GameTextTag.gameInfo_coolTime_1)}: {item.MaxCoolTime}"
            + GameTextManager.GetText(GameTextTag.gameInfo_coolTime_2);
    }
}
