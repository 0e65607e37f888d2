namespace Client;

/// <summary>One value in a <see cref="ChoicePopup"/>.</summary>
public class ChoiceElement : Component
{
    public Button background = null!;
    public Label name = null!;

    public void UpdateUI(bool isCurrent, bool isChosen)
    {
        background.SpriteName = isCurrent ? "Btn_Enable_03" : isChosen ? "Btn_Enable_02" : "Btn_Enable";
        name.Color = isCurrent || isChosen ? UiColors.Ink : UiColors.Bone;
    }
}
