/*
 * Tests friend rooms with two clients, a host and a guest. A test makes the two accounts friends,
 * opens a room, gives orders to one client or the other, and lets turns pass until hosts and
 * guests, the latest views of the two, show what is expected. Waiting on both views matters
 * because a change reaches each client in its own time. BecomeFriends has to come first, since it
 * signs in and finds the guest's id.
 */
namespace Brimzel.Tests;

/// <summary>Two friends in their own rooms: who is told what, who leads, and who is still there after a drop or a battle.</summary>
public sealed class FriendRoomTests : TwoClientTest
{
    long Host => play.PlayerId;

    /// <summary>
    /// 0 until BecomeFriends has looked it up among the server's accounts.
    /// </summary>
    long Guest { get; set; }

    [Fact]
    public void AFriendComesByInvitationFightsOnTheOtherSideAndInheritsTheRoom()
    {
        BecomeFriends();
        OpenRoom("teamButton");

        Invite();
        guest.Obey(Order.Tap, "noButton");
        TakeTurns(until: () => hosts.News.EndsWith("declined your invitation."));
        Invite();
        // Nobody answers this second invitation; turns pass until the host is told so.
        TakeTurns(until: () => hosts.News.EndsWith("cannot answer right now."));
        Invite();
        guest.Obey(Order.Tap, "yesButton");
        TakeTurns(until: AreBothThere);
        Assert.Equal((Host, Host), (hosts.Room.Leader, guests.Room.Leader));

        host.Obey(Order.Tap, "startButton");
        TakeTurns(until: () => hosts.IsPlaying && guests.IsPlaying);
        Assert.NotEqual(TeamOf(hosts), TeamOf(guests));
        host.Obey(Order.Leave);
        TakeTurns(until: () => guests.Rank == 1);
        Obey(Order.LeaveResult);
        TakeTurns(until: () => AreBothThere() && (hosts.Room.Leader, guests.Room.Leader) == (Host, Host));
        // The list is sorted because its order is not part of the promise; the positions are, with
        // the host at 0 and the guest at 1.
        Assert.Equal([(Host, 0), (Guest, 1)], hosts.Room.Members.OrderBy(member => member.Position));

        // The room outlives the connection of a member, and its leader.
        Cut(Guest);
        // The host sees the seat empty first. Without this wait, AreBothThere could hold on the
        // views from before the cut.
        TakeTurns(until: () => hosts.Room.Members.Count == 1);
        guest.Obey(Order.Tap, "okButton");
        TakeTurns(until: AreBothThere);
        // Read while the room is still open, because the host needs it to come back after closing
        // the popup.
        var number = hosts.Room.Number;
        host.Obey(Order.Tap, "closeButton");
        TakeTurns(until: () => guests.Room.Leader == Guest && guests.Room.Members.Count == 1 && !hosts.Room.IsShown);

        EnterByNumber(host.Obey, number);
        TakeTurns(until: AreBothThere);
        // Coming back does not restore the lead: it passed to the guest when the host left.
        Assert.Equal(Guest, hosts.Room.Leader);
        guest.Obey(Order.KickOut, Host.ToString());
        TakeTurns(until: () => hosts.News == "You have been removed from the room." && !hosts.Room.IsShown);
        Assert.Single(guests.Room.Members);
    }

    [Fact]
    public void AStrangerFollowsTheCallInTheChatWatchesTheBattleAndFindsTheRoomAsItWas()
    {
        BecomeFriends();
        // Gives the host one call to all, on the server's account and in the client's model alike,
        // as the client does not read the account again here.
        play.Servers.Accounts.Change(Host, player => player.Info.ChatAll = 1);
        ModelCenter.Player.ChatAll = 1;
        OpenRoom("singleButton");
        host.Obey(Order.Tap, "sendAdRoomButton");
        host.Obey(Order.Tap, "yesButton");
        TakeTurns(until: () => hosts.News.Length > 0);
        // This lambda only reads. The 0 shows that the server has charged for the one call.
        Assert.Equal(0, play.Servers.Accounts.Change(Host, player => player.Info.ChatAll));

        guest.Obey(Order.OpenChat);
        guest.Obey(Order.Tap, "allTab");
        guest.Obey(Order.Tap, "linkButton");
        TakeTurns(until: AreBothThere);
        guest.Obey(Order.Watch);
        // Watching moves the guest to position 12, away from the players' seats.
        TakeTurns(until: () => hosts.Room.Members.Contains((Guest, 12)));
        host.Obey(Order.Tap, "settingButton");
        host.Obey(Order.Tap, "nextMapButton");
        host.Obey(Order.Tap, "forceGearLevelToggle");
        host.Obey(Order.Tap, "applyButton");
        // Rules ends with the gear level switch, so "True" shows that the toggle arrived; the
        // comparison covers the map and the bots' level as well.
        TakeTurns(until: () => guests.Room.Rules.EndsWith("True") && guests.Room.Rules == hosts.Room.Rules);
        // Keeps this view, since hosts moves on with later turns and the room's number and rules
        // are compared after the battle.
        var room = hosts.Room;

        host.Obey(Order.Tap, "startButton");
        TakeTurns(until: () => hosts.IsPlaying && guests.IsPlaying);
        // A watcher brings no hero, so both clients know just the host's.
        Assert.Equal((1, 1), (hosts.Heroes.Length, guests.Heroes.Length));
        host.Obey(Order.Leave);
        TakeTurns(until: () => !guests.IsPlaying);
        Obey(Order.GoHome);

        EnterByNumber(host.Obey, room.Number);
        EnterByNumber(guest.Obey, room.Number);
        TakeTurns(until: AreBothThere);
        Assert.Equal((room.Rules, room.Rules), (hosts.Room.Rules, guests.Room.Rules));
        Assert.Equal([(Host, 0), (Guest, 12)], guests.Room.Members.OrderBy(member => member.Position));
    }

    bool AreBothThere() => hosts.Room is { IsShown: true, Members.Count: 2 } && guests.Room is { IsShown: true, Members.Count: 2 };

    void BecomeFriends()
    {
        SignIn();
        play.Servers.Accounts.Change(accounts =>
        {
            // Needs both players signed in: Single throws unless exactly one human account besides
            // the host exists.
            Guest = accounts.Accounts.Single(account => !account.IsRobot && account.Id != Host).Id;
            accounts.Open(Host).Account.Friends[Guest] = accounts.Open(Guest).Account.Friends[Host] = default;
        });
        // The friendship was written straight into the accounts, so the clients have to read it.
        Obey(Order.ReadFriends);
    }

    void OpenRoom(string kind)
    {
        host.Obey(Order.PlayWithFriends);
        host.Obey(Order.Tap, kind);
        TakeTurns(until: () => hosts.Room.IsShown);
    }

    /// <summary>
    /// Works for either client, whose Obey is passed in. The button is tapped twice: before the
    /// number is typed, and again to send it.
    /// </summary>
    static void EnterByNumber(Func<Order, string, BattleView> tell, string number)
    {
        tell(Order.PlayWithFriends, "");
        tell(Order.Tap, "enterButton");
        tell(Order.Type, number);
        tell(Order.Tap, "enterButton");
    }

    void Invite()
    {
        // An invitation still on show would satisfy the last wait at once, before the new one had
        // arrived.
        TakeTurns(until: () => !guests.IsInvited);
        host.Obey(Order.Invite, Guest.ToString());
        TakeTurns(until: () => guests.IsInvited);
    }
}
