/// <summary>Explains the weekend, page by page.</summary>
public sealed class WBZInformationPopup : LobbyPopup
{
    /// <summary>Its children are the pages.</summary>
    public Node pageGroup = null!;
    public Node leftButton = null!;
    public Node rightButton = null!;
    public Label pageLabel = null!;

    /// <summary>
    /// Counted from 1, as the label shows it; the children of pageGroup count from 0.
    /// </summary>
    int _page = 1;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Set before the base opens the popup, so that a second visit does not start on the page
        // last read.
        _page = 1;
        base.OpenReady(onFinished, args);
    }

    public void OnClickTurn(int by)
    {
        // Turning past either end stays there: with 5 pages, 5 + 1 remains 5. At least one page
        // must exist, as Math.Clamp throws when the maximum is below the minimum.
        _page = Math.Clamp(_page + by, 1, pageGroup.Children.Count);
        UpdateUI();
    }

    protected override void Redraw()
    {
        var pages = pageGroup.Children.Count;
        for (var page = 1; page <= pages; page++)
            pageGroup.Children[page - 1].Active = page == _page;

        (leftButton.Active, rightButton.Active) = (_page > 1, _page < pages);
        pageLabel.Text = $"{_page} / {pages}";
    }
}
