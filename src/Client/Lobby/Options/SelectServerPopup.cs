using Tolvan;

/// <summary>The choice of the place where battles run. The way to each was measured just before it opens.</summary>
public sealed class SelectServerPopup : ChoicePopup
{
    protected override int Current => Locations.FindIndex(location => location.ServerZone == Option.Instance.ServerZone);

    static List<ServerLocationInfo> Locations => Option.Instance.ServerLocations;

    public override void OnClickApplyButton() => Popups.Confirm(GameTextTag.server_change_text, () =>
    {
        Option.Instance.ServerZone = Locations[Chosen].ServerZone;
        Close();
    });

    protected override List<ChoiceElement> DrawRows() =>
        [.. Lists.Bind(grid, Locations, (ServerElement row, ServerLocationInfo location) => row.Set(location))];
}
