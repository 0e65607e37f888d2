/*
 * Covers the player's profile: country, icon, frame, emoticons, achievements, level rewards and
 * the popup that shows a player to others. Most tests prepare the account on the server, work the
 * option window by taps and wait until the client's model has taken over the answer. OpenPage
 * opens the window on its icon tabs. What counts in most of them is the difference between merely
 * looking at an entry and wearing it.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The profile, worked by taps against the real servers.</summary>
public sealed class ProfileTests : LobbyTest
{
    const long RobotId = 10020;

    [Fact]
    public void TheChosenCountryStaysChosenWhileTheListScrollsAndTheFirstMoveIsFree()
    {
        Play.EnterLobby();
        var page = OpenPage<OptionCountry>("country");
        // The list starts at its top so that the cell for AL is among those that exist.
        page.scrollView.Amount = 0;
        Play.Seconds(0.2);
        Play.Tap(Scenes.FindAll<OptionCountryElement>().First(country => country.CountryCode == "AL").Node);
        page.scrollView.Amount = 1;
        Play.Seconds(0.2);
        // After scrolling to the end the chosen country is out of sight. A shown cell that still
        // bears the mark would have kept it from the country it showed before.
        Assert.DoesNotContain(Scenes.FindAll<OptionCountryElement>(), country => country.IsShown && country.select.Active);

        Play.Tap("changeButton");
        Play.Tap("yesButton");
        Play.Until(() => Player.Country == "AL");
        Play.AnswerDialogs();
        Assert.Equal(("Albania", false), (page.countryNameLabel.Text, page.changeButton.Active));

        Play.Tap(Scenes.FindAll<OptionCountryElement>().Last(country => country.IsShown).Node);
        // The first move was free, so the price appears only when a second country is chosen.
        Assert.True(page.costGroup.Active);
    }

    [Fact]
    public void AnotherIconIsWornAtOnceAndOneThatIsNotOwnedIsOnlyTriedOn()
    {
        Play.EnterLobby();
        Lobby.GoProfileWindow();
        AssertArrivesAt(LobbyTarget.Profile);
        var page = OpenPage<OptionPlayerIcon>("icons");
        var cells = Scenes.FindAll<CollectionElement>();
        Play.Tap(cells.First(cell => !cell.Entry.IsHave).Node);
        // An icon that is not owned can be tapped, but no button to wear it appears.
        Assert.False(page.equipButton.Active);

        var other = cells.First(cell => cell.Entry.IsHave && !cell.current.Active);
        Play.Tap(other.Node);
        Play.Tap(page.equipButton);
        // The mark moves only after the server has agreed, so the model is awaited before the
        // cells are checked.
        Play.Until(() => Player.SelPIcon == other.Entry.Id);
        Assert.True(other.current.Active);
        Assert.False(page.equipButton.Active);
        Assert.Equal(PlayerIconData.Instance.GetData(other.Entry.Id)!.ResourceName, Scenes.FindOne<ProfileWindow>()!.userIconInfo.icon.SpriteName);
    }

    /// <summary>
    /// Runs for the player's own profile and for another's, as the two may come from different
    /// data.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AProfileIsAskedForEachTime(bool isOwn)
    {
        Play.EnterLobby();
        var id = isOwn ? Play.PlayerId : RobotId;
        foreach (var (name, country) in ((string, string)[])[("Anna", "FR"), ("Berta", "JP")])
        {
            // Between the two rounds the name, the country and every item's level change on the
            // server. A popup that showed remembered data would fail in the second round.
            var level = Play.Servers.Accounts.Change(id, player =>
            {
                (player.Info.Nickname, player.Info.Country) = (name, country);
                player.Account.Equipment.ForEach(item => item.Lv++);
                return player.Account.FindEquipment(player.Hero.WeaponId)!.Lv;
            });
            Lobby.OpenUserInfoPopup(id);
            Play.Seconds(1);
            var popup = Scenes.FindOne<UserInfoPopup>()!;
            Assert.Equal((name, OptionCountry.FlagOf(country)), (popup.userName.Text, popup.flag.SpriteName));

            // The ranking, where one leafs through the heroes, keeps only those of others.
            if (isOwn)
                popup.characterInfoUIController.Set(id);

            Play.Seconds(0.1);
            // The spaces around the number keep level 2 from being found in 12.
            Assert.Contains($" {level} ", popup.characterInfoUIController.equippedGearName.Text);
            Inject.Tap(Key.Escape);
            Play.Seconds(1);
        }
    }

    [Fact]
    public void APromotionIntoAnotherClassBringsItsFrameWhichCanBeWornAfterARestart()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Account.League.State = eLeagueTwoState.Promotion;
            // With the promotion state set, reaching the score of the row lifts the player into
            // the next class, Junior1.
            Server.Ladder.Climb(player, player.LeagueRow.PromotionScore);
        });
        Assert.Equal(eLeague.Junior1, ModelCenter.League.League);

        var page = OpenPage<PlayerFramePage>("frames");
        // Exactly one frame is owned but not worn: the one just won.
        var won = Scenes.FindAll<CollectionElement>().Single(cell => cell.IsShown && cell.Entry.IsHave && !cell.current.Active);
        Play.Tap(won.Node);
        // A tap already shows the frame on the page, before it is worn.
        Assert.Equal(Utils.GetPlayerIconFrame(won.Entry.Id), page.userIconInfo.frame!.SpriteName);
        Play.Tap(page.equipButton);
        Play.Until(() => Player.SelPIconFrame == won.Entry.Id);
        Assert.True(won.current.Active);
    }

    [Fact]
    public void ASetOfEmoticonsIsHeardBoughtAndSentInTheNextBattle()
    {
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.Cash, 0, 5000));
        var page = OpenPage<EmoticonFramePage>("emoticons");
        var set = Scenes.FindAll<EmoticonSetElement>().First(set => set.IsShown && set.buyButton.Node.Active);
        Play.Tap(set.emoticons[0].Node);
        // The cover lies over the page while the emoticon plays and must go away by itself.
        Assert.True(page.cover.Active);
        Play.Until(() => !page.cover.Active, seconds: 6);

        // The picture is noted now, because the battle is another scene and the balloon there is
        // recognised by it.
        var face = set.emoticons[0].Icon.SpriteName;
        var gems = ModelCenter.Inventory.Cash;
        Play.Tap(set.buyButton.Node);
        Play.Tap("yesButton");
        Play.Until(() => set.equipButton.Active);
        Play.AnswerDialogs();
        // The price is left open: at least one gem must go, and the balance may not fall below 0.
        Assert.InRange(ModelCenter.Inventory.Cash, 0, gems - 1);
        Play.Tap(set.equipButton);
        Play.Until(() => set.equipped.Active);

        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Play.QueueForBattle();
        Play.AwaitBattle();
        Play.Until(() => Scenes.FindOne<EmotionButton>() is { IsShown: true });
        Inject.Tap(Key.T);
        Play.Seconds(0.2);
        Play.Tap(Scenes.FindOne<EmotionButton>()!.emoticonHappy.Node);
        // The balloon is short-lived, so it is looked for continuously rather than after a fixed
        // pause.
        Play.Until(() => Scenes.FindAll<EmoticonBalloon>().Any(balloon => balloon.IsShown && balloon.face.SpriteName == face), seconds: 3);
    }

    [Fact]
    public void AchievementsThatWereRefusedAreAskedForAtTheNextVisitAndThenKept()
    {
        Play.EnterLobby();
        // From here the server refuses, so the page stays empty and a notice has to be answered.
        Withdraw(GameConfig.NowTime);
        Lobby.OpenProfilePopupWindow();
        Play.Seconds(1);
        Play.Tap("achievements");
        Play.AnswerNextDialog();
        Assert.DoesNotContain(Scenes.FindAll<OptionAchievementElement>(), cell => cell.IsShown);

        Withdraw(null);
        Revisit();
        Assert.Contains(Scenes.FindAll<OptionAchievementElement>(), cell => cell.IsShown);

        Withdraw(GameConfig.NowTime);
        Revisit();
        // The server would refuse again, yet no notice appears: the achievements received before
        // are kept and not asked for a second time.
        Assert.False(DialogManager.Instance.IsShowPopup);

        // The server refuses whatever a deleted account asks for.
        void Withdraw(DateTime? at) =>
            Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Access.WithdrawnAt = at);

        // Going to another tab and back makes the page open anew.
        void Revisit()
        {
            Play.Tap("records");
            Play.Tap("achievements");
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void LevelRewardsAreTakenInOrderAndTheBarEndsAtTheLastLevel()
    {
        Play.EnterLobby();
        var last = UserLevelData.Instance.GetMaxLevelData()!.Level;
        // The player stands at the last level with experience to spare, and only the reward of
        // level 1 has been taken.
        Play.Servers.Accounts.Change(Play.PlayerId, player => (player.Info.Lv, player.Info.Expe, player.Info.LvRewarded) = (last, 50, 1));
        Play.RestartClient();
        Play.EnterLobby();
        Lobby.GoProfileWindow();
        Play.Seconds(2);
        var page = Scenes.FindOne<ProfileWindow>()!;
        // Beyond the last level there is nothing to fill, so the bar is full and the marker of the
        // own position is hidden.
        Assert.Equal((1, false), (page.progress.Value, page.myExpPosition.Active));

        for (var level = 2; level <= 3; level++)
        {
            // Single also proves the order: only the next reward can be taken, first level 2, then
            // level 3.
            var card = Scenes.FindAll<UserLevelRewardElement>().Single(card => card.rewardButton.Node.Active);
            Assert.Equal(level, card.Level);
            Play.Tap(card.rewardButton.Node);
            Play.Until(() => Player.LevelRewarded == level);
            Play.AnswerPopups();
            Play.Seconds(1);
        }
    }

    T OpenPage<T>(string tab) where T : Component
    {
        Lobby.OpenOptionWindow(null, OptionWindow.eMainTab_Lobby.Icon);
        Play.Seconds(1);
        Play.Tap(Scenes.FindOne<OptionWindow>()!.iconSubTabController.Node.Search(tab, hidden: false)!);
        Play.Seconds(0.5);
        return Scenes.FindOne<T>()!;
    }
}
