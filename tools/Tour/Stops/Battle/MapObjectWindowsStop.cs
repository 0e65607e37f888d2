/*
 * Walks one hero from object to object, opens the window of each through the function button and
 * shoots it. Each window but the last is closed again before the next object is approached.
 */
using Brimzel.Map;
using TolvanBattle;

namespace Tour;

/// <summary>The windows of a chest, a jar, a credit shop and both warps.</summary>
sealed class MapObjectWindowsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var yard = new ObjectYard(credit: 70, drone: ObjectYard.FirstDrone);
        var screen = GameSceneUIController.Instance;
        // Presses the button, waits 0.8 seconds, delivers the server's answer if the window needs
        // one, and shoots 0.6 seconds later. The jar and the warps pass no answer.
        void Use(string view, Protocol? answer = null)
        {
            GameSceneManager.Instance.FireFunctionButton();
            stage.Play(0.8);
            if (answer != null)
                yard.Battle.Receive(answer);

            stage.Play(0.6);
            stage.Shoot(view);
        }

        void Leave(MapObjectWindow window)
        {
            window.Close();
            stage.Play(1.5);
        }

        stage.Play(4);
        yard.StandAt<Chest>();
        Use("chest", ObjectYard.ChestOf(201, 403, 701));
        // Both item slots are filled first, so that picking the chest's third product has to ask
        // which slot to give up.
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, 202);
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, 801);
        screen.chestItemSelect.RefreshChestUI();
        screen.chestItemSelect.OnClickItem(screen.chestItemSelect.productItems[2]);
        stage.Play(0.3);
        stage.Shoot("slot-choice");
        Leave(screen.chestItemSelect);

        yard.LeaveJar();
        yard.StandAt<JarOfSouls>();
        Use("jar");
        Leave(screen.jarOfSoulsSelect);

        yard.StandAt<CreditShop>(2);
        Use("shop", new CreditShopItemListA { CreditShopIndex = 1, ShopProductIds = [2, 5, 0, 30, 8, 7] });
        Leave(screen.creditShopItemSelect);

        yard.StandAt<WarpStartZone>(0);
        Use("warp");
        Leave(screen.warpZoneSelect);

        yard.StandAt<WarpSelectStartZone>(0);
        Use("free-warp");
    }
}
