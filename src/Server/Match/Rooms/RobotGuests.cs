namespace Server;

/// <summary>The robots whom players invite to their rooms. They do everything a moment after its cause, as people do.</summary>
sealed class RobotGuests(LocalServers servers, RoomBook book, Random random)
{
    const int EmoticonMacro = 2;

    readonly List<(DateTime Due, Action Act)> intentions = [];

    /// <param name="act">Must see for itself whether it still makes sense.</param>
    public void Intend(double seconds, Action act) => intentions.Add((book.Now.AddSeconds(seconds), act));

    /// <summary>Thinks the invitation over, if it is for a robot.</summary>
    public void Consider(Invitation invitation)
    {
        if (servers.Accounts.Change(accounts => accounts.Find(invitation.GuestId)?.IsRobot) == true)
            Intend(1 + random.NextDouble(), () => Answer(invitation));
    }

    public void Step()
    {
        while (intentions.Count > 0 && intentions.MinBy(intention => intention.Due) is var next && next.Due <= book.Now)
        {
            intentions.Remove(next);
            next.Act();
        }
    }

    void Answer(Invitation invitation)
    {
        var (robotId, hostId, request) = invitation;
        var room = book.Find(hostId) is var (own, _) && own.IsMeantBy(request) ? own : null;
        var isFriend = servers.Accounts.Change(accounts => accounts.Find(robotId)!.Friends.ContainsKey(hostId));
        var result = isFriend && room?.HasPlaceForRobot(robotId) == true ? eResInviteResult.Yes : eResInviteResult.Busy;

        servers.Chats.SendForRobot(robotId, hostId, new(ChatProtocolType.InviteRoomRes, new InviteRoomRes(result)));
        if (result != eResInviteResult.Yes)
            return;

        var robot = room!.Admit(robotId, line: null, book.LookOf(robotId));
        Intend(1, () =>
        {
            if (room.Members.Contains(robot))
                room.Say(robot, Greeting());
        });
    }

    /// <summary>A line would have to be in somebody's language.</summary>
    string Greeting()
    {
        var emoticon = servers.Tables.ChatMacro.Rows.First(macro => macro.ChatMacroType == EmoticonMacro).ReferenceValue;
        return GameConstants.EMOTICON_START + emoticon + GameConstants.EMOTICON_END;
    }
}
