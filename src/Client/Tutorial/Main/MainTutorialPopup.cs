/// <summary>A row of buttons, one for each lesson. It tells which was pressed.</summary>
public sealed class MainTutorialPopup : PopupWindow
{
    public Button[] stepButtons = [];

    public delegate void OnClick(int index);

    public OnClick? onClick { get; set; }

    /// <summary>The buttons are counted by their place in the row.</summary>
    public void OnClickStepButton(Button button) => onClick?.Invoke(Array.IndexOf(stepButtons, button));
}
