/*
 * Applies the server's answers about weapons and armour: wearing, levelling, painting, dressing
 * and awakening them. Most handlers look up the held item by its id in Inventory, change it, put
 * it on the current hero where needed, and book the cost. Those that alter what the hero wears
 * then call Battle.NoteLookChanged, after the item and hero have been updated. Several also count
 * towards a season quest through HandlerSteps.
 */
using Tolvan;
using static Client.HandlerSteps;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Replaces the player's weapons and armour.</summary>
public sealed class HandlerEquipList : ProtocolHandler<EquipListRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(EquipListRes answer, Protocol? request) =>
        Inventory.SetEquipmentList(answer.Gears, answer.Armors);
}

/// <summary>Puts the item that was asked for on the hero.</summary>
public sealed class HandlerEquipChange : ProtocolHandler<EquipChangeRes>
{
    protected override void Apply(EquipChangeRes answer, Protocol? request)
    {
        // The position and id are read from the request, so without an EquipChangeReq nothing is
        // put on, though the look is still noted as changed.
        if (request is EquipChangeReq asked)
            Player.CurrentHero?.Equip(Inventory.GetEquipmentModel(asked.Pos, asked.EquipId));

        Battle.NoteLookChanged();
    }
}

/// <summary>Changes the hero into another preset.</summary>
public sealed class HandlerEquipSelSlotChange : ProtocolHandler<EquipSelSlotChangeRes>
{
    protected override void Apply(EquipSelSlotChangeRes answer, Protocol? request)
    {
        Player.CurrentHero?.SetPreset(answer.SelSlot);
        Battle.NoteLookChanged();
    }
}

/// <summary>Raises an item's level, and takes the gold and experience that follow.</summary>
public sealed class HandlerEquipLvUp : ProtocolHandler<EquipLvUpRes>
{
    protected override void Apply(EquipLvUpRes answer, Protocol? request)
    {
        // Without an item in the answer nothing is applied, not even the gold and experience.
        if (answer.Equip is not { } raised)
            return;

        if (Inventory.GetEquipmentModel(raised.Id) is { } item)
        {
            (item.Level, item.Count) = (raised.Lv, raised.Cnt);
            // Comes after the new level and count have been written, so that the reset finds them
            // in place.
            item.ResetEquipmentStatusInfo();
        }

        Inventory.SetGold(answer.MyGold, answer.MyFreeGold);
        Player.ChangeLevelExp(answer.PlayerLv, answer.PlayerExpe, isUpdateUI: false);
        // The upgrade quest is marked only when the new level is exactly the one that
        // UpgradeQuests gives for this item. If the player has no such quest, nothing is set.
        if (EquipmentData.Instance.GetData(raised.Id) is { } row && raised.Lv == UpgradeQuests.LevelFor(row))
            Player.FindQuest(eQuestCategory.UpgradeWeapon, raised.Id)?.DoValue = 1;

        CountSeasonQuest(eSeasonQuestCategory.UpgradeEquipment);
    }
}

/// <summary>Paints an item in one of its colours, and wears it.</summary>
public sealed class HandlerEquipColorChange : ProtocolHandler<EquipColorChangeRes>
{
    protected override void Apply(EquipColorChangeRes answer, Protocol? request)
    {
        if (Inventory.GetEquipmentModel(answer.EquipId) is { } item)
        {
            // The colour is chosen before the item is put on, so the hero gets it already painted.
            item.SetSelectColor(answer.SelSlot, answer.SelColor);
            Player.CurrentHero?.Equip(item);
        }

        Battle.NoteLookChanged();
        CountSeasonQuest(eSeasonQuestCategory.ChangeColorEquipment);
    }
}

/// <summary>Pays for a new colour, and wears it in the preset in use.</summary>
public sealed class HandlerEquipColorBuy : ProtocolHandler<EquipColorBuyRes>
{
    protected override void Apply(EquipColorBuyRes answer, Protocol? request)
    {
        Inventory.UseCash(answer.UseCash);
        Inventory.UseInventoryItem(eGoodsType.Paint, 0, answer.UsePaint);
        if (Inventory.GetEquipmentModel(answer.EquipId) is { } item)
        {
            item.HaveColor = answer.HaveColor;
            // The hero's present preset goes before the one in the answer, which serves only when
            // there is no current hero. With the hero on preset 2 and an answer for preset 1, the
            // colour goes to preset 2.
            item.SetSelectColor(Player.CurrentHero?.SelSlot ?? answer.SelSlot, answer.BuyColor);
            Player.CurrentHero?.Equip(item);
        }

        Battle.NoteLookChanged();
        CountSeasonQuest(eSeasonQuestCategory.ChangeColorEquipment);
    }
}

/// <summary>Dresses a weapon in one of its costumes, and wields it.</summary>
public sealed class HandlerEquipCostumeChange : ProtocolHandler<EquipCostumeChangeRes>
{
    protected override void Apply(EquipCostumeChangeRes answer, Protocol? request)
    {
        var weapon = Inventory.GetEquipmentModel(answer.EquipId);
        weapon?.SetSelectCostume(answer.SelSlot, answer.SelCostume);
        Player.CurrentHero?.Equip(weapon);
        Battle.NoteLookChanged();
    }
}

/// <summary>Pays for a costume with gems or its voucher, and wields the weapon in it.</summary>
public sealed class HandlerEquipCostumeBuy : ProtocolHandler<EquipCostumeBuyRes>
{
    protected override void Apply(EquipCostumeBuyRes answer, Protocol? request)
    {
        // The answer names only a costume row, and the row leads to the weapon, so both must be
        // found before anything is applied.
        if (GearCostumeData.Instance.GetData(answer.GearCostumeId) is not { } costume
            || Inventory.GetEquipmentModel(costume.EqiupmentId) is not { } weapon)
        {
            return;
        }

        weapon.SetHaveCostume(answer.HaveCostume);
        // Two numbers are in play: CostumeId is what the weapon stores as its choice, while the
        // row's own Id names the voucher spent below.
        weapon.SetSelectCostume(answer.SelSlot, (byte)costume.CostumeId);
        Player.CurrentHero?.Equip(weapon);
        Battle.NoteLookChanged();
        // A cash amount of zero means that the costume was paid for with one voucher.
        if (answer.UseCash != 0)
            Inventory.UseCash(answer.UseCash);
        else
            Inventory.UseInventoryItem(eGoodsType.EquipCostume, costume.Id, 1);
    }
}

/// <summary>Turns spare training points into X coins.</summary>
public sealed class HandlerEquipTpToXCoin : ProtocolHandler<EquipTpToXCoinRes>
{
    protected override void Apply(EquipTpToXCoinRes answer, Protocol? request)
    {
        // The points come off the item's Count, the same field that levelling and awakening set.
        // Ids that are not held are skipped.
        foreach (var (id, points) in answer.EquipTpCnts ?? [])
            Inventory.GetEquipmentModel(id)?.Count -= points;

        Inventory.AddXCoin(answer.GetXCoin);
        // The server's total is set after the gain has been added, so it has the last word. With
        // 10 held, 5 gained and a total of 15, the reverse order would end at 20.
        Inventory.SetXCoin(answer.MyXCoin);
        Inventory.SetGold(answer.MyGold, answer.MyFreeGold);
        // The quest moves on by the number of coins gained, not by one for each exchange.
        CountSeasonQuest(eSeasonQuestCategory.ExchangeXcoin, answer.GetXCoin);
    }
}

/// <summary>Pays for a try at awakening an item, and takes its outcome.</summary>
public sealed class HandlerEquipAwakening : ProtocolHandler<EquipAwakeningRes>
{
    protected override void Apply(EquipAwakeningRes answer, Protocol? request)
    {
        if (answer.Equip is not { } outcome || Inventory.GetEquipmentModel(outcome.Id) is not { EquipmentData: { } row } item)
            return;

        // The price depends on the awakening that the item had before the try, so it must be
        // worked out before TakeAwakening runs. It is charged whether or not the try succeeds.
        if (AwakeningTries.RowFor(AwakeningData.Instance, row, item.Awakening) is { } attempt)
            Inventory.UseInventoryItem(AwakeningTries.ModuleOf(row), 0, AwakeningTries.ModuleCost(attempt, row));

        // Old and new awakening are compared while the item still holds the old one. A failed try
        // leaves the flag as it was, so an earlier success is not wiped out here.
        Etc.IsSuccessAwakening |= item.Awakening < (eEquipmentAwakening)outcome.Awakening;
        item.Count = outcome.Cnt;
        TakeAwakening(item, outcome);
    }
}

/// <summary>Pays for drawing an awakened item's ability anew, with gold or a module.</summary>
public sealed class HandlerEquipAwakeningAbility : ProtocolHandler<EquipAwakeningAbilityRes>
{
    protected override void Apply(EquipAwakeningAbilityRes answer, Protocol? request)
    {
        if (answer.Equip is not { } outcome || Inventory.GetEquipmentModel(outcome.Id) is not { } item)
            return;

        TakeAwakening(item, outcome);
        // Less than 1 gold means that modules paid. The answer does not give their number, so it
        // is read from the first entry of the cost table.
        if (answer.UseGold < 1)
            Inventory.UseInventoryItem(
                eGoodsType.AbilityChangeModule, 0, FactorREFData.Instance.data.AwakeningAbilityChangeCostModule[0]);
        else
            Inventory.UseGold(answer.UseGold, isEffect: true);
    }
}
