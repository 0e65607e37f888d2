using Brimzel.Character;

namespace Client;

/// <summary>Explains one item in full, alone or beside the one that the player's hero wears in its place.</summary>
public abstract class ItemInfoPopup : LobbyPopup
{
    /// <summary>The side on which the item stands.</summary>
    public enum eDefaultView
    {
        Left,
        Right,
    }

    public ItemInfoController leftController = null!;
    public ItemInfoController rightController = null!;

    protected EquipmentModel Item { get; private set; } = null!;

    /// <summary>The item is shown at its own level; otherwise the player steps through all levels.</summary>
    protected bool IsUseController { get; private set; }

    protected bool IsUseCompareView { get; private set; }

    protected eDefaultView DefaultView { get; private set; } = eDefaultView.Right;

    /// <summary>The list from which souls are put into the item is offered too.</summary>
    protected bool IsUseArmorSoulListController { get; private set; }

    /// <summary>The item that the hero wears in place of this one, when both are to be seen.</summary>
    protected EquipmentModel? WornBeside => IsUseCompareView && ModelCenter.Player.CurrentHero is { } hero && !hero.IsEquipped(Item)
        ? hero.ItemOn(Item.EquipParts)
        : null;

    protected ItemInfoController OtherSide => DefaultView == eDefaultView.Right ? leftController : rightController;

    /// <param name="args">The item and the four values above, in their order; the last may be missing.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        if (args is not [EquipmentModel item, bool usesOwnLevel, bool compares, eDefaultView side, .. var rest])
        {
            onFinished?.Invoke(false);
            return;
        }

        (Item, IsUseController, IsUseCompareView, DefaultView) = (item, usesOwnLevel, compares, side);
        IsUseArmorSoulListController = rest is [true, ..];
        onFinished?.Invoke(true);
    }

    protected override void Redraw()
    {
        var own = DefaultView == eDefaultView.Right ? rightController : leftController;
        own.SetData(Item, IsUseController, IsUseCompareView);
        (own.closeButton.Active, OtherSide.closeButton.Active) = (true, false);
        if (WornBeside is { } worn)
            OtherSide.SetData(worn, usesOwnLevel: true, IsUseCompareView);
        else
            OtherSide.Node.Active = false;
    }
}
