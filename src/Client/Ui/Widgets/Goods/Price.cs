using Tolvan;

namespace Client;

/// <summary>What something costs: whether the player can pay it, and the question before they do.</summary>
/// <param name="Id">Which one, for money that has kinds, such as event coins.</param>
public readonly record struct Price(eGoodsType Money, long Amount, int Id = 0)
{
    public Price(eBuyType money, long amount) : this(MoneyOf(money), amount)
    {
    }

    public bool IsAffordable => Amount <= 0 || Utils.ValidationBuy(Money, Amount, Id);

    eBuyType? BuyType => Money switch
    {
        eGoodsType.Gold or eGoodsType.FreeGold => eBuyType.Gold,
        eGoodsType.Cash or eGoodsType.FreeCash => eBuyType.Gem,
        eGoodsType.XCoin => eBuyType.XCoin,
        _ => null,
    };

    static eGoodsType MoneyOf(eBuyType type) => type switch
    {
        eBuyType.Gold => eGoodsType.Gold,
        eBuyType.XCoin => eGoodsType.XCoin,
        _ => eGoodsType.Cash,
    };

    /// <summary>Answers whether the player can pay; if not, they are told what they lack.</summary>
    public bool Require()
    {
        if (IsAffordable)
            return true;

        DialogManager.Instance.LackGoods(Money);
        return false;
    }

    public void Ask(GameTextTag question, Action pay) => Ask(GameTextManager.GetText(question), pay);

    /// <summary>Asks the player, and calls <paramref name="pay"/> when they agree and can pay at that moment.</summary>
    public void Ask(string question, Action pay)
    {
        var (price, title) = (this, GameTextManager.GetText(GameTextTag.popup_title_inform));
        if (BuyType is { } type)
            DialogManager.Instance.ShowBuyPopup(type, title, question, OnAnswer, buyValue: Amount);
        else
            DialogManager.Instance.ShowPopup(ePopupBtnType.YesNo, title, question, OnAnswer);

        void OnAnswer(ePopupEventType answer)
        {
            if (answer == ePopupEventType.Yes && price.Require())
                pay();
        }
    }
}
