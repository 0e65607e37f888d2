using Brimzel.Map;

namespace Staging;

/// <summary>
/// Somebody who has never played: he does only what the screen tells him to. He reads on when a line stands complete, answers a
/// card as it says, follows the arrow on the ground, and fights while a mission asks for it.
/// </summary>
public sealed class Newcomer(Playthrough play)
{
    const double TurnSeconds = 0.2;
    const float AtTheArrow = 0.8f;

    readonly Autopilot autopilot = new(play);
    bool isHolding;

    /// <summary>Every line that he was told, without its colours.</summary>
    public List<string> Heard { get; } = [];

    public bool HasHeard(GameTextTag line) => Heard.Contains(Worded(line));

    /// <summary>0 for somebody who reads as fast as the lines are typed.</summary>
    public double SecondsAWord { get; set; }

    /// <summary>Called when he has read something, before he acts on it.</summary>
    public Action? Reading { get; set; }

    /// <summary>Signs in as a guest on an empty data folder.</summary>
    public void Arrive()
    {
        play.ReachSignInButtons();
        play.Tap("Guest");
    }

    /// <summary>From the home page, by the side menu.</summary>
    public void StartMainTutorial()
    {
        play.Tap("menuButton");
        play.Tap("tutorialButton");
        play.Tap("yesButton");
        play.Until(() => GameManager.Instance.isTutorial, what: "the main tutorial");
    }

    /// <summary>Leaves the battle as soon as its menu lets him, and comes back to the lobby.</summary>
    public void GiveUp()
    {
        var start = Time.Now;
        autopilot.PlayUntil(() => Time.Now > start + GameOptionWindow.CAN_EXIT_GAME_TIME + 2);
        play.GiveUpBattle();
        play.ReachResult();
        play.Seconds(20);
        play.LeaveResult();
    }

    public void BeginMission(short mission)
    {
        play.Tap(Scenes.FindAll<OpeningMissionElement>().First(card => card.missionMode.Id == mission).Node);
        play.Tap("yesButton");
        play.Until(() => GameManager.Instance.isTutorial, what: "the mission");
    }

    /// <summary>Plays one of the opening missions from their page, again and again until it is won.</summary>
    /// <returns>How often he had to try.</returns>
    public int WinMission(short mission)
    {
        var tries = 0;
        for (; !ModelCenter.Player.MissionModeInfos.Exists(done => done.Id == mission); tries++)
        {
            BeginMission(mission);
            FollowUntil(() => DialogManager.Instance.IsShowPopup || Playthrough.IsSettledIn(eScene.Lobby), seconds: 400);
            play.AnswerDialogs();
            play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
            play.Seconds(4);
        }

        return tries;
    }

    /// <summary>Does as he is told until the condition holds.</summary>
    /// <param name="seconds">Of play, in which something must have come of it.</param>
    public void FollowUntil(Func<bool> holds, double seconds = 120)
    {
        autopilot.ForgetVisits();
        for (var end = Time.Real + seconds; !holds();)
        {
            if (Time.Real > end)
                throw new TimeoutException($"The newcomer stands lost. He last heard: {Heard.LastOrDefault()}");

            Act();
            var turnEnd = Time.Real + TurnSeconds;
            play.Until(() => holds() || Time.Real >= turnEnd);
        }

        if (GameSceneManager.Instance is { IsPlaying: true })
            autopilot.StandStill();
    }

    static T? Shown<T>(Predicate<T>? wanted = null) where T : Component =>
        Node.Roots.SelectMany(root => root.All<T>(hidden: false)).FirstOrDefault(found => wanted?.Invoke(found) != false);

    static string Worded(GameTextTag line) => Markup.Strip(Instructions.Worded(GameTextManager.GetText(line)));

    static void Click(Widget widget) => Inject.Click(Ui.ToScreen(widget.Bounds.Center));

    void Act()
    {
        // Between the scenes there is nothing to read.
        if (GameManager.Instance == null || DialogManager.Instance == null)
            return;

        // He did not mean to leave.
        if (TutorialManager.IsLive() && (TutorialManager.Instance.exitPopup.Shown || TutorialManager.Instance.skipPopup.Shown))
            Inject.Tap(Key.Escape);
        else if (DialogManager.Instance is { IsShowPopup: true, dialogWindow.IsOpenRirer: false })
            play.AnswerDialogs();
        else if (Shown<SpeechBubbleTypeA>(bubble => bubble._nextMark.Node.Shown) is { } bubble)
        {
            Read(bubble._messageTypingEffect.Node.Get<Label>()!);
            Click(bubble._nextMark);
        }
        else if (Shown<PointerCard>(card => card.caption.Node.Shown) is { } card)
        {
            Read(card.caption);
            Answer(card);
        }
        else if (DialogManager.Instance.dialogWindow.IsOpenRirer)
        {
            Inject.Tap(Key.Enter);
        }
        else if (GameSceneManager.Instance is { IsPlaying: true })
        {
            if (GameManager.Instance.isTutorial && Time.Scale > 0)
                FollowTheGround();
        }
        else if (!GameManager.Instance.isTutorial && Playthrough.IsSettledIn(eScene.Lobby) && Playthrough.IsPopupOpen)
        {
            play.AnswerPopups();
        }
    }

    void Read(Label label)
    {
        var text = Markup.Strip(label.Text);
        if (Heard.LastOrDefault() == text)
            return;

        // He lets go of the keys to read.
        if (GameSceneManager.Instance != null)
            autopilot.StandStill();

        play.Seconds(text.Split(' ').Length * SecondsAWord);
        Heard.Add(text);
        Reading?.Invoke();
    }

    /// <summary>What is to be held is held until the card has gone.</summary>
    void Answer(PointerCard card)
    {
        if (Markup.Strip(card.caption.Text) != Worded(GameTextTag.card_guard_hold))
        {
            Click(card.answer.Widget);
        }
        else if (!isHolding)
        {
            Inject.KeyDown(Key.MouseRight);
            isHolding = true;
        }
    }

    void FollowTheGround()
    {
        if (isHolding && Shown<TutorialStep>() == null)
        {
            Inject.KeyUp(Key.MouseRight);
            isHolding = false;
        }

        if (isHolding)
            return;

        if (GameSceneManager.Instance.SelectedFunctionMapObj != null)
            PressFunctionKey();
        else if (Scenes.Find("fx_Guid_Arrow_01") is { Shown: true } arrow)
            Follow(arrow.WorldPosition);
        else if (Shown<MissionBubbleTypeA>() != null)
            autopilot.TakeTurn();
        else if (Shown<FinalStageGate>(gate => !gate.IsOpen) is { } gate && HasHeard(GameTextTag.card_final_stage))
            autopilot.WalkTo(gate.Node.WorldPosition);
    }

    void Follow(Vector3 arrow)
    {
        if (Vector3.Distance(HeroManager.Instance.MyHero!.Node.WorldPosition, arrow) > AtTheArrow)
            autopilot.WalkTo(arrow);
        else
            autopilot.StandStill();
    }

    void PressFunctionKey()
    {
        autopilot.StandStill();
        Inject.Tap(Key.E);
    }
}
