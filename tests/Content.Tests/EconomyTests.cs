/*
 * Damages shop, reward, quest and schedule rows and checks that the fault is named with its row
 * and field. The first test makes nine edits to one `book`, then runs `Checker.Check` once and
 * looks for every expected error in the joined text. The second repeats a row and expects
 * `RepeatedKeys.Refuse` to stop with an exception, where the checker would collect errors.
 */
namespace Content.Tests;

public sealed class EconomyTests
{
    readonly RowBook book = RowBook.Make(ContentFolder.OfProject);

    [Fact]
    public void TheCheckerNamesTheRowAndFieldOfEachBrokenRule()
    {
        // Index 1 is the row of level 2, which the error names as `UserLevel 2`.
        book.Rows<Reward>().RemoveAll(reward => reward.Id == book.Rows<UserLevel>()[1].RewardId);
        book.Rows<ProductList>().RemoveAll(product => product.Id is 1002 or 18);
        // Index 2000 holds row 2001. The fault shows at row 2002, whose dates no longer follow on
        // from the row before it.
        book.Rows<GameModeChallengeSchedule>().RemoveAt(2000);
        book.Rows<Quest>()[1].QuestGoal = 1;
        book.Rows<GachaBoardReward>()[1].BestPrize = 1;
        book.Rows<PlayerIcon>()[0].NameKey = "no_such_text";
        // The borrowed league text expects arguments, while an emoticon's name is shown with none.
        book.Rows<Emoticon>()[0].NameKey = book.Rows<LeagueTwo>()[1].LeagueNameKey;
        book.Rows<ProductList>().RemoveAll(product => product.Product1Type == (int)Tolvan.eGoodsType.Drone);
        book.Rows<BattleStarEventReward>()[0].RewardIdFree = Goods.SkinCoupons(1).RewardId;

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.Matches(@"LevelFormula\.cs\(\d+\): UserLevel 2, RewardId: Reward has no row", errors);
        Assert.Contains("no row has the Id 1002", errors);
        Assert.Contains("the tab of goods lacks AwakeningModuleLegend", errors);
        Assert.Contains("ProductList 8, NameKey2: a tab of boxes is two products", errors);
        Assert.Contains("GameModeChallengeSchedule 2002, its dates", errors);
        Assert.Contains("Quest 2, QuestGoal", errors);
        Assert.Contains("GachaBoardReward 1, BestPrize", errors);
        Assert.Matches(@"tables/PlayerIcon\.json\(\d+\): PlayerIcon 1, NameKey: there is no text", errors);
        Assert.Contains("Emoticon 1, NameKey: the text \"league_name_1\" asks for more than 0 arguments", errors);
        Assert.Contains("Drone 209, Available", errors);
        Assert.Contains("BattleStarEventReward 101, RewardIdFree", errors);
    }

    [Theory]
    [InlineData(nameof(Sound))]
    [InlineData(nameof(PersonalCheckIn))]
    [InlineData(nameof(MarbleBoardBlock))]
    [InlineData(nameof(MarbleCycleReward))]
    public void ARepeatedKeyIsNotPacked(string name)
    {
        var rows = book.RowsOf(book.Tables.Single(table => table.Name == name));
        // The same object is added again, so its key must occur twice whatever fields make up the
        // key.
        rows.Add(rows[0]);

        Assert.Contains($": {name}, ", Assert.Throws<ContentException>(() => RepeatedKeys.Refuse(book)).Message);
    }
}
