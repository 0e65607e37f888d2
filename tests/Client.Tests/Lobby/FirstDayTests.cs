/*
 * Plays through a full day by taps, restarts the client, and checks that the model it then loads
 * matches the one it held before. Win first brings the goals in the server's account to
 * completion, and Visit collects from one screen after another. ModelPicture.Take has to stand
 * between the last visit and RestartClient, or the comparison would miss a reward.
 */
namespace Client.Tests;

/// <summary>All that a new player can earn by coming back and by playing, taken by taps on one day.</summary>
public sealed class FirstDayTests : LobbyTest
{
    [Fact]
    public void AfterARestartThePlayerOwnsWhatWasShownAndNothingIsOfferedAgain()
    {
        Play.EnterLobby();
        Win();

        Play.Tap("spinButton");
        Play.Tap(Scenes.FindOne<RouletteWindow>()!.spinButton.Node);
        Play.Seconds(6);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Visit("freeRewardButton", "receiveButton", times: 5);
        Visit("challengeButton", "receiveButton", times: 7);
        Visit("questButton", "receiveAllButton");
        Visit("battleStarButton");
        Visit("seasonQuestButton", "receiveButton_enable");
        Visit("mailButton", "refreshButton");
        Visit("mailButton", "receiveAllButton");
        var picture = ModelPicture.Take();

        Play.RestartClient();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After a restart");
        Assert.Equal(
            (false, 5, true, false, false),
            (ModelCenter.CheckIn.IsRouletteFree, Player.CurrentFreeRirer(), Player.ChallengeList!.IsDailyCntReward,
                Player.QuestList.Exists(quest => quest.IsGetReceiveState()), Player.IsBattleStarLvUp(out _)));
    }

    /// <summary>Opens a screen from the home page, presses its button as often as it pays, and goes home.</summary>
    void Visit(string chip, string? button = null, int times = 1)
    {
        Play.Tap(chip);
        Play.Seconds(1);
        // Without a button the loop is never entered, so the visit to battleStarButton only opens
        // the screen and goes home again.
        for (var press = 0; press < times && button != null; press++)
        {
            Play.Tap(button);
            Settle();
        }

        Settle();
        Play.AnswerPopups();
        // Answering the popups may already have ended on the home page, so the way home is taken
        // only from another one.
        if (Lobby.CurrentPage != LobbyTarget.Home)
            Lobby.GoHomewWindow();
        Play.ArriveInLobby();

        void Settle()
        {
            // Dialogs are answered twice, a second apart, to catch one that opens only after the
            // first is gone.
            Play.Seconds(0.5);
            Play.AnswerDialogs();
            Play.Seconds(1);
            Play.AnswerDialogs();
        }
    }

    /// <summary>What a day of battles brings: goals reached, and stars on the pass.</summary>
    void Win()
    {
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            var (account, tables) = (player.Account, player.Tables);
            account.Challenges.ForEach(challenge => challenge.Cnt = tables.ChallengeDaily.GetData(challenge.Id)!.CheckCount);
            account.SeasonQuest.Cnt = ModelCenter.SeasonQuest.MaxCount;
            account.Pass.WinPoint = 200;
            // The goal comes from the first table row of the quest's category, just enough for
            // that step.
            foreach (var quest in account.Quests.Take(6))
                quest.DoValue = tables.Quest.Rows.First(step => step.Category == quest.Category).QuestGoal;
        });
        // The account was changed at the server, so the client has to load it anew.
        Play.RestartClient();
        Play.EnterLobby();
    }
}
