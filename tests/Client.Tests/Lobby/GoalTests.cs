/*
 * Checks how challenges and quests are paid, swapped and followed by their next steps. Reach
 * raises counts in the server's account and then requests the list, so that the client's model and
 * page catch up. Slot reads a challenge from the model and Rows gives its line on the screen, and
 * the tests compare the two. The challenge window has to be open before Rows is used.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The day's challenges and the quests, by taps and against the real servers.</summary>
public sealed class GoalTests : LobbyTest
{
    /// <summary>The home page's mark leads to what is due.</summary>
    static bool IsMarked => Lobby.homeWindow.Node.All<CheckGuide>(hidden: false)
        .Exists(mark => mark is { guideType: eGuideType.Challenge, isActive: true });

    static ChallengeDailyElement[] Rows => Scenes.FindOne<ChallengeDailyController>()!.dailyElementList;

    [Fact]
    public void AChallengeIsPaidAndFollowedByItsSecondStep()
    {
        Play.EnterLobby();
        Reach(slot => slot == 1);
        Assert.True(IsMarked);
        Play.Tap("challengeButton");
        Play.Tap("receiveButton");
        Play.AnswerNextDialog();
        // The second step of a slot lies ten higher, so paying slot 1 opens slot 11.
        Assert.Equal((eChallengeState.Complite, eChallengeState.Open), (Slot(1).State, Slot(11).State));
        Assert.True(Rows[0].stepTwoSprite.Alpha > Rows[0].stepOneSprite.Alpha);
    }

    [Fact]
    public void TheFirstSwapOfADayIsFreeAndTheNextIsPaidInGems()
    {
        Play.EnterLobby();
        Play.Tap("challengeButton");
        var gems = ModelCenter.Inventory.Cash;
        // The costs come in the order of the swaps: 0 for the first, the table's price for the
        // second.
        foreach (var cost in (int[])[0, FactorREFData.Instance.data.ChangeChallengeCost])
        {
            var before = Slot(2).Id;
            Assert.Equal(cost == 0 ? "Free" : $"{cost}", Rows[1].gemCost.Text);
            // The free swap is confirmed with yesButton and the paid one with buyButton, so the
            // cost decides which is tapped.
            Play.Tap(Rows[1].replaceButton);
            Play.Tap(cost == 0 ? "yesButton" : "buyButton");
            // The slot keeps its number and receives another challenge, so a changed Id shows that
            // the swap is done.
            Play.Until(() => Slot(2).Id != before && !DialogManager.IsShowIndicator);
            gems -= cost;
            Assert.Equal(gems, ModelCenter.Inventory.Cash);
        }
    }

    [Fact]
    public void AllSixChallengesBringTheDaysPrize()
    {
        Play.EnterLobby();
        Play.Tap("challengeButton");
        var gems = ModelCenter.Inventory.Cash;
        foreach (var step in (int[])[1, 11])
        {
            // Whole-number division picks the step: 1 / 10 is 0 and matches slots 1 to 9, while 11
            // / 10 is 1 and matches slots 10 to 19.
            Reach(slot => slot / 10 == step / 10);
            while (Hand.Sees("receiveButton"))
            {
                Play.Tap("receiveButton");
                Play.Until(() => DialogManager.Instance.IsShowPopup);
                // The level on the home page must stay at 1 behind each popup, and has risen to 2
                // only when all is collected.
                Assert.Equal("Lv. 1", Lobby.commonWindow.myUserInfo.level.Text);
                Play.AnswerDialogs();
                Play.Seconds(0.5);
                // The day's prize ends the collecting, even if the button is still in sight at
                // that moment.
                if (Player.ChallengeList!.IsDailyCntReward)
                    break;
            }
        }

        Play.Seconds(3);
        Assert.True(Player.ChallengeList!.IsDailyCntReward && !Hand.Sees("receiveButton"));
        Assert.Equal(gems + 10, ModelCenter.Inventory.Cash);
        Assert.Equal($"{gems + 10:n0}", Lobby.commonWindow.walletController.gem.amount.Text);
        Assert.Equal("Lv. 2", Lobby.commonWindow.myUserInfo.level.Text);

        Inject.Tap(Key.Escape);
        Play.ArriveInLobby();
        Assert.False(IsMarked);
    }

    [Fact]
    public void QuestsArePaidSinglyAndAtOnceAndTheNextStepComesUp()
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            foreach (var quest in player.Account.Quests.Take(4))
                quest.DoValue = player.Tables.Quest.Rows.First(step => step.Category == quest.Category).QuestGoal;
        });
        // The counts were changed at the server, so the client has to ask for the list before any
        // quest is due.
        WebManager.Instance.Request(new TolvanGame.QuestListReq());
        Play.Seconds(0.1);
        // The later checks read these same objects, so they hold only if the client updates its
        // quests in place.
        var due = Player.QuestList.FindAll(quest => quest.IsGetReceiveState());
        Assert.Equal(4, due.Count);

        Play.Tap("questButton");
        Play.Tap("receiveButton");
        Play.AnswerNextDialog();
        // A single receipt must move one of the four on and leave the other three due.
        Assert.Equal(1, due.Count(quest => quest.questInfo.CompletedStep == 1));

        Play.Tap(Scenes.FindOne<QuestWindowController>()!.receiveAllButton.usable.Node);
        Play.AnswerNextDialog();
        // The first quest must still be at step 1, so receiving all may not pay it a second time.
        Assert.All(due, quest => Assert.Equal(1, quest.questInfo.CompletedStep));
        Assert.False(Scenes.FindOne<QuestWindowController>()!.receiveAllButton.Usable);

        // The back key is for what lies on top, be it a platform's own sheet.
        SignInServices.Google.SignIn([], askAgain: true, (_, _) => { });
        Play.Until(() => Hand.Sees("IdentityChooser"));
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        // One press of the back key closes the chooser and leaves the quest window open beneath
        // it.
        Assert.Equal((false, true), (Hand.Sees("IdentityChooser"), Hand.Sees("receiveAllButton")));
    }

    static ChallengeDailyInfo Slot(int slot) => ChallengeDailyController.InSlot(slot)!;

    /// <summary>Brings these challenges to their goals, as battles would.</summary>
    void Reach(Predicate<int> which)
    {
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            foreach (var challenge in player.Account.Challenges.Where(challenge => which(challenge.Slot)))
                challenge.Cnt = player.Tables.ChallengeDaily.GetData(challenge.Id)!.CheckCount;
        });
        // Without this request the client would go on showing the counts from before the change.
        WebManager.Instance.RequestChallengeList(null);
        Play.Seconds(0.1);
    }
}
