/*
 * Checks the dialog service without a lobby or server: questions, holds on the screen, messages,
 * server notices, reward popups and the loading panel. The tests call the service directly, act as
 * a player through Hand and let time pass with Seconds. Much of it concerns overlap, where a late
 * close, hide or disposal must touch its own element and not a newer one. A hold that stays behind
 * would block the screen, so several tests end by checking that no indicator is left.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

public sealed class DialogManagerTests : DialogTest
{
    /// <summary>
    /// When closing is off, going back or tapping beside still answers: a question with yes and no
    /// gives No, one with only an OK button gives Yes, and one without buttons gives No. When
    /// closing is on, back and the close button leave without an answer.
    /// </summary>
    [Theory]
    [InlineData(ePopupBtnType.YesNo, false, "yesButton", "Yes")]
    [InlineData(ePopupBtnType.YesNo, true, "noButton", "No")]
    [InlineData(ePopupBtnType.YesNo, false, "back", "No")]
    [InlineData(ePopupBtnType.Ok, false, "beside", "Yes")]
    [InlineData(ePopupBtnType.Ok, true, "okButton", "Yes")]
    [InlineData(ePopupBtnType.None, false, "beside", "No")]
    [InlineData(ePopupBtnType.YesNo, true, "back", "")]
    [InlineData(ePopupBtnType.Ok, true, "CommonPopup/closeButton", "")]
    public void AQuestionGivesAtMostOneAnswer(ePopupBtnType buttons, bool closable, string way, string expected)
    {
        // Answers are strung together, so a second call would show up as YesYes or YesNo. The
        // extra Close below tries to provoke one.
        var answers = "";
        var popup = Dialogs.ShowPopup(buttons, "Title", "Text", answer => answers += answer, isEnableClose: closable);
        if (way == "back")
            Dialogs.BackPress();
        else if (way == "beside")
            Hand.TapAt(new Vector2(-600, 0));
        else
            Hand.Tap(way);
        Seconds(0.3);
        popup.Close();

        Assert.Equal(expected, answers);
        Assert.False(Dialogs.IsShowPopup || DialogManager.IsShowIndicator);
    }

    [Fact]
    public void OpenQuestionsLieAboveEachOtherAndAreClearedWithoutAnswers()
    {
        var first = Dialogs.ShowPopup(ePopupBtnType.Ok, popupEvent: _ => Assert.Fail("first"));
        var second = Dialogs.ShowPopup(ePopupBtnType.Ok, popupEvent: _ => Assert.Fail("second"));
        Assert.True(second.minDepth > first.maxDepth);

        second.Close();
        // One popup was just closed by hand and the other is still open. Clearing has to remove
        // both without calling either callback.
        Dialogs.ClearPopupPool();
        Seconds(0.3);

        Assert.True(Dialogs.BackPress());
        Assert.False(first.IsAlive || DialogManager.IsShowIndicator);
    }

    [Fact]
    public void AHoldLiftsOnlyItself()
    {
        var voided = DialogManager.ShowIndicator();
        DialogManager.ShowIndicator(duration: 0.2f);
        // Ends the holds taken so far, including the untimed one whose handle is still in voided.
        DialogManager.HideIndicator(true);

        var owner = new Node("Screen").Add<Widget>();
        DialogManager.ShowIndicator(owner, "first");
        var second = DialogManager.ShowIndicator("second");
        // A handle whose hold is already gone must not lift a later one, and a handle disposed
        // twice counts once. If either were counted, the hold named first would be lost too.
        voided.Dispose();
        second.Dispose();
        second.Dispose();
        Seconds(1);
        Assert.Equal("first", Hand.Read("indicatorObject/text"));
        Assert.NotNull(Ui.TouchableAt(Vector2.Zero));

        // A hold taken for an owner stops blocking as soon as that owner is inactive, without
        // being disposed.
        owner.Node.Active = false;
        Assert.Null(Ui.TouchableAt(Vector2.Zero));
    }

    [Fact]
    public void AnnouncementsWaitForEachOtherButALineReplacesTheLast()
    {
        Dialogs.SystemEventMessage("one", 1);
        Dialogs.SystemEventMessage("two", 1);
        Dialogs.SystemMessage("old", 5);
        // The new line removes the old one at once, although that had five seconds, and itself
        // waits one second. It is therefore seen from 1 to 2 seconds, next to the second
        // announcement, which waits for the first to run out.
        Dialogs.SystemMessage("new", 1, delay: 1);

        Seconds(0.9);
        Assert.Equal("one", Hand.Read("systemEventMessageUI"));
        Assert.False(Hand.Sees("systemMessageUI/messageLabel"));

        Seconds(1);
        Assert.Equal(("two", "new"), (Hand.Read("systemEventMessageUI"), Hand.Read("systemMessageUI")));

        Seconds(0.7);
        Assert.False(Hand.Sees("systemEventMessageUI") || Hand.Sees("systemMessageUI") || DialogManager.IsShowIndicator);
    }

    [Fact]
    public void AServerNoticeThatWasClosedStaysAwayAndAnUrgentOneOnlyRunsOut()
    {
        var notice = Dialogs.serverNotification;
        notice.Set(Notice(7, BannerType.Normal));
        Hand.Tap(notice.closeButton);
        // The number of a closed notice is remembered, so the same number does not open the banner
        // again, while number 8 does.
        notice.Set(Notice(7, BannerType.Normal));
        Assert.False(notice.root.Active);

        notice.Set(Notice(8, BannerType.Urgent));
        Seconds(1.5);
        // An urgent notice hides its close button, so the player cannot send it away and it leaves
        // when its time is over.
        Assert.True(notice.root.Active && !notice.closeButton.Node.Active);

        Seconds(1);
        Assert.False(notice.root.Active);

        static AliveRes Notice(int number, BannerType type) =>
            new() { Seq = number, Type = type, RemainedTime = TimeSpan.FromSeconds(3) };
    }

    [Fact]
    public void ARewardShowsItsBoxesClosedAndAnEmptyOneStillCallsBack()
    {
        List<GoodsInfo> goods = [new() { Type = eGoodsType.Gold, Cnt = 100 }, new() { Type = eGoodsType.Equip, Id = 5, Cnt = 1 }];
        RirerTakeInfo[] boxes =
        [
            new() { RirerId = 7, Rewards = [new() { Type = eGoodsType.Equip, Id = 5, Cnt = 1 }] },
            new() { RirerId = 7, Rewards = [new() { Type = eGoodsType.Gold, Cnt = 30 }] },
        ];
        // What came out of boxes is taken off the goods and the boxes are listed instead: 100 gold
        // less 30 leaves 70, the one piece of equipment drops to zero and vanishes, and two boxes
        // with id 7 become one entry of 2.
        Assert.Equal("[Gold,70][Rirer,7,2]", string.Concat(DialogManager.WithBoxesClosed(goods, boxes)));
        // The caller's list must stay as it was, so the subtraction may not write into its
        // entries.
        Assert.Equal(100, goods[0].Cnt);

        var closed = 0;
        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Common, new List<GoodsInfo>(), _ => closed++);
        Dialogs.ShowGoodsInfoPopup([], null, _ => closed++);
        Assert.Equal(2, closed);
    }

    [Fact]
    public void ReceivedGoodsAppearOneByOneUntilATapShowsTheRestAndTheButtonClosesThem()
    {
        // The two gold entries have different ids but are merged into one card of 50. With nine
        // drones that makes ten cards.
        List<GoodsInfo> goods =
        [
            new() { Type = eGoodsType.Gold, Id = 1, Cnt = 20 }, new() { Type = eGoodsType.Gold, Id = 2, Cnt = 30 },
            .. DroneData.Instance.Rows.Take(9).Select(drone => new GoodsInfo { Type = eGoodsType.Drone, Id = drone.Id, Cnt = 1 }),
        ];
        var closed = 0;
        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Common, goods, _ => closed++);
        Seconds(0.55);
        var cards = Scenes.FindAll<GoodsInfoElement>();
        Assert.Equal((2, "Gold", false, true), (cards.Count, cards[0].nameLabel.Text, cards[0].newMark!.Active, cards[1].newMark!.Active));
        Assert.Equal(50, cards[0].goodsInfoCard.GoodsCount);
        Assert.False(Hand.Sees("OkayButton"));

        Hand.Tap("skipEventTrigger");
        Seconds(1);
        var last = Scenes.FindAll<GoodsInfoElement>()[^1];
        // The last card must also be in view, so showing the rest includes scrolling to the end.
        Assert.Equal((10, true), (Scenes.FindAll<GoodsInfoElement>().Count, last.nameLabel.InView));

        Hand.Tap("OkayButton");
        Seconds(0.5);
        Assert.Equal((1, false), (closed, Hand.Sees("GoodsInfoPopup")));

        // Shows the popup a second time and taps early. Exactly ten cards prove that none of the
        // first showing remain.
        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Common, goods, null);
        Seconds(0.1);
        Hand.Tap("skipEventTrigger");
        Seconds(1);
        Assert.Equal(10, Scenes.FindAll<GoodsInfoElement>().Count);
    }

    [Fact]
    public void AWaitingHideLeavesANewerLoadingPanelAlone()
    {
        MountContent(("Prefabs/Popup/NormalLoadingPanel.prefab", "SceneLoadingPanel : panel"));
        Dialogs.ShowSceneLoadingPanel(SceneLoadingPanel.eSceneLoadingType.Normal);
        var old = Dialogs.CurrentSceneLoadingPanel!;
        // The hide does not finish at once, and a new panel is shown meanwhile. When the hide
        // completes, it must remove the old panel and leave the current one.
        Dialogs.HideSceneLoadingPanel();
        Dialogs.ShowSceneLoadingPanel(SceneLoadingPanel.eSceneLoadingType.Normal);
        Seconds(1);
        Assert.True(!old.IsAlive && Dialogs.CurrentSceneLoadingPanel is { IsShown: true });

        Dialogs.HideSceneLoadingPanel();
        Seconds(0.7);
        Assert.Null(Dialogs.CurrentSceneLoadingPanel);
    }
}
