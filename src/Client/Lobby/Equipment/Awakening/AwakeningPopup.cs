/*
 * Shows one item's awakening preview and sends off the first try. OpenReady stores the item that
 * every later method reads, so it has to succeed before StartProcess draws. UpdateUI is the full
 * redraw, and it calls ShowStats for the figures and ShowChances for the odds. A click asks
 * AwakeningNeeds to make the request, and the answer goes to the AwakeningWindow above, which
 * opens the result popup with two callbacks that redraw this one.
 */
using Brimzel.Character;

namespace Brimzel.UI.AwakeningUI;

/// <summary>Asks before an item is awakened: what it would gain, how likely that is, and what the try costs.</summary>
public sealed class AwakeningPopup : LobbyPopup
{
    public Label awakeningState = null!;
    public EquipmentCard equipmentCard = null!;
    public Label rarityText = null!;
    public Label typeText = null!;
    public AbilityProgressBar abilityProgressBar1 = null!;
    public AbilityProgressBar abilityProgressBar2 = null!;
    public AwakeningStats awakeningStatus = null!;
    public Node awakeningPercentGroup = null!;
    public AwakeningPercentElement awakeningPercentEelement_Failed = null!;
    public AwakeningPercentElement awakeningPercentEelement_Success = null!;
    public AwakeningPercentElement awakeningPercentEelement_Success2 = null!;
    public AwakeningCost cost = null!;
    public Node completeInfo = null!;

    EquipmentModel _equipmentModel = null!;

    /// <param name="args">The item.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Without an item as the first argument the field keeps its former value, and the opening
        // is reported as failed.
        if (args is [EquipmentModel item, ..])
            _equipmentModel = item;

        onFinished?.Invoke(args is [EquipmentModel, ..]);
    }

    public override void StartProcess()
    {
        awakeningPercentGroup.Active = false;
        equipmentCard.SetActiveEffectGroup(true);
        UpdateUI(isPlayAddAnimation: true);
    }

    /// <summary>The chances show while the button is held.</summary>
    public void OnPressAwakeningPercentTrigger(bool isPressed) => awakeningPercentGroup.Active = isPressed;

    public void OnClickAwakeningButton()
    {
        // Ends a count-up that is still running and writes the final gains at once.
        ShowStats(isPlayAddAnimation: false);
        new AwakeningNeeds(_equipmentModel).RequestEquipAwakening(this, (result, before) =>
        {
            equipmentCard.SetActiveEffectGroup(false);
            Node.Up<AwakeningWindow>()!.OnResultAwakening(_equipmentModel, result, before, () => UpdateUI(false), () =>
            {
                // Runs when the result popup closes. The captured grade is the one before the
                // first try, so a fail followed by a success in that popup still counts the
                // figures up here.
                UpdateUI(isPlayAddAnimation: _equipmentModel.Awakening != before);
                equipmentCard.SetActiveEffectGroup(true);
            });
        });
    }

    public void OnClickAwakeningButton_Inactive() =>
        new AwakeningNeeds(_equipmentModel).Shop(() => UpdateUI(isPlayAddAnimation: false), equipmentCard);

    void UpdateUI(bool isPlayAddAnimation)
    {
        equipmentCard.SetEquipmentModel(_equipmentModel);
        // Has to follow SetEquipmentModel, whose redraw decides anew whether the material group
        // shows.
        equipmentCard.SetActiveMaterialGroup(false);
        awakeningState.Text = AwakeningController.NameOf(_equipmentModel.Awakening);
        ItemPicture.ShowKind(_equipmentModel.EquipmentData, rarityText, typeText);
        AbilityProgressBar.ShowBoth(_equipmentModel, abilityProgressBar1, abilityProgressBar2);
        ShowStats(isPlayAddAnimation);
        ShowChances();
        cost.Show(_equipmentModel);
        completeInfo.Active = new AwakeningNeeds(_equipmentModel).IsComplete;
    }

    /// <summary>
    /// Compares the item with itself one grade higher at the same level, so the gain comes from the
    /// grade alone. A complete item has no next grade and gets the default gain.
    /// </summary>
    void ShowStats(bool isPlayAddAnimation)
    {
        var grade = _equipmentModel.Awakening;
        var next = new AwakeningNeeds(_equipmentModel).IsComplete ? eEquipmentAwakening.None : grade + 1;
        var now = EquipmentStatusInfo.Of(_equipmentModel.Id, _equipmentModel.Level, grade);
        var gain = next == eEquipmentAwakening.None
            ? default
            : EquipmentStatusInfo.Of(_equipmentModel.Id, _equipmentModel.Level, next) - now;
        awakeningStatus.Show(_equipmentModel, next, now, gain, isPlayAddAnimation);
    }

    /// <summary>Each outcome is pictured by the number of grades that it climbs.</summary>
    void ShowChances()
    {
        // Without a row of chances the three elements stay as they were.
        if (new AwakeningNeeds(_equipmentModel).Row is not { } row)
            return;

        var grade = (int)_equipmentModel.Awakening;
        // Chances are shares, so 0.25 is passed as 25. The second figure is the outcome's climb
        // less the present grade: at grade 1 the three elements get -1, 0 and 1.
        awakeningPercentEelement_Failed.Set(row.ProbabilityFailed * 100, -grade, 0);
        awakeningPercentEelement_Success.Set(row.ProbabilityAwakening * 100, 1 - grade, row.AbilityCountAwakening);
        awakeningPercentEelement_Success2.Set(row.ProbabilityGreatAwakening * 100, 2 - grade, row.AbilityCountGreatAwakening);
        awakeningPercentEelement_Success2.Node.Active = !EquipmentData.IsLegend(_equipmentModel.EquipmentData);
    }
}
