/*
 * Puts the parts of the tutorial layer over the lobby one after another and photographs each. Some
 * are shown through the TutorialManager's own methods, others are spawned directly under one of
 * its two cameras. The steps share that manager's state, so Visit resets it with InitUI after the
 * speech and again after the mission.
 */
using static GameTextManager;
using static GameTextTag;
using static TutorialManager;

namespace Tour;

/// <summary>What tutorials put over a screen: Pip's speech, cards that point at the corners, the questions, and a mission.</summary>
sealed class TutorialLayerStop : LobbyStop
{
    protected override double Pause => 2.5;

    static TutorialManager Manager => TutorialManager.Instance;

    protected override void Visit()
    {
        Manager.Run(Manager.ShowSpeechBubble(
            eSpeechBubbleType.typeA, GetText(t_drone_name), isPause: false, [GetText(tutorial_shop_1)]));
        Look("speech");
        // Stopped before the reset, since a speech routine still running could go on changing the
        // layer after InitUI.
        Manager.StopRoutines();
        Manager.InitUI();

        LookAtPointers();
        Manager.exitPopup.Active = true;
        Look("question");
        Manager.exitPopup.Active = false;

        LookAtMission();
        Manager.InitUI();
        LookAtSpareParts();
    }

    void LookAtPointers()
    {
        // The steps below are spawned under this node, so it has to be active for them to show.
        Manager.tutorialCamera.Node.Active = true;
        var step = Node.Spawn<TutorialStep>(Manager.tutorialCamera.Node);
        var card = step.Node.Get<PointerCard>()!;
        card.text = "Open the shop: a free pack is waiting for you there.";
        (string View, string? Target)[] places =
            [("shop", "shopButton"), ("battle", "battleButton"), ("corner", "menuButton"), ("middle", null)];
        foreach (var (view, target) in places)
        {
            // A null target is a case of its own, the card that points at nothing. A button that
            // is not found ends up the same way.
            card.Target = target is null ? null : Scenes.Find(target)?.Get<Widget>();
            Manager.Run(step.Show(isEnableBlockTouch: true), nameof(step));
            Look(view);
            step.Close();
        }
    }

    void LookAtMission()
    {
        Manager.ShowMissionBubble(
            eMissionBubbleType.typeA, GetText(t_attack_mission), "2 / 4", [GetText(t_attack_mission_desc)]);
        var steps = new Node("steps", Manager.tutorialNPCCamera.Node).Add<Widget>();
        // Matches the "2 / 4" of the bubble: 1 and 2 are done, 3 is current, and 4 stays as
        // spawned. They stand 56 apart, from 56 to 224.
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
        // Completion runs as a routine, so the picture is taken at a fixed 1.2 seconds into it
        // instead of after the usual pause.
        Manager.Run(Manager.CompleteMissionBubble(eMissionBubbleType.typeA));
        play.Seconds(1.2);
        stage.Shoot("mission-done");
    }

    /// <summary>What no tutorial shows at present.</summary>
    void LookAtSpareParts()
    {
        Manager.tutorialNPCCamera.Node.Active = true;
        var line = Node.Spawn<SpeechBubbleTypeB>(Manager.tutorialNPCCamera.Node);
        Manager.Run(line.Speak("Pip", GetText(t_shop_done_1)));
        var mission = Node.Spawn<MissionBubbleTypeB>(Manager.tutorialNPCCamera.Node);
        mission.SetMessage(GetText(t_duel_mission), GetText(t_duel_mission_desc));
        // Switched on by hand, because this bubble is spawned directly and not opened through
        // ShowMissionBubble.
        mission.contents!.Active = mission.Node.Find("openEffect")!.Active = true;
        var image = Node.Spawn<TutorialImage>(Manager.tutorialNPCCamera.Node);
        image.Node.Position = new(380, 0, 0);
        Manager.Run(image.Show("Home_Icon_Guide", null));
        Look("spare");
    }
}
