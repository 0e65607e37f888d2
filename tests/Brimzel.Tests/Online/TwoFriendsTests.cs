/*
 * Lets a host in this process and a guest in another meet in the chat, and compares what each sees
 * there and in the list of friends. Meet has to come first: it creates the playthrough with its
 * servers, starts the guest, signs both in and opens the chat. Host and Guest give one order and
 * keep the view that comes back; HostUntil and GuestUntil repeat Wait on that one client until its
 * view fits. A view is as old as its client's last order, so what the other side does must be
 * waited for.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Brimzel.Tests;

/// <summary>Two real clients in two processes who meet in the lobby's chat.</summary>
public sealed class TwoFriendsTests : GameTest
{
    Playthrough play = null!;
    Duellist host = null!;
    SecondClient guest = null!;
    LobbyView hosts = null!;
    LobbyView guests = null!;

    [Fact]
    public void AWriterIsAskedAcceptsIsSeenEverywhereAndIsRemoved()
    {
        Meet();
        Guest(Order.Say, "Hello!");
        HostUntil(() => hosts.Lines.SequenceEqual(["Hello!"]));
        Host(Order.AskWriter);
        GuestUntil(() => guests is { HasNews: true, Asks: 1 });
        Guest(Order.AcceptAsk, hosts.Nickname);
        Assert.Equal([$"{hosts.Nickname} Chat"], guests.Friends);
        HostUntil(() => hosts.Friends.SequenceEqual([$"{guests.Nickname} Chat"]));

        // Given to the client directly, so that guests keeps its last view of the lobby, whose
        // nickname is still needed below.
        guest.Obey(Order.Queue);
        // Both clocks have to move here, since the guest waits for its battle while the host stays
        // in the lobby.
        Await(() => TakeTurn(() => host.Obey(Order.Wait), () => guest.Obey(Order.Wait).IsPlaying));
        Host(Order.OpenFriends);
        Assert.Equal([$"{guests.Nickname} Battle"], hosts.Friends);
        guest.Obey(Order.Leave);

        // Whoever crashes was there until that minute.
        EndGuest();
        // Moves the time on by the three hours that the friend's row must then show.
        play.Skip(TimeSpan.FromHours(3));
        Host(Order.OpenFriends);
        Assert.Equal([$"{guests.Nickname} NoConnect"], hosts.Friends);
        Assert.Equal("3 h ago", Scenes.FindOne<FriendElement>()!.connectStatus_recent.Text);

        guest = StartGuest();
        Guest(Order.SignIn);
        Assert.Single(guests.Friends);
        Host(Order.RemoveFriend);
        // The host removed the friend, yet the guest's list must be empty too: a friendship ends
        // for both.
        Guest(Order.OpenFriends);
        Assert.Empty(guests.Friends);

        // Who asks back has accepted, and the other is told.
        Host(Order.OpenChat);
        Host(Order.AskWriter);
        GuestUntil(() => guests.Asks == 1);
        Guest(Order.OpenChat);
        // AskWriter picks the writer of the first line in view, so the guest needs a line of the
        // host's before it can ask back.
        Host(Order.SayUnchecked, "Again?");
        GuestUntil(() => guests.Lines.Count > 0);
        Guest(Order.AskWriter);
        HostUntil(() => hosts.Friends.Count == 1);
        // Ends the friendship again, so that the friend counted at the end can only have come
        // through the invitation.
        Host(Order.RemoveFriend);

        EndGuest();
        guest = FollowInvitation();
        Guest(Order.SignIn);
        HostUntil(() => hosts.Friends.Count == 1);
    }

    [Fact]
    public void WhoReadsOldLinesIsNotMovedAndAnotherLanguageOnlyHearsWhatIsCalledToAll()
    {
        Meet();
        // Goes straight into the host's log without the server, to give it enough lines to scroll
        // through.
        for (var line = 0; line < 20; line++)
            ChattingServerManager.Instance.ReceiveLog(ChattingServerManager.CHANNEL_TYPE, $"old {line}", "Somebody", 5);

        Host(Order.ScrollUp);
        var oldest = hosts.Lines[0];
        foreach (var line in (string[])["1", "2", "3"])
            Guest(Order.Say, line);
        HostUntil(() => hosts.News == "New messages: 3");
        // The three new lines are announced, but the line at the top of the view stays where it
        // was.
        Assert.Equal(oldest, hosts.Lines[0]);

        Host(Order.SpeakFrench);
        Assert.Empty(hosts.Lines);
        play.Servers.Accounts.Change(accounts => accounts.Accounts.Where(account => !account.IsRobot).Select(account => account.Id)
            .ToList().ForEach(id => accounts.Open(id).Info.ChatAll = 1));
        // The guest starts again after the change, so that it signs in with the changed account.
        EndGuest();
        guest = StartGuest();
        Guest(Order.SignIn);
        Guest(Order.OpenChat);
        // A space must be escaped, because the second client splits its input at spaces and stops
        // reading unless it gets exactly two parts.
        Guest(Order.Say, "to%20my%20channel");
        Guest(Order.CallAll, "to%20all");
        HostUntil(() => hosts.Lines.Count > 0);
        // The line to the guest's own channel was sent first, so had it been let through, it would
        // stand here as well.
        Assert.Equal(["[All] to all"], hosts.Lines);
    }

    [Fact]
    public void NothingThatAStrangerWritesChangesMoreThanTheOwnBalloon()
    {
        // Looks like a colour tag, but has to be drawn letter by letter wherever the name appears.
        const string Name = "[FF0000]";
        Meet();
        play.Servers.Accounts.Change(accounts =>
        {
            var stranger = accounts.Accounts.Single(account => !account.IsRobot && account.Id != play.PlayerId);
            (stranger.Info.Nickname, stranger.Info.ChatAll) = (Name, 1);
        });

        // Each pair holds what is sent and what must be drawn: tags and braces stay as they are,
        // 100 line breaks become 100 spaces, and of 99 accents on one letter 3 are left.
        foreach (var (written, drawn) in ((string, string)[])
        [
            ("[b]bold {0} {1}[-]", "[b]bold {0} {1}[-]"),
            (new string('W', 200), new string('W', 200)),
            ("one" + new string('\n', 100) + "two", "one" + new string(' ', 100) + "two"),
            ("e" + new string('\u0301', 99), "e\u0301\u0301\u0301"),
            ("\u202Eمرحبا بالجميع", "\u202Eمرحبا بالجميع"),
            ("<emoticon_start_>Btn_Enable</emoticon_end_>", "Emoticon"),
        ])
        {
            Guest(Order.SayUnchecked, Uri.EscapeDataString(written));
            // Neighbouring texts begin with different characters, so the first one tells that the
            // new line has come. The whole text is compared only afterwards, where a failure shows
            // both.
            HostUntil(() => hosts.Lines.LastOrDefault()?.Length > 0 && hosts.Lines[^1][0] == drawn[0]);
            Assert.Equal(drawn, hosts.Lines[^1]);
        }

        Guest(Order.AdvertiseRoom, Uri.EscapeDataString("[b]7[/b]:[00FF00]key"));
        HostUntil(() => hosts.Lines[^1] == "Join my room [b]7[/b]! (Unknown:[00FF00]key)");
        var log = Scenes.FindOne<ChattingScrollView>()!.Node.Get<Widget>()!.Bounds;
        Assert.All(Scenes.FindAll<ChattingBalloon>(), balloon =>
        {
            // A balloon may draw no name at all; one that does must show it unchanged.
            Assert.Equal(Name, balloon.nicknameLabel.DrawnText is "" ? Name : balloon.nicknameLabel.DrawnText);
            // Even 200 wide letters or a hundred accents must not push a balloon out of the log or
            // make it taller than 120.
            Assert.InRange(balloon.background.Bounds.Right, log.Left, log.Right);
            Assert.InRange(balloon.background.Height, 1, 120);
        });
        Assert.StartsWith($"{Name} : Join", Scenes.FindOne<ChattingButton>()!.text.DrawnText);
        Assert.Empty(TakeLog(LogLevel.Warning));
    }

    protected override void End()
    {
        guest?.Dispose();
        play?.Dispose();
    }

    /// <summary>Ends the guest as a crash would, and waits until the server has noticed.</summary>
    void EndGuest()
    {
        guest.Dispose();
        // Keeps End from disposing of the same client again if the test fails before a new guest
        // is started.
        guest = null!;
        // The one left in the chat is the host, so it has to be there when this is called.
        Await(() => play.Servers.Presence.InChat.Count == 1);
    }

    SecondClient StartGuest() => new(play.Servers.GateAddress, Path.Combine(DataFolder, "guest"));

    /// <summary>Opens the page whose address the host shares, and starts the guest as that tells.</summary>
    SecondClient FollowInvitation()
    {
        play.Tap("sendFriendButton");
        play.AnswerNextDialog();
        // The address is the last line of the text that was shared last.
        var address = ((RecordingDevice)Device.Current).Shares[^1].Text.Split('\n')[^1];
        using var browser = new HttpClient();
        // The page holds a command line: its first group is the gate's address, its second the
        // link in quotes.
        var options = Regex.Match(browser.GetStringAsync(address).Result, "--server ([^ ]+) --link \"([^\"]+)\"").Groups;
        return new(options[1].Value, Path.Combine(DataFolder, "guest"), options[2].Value);
    }

    void Meet()
    {
        play = new Playthrough();
        (host, guest) = (new Duellist(play), StartGuest());
        foreach (var order in (Order[])[Order.SignIn, Order.OpenChat])
        {
            Host(order);
            Guest(order);
        }
    }

    void Host(Order order, string code = "") => hosts = host.Obey(order, code).Lobby!;

    void Guest(Order order, string code = "") => guests = guest.Obey(order, code).Lobby!;

    void HostUntil(Func<bool> holds) => Await(() => TakeTurn(() => Host(Order.Wait), holds));

    void GuestUntil(Func<bool> holds) => Await(() => TakeTurn(() => Guest(Order.Wait), holds));

    /// <summary>
    /// Takes the turn before asking, so the condition sees the fresh view and at least one turn is
    /// played.
    /// </summary>
    static bool TakeTurn(Action turn, Func<bool> holds)
    {
        turn();
        return holds();
    }
}
