using Tolvan;

namespace Client;

/// <summary>A ranking of any length, at least ten rows long. The layout gives it a <see cref="RankingRow"/> of some kind.</summary>
public sealed class RankingList : Component
{
    const int FewestRows = 10;
    const float SpringStrength = 16;

    public Scroll scrollView = null!;
    public Wrap rows = null!;

    SRankPointInfo?[] places = [];
    long selected;

    /// <summary>Shows a ranking from its start, with nobody selected.</summary>
    public void Show(IEnumerable<SRankPointInfo> ranking)
    {
        selected = 0;
        Fill(ranking);
        scrollView.ResetPosition();
    }

    /// <summary>Changes the ranking under the player's eyes.</summary>
    /// <param name="fewest">So many rows there are at least; those without a player are empty.</param>
    public void Fill(IEnumerable<SRankPointInfo> ranking, int fewest = FewestRows)
    {
        places = [.. ranking];
        if (places.Length < fewest)
            Array.Resize(ref places, fewest);

        Draw();
    }

    /// <summary>Marks a player and brings them into view. Whoever is not listed leaves nobody marked.</summary>
    public void Select(long playerId)
    {
        Mark(playerId);
        GoTo(playerId);
    }

    public void Mark(long playerId)
    {
        selected = playerId;
        Draw();
    }

    public void GoTo(long playerId)
    {
        var row = Array.FindIndex(places, place => place?.PlayerId == playerId);
        if (row >= 0)
            GoTo(row, padding: 0, SpringStrength);
    }

    /// <summary>Springs just as far as it takes to show a row, counted from 0, with so much room around it.</summary>
    public void GoTo(int row, float padding, float strength) => Utils.SpringScroll(scrollView, PlaceOf(row), padding, strength);

    /// <summary>Has a row in the middle at once, as far as the ends of the list allow.</summary>
    public void JumpTo(int row)
    {
        scrollView.Stop();
        scrollView.MoveBy(new Vector2(0, scrollView.Rect.Center.Y - PlaceOf(row).Center.Y));
        scrollView.Refresh();
    }

    /// <summary>Where a row stands, in the coordinates of the scroll view.</summary>
    public Rect PlaceOf(int row) => Ui.Carry(rows.PlaceOf(row), rows.Node, scrollView.Node);

    void Draw() => rows.Bind(places, (RankingRow row, SRankPointInfo? place) =>
        row.Set(place, isSelected: place != null && place.Value.PlayerId == selected));
}
