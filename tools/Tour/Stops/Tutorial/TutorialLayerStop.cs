using static TutorialManager;

namespace Tour;

/// <summary>What tutorials put over a screen: Pip's speech, cards that point at the corners, the questions, and a mission.</summary>
sealed class TutorialLayerStop : LobbyStop
{
    protected override double Pause => 2.5;

    protected override void Visit()
    {
        var manager = TutorialManager.Instance;

        manager.Run(manager.ShowSpeechBubble(
            eSpeechBubbleType.typeA, GameTextManager.GetText(GameTextTag.t_drone_name), isPause: false,
            [GameTextManager.GetText(GameTextTag.tutorial_shop_1)]));
        Look("speech");
        manager.StopRoutines();
        manager.InitUI();

        manager.tutorialCamera.Node.Active = true;
        var step = Node.Spawn<TutorialStep>(manager.tutorialCamera.Node);
        var card = step.Node.Get<PointerCard>()!;
        card.text = "Open the shop: a free pack is waiting for you there.";
        (string View, string? Target)[] places =
            [("shop", "shopButton"), ("battle", "battleButton"), ("corner", "menuButton"), ("middle", null)];
        foreach (var (view, target) in places)
        {
            card.Target = target is null ? null : Scenes.Find(target)?.Get<Widget>();
            manager.Run(step.Show(isEnableBlockTouch: true), nameof(step));
            Look(view);
            step.Close();
        }

        manager.exitPopup.Active = true;
        Look("question");
        manager.exitPopup.Active = false;

        manager.ShowMissionBubble(
            eMissionBubbleType.typeA,
            GameTextManager.GetText(GameTextTag.t_attack_mission), "2 / 4",
            [GameTextManager.GetText(GameTextTag.t_attack_mission_desc)]);
        var steps = new Node("steps", manager.tutorialNPCCamera.Node).Add<Widget>();
        for (var number = 1; number <= 4; number++)
        {
            var progress = Node.Spawn<OpeningMissionProgress>(steps.Node);
            progress.Node.Position = new(56 * number, 0, 0);
            progress.SetNumber($"{number}");
            if (number < 3)
                progress.SetDone(isEffect: false);
            else if (number == 3)
                progress.SetCurrent();
        }

        Look("mission");
        manager.Run(manager.CompleteMissionBubble(eMissionBubbleType.typeA));
        play.Seconds(1.2);
        stage.Shoot("mission-done");

        manager.InitUI();
        manager.tutorialNPCCamera.Node.Active = true;
        var line = Node.Spawn<SpeechBubbleTypeB>(manager.tutorialNPCCamera.Node);
        manager.Run(line.Speak("Pip", GameTextManager.GetText(GameTextTag.t_shop_done_1)));
        var mission = Node.Spawn<MissionBubbleTypeB>(manager.tutorialNPCCamera.Node);
        mission.SetMessage(GameTextManager.GetText(GameTextTag.t_duel_mission), GameTextManager.GetText(GameTextTag.t_duel_mission_desc));
        mission.contents!.Active = mission.Node.Find("openEffect")!.Active = true;
        var image = Node.Spawn<TutorialImage>(manager.tutorialNPCCamera.Node);
        image.Node.Position = new(380, 0, 0);
        manager.Run(image.Show("Home_Icon_Guide", null));
        Look("spare");
    }
}
