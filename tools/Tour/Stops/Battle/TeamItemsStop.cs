/*
 * Uses every team item type in one shared range and films each, with five seconds played before
 * the next.
 */
namespace Tour;

/// <summary>The nine team items, each used between a team-mate and an enemy.</summary>
sealed class TeamItemsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var range = new TeamItemRange();
        var strips = new FilmStrips(stage);
        // Nine types make a page of five and a page of four, shot as "1" and "2".
        foreach (var (page, types) in Enum.GetValues<ePlayItemType>().Where(type => type.IsPrivateUseTeam()).Chunk(5).Index())
        {
            foreach (var type in types)
            {
                range.Use(type);
                strips.FilmAsInBattle(TeamItemRange.Aim + new Vector3(0, 0.6f, 0), 1.6);
                stage.Play(5);
            }

            strips.Shoot($"{page + 1}");
        }
    }
}
