/*
 * Offers a paid warp to the player's hero. Use marks the function as in use and opens the window
 * of destinations for this stone's index; no credits are taken here. Enter only warns a hero who
 * cannot pay.
 */
using static DungeonComponentManager;

namespace Brimzel.Map;

/// <summary>A warp stone from which a hero who can pay travels to one of the arrive zones.</summary>
public sealed class WarpStartZone : FunctionObject
{
    /// <summary>In credits, the same for every warp of a map.</summary>
    public static int Price => MapManager.Instance.CurrentMapData?.WarpCreditCost ?? 0;

    public eWarpMatching MatchingType { get; set; }

    public short WarpStartZoneIndex => Index;

    public override string ButtonSprite => "Btn_Warp";

    public override (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint =>
        (MapObjDescription.eOpendFlags.BuyWarpZoneSelect, GameTextTag.beginer_warp_desc);

    protected override eFunctionState Offered => eFunctionState.BuyWarpZoneSelect;

    /// <summary>
    /// Differs from Offered, so the scene's state tells an open window from a mere offer.
    /// </summary>
    protected override eFunctionState InUse => eFunctionState.BuyWarpZoneSelectOpen;

    /// <summary>
    /// Without a current map the price is 0, so any credit from 0 up is enough.
    /// </summary>
    protected override bool IsAffordable => Scene.Credit >= Price;

    public override eType GetObjType() => eType.WarpStartZone;

    public override void Use(BattleHero hero)
    {
        Scene.FunctionState = InUse;
        GameSceneUIController.Instance.warpZoneSelect.OpenWarpZoneSelectUI(WarpStartZoneIndex);
    }

    public void ShowEffect() => PlayEffect(eGame_MapObjectEffect.Fx_WarpStart);

    public override void Enter(Collider mine, Collider other)
    {
        // At a price of 50, a hero with 30 credits gets the notice and one with 50 does not.
        if (other.AsMyHero() != null && !IsAffordable)
            GameNotificationUI.Instance?.Text(GameTextManager.GetText(GameTextTag.warp_noCredit_1), 1, eGameNotificationUIType.Info);
    }
}
