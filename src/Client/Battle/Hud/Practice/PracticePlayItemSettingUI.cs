/*
 * Equips the player's hero with items picked from a shelf. A click selects an entry, and the
 * entry's grade decides which level row RowOf fetches for it. EquipItem writes that row's id into
 * the hero's PlayItemManager and then posts the changed slot. When PlayItemSlotChooser returns no
 * slot, the panel asks, and one of the two slot buttons completes the equipping. Redraw rebuilds
 * the picture from the selection and the hero's slots, so it has to follow a change to either.
 */
using Brimzel.Character;
using Brimzel.String.Notification;

/// <summary>Lets the player put any item, at its lowest or highest level, into either slot of the practising hero.</summary>
public sealed class PracticePlayItemSettingUI : Component
{
    public Label itemName = null!;
    public Label itemDesc = null!;
    public Node emptyHint = null!;
    public List<PracticePlayItem> playItems = [];
    public Toggle gradeToggle = null!;

    /// <summary>Asks which slot is to give way, when both are full.</summary>
    public Node selectPlayItems = null!;

    public Node slot1Button = null!;
    public Node slot2Button = null!;

    PracticePlayItem? selected;

    /// <summary>
    /// Read afresh at each use, so it follows a replaced hero; the panel needs MyHero to exist
    /// whenever it draws.
    /// </summary>
    static PlayItemManager Slots => HeroManager.Instance.MyHero!.PlayItemMgr;

    public void Open()
    {
        Node.Active = true;
        selected = null;
        selectPlayItems.Active = false;
        Redraw();
    }

    public void Close() => Node.Active = selectPlayItems.Active = false;

    public void OnClickPlayItem(PracticePlayItem entry)
    {
        // A second click on the selected entry flips its grade: one at level 1 goes to
        // MaxPlayItemLevel, and to level 1 again on the next click.
        if (entry == selected)
        {
            OnClickGradeToggle(!entry.IsSpecial);
            return;
        }

        selected = entry;
        selectPlayItems.Active = false;
        // An item already held is only selected, which keeps a click from putting it into the
        // second slot as well.
        if (Slots.GetPlayItemPos(entry.PlayItemType) != ePlayItemPos.None)
            Redraw();
        else if (PlayItemSlotChooser.SlotFor(RowOf(entry)) is { } free)
            EquipItem(free);
        else
            AskForSlot();
    }

    public void OnClickGradeToggle(bool isSpecial)
    {
        if (selected is null)
            return;

        selected.SetGrade(isSpecial);
        RefreshGradePlayItem(selected.PlayItemType);
    }

    public void OnPlayItem1SelectClick() => EquipItem(ePlayItemPos.PlayItem1);

    public void OnPlayItem2SelectClick() => EquipItem(ePlayItemPos.PlayItem2);

    protected override void OnCreate()
    {
        // Zip stops at the shorter list, so an entry beyond the last kind is not initialised.
        foreach (var (entry, kind) in playItems.Zip(PlayItemManager.FreeForAllKinds))
            entry.Init(kind, isSpecial: false, isEquip: false);
    }

    static Brimzel.Design.PlayItem? RowOf(PracticePlayItem? entry) =>
        entry is null ? null : PlayItemData.Instance.GetLevelData(entry.PlayItemType, entry.IsSpecial ? GameConfig.MaxPlayItemLevel : 1);

    /// <summary>An item that the hero holds takes its new level at once.</summary>
    void RefreshGradePlayItem(ePlayItemType type)
    {
        if (Slots.GetPlayItemPos(type) is not ePlayItemPos.None and var slot)
            EquipItem(slot);
        else
            Redraw();
    }

    /// <summary>Each choice shows over the slot that it would fill.</summary>
    void AskForSlot()
    {
        selectPlayItems.Active = true;
        PlayItemSlotChooser.PlaceOverPad(slot1Button, slot2Button);
        Redraw();
    }

    void EquipItem(ePlayItemPos slot)
    {
        selectPlayItems.Active = false;
        // Without a selection or a data row nothing is equipped, but the question is closed and
        // the panel redrawn all the same.
        if (RowOf(selected) is { } row)
        {
            // The slot is filled before the notification goes out, so an observer that looks at it
            // finds the new item.
            Slots.AddPlayItem(slot, row.Id);
            NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, (sbyte)slot);
        }

        Redraw();
    }

    void Redraw()
    {
        foreach (var entry in playItems)
        {
            entry.SetSelect(entry == selected);
            entry.SetEquip(Slots.GetPlayItemPos(entry.PlayItemType) != ePlayItemPos.None);
        }

        var row = RowOf(selected);
        emptyHint.Active = selected is null;
        gradeToggle.Node.Active = selected is not null;
        // Set without notifying, since this only mirrors the entry's grade and must not pass for a
        // click on the toggle.
        gradeToggle.Set(selected is { IsSpecial: true }, notify: false);
        itemName.Text = row is null ? "" : GameTextManager.GetText(row.NameKey);
        itemDesc.Text = row is null ? "" : PlayItemData.Instance.GetDescription(row);
    }
}
