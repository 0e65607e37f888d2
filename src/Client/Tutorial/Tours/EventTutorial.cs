using static GameTextTag;

namespace Client;

/// <summary>A short tour of the lobby: Pip speaks, and cards point at one control after the other.</summary>
/// <remarks>
/// One that cannot go on, since a page does not open, ends without a report. It comes again with the next visit to the lobby.
/// </remarks>
public abstract class EventTutorial : TutorialModule
{
    /// <summary>The cards, in the order in which they are shown.</summary>
    public TutorialStep[] tutorialStep = [];

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    protected bool IsStuck { get; set; }

    /// <summary>What is counted when the tour is done.</summary>
    protected virtual string? Counter => null;

    public sealed override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        yield return Wait.For(base.Process(id, onFinished));
        yield return Wait.For(Guide());
        if (IsStuck)
        {
            onFinished(false);
            yield break;
        }

        Manager.EventTutorialComplete(id, isReported =>
        {
            if (isReported && Counter != null)
                WebManager.Instance.RequestKeyCount(Counter);

            onFinished(isReported);
        });
    }

    /// <summary>Leads through the tour, and returns early when it is stuck.</summary>
    protected abstract IEnumerator<Wait> Guide();

    protected override void OnCreate()
    {
        foreach (var card in tutorialStep)
            card.Node.Active = false;
    }

    /// <summary>Points at a control until the player has answered. The control itself is not pressed.</summary>
    protected Wait Step(int index, Component? target)
    {
        tutorialStep[index].Node.Get<PointerCard>()!.Target = target as Widget ?? target?.Node.Get<Widget>();
        return Wait.For(tutorialStep[index].Show());
    }

    protected static IEnumerator<Wait> Pause(float alpha, float seconds)
    {
        Block(alpha);
        yield return Wait.Seconds(seconds);
        Unblock();
    }

    /// <summary>Goes to a page and waits for it.</summary>
    protected IEnumerator<Wait> Switch(Action<Action<bool>> go)
    {
        bool? isOpen = null;
        go(result => isOpen = result);
        yield return Wait.Until(() => isOpen != null);
        IsStuck = isOpen != true;
    }
}

/// <summary>The first visit to the drones.</summary>
public sealed class EventTutorial_Drone : EventTutorial
{
    protected override string Counter => "adjust_19";

    protected override IEnumerator<Wait> Guide()
    {
        yield return Wait.For(Pause(Faint, 1));
        yield return Say(tutorial_drone_3, tutorial_drone_4, tutorial_drone_5, tutorial_drone_6);
        yield return Step(0, (Lobby.CurrentFrameWindow as DroneWindow)?.droneWindowController.scrollView);
        yield return Say(tutorial_drone_8);
    }
}

/// <summary>From the home page to the equipment, of which it explains every part.</summary>
public sealed class EventTutorial_Character : EventTutorial
{
    protected override string Counter => "adjust_20";

    protected override IEnumerator<Wait> Guide()
    {
        yield return Wait.For(Pause(Faint, 1));
        Manager.tutorialNPCCamera.Node.Active = true;
        yield return Step(0, Lobby.homeWindow.equipmentButton);
        yield return Wait.For(Switch(Lobby.GoEquipmentWindow));
        if (IsStuck || Lobby.CurrentFrameWindow is not EquipmentWindow page)
            yield break;

        var list = page.equipmentListController;
        yield return Say(tutorial_character_1);
        yield return Step(1, page.worn);
        yield return Say(tutorial_character_3);
        yield return Step(2, list.Centred);
        yield return Say(tutorial_character_5);
        yield return Step(3, list.upgradeButton);
        yield return Say(tutorial_character_7);
        yield return Step(4, page.goDroneWindowbutton);
        yield return Say(tutorial_character_9);
    }
}

/// <summary>Shows where the opening missions are, as soon as the player can play them.</summary>
public sealed class EventTutorial_OpeningMission : EventTutorial
{
    /// <summary>Flashes where the button will appear.</summary>
    public Node flash = null!;

    protected override IEnumerator<Wait> Guide()
    {
        var button = Lobby.homeWindow.openingMissionButton;
        Block(Unseen);
        button.Wanted = true;
        flash.WorldPosition = button.Node.Get<Widget>()!.Bounds.Center.AsVector3();
        button.Wanted = false;
        flash.Active = true;
        SoundManager.Instance.Play(eSound.Icon_appear);
        yield return Wait.Seconds(0.9f);

        button.Wanted = true;
        yield return Wait.Seconds(1);

        flash.Active = false;
        Unblock();
        yield return Say(tutorial_opening_1, tutorial_opening_2);
        yield return Step(0, button);
        yield return Wait.For(Switch(Lobby.GoOpeningMissionWindow));
        if (IsStuck)
            yield break;

        yield return Wait.For(Pause(Faint, 1));
        yield return Say(tutorial_opening_3);
        yield return Step(1, (Lobby.CurrentFrameWindow as OpeningMissionWindow)?.FirstOpen);
        yield return Say(tutorial_opening_5);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        flash.Active = false;
    }
}

/// <summary>From the home page into a battle. Nothing in the game starts it.</summary>
public sealed class EventTutorial_Battle : EventTutorial
{
    protected override IEnumerator<Wait> Guide()
    {
        yield return Wait.For(Pause(Faint, 1));
        yield return Say(tutorial_lobby_3);
        yield return Step(0, Lobby.homeWindow.battleButton);
        Block(Faint);
        yield return Wait.For(Switch(Lobby.GoBattleRoomWindow));
        if (IsStuck || Lobby.CurrentFrameWindow is not BattleRoomWindow page)
            yield break;

        yield return Wait.Seconds(2);
        Unblock();
        yield return Step(1, page.normalModeElement.playButton);

        var isFirst = !ModelCenter.Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple);
        var mode = isFirst ? GameConfig.BattleModeId_Tutorial_AncientTemple : GameConfig.BattleModeId_BeginnerBattleRoyal;
        BattleMatchManager.Instance.MatchEnterConnect(mode, 0, eBettingType.None, eMatchMode.None);
    }
}

/// <summary>From the home page to the rewards of the player's levels. Nothing in the game starts it.</summary>
public sealed class EventTutorial_Profile : EventTutorial
{
    protected override IEnumerator<Wait> Guide()
    {
        yield return Say(tutorial_userlevel_1);
        yield return Step(0, Lobby.homeWindow.profileButton);
        Block(Faint);
        yield return Wait.For(Switch(Lobby.GoProfileWindow));
        IsStuck = false;
        yield return Wait.Seconds(1.5f);
        yield return SayDim(tutorial_userlevel_2, tutorial_userlevel_3);
        Unblock();
    }
}
