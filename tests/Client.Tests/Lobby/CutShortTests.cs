using Tolvan;

namespace Client.Tests;

/// <summary>Every show of a reward may end at any moment, because its screen is closed or its page is left.</summary>
public sealed class CutShortTests : LobbyTest
{
    const double BetweenCuts = 0.35;

    static int FirstSeasonQuest =>
        SeasonQuestData.Instance.GetAllData(ModelCenter.SeasonQuest.QuestScheduleData!.SeasonQuestSet)[0].Id;

    [Theory]
    [InlineData(LobbyTarget.MonthlyCheckEvent, "checkButton", 2.5)]
    [InlineData(LobbyTarget.FreeReward, "receiveButton", 6.5)]
    [InlineData(LobbyTarget.Challenge, "receiveButton", 3)]
    [InlineData(LobbyTarget.SeasonQuest, "receiveButton_enable", 3)]
    [InlineData(LobbyTarget.BattleStarEvent, null, 5)]
    public void AShowThatIsCutShortHoldsNothingAndTheScreenWorksAfterwards(LobbyTarget screen, string? button, double seconds)
    {
        Play.EnterLobby();
        for (var cut = 0.0; cut < seconds; cut += BetweenCuts)
        {
            Stage();
            if (screen == LobbyTarget.SeasonQuest)
                Lobby.Go(screen);
            else
                Lobby.Open(screen);

            Play.Until(() => Lobby.Links.Find<Window>(screen) is { IsShown: true });
            if (button != null)
                Play.Tap(button);

            // A goods popup on the way is answered as soon as it is there, so that what follows it is cut as well.
            for (var played = 0.0; played < cut; played += 0.05)
            {
                Play.Seconds(0.05);
                if (Hand.Sees("OkayButton") && !DialogManager.IsShowIndicator)
                    Play.Tap("OkayButton");
            }

            if (screen == LobbyTarget.SeasonQuest)
                Lobby.GoHomewWindow();
            else
                Lobby.Links.Find<PopupWindow>(screen)!.CloseAtOnce();

            // What was asked before still comes: a video that was watched is paid.
            Play.AnswerPopups();
            Play.Seconds(0.2);
            Play.AnswerPopups();
            Assert.True(
                Lobby.CurrentPage == LobbyTarget.Home && !Playthrough.IsPopupOpen && !DialogManager.IsShowIndicator,
                $"After {cut:0.00} s");
        }
    }

    /// <summary>Makes everything due again, as a new day and a few battles would.</summary>
    void Stage()
    {
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            var account = player.Account;
            account.MonthlyCheck.RecvDate = default;
            account.Boxes.FreeOpenedCycle = 0;
            account.Challenges.ForEach(challenge => (challenge.Cnt, challenge.State) = (999, eChallengeState.Open));
            (account.SeasonQuest.Id, account.SeasonQuest.Cnt) = (FirstSeasonQuest, 999);
            account.Pass.WinPoint += 60;
        });
        ModelCenter.CheckIn.RequestMonthlyCheckEventInfo(null);
        Player.rirerState.FreeOpenedCycle = 0;
        WebManager.Instance.RequestChallengeList(null);
        ModelCenter.SeasonQuest.RequestSeasonQuestInfo(null);
        WebManager.Instance.RequestBattleStarEventInfo(null);
        Play.Until(() => !DialogManager.IsShowIndicator);
    }
}
