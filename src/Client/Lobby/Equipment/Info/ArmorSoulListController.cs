/*
 * Lists the souls for one legendary item and lets the player make, put in, exchange or take out a
 * soul. Set comes first, as everything else reads the item it keeps. A tap goes to OnFocus and the
 * button to OnClickArmorSoulPutOn; both send requests and draw the list again through UpdateUI
 * once answered. The choice is held as an id, from which Focused finds the current row.
 */
using Brimzel.Character;
using TolvanGame;
using static GameTextTag;

/// <summary>The souls that a legendary piece of armour can carry. A tap makes one whose set is complete.</summary>
public sealed class ArmorSoulListController : Component
{
    const float UnlockSeconds = 0.4f;

    public Fx openEffectObj = null!;
    public Button equipBtn = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;

    EquipmentModel item = null!;
    List<ArmorSoulListElement> rows = [];

    /// <summary>The id of the chosen soul; 0 for none. The rows are made anew after each change.</summary>
    int focused;

    ArmorSoulListElement? Focused => rows.Find(row => row.ArmorSoulinfo.Id == focused);

    public void Set(EquipmentModel legend)
    {
        (item, focused) = (legend, legend.ArmorSoulId);
        // Fills the rows that Focused searches below, so it can't move after the scrolling.
        UpdateUI();
        scrollView.ResetPosition();
        if (Focused is { } row)
            Utils.TargetSpringScroll(row.Node, padding: 0, withHidden: false);
    }

    public void OnFocus(ArmorSoulListElement row)
    {
        // Kept in a local because UpdateUI binds the rows again before the soul is used.
        var soul = row.ArmorSoulinfo;
        focused = soul.Id;
        UpdateUI();
        if (soul.IsMade)
            return;

        // Only a soul not yet made gets here. It is made if it can be; otherwise a toast names the
        // equipment that it needs.
        if (soul.IsCanEquip)
            this.Send(new ArmorSoulMakeReq { ArmorSoulId = soul.Id }, _ => Run(SoulOpenEffect(), nameof(SoulOpenEffect)));
        else if (ArmorSoulsData.Instance.GetData(soul.Id) is { } design)
            Popups.Toast(GameTextManager.GetText(armorsoul_unlock_explain, GameTextManager.GetText(design.EquipmentNameKey)));
    }

    public void OnClickArmorSoulPutOn()
    {
        if (Focused?.ArmorSoulinfo is not { } soul)
            return;

        // A copy in a colour that is only tried would miss the soul.
        (LobbySceneUIController.Instance.CurrentFrameWindow as EquipmentWindow)?.EndPreview();
        // Id 0 takes the soul out. For item 300, a soul with EquippedArmorId 300 sends 0, while
        // one with 0 or 301 there sends its own id.
        var request = new ArmorSoulPutOnReq { ArmorSoulId = soul.EquippedArmorId == item.Id ? 0 : soul.Id, EquipId = item.Id };
        this.Send(request, _ =>
        {
            // Three places show the change: this list, the item's half of the popup, and the hero.
            // The list must sit below an ArmorInfoPopup, or the next line fails.
            UpdateUI();
            Node.Up<ArmorInfoPopup>()!.UpdateArmorSoul();
            ModelCenter.Player.CurrentHero?.UpdateEquipped(item.EquipParts);
        });
    }

    void UpdateUI()
    {
        rows = Lists.Bind(grid, ModelCenter.Inventory.ArmorSoulEquippedInfos,
            (ArmorSoulListElement row, InventoryModel.ArmorSoulEquippedInfo soul) =>
            {
                row.Set(soul, isCurrentEquipped: soul.EquippedArmorId == item.Id);
                row.selected.Active = soul.Id == focused;
            });

        // Only a made soul can be put in, so the button is hidden for others and when none is
        // chosen.
        equipBtn.Node.Active = Focused is { ArmorSoulinfo.IsMade: true };
        if (Focused?.ArmorSoulinfo is not { } chosen)
            return;

        // The button takes out a soul that is in this item, exchanges one that another piece
        // carries, and equips one that is free.
        var isHere = chosen.EquippedArmorId == item.Id;
        equipBtn.SpriteName = isHere ? "Btn_Enable" : "Btn_Enable_02";
        equipBtn.Text = GameTextManager.GetText(
            isHere ? armorsoul_button_unequip : chosen.EquippedArmorId > 0 ? armorsoul_button_exchange : armorsoul_button_equip);
    }

    /// <summary>
    /// Touches stay blocked until the wait ends. The list is drawn only afterwards, so the soul's
    /// cover goes when the effect has had its time.
    /// </summary>
    IEnumerator<Wait> SoulOpenEffect()
    {
        using (DialogManager.BlockTouches(this))
        {
            if (Focused is { } row)
                openEffectObj.Node.WorldPosition = row.Node.WorldPosition;

            openEffectObj.Node.Restart();
            UiSound.Play(eSound.UI_Unlock);
            yield return Wait.Seconds(UnlockSeconds);
        }

        UpdateUI();
    }
}
