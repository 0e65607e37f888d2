using MessagePack;

namespace Tolvan;

/// <summary>What a mail was sent for.</summary>
public enum eMailType : sbyte
{
    Common = 0,
    EventRankReward = 1,
    SeasonLvUpRewardNormal = 2,
    SeasonLvUpRewardPG = 3,
    BattleStarEventStepUpFree = 4,
    BattleStarEventStepUpPass = 5,
    ProductBuy = 6,
    PushReward = 7,
    MonthlyCheckEventReward = 8,
    CouponReward = 9,
    LvUpRewardChange = 10,
    CommonStringKey = 11,
    RemoveGenderChangeReward = 12,
    LeagueReward = 13,
    FriendGift = 14,
    CheckInReward = 15,
    GMChallengeReward = 16,
    RouletteDayGet = 17,
    RouletteSpecialGet = 18,
    RankingTwoReward = 19,
}

/// <summary>A mail with up to four slots of goods.</summary>
[MessagePackObject]
public sealed class MailInfo
{
    public const int MAX_GOODS_CNT = 4;

    [Key(0)] public long Idx;
    [Key(1)] public string? Title;

    /// <summary>The body; for some mail types a JSON object from which title and body are made.</summary>
    [Key(2)] public string? Contents;

    [Key(3)] public DateTime RecvDate;

    /// <summary>0 unread, 1 read, 2 goods taken.</summary>
    [Key(4)] public sbyte State;

    [Key(5)] public sbyte Goodstype1;
    [Key(6)] public int GoodsId1;
    [Key(7)] public int GoodsCnt1;
    [Key(8)] public sbyte Goodstype2;
    [Key(9)] public int GoodsId2;
    [Key(10)] public int GoodsCnt2;
    [Key(11)] public sbyte Goodstype3;
    [Key(12)] public int GoodsId3;
    [Key(13)] public int GoodsCnt3;

    /// <summary>An <see cref="eMailType"/>.</summary>
    [Key(14)] public sbyte MailType;

    [Key(15)] public sbyte Goodstype4;
    [Key(16)] public int GoodsId4;
    [Key(17)] public int GoodsCnt4;

    /// <summary>The goods of slot 0 to 3; null for an empty slot and for any other number.</summary>
    public GoodsInfo? GetGoods(int i)
    {
        var (type, id, count) = i switch
        {
            0 => (Goodstype1, GoodsId1, GoodsCnt1),
            1 => (Goodstype2, GoodsId2, GoodsCnt2),
            2 => (Goodstype3, GoodsId3, GoodsCnt3),
            3 => (Goodstype4, GoodsId4, GoodsCnt4),
            _ => default,
        };

        return count == 0 ? null : new GoodsInfo { Type = (eGoodsType)type, Id = id, Cnt = count };
    }
}
