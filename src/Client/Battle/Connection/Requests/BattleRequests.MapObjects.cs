/*
 * Builds the requests about orbs, chests, shops, supplies, gates and obstacles. Some senders fill
 * in the player's own hero from MyHeroIndex, read at the moment of sending; others take the hero
 * from the caller, who can then act for another character. The order of hero and object index
 * differs between senders, and both are often short, so check the signature before calling. Lists
 * given here go into the message without being copied.
 */
using Tolvan;

namespace TolvanBattle;

// Requests about the things on the map.
public static partial class BattleRequests
{
    extension(IBattleLine line)
    {
        // SingleServer settles this in TakeOrb.
        public void SendOrbTakeQ(int orbId) => line.Send(new OrbTakeQ { DoHeroIndex = MyHeroIndex, OrbId = orbId });

        public void SendRelicGetQ(short index) => line.Send(new RelicGetQ { DoHeroIndex = MyHeroIndex, RelicInfoIndex = index });

        // The slot travels as a signed byte. SingleServer.Send has no arm named for this request.
        public void SendPlayItemTakeQ(ePlayItemPos slot, short index) =>
            line.Send(new PlayItemTakeQ { DoHeroIndex = MyHeroIndex, PlayItemSlot = (sbyte)slot, Index = index });

        // The object comes first and the hero second, the reverse of SendOrbDeviceTakeQ.
        // SingleServer accepts the request and sends no answer.
        public void SendCreditGetQ(short index, short doHeroIndex) =>
            line.Send(new CreditGetQ { DoHeroIndex = doHeroIndex, CreditIndex = index });

        // Object first, hero second, as for credits; SingleServer settles it in Smash.
        public void SendBreakableObjectTakeQ(short index, short doHeroIndex) =>
            line.Send(new BreakableObjectTakeQ { DoHeroIndex = doHeroIndex, BreakableObjectIndex = index });

        // Here the hero comes first.
        public void SendOrbDeviceTakeQ(short doHeroIndex, short orbDeviceIndex) =>
            line.Send(new OrbDeviceTakeQ { DoHeroIndex = doHeroIndex, OrbDeviceIndex = orbDeviceIndex });

        public void SendCreditDeviceTakeQ(short doHeroIndex, short creditDeviceIndex) =>
            line.Send(new CreditDeviceTakeQ { DoHeroIndex = doHeroIndex, CreditDeviceIndex = creditDeviceIndex });

        public void SendChestItemListQ(short chestIndex) => line.Send(new ChestItemListQ { ChestIndex = chestIndex });

        // The message holds the caller's own list, not a copy, so later changes to that list would
        // show in the message for as long as the line keeps it.
        public void SendChestItemTakeQ(short doHeroIndex, short chestIndex, List<ChestItemTakeQInfo> itemList) =>
            line.Send(new ChestItemTakeQ { DoHeroIndex = doHeroIndex, ChestIndex = chestIndex, ChestItemTakes = itemList });

        // The jar's index is sent as DeadHeroIndex: a jar is identified by the index of the dead
        // hero. The item is picked by its position in the jar.
        public void SendJarOfSoulsGetQ(short doHeroIndex, short jarOfSoulsIndex, int itemPos, sbyte playItemSlot) =>
            line.Send(new JarOfSoulsGetQ
            {
                DoHeroIndex = doHeroIndex,
                DeadHeroIndex = jarOfSoulsIndex,
                JarOfSoulsPos = itemPos,
                PlayItemSlot = playItemSlot,
            });

        public void SendCreditShopItemListQ(short creditShopIndex) =>
            line.Send(new CreditShopItemListQ { CreditShopIndex = creditShopIndex });

        // The item id fills CreditShopProductId, so it must be the id of the shop's product.
        // SingleServer settles the purchase in Sell.
        public void SendCreditShopBuyQ(short doHeroIndex, short index, int itemId, sbyte creditShopPos, sbyte playItemSlot) =>
            line.Send(new CreditShopBuyQ
            {
                DoHeroIndex = doHeroIndex,
                CreditShopIndex = index,
                CreditShopProductId = itemId,
                CreditShopPos = creditShopPos,
                PlayItemSlot = playItemSlot,
            });

        // Takes no shop index, unlike the purchase above; the product id is enough.
        public void SendTeamCreditShopBuyQ(short doHeroIndex, int teamCreditShopId, sbyte playItemSlot) =>
            line.Send(new TeamCreditShopBuyQ
            {
                DoHeroIndex = doHeroIndex,
                TeamCreditShopId = teamCreditShopId,
                PlayItemSlot = playItemSlot,
            });

        // SingleServer returns true for both the start and the cancel of a supply, but sends no
        // answer to either, so a caller must not wait for one there.
        public void SendSupplyStartGetQ(short doHeroIndex, short index) =>
            line.Send(new SupplyStartGetQ { DoHeroIndex = doHeroIndex, SupplyIndex = index });

        public void SendSupplyCancelGetQ(short doHeroIndex, short index) =>
            line.Send(new SupplyCancelGetQ { DoHeroIndex = doHeroIndex, SupplyIndex = index });

        public void SendFinalStagePassBuyQ() => line.Send(new FinalStagePassBuyQ { DoHeroIndex = MyHeroIndex });

        // SingleServer echoes the gate index and the open flag; the hero is not part of that
        // answer.
        public void SendFinalStageStateQ(short doHeroIndex, short index, bool isOpen) =>
            line.Send(new FinalStageStateQ { DoHeroIndex = doHeroIndex, GateIndex = index, Open = isOpen });

        // Start and arrival are both short and adjacent: the warp that is left comes first. The
        // position travels along with the indices.
        public void SendWarpMoveQ(short doHeroIndex, short startIndex, short arriveIndex, float posX, float posZ) =>
            line.Send(new WarpMoveQ
            {
                DoHeroIndex = doHeroIndex,
                StartIndex = startIndex,
                ArriveIndex = arriveIndex,
                PosX = posX,
                PosZ = posZ,
            });

        // The list of expected positions is shared with the message, so leave it alone after the
        // call.
        public void SendSummonAreaQ(short doHeroIndex, short summonAreaIndex, List<InfoPos> expectPoss) =>
            line.Send(new SummonAreaQ { DoHeroIndex = doHeroIndex, SummonAreaIndex = summonAreaIndex, ExpectPoss = expectPoss });

        // The object comes before the character here and in the trap request below.
        public void SendObstacleHitQ(short obstacleIndex, short characterIndex, int hitReferenceId) =>
            line.Send(new ObstacleHitQ
            {
                ObstacleIndex = obstacleIndex,
                CharactrerIndex = characterIndex,
                HitReferenceId = hitReferenceId,
            });

        public void SendObstacleTrappedQ(short obstacleIndex, short characterIndex) =>
            line.Send(new ObstacleTrappedQ { ObstacleIndex = obstacleIndex, CharactrerIndex = characterIndex });

        public void SendObstructGateCreateQ(short obstructGateIndex) =>
            line.Send(new ObstructGateCreateQ { DoHeroIndex = MyHeroIndex, ObstructGateIndex = obstructGateIndex });

        // Gate first, then hero, while the message itself starts with the hero. SingleServer
        // settles it in HitGate.
        public void SendObstructGateHitQ(short obstructGateIndex, short doHeroIndex, int hitReferenceId) =>
            line.Send(new ObstructGateHitQ
            {
                DoHeroIndex = doHeroIndex,
                ObstructGateIndex = obstructGateIndex,
                HitReferenceId = hitReferenceId,
            });
    }
}
