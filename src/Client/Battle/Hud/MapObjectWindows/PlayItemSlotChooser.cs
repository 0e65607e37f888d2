using Brimzel.Character;
using Brimzel.Design;

namespace Client;

/// <summary>Finds the slot for a new play item and, when both are full, asks the player over the pad's item buttons.</summary>
public sealed class PlayItemSlotChooser : Component
{
    public Node slot1Button = null!;
    public Node slot2Button = null!;

    Action<ePlayItemPos>? onChosen;

    static PlayItemManager? Held => HeroManager.Instance.MyHero?.PlayItemMgr;

    public static bool HoldsAsGood(PlayItem item) =>
        Held?.GetPlayItem((ePlayItemType)item.ItemType)?.playItemData.ItemLevel >= item.ItemLevel;

    /// <summary>The slot that holds its kind, else the first free one; null when the player has to choose.</summary>
    /// <param name="item">Null for other goods, which need no slot.</param>
    /// <param name="promised">Slots that are empty, but already given away.</param>
    public static ePlayItemPos? SlotFor(PlayItem? item, params ReadOnlySpan<ePlayItemPos> promised)
    {
        if (item == null || Held is not { } held)
            return ePlayItemPos.None;

        if (held.GetPlayItemPos((ePlayItemType)item.ItemType) is not ePlayItemPos.None and var same)
            return same;

        foreach (var slot in (ReadOnlySpan<ePlayItemPos>)[ePlayItemPos.PlayItem1, ePlayItemPos.PlayItem2])
        {
            if (!held.IsExistItem(slot) && !promised.Contains(slot))
                return slot;
        }

        return null;
    }

    /// <summary>Lays two nodes over the pad's item buttons.</summary>
    public static void PlaceOverPad(Node first, Node second)
    {
        var buttons = GameSceneUIController.Instance.dPad.playItemButton;
        first.WorldPosition = buttons[0].Node.WorldPosition;
        second.WorldPosition = buttons[1].Node.WorldPosition;
    }

    public void Ask(Action<ePlayItemPos> onChosen)
    {
        this.onChosen = onChosen;
        Node.Active = true;
        PlaceOverPad(slot1Button, slot2Button);
    }

    public void OnPlayItem1SelectClick() => Answer(ePlayItemPos.PlayItem1);

    public void OnPlayItem2SelectClick() => Answer(ePlayItemPos.PlayItem2);

    void Answer(ePlayItemPos slot)
    {
        Node.Active = false;
        onChosen?.Invoke(slot);
    }
}
