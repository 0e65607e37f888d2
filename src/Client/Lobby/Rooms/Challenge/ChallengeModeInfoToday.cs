/// <summary>The week's prizes from Sunday on, with today's marked.</summary>
public sealed class ChallengeModeInfoToday : View
{
    public Sprite[] rewardIcons = [];
    public Label[] dayNames = [];
    public Node focus = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.OnChangedGMChallengeMode];

    protected override void Redraw()
    {
        // With no schedule the icons, names and marker stay as they were.
        if (ModelCenter.Player.GameModeChallengeSchedule?.ScheduledStartTime is not { } today)
            return;

        var weekday = (int)today.DayOfWeek;
        foreach (var (day, icon) in rewardIcons.Index())
        {
            // Sunday is 0, so on a Wednesday (3) the first icon takes the day three days back and
            // the last, 6, the one three days ahead. A day without data keeps its icon.
            icon.SpriteName = GameModeChallengeScheduleData.Instance.GetData(today.AddDays(day - weekday))?.IconName ?? icon.SpriteName;
            icon.Alpha = day == weekday ? 1 : 0.5f;
            dayNames[day].Text = GameTextManager.GetText($"challenge_day_{(DayOfWeek)day}");
        }

        // The loop has just rewritten this text, so the suffix does not pile up with each redraw.
        dayNames[weekday].Text += $" ({GameTextManager.GetText(GameTextTag.record_time)})";
        focus.Position = rewardIcons[weekday].Node.Parent!.Position;
    }
}
