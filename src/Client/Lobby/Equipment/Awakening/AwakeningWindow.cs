using Brimzel.Character;

namespace Brimzel.UI.AwakeningUI;

/// <summary>The awakening page: the player picks one of their items, awakens it, and draws its abilities anew.</summary>
public sealed class AwakeningWindow : LobbyPage
{
    public CardListController cardListController = null!;
    public AwakeningController awakeningController = null!;
    public AbilityDetailPopup abilityDetailPopup = null!;
    public AwakeningPopup awakeningPopup = null!;
    public AwakeningResultPopup awakeningResultPopup = null!;

    int _targetEquipmentId;

    /// <param name="args">The item to begin with, if any.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _targetEquipmentId = args is [int id, ..] ? id : 0;
        base.OpenReady(onFinished, args);
    }

    public override void StartProcess()
    {
        Listen(cardListController.onSelectEquipment, awakeningController.Set);
        cardListController.Initialize(_targetEquipmentId);

        // Whatever was over the page, be it the shop or one of the page's own popups: the item or the means may have changed.
        Listen(PopupWindow.ClosedOverPage, cardListController.ResetTargetCard);
    }

    /// <summary>It gives way at once.</summary>
    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        yield break;
    }

    public void OnClickAwakeningButton()
    {
        if (awakeningController.EquipmentModel is { } item && new AwakeningNeeds(item).IsReady)
            awakeningPopup.Open(null, this, args: item);
    }

    public void OnClickAwakeningButton_Inactive() =>
        new AwakeningNeeds(awakeningController.EquipmentModel!).Shop(awakeningController.UpdateUI, awakeningController.equipmentCard);

    public void OnClickChangeAbilityButton() => abilityDetailPopup.Open(null, this, args: awakeningController.EquipmentModel!);

    public void OnHelpButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    /// <summary>Shows what came of a try. The popup that asked for it lies below.</summary>
    public void OnResultAwakening(
        EquipmentModel item, eAwakeningResult result, eEquipmentAwakening before, Action onUpdateUI, Action onClose) =>
        awakeningResultPopup.Open(null, this, _ => onClose(), args: [item, result, before, onUpdateUI]);
}
