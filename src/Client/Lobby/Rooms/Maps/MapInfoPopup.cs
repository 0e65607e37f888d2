/// <summary>Lists the maps of the player's battle royal. Opened with map ids, it announces those as new instead.</summary>
public sealed class MapInfoPopup : LobbyPopup
{
    const float AnnouncementSeconds = 3;

    public Scroll scrollView = null!;
    public Grid cards = null!;

    List<int> _openMapIndex = [];

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Arguments that are not ints are skipped. With no id left the list is empty, and
        // StartProcess shows the regular maps.
        _openMapIndex = [.. args.OfType<int>()];
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        var isAnnouncement = _openMapIndex.Count > 0;
        var entries = isAnnouncement ? AnnouncedMaps() : ListMaps();
        var shown = Lists.Bind(cards, entries, (MapInfoElement card, BattleModeInfos entry) => card.Set(entry));
        // Has to come before the scroll to a new map, which it would otherwise undo.
        scrollView.ResetPosition();

        // Outside an announcement, the list scrolls to the last new map. FindLastIndex gives -1 if
        // none is new, and the list then stays at its start.
        if (isAnnouncement)
            DialogManager.Instance.SystemEventMessage(GameTextManager.GetText(GameTextTag.gamemode_open_new), AnnouncementSeconds);
        else if (entries.FindLastIndex(entry => entry.isNew) is >= 0 and var newest)
            Utils.TargetSpringScroll(shown[newest].Node, padding: 0, withHidden: false);
    }

    /// <summary>A map counts as seen from now on. The newcomers' maps, first and last, are always open.</summary>
    static List<BattleModeInfos> ListMaps()
    {
        if (BattleModeData.Instance.GetData(ModelCenter.League.MatchingModeId) is not { } mode)
            return [];

        (int MapId, eNewMap Slot)[] slots =
        [
            (mode.MapIndex2, eNewMap.MapIndex2), (mode.MapIndex1, eNewMap.MapIndex1), (mode.MapIndex3, eNewMap.MapIndex3),
            (mode.MapIndex4, eNewMap.MapIndex4), (mode.MapIndex5, eNewMap.MapIndex5), (mode.MapIndex6, eNewMap.MapIndex6),
            (mode.MapIndex7, eNewMap.None),
        ];
        // Below this number of battles only the first and the last slot are open.
        var isExperienced = ModelCenter.Player.PlayerInfo.BattleCnt >= FactorREFData.Instance.data.ContentsOpenNormalmodePopup;
        List<BattleModeInfos> entries = [];
        foreach (var (mapId, slot) in slots)
        {
            // A slot without a map gets no card and is not marked as seen either.
            if (MapData.Instance.GetData(mapId) is not { } map)
                continue;

            // A map in two slots is drawn twice as often, but has one card.
            var isOpen = isExperienced || slot is eNewMap.MapIndex2 or eNewMap.None;
            // The first slot that names a map decides its lock and its mark. MapIndex2 leads the
            // list, so a map in both MapIndex2 and MapIndex4 is open to newcomers.
            if (!entries.Exists(entry => entry.mapData == map))
                entries.Add(new(map, isOpen, isNew: !ModelCenter.Guide.NewMap.HasFlag(slot)));

            // Follows the making of the entry, which must read the flag before it is set, or no
            // map would show as new. A repeated map marks its further slots here too, though they
            // add no card.
            ModelCenter.Guide.NewMap |= slot;
        }

        return entries;
    }

    /// <summary>
    /// Drops repeated ids and ids without a map. It leaves Guide.NewMap alone, so an announced map
    /// can still be marked as new in the regular list.
    /// </summary>
    List<BattleModeInfos> AnnouncedMaps() =>
    [
        .. _openMapIndex.Distinct().Select(id => MapData.Instance.GetData(id)).Where(map => map != null)
            .Select(map => new BattleModeInfos(map, isAvailable: true, isNew: true)),
    ];
}
