using Brimzel.Character;
using static GameTextTag;

namespace Brimzel.UI.AwakeningUI;

/// <summary>The chosen item on the altar: how far it is awakened, with which abilities, and what the next awakening needs.</summary>
public sealed class AwakeningController : Component
{
    public Node content = null!;
    public Node emptyInfo = null!;
    public Label awakeningState = null!;
    public EquipmentCard equipmentCard = null!;
    public Node changeAbilityButton = null!;
    public AbilityProgressBar abilityProgressBar1 = null!;
    public AbilityProgressBar abilityProgressBar2 = null!;
    public AwakeningCost cost = null!;
    public Node completeInfo = null!;
    public Node helpText = null!;

    public EquipmentModel? EquipmentModel { get; private set; }

    /// <summary>How the screens name the grades.</summary>
    public static string NameOf(eEquipmentAwakening grade) => GameTextManager.GetText(grade switch
    {
        eEquipmentAwakening.Great => common_awakening2,
        eEquipmentAwakening.Normal => common_awakening,
        _ => common_not_awaken,
    });

    /// <param name="item">None where the player has nothing that could be awakened.</param>
    public void Set(EquipmentModel? item)
    {
        EquipmentModel = item;
        UpdateUI();
    }

    public void UpdateUI()
    {
        (content.Active, emptyInfo.Active) = (EquipmentModel is not null, EquipmentModel is null);
        if (EquipmentModel is not { } item)
            return;

        equipmentCard.SetEquipmentModel(item);
        equipmentCard.SetActiveMaterialGroup(false);
        awakeningState.Text = NameOf(item.Awakening);
        changeAbilityButton.Active = item.Awakening1Type != 0 || item.Awakening2Type != 0;
        AbilityProgressBar.ShowBoth(item, abilityProgressBar1, abilityProgressBar2);
        cost.Show(item, showsAll: true);
        completeInfo.Active = new AwakeningNeeds(item).IsComplete;
        helpText.Active = !completeInfo.Active;
    }
}
