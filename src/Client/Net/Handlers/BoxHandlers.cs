/*
 * Applies the server's answers about boxes, energies, mileage and items to the player's models.
 * Each handler serves one answer type and keeps no state of its own; what they share is
 * Player.rirerState and Inventory. Energies and stack counts arrive as new totals and are set,
 * while goods and cash arrive as amounts and are added or taken off. An answer with such amounts
 * must therefore be applied only once.
 */
using Tolvan;
using static Client.HandlerSteps;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Keeps the state of the free boxes and the energies.</summary>
public sealed class HandlerRirerList : ProtocolHandler<RirerListRes>
{
    /// <summary>
    /// A missing state becomes an empty one, because the other handlers write to rirerState without
    /// a null check.
    /// </summary>
    protected override void Apply(RirerListRes answer, Protocol? request) => Player.rirerState = answer.RirerState ?? new();
}

/// <summary>Grants the day's next free gift.</summary>
public sealed class HandlerRirerTimeOpen : ProtocolHandler<RirerTimeOpenRes>
{
    protected override void Apply(RirerTimeOpenRes answer, Protocol? request)
    {
        // Opening a gift puts FreeAdGetMin back to 0; a rewarded video of the FreeRirer type sets
        // it again in HandlerAdRewardGet.
        var boxes = Player.rirerState;
        (boxes.FreeOpenedCycle, boxes.FreeOpenedDate, boxes.FreeAdGetMin) = (answer.FreeOpenedCycle, answer.FreeOpenedDate, 0);
        Inventory.AddGoods(answer.Takes, isUpdateUI: false);
        // Raised once the new state and the goods are both in place, so that listeners read the
        // finished result.
        Player.ChangeFreeRirer.Raise();
        Guide.CheckMailList(notify: true);
    }
}

/// <summary>Opens a box with normal energy.</summary>
public sealed class HandlerRirerEnergy1Open : ProtocolHandler<RirerEnergy1OpenRes>
{
    protected override void Apply(RirerEnergy1OpenRes answer, Protocol? request)
    {
        Inventory.SetEnergy1(answer.MyEnergy1);
        Inventory.AddGoods(answer.RirerRewardInfos);
        // Only normal energy draws on a boost; the handler for special energy has no such step.
        Player.UseBoost(eBoostCategory.Energy1);
        CountSeasonQuest(eSeasonQuestCategory.OpenRirer);
    }
}

/// <summary>Opens a box with special energy.</summary>
public sealed class HandlerRirerEnergy2Open : ProtocolHandler<RirerEnergy2OpenRes>
{
    protected override void Apply(RirerEnergy2OpenRes answer, Protocol? request)
    {
        Inventory.SetEnergy2(answer.MyEnergy2);
        Inventory.AddGoods(answer.RirerRewardInfos);
        CountSeasonQuest(eSeasonQuestCategory.OpenRirer);
    }
}

/// <summary>Pays for more of the energy that battles can earn.</summary>
public sealed class HandlerRirerEnergy1StackBuy : ProtocolHandler<RirerEnergy1StackBuyRes>
{
    protected override void Apply(RirerEnergy1StackBuyRes answer, Protocol? request)
    {
        Inventory.UseCash(answer.UseCash);
        // This is the new total and not the amount bought. It is narrowed to ushort, which holds
        // at most 65535.
        Player.rirerState.Energy1StackCnt = (ushort)answer.MyEnergy1StackCnt;
    }
}

/// <summary>Pays for more of the energy that team battles can earn.</summary>
public sealed class HandlerRirerEnergy1TeamStackBuy : ProtocolHandler<RirerEnergy1TeamStackBuyRes>
{
    protected override void Apply(RirerEnergy1TeamStackBuyRes answer, Protocol? request)
    {
        Inventory.UseCash(answer.UseCash);
        Player.rirerState.Energy1TeamStackCnt = (ushort)answer.MyEnergy1TeamStackCnt;
    }
}

/// <summary>Grants a step of the mileage track.</summary>
public sealed class HandlerGachaMileageReward : ProtocolHandler<GachaMileageRewardRes>
{
    protected override void Apply(GachaMileageRewardRes answer, Protocol? request)
    {
        Inventory.AddGoods(answer.GoodsInfo);
        Player.UpdateGachaMileage(answer.MyMileage, answer.GachaMileageRewardId);
    }
}

/// <summary>Replaces the player's items.</summary>
public sealed class HandlerInvenItemList : ProtocolHandler<InvenItemListRes>
{
    protected override void Apply(InvenItemListRes answer, Protocol? request) => Inventory.SetInvenItemList(answer);
}

/// <summary>Spends tickets on the rewards chosen.</summary>
public sealed class HandlerSelectableRewardItemUse : ProtocolHandler<SelectableRewardItemUseRes>
{
    protected override void Apply(SelectableRewardItemUseRes answer, Protocol? request)
    {
        // AfterCnt is what remains, so an answer of 3 leaves 3 tickets whatever was held before.
        Inventory.SetInventoryItem(eGoodsType.SelectableReward, answer.AfterCnt, answer.Id);
        // Each choice has its own result, so one that failed is passed over while the others are
        // still granted. A missing list grants nothing.
        foreach (var choice in (answer.Rewards ?? []).Where(choice => choice.Result == Result.OK))
            Inventory.AddGoods(choice.GoodsInfo);
    }
}
