/*
 * Works the mailbox through one long visit: a letter is put into the server's account, then the
 * client reads, claims one, claims the rest and deletes. The steps depend on each other, since
 * every count follows from the letters the step before left behind. Row and Goods keep the taps
 * and the parcels short.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The mailbox, worked by taps against the real servers.</summary>
public sealed class MailTests : LobbyTest
{
    [Fact]
    public void ALetterIsReadParcelsAreClaimedSinglyAndAtOnceAndWhatIsLeftIsDeleted()
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
            player.Mail(eMailType.CouponReward, [Goods(eGoodsType.Gold, 20), Goods(eGoodsType.Rirer, 1)]));
        var gold = ModelCenter.Inventory.Gold;
        Play.Tap("mailButton");
        Play.Tap("refreshButton");
        var mailbox = Scenes.FindOne<MailWindow>()!;
        // Nothing has been read or claimed yet, so there is nothing that may be deleted.
        Assert.Equal(("4/100", false), (mailbox.countLabel.Text, mailbox.deleteAllButton.Usable));

        Play.Tap(Row("Welcome").Node);
        Play.Until(() => mailbox.listView.mailViewPopup.IsShown);
        Play.Seconds(0.5);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.True(mailbox is { IsShown: true, listView.mailViewPopup.IsShown: false, deleteAllButton.Usable: true });

        // The two boards of a first visit have paid by mail.
        Play.Tap(Row("New hero reward").receiveButton.Node);
        Play.Tap("OkayButton");
        Play.Seconds(0.5);
        Assert.Equal((gold + 500, "3/100"), (ModelCenter.Inventory.Gold, mailbox.countLabel.Text));

        Play.Tap(mailbox.receiveAllButton.usable.Node);
        Play.Tap("OkayButton");
        Play.Until(() => DialogManager.Instance.dialogWindow.IsOpenRirer);
        Play.AnswerDialogs();
        Play.Seconds(0.5);
        // Of these 620, 500 came with the single claim; the other 120 include the 20 sent above.
        Assert.True(ModelCenter.Inventory.Gold >= gold + 620);
        // Only the letter that was read stays: 4 - 1 - 2 = 1.
        Assert.Equal(("1/100", false), (mailbox.countLabel.Text, mailbox.receiveAllButton.Usable));

        Play.Tap(mailbox.deleteAllButton.usable.Node);
        Play.Tap("yesButton");
        Play.Until(() => Hand.Sees("infoLabel"));
        Assert.False(mailbox.haveMailCountInfo.Active);
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Empty(player.Account.Mails));
    }

    static MailElement Row(string title) => Scenes.FindAll<MailElement>().Single(row => row.title.Text.StartsWith(title));

    /// <summary>
    /// A Rirer needs the id of its kind; the gold goes with id 0.
    /// </summary>
    static GoodsInfo Goods(eGoodsType type, int count) => new() { Type = type, Id = type == eGoodsType.Rirer ? 1 : 0, Cnt = count };
}
