/*
 * Sets up a playthrough of its own at a fixed time and then visits the weekend's announcement,
 * boosts, page and popups in turn. Each popup is closed before the next is opened, since they all
 * lie over the same page. The battle part is only switched on for its picture, and no battle
 * starts.
 */
namespace Tour;

/// <summary>The weekend's boosts, its page with challenges and offers, and what is kept ready for battles of its own.</summary>
sealed class WeekendStop : Stop
{
    /// <summary>
    /// A fixed time in UTC keeps the weekend running on whatever day the tour is made.
    /// </summary>
    static readonly DateTimeOffset Saturday = new(2026, 3, 7, 10, 0, 0, TimeSpan.Zero);

    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough(Saturday)).EnterLobbyAs(player =>
        {
            (player.Account.Weekend.BattleCnt, player.Account.Weekend.Top3Cnt, player.Account.Weekend.Top3CntRewarded) = (4, 1, 1);
            player.Info.SelDroneId = GameConfig.DRONEID_BASIC;
        });
        // Forgets which boosts were announced, so that StartProcess can announce them afresh.
        ModelCenter.Etc.PeriodBoostNotiryHistory.Clear();
        LobbySceneUIController.Instance.homeWindow.StartProcess();
        stage.Look("announced", 1);
        LobbySceneUIController.Instance.OpenUserBuffPopup();
        stage.Look("boosts", 6.5);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);
        LobbySceneUIController.Instance.GoWBZWindow();
        stage.Look("page", 2.5);

        var page = Scenes.FindOne<WBZWindow>()!;
        play.Tap("challengeButton");
        stage.Look("challenges", 1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);
        play.Tap("informationButton");
        stage.Look("help", 1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);

        play.Tap(Scenes.FindAll<WBZProductElement>()[0].Node);
        stage.Look("offer", 1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);
        // The offer comes from the page's own weekend data, so it fits the weekend shown.
        var offer = page.WeekendBrimzelData.PopupOffer3ProductIndex;
        page.OpenSpecialSellPopup(SpecialSellPopup.ePopupType.Recommend, offer, eSpecialSellBoostType.BoostMaxReward);
        stage.Look("recommended", 1);
        page.specialSellPopup.Close();

        // The controller sits under a parent that is switched on by hand here.
        page.selectBettingController.Node.Parent!.Active = true;
        stage.Look("battle", 1.5);
    }
}
