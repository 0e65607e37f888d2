/*
 * Pictures each tab of the friends' window, from empty to full. The first views show what the
 * account has; after the search, made-up friends and met players are put straight into the
 * client's friends model, and the window is told or its tab opened to show them. Friend and Icon
 * derive all they fill in from a number, so each run gives the same rows.
 */
using Tolvan;

namespace Tour;

/// <summary>The friends' window: nobody, asks, a full list with all gifts sent, the search's card, and those met in battle.</summary>
sealed class FriendsStop : LobbyStop
{
    /// <summary>
    /// Friends use the numbers 1 to 50 and met players 60 to 64, so no id occurs twice.
    /// </summary>
    const long FirstRobot = 10000;

    protected override void Visit()
    {
        var (lobby, friends) = (LobbySceneUIController.Instance, ModelCenter.Friends);
        lobby.OpenFriendsWindow();
        Look("nobody");
        play.Tap("asksTab");
        Look("asks");

        play.Tap("nicknameInput");
        Inject.Text("pipkin");
        play.Seconds(0.1);
        Inject.Tap(Key.Enter);
        Look("found");
        lobby.BackPress();
        play.Seconds(0.5);

        // Gifts count as sent to the first twenty of the fifty friends.
        friends.SetFriendGameList(new()
        {
            FriendGameInfos = [.. Enumerable.Range(1, 50).Select(Friend)],
            FriendGiftSends = [.. Enumerable.Range(1, 20).Select(number => FirstRobot + number)],
        });
        friends.ExecuteOnFriendListUpdate();
        play.Tap("friendsTab");
        Look("full");
        Scenes.FindOne<GameFriendsController>()!.scrollView.Amount = 0.85f;
        Look("away");

        friends.SetRecommendHeroInfos([.. Enumerable.Range(60, 5).Select(number => new HeroInfo
        {
            PlayerId = FirstRobot + number,
            PlayerIconInfo = Icon(number),
        })]);
        friends.RecommendInfos[1].isAlreadySend = true;
        play.Tap("metTab");
        Look("met");
    }

    /// <summary>
    /// The absence grows with the square of the number: friend 5 was last here 25 hours ago, friend
    /// 50 2500 hours.
    /// </summary>
    static FriendGameInfo Friend(int number) => new()
    {
        FriendPlayerId = FirstRobot + number,
        ConnectionType = (ePlayerConnectionType)(number % 3),
        LastConnectedTime = GameConfig.NowTime.AddHours(-number * number),
        PlayerIconInfo = Icon(number),
    };

    /// <summary>
    /// Every seventh name is a long one with a bracketed prefix. Number 7 also gets icon 103 and
    /// league 8; leagues stay within 1 to 13.
    /// </summary>
    static PlayerIconInfo Icon(int number) => new()
    {
        Nickname = number % 7 == 0 ? "[FF0000]WWWWWWWWWWWW" : $"Player {number}",
        SelPIcon = 101 + (number / 3 % 3),
        League = (byte)(1 + (number % 13)),
    };
}
