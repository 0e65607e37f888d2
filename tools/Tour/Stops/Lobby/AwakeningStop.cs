/*
 * Visits the awakening page twice, first with the starting account and then with one rich enough
 * to awaken again and again. The second visit presses on until the weapon is Great or the result
 * popup closes, and then changes an ability. Look takes the settled views, while the local Film
 * and the bare shots catch animations on the way.
 */
using Brimzel.UI.AwakeningUI;
using Tolvan;

namespace Tour;

/// <summary>The awakening page, and a try at an awakening as a film strip: a failure, a success and a great success.</summary>
sealed class AwakeningStop : LobbyStop
{
    const int Wayfarer = 10820;

    static readonly eGoodsType[] Modules =
    [
        eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleLegend, eGoodsType.AbilityChangeModule,
    ];

    protected override double Pause => 2;

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoAwakeningWindow(Wayfarer);
        Look("newcomer");
        var page = Scenes.FindOne<AwakeningWindow>()!;
        play.Tap(page.cardListController.equipmentTypeTabController.TabList[1].Node);
        Look("nothing");

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        play.EnterLobbyAs(player =>
        {
            // Every available item is credited, not just Wayfarer, so that the page has a full
            // list and plenty to spend.
            foreach (var item in player.Tables.Equipment.Rows.Where(item => item.Available == 1))
                player.Credit(eGoodsType.Equip, item.Id, 300);
            foreach (var module in Modules)
                player.Credit(module, 0, 200);
            player.Credit(eGoodsType.Gold, 0, 50_000);
        });
        LobbySceneUIController.Instance.GoAwakeningWindow(Wayfarer);
        Look("rich");

        // Looked up again, because the lobby has been entered anew and the window found earlier
        // may no longer be the one on screen.
        page = Scenes.FindOne<AwakeningWindow>()!;
        play.Tap(page.awakeningController.cost.awakeningButton.usable.Node);
        // The shot after 0.7 seconds catches the popup while it comes up; the Look that follows
        // shows it at rest.
        play.Seconds(0.7);
        stage.Shoot("asked");
        Look("asked-late");
        page.awakeningPopup.OnPressAwakeningPercentTrigger(true);
        Look("chances");
        page.awakeningPopup.OnPressAwakeningPercentTrigger(false);

        var result = page.awakeningResultPopup;
        play.Tap(page.awakeningPopup.cost.awakeningButton.usable.Node);
        // The numbers are waits between shots, not times from the start: the first four shots fall
        // at 0.3, 1.2, 2.4 and 3.6 seconds.
        Film("first", 0.3, 0.9, 1.2, 1.2, 1.1, 0.4, 0.1, 0.15, 0.3, 0.6, 1.5, 2);
        // The outcome of a try is not set here, so the number of rounds can differ from run to
        // run. The check on IsShown ends the loop if the popup goes away before Great is reached.
        while (result.IsShown && ModelCenter.Inventory.GetEquipmentModel(Wayfarer)!.Awakening != eEquipmentAwakening.Great)
        {
            // The popup offers one of two buttons depending on how far the weapon has come, so the
            // active one is pressed.
            var button = result.cost.awakeningButton.Node.Active ? result.cost.awakeningButton : result.cost.greatAwakeningButton;
            play.Tap(button.usable.Node);
            Film($"again-{ModelCenter.Inventory.GetEquipmentModel(Wayfarer)!.Awakening}", 0.2, 0.5, 0.35, 0.15, 0.4, 1, 3);
        }

        LobbySceneUIController.Instance.BackPress();
        Look("asked-complete");
        LobbySceneUIController.Instance.BackPress();
        Look("complete");
        play.Tap("changeAbilityButton");
        Look("ability");
        play.Tap(page.abilityDetailPopup.goldButton.Node);
        play.Seconds(0.7);
        stage.Shoot("ability-changing");
        Look("ability-changed");

        void Film(string scene, params double[] pauses)
        {
            foreach (var (index, pause) in pauses.Index())
            {
                play.Seconds(pause);
                stage.Shoot($"{scene}-{index}");
            }
        }
    }
}
