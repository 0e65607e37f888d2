/*
 * Shows the wait for a battle as a small state machine over readyType. SetData stores the state
 * and redraws if the window is shown; otherwise StartProcess draws it when the window opens.
 * SetUpState stops the running routines, sets the widgets and starts the routines of the new
 * state. ShowEntering moves on to the failed state by itself when entering takes too long. The
 * cancel button leaves the queue while waiting and restarts the game in the other states.
 */
using Brimzel.Design;
using static GameTextTag;

/// <summary>
/// Covers the screen from the queue to the battle: the search, the match that was found, or the failure to reach it.
/// </summary>
public sealed class BattleReady : PopupWindow
{
    /// <summary>
    /// The gap between repeated match checks, after the first one at MatchWaitSecMake.
    /// </summary>
    const int CheckSeconds = 5;
    const int EnterPatienceSeconds = 20;
    const int HintSeconds = 5;
    /// <summary>
    /// Zero to three dots, then again from zero.
    /// </summary>
    const int DotSteps = 4;

    static readonly GameTextTag[] EnteringTexts =
        [matching_loading_1, matching_loading_2, matching_loading_3, matching_loading_4, matching_loading_5, matching_loading_6];

    public Node waitGroup = null!;
    public Label searchLabel = null!;
    public Label modeLabel = null!;
    public Label remainTime = null!;
    public Label timer = null!;
    public Label matchOkLabel = null!;
    public Button cancelButton = null!;
    public Node effects = null!;
    public Node lostIcon = null!;
    public Node commonHintGroup = null!;
    public Label hint = null!;
    public PlayItemGuide playItemHintGroup = null!;

    /// <summary>
    /// Not null while the loop plays, which keeps StartProcess from starting a second one; OnHide
    /// resets it.
    /// </summary>
    Playing? _loadingSound;
    /// <summary>
    /// Ticks since the last hint, shared by RotateHints and OnClickHint, so a click also puts off
    /// the next automatic hint.
    /// </summary>
    int _tipDelayCount;

    /// <summary>How far the player is on the way into battle.</summary>
    public enum eReadyType
    {
        None,
        MatchWait,
        MatchEnter,
        MatchEnterDisconnect,
    }

    public eReadyType readyType { get; private set; }

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Relies on the order of eProcessState: BattleEnter and all values above it count as loading.
    /// </summary>
    static bool IsBattleLoading => BattleNetManager.Instance.ProcessState >= BattleNetManager.eProcessState.BattleEnter;

    /// <summary>
    /// The mode's id decides first; the match mode is consulted when no id fits.
    /// </summary>
    static GameTextTag ModeName => Match.BattleModeId switch
    {
        GameConfig.BattleModeId_Training => training,
        GameConfig.BattleModeId_TeamPlay => gamemode_teamMode,
        GameConfig.BattleModeId_WeekendBattleRoyal => gamemode_wbz,
        var id when GameConfig.IsTogehterPlayMode(id) => gamemode_together,
        _ => ModelCenter.Battle.MatchMode switch
        {
            eMatchMode.Challenge => gamemode_wbz,
            eMatchMode.RankingTwo => gamemode_rank,
            _ => gamemode_normal,
        },
    };

    public void SetData(eReadyType type)
    {
        readyType = type;
        if (Node.Shown)
            SetUpState();
    }

    public void EnterMatch() => SetData(eReadyType.MatchEnter);

    public void MatchEnterDisconnect() => SetData(eReadyType.MatchEnterDisconnect);

    public void DisconnectProcess()
    {
        StopRoutines();
        Close();
    }

    public override void StartProcess()
    {
        Listen(Game.PauseChanged, OnPauseChanged);
        _loadingSound ??= UiSound.Play(eSound.UI_Battle_loading, loop: true);
        SetUpState();
    }

    /// <summary>
    /// The back key cancels while the queue can be left and the tutorial named here is done. The
    /// result is false in either case.
    /// </summary>
    public override bool BackPress()
    {
        var hasFirstBattleBehind = ModelCenter.Player.CheckTutorial(Factors.EventTutorialAncienttemple);
        if (readyType == eReadyType.MatchWait && cancelButton.Node.Active && hasFirstBattleBehind)
            OnClickCancel();

        return false;
    }

    /// <summary>
    /// Closing does not change readyType, so the state can still be tested afterwards.
    /// </summary>
    public void OnClickCancel()
    {
        DisconnectProcess();
        if (readyType == eReadyType.MatchWait)
            Match.SendMatchLeave();
        else
            GameManager.Instance.RestartGame();
    }

    public void OnClickHint()
    {
        hint.Text = PlayHintData.Instance.GetRandomHint(ePlayHintCategory.Matching);
        _tipDelayCount = 0;
    }

    protected override void OnCreate() => OnClickHint();

    protected override void OnHide()
    {
        base.OnHide();
        _loadingSound?.Stop();
        _loadingSound = null;
    }

    /// <summary>
    /// Below one hour the hours are left out: 59 minutes 59 seconds gives 59:59, one second more
    /// gives 01:00:00. Meant for spans under a day, as whole days are not shown.
    /// </summary>
    static string Clock(TimeSpan span) => span.ToString(span.Hours < 1 ? @"mm\:ss" : @"hh\:mm\:ss");

    /// <summary>
    /// Tick 6 gives 6 % 4 = 2 dots.
    /// </summary>
    static string WithDots(GameTextTag text, int tick) => GameTextManager.GetText(text) + new string('.', tick % DotSteps);

    /// <summary>
    /// The range needs two entries, the lower bound first.
    /// </summary>
    static TimeSpan DrawSeconds(int[] range) => TimeSpan.FromSeconds(Rand.Range(range[0], range[1]));

    /// <summary>
    /// Pausing leaves the queue, but just while waiting, with a connection that can still send the
    /// leave message and is in its MatchEnter stage.
    /// </summary>
    void OnPauseChanged(bool isPaused)
    {
        if (!isPaused || readyType != eReadyType.MatchWait || !Match.CheckTcpSendableState()
            || Match.ConnectType != BattleMatchManager.eConnectType.MatchEnter)
        {
            return;
        }

        OnClickCancel();
        Popups.Inform(error_matching_failed);
    }

    void SetUpState()
    {
        // Without this, every change of state would add another set of loops writing to the same
        // labels.
        StopRoutines();
        var (isWaiting, hasFailed) = (readyType == eReadyType.MatchWait, readyType == eReadyType.MatchEnterDisconnect);
        var showsItems = (int)ModelCenter.League.League > Factors.LoadingGuideItem;
        (playItemHintGroup.Node.Active, commonHintGroup.Active) = (showsItems, !showsItems);
        (waitGroup.Active, matchOkLabel.Node.Active) = (isWaiting, !isWaiting);
        (effects.Active, lostIcon.Active) = (!hasFailed, hasFailed);
        // After a failure the button stays visible, with the re-entry text, and OnClickCancel then
        // restarts the game.
        cancelButton.Node.Active = isWaiting || hasFailed;
        cancelButton.Text = GameTextManager.GetText(isWaiting ? GameTextTag.Cancel : maching_popup_reentry);
        matchOkLabel.Text = GameTextManager.GetText(hasFailed ? error_connect_reentry : maching_popup_waitresponse);
        modeLabel.Text = GameTextManager.GetText(ModeName);
        if (isWaiting)
        {
            Run(RotateHints());
            Run(CountWaitingTime());
            Run(ShowSearching());
        }
        else if (readyType == eReadyType.MatchEnter)
        {
            Run(RotateHints());
            Run(ShowEntering());
        }
    }

    IEnumerator<Wait> CountWaitingTime()
    {
        var (start, expected) = (GameConfig.NowTime, DrawSeconds(Factors.MatchWaitSecInitialShow));
        var variation = (eBattleVariation?)BattleModeData.Instance.GetData(Match.BattleModeId)?.BattleVariation;
        // Applies to both variations, and only with a positive threshold; a mode without data
        // gives null and so no checks.
        var asksForMatch = variation is eBattleVariation.BeginnerMode or eBattleVariation.NormalMode && Factors.MatchWaitSecMake > 0;
        var nextCheck = Factors.MatchWaitSecMake;
        while (true)
        {
            var waited = GameConfig.NowTime - start;
            // With a threshold of 30 seconds, the first tick past 30 sends a check and moves
            // nextCheck to 35. The next tick falls to the branch below and hides the cancel
            // button, and the first tick past 35 checks again.
            if (asksForMatch && waited.TotalSeconds > nextCheck)
            {
                Match.SendCheckMatchOk();
                nextCheck += CheckSeconds;
            }
            else if (asksForMatch && waited.TotalSeconds > Factors.MatchWaitSecMake)
            {
                cancelButton.Node.Active = false;
            }

            // The estimate moves on once it is reached: at 60 seconds waited of 60 expected, a
            // draw of 15 shows 75.
            if (waited >= expected)
                expected = waited + DrawSeconds(Factors.MatchWaitSecIncreaseShow);

            (timer.Text, remainTime.Text) = (Clock(waited), GameTextManager.GetText(maching_popup_estimatedtime, Clock(expected)));
            yield return Wait.Seconds(1);
        }
    }

    IEnumerator<Wait> ShowSearching()
    {
        for (var tick = 0; ; tick++)
        {
            searchLabel.Text = WithDots(gamemode_search, tick);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>Ends only when the battle server has kept silent for too long.</summary>
    IEnumerator<Wait> ShowEntering()
    {
        var end = Time.Real + EnterPatienceSeconds;
        // Once the patience has run out, the loop goes on for as long as the battle is loading.
        for (var tick = 0; Time.Real < end || IsBattleLoading; tick++)
        {
            // Each text lasts four ticks: ticks 0 to 3 show the first, 4 to 7 the second, and from
            // tick 20 the last one stays.
            matchOkLabel.Text = WithDots(EnteringTexts[Math.Min(tick / DotSteps, EnteringTexts.Length - 1)], tick);
            yield return Wait.Seconds(0.7f);
        }

        // This stops all routines, including this one, so it has to be the last step.
        MatchEnterDisconnect();
    }

    IEnumerator<Wait> RotateHints()
    {
        _tipDelayCount = 0;
        while (true)
        {
            // Five ticks raise the count from 0 to 5 and the sixth changes the hint, which sets it
            // back to 0.
            if (_tipDelayCount >= HintSeconds)
                OnClickHint();
            else
                _tipDelayCount++;

            yield return Wait.Seconds(1);
        }
    }
}
