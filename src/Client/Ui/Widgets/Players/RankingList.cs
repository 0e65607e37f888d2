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
        places = [.. ranking];
        if (places.Length < FewestRows)
            Array.Resize(ref places, FewestRows);

        selected = 0;
        Draw();
        scrollView.ResetPosition();
    }

    /// <summary>Marks a player and brings them into view. Whoever is not listed leaves nobody marked.</summary>
    public void Select(long playerId)
    {
        selected = playerId;
        Draw();
        GoTo(playerId);
    }

    public void GoTo(long playerId)
    {
        var entry = Array.FindIndex(places, place => place?.PlayerId == playerId);
        if (entry >= 0)
            Utils.SpringScroll(scrollView, Ui.Carry(rows.PlaceOf(entry), rows.Node, scrollView.Node), padding: 0, SpringStrength);
    }

    void Draw() => rows.Bind(places, (RankingRow row, SRankPointInfo? place) =>
    {
        row.Set(place);
        row.selectUI.Active = place != null && row.PlayerId == selected;
    });
}
