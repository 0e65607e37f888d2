/*
 * Turns what the player does to things on the map into requests, one method to each. The line is
 * picked anew at every call: Either is the server inside the game when the battle is a
 * single-server one and the network otherwise, while Remote is the network alone. If no line can
 * send, the null-conditional call skips the request and the caller hears nothing of it. An outcome
 * comes back as a message to a Process method of Client, so nothing is changed here.
 */
using Tolvan;
using TolvanBattle;

// Requests about the things on the map.
public sealed partial class BattleNetManager
{
    public void SendOrbTake(int orbId) => Either?.SendOrbTakeQ(orbId);

    public void SendRelicGet(short index) => Either?.SendRelicGetQ(index);

    public void SendPlayItemTake(ePlayItemPos slot, short index) => Either?.SendPlayItemTakeQ(slot, index);

    public void SendCreditGet(short index, short doHeroIndex) => Either?.SendCreditGetQ(index, doHeroIndex);

    public void SendBreakableObjectTake(short index, short doHeroIndex) => Either?.SendBreakableObjectTakeQ(index, doHeroIndex);

    public void SendOrbDeviceTake(short doHeroIndex, short orbDeviceIndex) =>
        Either?.SendOrbDeviceTakeQ(doHeroIndex, orbDeviceIndex);

    /// <summary>
    /// Goes by Remote, which is null in a single-server battle, so there the call does nothing.
    /// </summary>
    public void SendCreditDeviceTakeQ(short doHeroIndex, short creditDeviceIndex) =>
        Remote?.SendCreditDeviceTakeQ(doHeroIndex, creditDeviceIndex);

    public void SendChestItemList(short chestIndex) => Either?.SendChestItemListQ(chestIndex);

    /// <summary>
    /// The hero is not a parameter: MyHeroIndex is filled in at the moment of sending, so a caller
    /// can take items only for its own hero.
    /// </summary>
    public void SendChestItemTake(short chestIndex, List<ChestItemTakeQInfo> itemList) =>
        Either?.SendChestItemTakeQ(MyHeroIndex, chestIndex, itemList);

    public void SendJarOfSoulsGet(short jarOfSoulsIndex, int itemPos, sbyte playItemSlot) =>
        Remote?.SendJarOfSoulsGetQ(MyHeroIndex, jarOfSoulsIndex, itemPos, playItemSlot);

    public void SendCreditShopItemList(short creditShopIndex) => Either?.SendCreditShopItemListQ(creditShopIndex);

    public void SendCreditShopBuy(short index, int itemId, sbyte creditShopPos, sbyte playItemSlot) =>
        Either?.SendCreditShopBuyQ(MyHeroIndex, index, itemId, creditShopPos, playItemSlot);

    /// <summary>
    /// Unlike SendCreditShopBuy, this lets the caller name the buying hero, and it reaches only a
    /// server across the network.
    /// </summary>
    public void SendTeamCreditShopBuy(short doHeroIndex, int teamCreditShopId, sbyte playItemSlot) =>
        Remote?.SendTeamCreditShopBuyQ(doHeroIndex, teamCreditShopId, playItemSlot);

    public void SendSupplyStartGet(short doHeroIndex, short index) => Either?.SendSupplyStartGetQ(doHeroIndex, index);

    public void SendSupplyCancelGet(short doHeroIndex, short index) => Either?.SendSupplyCancelGetQ(doHeroIndex, index);

    public void SendFinalStagePassBuyQ() => Either?.SendFinalStagePassBuyQ();

    public void SendFinalStageStateQ(short doHeroIndex, short index, bool isOpen) =>
        Either?.SendFinalStageStateQ(doHeroIndex, index, isOpen);

    /// <summary>
    /// The target is given on the ground plane only, as X and Z without a height.
    /// </summary>
    public void SendWarpMove(short doHeroIndex, short startIndex, short arriveIndex, float posX, float posZ) =>
        Either?.SendWarpMoveQ(doHeroIndex, startIndex, arriveIndex, posX, posZ);

    public void SendSummonAreaQ(short doHeroIndex, short summonAreaIndex, List<InfoPos> expectPoss) =>
        Either?.SendSummonAreaQ(doHeroIndex, summonAreaIndex, expectPoss);

    public void SendObstacleHit(short obstacleIndex, short characterIndex, int hitReferenceId) =>
        Either?.SendObstacleHitQ(obstacleIndex, characterIndex, hitReferenceId);

    public void SendObstacleTrapped(short obstacleIndex, short characterIndex) =>
        Either?.SendObstacleTrappedQ(obstacleIndex, characterIndex);

    /// <summary>
    /// Creating a gate is asked of a networked server only, whereas hits on it in
    /// SendObstructGateHit go to either kind.
    /// </summary>
    public void SendObstructGateCreate(short obstructGateIndex) => Remote?.SendObstructGateCreateQ(obstructGateIndex);

    public void SendObstructGateHit(short obstructGateIndex, short doHeroIndex, int hitReferenceId) =>
        Either?.SendObstructGateHitQ(obstructGateIndex, doHeroIndex, hitReferenceId);
}
