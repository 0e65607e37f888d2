namespace Client;

/// <summary>Keeps minutes and seconds of the server's clock in the label on its node; a count-down blinks near its end.</summary>
public sealed class MatchClock : Component
{
    const long NothingShown = long.MinValue;
    const int SecondsAnHour = 3600;

    /// <summary>Written once, so that a running clock makes no garbage.</summary>
    static readonly string[] Readings =
        [.. Enumerable.Range(0, SecondsAnHour).Select(second => $"{second / 60:00}:{second % 60:00}")];

    /// <summary>A count-down blinks below this many seconds.</summary>
    public int warningSeconds = 60;

    Func<DateTime?>? moment;
    bool countsDown;
    long shownSecond = NothingShown;

    /// <summary>"04:07"; hours are left out.</summary>
    public static string Format(TimeSpan time) => Readings[Math.Max(0, (long)time.TotalSeconds) % SecondsAnHour];

    /// <param name="end">Asked in every frame; while it answers null the clock reads zero.</param>
    public void CountDown(Func<DateTime?> end) => Follow(end, isCountDown: true);

    public void CountUp(Func<DateTime?> start) => Follow(start, isCountDown: false);

    /// <summary>Leaves the label as it stands.</summary>
    public void Halt() => moment = null;

    protected override void Frame()
    {
        if (moment is null)
            return;

        var at = moment();
        var time = (countsDown ? at - GameConfig.NowTime : GameConfig.NowTime - at) ?? TimeSpan.Zero;
        var second = (long)Math.Floor(time.TotalSeconds);
        if (second == shownSecond)
            return;

        shownSecond = second;
        var isRed = countsDown && at != null && second < warningSeconds && (second < 0 || second % 2 == 0);
        var label = Node.Get<Label>()!;
        label.Text = Format(time);
        label.Color = isRed ? Color.Red : Color.White;
    }

    void Follow(Func<DateTime?> time, bool isCountDown)
    {
        (moment, countsDown, shownSecond) = (time, isCountDown, NothingShown);
        Frame();
    }
}
