/*
 * Paints one row of a choice list by state: the popup that owns the rows decides the state, and
 * UpdateUI turns it into a background sprite and a label colour.
 */
namespace Client;

/// <summary>One value in a <see cref="ChoicePopup"/>.</summary>
public class ChoiceElement : Component
{
    public Button background = null!;
    public Label name = null!;

    public enum eUIState
    {
        Current = 0,
        Select = 1,
        Unselect = 2,
    }

    public void UpdateUI(eUIState state) => (background.SpriteName, name.Color) = state switch
    {
        eUIState.Current => ("Btn_Enable_03", UiColors.Ink),
        eUIState.Select => ("Btn_Enable_02", UiColors.Ink),
        _ => ("Btn_Enable", UiColors.Bone),
    };
}
