/*
 * Handles the server's answers about credits, shops, chests and the jars of the dead. Refusals are
 * dealt with first; then come the effects that everyone sees, and last the goods, counters and
 * windows of the player's own hero. The player's credits change in two ways: AddCredit takes a
 * difference, while SetCredit takes the server's new total, so the two must not be used for the
 * same payment. TellRefusal, TakeProduct and GrantFreePass are shared by several of these answers.
 */
using Tolvan;

namespace TolvanBattle;

// Credits, and what is bought with them or taken from chests and from the jars of the dead.
public sealed partial class Client
{
    /// <summary>Seconds that a credit takes to fly to the hero, which the counter waits for.</summary>
    const float CreditFlightTime = 0.5f;

    public void Process(CreditDrop message)
    {
        if (Heroes.FindHero(message.DropHeroIndex) is not { } hero)
            return;

        DropCredits(message.DropCreditInfos, hero.Node);
        if (message.DropCreditType == eDropCreditType.SupplySkill)
            hero.Effect(eCharacter_CommonEffect.Fx_SpecialRelic_PoolOther_Shock);

        // The loss is sent as a positive number and so is negated: 30 dropped credits become -30.
        // Credits of other heroes are not counted here.
        if (hero.IsMe)
            Scene.AddCredit(-message.HeroDropCredit);
    }

    public void Process(CreditGetA message)
    {
        if (Heroes.FindHero(message.GetHeroIndex) is not { } hero)
            return;

        // A refused credit is taken off the map as well, and nobody is paid for it.
        if (message.Result != Result.OK)
        {
            MapObjects.DisableCredit(message.CreditIndex);
            return;
        }

        if (!hero.IsMe)
        {
            MapObjects.EatMoveCredit(message.CreditIndex, isMe: false);
            return;
        }

        // A negative index means that no pile on the map belongs to these credits. They show at
        // once, while for pile 7 the amount is added now and the counter is redrawn after half a
        // second.
        var liesOnMap = message.CreditIndex >= 0;
        Scene.AddCredit(message.AddCredit, isUpdateUI: !liesOnMap);
        if (liesOnMap)
            MapObjects.After(CreditFlightTime, MapObjects.UpdateUIDelay);
    }

    public void Process(CreditDeviceTakeA message)
    {
        // Added without redrawing the counter, and before the hero is looked up, so the credits
        // arrive even if the effect cannot be played.
        if (IsMine(message.HeroIndex))
            Scene.AddCredit(message.AddCredit, isUpdateUI: false);

        if (Heroes.FindHero(message.HeroIndex) is { } hero)
            MapObjects.CreditDeviceEat(hero, message.CreditDeviceInfo);
    }

    public void Process(CreditShopItemListA message)
    {
        // The answer may come after the hero has died or the window has been closed; it is then
        // dropped rather than opening the shop again.
        if (Heroes.MyHero is { IsLive: true } && BattleScreen.creditShopItemSelect is { Node.Shown: true } window)
            window.OpenBuyCreditShop(message);
    }

    public void Process(CreditShopBuyA message)
    {
        if (message.Result != Result.OK)
        {
            TellRefusal(message.HeroIndex, eGameNotificationUIType.Info);
            return;
        }

        if (Heroes.FindHero(message.HeroIndex) is not { } hero
            || MapObjects.GetCreditShop(message.CreditShopIndex) is not { } shop)
        {
            return;
        }

        shop.Purchase();
        hero.Effect(eCharacter_CommonEffect.Fx_CreditShop_Purchase_Get);
        // Set for any buyer, since the charge times of other heroes are tracked too. What follows
        // is for the own hero only.
        hero.SpecialSkill?.ChargeTime = message.HeroSpecialSkillChargeTime;
        if (!hero.IsMe || CreditShopDataData.Instance.GetData(message.CreditShopProductId) is not { } product)
            return;

        // The credits and hit points must be in place before the window is refreshed, so that it
        // draws the state after the purchase.
        TakeProduct(hero, (eGoodsType)product.ProductType, product.ReferenceIndex, message.PlayItemSlot, message.HeroCurrentCredit);
        SetHitPoints(hero, message.HeroHitPoint, message.HeroHitPointMax);
        BattleScreen.creditShopItemSelect.RefreshBuyCreditShop();
        Notify(GameTextTag.creditshop_complete, eGameNotificationUIType.Info);
    }

    public void Process(TeamCreditShopBuyA message)
    {
        // Much like CreditShopBuyA, but there is no shop on the map to look up, the effect plays
        // for the own hero only, and the notices use the Side type.
        if (message.Result != Result.OK)
        {
            TellRefusal(message.HeroIndex, eGameNotificationUIType.Side);
            return;
        }

        if (Heroes.FindHero(message.HeroIndex) is not { } hero
            || TeamCreditShopData.Instance.GetData(message.TeamCreditShopId) is not { } product)
        {
            return;
        }

        hero.SpecialSkill?.ChargeTime = message.HeroSpecialSkillChargeTime;
        if (!hero.IsMe)
            return;

        hero.Effect(eCharacter_CommonEffect.Fx_CreditShop_Purchase_Get);
        TakeProduct(hero, (eGoodsType)product.ProductType, product.ReferenceIndex, message.PlayItemSlot, message.HeroCurrentCredit);
        SetHitPoints(hero, message.HeroHitPoint, message.HeroHitPointMax);
        Notify(GameTextTag.creditshop_complete, eGameNotificationUIType.Side);
        BattleScreen.battleWindow.specialCreditShop.UpdateSoldOutShopInfo(message.TeamCreditShopId);
    }

    public void Process(FinalStagePassBuyA message)
    {
        if (!IsMine(message.DoHeroIndex))
            return;

        Scene.IsHaveFinalStateCreditPass = true;
        // The price comes as a positive number and is subtracted here, unlike the shops, which
        // send the new total.
        Scene.AddCredit(-message.PassCredit);
    }

    public void Process(ChestItemListA message) => BattleScreen.OpenChest(message);

    public void Process(ChestItemTakeA message)
    {
        if (Heroes.FindHero(message.DoHeroIndex) is not { } hero
            || MapObjects.GetChest(message.ChestIndex) == null)
        {
            return;
        }

        // Played before the list is checked, so it appears even if nothing was taken.
        hero.Effect(eCharacter_CommonEffect.Fx_CreditShop_Purchase_Get);
        if (message.ChestItemTakes is not { Count: > 0 } takes)
            return;

        // What another hero took must vanish from this player's view of the chest, but it brings
        // no goods or credits here.
        if (!hero.IsMe)
        {
            BattleScreen.chestItemSelect.LoseItems(message.ChestIndex, takes);
            return;
        }

        foreach (var take in takes)
        {
            // Each item has its own result, so one refusal does not keep the rest of the list from
            // being handed over.
            if (take.Result != Result.OK)
                TellRefusal(hero.Index, eGameNotificationUIType.Info);
            else if (take.ChestItem?.Category == eGoodsType.PlayItem)
                GivePlayItem(hero, take.PlayItemSlot, take.ChestItem.Id);
            else if (take.ChestItem?.Category == eGoodsType.Free_FinalStageGatePass)
                BattleScreen.TakeChestFreePass(take.ChestItemPos, GrantFreePass);
            else if (take.ChestItem?.Category == eGoodsType.Credit)
                BattleScreen.TakeChestCredit(take.ChestItemPos);
        }

        // One total set after the loop covers all the credits taken, which is why the credit
        // branch adds none itself.
        Scene.SetCredit(message.HeroCurrentCredit);
        Play(eSound.Object3);
        BattleScreen.chestItemSelect.RefreshChestUI();
    }

    public void Process(JarOfSoulsGetA message)
    {
        if (message.Result != Result.OK)
            return;

        // Done for any taker, so that an item taken by someone else also disappears from the jar's
        // window.
        GameResourcePool.Instance.GetItemJarOfSouls(message.DeadHeroIndex, message.JarOfSoulsPos);
        BattleScreen.jarOfSoulsSelect.RefreshUI(message.DeadHeroIndex);
        if (Heroes.FindHero(message.DoHeroIndex) is not { IsMe: true } myHero)
            return;

        if (message.GetGoodsInfo?.Type == eGoodsType.PlayItem)
        {
            GivePlayItem(myHero, message.PlayItemSlot, message.GetGoodsInfo.Id);
        }
        else if (message.GetGoodsInfo?.Type == eGoodsType.Free_FinalStageGatePass)
        {
            // The pass is not granted here but in the callback, which TakeJarOfSoulsFreePass
            // receives along with the item's position.
            BattleScreen.TakeJarOfSoulsFreePass(message.JarOfSoulsPos, () =>
            {
                GrantFreePass();
                Hud.TextEffect(myHero, eTextEffectType.FreePassGet, "Free Pass", isLeft: false);
            });
        }

        // Refreshed a second time, now that the player's own goods have been handed over.
        BattleScreen.jarOfSoulsSelect.RefreshUI(message.DeadHeroIndex);
        Play(eSound.Object3);
    }

    static void DropCredits(List<MapServerCreditInfo>? piles, Node source)
    {
        // Each pile starts at the source and lands at its own X and Z on height 0; a missing list
        // drops nothing.
        foreach (var pile in piles ?? [])
            MapObjects.DropCredit(pile, source.WorldPosition, new Vector3(pile.PosX, 0, pile.PosZ));
    }

    static void TellRefusal(short heroIndex, eGameNotificationUIType type)
    {
        // The answer may concern another hero's purchase, and the player is told only of their
        // own.
        if (IsMine(heroIndex))
            Notify(GameTextTag.creditShop_fail, type);
    }

    /// <summary>
    /// For the own hero only; both callers check IsMe first. A type without a branch still plays
    /// the sound and sets the credits.
    /// </summary>
    static void TakeProduct(BattleHero myHero, eGoodsType type, int reference, sbyte slot, int creditsLeft)
    {
        Play(eSound.Object13);
        Scene.SetCredit(creditsLeft);
        if (type == eGoodsType.PlayItem)
            GivePlayItem(myHero, slot, reference);
        else if (type == eGoodsType.HPHeal)
            myHero.Effect(eCharacter_CommonEffect.Fx_Orb_Hp);
        else if (type == eGoodsType.CreditShop_FinalStageGatePass)
            Scene.IsHaveFinalStateCreditPass = true;
    }

    /// <summary>
    /// Kept apart from the pass bought with credits, which sets IsHaveFinalStateCreditPass instead.
    /// </summary>
    static void GrantFreePass() => Scene.IsHaveFinalStateFreePass = true;
}
