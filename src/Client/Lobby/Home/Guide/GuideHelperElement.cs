/// <summary>One thing that waits for the player in the lobby.</summary>
public sealed class GuideHelperElement : Component
{
    public Sprite tile = null!;
    public Sprite icon = null!;
    public Label text = null!;
    public Node remainTimerGroup = null!;
    public RemainingTime remainTimeLabel = null!;

    public eGuideHelperType Type { get; private set; }

    /// <summary>
    /// Must set every part anew, since Renew calls it again on a line that is already filled.
    /// </summary>
    public void SetData(GuideHelperInfo info)
    {
        (Type, var reminder) = (info.type, Reminder.Of(info.type));
        (icon.SpriteName, text.Text) = (reminder.Icon, reminder.Text);
        tile.SpriteName = reminder.Pays ? "RewardBox_Active" : "RewardBox_Normal";
        // Ends the countdown of an earlier filling before the kind decides whether there is a new
        // one.
        remainTimeLabel.Clear();
        remainTimerGroup.Active = info.type == eGuideHelperType.ShopDaily_Refresh;
        // Without a product list there is no date to count towards. The date is read through the
        // model at each call, so a renewed list brings its own.
        if (remainTimerGroup.Active && ModelCenter.Product.productListRes is not null)
            remainTimeLabel.Show(() => ModelCenter.Product.productListRes!.DailyLimitDate, () => Renew(info), Utils.ToStringBrimzel);
    }

    /// <summary>The day has changed, and with it what the shop offers.</summary>
    void Renew(GuideHelperInfo info) => WebManager.Instance.RequestProductList(isRenewed =>
    {
        // The answer can come after the line was hidden. If the request fails, the line stays as
        // it was.
        if (isRenewed && IsShown)
            SetData(info);
    });
}
