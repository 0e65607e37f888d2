namespace Brimzel.Map;

/// <summary>A stall that opens its shutter to the player's hero and sells for credits.</summary>
public sealed class CreditShop : FunctionObject
{
    public Node effectParant = null!;
    public Node openEffect = null!;

    protected override eFunctionState Offered => eFunctionState.CreditShop;

    protected override eFunctionState InUse => eFunctionState.CreditShopOpen;

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.CreditShop;

    public void Purchase() => PlayEffect(eGame_MapObjectEffect.Fx_CreditShopPurchase, effectParant);

    public void EnterInside(bool isEnter)
    {
        if (openEffect.Active == isEnter)
            return;

        openEffect.Active = isEnter;
        Anim.Unfire(isEnter ? "Close" : "Open");
        Anim.Fire(isEnter ? "Open" : "Close");
    }

    protected override void OnShow() => openEffect.Active = false;

    protected override void OnOffered() => EnterInside(true);

    protected override void OnWithdrawn() => EnterInside(false);

    protected override void OnLeft() => EnterInside(false);
}
