/// <summary>A row for one of the hero's figures: its name, how much it is, and a bar for how much that is.</summary>
public sealed class StatElement : Component
{
    const float LeastShown = 0.01f;

    /// <summary>For a smaller share than that. Without any of its front a bar would look broken.</summary>
    const float ShortestBar = 0.001f;

    public eAllStats type;
    public Label statName = null!;
    public Label value = null!;
    public Bar progressBar = null!;

    public BrimZelTooltip tooltip => Node.Ensure<BrimZelTooltip>();

    HeroFigure Figure => HeroFigure.All[(int)type];

    public void Set()
    {
        statName.Text = GameTextManager.GetText(Figure.Name);
        if (Figure.Explanation is { } explanation)
            tooltip.SetTextKey(explanation);
    }

    /// <param name="share">Of the hero's figure: the rows count up to it.</param>
    public void Show(Hero hero, float share)
    {
        var most = Figure.Most(FactorREFData.Instance.data);
        var shown = Math.Min(Figure.Of(hero) * share, most);
        value.Text = type == eAllStats.Expertness
            ? Mastery.Of((int)hero.Expertness).Name
            : ((shown * Figure.Factor) + Figure.Start).ToString("0");
        progressBar.Set(shown / most is > LeastShown and var length ? length : ShortestBar);
    }

    public void Empty() => progressBar.Set(ShortestBar);

    protected override void OnShow() => Set();
}
