/*
 * Ties a stall's shutter to the offer of the function button: being offered opens it, being
 * withdrawn or left closes it. The activity of openEffect doubles as the record of whether the
 * shutter is open.
 */
namespace Brimzel.Map;

/// <summary>A stall that opens its shutter to the player's hero and sells for credits.</summary>
public sealed class CreditShop : FunctionObject
{
    public Node effectParant = null!;
    public Node openEffect = null!;

    public override string ButtonSprite => "Btn_Buy";

    public override (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint =>
        (MapObjDescription.eOpendFlags.CreditShop, GameTextTag.beginer_creditShop_desc);

    protected override eFunctionState Offered => eFunctionState.CreditShop;

    protected override eFunctionState InUse => eFunctionState.CreditShopOpen;

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.CreditShop;

    public override void Use(BattleHero hero)
    {
        Net.SendCreditShopItemList(Index);
        Scene.FunctionState = InUse;
        SoundManager.Instance.Play(eSound.Object12);
    }

    public void Purchase() => PlayEffect(eGame_MapObjectEffect.Fx_CreditShopPurchase, effectParant);

    public void EnterInside(bool isEnter)
    {
        // Exit can close it twice, through OnWithdrawn and OnLeft; the second call stops here and
        // fires no further "Close".
        if (openEffect.Active == isEnter)
            return;

        openEffect.Active = isEnter;
        // An opposite trigger still pending would play afterwards and leave the shutter at odds
        // with openEffect.
        Anim.Unfire(isEnter ? "Close" : "Open");
        Anim.Fire(isEnter ? "Open" : "Close");
    }

    protected override void OnShow() => openEffect.Active = false;

    protected override void OnOffered() => EnterInside(true);

    protected override void OnWithdrawn() => EnterInside(false);

    /// <summary>
    /// Withdraw returns early when the function state belongs to something else, so leaving closes
    /// the shutter here regardless.
    /// </summary>
    protected override void OnLeft() => EnterInside(false);
}
