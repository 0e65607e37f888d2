/*
 * Pictures the mailbox as its contents change. Mail is put into the account on the server, and the
 * refresh button brings it to the client, so each change comes before the tap that shows it. Each
 * opened mail is closed before the next step.
 */
using Tolvan;

namespace Tour;

/// <summary>The mailbox: with a letter and parcels of all kinds, one of them open, almost full, and empty.</summary>
sealed class MailStop : LobbyStop
{
    protected override void Visit()
    {
        play.Servers.Accounts.Change(play.PlayerId, player =>
        {
            player.Mail(eMailType.CheckInReward, [Goods(eGoodsType.Rirer, 2)], new MailType_CheckInReward { CheckInRewardDay = 3 });
            player.Mail(eMailType.EventRankReward,
            [
                Goods(eGoodsType.Cash, 30), Goods(eGoodsType.Rirer, 1), Goods(eGoodsType.XCoin, 12), Goods(eGoodsType.DroneBattery, 3),
            ]);
            player.Mail(eMailType.FriendGift, [Goods(eGoodsType.DroneBattery, 1)], new MailType_FriendGift { Nickname = "Aldric" });
            // Marks one mail as received, so the list shows both states.
            player.Account.Mails[1].State = (sbyte)eMailState.Received;
        });
        play.Tap("mailButton");
        play.Tap("refreshButton");
        Look("list");

        var rows = Scenes.FindAll<MailElement>();
        // Of the mails sent above, only the one with four goods has a second.
        play.Tap(rows.First(row => row.MailInfo.GoodsCnt2 > 0).Node);
        Look("parcel");

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);
        // Scrolls with the pointer over the first row to bring the letter near. None of the mails
        // sent above lacks goods, so the letter must come from the account itself.
        Inject.Wheel(Ui.ToScreen(rows[0].Node.Get<Widget>()!.Bounds.Center), -10);
        play.Seconds(1);
        play.Tap(rows.First(row => row.MailInfo.GoodsCnt1 == 0).Node);
        Look("letter");

        LobbySceneUIController.Instance.BackPress();
        play.Servers.Accounts.Change(play.PlayerId, player =>
        {
            for (var gift = 1; gift <= 90; gift++)
                player.Mail(eMailType.CouponReward, [Goods(eGoodsType.Gold, 100 * gift)]);
        });
        play.Tap("refreshButton");
        Look("almost-full");

        play.Servers.Accounts.Change(play.PlayerId, player => player.Account.Mails.Clear());
        // No refresh follows the clearing on the server, so the client's list is emptied by hand.
        ModelCenter.Player.SetMailList([]);
        Look("empty");
    }

    /// <summary>
    /// Rirer goods get id 1 and others 0: 30 of Cash have id 0.
    /// </summary>
    static GoodsInfo Goods(eGoodsType type, int count) => new() { Type = type, Id = type == eGoodsType.Rirer ? 1 : 0, Cnt = count };
}
