/*
 * Walks from the home page to the league's ladder and ranking and checks the star totals, the
 * player's own row and the way to another player's profile. The second test listens to the change
 * of the rank list and empties the list once, to see how the page shows a failure and when it asks
 * again.
 */
namespace Client.Tests;

/// <summary>The ladder and the ranking of the leagues, reached from the home page, against the real servers.</summary>
public sealed class LeaguePagesTests : LobbyTest
{
    static LeagueTwoRankingPage Ranking => Scenes.FindOne<LeagueTwoRankingPage>()!;

    [Fact]
    public void TheLadderAddsUpItsStarsAndTheRankingLeadsToEveryPlayer()
    {
        Play.EnterLobby();
        Play.Tap("leagueTwoButton");
        Play.Tap("ladder");
        Play.Seconds(0.5);
        // The labels are running totals: 40, then 40 + 90 = 130, then 130 + 150 = 280, up to the
        // tenth step.
        var stars = Scenes.FindAll<LeagueStepElement>().ConvertAll(step => step.battleStar.Text);
        Assert.Equal((10, "40+", "130+", "280+", "3850+"), (stars.Count, stars[0], stars[1], stars[2], stars[^1]));

        Play.Tap("ranking");
        Play.Seconds(0.5);
        Assert.Equal(41, Ranking.rankingList.rows.Count);
        Play.Tap("myRankingElement");
        Play.Seconds(2);
        // The player may have a row marked isMe as well, so the filter picks the one inside the
        // list.
        var own = Scenes.FindAll<LeagueTwoRankingElement>().Single(row => !row.isMe && row.PlayerId == Play.PlayerId);
        Assert.Equal((true, "-"), (own.selectUI.Active, own.rankingLabel.Text));

        var other = Scenes.FindAll<LeagueTwoRankingElement>().First(row => row.PlayerId != Play.PlayerId && Hand.CanTouch(row.Node));
        Play.Tap(other.Node);
        Play.Until(() => Scenes.FindOne<UserInfoPopup>() is { IsShown: true } profile && profile.userName.Text == other.nicknameLabel.Text);
    }

    [Fact]
    public void AFailureShowsOnlyAfterOneAndTheNextVisitAsksAgain()
    {
        Play.EnterLobby();
        Play.Tap("leagueTwoButton");
        Play.Seconds(1);
        var asked = 0;
        // Counts the changes of the list, and empties it at the first so that the page finds
        // nothing to show.
        ModelCenter.League.ChangeLeagueTwoRankList.Add(() =>
        {
            if (++asked == 1)
                ModelCenter.League.LeagueTwoRankList.Clear();
        });

        Hand.Tap("ranking");
        Assert.False(Hand.Sees("loadFailGroup"));
        Play.Seconds(0.5);
        Assert.Equal((1, true), (asked, Hand.Sees("loadFailGroup")));

        Play.Tap("mine");
        Play.Tap("ranking");
        Play.Seconds(0.5);
        Assert.Equal((2, false, true), (asked, Hand.Sees("loadFailGroup"), Hand.Sees("rankingList")));

        Play.Tap("mine");
        Play.Tap("ranking");
        Play.Seconds(0.5);
        // The second visit left a filled list, so the third shows it without another change.
        Assert.Equal(2, asked);
    }
}
