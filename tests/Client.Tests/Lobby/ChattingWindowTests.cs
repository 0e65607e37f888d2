/*
 * Checks the chat window and the home page's strip by typing, tapping and scrolling. Lines come by
 * two ways: Say types into the input and sends through the server, while Write and ReceiveLog put
 * a stranger's line straight into the client's ChattingServerManager. Hears waits for the newest
 * line of a category in that manager's log, and Rows reads the elements on the screen. OpenChat
 * must come first in the window's tests, as it waits for the connection and the input's focus.
 */
using Tolvan;
using static ChattingServerManager;

namespace Client.Tests;

/// <summary>The lobby's chat, written and read as a player does, through the real chat server.</summary>
public sealed class ChattingWindowTests : LobbyTest
{
    /// <summary>
    /// Lines from this id are drawn in a row's otherGroup, while the player's own use meGroup.
    /// </summary>
    const long Stranger = 10001;

    static ChattingServerManager Chat => ChattingServerManager.Instance;

    static ChattingWindow Window => Scenes.FindOne<ChattingWindow>()!;

    static ChattingScrollView View => Window.chattingScrollView;

    [Fact]
    public void APlayerWritesLineAfterLineWithoutTheMouse()
    {
        OpenChat();
        Say("Hello!");
        // The line break in the clipboard must arrive as a single space, since a chat line has no
        // breaks.
        Device.Current.Clipboard = "two\r\nlines";
        Inject.Tap(Key.V, control: true);
        Say("");
        Hears("two lines");

        // The last syllable is still open when the button is pressed.
        Play.Seconds(3);
        Inject.Text("안녕하세");
        // The composed syllable is not yet part of the typed text, so the button has to take it in
        // before sending.
        Inject.Compose("요");
        Play.Seconds(0.1);
        Play.Tap("submitButton");
        Hears("안녕하세요");
        Assert.Equal(("", true), (Window.input.Text, Window.input.HasFocus));

        // These pauses stay clear of the flood limit, which refuses the fourth of four quick
        // lines.
        Play.Seconds(3);
        // The limit of 100 counts characters, not bytes: é takes two bytes in UTF-8, and a hundred
        // of them still pass.
        Say(new string('é', 100));
        Hears(new string('é', 100));
        Inject.Text(new string('é', 100) + "!");
        Play.Seconds(0.1);
        Assert.Equal(Color.Red, Window.input.TypingColor);
        Say("");
        // The line of 101 characters is refused and stays in the input for mending.
        Assert.Equal(101, Window.input.Text.Length);

        // The first Escape takes the focus from the input, and the second closes the window.
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.True(Window is { IsShown: true, input.HasFocus: false });
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.Empty(Lobby.commonWindow.childrenWindows);
    }

    [Fact]
    public void ALanguageThatCouldNotBeReachedCanBeChosenAgainAtOnce()
    {
        OpenChat();
        Window.OnClickChatLanguagePopupButton();
        Play.Seconds(1);
        var (door, popup) = (Play.Servers.Chat, Window.chatLanguagePopup);
        var port = door.Port;
        // The chat server's door is moved to a port where the client does not find it, so the
        // change of language fails.
        door.Port = 1;
        Play.Tap(Scenes.FindAll<ChatLanguageElement>().Single(row => row.ChannelLanguageType == eChannelLanguageType.French).Node);
        popup.OnClickApplyButton();
        Play.Tap("yesButton");
        Play.AnswerNextDialog();

        door.Port = port;
        // A failed change must not start the waiting time that follows a successful one.
        popup.OnClickApplyButton();
        Play.Tap("yesButton");
        Play.Until(() => Chat is { IsConnected: true, LanguageType: eChannelLanguageType.French });
    }

    [Theory]
    [InlineData("hi \U0001F600")]
    [InlineData("what a wanker")]
    public void ForbiddenLinesAreRefusedAndCanBeMended(string line)
    {
        OpenChat();
        Say(line);
        Assert.Equal("That contains words or characters that cannot be used.", Hand.Read("systemMessageUI"));
        // The refused text stays in the input, so that the player can correct it.
        Assert.Equal(line, Window.input.Text);
    }

    [Fact]
    public void AFloodIsCountedDownAndKeepsTheText()
    {
        OpenChat();
        foreach (var line in (string[])["1", "2", "3", "4"])
            Say(line);
        // Three lines went out. The fourth is held back in the input while the button counts down
        // from seven seconds.
        Assert.Equal(("(7s)", "4"), (Window.writing.submitButtonLabel.Text, Window.input.Text));

        // Typing goes on during the countdown, but the Enter at its end sends nothing.
        Say(" patience");
        Assert.Equal("4 patience", Window.input.Text);
        Play.Seconds(7.5);
        Assert.Equal("Send", Window.writing.submitButtonLabel.Text);
        Say("");
        Hears("4 patience");
    }

    [Fact]
    public void WhatIsPickedLeavesTheUnfinishedLineAndAMegaphoneCallsToAll()
    {
        OpenChat();
        Inject.Text("unfinished");
        Play.Seconds(0.1);
        Play.Tap("emojiButton");
        Play.Tap(Scenes.FindAll<EmoticonElement>()[4].Node);
        Hears(ConvertEmoticonFormat("Emoticon2_Happy"));
        // A picked phrase is sent by itself, without touching the line in the input or closing the
        // picker.
        Window.writing.emojiPopup.Submit("Good game!", isEmoticon: false);
        Hears("Good game!");
        Assert.Equal(("unfinished", true), (Window.input.Text, Hand.Sees("emojiPopup")));

        Inject.Tap(Key.Escape);
        Play.Seconds(0.1);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.1);
        // Two Escapes would close a window with a focused input. Here the picker uses up one of
        // them, so the window stays.
        Assert.Equal((true, false), (Window.IsShown, Hand.Sees("emojiPopup")));

        Play.Tap("allTab");
        // The tab for calls to all has no input until a megaphone is used.
        Assert.False(Hand.Sees("input"));
        Play.Tap("megaphoneButton");
        Play.Tap("noButton");
        Play.Seconds(0.5);
        Assert.False(Hand.Sees("input"));

        // The megaphone is given on both sides: the client checks its own count, and the server
        // has to accept the call.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Info.ChatAll = 1);
        ModelCenter.Player.ChatAll = 1;
        Play.Tap("megaphoneButton");
        Play.Tap("submitButton");
        Hears("unfinished", ALL_TYPE);
        Play.Seconds(0.1);
        // The call spends the one megaphone and takes the input away again.
        Assert.Equal(("0", false), (Window.megaphoneCountLabel.Text, Hand.Sees("input")));
        Assert.Equal("[All] unfinished", Rows().Single().meGroup.text.Text);

        // The first tab takes the open picker away with the input.
        Play.Tap("channelTab");
        Play.Tap("emojiButton");
        Play.Tap("allTab");
        // With the picker already gone, a single Escape closes the window.
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.Empty(Lobby.commonWindow.childrenWindows);
    }

    [Fact]
    public void TheWheelReachesTheOldestLineAndNewOnesDoNotMoveTheView()
    {
        OpenChat();
        for (var line = 1; line <= 60; line++)
            Write($"line {line}");

        // Sixty lines need fewer than twenty elements, so rows exist just for the part of the log
        // in view.
        Assert.Equal(("line 60", true), (Rows().Last().otherGroup.text.Text, Rows().Count < 20));
        var middle = Hand.MiddleOf(View.Node);
        Inject.Wheel(Ui.ToScreen(middle), 100);
        Play.Seconds(2);
        Assert.Equal(("line 11", 0), (Rows()[0].otherGroup.text.Text, View.scrollView.Amount));
        // Consecutive lines of one sender show the nickname on the first alone.
        Assert.Equal([true, false], Rows().Take(2).Select(row => row.otherGroup.nicknameGroup.Node.Active));

        // One notch away from the newest line is far enough to be left alone.
        Inject.Wheel(Ui.ToScreen(middle), -100);
        Play.Seconds(2);
        Inject.Wheel(Ui.ToScreen(middle), 1);
        Play.Seconds(1);
        var place = View.scrollView.Node.Position;
        for (var line = 1; line <= 3; line++)
            Write("news");
        // A reader who has scrolled up keeps the place, and new lines are merely counted on the
        // button.
        Assert.Equal((place, "New messages: 3"), (View.scrollView.Node.Position, View.newMessageLabel.Text));

        Play.Tap("newMessageButton");
        Play.Seconds(0.1);
        Assert.Equal((1, false, false),
            (View.scrollView.Amount, Hand.Sees("newMessageButton"), Hand.Sees("moveToBottomButton")));

        Play.Tap("allTab");
        // The other tab has no lines, so there is nothing to scroll.
        Assert.False(Hand.Sees("scrollThumb"));
    }

    [Fact]
    public void ALanguageStartsEmptyIsKeptAndCannotBeChangedAgainAtOnce()
    {
        OpenChat();
        Write("hello");
        Speak(eChannelLanguageType.French);
        Play.Tap("yesButton");
        Play.Until(() => Window.channelLabel.Text == "Français");
        Assert.Empty(Rows());

        Speak(eChannelLanguageType.Thai);
        // The second change comes too soon and is answered with a message instead of the question.
        Assert.StartsWith("You changed the chat language a moment ago.", Hand.Read("CommonPopup/desc"));
        Play.RestartClient();
        OpenChat();
        Assert.Equal("Français", Window.channelLabel.Text);

        // Or the clock was wrong when it was changed.
        Option.Instance.CheckOutChattingLanguage = GameConfig.NowTime.AddDays(400).ToStoredText();
        Speak(eChannelLanguageType.Thai);
        Play.Tap("yesButton");
        Play.Until(() => Chat is { IsConnected: true, LanguageType: eChannelLanguageType.Thai });

        void Speak(eChannelLanguageType language)
        {
            Play.Tap("languageTypeButton");
            Play.Seconds(0.5);
            Play.Tap(Scenes.FindAll<ChatLanguageElement>().Single(row => row.ChannelLanguageType == language).Node);
            Play.Tap("applyButton");
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void TheChatComesBackWithItsLinesAfterTheServersHaveDied()
    {
        var play = Play;
        using var line = new FaultyLine(() => play.Servers.Address, play.KillServers);
        OpenChat();
        Write("before");
        Play.KillServers();
        Hear(() => Hand.Sees("reconnectButton"));
        // While the connection is down, the offer to reconnect replaces the lines.
        Assert.False(Hand.Sees("chattingScrollView"));

        Play.Tap("reconnectButton");
        // The first line was written into the client alone and never reached the server, so it can
        // return just from the client's own log.
        Play.Until(() => Rows().Count == 1);
        Play.Tap("input");
        Say("after");
        Hears("after");
        Assert.Equal(2, Rows().Count);
    }

    [Fact]
    public void ARoomsLinkLeadsToTheModePageFirstAndAsksNothingWithoutIt()
    {
        OpenChat();
        // A link's text holds the room before the colon and the key of the server's name after it.
        Write("4711:server_name_home", isLink: true);
        var modePage = Lobby.Links.Rows[LobbyTarget.BattleRoom];
        // Without a link to the mode page, the way into the room must end quietly, with no popup.
        Lobby.Links.Rows.Remove(LobbyTarget.BattleRoom);
        Lobby.GoFriendRoom("4711");
        Play.Seconds(1);
        Assert.False(DialogManager.Instance.IsShowPopup);

        // The row goes back before the tap, which now has to reach the page first and then ask for
        // the room.
        Lobby.Links.Rows.Add(LobbyTarget.BattleRoom, modePage);
        Play.Tap("linkButton");
        Play.Until(() => DialogManager.Instance.IsShowPopup, what: "the refusal of a room that does not exist");
        Assert.Equal(LobbyTarget.BattleRoom, Lobby.CurrentPage);
    }

    [Fact]
    public void ANicknameLeadsToTheProfileAndToFriendship()
    {
        OpenChat();
        Write("hello");
        Choose(1);
        Hear(() => ModelCenter.Friends.FindFriend(Stranger) != null);

        Choose(0);
        Play.Until(() => Scenes.FindOne<UserInfoPopup>() is { IsShown: true });

        // Opens the menu at the nickname and taps the entry with that index: 0 leads to the
        // profile, 1 to friendship.
        void Choose(int entry)
        {
            Play.Tap(Rows().Single().otherGroup.nicknameGroup.Node);
            Play.Seconds(0.3);
            Play.Tap(Hand.Find("entry", entry));
            Play.Seconds(0.3);
        }
    }

    /// <summary>
    /// Markup and braces stay plain letters, line breaks become spaces, and six accents on one
    /// letter are cut to three. A closed emoticon tag with a foreign name gives the word Emoticon,
    /// while an unclosed one stays text.
    /// </summary>
    [Theory]
    [InlineData("[FF0000]red[-] {0} [b]", "[FF0000]red[-] {0} [b]")]
    [InlineData("a\n\n\nb", "a   b")]
    [InlineData("Z\u0301\u0301\u0301\u0301\u0301\u0301a", "Z\u0301\u0301\u0301a")]
    [InlineData("<emoticon_start_>Btn_Enable</emoticon_end_>", "Emoticon")]
    [InlineData("<emoticon_start_>Btn_Enable", "<emoticon_start_>Btn_Enable")]
    public void WhatAStrangerWritesIsShownAsLetters(string written, string shown)
    {
        OpenChat();
        Write(written, "[b]");
        Write("[b]7[/b]:[FF0000]key", "[b]", isLink: true);

        var balloons = Rows().ConvertAll(row => row.otherGroup);
        Assert.Equal((shown, "[b]"), (balloons[0].text.DrawnText, balloons[0].nicknameLabel.DrawnText));
        // A server name that is not known is shown as Unknown with its key, again without reading
        // the markup.
        Assert.Equal("Join my room [b]7[/b]! (Unknown:[FF0000]key)", balloons[1].text.DrawnText);
        Assert.Empty(TakeLog(LogLevel.Warning));
    }

    [Fact]
    public void OnlyCallsToAllAndNoticesRunThroughTheHomePagesStrip()
    {
        Play.EnterLobby().Until(() => Chat.IsConnected);
        var strip = Scenes.FindOne<ChattingButton>()!;
        Chat.ReceiveLog(CHANNEL_TYPE, "to my channel", "Pipkin", Stranger);
        // The caption is still there, so the channel's line has not entered the strip.
        Assert.True(strip.caption.Active);

        Chat.ReceiveLog(ALL_TYPE, ConvertEmoticonFormat("Emoticon_Happy"), "[b]", Stranger);
        Assert.Equal(("[b] : (Emoticon)", false), (strip.text.DrawnText, strip.caption.Active));
        var start = strip.text.Node.Position;
        Play.Seconds(3);
        // A short line fits and stands still. The garbage measured now is the yardstick for the
        // running line below.
        Assert.Equal(start, strip.text.Node.Position);
        var garbageAtRest = LeastGarbage();

        Chat.ReceiveLog(ALL_TYPE, "[FF0000]a line that is far too long for the strip", "Pipkin", Stranger);
        Assert.Equal("Pipkin : [FF0000]a line that is far too long for the strip", strip.text.DrawnText);
        Play.Seconds(1.9);
        Assert.Equal(start, strip.text.Node.Position);
        Play.Seconds(1.1);
        // The long line rests for two seconds and then moves 75 units a second. After 1.9 + 1.1 =
        // 3 seconds it has run for one second, hence 75 to the left.
        Assert.Equal(start.X - 75, strip.text.Node.Position.X, 3f);
        // Moving the text must allocate no more than standing still does.
        Assert.Equal(garbageAtRest, LeastGarbage());
        // A copy follows at the text's width plus a gap of 10, so the line runs round without a
        // hole. The distance is taken without its sign, as either may be ahead.
        Assert.Equal(strip.text.Width + 10, MathF.Abs(strip.textCopy.Node.Position.X - strip.text.Node.Position.X), 2f);

        // The line outlasts a change of scene, and a rare find comes with its own colours.
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        // The strip found before belonged to the scene that was left, so it is looked up again.
        strip = Scenes.FindOne<ChattingButton>()!;
        Assert.StartsWith("Pipkin", strip.text.Text);
        Play.Until(() => Chat.IsConnected);
        // The find is announced by the server, with a nickname that looks like markup and must
        // still be drawn as letters.
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Info.Nickname = "[b]";
            var legend = EquipmentData.Instance.Rows.First(item => item.Rarity == (int)eEquipmentRarity.Legend);
            player.AnnounceFind(legend.Id, eEquipTpGetType.ProductBuy);
        });
        Hears(NOTICE_TYPE, text => text.Length > 0);
        Play.Seconds(0.5);
        Assert.StartsWith("[b] ", strip.text.DrawnText);
        Assert.NotEqual(Color.White, strip.text.Color);
    }

    /// <summary>The garbage of the quietest quarter of a second: the servers' answers arrive when they will.</summary>
    long LeastGarbage() => Garbage(() => Play.Seconds(0.25), tries: 20);

    /// <summary>
    /// Positions grow upwards, so the descending order gives the rows from top to bottom, the
    /// oldest first.
    /// </summary>
    static List<ChattingLogElement> Rows() =>
        [.. Scenes.FindAll<ChattingLogElement>().OrderByDescending(row => row.Node.Position.Y)];

    /// <summary>
    /// The line goes straight into the client's log without the server, so it escapes the filters
    /// and the flood limit that Say meets. A link is filed under the calls to all.
    /// </summary>
    static void Write(string text, string nickname = "Pipkin", bool isLink = false) =>
        Chat.ReceiveLog(isLink ? ALL_TYPE : CHANNEL_TYPE, text, nickname, Stranger, isLink: isLink);

    void OpenChat()
    {
        // The chat connects after the lobby is entered, and a window opened earlier could not yet
        // send.
        Play.EnterLobby().Until(() => Chat.IsConnected);
        Play.Tap("chattingButton");
        Play.Until(() => Scenes.FindOne<ChattingWindow>()?.input.HasFocus == true);
        Play.Seconds(0.5);
    }

    /// <summary>
    /// An empty text just presses Enter, which sends whatever already stands in the input.
    /// </summary>
    void Say(string text)
    {
        Inject.Text(text);
        Inject.Tap(Key.Enter);
        Play.Seconds(0.1);
    }

    void Hears(string text, ushort category = CHANNEL_TYPE) => Hears(category, line => line == text);

    /// <summary>
    /// Just the newest line of the category is looked at, so a line must be awaited before the next
    /// one is sent.
    /// </summary>
    void Hears(ushort category, Func<string, bool> isIt) => Hear(() => Chat.GetLogs(category).Last is { } line && isIt(line.Value.text));
}
