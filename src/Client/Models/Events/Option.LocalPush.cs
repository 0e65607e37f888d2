public partial class Option
{
    /// <summary>
    /// What CheckLocalPushAll stores as wanted. A further reminder also needs its moment in
    /// MomentOf and its words in TextsOf; without a moment, scheduling it by type only cancels it.
    /// </summary>
    const eLocalPush AllPushes = eLocalPush.BattleStarEventStart | eLocalPush.BattleStarEventReward | eLocalPush.RankingTwoEnd;

    // No reminder is given between these hours of the device's day.
    const int QuietFrom = 21;
    const int QuietUntil = 10;

    static readonly Color PushAccent = Color.FromBytes(48, 86, 236);

    /// <summary>The reminders that the player wants.</summary>
    public eLocalPush LocalPush => localPush.Value;

    public bool IsCheckLocalPush(eLocalPush type) => LocalPush.HasFlag(type);

    /// <summary>Only notes the wish; <see cref="ScheduleLocalPush(eLocalPush)"/> acts on it.</summary>
    public void CheckLocalPush(eLocalPush type) => localPush.Change(LocalPush | type);

    public void UnCheckLocalPush(eLocalPush type)
    {
        localPush.Change(LocalPush & ~type);
        // Clearing the flag does not touch a notification that is already set, so that is
        // cancelled as well.
        CancelLocalPush(type);
    }

    public void CheckLocalPushAll()
    {
        localPush.Change(AllPushes);
        // Goes over the declared values, None among them; for that one MomentOf gives null and the
        // call only cancels.
        foreach (var type in Enum.GetValues<eLocalPush>())
            ScheduleLocalPush(type);
    }

    public void UnCheckLocalPushAll()
    {
        localPush.Change(eLocalPush.None);
        foreach (var type in Enum.GetValues<eLocalPush>())
            CancelLocalPush(type);
    }

    /// <summary>Sets the reminder for its event, outside the quiet hours; with no such event ahead, cancels it.</summary>
    public void ScheduleLocalPush(eLocalPush type)
    {
        if (MomentOf(type) is not { } moment)
        {
            CancelLocalPush(type);
            return;
        }

        var now = DateTime.Now;
        // The wait is added to the device's clock, because the quiet hours are hours of the
        // device's day.
        var due = OutsideQuietHours(now + Utils.RemainTime(moment));
        // Counted from the same now as the due time. At 20:00 with three hours left, 23:00 becomes
        // 10:00 of the next day, which is 14 hours or 50400 seconds.
        ScheduleLocalPush(type, (int)Math.Round((due - now).TotalSeconds));
    }

    /// <summary>Sets the reminder anew if the player wants it, and cancels it otherwise.</summary>
    public void RenewLocalPush(eLocalPush type)
    {
        if (IsCheckLocalPush(type))
            ScheduleLocalPush(type);
        else
            CancelLocalPush(type);
    }

    public void ScheduleLocalPush(eLocalPush type, int seconds)
    {
        // Done before the seconds are checked, so that the old reminder goes even when no new one
        // is set.
        CancelLocalPush(type);
        if (seconds < 1)
            return;

        var (title, body) = TextsOf(type);
        // The number of the enum value serves as the notification's id. CancelLocalPush has to
        // form it in the same way, or it would not find the reminder.
        Tolvan.Notification.ScheduleUserNotification(type.ToString("D"), title, body, badge: 0, seconds, PushAccent);
    }

    public void CancelLocalPush(eLocalPush type) => Tolvan.Notification.CancelUserNotification(type.ToString("D"));

    /// <summary>
    /// 23:30 on the 5th gives 10:00 on the 6th, 08:15 gives 10:00 of the same day, and times from
    /// 10:00 up to 20:59 stay as they are.
    /// </summary>
    internal static DateTime OutsideQuietHours(DateTime local) => local.Hour switch
    {
        >= QuietFrom => local.Date.AddDays(1).AddHours(QuietUntil),
        < QuietUntil => local.Date.AddHours(QuietUntil),
        _ => local,
    };

    /// <summary>
    /// The start of the next event, or the end of the running one or of the ranking. A moment
    /// already past counts as null, which makes the caller cancel the reminder instead of setting
    /// it.
    /// </summary>
    static DateTime? MomentOf(eLocalPush type)
    {
        var events = BattleStarEventScheduleData.Instance;
        return type switch
        {
            eLocalPush.BattleStarEventStart => events.GetNextScheduleFromDate(GameConfig.NowTime)?.ScheduledStartTime,
            eLocalPush.BattleStarEventReward => events.GetScheduleFromDate(GameConfig.NowTime)?.ScheduledEndTime,
            eLocalPush.RankingTwoEnd => ModelCenter.League.rankingTwoSchedule?.ScheduledEndTime,
            _ => null,
        } is { } moment && moment >= GameConfig.NowTime ? moment : null;
    }

    static (string Title, string Body) TextsOf(eLocalPush type) => type switch
    {
        eLocalPush.BattleStarEventStart => Texts(GameTextTag.push_battleStar_start_1, GameTextTag.push_battleStar_start_2),
        eLocalPush.BattleStarEventReward => Texts(GameTextTag.push_battleStar_reward_1, GameTextTag.push_battleStar_reward_2),
        eLocalPush.RankingTwoEnd => Texts(GameTextTag.push_battleClash_finish_1, GameTextTag.push_battleClash_finish_2),
        _ => ("", ""),
    };

    static (string, string) Texts(GameTextTag title, GameTextTag body) =>
        (GameTextManager.GetText(title), GameTextManager.GetText(body));
}
