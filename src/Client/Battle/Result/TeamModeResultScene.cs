/// <summary>Where the heroes of a winning team stand.</summary>
public sealed class TeamModeResultScene : Component
{
    public Node mvpHeroPosition = null!;
    public Node[] hero_Positions = [];
    public Node bg_TeamResult = null!;
}
