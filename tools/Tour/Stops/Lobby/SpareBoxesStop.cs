/*
 * Opens boxes without buying them: Open makes up the rewards and gives them straight to the
 * dialog. The seasonal boxes are one small box under four looks, while the weapon pack is led
 * through its opening by clicks and keys, with pauses that catch it mid-movement.
 */
using Tolvan;

namespace Tour;

/// <summary>Boxes that are seldom seen: those of the seasons, and one that holds a little of everything.</summary>
sealed class SpareBoxesStop : LobbyStop
{
    const int SmallBox = 3;
    const int WeaponPack = 12;

    protected override void Visit()
    {
        var box = RirerData.Instance.GetData(SmallBox)!;
        foreach (var season in (string[])["Winter", "Spring", "May", "Halloween"])
        {
            // Open passes only the box's id, so the name must be in the row beforehand, for
            // example Rirerbox_Winter.
            box.ResourceName = $"Rirerbox_{season}";
            Open(SmallBox, eGoodsType.FreeGold);
            play.Seconds(3);
            stage.Shoot(season);
            play.AnswerDialogs();
        }

        Open(WeaponPack, eGoodsType.FreeCash, eGoodsType.Energy1, eGoodsType.Energy2, eGoodsType.DroneBattery, eGoodsType.Boost, eGoodsType.Drone);
        play.Seconds(2);
        stage.Shoot("marked");
        Scenes.FindOne<RirerBoxModule>()!.OnClick();
        play.Seconds(0.1);
        stage.Shoot("shakes");
        play.Seconds(1);
        Turn();
        stage.Shoot("turned");
        Inject.Tap(Key.Space);
        // The wait falls between two presses of the space bar, to catch the box before the second
        // one moves it on.
        play.Seconds(0.94);
        stage.Shoot("strains");
        Inject.Tap(Key.Space);
        play.Seconds(4);
        stage.Shoot("other-goods");
        play.AnswerDialogs();
    }

    static void Turn()
    {
        var box = Scenes.FindOne<RirerBoxModule>()!;
        box.turntable.Angles = new Vector3(0, 60, 0);
    }

    /// <summary>
    /// Each type becomes one reward of five with id 1, so six types give six rewards.
    /// </summary>
    static void Open(int box, params eGoodsType[] goods) => DialogManager.Instance.OpenRirerBox(
        new RirerTakeInfo { RirerId = box, Rewards = [.. goods.Select(type => new RirerRewardInfo { Type = type, Id = 1, Cnt = 5 })] },
        eRirerOpenType.None);
}
