/*
 * Runs the roulette popup: it loads the wheels, draws the free or the special tab, asks for a
 * prize and has the controller turn to it. OpenReady loads through SetData, StartProcess then
 * listens to the model, and later changes come back through ResetUI, which loads again and redraws
 * or closes. _currentUI decides which wheel, buttons and request apply. A spin starts in the
 * callback of a prize request, blocks touches from onStart on, and the redraw that onStop brings
 * about releases them.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextTag;

/// <summary>The day's wheel, and the week's. The server has drawn the prize before a wheel begins to turn.</summary>
public sealed class RouletteWindow : LobbyPopup
{
    /// <summary>So long before midnight a spin could be counted for either day, and is no longer begun.</summary>
    const float LastSpinSeconds = 10;

    /// <summary>The special tab is offered while a special week runs.</summary>
    public bool _isUseSpecialTab;

    public RouletteController rouletteController = null!;
    public UITabController tabController = null!;
    public Grid tabGrid = null!;
    public Node specialtab = null!;
    public Node rouletteFreeTitle = null!;
    public Node rouletteSpecialTitle = null!;
    public Sprite league = null!;
    public Label tier = null!;
    public RemainingTime remainTime = null!;
    public Label specialDay = null!;
    public Node leagueGroup = null!;
    public Node event1stGroup = null!;
    public GoodsInfoCard goodsInfocard = null!;
    public Button spinButton = null!;
    public Button spinButton_ad = null!;
    public Node changeRewardButton = null!;
    public PriceButton changePrice = null!;
    public Grid checkInElementParent = null!;

    static readonly eEventContentChangeType[] FestivalPages =
        [eEventContentChangeType.EventPage, eEventContentChangeType.GachaBoardEvent, eEventContentChangeType.MarbleEventDate];

    List<PieceInfo> _pieceInfos = [];
    List<PieceInfo> _pieceInfos_special = [];
    eUI _currentUI;
    /// <summary>
    /// The league for which the last request was answered. Null makes SetData ask the server again.
    /// </summary>
    eLeague? _settingTargetLeague;
    /// <summary>
    /// False in the last seconds of the day. Both spin handlers check it, since LooksUsable is set
    /// apart from it.
    /// </summary>
    bool _isSpinButtonState;
    /// <summary>
    /// Blocks touches from the start of a spin until the next Redraw disposes it.
    /// </summary>
    BusyHold? spin;

    /// <summary>The tabs, in their order.</summary>
    public enum eUI
    {
        Free,
        Special,
    }

    static CheckInModel CheckIn => ModelCenter.CheckIn;

    static EventContentsChange? RunningWheel => FestivalPage.Running(eEventContentChangeType.Roulette);

    /// <summary>
    /// OfWeek and DrawWeek read these three without null checks, so both are called only when this
    /// holds.
    /// </summary>
    static bool HasSpecialWeek =>
        CheckIn is { RouletteSpecialSchedule: not null, DaySpecialRewards: not null, SpecialRouletteRewardDatas: not null };

    static bool CanFillDays => CheckIn.IsRouletteSpecial && !CheckIn.IsRouletteAttendAll();

    /// <summary>A video pays for a spin once the free ones are used up.</summary>
    bool OffersVideo => _currentUI == eUI.Free && CheckIn is { IsRouletteAD: true, IsRouletteFree: false };

    /// <summary>
    /// Decides how the buttons look. The click handlers test their own conditions again before they
    /// send a request.
    /// </summary>
    bool CanSpin => _currentUI == eUI.Free ? CheckIn.IsRouletteFree || CheckIn.IsRouletteAD : CheckIn.IsRouletteSpecial;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _currentUI = eUI.Free;
        SetData(isReady => onFinished?.Invoke(isReady));
    }

    public override void StartProcess()
    {
        Listen(CheckIn.ChangeRouletteInfo, OnChangeRouletteInfo);
        // OnChangeTab ignores a change without notify, so this sets the tab without a second
        // redraw.
        tabController.SetTab(0, notify: false);
        rouletteController.Ready();
    }

    public void OnClickSpinButton()
    {
        if (!_isSpinButtonState || rouletteController.IsSpinning)
            return;

        // The order matters: on the special tab the date is compared first, so on another day the
        // player gets the day's text and no request. A null RouletteInfo differs from today too
        // and ends in the same toast.
        if (_currentUI == eUI.Free && CheckIn.IsRouletteFree)
            CheckIn.RequestRouletteDayGet(isAD: false, (_, prize) => StartSpin(prize));
        else if (_currentUI == eUI.Special && CheckIn.RouletteInfo?.DateSpecial.Date != GameConfig.NowTime.Date)
            Popups.Toast(specialDay.Text);
        else if (_currentUI == eUI.Special && CheckIn.IsRouletteSpecial)
            CheckIn.RequestRouletteSpecialGet((_, _, prize) => StartSpin(prize));
    }

    public void OnClickSpinADButton()
    {
        if (_isSpinButtonState && !rouletteController.IsSpinning && OffersVideo)
        {
            // The request is sent from the video's callback and not on the click, so the click
            // alone uses up nothing.
            VideoADManager.Instance.Show(VideoADManager.ePlacement.Roulette,
                () => CheckIn.RequestRouletteDayGet(isAD: true, (_, prize) => StartSpin(prize)));
        }
    }

    public void OnClickChangeRewardButton()
    {
        if (CheckIn.RouletteSpecialSchedule is not { RewardChangeCost: var cost })
            return;

        // The button can still be clicked while it looks unusable, so the condition is checked
        // here again.
        if (!CanFillDays)
        {
            Popups.Toast(error_access_unavailable);
            return;
        }

        new Price(eGoodsType.Cash, cost).Ask(event_roulette_change_desc, () =>
            CheckIn.RequestRouletteSpecialAttendAll(cost, isBought =>
            {
                if (isBought)
                    ResetUI();
            }));
    }

    public void OnClickGoEventButton()
    {
        Close();
        Lobby.GoGachaBoardWindow();
    }

    protected override void OnCreate()
    {
        // onStart comes after the controller has set IsSpinning, and onStop before it clears it.
        // The redraw in onStop lays the pieces out anew and turns the lights off, and only then
        // does the controller light up the prize.
        rouletteController.onStart = () => spin = DialogManager.BlockTouches(this, isSeen: false);
        rouletteController.onStop = ResetUI;
        tabController.OnChange += OnChangeTab;
    }

    protected override void Redraw()
    {
        // A redraw ends a spin without telling anyone.
        spin?.Dispose();
        specialtab.Active = _isUseSpecialTab && HasSpecialWeek;
        tabGrid.Reposition();

        var isFree = _currentUI == eUI.Free;
        (rouletteFreeTitle.Active, rouletteSpecialTitle.Active) = (isFree, !isFree);
        changeRewardButton.Active = !isFree;
        rouletteController.SetRoulette(isFree ? _pieceInfos : _pieceInfos_special);
        if (isFree)
            DrawLeague();
        else if (HasSpecialWeek)
            DrawWeek();

        // One of the two spin buttons shows at a time: the video one when the free spins are used
        // up and a video is on offer, the plain one otherwise, also on the special tab.
        spinButton_ad.Node.Active = OffersVideo;
        spinButton.Node.Active = !spinButton_ad.Node.Active;
        // Begun at each redraw, so that the deadline and the look of the buttons follow the
        // current day and tab.
        Run(PassTheDayTime(), nameof(PassTheDayTime));
    }

    /// <summary>The wheels depend on the player's league, so they are asked for once in each.</summary>
    void SetData(Action<bool> onFinished)
    {
        var myLeague = ModelCenter.League.League;
        // In the same league the model's present data is enough: the pieces are rebuilt from it at
        // once, and the callback runs before SetData returns.
        if (_settingTargetLeague == myLeague)
        {
            onFinished(FillWheels());
            return;
        }

        CheckIn.RequestRouletteInfo(isAnswered =>
        {
            // A failed request forgets the league, so the next call asks again instead of trusting
            // older data.
            _settingTargetLeague = isAnswered ? myLeague : null;
            onFinished(isAnswered && FillWheels());
        });
    }

    bool FillWheels()
    {
        // False makes OpenReady report failure and ResetUI close the window.
        if (CheckIn.RouletteDataIsNull)
            return false;

        (_pieceInfos, _pieceInfos_special) = (RoulettePieces.OfDay(), HasSpecialWeek ? RoulettePieces.OfWeek() : []);
        return true;
    }

    void ResetUI() => SetData(isReady =>
    {
        if (isReady)
            UpdateUI();
        else
            Close();
    });

    void DrawLeague()
    {
        (leagueGroup.Active, event1stGroup.Active) = (RunningWheel == null, RunningWheel != null);
        // If more than one of these pages runs, the last in the array decides what the card shows.
        foreach (var page in FestivalPages)
        {
            if (FestivalPage.Running(page) is { } coin)
                goodsInfocard.SetData((eGoodsType)coin.ReferenceValue1, coin.ReferenceValue2, count: 0);
        }

        goodsInfocard.ActiveTextUI(false);
        var mine = ModelCenter.League.MyLeagueTwoData;
        (league.SpriteName, tier.Text) = (LeagueStanding.EmblemOf(mine), LeagueStanding.NameOf(mine));
        // Counts down to the end of the running wheel event, or to the coming midnight without
        // one.
        remainTime.Show(() => RunningWheel?.EndTime ?? GameConfig.NowTime.Date.AddDays(1), text: Utils.TimeLeft);
    }

    void DrawWeek()
    {
        leagueGroup.Active = event1stGroup.Active = false;
        var week = CheckIn.RouletteSpecialSchedule!;
        changePrice.Button.LooksUsable = CanFillDays;
        changePrice.Show(new Price(eGoodsType.Cash, week.RewardChangeCost));
        // The schedule's end is taken back a day to name its last day: an end on Monday at 00:00
        // gives the key wheel_turns_Sunday.
        specialDay.Text = GameTextManager.GetText($"wheel_turns_{week.ScheduledEndTime.AddDays(-1).DayOfWeek}");
        // Days without a prize get no cell, which is why day.Value can be used below without a
        // check.
        var days = CheckIn.DaySpecialRewards!.Where(day => day.Value != null);
        Lists.Bind(checkInElementParent, days, (CheckInElement cell, KeyValuePair<int, Reward?> day) =>
        {
            cell.SetData(day.Value!, day.Key, "", eCheckInRewardState.Default);
            cell.UpdateReceiveUI(CheckIn.RouletteInfo!.IsAttendDay(day.Key));
        });
    }

    void OnChangeTab(int index, bool notify)
    {
        if (!notify || index == (int)_currentUI)
            return;

        // The tab must be set before the redraw, which reads it. Ready comes last because
        // SetRoulette turns the lights off.
        _currentUI = (eUI)index;
        UpdateUI();
        rouletteController.Ready();
    }

    void OnChangeRouletteInfo()
    {
        // A redraw now would cut the spin short. The change is not lost, since onStop calls
        // ResetUI.
        if (rouletteController.IsSpinning)
            return;

        ResetUI();
        rouletteController.Ready();
    }

    void StartSpin(Reward? prize)
    {
        // Without a prize there is nothing to stop on, so the wheel stays still and the buttons
        // stay as they are.
        if (prize == null)
            return;

        (spinButton.Node.Active, spinButton_ad.Node.Active) = (true, false);
        rouletteController.StartSpin(prize.Id);
    }

    void SetActiveSpinButton(bool isActive) => spinButton.LooksUsable = spinButton_ad.LooksUsable = isActive;

    IEnumerator<Wait> PassTheDayTime()
    {
        _isSpinButtonState = true;
        SetActiveSpinButton(CanSpin);
        // With ten seconds this is 23:59:50 of the day on which the coroutine began. Past midnight
        // the date is not taken anew, so spinning stays closed until a redraw starts this again.
        var lastSpin = GameConfig.NowTime.Date.AddDays(1).AddSeconds(-LastSpinSeconds);
        while (GameConfig.NowTime <= lastSpin)
            yield return Wait.Seconds(1);

        _isSpinButtonState = false;
        SetActiveSpinButton(false);
    }
}
