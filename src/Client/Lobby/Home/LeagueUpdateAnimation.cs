/// <summary>Celebrates a promotion over the whole page: the old emblem becomes the new one, until the player confirms.</summary>
public sealed class LeagueUpdateAnimation : Component
{
    const float LeadSeconds = 1;
    const float GatherSeconds = 1.5f;
    const float BurstSeconds = 0.5f;

    public Node mainGroup = null!;
    public Sprite effectEmblem = null!;
    public SlideTween flight = null!;
    public Node actionEffect = null!;
    public Node resultGroup = null!;
    public Label divisionUpLabel = null!;

    /// <summary>
    /// When set, it runs on confirming in place of Close, so hiding the group is then left to the
    /// callback or to OnHide.
    /// </summary>
    Action? _onFinished;

    /// <summary>The emblem on the page, from which the old one rises.</summary>
    public Sprite RestingEmblem { get; set; } = null!;

    public void CheckLeagueUpAnimation(Action? onConfirmed)
    {
        _onFinished = onConfirmed;
        // Takes the step to have been a single league: a player now in league 4 sees 3 become 4.
        Play((int)ModelCenter.League.League - 1, (int)ModelCenter.League.League);
    }

    public void Play(int previousLeague, int targetLeague) => Run(PlayAnimation(previousLeague, targetLeague), nameof(PlayAnimation));

    /// <summary>
    /// The resting emblem comes back too, since the animation hides it while the old one flies.
    /// </summary>
    public void Close() => (mainGroup.Active, RestingEmblem.Node.Active) = (false, true);

    public void OnClickConfirm() => (_onFinished ?? Close)();

    /// <summary>
    /// Leaving in the middle of the flight would otherwise keep the page's emblem hidden.
    /// </summary>
    protected override void OnHide() => Close();

    IEnumerator<Wait> PlayAnimation(int previousLeague, int targetLeague)
    {
        using var hold = DialogManager.BlockTouches();
        mainGroup.Active = actionEffect.Active = resultGroup.Active = false;
        yield return Wait.Seconds(LeadSeconds);

        effectEmblem.SpriteName = LeagueStanding.EmblemOf(previousLeague);
        (mainGroup.Active, RestingEmblem.Node.Active) = (true, false);
        // The emblem must stand at its end before the offset is measured. From is the resting
        // emblem's place in the parent's space less that end position, so the flight begins
        // exactly over it.
        flight.ToEnd();
        flight.From = effectEmblem.Node.Parent!.FromWorld(RestingEmblem.Node.WorldPosition) - effectEmblem.Node.Position;
        flight.Play();
        UiSound.Play(eSound.DivisionUp);
        yield return Wait.Seconds(GatherSeconds);

        actionEffect.Active = true;
        yield return Wait.Seconds(BurstSeconds);

        var reached = LeagueTwoData.Instance.GetData(targetLeague);
        // For a league without data the old emblem stays and the label is blank, but the result
        // still appears.
        effectEmblem.SpriteName = reached?.LeagueEmblemResource ?? effectEmblem.SpriteName;
        divisionUpLabel.Text = reached == null
            ? ""
            : GameTextManager.GetText(GameTextTag.division_rankUp_2, LeagueStanding.NameOf(reached));
        resultGroup.Active = RestingEmblem.Node.Active = true;
    }
}
