/*
 * Checks popups that depend on an answer from the server, with a ScriptedServer that returns the
 * replies queued by Next and records the requests it hears. The constructor points the client at
 * that server before WebManager is initialised. Most steps follow one order: sign in, queue the
 * reply, act, and wait with Await until the effect is there. Popup spawns a window inactive, and
 * its Open call then shows it.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

public sealed class RequestingPopupTests : DialogTest
{
    readonly ScriptedServer server = new();

    public RequestingPopupTests()
    {
        ProjectSettings.GateAddress = server.Address + "/Gate";
        new Node("Web").Add<WebManager>().Initialize();
        new Node("Themes").Add<EquipmentColorUIThemaController>();
    }

    [Fact]
    public void TheNoticeOpensOnlyWhenItsRequestSucceedsAndNeverKeepsTheScreen()
    {
        var (popup, reports) = (Popup<NoticePopup>(), new List<bool>());
        ModelCenter.Etc.IsNewNotice = true;
        // Opened before signing in, the popup reports false without any reply being queued.
        popup.Open(reports.Add, Dialogs.dialogWindow);

        Await(ScriptedServer.SignIn(WebManager.Instance));
        server.Next(new NoticeRes { Result = Result.PlayerGold }, new NoticeRes { Url = "about:blank" });
        // Counting starts at 2 because the first opening has already reported. The second is
        // refused by the server and the third succeeds, which gives false, false, true.
        for (var sent = 2; sent <= 3; sent++)
        {
            popup.Open(reports.Add, Dialogs.dialogWindow);
            Assert.True(DialogManager.IsShowIndicator);
            Await(() => reports.Count == sent);
        }

        Seconds(0.2);
        Assert.Equal([false, false, true], reports);
        Assert.Equal("about:blank", popup.Node.Down<HtmlPanel>()!.Address);
        Assert.False(DialogManager.IsShowIndicator || ModelCenter.Etc.IsNewNotice);
    }

    [Fact]
    public void TicketsAreSharedOutUntilNoneIsLeftAndOnlyTheChoiceIsSent()
    {
        Await(ScriptedServer.SignIn(WebManager.Instance));
        var popup = Popup<SelectableRewardPopup>();
        popup.Open(null, Dialogs.dialogWindow, args: [SelectableRewardData.Instance.Rows[0].Id, 4]);
        Seconds(0.5);
        var cards = popup.Node.All<SelectableRewardElement>();
        Assert.False(popup.okayButton.Usable);

        Hand.Tap(cards[0].counter.plusButton);
        // One of the four tickets is on the first card. Holding the plus button repeats it until
        // the other three are on the second card, and then it stops at x0.
        var finger = Hand.MiddleOf(cards[1].counter.plusButton.Node);
        Hand.PressAt(finger);
        Seconds(1);
        Hand.ReleaseAt(finger);
        Assert.Equal("x0", popup.remainCount.Text);

        // Takes the only ticket back from the first card. Its count is now 0, so the request must
        // leave the card out, and a ticket may remain unused.
        Hand.Tap(cards[0].counter.minusButton);
        server.Next(new SelectableRewardItemUseRes());
        Hand.Tap(popup.okayButton.usable);
        Await(() => Hand.Sees("shopResult"));

        var sent = (SelectableRewardItemUseReq)server.Requests[^1].Envelope.Protocol!;
        Assert.Equal([(cards[1].RewardId, 3)], sent.RewardIdCnts!.Select(unit => (unit.RewardId, unit.Cnt)));
    }

    [Fact]
    public void ARefusedDeletionOfExpiredMailIsNotRepeated()
    {
        Await(ScriptedServer.SignIn(WebManager.Instance));
        GameConfig.ServerTime = new DateTime(2031, 5, 1);
        // One day older than the storage period, which makes the mail expired for certain.
        var expired = GameConfig.NowTime.AddDays(-FactorREFData.Instance.data.MailStoragePeriod - 1);
        ModelCenter.Player.SetMailList([new() { Idx = 7, RecvDate = expired }]);
        var refusal = new MailDeleteRes { Result = Result.PlayerGold };
        // Three refusals are queued so that repeated requests would also be answered and counted.
        // One answer alone could hide a repetition.
        server.Next(refusal, refusal, refusal);

        Popup<MailWindow>().Open(null, Dialogs.dialogWindow, isAlreadyOpenReady: true);
        // Each round waits for the client to be idle and then one second more, which leaves room
        // for another deletion request.
        for (var second = 0; second < 3; second++)
        {
            Await(() => WebManager.Instance.webClient!.IsIdle);
            Seconds(1);
        }

        Assert.Single(server.Requests, heard => heard.Envelope.Protocol is MailDeleteReq);
    }

    protected override void End() => server.Dispose();

    static T Popup<T>() where T : PopupWindow => Prefab.Find(typeof(T).Name)!.Spawn(Dialogs.popupParents, active: false).Get<T>()!;
}
