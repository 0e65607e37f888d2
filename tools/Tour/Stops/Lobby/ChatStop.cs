/*
 * Feeds the chat window by calling ReceiveLog directly, so no second player is needed for lines
 * from others, notices or system messages. The window is opened once the chat is connected, and
 * then goes through ordinary lines, hostile ones, the picker, the languages and the tabs. The
 * connection is cut last, since the other views are meant to show a working chat.
 */
using static ChattingServerManager;

namespace Tour;

/// <summary>The chat: lines of every kind, what strangers write to break it, the picker, the languages, and no connection.</summary>
sealed class ChatStop : LobbyStop
{
    /// <summary>
    /// Each entry strains the display in its own way: markup and format placeholders, 200 letters
    /// without a break, a hundred combining marks on one letter, a hundred line breaks, a button's
    /// sprite passed off as an emoticon, and scripts of both directions in one line.
    /// </summary>
    static readonly (string Nickname, string Text)[] Nasty =
    [
        ("[FF0000]", "[00FF00]green[-] [b]bold {0} {1}"),
        ("[b]", new string('W', 200)),
        ("Zalgo", "H" + new string('\u0301', 100) + "e" + new string('\u0323', 100) + "llo"),
        ("Breaker", "one" + new string('\n', 100) + "two"),
        ("Thief", EMOTICON_START + "Btn_Enable" + EMOTICON_END),
        ("נגב", "مرحبا بالجميع! 안녕하세요 สวัสดีครับ こんにちは 您好 Xin chào các bạn"),
    ];

    protected override void Visit()
    {
        var (lobby, chat) = (LobbySceneUIController.Instance, ChattingServerManager.Instance);
        play.Until(() => chat.IsConnected);
        lobby.OpenChattingWindow();
        Look("empty");

        chat.ReceiveLog(CHANNEL_TYPE, "Hello! Anyone up for a battle?", "Aldric", 10001, (eLeague)4);
        chat.ReceiveLog(CHANNEL_TYPE, "I have been waiting for half an hour, and nobody has joined my room so far. Is it me?", "Aldric", 10001, (eLeague)4);
        // No nickname and the player's own id make this the player's own line.
        chat.ReceiveLog(CHANNEL_TYPE, "Sure, one moment!", null, play.PlayerId, (eLeague)2);
        chat.ReceiveLog(ALL_TYPE, "The arena opens in five minutes", "Pipkin", 10002, (eLeague)9);
        chat.ReceiveLog(ALL_TYPE, "4711:server_name_home", "Pipkin", 10002, (eLeague)9, isLink: true);
        chat.ReceiveLog(NOTICE_TYPE, "Aldric has found the Legend Rune Sword!", textColorType: eTextColorType.Rainbow);
        chat.ReceiveLog(SYSTEM_TYPE, "Chat is paused for a few seconds.");
        chat.ReceiveLog(CHANNEL_TYPE, ConvertEmoticonFormat("Emoticon2_Happy"), "Aldric", 10001, (eLeague)4);
        Look("lines");

        // The id follows from the nickname's length, 10006 for "[b]" and 10011 for "[FF0000]", so
        // it stays clear of 10001 and 10002 used above.
        foreach (var (nickname, text) in Nasty)
            chat.ReceiveLog(CHANNEL_TYPE, text, nickname, 10003 + nickname.Length, (eLeague)6);
        Scenes.FindOne<ChattingWindow>()!.input.SetText("안녕하세요 สวัสดีครับ こんにちは 您好 Xin chào مرحبا");
        Look("strangers");

        play.Tap("emojiButton");
        Look("picker");
        // The same button closes the picker again, so that it does not cover the next views.
        play.Tap("emojiButton");

        play.Tap("languageTypeButton");
        play.Seconds(0.5);
        play.Tap(Scenes.FindAll<ChatLanguageElement>()[3].Node);
        Look("languages");
        lobby.BackPress();
        play.Seconds(0.5);

        Scenes.FindOne<ChattingWindow>()!.sideTabContoller.SetTab(0);
        Look("everyone");

        // A row that no log uses so far.
        var window = Scenes.FindOne<ChattingWindow>()!;
        window.chattingScrollView.Node.Active = false;
        // The prefab is found by the class's name, so the two must be renamed together. It goes
        // beside the hidden list, where the bare row can be seen by itself.
        var spare = Node.Spawn(nameof(ChatLogElement), window.chattingScrollView.Node.Parent!);
        Look("spare");
        spare.Destroy();

        chat.ForceDisconnect();
        Look("disconnected");
    }
}
