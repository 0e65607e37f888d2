/*
 * Lets the player mark a spot on the map and asks the server to warp the hero there. The start
 * icon's position is itself the stored choice: opening and tapping move it, and MarkedGround turns
 * it back into a world position whenever one is needed. ShowOpenMaxiumButton only remembers the
 * start index and offers a button, through which OnClickOpenMaximum opens the full window.
 */
using Brimzel.Map;
using Tolvan;

/// <summary>
/// The window of a start area's warp: the player marks any walkable spot, in a death match only in his team's half.
/// </summary>
public sealed class UIWarpPositionSelect : WarpWindow
{
    /// <summary>
    /// Sent where a numbered warp sends the index of its arrival zone; here the coordinates name
    /// the place.
    /// </summary>
    const short ToChosenPlace = -1;
    const float GroundSearchRadius = 1000;
    const int NorthTeamGroup = 1;
    const int SouthTeamGroup = 2;

    public Node openMaximumUI = null!;
    public Node teamWarpBlockTouch = null!;
    public Node teamWarpBlockGroup1 = null!;
    public Node teamWarpBlockGroup2 = null!;
    public List<MinimapIcon> otherHeroIcons = [];

    public void OpenWarpPositionSelectUI(short startIndex)
    {
        // Null outside a team death match, which below means group 0, the undivided map and a
        // start icon at the world's origin.
        var hero = ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch ? MyHero : null;
        var group = hero == null
            ? 0
            : DungeonComponentManager.Instance.GetMyHeroStartPositionTeamGroupId(hero.HeroInfo.StartPositionIndex);
        Open(startIndex, hero == null ? "_Warp" : group == SouthTeamGroup ? "_Warp_Down" : "_Warp_Up");

        openMaximumUI.Active = false;
        startZoneIcon.Position = OnMap(hero?.Node.WorldPosition ?? Vector3.Zero);
        teamWarpBlockTouch.Active = hero != null;
        // Group 1 leaves its own block off and turns on that of group 2, and the reverse. Group 0
        // turns on both, while teamWarpBlockTouch stays off.
        teamWarpBlockGroup1.Active = group != NorthTeamGroup;
        teamWarpBlockGroup2.Active = group != SouthTeamGroup;
        // An empty list hides the icons of the other heroes until positions arrive.
        UpdateMinimapPosToServer([]);
    }

    public void ShowOpenMaxiumButton(short startIndex)
    {
        StartIndex = startIndex;
        openMaximumUI.Active = true;
    }

    public void OnClickOpenMaximum() => OpenWarpPositionSelectUI(StartIndex);

    /// <param name="point">In the screen's units.</param>
    public void OnClickMapPosition(Vector3 point)
    {
        // The icon goes to the raw point first, because MarkedGround reads its position; then it
        // snaps to the ground found. Without ground nearby it stays at the tapped point, and
        // OnClickGoPosition sends nothing.
        startZoneIcon.WorldPosition = point;
        if (MarkedGround() is { } ground)
            startZoneIcon.Position = OnMap(ground);
    }

    /// <summary>The window closes when the hero has left the zone.</summary>
    public void OnClickGoPosition()
    {
        if (MarkedGround() is { } ground)
            RequestWarp(ToChosenPlace, ground);
    }

    public void UpdateMinimapPosToServer(List<ExposeMiniMapInfo> miniMapInfos)
    {
        var heroes = HeroManager.Instance;
        foreach (var (index, icon) in otherHeroIcons.Index())
        {
            // Icons beyond the end of the list get null and are hidden.
            var info = miniMapInfos.ElementAtOrDefault(index);
            icon.Node.Active = info != null && info.HeroIndex != heroes.MyHeroIndex;
            if (info == null)
                continue;

            icon.ChangeIcon(heroes.IsMyTeam(heroes.FindHero(info.HeroIndex))
                ? MinimapIcon.eIconType.MyTeam
                : MinimapIcon.eIconType.Enemy);
            icon.Node.Position = OnMap(new Vector3(info.PosX, 0, info.PosZ));
        }
    }

    public override void Close()
    {
        base.Close();
        openMaximumUI.Active = false;
    }

    Vector3? MarkedGround()
    {
        // Undoes OnMap, so both must use the same scale or the hero would arrive somewhere other
        // than the mark.
        var marked = MinimapScale.ToWorld(startZoneIcon.Position.XY(), MinimapScale.Doubled);
        return Ground.Near(marked, GroundSearchRadius, GroundAreas.Open, out var ground) ? ground : null;
    }
}
