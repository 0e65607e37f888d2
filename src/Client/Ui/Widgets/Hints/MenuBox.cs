/// <summary>Opens a small menu beside the widget on its node when that is tapped, as for a player's name.</summary>
public sealed class MenuBox : Component
{
    public MenuBoxUI.Pivot pivot;
    public float padding;

    /// <summary>Takes the index of the chosen button.</summary>
    public delegate void OnClickButtonEvent(int index);

    public OnClickButtonEvent? onClickButton { get; set; }

    /// <summary>The text keys of the buttons, from the top; without any there is no menu.</summary>
    public List<string>? buttonNames { get; set; }

    public void Set(List<string>? names) => buttonNames = names;

    public void SetEmpty() => buttonNames = null;

    protected override void OnCreate() => Node.Ensure<Widget>().Touchable = true;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Clicked, _ => OnClick());

    void OnClick()
    {
        if (!ModelCenter.Battle.IsMatching)
            DialogManager.Instance.ShowMenuBox(this, buttonNames, index => onClickButton?.Invoke(index));
    }
}
