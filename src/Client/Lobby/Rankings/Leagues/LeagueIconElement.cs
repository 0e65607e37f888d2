using Brimzel.Design;

/// <summary>One league on the strip of all. The one in which the player stands is large and lit.</summary>
public sealed class LeagueIconElement : Component
{
    const float SCALE_DURATION = 0.25f;
    const float RestSeconds = 1;

    static readonly Vector3 Enlarged = new(1.3f, 1.3f, 1);

    public Node content = null!;
    public Sprite nameTag = null!;
    public Label leagueName = null!;
    public Sprite leagueIcon = null!;
    public Sprite leagueIconShadow = null!;
    public Sprite light = null!;
    public Node fx_Division_Promotion_Fast_Action = null!;

    public int league { get; private set; }

    public void Set(LeagueTwo row)
    {
        league = row.Id;
        leagueName.Text = LeagueStanding.NameOf(row);
        leagueIcon.SpriteName = leagueIconShadow.SpriteName = row.LeagueEmblemResource;
        nameTag.Color = light.Color = DivisionInfo.ColorOf(row);
        light.Node.Active = fx_Division_Promotion_Fast_Action.Active = false;
        content.Scale = Vector3.One;
    }

    /// <summary>The player stays in the league.</summary>
    public void Remain() => (content.Scale, light.Node.Active) = (Enlarged, true);

    /// <summary>The player leaves the league, which shrinks among the others.</summary>
    public IEnumerator<Wait> PlaySmalllight()
    {
        content.Scale = Enlarged;
        yield return Wait.Seconds(RestSeconds);
        yield return Tween.Scale(content, Vector3.One, SCALE_DURATION).Done;
    }

    /// <summary>The player has come to the league.</summary>
    public IEnumerator<Wait> PlayHighlight(bool isPlayEffect)
    {
        if (isPlayEffect)
            fx_Division_Promotion_Fast_Action.Restart();

        yield return Tween.Scale(content, Enlarged, SCALE_DURATION).Done;

        light.Node.Active = true;
    }
}
