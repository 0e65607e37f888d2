/*
 * Shows the thirty days of the month in two pages of fifteen cards. OpenReady makes sure that the
 * month's data is there, picks the page of the next day and reports whether there is a month to
 * show; StartProcess then connects the tabs. DrawBoard fills the cards of the current page and
 * leaves it to DrawCard of the base class to offer the due one. The field _page counts from 1
 * while tabs count from 0, so each crossing between them adds or subtracts one.
 */
using Brimzel.Design;
using static GameTextManager;
using static GameTextTag;

/// <summary>The month's board of thirty days, in two pages.</summary>
public sealed class MonthlyCheckEventWindow : CheckInBoard
{
    const int DaysOnPage = 15;

    public Label title = null!;
    public Label schedule = null!;
    public UITabController pageTabs = null!;

    int _page = 1;

    protected override CheckInModel.eType Type => CheckInModel.eType.MonthlyCheckEvent;

    protected override bool TellsOfMail => false;

    static MonthlyCheckEvent? Month => CheckIn.CurrentMonthlyCheckEventData;

    static int DaysTaken => CheckIn.MonthlyCheckEventInfo?.DayCnt ?? 0;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // When the info is held but the month's row is not, the info is handed to the model once
        // more before anything below asks for the month.
        if (CheckIn is { MonthlyCheckEventInfo: { } info, CurrentMonthlyCheckEventData: null })
            CheckIn.SetMonthlyCheckEventInfo(info);

        if (CheckIn.HasNewMonth)
            CheckIn.RequestMonthlyCheckEventInfo(_ => Prepare());
        else
            Prepare();

        void Prepare()
        {
            // The page follows the next day: with 14 taken, day 15 is still on page 1; with 15
            // taken, day 16 opens page 2. Checked falls back to page 1 if the rewards have no day
            // 30.
            _page = Checked(DaysTaken < DaysOnPage ? 1 : 2);
            onFinished?.Invoke(Month != null);
        }
    }

    public override void StartProcess()
    {
        pageTabs.OnChange += OnChangePage;
        // With notify off, OnChangePage does nothing, so setting the tab does not draw the board a
        // second time.
        pageTabs.SetTab(_page - 1, notify: false);
    }

    public void SetPage(int page)
    {
        _page = Checked(page);
        UpdateUI();
    }

    protected override void Request(Action<bool> onFinished) => CheckIn.RequestMonthlyCheckReward(onFinished);

    /// <summary>The board stays, with what the server now says of it.</summary>
    protected override void OnRefused() => CheckIn.RequestMonthlyCheckEventInfo(_ => OpenReady(isReady =>
    {
        // The answer comes later, and the board may have been closed in the meantime.
        if (!IsShown)
            return;

        if (isReady)
            pageTabs.SetTab(_page - 1);
        else
            CloseBoard();
    }));

    protected override void DrawBoard()
    {
        if (Month is not { } month || CheckIn.GetMonthlyCheckRewards() is not { } rewards)
            return;

        title.Text = GetText(monthly_check_title, GetText(month.Month));
        var (first, last) = (month.ScheduledStartTime, LastDayOf(month));
        schedule.Text = GetText(monthly_check_period, $"{first.Month}/{first.Day} ~ {last.Month}/{last.Day}");

        foreach (var (index, card) in elements.Index())
        {
            // Days count from 1 across both pages: on page 2, index 0 is day 16 and index 14 is
            // day 30.
            var day = (_page - 1) * DaysOnPage + index + 1;
            if (rewards.GetValueOrDefault(day) is { } reward)
            {
                var state = MonthlyCheckEventData.Instance.GetRewardStateColor(month, day);
                DrawCard(card, reward, day, CountOf(month, day, reward), state, isNext: day == DaysTaken + 1);
            }

            // With 3 days taken, days 1 to 3 are marked and day 4 is the next one.
            card.UpdateReceiveUI(day <= DaysTaken);
        }
    }

    /// <summary>
    /// The last day is a month after the start, less one day: a start on 1 April gives 30 April.
    /// </summary>
    static DateTime LastDayOf(MonthlyCheckEvent month) => month.ScheduledStartTime.Date.AddMonths(1).AddDays(-1);

    /// <summary>
    /// Days 15 and 30 hold the key of a text, so they go through GetText; the other days show a
    /// plain count.
    /// </summary>
    static string CountOf(MonthlyCheckEvent month, int day, Reward reward) => day switch
    {
        7 => $"x{month.DayReward7Count}",
        14 => $"x{month.DayReward14Count}",
        15 => GetText(month.DayReward15Count),
        22 => $"x{month.DayReward22Count}",
        29 => $"x{month.DayReward29Count}",
        30 => GetText(month.DayReward30Count),
        _ => $"x{reward.RewardMin}",
    };

    /// <summary>The first page unless the other one is full to its last day.</summary>
    static int Checked(int page) => CheckIn.GetMonthlyCheckRewards()?.GetValueOrDefault(page * DaysOnPage) != null ? page : 1;

    void OnChangePage(int tab, bool notify)
    {
        if (notify)
            SetPage(tab + 1);
    }
}
