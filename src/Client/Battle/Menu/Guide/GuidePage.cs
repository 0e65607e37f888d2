namespace Client;

/// <summary>A page of the guide: a sign for each entry, and below them what the selected one does.</summary>
public abstract class GuidePage : Component
{
    public GuideElementController elementController = null!;
    public Label nameLabel = null!;
    public Label descLabel = null!;

    /// <summary>The selected sign once more, large.</summary>
    public Sprite portrait = null!;

    protected GuideElement _currentElement { get; private set; } = null!;

    protected override void OnCreate()
    {
        SetElements();
        elementController.onChangeGuide = OnChangeGuide;
        elementController.SetSelect(0);
    }

    protected abstract void SetElements();

    /// <summary>Draws the selected entry.</summary>
    protected abstract void UpdateUI();

    protected void Describe(string name, string description) => (nameLabel.Text, descLabel.Text) = (name, description);

    /// <summary>Shows the selected entry at that level.</summary>
    protected void ChangeGrade(int level)
    {
        _currentElement.SetLevel(level);
        ShowCurrent();
    }

    void OnChangeGuide(int index)
    {
        _currentElement = elementController.GuideElementList[index];
        ShowCurrent();
    }

    void ShowCurrent()
    {
        UpdateUI();
        (portrait.SpriteName, portrait.Color) = (_currentElement.icon.SpriteName, _currentElement.icon.Color);
    }
}
