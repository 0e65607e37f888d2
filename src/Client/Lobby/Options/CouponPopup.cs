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

        // A refusal is told wherever the code came from, so that only success is left to say here.
        var hold = DialogManager.ShowIndicator(this);
        Tolvan.Coupon.RedeemCoupon(coupon, (result, _) =>
        {
            hold.Dispose();
            if (result == Tolvan.Coupon.RedeemResultCode.SuccessfullyRedeemed)
                WebManager.Instance.RequestMailList(_ => Popups.Inform(GameTextTag.coupon_enter_complete, Close));
        });
    }
}
