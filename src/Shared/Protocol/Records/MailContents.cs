namespace Tolvan;

// These travel as JSON inside MailInfo.Contents, so their members' names are part of the format.

/// <summary>The contents of a mail that delivers a bought product.</summary>
public sealed class MailType_ProductBuy
{
    public int ProductId { get; set; }
}

/// <summary>The contents of a mail that delivers a day of the monthly check-in.</summary>
public sealed class MailType_MonthlyCheckEventReward
{
    public sbyte DayCnt { get; set; }
}

/// <summary>The contents of a mail whose title and body are entries of the text table.</summary>
public sealed class MailType_CommonStringKey
{
    public string? TitleKey { get; set; }
    public string? ContentsKey { get; set; }
}

/// <summary>The contents of a mail that delivers a friend's gift.</summary>
public sealed class MailType_FriendGift
{
    public string? Nickname { get; set; }
}

/// <summary>The contents of a mail that delivers a day of the newcomers' or the returning players' check-in.</summary>
public sealed class MailType_CheckInReward
{
    public byte CheckInRewardId { get; set; }
    public byte CheckInRewardDay { get; set; }
}
