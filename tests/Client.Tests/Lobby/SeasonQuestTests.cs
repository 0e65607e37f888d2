namespace Client.Tests;

/// <summary>The season's chain of quests, by taps and against the real servers.</summary>
public sealed class SeasonQuestTests : LobbyTest
{
    static SeasonQuestModel Model => ModelCenter.SeasonQuest;

    static SeasonQuestWindow Page => Scenes.FindOne<SeasonQuestWindow>()!;

    [Fact]
    public void AQuestIsPaidTheNextIsSkippedForGemsAndTheWayGrowsToThePrizeOfTheRound()
    {
        Play.EnterLobby();
        var goal = Model.MaxCount;
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.SeasonQuest.Cnt = goal);
        Model.RequestSeasonQuestInfo(null);
        Play.Seconds(0.1);
        Play.Tap("seasonQuestButton");
        Play.Tap("receiveButton_enable");
        See(quest: 2);

        var gems = ModelCenter.Inventory.Cash;
        Play.Tap("passButton");
        Play.Tap("buyButton");
        See(quest: 3);
        Assert.Equal(gems - 20, ModelCenter.Inventory.Cash);

        // The round's last quest leads to the prize, and that to the next round, which asks for more.
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
            player.Account.SeasonQuest.Id = SeasonQuestData.Instance.GetLastQuestData(Model.QuestScheduleData!.SeasonQuestSet)!.Id);
        Model.RequestSeasonQuestInfo(null);
        Play.Until(() => Page.mainReceiveButton.Shown);
        Play.Tap("mainReceiveButton");
        See(quest: 1);
        Assert.Equal((1, "Round 2"), (Model.Info!.CompletedCnt, Page.mainTitle.Text));
        Assert.True(Model.MaxCount > goal);
    }

    [Fact]
    public void AShortcutLeadsToWhereTheQuestIsPlayed()
    {
        Play.EnterLobby();
        Play.Tap("seasonQuestButton");
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.SeasonQuest && !DialogManager.IsShowIndicator);
        Play.Tap("shortcutButton");
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.BattleRoom);
    }

    /// <summary>The reward is looked at, and then the way leads to that quest.</summary>
    void See(int quest)
    {
        Play.AnswerNextDialog();
        Play.Seconds(1);
        Play.Until(() => !DialogManager.IsShowIndicator);
        Assert.Equal(quest, Model.QuestData!.Order);
        Assert.Equal(quest / 6f, Page.seasonQuestProgressController.progressBar.Value, 0.01f);
    }
}
