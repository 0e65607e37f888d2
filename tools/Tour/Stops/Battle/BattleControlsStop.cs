/*
 * Two stops that drive a staged battle through injected input, as a player would. Each starts its
 * battle, posts the battle's start, then repeats one pattern: inject input, play a moment so that
 * the game reacts, and shoot. Keys, fingers and open windows carry over from one picture to the
 * next, so each block first undoes what the last one left, and the blocks cannot be reordered
 * freely.
 */
using Brimzel.String.Notification;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Tour;

/// <summary>The battle's controls and maps: at rest, aiming by key and by finger, the pins, the emoticons and the menu.</summary>
sealed class BattleControlsStop : Stop
{
    /// <summary>
    /// The second finger is this plus one, so that both can be down at once.
    /// </summary>
    const int Finger = 1;

    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Map = CrowdedBattle.Temple, Match = eBattleMatchType.TeamBattleRoyal }.Start(
            Fighter(1, z: -2, weapon: 10330),
            Fighter(2, x: -12, z: -20, team: 1).Dress(2),
            Fighter(3, x: 3, z: 2, yaw: 220, weapon: 10550).Dress(3));
        stage.Play(0.1);
        NotificationCenter.Instance.PostNotification(GameMessage.BattleStart, true);
        var pad = DPad.Instance;
        battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, PlayItemData.Instance.GetLevelData(ePlayItemType.Cure, 1)!.Id);
        battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, PlayItemData.Instance.GetLevelData(ePlayItemType.Blackhole, 1)!.Id);
        battle.Me.SpecialSkill!.FillSpecialSkill();
        battle.Receive(new PinA { DoHeroIndex = 2, MapPosX = 30, MapPosZ = 20, PinType = (byte)ePinType.Position });
        Offer(eMapObjPrefab.Chest);
        stage.Play(0.1);
        Inject.Tap(Key.Space);
        stage.Play(1);
        stage.Shoot();

        Inject.Move(Ui.ToScreen(new Vector2(-220, 90)));
        // Held down through the picture, since the aim is what it shows.
        Inject.KeyDown(Key.Digit2);
        stage.Play(0.5);
        stage.Shoot("key aim");

        // Escape goes in while the key is still down; the other way round, the game would see the
        // key released in the middle of aiming.
        Inject.Tap(Key.Escape);
        Inject.KeyUp(Key.Digit2);
        Inject.Press(Ui.ToScreen(new Vector2(-Ui.Size.X / 3, -200)), Finger);
        Inject.Move(Ui.ToScreen(new Vector2((-Ui.Size.X / 3) + 50, -150)), Finger);
        stage.Play(0.1);
        // The first finger is still down here, so the picture shows both at work.
        Inject.Press(Ui.ToScreen(pad.specialSkillButton.TouchArea.Bounds.Center), Finger + 1);
        Inject.Move(Ui.ToScreen(pad.specialSkillButton.TouchArea.Bounds.Center + new Vector2(-60, 30)), Finger + 1);
        stage.Play(0.5);
        stage.Shoot("fingers");

        // Neither finger is lifted by a call of its own; focus is lost before the mouse and keys
        // take over.
        Inject.LoseFocus();
        stage.Play(0.1);
        Inject.Move(Ui.ToScreen(new Vector2(-200, 0)));
        Inject.KeyDown(Key.G);
        Inject.Tap(Key.T);
        stage.Play(0.3);
        stage.Shoot("quick pins");

        Inject.KeyUp(Key.G);
        Inject.Tap(Key.T);
        // Throws when no such widget is shown, which fails the stop before the last picture.
        stage.Click("mapButton");
        stage.Play(0.3);
        stage.Shoot("pin map");
    }
}

/// <summary>
/// A battle royal's minimap at its near zoom, with a hint and the supplies' clock, its menu with the guide, and the picture
/// at each quality.
/// </summary>
sealed class BattleMenuStop : Stop
{
    public override void Visit(Stage stage)
    {
        new StagedBattle { Map = CrowdedBattle.Temple }.Start(Fighter(1, x: 4, z: -40), Fighter(2, x: 7, z: -37).Dress(2));
        stage.Play(0.1);
        NotificationCenter.Instance.PostNotification(GameMessage.BattleStart, true);
        Offer(eMapObjPrefab.FinalStageGate);
        // Set 45 seconds ahead, well beyond the one second played before the picture.
        GameSceneUIController.Instance.ShowSpecialRelicTimer(GameConfig.NowTime.AddSeconds(45));
        Inject.Tap(Key.M);
        stage.Play(1);
        stage.Shoot("near map");

        stage.Play(3);
        Inject.Tap(Key.Escape);
        stage.Play(0.5);
        stage.Shoot();

        stage.Click("guideTab");
        stage.Play(0.5);
        stage.Shoot("guide");
        stage.Click("controls");
        stage.Play(0.5);
        // Switched on by hand for the "keys" picture, and off again below so that the later
        // pictures do not show it.
        GameSceneUIController.Instance.battleWindow.myHeroActionDetect.root.Active = true;
        stage.Play(0.5);
        stage.Shoot("keys");

        GameSceneUIController.Instance.battleWindow.myHeroActionDetect.root.Active = false;
        Inject.Tap(Key.Escape);
        stage.Play(0.5);
        // No time is played between these pictures and drawing does not move the clock, so the
        // same moment is seen at each quality.
        foreach (var quality in Enum.GetValues<PictureQuality>())
        {
            WorldRenderer.Quality = quality;
            stage.Shoot($"quality {quality}");
        }
    }
}
