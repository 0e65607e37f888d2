namespace Tolvan;

/// <summary>A sign-in that has failed, with what the server said of a block.</summary>
/// <param name="BlockRemainTime">The longest time span stands for ever.</param>
public sealed record SignInFailure(WebClient.AuthCode Code, TimeSpan BlockRemainTime, long BlockSuid)
{
    public double DaysLeft => Math.Ceiling(BlockRemainTime.TotalDays);

    /// <summary>The code of the blocked player, as support knows it.</summary>
    public string BlockedPlayer => Account.SuidToString(BlockSuid, Account.PlayerCodeGroup);

    /// <summary>Who may not play, why, and for how long.</summary>
    public string RestrictionText(string reason) => string.Join(
        '\n',
        $"{Text(StringTag.RESTRICT_ID)} : {BlockedPlayer}",
        $"{Text(StringTag.RESTRICT_Reason)} : {reason}",
        $"{Text(StringTag.RESTRICT_Period)} : "
            + (BlockRemainTime == TimeSpan.MaxValue ? Text(StringTag.RESTRICT_PermanentBan) : GetRemainTimeStr(BlockRemainTime)),
        Text(StringTag.RESTRICT_GameWillClose));

    /// <summary>The largest unit of a time, and the next one unless it is 0.</summary>
    public static string GetRemainTimeStr(TimeSpan time)
    {
        return time switch
        {
            { Days: >= 1 } => time.Days + Text(StringTag.RESTRICT_Day) + Rest(time.Hours, StringTag.RESTRICT_Hour),
            { Hours: >= 1 } => time.Hours + Text(StringTag.RESTRICT_Hour) + Rest(time.Minutes, StringTag.RESTRICT_Minute),
            _ => time.Minutes + Text(StringTag.RESTRICT_Minute),
        };

        static string Rest(int count, StringTag unit) => count >= 1 ? $" {count:00}{Text(unit)}" : "";
    }

    static string Text(StringTag tag) => TextManager.GetString(tag);
}

/// <summary>What the player is told when a sign-in has failed.</summary>
/// <param name="Then">What the button does; without it the notice only closes.</param>
/// <param name="Button">Null keeps the usual word.</param>
/// <param name="OnBack">What the back key does where it does more than close.</param>
public sealed record SignInNotice(string Title, string Text, Action? Then = null, string? Button = null, Action? OnBack = null);
