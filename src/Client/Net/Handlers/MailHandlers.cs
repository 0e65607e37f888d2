/*
 * Keeps the mailbox in step with the server's answers. A list answer is worded, merged with the
 * mail held, split by expiry and sorted, while reading and taking mark the held entries in place
 * and deleting rebuilds the box without them. Ids that match no held mail are passed over.
 */
using Tolvan;
using static Client.HandlerSteps;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Merges new mail into the mailbox, and has what has expired deleted.</summary>
public sealed class HandlerMailList : ProtocolHandler<MailListRes>
{
    protected override void Apply(MailListRes answer, Protocol? request)
    {
        var received = answer.MailInfos ?? [];
        // Only the mail just received is worded, since wording overwrites the contents that the
        // values are read from.
        received.ForEach(MailWording.Localize);

        // For an Idx on both sides the received copy wins: received 6 and 7 with held 5 and 6 give
        // the new 6, then 7 and 5.
        var byExpiry = received.UnionBy(Player.MailInfos, mail => mail.Idx).ToLookup(mail => mail.HasExpired);
        if (byExpiry[true].Any())
            WebManager.Instance.Request(new MailDeleteReq { MailIdxs = [.. byExpiry[true].Select(mail => mail.Idx)] });

        // Newest first, with the higher Idx first among equal dates. Expired mail leaves the box
        // here, without waiting for the delete to be answered.
        Player.SetMailList(byExpiry[false].OrderByDescending(mail => (mail.RecvDate, mail.Idx)));
    }
}

/// <summary>Marks mail as read.</summary>
public sealed class HandlerMailRead : ProtocolHandler<MailReadRes>
{
    protected override void Apply(MailReadRes answer, Protocol? request)
    {
        foreach (var mail in HeldMail(answer.MailIdxs).Where(mail => mail.Status == eMailState.Unread))
            mail.State = (sbyte)eMailState.Read;

        Guide.CheckMailList(notify: true);
    }
}

/// <summary>Grants the goods attached to mail.</summary>
public sealed class HandlerMailTake : ProtocolHandler<MailTakeRes>
{
    protected override void Apply(MailTakeRes answer, Protocol? request)
    {
        foreach (var mail in HeldMail(answer.MailIdxs))
        {
            mail.State = (sbyte)eMailState.Received;
            // Counted once per gift mail, so taking three gifts at once adds three.
            if ((eMailType)mail.MailType == eMailType.FriendGift)
                CountSeasonQuest(eSeasonQuestCategory.RecvGiftFromFirends);
        }

        Guide.CheckMailList(notify: true);
        Inventory.AddGoods(answer.Takes);
    }
}

/// <summary>Removes mail from the mailbox.</summary>
public sealed class HandlerMailDelete : ProtocolHandler<MailDeleteRes>
{
    protected override void Apply(MailDeleteRes answer, Protocol? request) =>
        Player.SetMailList(Player.MailInfos.Except(HeldMail(answer.MailIdxs)));
}
