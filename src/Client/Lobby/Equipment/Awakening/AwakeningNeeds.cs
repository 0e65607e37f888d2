using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Brimzel.UI.AwakeningUI;

/// <summary>What the next try at awakening an item needs, and how much of that the player has.</summary>
/// <remarks>An item that has come as far as it can needs nothing more, and is never ready.</remarks>
readonly record struct AwakeningNeeds(EquipmentModel Item)
{
    public Awakening? Row => AwakeningTries.RowFor(AwakeningData.Instance, Item.EquipmentData, Item.Awakening);

    public bool IsComplete => Row is null;

    public eGoodsType Module => AwakeningTries.ModuleOf(Item.EquipmentData);

    public int Modules => Row is { } row ? AwakeningTries.ModuleCost(row, Item.EquipmentData) : 0;

    public int Points => Row is { } row ? AwakeningTries.PointCost(row, Item.EquipmentData) : 0;

    public int ModulesHeld => ModelCenter.Inventory.CountOf(Module);

    public bool IsReady => !IsComplete && ModulesHeld >= Modules && Item.Count >= Points;

    /// <summary>Leads to the shop for whatever is short.</summary>
    public void Shop(Action redraw, EquipmentCard card)
    {
        if (ModulesHeld < Modules)
            ShopTrip.ForLack(Module, redraw, card);
        else if (Item.Count < Points)
            ShopTrip.ForPoints(redraw, card);
    }

    /// <summary>Pays for a try, if the player can. The item has changed already when its outcome is told.</summary>
    /// <param name="onOutcome">Also told the grade that the item had before.</param>
    public void RequestEquipAwakening(Component screen, Action<eAwakeningResult, eEquipmentAwakening> onOutcome)
    {
        if (!IsReady)
            return;

        var before = Item.Awakening;
        screen.Send(
            new EquipAwakeningReq { EquipId = Item.Id, IsAwakeningRetry = before == eEquipmentAwakening.Normal },
            answer => onOutcome(OutcomeOf(before, (eEquipmentAwakening)answer.Equip!.Awakening), before));
    }

    static eAwakeningResult OutcomeOf(eEquipmentAwakening before, eEquipmentAwakening after) => (before, after) switch
    {
        (eEquipmentAwakening.Great, _) => eAwakeningResult.None,
        (_, eEquipmentAwakening.Great) => eAwakeningResult.Success_Great,
        (eEquipmentAwakening.None, eEquipmentAwakening.Normal) => eAwakeningResult.Success,
        _ => eAwakeningResult.Fail,
    };
}
