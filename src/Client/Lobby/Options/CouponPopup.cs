using static Tolvan.Coupon.RedeemResultCode;

/// <summary>Takes the code of a coupon, whose reward comes to the mailbox.</summary>
public sealed class CouponPopup : LobbyPopup
{
    public TextBox input = null!;

    public override void StartProcess()
    {
        input.SetText("", notify: true);
        input.Focus();
    }

    /// <summary>Dashes are taken out first, for the player to see; the next tap sends the code.</summary>
    public void OnClickOkayButton()
    {
        var coupon = input.Text.Replace("-", "");
        if (coupon != input.Text || coupon == "")
        {
            input.SetText(coupon, notify: true);
            Popups.Toast(coupon == "" ? GameTextTag.coupon_enter_2 : GameTextTag.coupon_enter_3);
            return;
        }

        var hold = DialogManager.ShowIndicator(this);
        Tolvan.Coupon.RedeemCoupon(coupon, (result, _) =>
        {
            hold.Dispose();
            OnRedeemed(result);
        });
    }

    void OnRedeemed(Tolvan.Coupon.RedeemResultCode result)
    {
        GameTextTag? refusal = result switch
        {
            CouponNotExist => GameTextTag.coupon_invalid_number,
            CouponExpired => GameTextTag.coupon_invalid_period,
            CouponNotAvailable => GameTextTag.coupon_invaild_period2,
            CouponMaxUsed => GameTextTag.coupon_invalid_use2,
            CouponUserUsed => GameTextTag.coupon_invalid_use1,
            _ => null,
        };
        if (refusal is { } reason)
            Popups.Inform(reason);
        else if (result == SuccessfullyRedeemed)
            WebManager.Instance.RequestMailList(_ => Popups.Inform(GameTextTag.coupon_enter_complete, Close));
    }
}
