/*
 * Sells goods for credits through two kinds of shop. At a map shop, Open and Buy both get the
 * hero's offer from OfferTo, which draws it on first use and keeps it in offers, so what was shown
 * is what can be bought. BuyForTeam serves the contest's own product group and needs no place on
 * the map. Both purchases pass through Sell, which takes the price and fills the slot or grants
 * the pass, before Rules.Goods does the rest.
 */
using Brimzel.Design;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The credit shops on the map, each with an offer of its own for every hero, and the shop of a death match.</summary>
sealed class Shops : Duty
{
    const int PlacesForSale = 4;

    /// <summary>
    /// Gives only the shops' places and indices; what is on sale is kept in offers.
    /// </summary>
    readonly Fixtures<MapCreditShopInfo> shops;

    /// <summary>What is sold leaves an empty place.</summary>
    readonly Dictionary<(short Shop, short Hero), List<int>> offers = [];

    public Shops(Battle battle)
        : base(battle)
    {
        shops = battle.Field.Lay(eDungeonComponentType.CreditShop, (index, _) => new MapCreditShopInfo { Index = index });
        battle.On<CreditShopItemListQ>(Open);
        battle.On<CreditShopBuyQ>(Buy, (request, code) => new CreditShopBuyA
        {
            HeroIndex = request.DoHeroIndex,
            CreditShopIndex = request.CreditShopIndex,
            CreditShopProductId = request.CreditShopProductId,
            CreditShopPos = request.CreditShopPos,
            PlayItemSlot = request.PlayItemSlot,
            Result = code,
        });
        battle.On<TeamCreditShopBuyQ>(BuyForTeam, (request, code) => new TeamCreditShopBuyA
        {
            HeroIndex = request.DoHeroIndex,
            TeamCreditShopId = request.TeamCreditShopId,
            PlayItemSlot = request.PlayItemSlot,
            Result = code,
        });
    }

    void Open(Seat seat, CreditShopItemListQ request)
    {
        var offer = OfferTo(Battle.OwnHero(seat), request.CreditShopIndex);
        seat.Send(new CreditShopItemListA { CreditShopIndex = request.CreditShopIndex, ShopProductIds = offer });
    }

    List<int> OfferTo(Contender hero, short shop)
    {
        // Runs on each call, so a hero must stand near the shop to buy as well as to look, even if
        // its offer is already drawn.
        shops.Reach(hero, shop, Result.CreditShopInfoNull);
        // The first visit picks one product from each shelf. The list is then kept and changed in
        // place, so coming back does not draw again.
        if (!offers.TryGetValue((shop, hero.Index), out var offer))
            offers[(shop, hero.Index)] = offer =
                [.. Battle.Rates.ShopShelves.Select(shelf => Random.Pick([.. shelf.Where(IsOfUse)]))];

        return offer;
    }

    /// <summary>
    /// The final stage pass is left out on a map that has no final stage.
    /// </summary>
    bool IsOfUse(int productId) => Battle.Map.HasFinalStage
        || Tables.CreditShopData.GetData(productId)!.ProductType != (int)eGoodsType.CreditShop_FinalStageGatePass;

    void Buy(Seat seat, CreditShopBuyQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var offer = OfferTo(hero, request.CreditShopIndex);
        var product = Tables.CreditShopData.GetData(request.CreditShopProductId).OrRefuse(Result.DataCreditShopDataNull);
        var places = PlacesForSale + hero.Build.DroneBonus(eDroneAbility.CreditShopAddItem);
        // A drone can add places to the usual four: with a bonus of 1, positions 0 to 4 are open.
        Require(request.CreditShopPos < places, Result.CreditShopPosDrone);
        // Sold places hold 0, and a position outside the list, negative ones included, also reads
        // as 0. Neither matches a real product, so one check refuses both.
        Require(offer.ElementAtOrDefault(request.CreditShopPos) == product.Id, Result.CreditShopItemSellAlready);

        // Kept from before the sale, because Sell lowers the hero's credit and the rules are
        // handed the earlier amount.
        var credit = hero.Credit;
        var price = GoodsRules.PriceOf(product, hero.Build.Current);
        var held = Sell(hero, (eGoodsType)product.ProductType, product.ReferenceIndex, price, request.PlayItemSlot);
        // Emptied only after Sell has returned, so a refusal there leaves the product on offer.
        offer[request.CreditShopPos] = 0;
        Rules.Goods.Buy(hero, request, product, credit, held);
    }

    void BuyForTeam(Seat seat, TeamCreditShopBuyQ request)
    {
        // A hero who waits for its rebirth may buy, too.
        var hero = seat.Hero.OrRefuse(Result.BattleHeroInfoNull);
        var product = Tables.TeamCreditShop.GetData(request.TeamCreditShopId);
        Require(product is not null && product.CreditShopGroupId == Battle.Contest.ShopGroup, Result.DataTeamCreditShopNull);
        // Makes up for ActingHero, which is not used here: the seat must be playing and the
        // request must name its own hero.
        Require(seat.State == SeatState.Playing && request.DoHeroIndex == hero.Index, Result.AiControlRemoteId);
        Require(!hero.SoldOutTeamProducts.Contains(product.Id), Result.SoldOutTeamCreditShopId);

        var type = (eGoodsType)product.ProductType;
        var price = GoodsRules.PriceOf(product, hero.GearLevel, Tables);
        // All checks lie before this line, so a refused request costs nothing and does not mark
        // the product as sold out.
        var held = Sell(hero, type, product.ReferenceIndex, price, request.PlayItemSlot);

        // Elsewhere the price alone says how often one can buy.
        if (Battle.Type == eBattleMatchType.SingleRoundMatch)
            hero.SoldOutTeamProducts.Add(product.Id);

        var charge = Rules.Goods.GiveProduct(hero, type, product.ReferenceIndex, request.PlayItemSlot, held);
        // The charge that the product leads to is cut to the hero's maximum before it is stored
        // and announced.
        hero.ChargeTime = Math.Min(charge, hero.MaxChargeTime);

        Audience.TellAll(new TeamCreditShopBuyA
        {
            HeroIndex = hero.Index,
            TeamCreditShopId = product.Id,
            PlayItemSlot = request.PlayItemSlot,
            HeroCurrentCredit = hero.Credit,
            HeroSpecialSkillChargeTime = hero.ChargeTime,
            HeroHitPoint = hero.HitPoint,
            HeroHitPointMax = hero.HitPointMax,
        });
    }

    /// <summary>Takes the price and hands over what the battle keeps rather than the rules: play items and the pass.</summary>
    /// <returns>The item that was in the slot.</returns>
    PlayItem? Sell(Contender hero, eGoodsType type, int reference, int price, sbyte position)
    {
        // The position counts only for play items. For other goods there is no slot, and the
        // result is null.
        var slot = type == eGoodsType.PlayItem ? hero.SlotAt(position) : null;
        // Read before Take puts the new item in, since the caller needs the one that was replaced.
        var held = slot?.Item;

        hero.Spend(price);
        slot?.Take(Tables.PlayItem.GetData(reference));
        // Or-ing keeps a pass bought earlier; a plain assignment would lose it with the next
        // purchase of something else.
        hero.HasBoughtPass |= type == eGoodsType.CreditShop_FinalStageGatePass;
        return held;
    }
}
