namespace Tour;

/// <summary>The quests: as a newcomer finds them, with rewards due and one line done, and the lines about weapons.</summary>
sealed class QuestStop : LobbyStop
{
    protected override void Visit()
    {
        play.Tap("questButton");
        Look("new");

        foreach (var (index, quest) in ModelCenter.Player.QuestList.Index())
        {
            quest.DoValue = quest.stepList[0].QuestGoal * (index % 7 == 1 ? 3 : index % 4) / 3;
            quest.questInfo.CompletedStep = (byte)(index == 5 ? quest.stepList.Count : 0);
        }

        var list = Scenes.FindOne<QuestWindowController>()!;
        list.UpdateUI();
        Look("due");

        // Whoever signed in with a platform has its achievements as well.
        list.achievementButton.Active = true;
        list.scrollView.Amount = 1;
        Look("end");

        ModelCenter.Player.QuestList.ForEach(quest => quest.DoValue = quest.Category == eQuestCategory.UpgradeWeapon ? 1 : 0);
        list.UpdateUI();
        list.scrollView.ResetPosition();
        Look("weapons");
    }
}
