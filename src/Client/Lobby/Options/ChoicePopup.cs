using static Client.ChoiceElement;

namespace Client;

/// <summary>A list of values for one setting: gold is in force, jade was just chosen, and the button below applies the choice.</summary>
public abstract class ChoicePopup : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public TwinButton applyButton = null!;

    List<ChoiceElement> rows = [];

    /// <summary>The row that was tapped last, or at first that of the value in force; -1 when the list lacks it.</summary>
    protected int Chosen { get; private set; }

    /// <summary>The row of the value in force.</summary>
    protected abstract int Current { get; }

    public override void StartProcess()
    {
        Mark(Current);
        scrollView.ResetPosition();
    }

    public void SelectElement(ChoiceElement row) => Mark(rows.IndexOf(row));

    public abstract void OnClickApplyButton();

    protected abstract List<ChoiceElement> DrawRows();

    protected override void Redraw() => rows = DrawRows();

    void Mark(int chosen)
    {
        (Chosen, var current) = (chosen, Current);
        applyButton.Usable = chosen >= 0 && chosen != current;
        for (var i = 0; i < rows.Count; i++)
            rows[i].UpdateUI(i == current ? eUIState.Current : i == chosen ? eUIState.Select : eUIState.Unselect);
    }
}
