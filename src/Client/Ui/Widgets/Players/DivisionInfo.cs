using Brimzel.Design;

/// <summary>A league as a badge: its emblem, name and tier on the colour of its class, with the player's battle stars.</summary>
public sealed class DivisionInfo : Component
{
    static readonly Dictionary<eLeagueType, Color> Colors = new()
    {
        [eLeagueType.Bigenner] = UiColors.Stone,
        [eLeagueType.Junior] = Color.FromBytes(242, 190, 147),
        [eLeagueType.Senior] = Color.FromBytes(158, 200, 222),
        [eLeagueType.Master] = UiColors.Gold,
        [eLeagueType.Challenger] = UiColors.Jade,
    };

    public bool isEnableTier = true;
    public Sprite frameSprite = null!;
    public Sprite divisionSprite = null!;
    public Label divisionLabel = null!;
    public Sprite tierSprite = null!;
    public Label winPointLabel = null!;

    /// <summary>How a class is coloured wherever leagues are shown.</summary>
    public static Color ColorOf(LeagueTwo league) => Colors[(eLeagueType)league.LeagueType];

    /// <summary>A league that the tables do not know leaves the badge as it was.</summary>
    public void SetData(int leagueId, int battleStar)
    {
        if (LeagueTwoData.Instance.GetData(leagueId) is not { } league)
            return;

        frameSprite.Color = ColorOf(league);
        divisionSprite.SpriteName = league.LeagueEmblemResource;
        divisionLabel.Text = LeagueStanding.NameOf(league);
        tierSprite.SpriteName = $"Tier_Icon_{league.LeagueTier:D2}";
        tierSprite.Node.Active = isEnableTier;
        winPointLabel.Text = $"{battleStar:n0}";
    }
}
