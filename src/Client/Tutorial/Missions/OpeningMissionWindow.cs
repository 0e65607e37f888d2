/*
 * Shows a card for each mission row, a strip of finished steps, and the box that is paid for the
 * whole group. Redraw binds the cards and the strip to the player's record; ProcessUI then centres
 * the last mission and, if a win is waiting in missionModeInfos_temp, moves it into the record and
 * plays the celebration. A click on a card leads through a question to the launch of its mission.
 * A click on the box sends a request, opens the box and hands the closing speech to
 * TutorialManager.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>The opening missions: a card for each, how many are done, and the box for them all.</summary>
public sealed class OpeningMissionWindow : LobbyPage
{
    const byte OpeningGroup = 1;
    const float ClearSeconds = 1;

    public Grid openingMissionElementsParent = null!;
    public SnapList uiCenter = null!;
    public Node progressGrid = null!;
    public Sprite rewardSprite = null!;
    public Node finalRewardBack_disable = null!;
    public Node finalRewardBack_enable = null!;
    public Button leftButton = null!;
    public Button rightButton = null!;
    public Node? fx_OpeningMission_Success_Aura;

    OpeningMissionProgress[] _openingMissionProgress = [];
    List<OpeningMissionElement> _openingMissionElementList = [];
    MissionModeFinishGroup? _finishGroup;
    Rirer? _rirer;

    static PlayerModel Player => ModelCenter.Player;

    static int ClearedCount => Player.MissionModeInfos.Count;

    static bool HasTakenBox => Player.MissionModeFinishGroups.Exists(group => group.FinishGroup == OpeningGroup);

    /// <summary>The first card of a mission that is still to be done.</summary>
    public OpeningMissionElement? FirstOpen => _openingMissionElementList.Find(card => !card.complete.Active);

    /// <summary>
    /// Is -1 when no card is centred, a case that OnCenter has to allow for.
    /// </summary>
    int CurrentIndex => _openingMissionElementList.FindIndex(card => card.Node == uiCenter.Current);

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        yield return Wait.For(base.WayOut(next));
        yield return Wait.For(ReturnCamera(FadeSeconds));
    }

    /// <summary>The player may not have been loaded with his missions yet.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // With the record at hand the page opens at once. Otherwise it waits for the server, and
        // an answer without PlayerInfo counts as a failure to open.
        if (Player.HasRecord)
            onFinished?.Invoke(true);
        else
            this.Send(
                new PlayerInfoReq(), answer => onFinished?.Invoke(answer.PlayerInfo != null), onFailed: () => onFinished?.Invoke(false));
    }

    public override void StartProcess()
    {
        base.StartProcess();
        Run(ProcessUI());
    }

    public void UpdateProgress(bool isEffect)
    {
        // With two missions done and isEffect set, steps 1 and 2 show as done, only step 2
        // celebrates, and step 3 is the current one.
        _openingMissionProgress.Show(ClearedCount, isEffect);
        // The look of the box depends on the number of steps in the layout, whereas
        // OnClickRewardBox goes by the group's MissionCount. A change to the number of missions
        // has to keep both in step.
        var isComplete = ClearedCount == _openingMissionProgress.Length;
        finalRewardBack_enable.Active = isComplete;
        finalRewardBack_disable.Active = !isComplete;
        if (isComplete)
            fx_OpeningMission_Success_Aura?.Restart();
        else
            fx_OpeningMission_Success_Aura?.Active = false;
    }

    public void OnClickLeft() => uiCenter.Step(-1);

    public void OnClickRight() => uiCenter.Step(1);

    public void OnCenter()
    {
        leftButton.Node.Active = CurrentIndex > 0;
        // With five cards the arrow goes away at index 4. At -1, with nothing centred, it stays
        // while the left one is hidden.
        rightButton.Node.Active = CurrentIndex <= 0 || CurrentIndex < _openingMissionElementList.Count - 1;
    }

    /// <summary>Asks whether to play that mission.</summary>
    public void OnClickMission(OpeningMissionElement card)
    {
        if (card.complete.Active)
            return;

        uiCenter.CenterOn(card.Node);
        // Read before the question is asked, so a yes starts the mission that was asked about even
        // if the card is bound to another row meanwhile.
        var mission = card.missionMode;
        var weapon = GameTextManager.GetText(EquipmentData.Instance.GetData(mission.ConditionValue1)?.NameKey ?? nameof(None));
        // The texts are nested: the weapon's name goes into the aim, and the aim into the
        // question.
        var aim = GameTextManager.GetText(mission.ExplanationKey, weapon);
        var question = GameTextManager.GetText(opening_mission_enter, aim, GameTextManager.GetText(mission.NameKey));
        Popups.Confirm(question, title: opening_mission, onYes: () =>
        {
            // Checked on the answer and not on the click, since the player's room may change while
            // the question is open.
            if (ModelCenter.Battle.RequireNoRoom())
                MissionLaunch.Start(mission);
        });
    }

    public void OnClickRewardBox()
    {
        if (_finishGroup != null && !HasTakenBox && ClearedCount == _finishGroup.MissionCount)
            RequestRewardOpen();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _openingMissionProgress = ProgressStrip.Below(progressGrid);
        _finishGroup = MissionModeFinishGroupData.Instance.GetData(OpeningGroup);
        // If no reward or box row is found, _rirer stays null: Redraw then leaves the box's sprite
        // alone, and the opened box gets the id 0.
        _rirer = RewardData.Instance.GetData(_finishGroup?.RewardId ?? 0) is { } reward
            ? RirerData.Instance.GetData(reward.ReferenceIndex)
            : null;
    }

    protected override void Frame()
    {
        var step = (Input.IsDown(Key.Right) ? 1 : 0) - (Input.IsDown(Key.Left) ? 1 : 0);
        // Both keys together cancel out to 0. The keys count only if the topmost touchable at the
        // list's centre belongs to this page, so something lying over it keeps the cards from
        // moving underneath.
        if (step != 0 && Ui.TouchableAt(uiCenter.Node.Get<Widget>()!.Bounds.Center)?.Node.IsAtOrBelow(Node) == true)
            uiCenter.Step(step);
    }

    protected override void Redraw()
    {
        _openingMissionElementList = Lists.Bind(
            openingMissionElementsParent, MissionModeData.Instance.Rows,
            (OpeningMissionElement card, MissionMode mission) => card.SetData(mission));
        // No step celebrates here, because a redraw can happen without a new win.
        UpdateProgress(isEffect: false);
        if (_rirer != null)
            rewardSprite.SpriteName = _rirer.SpriteResourceName;
    }

    /// <summary>Stands at the mission that was played last, and celebrates it if it was won.</summary>
    IEnumerator<Wait> ProcessUI()
    {
        // Touches stay blocked until the routine ends, also when it leaves early for want of a
        // win.
        using var hold = DialogManager.BlockTouches(this);
        yield return Wait.Frame;

        // Before any mission has been chosen, the card with id 1 is centred.
        if (CardOf(Player.currentMissionMode?.Id ?? 1) is { } last)
            uiCenter.JumpTo(last.Node);

        OnCenter();
        if (Player.missionModeInfos_temp is not { } won)
            yield break;

        // UpdateProgress may have started the aura already. It is put out so that it comes with
        // the strip's celebration below.
        fx_OpeningMission_Success_Aura?.Active = false;
        // Cleared before the waits, so the same win is not celebrated again on the next visit.
        Player.missionModeInfos_temp = null;
        // ClearedCount is the length of this list, so a mission won a second time must not be
        // added again.
        if (!Player.MissionModeInfos.Exists(mission => mission.Id == won.Id))
            Player.MissionModeInfos.Add(won);

        // The page opens in the dark, where nobody would see it.
        yield return Wait.Until(() => !DialogManager.Instance.isFadeIn);
        yield return Wait.Seconds(FadeSeconds);

        if (CardOf(won.Id) is { } card)
        {
            uiCenter.CenterOn(card.Node);
            yield return Wait.Frame;

            // The card was bound before the win was recorded, so it may still show its offer until
            // this turns it over.
            card.Complete();
            UiSound.Play(eSound.Opening_Card_Clear);
        }

        yield return Wait.Seconds(ClearSeconds);
        // The win is in the record by now, so the strip counts it and celebrates the newest step.
        UpdateProgress(isEffect: true);
        UiSound.Play(eSound.mission_clear);
        yield return Wait.Seconds(ClearSeconds);
    }

    OpeningMissionElement? CardOf(short mission) => _openingMissionElementList.Find(card => card.missionMode.Id == mission);

    void RequestRewardOpen() => this.Send(new MissionModeFinishGroupReq { FinishGroup = OpeningGroup }, answer =>
    {
        var box = new RirerTakeInfo
        {
            RirerId = _rirer?.Id ?? 0,
            Rewards =
                [.. (answer.GoodsInfos ?? []).Select(goods => new RirerRewardInfo { Type = goods.Type, Id = goods.Id, Cnt = goods.Cnt })],
        };
        // The speech starts once the boxes are done with, and runs on TutorialManager so that
        // leaving the page does not end it.
        Popups.OpenBoxes([box], eRirerOpenType.None, () => TutorialManager.Instance.Run(FinishedMissionGroup()));
    });

    /// <summary>Not a routine of the page, which the player may leave while he is spoken to.</summary>
    static IEnumerator<Wait> FinishedMissionGroup()
    {
        var tutorials = TutorialManager.Instance;
        yield return Wait.For(tutorials.ShowSpeechBubble(
            TutorialManager.eSpeechBubbleType.typeA, GameTextManager.GetText(t_drone_name), isPause: false,
            [GameTextManager.GetText(opening_mission_text5)]));
        tutorials.tutorialCamera.Node.Active = false;
        Lobby.GoHomewWindow();
    }
}
