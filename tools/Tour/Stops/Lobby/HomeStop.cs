/*
 * Pictures the home page in growing states: plain, boosted, in winter, with all its buttons, and
 * during its animations. Everything happens on one lobby, so each popup or ornament is put away
 * before the next view.
 */
namespace Tour;

/// <summary>
/// The home page of a new player: as it is, with its boosts, in winter and with its menu, and with every button that it can have.
/// </summary>
sealed class HomeStop : LobbyStop
{
    protected override void Visit()
    {
        var lobby = LobbySceneUIController.Instance;
        Look("page");

        play.Tap("userBuffButton");
        Look("boosts");
        lobby.BackPress();

        foreach (var boost in (byte[])[1, 4, 7])
            ModelCenter.Player.AddBoost(boost, count: 1);

        play.Tap("userBuffButton");
        Look("boosts-running");
        lobby.BackPress();

        lobby.christmasObject.SetActiveObejct(true);
        play.Seconds(1);
        Look("winter");
        lobby.christmasObject.SetActiveObejct(false);

        play.Tap("menuButton");
        Look("menu");

        play.Tap("homeButton");
        FullHomePage.Show(play);
        Look("all");

        play.Tap("menuButton");
        Look("all-menu");

        Scenes.FindOne<BannerScroll>()!.MoveToPage(1);
        Look("event-banner");

        play.Tap("homeButton");
        // Starts the change from 3 to 4 by call, pictured soon after its start and again two
        // seconds later.
        lobby.homeWindow.leagueUpdateAnimation.Play(3, 4);
        play.Seconds(0.15);
        Look("promotion-begins");

        play.Seconds(2);
        Look("promotion");

        lobby.homeWindow.leagueUpdateAnimation.Close();
        // Poses as a return from battle. The flags must be set before StartProcess, and the gold
        // is added without updating the display, so the page still has the old amount when the
        // process begins.
        ModelCenter.Battle.isLobbyEffectBattleReward = true;
        ModelCenter.Battle.PreBattleData!.didHomeUpdateUI = false;
        ModelCenter.Inventory.AddGold(400, 0, isUpdateUI: false);
        lobby.homeWindow.StartProcess();
        play.Seconds(0.3);
        Look("rewards");

        lobby.commonWindow.myUserInfo.SetLevelExp(2, 20, isPlayFx: true);
        play.Seconds(0.6);
        Look("level-up");
    }
}
