using Brimzel.Design;

/// <summary>The way through a round: a step for each quest, and a bar that grows to the one that the player is on.</summary>
public sealed class SeasonQuestProgressController : Component
{
    const float StepSeconds = 0.5f;
    const float SpringStrength = 16;

    public Scroll scrollView = null!;
    public Bar progressBar = null!;
    public Grid grid = null!;

    List<SeasonQuestProgressElement> _elements = [];
    float narrowest;

    static SeasonQuestModel Model => ModelCenter.SeasonQuest;

    public void Initialize()
    {
        if (Model.QuestScheduleData is not { } season)
            return;

        // In a wide window the way takes all the room.
        var quests = SeasonQuestData.Instance.GetAllData(season.SeasonQuestSet);
        var width = MathF.Floor(scrollView.Size.X / Math.Max(quests.Count, 1));
        grid.Cell = grid.Cell with { X = Math.Max(narrowest, width) };
        _elements = Lists.Bind(grid, quests, (SeasonQuestProgressElement step, SeasonQuest quest) => step.Set(quest));
        progressBar.Widget.Width = quests.Count * grid.Cell.X;
        scrollView.Refresh();
    }

    /// <param name="isPlayFinishedEffect">Whether the player has just come to this quest.</param>
    public IEnumerator<Wait> ShowWay(bool isPlayFinishedEffect)
    {
        if (Model is not { QuestData: { } quest, QuestScheduleData: { } season, Info: { } info } || _elements.Count == 0)
            yield break;

        var at = _elements.FindIndex(step => step.Order == quest.Order);
        if (at < 0 || info.CompletedCnt >= season.MaxRound)
        {
            progressBar.Value = 1;
            BringIntoView(_elements[^1]);
            yield break;
        }

        BringIntoView(_elements[at]);
        yield return Wait.Frame;

        for (var time = 0f; time < StepSeconds; time += Time.Delta)
        {
            progressBar.Value = (at + time / StepSeconds) / _elements.Count;
            yield return Wait.Frame;
        }

        progressBar.Value = (at + 1f) / _elements.Count;
        if (isPlayFinishedEffect)
            _elements[at].PlayEffectAttention();
    }

    protected override void OnCreate() => narrowest = grid.Cell.X;

    protected override void OnShow() => Listen(Ui.Resized, Initialize);

    /// <summary>Two steps behind it stay in view, unless the way begins or ends there.</summary>
    void BringIntoView(SeasonQuestProgressElement step)
    {
        if (!scrollView.MustScroll)
            return;

        var (first, cell, place) = (PlaceOf(_elements[0]), grid.Cell.X, scrollView.Node.Position);
        var furthest = first + Math.Max(0, _elements.Count * cell - scrollView.Size.X);
        var leftmost = Math.Clamp(PlaceOf(step) - 2 * cell, first, furthest);
        scrollView.SpringTo(new Vector2(place.X + scrollView.Rect.Min.X + cell / 2 - leftmost, place.Y), SpringStrength);
    }

    float PlaceOf(SeasonQuestProgressElement step) => Ui.Carry(Vector2.Zero, step.Node, scrollView.Node).X;
}
