/*
 * Checks the ranking screens by writing scores straight into the servers' account record instead
 * of playing battles. Score changes the record, and the client learns of it either by a restart,
 * as in EnterSeason, or by asking for the list again, as in Fight. Fight also keeps the list from
 * before, from which the mini ranking can tell whether the own row rose or fell. The other facts
 * cover a player without a place, the season's result, the world ranking and the list of leagues.
 */
namespace Client.Tests;

/// <summary>The season's ranking, its track of rewards and the way through it after a battle, against the real servers.</summary>
public sealed class RankingTests : LobbyTest
{
    const byte RankedLeague = 5;

    static LeagueModel League => ModelCenter.League;

    /// <summary>
    /// A climb and a fall within the list, then the same two between the extremes, where the row
    /// has the longest way to go.
    /// </summary>
    [Theory]
    [InlineData(150, 260)]
    [InlineData(260, 150)]
    [InlineData(0, 9999)]
    [InlineData(9999, 0)]
    public void AfterABattleTheOwnRowMovesToItsNewPlaceAndTheListIsRight(int before, int after)
    {
        EnterSeason(before);
        Fight(before);
        // The list saved here still holds the points of before, and the one requested holds those
        // of after. For 150 and 260 the popup therefore has a rise to show.
        Fight(after);
        Lobby.OpenMiniRankingPopup();
        Play.Seconds(0.1);
        // The indicator is up while the row moves, and it must be gone within five seconds.
        Assert.True(DialogManager.IsShowIndicator);
        Play.Until(() => !DialogManager.IsShowIndicator, seconds: 5);

        var popup = Scenes.FindOne<MiniRankingPopup>()!;
        var shown = Scenes.FindAll<MiniRankingElement>().Where(row => row.Ranking > 0).ToList();
        var mine = Assert.Single(shown, row => row.PlayerId == Player.PlayerId);
        Assert.Equal(League.MyRank, mine.Ranking);
        Assert.Equal(1, mine.Node.Get<Widget>()!.FinalAlpha);
        // Rankings count from 1 and PlaceOf from 0, hence the minus one. The own row must have
        // been scrolled into view.
        Assert.True(popup.rankingList.scrollView.Rect.Contains(popup.rankingList.PlaceOf(mine.Ranking - 1).Center));
        Assert.All(shown, row => Assert.Equal(League.rankingTwoInfoList[row.Ranking - 1].playerId, row.PlayerId));
        // From 150 to 260 this expects (true, false), from 260 to 150 (false, true).
        Assert.Equal((after > before, after < before), (mine.upIcon.Active, mine.downIcon.Active));

        // One battle is shown once.
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Lobby.OpenMiniRankingPopup();
        Play.Seconds(0.5);
        Assert.False(popup.IsShown);
    }

    [Fact]
    public void WhoeverHasNoPlaceInTheListReadsOfNone()
    {
        EnterSeason(150);
        var (button, list) = (Scenes.FindOne<RankingTwoButton>()!, League.rankingTwoListRes!);
        Assert.Contains($"{League.MyRank}", button.myRank.Text);
        // Takes the own row out of the client's list and hands the list back, upon which the
        // button must show its title instead of a number.
        list.RankingTwoInfoPoints = [.. list.RankingTwoInfoPoints!.Where(row => row.PlayerId != Play.PlayerId)];
        League.SetRankingTwoList(list);
        Assert.Equal(GameTextManager.GetText(GameTextTag.ranking_title), button.myRank.Text);
    }

    [Fact]
    public void TheSeasonsResultTellsOfTheWholeClimbAndNotOfTheLastBattle()
    {
        EnterSeason(150);
        // A previous league two below the present one makes the whole season a promotion, although
        // no battle was fought here.
        League.SetRankingTwoReward(new() { RankingTwoPrevInfo = new() { League = RankedLeague - 2, Rank = 12 } });
        Play.Until(() => Scenes.FindOne<CheckLeaguePopup>() is { IsShown: true });
        Assert.True(Scenes.FindOne<CheckLeaguePopup>()!.promotionTitleGroup.Active);
    }

    [Fact]
    public void EachWorldRankingHoldsTheOwnPlaceAndOneThatFailsIsAskedForAgain()
    {
        // Ten minutes before the new year no world ranking can be had yet, so the page must first
        // offer its failure view. The start has to be set before the lobby is entered.
        Start = new DateTimeOffset(2023, 12, 31, 23, 50, 0, TimeSpan.Zero);
        Play.EnterLobby();
        Lobby.OpenRankingPopupWindow();
        Play.Seconds(1);
        Play.Tap("world");
        Play.AnswerDialogs();
        var page = Scenes.FindAll<WorldRankingPage>().Single(page => page.IsShown);
        Assert.Equal((false, true), (page.rankingGroup.Active, page.loadFailGroup.Active));

        // The first season of all begins at midnight, and its first robots play within the day.
        Play.Skip(TimeSpan.FromDays(3));
        // Score sets one point, one win and one kill, so each of the three tabs below has a value
        // of the player's own.
        Score(1);
        Play.Tap(page.loadFailGroup.Search("refreshButton")!);
        foreach (var tab in (string[])["points", "kills", "wins"])
        {
            Play.Tap(tab);
            Play.Seconds(0.5);
            Assert.True(page.rankingGroup.Active);
            Play.Tap(page.myRankElement.Node);
            Play.Seconds(1);
            // The page's fixed own row is a WorldRankElement with the same player id, so it is
            // left out to find the one inside the list.
            var mine = Scenes.FindAll<WorldRankElement>().Single(row => row != page.myRankElement && row.PlayerId == Player.PlayerId);
            Assert.Equal((page.myRankElement.Ranking, page.myRankElement.scoreLabel.Text), (mine.Ranking, mine.scoreLabel.Text));
            Assert.True(page.rankingList.scrollView.Bounds.Contains(mine.Node.Get<Widget>()!.Bounds.Center));
        }
    }

    [Fact]
    public void TheListOfLeaguesOpensAtTheOwnOneAndCountsOnlyTheGoldAmongItsGifts()
    {
        Play.EnterLobby();
        Lobby.OpenLeagueTwoInfoWindow();
        Play.Seconds(1);
        Play.Tap("leaguesButton");
        Play.Seconds(2);
        var mine = Scenes.FindAll<LeagueInfoElement>().Single(row => row.selector.Active);
        Assert.Equal((int)League.League, mine.leagueId);
        Assert.True(Scenes.FindOne<LeagueInfoPopup>()!.scrollView.Bounds.Contains(mine.Node.Get<Widget>()!.Bounds.Center));

        var gift = RewardData.Instance.GetData(League.MyLeagueTwoData!.AdFreeGiftRewardIdStep1)!;
        Assert.Equal($"{gift.RewardMin}", mine.goldCard.valueLabel.Text);
        Assert.EndsWith("Basic 30%/ Normal 11%/ ", mine.rewardText.Text);
    }

    /// <summary>
    /// The record is changed behind the running client's back. Restarting it makes the second entry
    /// load the new points.
    /// </summary>
    void EnterSeason(int points)
    {
        Play.EnterLobby();
        Score(points);
        Play.RestartClient();
        Play.EnterLobby();
    }

    /// <summary>The list of before is kept when a ranked battle starts, and the new one comes with the lobby.</summary>
    void Fight(int points)
    {
        ModelCenter.Battle.SetMatchMode(eMatchMode.RankingTwo);
        League.SavePrevRankingTwoList();
        Score(points);
        League.RequestRankingTwoList(null);
        Play.Seconds(0.2);
    }

    /// <summary>
    /// Points are set, not added, while the battle count grows by one with each call. The league is
    /// written in three places so that player, account and season agree. A running season is
    /// required.
    /// </summary>
    void Score(int points) => Play.Servers.Accounts.Change(Play.PlayerId, player =>
    {
        var season = player.RunningRanking()!.Info;
        (player.Info.League, player.Account.League.League, season.League) = (RankedLeague, RankedLeague, RankedLeague);
        (season.BattleCnt, season.Point, season.WinCnt, season.KillCnt) = (season.BattleCnt + 1, points, 1, 1);
    });
}
