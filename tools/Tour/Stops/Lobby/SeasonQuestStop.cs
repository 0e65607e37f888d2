/*
 * Plays no battle for its progress: the local function Show writes a quest state into the client's
 * model and raises the response event, as the open page would see after an answer from the server.
 */
namespace Tour;

/// <summary>The season's quests: the first, one that is met, a new level, the round's prize, and the season's end.</summary>
sealed class SeasonQuestStop : LobbyStop
{
    protected override double Pause => 2.5;

    protected override void Visit()
    {
        play.Tap("seasonQuestButton");
        Look("first");

        var model = ModelCenter.SeasonQuest;
        var set = model.QuestScheduleData!.SeasonQuestSet;
        var quests = SeasonQuestData.Instance.GetAllData(set);
        Show(quests[2].Id, 99, 1);
        // Shot early to catch the change under way; the Look after it shows the outcome.
        play.Seconds(0.7);
        stage.Shoot("grows");
        Look("met");

        ModelCenter.Player.ChangeLevelExp(2, 5, isUpdateUI: true);
        model.ResponseSeasonQuestInfo.Raise();
        play.Seconds(1.6);
        stage.Shoot("level-up");
        play.Seconds(2);

        Show(SeasonQuestData.Instance.GetLastQuestData(set)!.Id, 0, 1);
        Look("prize");

        // As many completed rounds as MaxRound stand for the end of the season.
        Show(quests[0].Id, 0, (short)model.QuestScheduleData.MaxRound);
        Look("over");

        void Show(int quest, int count, short rounds)
        {
            // The running season's id is kept, so only the quest, count and rounds change.
            model.SetInfo(new() { SeasonId = model.Info!.SeasonId, Id = quest, Cnt = count, CompletedCnt = rounds });
            model.ResponseSeasonQuestInfo.Raise();
        }
    }
}
