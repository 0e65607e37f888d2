using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>What orbs, play items and the products of a credit shop do for the hero who gets them.</summary>
public sealed class GoodsRules(BattleRules battle)
{
    public const sbyte LastDeviceStep = 3;

    const float Percent = 0.01f;
    const int FirstDeviceOrb = 7;
    const int DeviceRechargeSeconds = 25;

    /// <summary>What a credit shop shows and charges.</summary>
    public static int PriceOf(CreditShopData product, HeroStats buyer) => (int)(product.Price * (1 - buyer.CreditShopDiscount_Rate));

    /// <summary>What the team shop shows and charges: a weapon orb costs more with every level gained.</summary>
    public static int PriceOf(TeamCreditShop product, int gearLevel, DesignTables tables) =>
        product.ProductType == (int)eGoodsType.Orb && tables.Orb.GetData(product.ReferenceIndex)?.OrbType == (int)eOrbType.GearLvUp
            ? Math.Min((gearLevel - 1) * product.Price, product.PriceMax)
            : product.Price;

    /// <summary>What an orb that heals a percentage is worth to the bearer of that weapon, who may have the ability to gain more.</summary>
    public static float ShareHealed(Orb orb, float hitPointMax, Gear? weapon)
    {
        var share = hitPointMax * (orb.Variable * Percent);
        return weapon?.Ability1Type == (int)eAbilityType.HealAddPlus ? share * (1 + weapon.Ability1Value1 * Percent) : share;
    }

    /// <summary>An orb device at one of its steps, which count from 1 and offer ever better orbs.</summary>
    public static MapOrbDeviceInfo OrbDevice(short index, sbyte step, DateTime activeTime) =>
        new() { Index = index, Step = step, Id = FirstDeviceOrb + step - 1, ActiveTime = activeTime };

    public void SendOrbTakeA(IFighter hero, int orbId)
    {
        if (battle.Tables.Orb.GetData(orbId) is not { } orb)
            return;

        var type = (eOrbType)orb.OrbType;
        var value = type switch
        {
            eOrbType.GearLvUp => Math.Min(hero.GearLevel + orb.Variable + LuckyLevels(hero), battle.Factors.MaxGearLevelup),
            eOrbType.MaxHp => Math.Min(hero.HitPointMax + orb.Variable, battle.Factors.IngameLimitMaxHp),
            eOrbType.Hp => Healed(hero, orb.Variable),
            eOrbType.PerHp => Healed(hero, ShareHealed(orb, hero.HitPointMax, hero.Hero?.Gear)),
            _ => 0,
        };
        var isWasted = type is eOrbType.Hp or eOrbType.PerHp && hero.Has(eAbnormal.Bleed);

        battle.Deliver(new OrbTakeA
        {
            HeroIndex = hero.Index,
            OrbId = orbId,
            CurValue = value,
            orbTakeResult = isWasted ? eOrbTakeResult.NoHpRecover : eOrbTakeResult.OK,
        });

        if (type == eOrbType.GearLvUp)
            SendGearLvChange(hero, (short)value);
    }

    /// <summary>Tells of the level that a hero's weapon has been given, with the statistics that follow from it.</summary>
    public void SendGearLvChange(IFighter hero, short level)
    {
        hero.Rebuild();
        battle.Deliver(new GearLvChange { HeroIndex = hero.Index, GearLv = level, HeroStat = hero.Hero!.ToRecord() });
    }

    /// <returns>The device as it is afterwards.</returns>
    public MapOrbDeviceInfo TakeFromDevice(IFighter hero, MapOrbDeviceInfo device)
    {
        SendOrbTakeA(hero, device.Id);

        var step = (sbyte)Math.Min(device.Step + 1, LastDeviceStep);
        var recharging = OrbDevice(device.Index, step, battle.Now.AddSeconds(DeviceRechargeSeconds));
        battle.Deliver(new OrbDeviceTakeA { HeroIndex = hero.Index, OrbDeviceInfo = recharging, OrbDeviceTakeResult = Result.OK });
        return recharging;
    }

    /// <summary>
    /// Of two items of one kind the slot keeps the better. A swap for another kind is left to the answer that follows.
    /// </summary>
    public void SendPlayItemTakeA(IFighter hero, sbyte slot, int itemId, PlayItem? held)
    {
        var item = battle.Tables.PlayItem.GetData(itemId);
        var kept = itemId;
        if (held is not null && held.ItemType != item?.ItemType)
            kept = 0;
        else if (held?.ItemLevel >= item?.ItemLevel)
            kept = held!.Id;

        battle.Deliver(new PlayItemTakeA { HeroIndex = hero.Index, PlayItemSlot = slot, PlayItemIndex = kept });
    }

    /// <summary>Hands a product over and answers its purchase. Whether the buyer may have it has been decided before.</summary>
    /// <param name="held">The item in the slot that the request names.</param>
    public void Buy(IFighter hero, CreditShopBuyQ request, CreditShopData product, int credit, PlayItem? held)
    {
        var price = PriceOf(product, hero.Hero!.Current);
        var charge = GiveProduct(hero, (eGoodsType)(byte)product.ProductType, product.ReferenceIndex, request.PlayItemSlot, held);

        battle.Deliver(new CreditShopBuyA
        {
            HeroIndex = hero.Index,
            CreditShopIndex = request.CreditShopIndex,
            CreditShopProductId = request.CreditShopProductId,
            CreditShopPos = request.CreditShopPos,
            PlayItemSlot = request.PlayItemSlot,
            Result = Result.OK,
            HeroCurrentCredit = credit - price,
            HeroSpecialSkillChargeTime = charge,
            HeroHitPoint = hero.HitPoint,
            HeroHitPointMax = hero.HitPointMax,
        });
    }

    /// <returns>The special skill's charge, for the answer to the purchase to carry.</returns>
    public float GiveProduct(IFighter hero, eGoodsType type, int reference, sbyte slot, PlayItem? held)
    {
        var charge = hero.ChargeTime;
        switch (type)
        {
            case eGoodsType.Orb:
                SendOrbTakeA(hero, reference);
                break;
            case eGoodsType.PlayItem:
                SendPlayItemTakeA(hero, slot, reference, held);
                break;
            case eGoodsType.SpecialSkillCount:
                charge += hero.Hero?.Gear?.SpecialSkillChargeTime ?? 0;
                break;
            case eGoodsType.HPHeal:
                hero.HitPoint = Healed(hero, hero.HitPointMax * reference * Percent);
                break;
        }

        return charge;
    }

    int LuckyLevels(IFighter hero) =>
        hero.Hero?.DroneBonus(eDroneAbility.GearLvUpLuck) is > 0 and var chance && battle.Host.Random.NextSingle() < chance ? 1 : 0;

    static float Healed(IFighter hero, float amount) =>
        hero.Has(eAbnormal.Bleed) ? hero.HitPoint : Math.Min(hero.HitPoint + amount, hero.HitPointMax);
}
