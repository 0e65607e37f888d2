/*
 * Sends the reward at the end of a battle and checks what it writes into the account models behind
 * ModelCenter. The models are filled with known starting values first, so that each expected
 * number shows whether the reward was added, replaced or ignored.
 */
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BattleRewardTests : GameTest
{
    [Fact]
    public void ARewardIsWrittenIntoTheModelsOnceThoughItComesAgain()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3));
        var player = ModelCenter.Player;
        player.PlayerInfo.BattleCnt = 20;
        player.ChallengeList = new() { DailyInfos = [new() { Id = 5, Cnt = 1 }, new() { Id = 6 }] };
        player.IconList = new();
        // The limit date is the start of today and so already past, which makes the 9 below a
        // count from a period that is over.
        player.EventChangeMonsterKillRewardInfo.LimitDate = GameConfig.NowTime.Date;
        player.EventChangeMonsterKillRewardInfo.MonsterKillRewardLimitGetCnt = 9;
        ModelCenter.League.SetLeagueTwo(new() { League = (byte)eLeague.Bigenner });
        var reward = new BattleReward
        {
            IsBattleSave = true,
            LeagueTwoInfo = new() { League = (byte)eLeague.Junior1, HighLeague = (byte)eLeague.Junior1 },
            BattleRank = 1,
            MvpHeroIndex = 1,
            HeroFreeGold = 250,
            MyRirerEnergy1 = 14,
            SeasonQuestInfoCnt = -1,
            ChallengeDailyCnts = new() { [5] = 2 },
            EventRankReward = new GoodsInfo { Type = eGoodsType.EventCoin, Id = 6, Cnt = 3 },
            EventMonsterKillReward = new GoodsInfo { Type = eGoodsType.EventCoin, Id = 6, Cnt = 2 },
        };
        battle.Receive(reward);
        // The repeat must change nothing: battles go from 20 to 21 and not 22, and challenge 5
        // from 1 to 1 + 2 = 3 and not 5.
        battle.Receive(reward);

        Assert.Equal((250, 14), (ModelCenter.Inventory.Gold, ModelCenter.Inventory.Energy1));
        Assert.Equal((21, 1), ((int)player.PlayerInfo.BattleCnt, (int)player.PlayerInfo.MvpCnt));
        // The rise in league brings one new icon frame, and Assert.Single fails if the repeated
        // reward adds another.
        Assert.Equal((2, 2), (player.PlayerInfo.League, Assert.Single(player.IconList.PIconFrames!).Id));
        Assert.Equal([3, 0], player.ChallengeList.DailyInfos.Select(challenge => challenge.Cnt));
        Assert.Equal(3, player.EventChangeRankRewardInfo.RankRewardLimitGetCnt);
        // The 9 from before the limit date is dropped, leaving the 2 of this reward instead of 11.
        Assert.Equal(2, player.EventChangeMonsterKillRewardInfo.MonsterKillRewardLimitGetCnt);
        Assert.Equal(1, Assert.Single(player.RecordData.RecordDataList).rank);
    }

    [Fact]
    public void AnEmptyListOfRoundsOffersNoRematch()
    {
        var battle = new StagedBattle { Map = 11, Match = eBattleMatchType.SingleRoundMatch }.Start(Fighter(1), Fighter(2, 3));
        ModelCenter.Player.PlayerInfo.BattleCnt = 20;
        // 2 + 1 wins make the 3 rounds expected below.
        battle.Receive(new RoundEnd { TeamRoundWins = new() { [1] = 2, [2] = 1 } });
        battle.Me.BuffMgr.AddBuff(GameConfig.BleedingConditionID);
        // The list is empty, not null, and must not be taken for a finished series: the round
        // count and the buff both have to survive.
        battle.Receive(new BattleReward { WinTeamHistorys = [] });

        Assert.Equal(3, ModelCenter.Battle.CachingRoundCount);
        Assert.NotEmpty(battle.Me.BuffMgr.Buffs);
    }
}
