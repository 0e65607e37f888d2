/// <summary>Shows the map of the team mode, and two places for maps to come.</summary>
public sealed class TeamMapInfoPopup : LobbyPopup
{
    public Grid cards = null!;

    public override void StartProcess()
    {
        List<BattleModeInfos> entries = [new(null), new(null)];
        if (BattleModeData.Instance.GetData(GameConfig.BattleModeId_TeamPlay) is { } mode
            && MapData.Instance.GetData(mode.MapIndex1) is { } map)
        {
            entries.Insert(0, new(map, isAvailable: true, isNew: !ModelCenter.Guide.NewTeamMap.HasFlag(eNewMap.MapIndex1)));
            ModelCenter.Guide.NewTeamMap |= eNewMap.MapIndex1;
        }

        Lists.Bind(cards, entries, (TeamMapInfoElement card, BattleModeInfos entry) => card.Set(entry));
    }
}
