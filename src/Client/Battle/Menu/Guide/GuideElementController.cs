/// <summary>The signs on a page of the guide, of which one is selected.</summary>
public sealed class GuideElementController : Component
{
    public Grid icons = null!;

    /// <summary>Told of every tap on a sign, also of one on the selected sign.</summary>
    public Action<int>? onChangeGuide { get; set; }

    public List<GuideElement> GuideElementList { get; private set; } = [];

    public void SetElements<T>(IEnumerable<T> entries, Action<GuideElement, T> draw) =>
        GuideElementList = Lists.Bind(icons, entries, draw);

    public void SetSelect(int index)
    {
        if (GuideElementList.Count > 0)
            SetSelect(GuideElementList[Math.Clamp(index, 0, GuideElementList.Count - 1)]);
    }

    public void SetSelect(GuideElement element)
    {
        foreach (var other in GuideElementList)
            other.SetSelect(other == element);

        onChangeGuide?.Invoke(GuideElementList.IndexOf(element));
    }

    public void OnClickElement(GuideElement element) => SetSelect(element);
}
