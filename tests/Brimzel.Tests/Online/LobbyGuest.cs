/*
 * Reads and works the lobby's friends and chat screens for one client. LobbyView.Take copies what
 * is on show into a record, which BattleView.Take includes in its own; LobbyGuest.Obey carries out
 * a single order by taps, keys or direct calls to the chat manager, then gives the game time to
 * react. Orders rely on the screen left by earlier ones: Say types into whatever has the focus, so
 * OpenChat comes before it.
 */
using Engine;

namespace Brimzel.Tests;

/// <summary>What one client shows of its friends and of the chat.</summary>
/// <param name="Lines">The balloons in view, from the top, as they are drawn.</param>
/// <param name="Friends">Name and whereabouts of each friend in the list.</param>
/// <param name="HasNews">Whether the home page's mark for friends is lit.</param>
sealed record LobbyView(string Nickname, List<string> Lines, List<string> Friends, int Asks, bool HasNews, string News)
{
    public static LobbyView? Take()
    {
        // BattleView passes this null on as its Lobby, so a test can tell a hidden lobby from an
        // empty one.
        if (LobbySceneUIController.Instance is not { IsShown: true })
            return null;

        // A higher Y is nearer the top, so descending order gives the lines as a reader meets
        // them.
        var rows = Scenes.FindAll<ChattingLogElement>().OrderByDescending(row => row.Node.Position.Y);
        var friends = ModelCenter.Friends;
        // News is filled only while the new message button is in view, and is empty otherwise.
        return new(
            ModelCenter.Player.Nickname,
            [.. rows.SelectMany(row => row.Node.All<ChattingBalloon>(hidden: false)).Select(balloon => balloon.text.DrawnText)],
            friends.gameFriendInfoList.ConvertAll(
                friend => $"{friend.friendGameInfo.PlayerIconInfo?.Nickname} {friend.friendGameInfo.ConnectionType}"),
            friends.gameFriendAskInfoList.Count(ask => ask.PlayerId > 100_000),
            ModelCenter.Guide.MarkOf(eGuideType.Friends).IsNew,
            Scenes.FindOne<ChattingScrollView>() is { newMessageButton.Node.Shown: true } log ? log.newMessageLabel.Text : "");
    }
}

/// <summary>Works the lobby's social screens by taps and keys, on orders.</summary>
static class LobbyGuest
{
    /// <summary>
    /// Orders that are not listed here do nothing. The code is escaped text for the chat orders and
    /// a nickname for AcceptAsk.
    /// </summary>
    public static void Obey(Playthrough play, Order order, string code)
    {
        switch (order)
        {
            case Order.OpenChat:
                CloseAll(play);
                play.Until(() => ChattingServerManager.Instance.IsConnected);
                play.Tap("chattingButton");
                // Waits for the focus, without which the text of a following Say would miss the
                // input box.
                play.Until(() => Scenes.FindOne<ChattingWindow>()?.input.HasFocus == true);
                break;
            case Order.Say:
                // Escaping lets an order carry any character: "a%20b" is typed as "a b".
                Inject.Text(Uri.UnescapeDataString(code));
                Inject.Tap(Key.Enter);
                play.Seconds(1.1);
                break;
            case Order.CallAll:
                play.Tap("megaphoneButton");
                Obey(play, Order.Say, code);
                break;
            case Order.SayUnchecked:
                // Hands the text to the chat manager directly, so nothing that the input box does
                // to a line applies.
                ChattingServerManager.Instance.SendChatToChannel(Uri.UnescapeDataString(code), isEmoticon: false);
                play.Seconds(1.1);
                break;
            case Order.AdvertiseRoom:
                // Sets the client's own count only; the account on the server stays as it is.
                ModelCenter.Player.ChatAll = 1;
                ChattingServerManager.Instance.SendChatToAll(Uri.UnescapeDataString(code), isLink: true, isEmoticon: false);
                play.Seconds(0.1);
                break;
            case Order.ScrollUp:
                // The wheel is turned over the middle of the list, so that the list is what
                // scrolls.
                Inject.Wheel(Ui.ToScreen(Hand.MiddleOf(Hand.Find("chattingScrollView"))), 20);
                play.Seconds(1);
                break;
            case Order.SpeakFrench:
                play.Tap("languageTypeButton");
                play.Tap(Scenes.FindAll<ChatLanguageElement>().Single(row => row.ChannelLanguageType == eChannelLanguageType.French).Node);
                play.Tap("usable");
                play.Tap("yesButton");
                // Being connected is not enough, as that may still be the channel of the former
                // language.
                play.Until(() => ChattingServerManager.Instance is { IsConnected: true, LanguageType: eChannelLanguageType.French });
                play.Seconds(0.5);
                break;
            case Order.AskWriter:
                play.Tap(Scenes.FindAll<ChattingLogElement>().First(row => row.otherGroup.nicknameGroup.Node.Shown)
                    .otherGroup.nicknameGroup.Node);
                play.Seconds(0.3);
                play.Tap(Hand.Find("entry", 1));
                play.Seconds(0.5);
                break;
            case Order.OpenFriends:
                CloseAll(play);
                // Lets the friends model's update delay pass before the page is opened.
                play.Seconds(FriendsModel.UPDATEDELAY_SEC);
                play.Tap("friendsButton");
                play.Seconds(0.5);
                break;
            case Order.AcceptAsk:
                Obey(play, Order.OpenFriends, "");
                play.Tap("asksTab");
                // Taps the button inside the row of that nickname, since other rows have one of
                // the same name. Single throws when no ask or several match.
                play.Tap(Scenes.FindAll<FriendAskElement>().Single(row => row.userIconInfo.nickNameLabel!.Text == code)
                    .Node.Search("acceptButton")!);
                play.Seconds(0.5);
                break;
            case Order.RemoveFriend:
                Obey(play, Order.OpenFriends, "");
                // Names no friend and ignores the code, so it suits a list that holds just one.
                play.Tap("deleteFriend");
                play.Tap("yesButton");
                play.Seconds(0.5);
                break;
        }
    }

    static void CloseAll(Playthrough play)
    {
        // Takes the keyboard from the chat's input before the popups are answered, so the next
        // order starts from a plain lobby.
        TextBox.Focused?.Blur();
        play.AnswerPopups();
    }
}
