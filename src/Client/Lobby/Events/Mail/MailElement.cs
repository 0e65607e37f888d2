/*
 * Draws one row of the mail list. SetData keeps the mail as well as drawing it, because the click
 * handlers of MailListView read MailInfo to know which mail is meant. A mail with goods still to
 * be claimed shows the receive button and any other the delete button, never both. MailViewPopup
 * uses StateOf too, so its cards follow the same rule.
 */
using Tolvan;

/// <summary>A mail in the list: its first goods, what it says, and the one thing to do with it.</summary>
public sealed class MailElement : Component
{
    static readonly Color NoGoodsRead = Color.FromBytes(128, 128, 128);

    public Node newMark = null!;
    public GoodsInfoCard goodsCard = null!;
    public Sprite noneGoods = null!;
    public Label title = null!;
    public Label description = null!;
    public Label recieveDate = null!;
    public Label goodsCountGuide = null!;
    public Button receiveButton = null!;
    public Button deleteButton = null!;

    public MailInfo MailInfo { get; private set; } = null!;

    public static GoodsInfoCard.eState StateOf(MailInfo mail) =>
        mail.Status == eMailState.Received ? GoodsInfoCard.eState.Received : GoodsInfoCard.eState.Normal;

    public void SetData(MailInfo mail)
    {
        MailInfo = mail;
        (title.Text, description.Text) = (mail.Title ?? "", mail.Contents ?? "");
        recieveDate.Text = mail.RecvDate.ToLocalTime().ToStringEx("yy-MM-dd");
        newMark.Active = mail.Status == eMailState.Unread;

        var goods = mail.Goods.FirstOrDefault();
        (goodsCard.Node.Active, noneGoods.Node.Active) = (goods != null, goods == null);
        goodsCard.SetData(goods, StateOf(mail));
        goodsCard.ActiveTooltip(false);
        noneGoods.Color = mail.Status == eMailState.Unread ? Color.White : NoGoodsRead;
        // The card shows only the first goods, so this counts the rest: 3 types give "+2", and a
        // single one gives no text.
        goodsCountGuide.Text = mail.GoodsTypes > 1 ? $"+{mail.GoodsTypes - 1}" : "";

        receiveButton.Node.Active = goods != null && mail.Status != eMailState.Received;
        deleteButton.Node.Active = !receiveButton.Node.Active;
    }
}
