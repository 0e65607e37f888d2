/*
 * Runs a page of pictures for which subclasses supply the entries, the worn id, the preview and
 * the act of wearing. StartProcess selects what is worn and a tap selects another; both then call
 * Redraw, which refills the lists and looks up the chosen entry. The equip button acts on that
 * entry, so a change of the selection needs a Redraw after it.
 */
namespace Client;

/// <summary>Pictures of one kind: the chosen one is tried on beside the lists, and worn at a tap if the player owns it.</summary>
public abstract class CollectionPage : View
{
    /// <summary>
    /// List i shows entry i of what Collect returns, so Collect must give at least as many lists as
    /// stand here.
    /// </summary>
    public CollectionList[] lists = [];
    public UserIconInfo userIconInfo = null!;
    public Label nameLabel = null!;
    public Label descLabel = null!;
    public Label getDate = null!;
    public Node equipButton = null!;
    public Label equipInformationLabel = null!;

    int selected;

    /// <summary>Null while the lists lack what the player wears.</summary>
    Collectible? chosen;

    protected static PlayerModel Player => ModelCenter.Player;

    protected abstract int Current { get; }

    public override void StartProcess()
    {
        selected = Current;
        Redraw();
    }

    public void OnClickElement(CollectionElement cell)
    {
        selected = cell.Entry.Id;
        Redraw();
    }

    public void OnEquipButton()
    {
        if (chosen == null)
            Popups.Inform(GameTextTag.playerIcon_select_none);
        else
            Equip(chosen.Id);
    }

    /// <summary>What each of the lists shows.</summary>
    protected abstract List<Collectible>[] Collect();

    protected abstract void Preview(int id);

    protected abstract void Equip(int id);

    protected override void Redraw()
    {
        var entries = Collect();
        for (var i = 0; i < lists.Length; i++)
            lists[i].Show(entries[i], Current, selected);

        // The first match across all lists wins. Without one, the texts and the preview stay as
        // they were.
        chosen = entries.SelectMany(list => list).FirstOrDefault(entry => entry.Id == selected);
        if (chosen != null)
            Explain(chosen);
    }

    void Explain(Collectible entry)
    {
        // Puts back the player's own look before Preview changes it; the other order would undo
        // the preview.
        userIconInfo.SetMyIconInfo();
        Preview(entry.Id);
        (nameLabel.Text, descLabel.Text) = (entry.Name, entry.Description);
        getDate.Text = entry.Earned is { } date
            ? GameTextManager.GetText(GameTextTag.playerIcon_getDate, date.ToLocalTime().ToDay())
            : "";

        // The button shows for an owned picture that is not worn; otherwise the label takes its
        // place and says which of the two fails.
        equipButton.Active = entry.IsHave && entry.Id != Current;
        equipInformationLabel.Node.Active = !equipButton.Active;
        equipInformationLabel.Text = GameTextManager.GetText(entry.IsHave ? GameTextTag.equipped : GameTextTag.common_not_have);
    }
}
