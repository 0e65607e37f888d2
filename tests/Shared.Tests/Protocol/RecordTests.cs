/*
 * Checks the behaviour that the wire records carry beyond their plain data: encryption levels,
 * time stamps, reward slots, counters, packed bits and copying. Most tests set a record's members
 * directly, call one method and compare the result with worked values. Some of these methods
 * change the record they are called on, so the order of the assertions matters. Tests that cover
 * whole families of records take their types from Samples.
 */
using System.Collections.Concurrent;
using Tolvan;
using TolvanGame;

namespace Shared.Tests;

public class RecordTests
{
    [Fact]
    public void RequestsTravelUnderTheKeyThatExistsByThen()
    {
        var levels = Samples.WireTypes.Where(typeof(Protocol).IsAssignableFrom)
            .CountBy(type => ((Protocol)Activator.CreateInstance(type)!).Encrypted)
            .ToDictionary();

        // These are exact counts over the Protocol types, so adding or moving a request at either
        // level means changing the numbers here.
        Assert.Equal((7, 20), (levels[EncryptionLevel.Plain], levels[EncryptionLevel.HandshakeKey]));
        Assert.Equal(EncryptionLevel.Plain, new Handshake2Req().Encrypted);
        Assert.Equal(EncryptionLevel.HandshakeKey, new AuthReq().Encrypted);
    }

    [Fact]
    public void EnvelopesMadeAtOnceHaveDifferentStamps()
    {
        var envelopes = new ConcurrentBag<ProtocolReq>();
        // Two hundred envelopes are made in parallel, faster than a clock need advance, and their
        // stamps must still differ.
        Parallel.For(0, 200, _ => envelopes.Add(new ProtocolReq(1, new AliveReq())));

        Assert.Distinct(envelopes.Select(envelope => envelope.Ticks));
        Assert.InRange(envelopes.First().GetDiffMilliSec(), 0, 60_000);
        // An envelope that was never stamped reports the largest possible age.
        Assert.Equal(int.MaxValue, new ProtocolReq().GetDiffMilliSec());
    }

    [Fact]
    public void AMailGivesTheGoodsOfItsFilledSlots()
    {
        var mail = new MailInfo { Goodstype1 = 8, GoodsCnt1 = 100, Goodstype3 = 8, Goodstype4 = 10, GoodsId4 = 7, GoodsCnt4 = 1 };

        // The slots asked for are -1 to 4, and slot 0 reads Goodstype1. Slots -1 and 4 lie outside
        // the mail, slot 1 is empty, and slot 2 has a type but a count of 0, so all four give
        // null.
        var slots = Enumerable.Range(-1, 6).Select(slot => mail.GetGoods(slot)?.ToString());

        Assert.Equal([null, "[Gold,100]", null, null, "[Equip,7,1]", null], slots);
    }

    /// <summary>
    /// The count holds only while LimitDate is the day after now. On 11 March the limit is reached,
    /// and on 8 March it lies too far ahead; both reset the count to 0 and move the limit to the
    /// day after now.
    /// </summary>
    [Theory]
    [InlineData("2024-03-10 15:00", 5, 11)]
    [InlineData("2024-03-11 00:05", 0, 12)]
    [InlineData("2024-03-08 12:00", 0, 9)]
    public void AnEventCounterLastsOneDay(DateTime now, int count, int limitDay)
    {
        var counter = new EventChangeRankRewardInfo { LimitDate = new(2024, 3, 11), RankRewardLimitGetCnt = 5 };

        // This call may move LimitDate, so the date is checked after it.
        Assert.Equal(count, counter.GetRankRewardLimitGetCnt(now));
        Assert.Equal(new DateTime(2024, 3, limitDay), counter.LimitDate);
    }

    [Fact]
    public void AGachaBoardRemembersBlocksAndRewards()
    {
        var board = new GachaBoardInfo();
        Assert.Null(board.GetOpenRewardIdCnt());

        board.AddOpenBlockRewardId(1, 501);
        board.AddOpenBlockRewardId(64, 502);
        // Block 1 sets the lowest bit and block 64 the highest, so blocks are numbered from 1 and
        // fill the 64 bits exactly.
        Assert.Equal((0x8000_0000_0000_0001, 2, "501|502"), (board.OpenBit, board.OpenCnt(), board.Rewardeds));

        board.Rewardeds = "7|3|7||x";
        // The empty entry and the x are passed over, and the repeated 7 is counted twice.
        Assert.Equal([new(3, 1), new(7, 2)], board.GetOpenRewardIdCnt()!.ToArray());
    }

    /// <summary>
    /// The value is stored in steps of a ten-thousandth and cut, not rounded. As a float, 0.0007
    /// lies slightly below 7 steps, so 6 remain. Infinity becomes 0.
    /// </summary>
    [Theory]
    [InlineData(0.12345f, 1234)]
    [InlineData(0.0007f, 6)]
    [InlineData(0.3f, 3000)]
    [InlineData(-0.00005f, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    public void AnAwakeningValueIsCutToFourPlaces(float value, short steps) =>
        Assert.Equal(steps, new EquipSimpleInfo { Awakening1Value = value }.Awk1Value);

    [Fact]
    public void ASyncRecordTakesOnlyWhatTheSourceHas()
    {
        var hero = new SyncInfoHero { HitPoint = 50 };

        hero.CopyFrom(new SyncInfoMonster { PosX = 3, HitPoint = 1 });
        // Both records have a HitPoint, yet only the position crosses between the two classes.
        Assert.Equal((3, 50), (hero.PosX, hero.HitPoint));

        var samples = new Samples();
        Assert.All(Samples.WireTypes.Where(typeof(SyncInfoPos).IsAssignableFrom), type =>
        {
            var source = (SyncInfoPos)samples.Make(type);
            var target = (SyncInfoPos)Activator.CreateInstance(type)!;
            target.CopyFrom(source);
            // Between records of the same class, every keyed member must be copied.
            Assert.Equal(Samples.Spell(source), Samples.Spell(target));
        });
    }

    /// <summary>
    /// Cells are 20 wide, with 21 columns and 10 rows around the origin, so x runs from -210 to
    /// 210. For x = 0, 210 / 20 = 10.5 gives column 10. Points outside go to the edge cell, but
    /// infinity and NaN go to cell 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 5)]
    [InlineData(-190.5f, -80, 0, 1)]
    [InlineData(9000, -9000, 20, 0)]
    [InlineData(float.PositiveInfinity, float.NaN, 0, 0)]
    public void APointLiesInTheNearestZone(float x, float z, int cellX, int cellZ) =>
        Assert.Equal(cellX + 256 * cellZ, ZoneGrid.Centred(20, 21, 10).IndexAt(x, z));

    [Fact]
    public void ARefusalNamesTheRequestAndTheReason()
    {
        var refusal = new TolvanMatch.ReqError { ReqId = TolvanMatch.ProtocolId.RoomEnterQ, ReqResult = Result.MatchStop };

        Assert.Equal("ReqError ProtocolId : RoomEnterQ.  Result : MatchStop", refusal.ToString());
    }
}
