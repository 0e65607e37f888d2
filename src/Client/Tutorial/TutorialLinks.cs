/*
 * Maps two lobby targets to their links: one with no settings, one with a window prefab, a title
 * and its remembered frame.
 */
namespace Client;

/// <summary>What the lobby leads to of the tutorials.</summary>
static class TutorialLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Tutorial] = new(),
        [LobbyTarget.OpeningMission] = new("Prefabs/UI/Tutorial/Missions/OpeningMissionWindow")
        {
            Title = GameTextTag.opening_mission,
            RememberedAs = eLobbyFrameWindow.OpeningMission,
        },
    };
}
