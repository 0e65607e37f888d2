/*
 * Works the friends' window through asks, searches, gifts, removal, sharing and rivals met in
 * battle. OpenAsks, Search and Leave do the common taps, and Friends gives the client's model to
 * compare with the screen. Some tests write straight into that model or into the account to reach
 * states that taps would reach slowly. The short waits between taps give the servers' answers and
 * the animations time to arrive.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The friends' window, worked by taps against the real servers, whose robots ask, accept and return gifts.</summary>
public sealed class FriendsTests : LobbyTest
{
    static FriendsModel Friends => ModelCenter.Friends;

    /// <summary>
    /// Looked up on each read, so it can still be used after Reopen has restarted the client.
    /// </summary>
    static CheckGuide HomeMark => Hand.Find("friendsButton/guide").Get<CheckGuide>()!;

    [Fact]
    public void AsksAreAnsweredAndTheirMarksStayGone()
    {
        Play.EnterLobby();
        Assert.True(HomeMark.isNew);
        OpenAsks();
        Assert.Equal("3", Hand.Read("asksTab/mainGroup/count"));

        // The ids are copied into a list before the answers take the rows away.
        var asks = Scenes.FindAll<FriendAskElement>().Select(row => row.PlayerId).ToList();
        Answer("acceptButton");
        Answer("acceptButton");
        Answer("rejectButton");
        Assert.True(Hand.Sees("gameFriendsAskPage/emptyLabel"));
        Play.Tap("friendsTab");
        Play.Seconds(0.5);
        // The first two asks were accepted and the third rejected, so just those two ids may
        // appear, in whatever order.
        Assert.Equal(asks.Take(2).Order(), Scenes.FindAll<FriendElement>().Select(row => row.PlayerId).Order());
        Assert.Equal("In the lobby", Scenes.FindAll<FriendElement>()[0].connectStatus_state.Text);

        // A name may look like mark-up.
        Friends.gameFriendInfoList[0].friendGameInfo.PlayerIconInfo!.Nickname = "[FF0000]";
        // The name was written straight into the model, so the event is raised by hand to redraw
        // the rows.
        Friends.ExecuteOnFriendListUpdate();
        // DrawnText is what reaches the screen, so the row is found only if the brackets are drawn
        // and not taken for a colour.
        Play.Tap(Scenes.FindAll<FriendElement>().Single(row => row.userIconInfo.nickNameLabel!.DrawnText == "[FF0000]").sendGiftGroup);
        Play.Seconds(0.5);
        Assert.StartsWith("Send a gift to [FF0000]?", Hand.Find("CommonPopup/desc").Get<Label>()!.DrawnText);
        Play.Tap("yesButton");
        Play.Seconds(0.5);

        Leave();
        Assert.False(HomeMark.isNew);
        Reopen();
        // One gift of twenty was sent before the restart, hence 19/20, and both friends are still
        // there.
        Assert.Equal((2, "19/20", false), (Scenes.FindAll<FriendElement>().Count, Hand.Read("giftCount"), HomeMark.isNew));
        // A new day gives the full twenty gifts back.
        Play.Skip(TimeSpan.FromDays(1));
        Reopen();
        Assert.Equal("20/20", Hand.Read("giftCount"));

        void Reopen()
        {
            Play.RestartClient();
            Play.EnterLobby().Tap("friendsButton");
            Play.Seconds(0.5);
        }

        void Answer(string button)
        {
            Play.Tap(button);
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void ANameIsSearchedForWhateverItsCaseAndTheOwnOneNot()
    {
        Play.EnterLobby();
        OpenAsks();
        // The player's own name is put in capitals, so the refusal has to ignore case as well.
        foreach (var (name, answer) in ((string, string)[])
            [("", "Please enter a nickname."), (Player.Nickname.ToUpperInvariant(), "That name cannot be searched for.")])
        {
            Search(name);
            Assert.Equal(answer, Hand.Read("systemMessageUI"));
            // Lets the message pass before the next search is judged by the same label.
            Play.Seconds(2);
        }

        Search("Nobody at all");
        Assert.Contains("could not be found", Hand.Read("CommonPopup/desc"));
        Play.AnswerDialogs();

        // Lower case and a trailing space must still find the player, who is shown under the
        // proper spelling.
        Search("pipkin ");
        Play.Until(() => Hand.Sees("sendButton"));
        Assert.Equal("Pipkin", Hand.Read("requestFriendPopup/nicknameLabel"));
        Play.Tap("userButton");
        Play.Until(() => Scenes.FindOne<UserInfoPopup>() is { IsShown: true });
        Play.Seconds(0.5);
        // The back key closes the player's details, and the request popup beneath must remain for
        // sendButton to be tapped.
        Leave();
        Play.Tap("sendButton");
        // The friend has to be in the list before the second search, whose refusal depends on it.
        Hear(() => Friends.gameFriendInfoList.Count == 1);

        Search("PIPKIN");
        Play.Tap("sendButton");
        Play.Seconds(0.1);
        Assert.Equal("You are already friends.", Hand.Read("systemMessageUI"));
    }

    [Fact]
    public void AFriendIsGivenAGiftWhichARobotReturnsAndCanBeRemoved()
    {
        Play.EnterLobby();
        OpenAsks();
        Search("Pipkin");
        Play.Tap("sendButton");
        Hear(() => Friends.gameFriendInfoList.Count == 1);
        Play.Tap("friendsTab");
        Play.Seconds(0.5);
        var pipkin = Scenes.FindOne<FriendElement>()!;
        Assert.Equal((true, "In the lobby"), (pipkin.newMark!.Active, pipkin.connectStatus_state.Text));

        Play.Tap("sendGiftGroup");
        Play.Tap("yesButton");
        Play.Seconds(0.5);
        Assert.Equal((false, "19/20"), (Hand.Sees("sendGiftGroup"), Hand.Read("giftCount")));
        // The robot's return gift comes as mail, so the list is requested before it is searched
        // for the robot's name.
        WebManager.Instance.RequestMailList(null);
        Play.Seconds(0.1);
        Assert.Contains(Player.MailInfos, mail => mail.Title!.Contains("Pipkin") || mail.Contents!.Contains("Pipkin"));

        Play.Tap("deleteFriend");
        Play.Tap("yesButton");
        // Pipkin was the only friend, so removal has to bring up the label of the empty list.
        Play.Until(() => Hand.Sees("gameFriendsPage/emptyLabel"));
    }

    [Fact]
    public void TheListStaysWhereThePlayerHasScrolledUntilTheNextVisit()
    {
        Play.EnterLobbyAs(player =>
        {
            // Ten friends are put into the account on the way in, enough for a list that scrolls.
            for (var robot = 10001; robot <= 10010; robot++)
                player.Account.Friends[robot] = player.Now;
        });
        Play.Tap("friendsButton");
        Play.Seconds(1);
        Assert.Equal(10, Friends.gameFriendInfoList.Count);
        var scroll = Scenes.FindOne<GameFriendsController>()!.scrollView;
        // An amount of 1 is the end of the list, where the last row can be tapped.
        scroll.Amount = 1;
        Play.Seconds(0.5);
        Play.Tap(Scenes.FindAll<FriendElement>()[^1].sendGiftGroup);
        Play.Tap("yesButton");
        Play.Seconds(0.5);
        // Sending the gift changes the count but must leave the list at its end. Only closing and
        // opening the window takes it back to 0, as checked below.
        Assert.Equal(("19/20", 1), (Hand.Read("giftCount"), scroll.Amount));

        Leave();
        Play.Tap("friendsButton");
        Play.Seconds(0.5);
        Assert.Equal(0, scroll.Amount);
    }

    [Fact]
    public void TheLinkThatIsSharedNamesThePlayer()
    {
        Play.EnterLobby();
        Play.Tap("friendsButton");
        Play.Tap("sendFriendButton");
        // Exactly one share is allowed. The text is compared only up to market_type=, so the value
        // after it is left open.
        Assert.Contains(
            $"invite/friend/english.html?cid={LongStrConverter.LongToComStrD(Play.PlayerId)}&market_type=",
            Assert.Single(((RecordingDevice)Device.Current).Shares).Text);
    }

    [Fact]
    public void RivalsCanBeAskedAfterABattleAndBotsOnlySeemToBe()
    {
        Play.EnterLobby();
        Play.QueueForBattle();
        Play.AwaitBattle();
        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.ReachResult();
        Play.LeaveResult();
        Assert.Equal(FactorREFData.Instance.data.FriendRecommendLimit, Friends.RecommendInfos.Count);

        // One entry with an id of its own joins those from the battle, where bots have the
        // playerId 0.
        Friends.SetRecommendHeroInfos([new() { PlayerId = 10005, PlayerIconInfo = new() { Nickname = "Robot", League = 1 } }]);
        Play.Tap("friendsButton");
        Play.Tap("metTab");
        Play.Seconds(0.5);
        // The start is counted on the page, and each of the three asks must then take away one
        // button.
        var shown = Hand.FindAll("addFriend").Count;
        for (var asked = 1; asked <= 3; asked++)
        {
            Play.Tap("addFriend");
            Play.Tap("yesButton");
            Play.Seconds(0.5);
            Assert.Equal(shown - asked, Hand.FindAll("addFriend").Count);
        }

        // In a battle a robot has nothing but its name by which to know it for a friend.
        var icon = new PlayerIconInfo { Nickname = Friends.RecommendInfos.Find(bot => bot is { playerId: 0, isAlreadySend: false })!.nickname };
        // The new friend has the id 7 but the name of a bot not yet asked. Only the name can
        // match, and it must remove a fourth button.
        Friends.AddFriendGame(new() { FriendPlayerId = 7, PlayerIconInfo = icon });
        Scenes.FindOne<GameFriendsRecommendController>()!.UpdateUI();
        Assert.Equal(shown - 4, Hand.FindAll("addFriend").Count);

        Friends.RecommendInfos.Clear();
        // With the list emptied first, an entry under the bots' shared id must not be taken in.
        Friends.SetRecommendHeroInfos([new() { PlayerId = GameConfig.BotHeroSuid, PlayerIconInfo = icon }]);
        Assert.Empty(Friends.RecommendInfos);
    }

    [Fact]
    public void AFullListTakesNobodyIn()
    {
        Play.EnterLobby();
        OpenAsks();
        var most = FactorREFData.Instance.data.MyFriendlistLimit;
        // Only the client's model is filled, with ids from 1 to the limit, so the refusal has to
        // come from the count held there.
        Friends.SetFriendGameList(new()
        {
            FriendGameInfos = [.. Enumerable.Range(1, most).Select(id => new FriendGameInfo { FriendPlayerId = id, PlayerIconInfo = new() })],
        });

        foreach (var button in (string[])["acceptButton", "sendFriendButton"])
        {
            Play.Tap(button);
            Play.Seconds(0.1);
            Assert.Equal("Friends: your list is full.", Hand.Read("systemMessageUI"));
            Play.Seconds(2);
        }

        // Neither tap may have had an effect: nothing was shared, and the three asks still wait.
        Assert.Empty(((RecordingDevice)Device.Current).Shares);
        Assert.Equal(3, Scenes.FindAll<FriendAskElement>().Count);
    }

    [Fact]
    public void TheListIsFetchedAgainOnlyAfterAWhile()
    {
        Play.EnterLobby();
        Play.Tap("friendsButton");
        Play.Seconds(1);
        var page = Scenes.FindOne<GameFriendsController>()!;
        // Opening the window has just fetched the list, so the button is blocked and the countdown
        // shows. Five seconds later the two have changed places, and a press starts the wait
        // again.
        Assert.Equal((false, true), (page.refreshButton.Usable, page.refreshCount.Node.Active));
        Play.Seconds(5);
        Assert.Equal((true, false), (page.refreshButton.Usable, page.refreshCount.Node.Active));
        Play.Tap("refreshButton");
        Play.Seconds(0.6);
        Assert.False(page.refreshButton.Usable);
    }

    void OpenAsks()
    {
        Play.Tap("friendsButton");
        Play.Tap("asksTab");
        Play.Seconds(0.5);
    }

    void Search(string name)
    {
        // The field is emptied first, or the typed name would be added to that of the search
        // before.
        Scenes.FindOne<GameFriendsAskController>()!.nicknameInput.Text = "";
        Play.Tap("nicknameInput");
        Inject.Text(name);
        Inject.Tap(Key.Enter);
        Play.Seconds(0.5);
    }

    void Leave()
    {
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
    }
}
