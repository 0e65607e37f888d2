using TolvanGame;

/// <summary>Hands the player the weapon that waits at the end of the first tours. It is taken by the popup's one button.</summary>
public sealed class ProvideEquipmentPopup : LobbyPopup
{
    public EquipmentCard card = null!;
    public Label hint = null!;

    static int[] Gift => FactorREFData.Instance.data.EventTutorialWeaponGift;

    public override void StartProcess() => blockTouch?.Clicked.Set(null);

    /// <summary>A failure leaves the game with another idea of the tours than the server has, so it starts anew.</summary>
    public void OnClickReceiveButton() => this.Send(
        new TutorialDoReq { TutorialDoneBit = 1u << (Gift[0] - 1) },
        _ =>
        {
            Popups.Outcome(GameTextTag.mail_friend_title, isGood: true);
            Close();
        },
        () =>
        {
            DialogManager.Instance.ShowErrorRestartPopup();
            Close();
        },
        Waiting.Free);

    protected override void Redraw()
    {
        if (InventoryModel.CatalogueCopy(Gift[1]) is not { } weapon)
            return;

        card.SetEquipmentModel(weapon);
        card.SetActiveMaterialGroup(false);
        card.SetActiveEuipmentLockGroup(false);

        // Nobody gets the same weapon twice.
        if (ModelCenter.Inventory.GetEquipmentModel(weapon.Id) is not null)
            hint.Text = GameTextManager.GetText(GameTextTag.gear_array_2);
    }
}
