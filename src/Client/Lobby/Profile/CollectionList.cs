/*
 * Fills a grid with pictures, writes the owned count, such as 3/10, and scrolls to the selected
 * one.
 */
namespace Client;

/// <summary>A list of pictures with the count of those that the player owns.</summary>
public sealed class CollectionList : Component
{
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public Label countLabel = null!;

    public void Show(IReadOnlyList<Collectible> entries, int current, int selected)
    {
        countLabel.Text = $"{entries.Count(entry => entry.IsHave)}/{entries.Count}";
        var cells = Lists.Bind(grid, entries, (CollectionElement cell, Collectible entry) =>
            cell.Set(entry, entry.Id == current, entry.Id == selected));
        scrollView.Refresh();
        // The selection may belong to another list of the page; no cell is found then, and the
        // target is null.
        Utils.TargetSpringScroll(cells.Find(cell => cell.Entry.Id == selected)?.Node, padding: 0, withHidden: true);
    }
}
