/*
 * Checks that progress is paid once and in the right order, for quests, daily challenges, season
 * quests, levels, tutorials and missions. The tests set counters or levels through Arrange or Give
 * instead of playing, then claim through requests and try the same claim again or too early.
 * Expected goals, costs and counts mostly come from Tables, so the tests follow a change of the
 * data, while a few sums and ids are fixed.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class ProgressTests : ServerTest
{
    [Fact]
    public void QuestsAreClaimedInOrderOnceTheirGoalIsMet()
    {
        var steps = Tables.Quest.Rows.Where(quest => quest.Category == (int)eQuestCategory.PlayNormalGame).ToList();
        // This count meets the goals of the first two steps together. Claiming the first must not
        // use any of it up, or the second claim would fail.
        Arrange(player => player.CountQuest(eQuestCategory.PlayNormalGame, steps[1].QuestGoal));
        AssertRefused(Result.QuestStep, Claim(1));
        // Naming the same step twice in one request is refused as a whole, so the single claim
        // after it still pays.
        AssertRefused(Result.QuestStep, Claim(0, 0));
        Assert.Single(Ask<QuestCompleteRes>(Claim(0)).QuestIdRewards!);
        Ask<QuestCompleteRes>(Claim(1));
        AssertRefused(Result.QuestDoValue, Claim(2));
        // The starting 500 plus 100 and 300 from the two claims; the refused ones added nothing.
        Assert.Equal(500 + 100 + 300, Gold);

        QuestCompleteReq Claim(params int[] places) => new() { QuestIds = [.. places.Select(place => (short)steps[place].Id)] };
    }

    [Fact]
    public void SixChallengesOpenInTwoStepsAndEarnOnePrize()
    {
        var first = Challenges()[0];
        var replaced = Ask<ChallengeDailyReplaceRes>(new ChallengeDailyReplaceReq { Slot = 1, Id = first.Id });
        Assert.NotEqual(first.Id, replaced.NewId);
        // The first exchange of the day was free. A second one without cash is refused, even
        // though it names the right challenge.
        AssertRefused(Result.UseCash, new ChallengeDailyReplaceReq { Slot = 1, Id = replaced.NewId });
        AssertRefused(Result.ChallengeCnt, Claim(Challenges()[0]));

        Arrange(player => player.Account.Challenges.ForEach(challenge => challenge.Cnt = 1000));
        // With all goals met, the fourth challenge is refused for its state and not for its count,
        // so it is still locked.
        AssertRefused(Result.ChallengeState, Claim(Challenges()[3]));
        AssertRefused(Result.ChallengeCnt, new ChallengeDailyCntCompleteReq());
        // The list is fetched once and claimed from front to back. The first claims open the
        // locked ones, whose slots, ids and counts must stay as they were.
        Assert.All(Challenges(), challenge => Assert.Equal(2, Ask<ChallengeDailyCompleteRes>(Claim(challenge)).GoodsInfos!.Count));
        Assert.Equal(4, Ask<ChallengeDailyCntCompleteRes>(new ChallengeDailyCntCompleteReq()).GoodsInfos!.Count);
        AssertRefused(Result.ChallengeStateComplite, new ChallengeDailyCntCompleteReq());

        List<ChallengeDailyInfo> Challenges() => Ask<ChallengeListRes>(new ChallengeListReq()).DailyInfos!;
        static ChallengeDailyCompleteReq Claim(ChallengeDailyInfo challenge) => new() { Slot = challenge.Slot, Id = challenge.Id };
    }

    [Fact]
    public void TheSeasonQuestGoesRoundThroughItsClosingRow()
    {
        Give(eGoodsType.FreeCash, 100_000);
        var first = Ask<SeasonQuestInfoRes>(new SeasonQuestInfoReq()).SeasonQuestInfo!;
        AssertRefused(Result.SeasonQuestInfoCnt, new SeasonQuestCompleteReq { SeasonQuestId = first.Id });

        // The loop ends at the first answer that reports a completed round, and done counts the
        // skips up to then.
        var (progress, done) = (first, 0);
        for (; progress.CompletedCnt == 0; done++)
        {
            var skip = new SeasonQuestCompleteReq
            {
                SeasonQuestId = progress.Id,
                UseCash = Tables.SeasonQuest.GetData(progress.Id)!.SkipCost
            };
            progress = Ask<SeasonQuestCompleteRes>(skip).SeasonQuestInfo_Next!;
        }

        var set = Tables.SeasonQuest.GetData(first.Id)!.SeasonQuestSet;
        // GetAllData leaves out the closing row, hence the + 1: a set of four rows takes five
        // skips and then starts again at its first quest.
        Assert.Equal((first.Id, Tables.SeasonQuest.GetAllData(set).Count + 1), (progress.Id, done));
        var level = Snapshot.PlayerInfo!.Lv;
        // Naming one level claims all those up to it. Level 1 pays nothing, so at level 4 three
        // rewards come back.
        Assert.Equal(level - 1, Ask<PlayerLvUpRewardRes>(new PlayerLvUpRewardReq { Lvs = [level] }).Lvs!.Count);
        AssertRefused(Result.PlayerLvRewarded, new PlayerLvUpRewardReq { Lvs = [level] });
    }

    [Theory]
    [InlineData(49, 0)]
    [InlineData(50, 5000)]
    [InlineData(51, 70)]
    public void TheLastLevelIsTheEndAndItsBarIsFull(short level, int experience)
    {
        // Set directly, so an account can start at the edge or with more experience than normal
        // play would leave it.
        Arrange(player => (player.Info.Lv, player.Info.Expe) = (level, experience));
        Give(eGoodsType.UserLevelEXP, 100_000);
        var last = Tables.UserLevel.Rows[^1];
        // The three starts must end alike: at the level of the last row, with the experience that
        // this row asks for and no surplus.
        Assert.Equal((last.Level, last.RequireExpforNextLevel), Read(account => (account.Info.Lv, account.Info.Expe)));
    }

    [Fact]
    public void TheGiftWeaponOfWhoeverOwnsItIsWorthACardOfThePack()
    {
        const int WeaponPack = 12;
        Arrange(player =>
        {
            // Without this the tutorial could count as done already, and no gift would come.
            player.Info.TutorialDone = 0;
            player.Credit(eGoodsType.Equip, 10420, 1);
        });
        var gift = Ask<TutorialDoRes>(new TutorialDoReq { TutorialDoneBit = 1u << 11 }).RewardGoodsInfo!;

        var pack = new LootBox(Tables, new Random(1), WeaponPack);
        var rarity = Tables.Equipment.GetData(gift.Id)!.Rarity;
        // The pack is opened until a card of the gift's rarity turns up. The seed makes this
        // repeatable, and First throws if a hundred packs hold none.
        var card = Enumerable.Range(0, 100).SelectMany(_ => pack.Open().Rewards!)
            .First(card => Tables.Equipment.GetData(card.Id)!.Rarity == rarity);
        // The account held one before, so it ends with the card's points plus one.
        Assert.Equal((card.Cnt, card.Cnt + 1), (gift.Cnt, Read(account => account.FindEquipment(gift.Id)!.Cnt)));
    }

    [Fact]
    public void TutorialGiftAndMissionsPayTheFirstTimeOnly()
    {
        Arrange(player => (player.Info.TutorialDone, player.Account.MissionGroups) = (0, []));
        var report = new TutorialDoReq { TutorialDoneBit = 1u << 11 };
        var gift = Ask<TutorialDoRes>(report).RewardGoodsInfo!;
        Assert.Equal((10420, 1), (gift.Id, gift.Cnt));
        // The repeated report is accepted but carries no gift, whereas a repeated finish of the
        // group is refused.
        Assert.Null(Ask<TutorialDoRes>(report).RewardGoodsInfo);

        var finish = new MissionModeFinishGroupReq { FinishGroup = 1 };
        AssertRefused(Result.MissionModeFinishGroupCnt, finish);
        foreach (var mission in Tables.MissionMode.Rows.Select(row => new MissionModeCompleteReq { Id = row.Id }))
        {
            // The same request is sent twice: the first answer has a reward, the second none.
            Assert.NotNull(Ask<MissionModeCompleteRes>(mission).Reward);
            Assert.Null(Ask<MissionModeCompleteRes>(mission).Reward);
        }

        // The group can be finished only now, after the missions; the same request was refused
        // before them.
        Assert.Equal(eGoodsType.Equip, Ask<MissionModeFinishGroupRes>(finish).GoodsInfos![0].Type);
        AssertRefused(Result.MissionModeFinishGroupAlready, finish);
    }
}
