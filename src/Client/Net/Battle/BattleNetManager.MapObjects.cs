/*
 * Turns dealings with things on the map, such as orbs, chests, shops, gates and obstacles, into
 * requests for Send. Where a hero acts, some methods fill in MyHeroIndex, read from HeroManager at
 * the moment of the call, while others take the hero from the caller and so can speak for another
 * one. The methods neither check the indexes nor change the map themselves. Several requests are
 * bound to Route.RemoteOnly, and the rest leave the route to Send.
 */
using Tolvan;
using TolvanBattle;

// Requests about the things on the map.
public sealed partial class BattleNetManager
{
    public void SendOrbTake(int orbId) => Send(new OrbTakeQ { DoHeroIndex = MyHeroIndex, OrbId = orbId });

    public void SendRelicGet(short index) => Send(new RelicGetQ { DoHeroIndex = MyHeroIndex, RelicInfoIndex = index });

    /// <summary>
    /// The slot is narrowed to sbyte, so the values of ePlayItemPos must stay within -128 to 127.
    /// </summary>
    public void SendPlayItemTake(ePlayItemPos slot, short index) =>
        Send(new PlayItemTakeQ { DoHeroIndex = MyHeroIndex, PlayItemSlot = (sbyte)slot, Index = index });

    /// <summary>
    /// The credit comes first and the hero second, the reverse of SendOrbDeviceTake and
    /// SendCreditDeviceTakeQ. Both are shorts, so a mix-up compiles.
    /// </summary>
    public void SendCreditGet(short index, short doHeroIndex) =>
        Send(new CreditGetQ { DoHeroIndex = doHeroIndex, CreditIndex = index });

    /// <summary>
    /// Also takes the object before the hero.
    /// </summary>
    public void SendBreakableObjectTake(short index, short doHeroIndex) =>
        Send(new BreakableObjectTakeQ { DoHeroIndex = doHeroIndex, BreakableObjectIndex = index });

    public void SendOrbDeviceTake(short doHeroIndex, short orbDeviceIndex) =>
        Send(new OrbDeviceTakeQ { DoHeroIndex = doHeroIndex, OrbDeviceIndex = orbDeviceIndex });

    public void SendCreditDeviceTakeQ(short doHeroIndex, short creditDeviceIndex) =>
        Send(new CreditDeviceTakeQ { DoHeroIndex = doHeroIndex, CreditDeviceIndex = creditDeviceIndex }, Route.RemoteOnly);

    public void SendChestItemList(short chestIndex) => Send(new ChestItemListQ { ChestIndex = chestIndex });

    /// <summary>
    /// The list is assigned as it is, not spread into a new one as the combat requests do, so a
    /// caller that goes on changing it could change the request too.
    /// </summary>
    public void SendChestItemTake(short chestIndex, List<ChestItemTakeQInfo> itemList) =>
        Send(new ChestItemTakeQ { DoHeroIndex = MyHeroIndex, ChestIndex = chestIndex, ChestItemTakes = itemList });

    /// <summary>
    /// The jar's index is sent as DeadHeroIndex: a jar is known by the hero who died, not by a
    /// number of its own.
    /// </summary>
    public void SendJarOfSoulsGet(short jarOfSoulsIndex, int itemPos, sbyte playItemSlot) =>
        Send(new JarOfSoulsGetQ
        {
            DoHeroIndex = MyHeroIndex,
            DeadHeroIndex = jarOfSoulsIndex,
            JarOfSoulsPos = itemPos,
            PlayItemSlot = playItemSlot,
        }, Route.RemoteOnly);

    public void SendCreditShopItemList(short creditShopIndex) =>
        Send(new CreditShopItemListQ { CreditShopIndex = creditShopIndex });

    /// <summary>
    /// Here index is the shop and itemId the product in it, while creditShopPos and playItemSlot
    /// are both sbyte and easily swapped.
    /// </summary>
    public void SendCreditShopBuy(short index, int itemId, sbyte creditShopPos, sbyte playItemSlot) =>
        Send(new CreditShopBuyQ
        {
            DoHeroIndex = MyHeroIndex,
            CreditShopIndex = index,
            CreditShopProductId = itemId,
            CreditShopPos = creditShopPos,
            PlayItemSlot = playItemSlot,
        });

    /// <summary>
    /// Names no shop, only the product, and takes the buying hero from the caller, unlike
    /// SendCreditShopBuy.
    /// </summary>
    public void SendTeamCreditShopBuy(short doHeroIndex, int teamCreditShopId, sbyte playItemSlot) =>
        Send(new TeamCreditShopBuyQ
        {
            DoHeroIndex = doHeroIndex,
            TeamCreditShopId = teamCreditShopId,
            PlayItemSlot = playItemSlot,
        }, Route.RemoteOnly);

    public void SendSupplyStartGet(short doHeroIndex, short index) =>
        Send(new SupplyStartGetQ { DoHeroIndex = doHeroIndex, SupplyIndex = index });

    /// <summary>
    /// Nothing here remembers a started pick-up, so the caller must give the hero and the supply
    /// again to cancel it.
    /// </summary>
    public void SendSupplyCancelGet(short doHeroIndex, short index) =>
        Send(new SupplyCancelGetQ { DoHeroIndex = doHeroIndex, SupplyIndex = index });

    public void SendFinalStagePassBuyQ() => Send(new FinalStagePassBuyQ { DoHeroIndex = MyHeroIndex });

    /// <summary>
    /// One request serves both directions: isOpen tells whether the gate is to be open or closed.
    /// </summary>
    public void SendFinalStageStateQ(short doHeroIndex, short index, bool isOpen) =>
        Send(new FinalStageStateQ { DoHeroIndex = doHeroIndex, GateIndex = index, Open = isOpen });

    public void SendWarpMove(short doHeroIndex, short startIndex, short arriveIndex, float posX, float posZ) =>
        Send(new WarpMoveQ
        {
            DoHeroIndex = doHeroIndex,
            StartIndex = startIndex,
            ArriveIndex = arriveIndex,
            PosX = posX,
            PosZ = posZ,
        });

    /// <summary>
    /// The expected positions are handed over without a copy, as in SendChestItemTake.
    /// </summary>
    public void SendSummonAreaQ(short doHeroIndex, short summonAreaIndex, List<InfoPos> expectPoss) =>
        Send(new SummonAreaQ { DoHeroIndex = doHeroIndex, SummonAreaIndex = summonAreaIndex, ExpectPoss = expectPoss });

    public void SendObstacleHit(short obstacleIndex, short characterIndex, int hitReferenceId) =>
        Send(new ObstacleHitQ
        {
            ObstacleIndex = obstacleIndex,
            CharactrerIndex = characterIndex,
            HitReferenceId = hitReferenceId,
        });

    public void SendObstacleTrapped(short obstacleIndex, short characterIndex) =>
        Send(new ObstacleTrappedQ { ObstacleIndex = obstacleIndex, CharactrerIndex = characterIndex });

    /// <summary>
    /// The hero who creates a gate is the player's own, while SendObstructGateHit takes the hero
    /// from its caller, after the gate's index.
    /// </summary>
    public void SendObstructGateCreate(short obstructGateIndex) =>
        Send(new ObstructGateCreateQ { DoHeroIndex = MyHeroIndex, ObstructGateIndex = obstructGateIndex }, Route.RemoteOnly);

    public void SendObstructGateHit(short obstructGateIndex, short doHeroIndex, int hitReferenceId) =>
        Send(new ObstructGateHitQ
        {
            DoHeroIndex = doHeroIndex,
            ObstructGateIndex = obstructGateIndex,
            HitReferenceId = hitReferenceId,
        });
}
