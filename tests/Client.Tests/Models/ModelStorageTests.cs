/*
 * Checks which state of the models survives a restart, and that a damaged or unwritable store
 * costs only itself. Play signs in, gives the stores recognisable values and saves them. Restart
 * then restarts the engine, prepares it and signs in with the same answers, so whatever differs
 * from a fresh player must have come from the device. The functions in IsKept ask the models
 * whether each value came back. Play and IsKept belong together: a store added to one needs its
 * counterpart in the other.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the models keep on the device, over a restart and when it is damaged.</summary>
public sealed class ModelStorageTests : ModelTest
{
    /// <summary>
    /// SignIn does not ease this offer, unlike the other two. It has to be open to the player by
    /// itself, since its staying away is the proof that the refusal was kept.
    /// </summary>
    const int DeclinedOffer = 1;
    const int GoldOffer = 2;
    const int StreakOffer = 3;

    /// <summary>
    /// The key is the name of the file or setting, and also what the warning about its damage must
    /// contain. A function may be true only if the saved value was read: a sign-in alone must leave
    /// it false, or damage to that store would go unnoticed. They are functions so that the models
    /// are asked after the restart.
    /// </summary>
    static readonly Dictionary<string, Func<bool>> IsKept = new()
    {
        ["Guide.data"] = () => Guide.GetIndexList(eGuideType.Drone) is [102],
        ["BattleRecord.data"] = () => Player.RecordData.RecordDataList.Count == RecordData.MAX_COUNT,
        ["UserBuff"] = () => Player.UserBuffList is [{ isNew: false }],
        ["PreBattleData"] = () => Battle.PreBattleData is { playerGold: 150 },
        ["InventoryItemState"] = () => Inventory.InventoryItemStateDic.ContainsValue(eInventoryItemState.New),
        ["GuideHelperList"] = () => Guide.guideHelperList.Exists(line => line.referenceValue == 77),
        ["CheckInDailyEventShop"] = () => Guide.CheckInDailyEventShop == Noon,
        ["friendAskNewInfo"] = () => Friends.gameFriendAskInfoList is [{ isNew: false }],
        ["CheckDailyProductDate"] = () => Guide.CheckDailyProductDate.isNew,
        ["PeriodBoostNotiryHistory"] = () => Etc.PeriodBoostNotiryHistory is [_],
        ["TodayTotalUseGold"] = () => IsOffered(GoldOffer),
        ["BattleRecordList"] = () => IsOffered(StreakOffer),
        ["PopupProductRecordCheckList"] = () => !IsOffered(DeclinedOffer),
        ["PrevRankingTwoList"] = () =>
            League.PrevMyRank == 2 && League.prevRankingTwoInfoList.SequenceEqual(League.rankingTwoInfoList),
    };

    public static TheoryData<string> Stores => [.. IsKept.Keys];

    [Theory]
    [MemberData(nameof(Stores))]
    public void WhatIsDamagedCostsNothingButItself(string damaged)
    {
        Play();
        var file = Path.Combine(DataFolder, damaged);
        // A store is either a file or a setting, and both are cut short at the end, so that the
        // beginning still looks sound.
        if (File.Exists(file))
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..^9]);
        else
            Settings.Set(damaged, Settings.GetString(damaged)[..^12]);

        Restart();

        // Exactly the damaged store may fail. An empty list would mean that its function cannot
        // tell, a longer one that the damage spread.
        Assert.Equal([damaged], IsKept.Where(store => !store.Value()).Select(store => store.Key));
        Assert.Contains(damaged, Assert.Single(TakeLog(LogLevel.Warning)));
    }

    [Fact]
    public void AWriteThatFailsSparesTheGrantAndTheOldFiles()
    {
        Play();
        // A directory standing where the ".new" file should go makes writing that file fail, while
        // the old file beside it stays untouched.
        foreach (var file in (string[])["Guide.data", RecordData.DATA_PATH])
            Directory.CreateDirectory(Path.Combine(DataFolder, file + ".new"));

        Inventory.AddGoods([Goods(eGoodsType.Drone, 103), Goods(eGoodsType.FreeGold, 0, 7)]);
        Player.RecordData.ModifyData(99);
        // The snapshot's 100 and 50 gold and the 7 granted here: the gold arrives although the
        // save for the drone before it failed.
        Assert.Equal(157, Inventory.Gold);
        // One warning for each of the two blocked files; the same failure may be logged
        // repeatedly.
        Assert.Equal(2, TakeLog(LogLevel.Warning).Distinct().Count());

        Restart();
        // The old contents must be back. Drone 103, for instance, would break the expected list of
        // [102].
        Assert.All(IsKept, store => Assert.True(store.Value(), store.Key));
    }

    [Fact]
    public void TheHistoryKeepsTheNewestBattlesWithTheDateOfTheirStart()
    {
        Play();
        // Play has already begun battle 21, so this call completes that entry instead of adding
        // one. The start date therefore stays Noon in spite of the later date given here, and
        // battle 2 is still the oldest kept.
        Player.RecordData.ModifyData(21, 2, Noon.AddDays(1), 3, 400, [5, 6], eBattleVariation.Arena, eMatchMode.RankingTwo);
        var written = Player.RecordData.RecordDataList;

        Restart();

        var read = Player.RecordData.RecordDataList;
        Assert.Equivalent(written, read, strict: true);
        // Play recorded one battle more than MAX_COUNT, which pushed out battle 1. Battle 2 was
        // never completed, hence the rank of -1.
        Assert.Equal((2L, (sbyte)-1), (read[0].index, read[0].rank));
        Assert.Equal((Noon, 400, 10820), (read[^1].date, read[^1].getCash, Player.RecordData.GetPreferGearId()));
    }

    [Fact]
    public void AHistoryOfAnotherClassIsNotRead()
    {
        // The file is well formed and names the right player; only its class is not the one
        // expected. It is written before this test first asks for RecordData.
        var foreign = new NrbfObject(
            "System.Diagnostics.Process", ("playerId", Player.PlayerId), ("recordDatas", new NrbfList("Any", null)));
        File.WriteAllBytes(Path.Combine(DataFolder, RecordData.DATA_PATH), NrbfWriter.Write(foreign));

        Assert.Empty(Player.RecordData.RecordDataList);
        Assert.Single(TakeLog(LogLevel.Warning));
    }

    /// <summary>
    /// In 1, 2, 1, 2 both weapons have two uses and the last use decides for 2. In 1, 1, 2 the
    /// count decides for 1, though 2 is later. Without battles the answer is -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 1, 2 }, 2)]
    [InlineData(new[] { 1, 1, 2 }, 1)]
    [InlineData(new int[0], -1)]
    public void ThePreferredWeaponIsTheMostUsedAndOfThoseTheLatest(int[] weapons, int preferred)
    {
        Player.RecordData.RecordDataList.AddRange(weapons.Select(id => new RecordData.RecordInfo { gearId = id }));

        Assert.Equal(preferred, Player.RecordData.GetPreferGearId());
    }

    static bool IsOffered(int offerId)
    {
        // The offer found last stays in PopupProductId, so without this reset an earlier check
        // could answer for this one.
        Product.ResetPopupProductId();
        Product.CheckSpecialOffer(offerId);
        return Product.PopupProductId == offerId;
    }

    /// <summary>Makes an offer wait for the least of its kind: one coin spent, or one battle won.</summary>
    static void Ease(int offerId, ePopupProductExposureType type)
    {
        var offer = PopupProductData.Instance.GetData(offerId)!;
        offer.ExposureType = (int)type;
        offer.ExposureValue1 = offer.ExposureValue2 = offer.ExposureCount1 = offer.ExposureCount2 = 1;
    }

    /// <summary>
    /// Runs once in Play and again after each restart. The offers are eased every time because
    /// Prepare has loaded the tables anew.
    /// </summary>
    static void SignIn()
    {
        Ease(GoldOffer, ePopupProductExposureType.DailyUseGold);
        Ease(StreakOffer, ePopupProductExposureType.WinningStreak);
        Receive(Snapshot());
        Receive(new StartInfoSetRes
        {
            InvenItemListRes = new(),
            DroneListRes = new(),
            BoostListRes = new() { BoostInfos = [new() { Id = 1, Cnt = 3 }] },
            FriendGameAskListRes = new() { FriendGameAskInfos = [new() { FriendPlayerId = 5 }] },
        });
        // With 4 points against 9 the player is second, the rank that IsKept expects. The other
        // entry has a name outside ASCII, a level above 255 and a league above 127, which a store
        // with too narrow a format would spoil.
        Receive(new RankingTwoListRes
        {
            IsRankingInit = true,
            RankingTwoInfoPoints =
            [
                new() { PlayerId = Player.PlayerId, Point = 4, SetTime = Noon },
                new() { PlayerId = 5, Point = 9, PlayerIconInfo = new() { Nickname = "별빛", Lv = 300, League = 200 } },
            ],
        });
        Player.LoadUserBuffList();
    }

    static void Play()
    {
        SignIn();
        Inventory.AddGoods([Goods(eGoodsType.Drone, 102), Goods(eGoodsType.Paint, 0)]);
        // Both flags are cleared before the saves below, because a sign-in would deliver the same
        // boost and friend request as new.
        Player.UserBuffList[0].isNew = Friends.gameFriendAskInfoList[0].isNew = false;
        Player.SaveUserBuffList();
        Friends.SaveFriendAskNewInfoList();
        Battle.SetMatchMode(eMatchMode.RankingTwo);
        Battle.SavePreBattleData();
        League.SavePrevRankingTwoList();
        Guide.CheckInDailyEventShop = Noon;
        Guide.SaveCheckInDailyEventShop();
        Guide.SetGuideHelper(eGuideHelperType.ShopTP_Refresh, 77);
        Guide.SaveGuideHelperList();
        Guide.CheckDailyProductDate.isNew = true;
        Guide.SaveCheckDailyProductDate();
        Etc.PeriodBoostNotiryHistory.Add(new());
        Etc.SavePeriodBoostNotiryHistory();
        Product.UpdateTodayUseGold(1);
        Product.RegisterBattleRecord(eMatchMode.Normal, 1);
        Product.RegisterPopupProductCheckList(DeclinedOffer, isBuyProduct: false);
        // One battle more than the history holds, so that the oldest has to give way.
        for (var battle = 1; battle <= RecordData.MAX_COUNT + 1; battle++)
            Player.RecordData.ModifyData(battle);
    }

    void Restart()
    {
        // The order matters: the new engine needs its tables and handlers before SignIn can
        // deliver an answer.
        RestartEngine();
        Prepare();
        SignIn();
    }
}
