/*
 * Plays the server's part for the things on the map: chests, shops, relics, orb devices, warps,
 * gates and summoned monsters. SendZoneChange announces the layout of the current map, and
 * afterwards each request handler builds its answer and passes it to Process, or leaves that to
 * Rules. Chest contents, used orb devices and the relic level are remembered between requests.
 * Credits are not kept here: CreditOf reads them, and the answers carry the new total. Several
 * handlers also report a finished step to the tutorial.
 */
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

public sealed partial class SingleServer
{
    const int PileCredit = 10;
    const int BreakableCredit = 100;
    const int RelicBuffId = 701;
    const int RelicLevels = 3;
    const int TutorialChestItemId = 403;
    const int SummonedMonsterId = 3;
    const short FirstSummonedIndex = 1002;

    // A product 0 is an empty shelf.
    static readonly int[] TutorialProducts = [IMainTutorial.SaleItem, 0, 0, 0, 0, 0];
    static readonly int[] Products = [2, 5, 8, 30, 0, 0];

    /// <summary>
    /// A slot whose item was taken holds null, so the positions of the others stay valid.
    /// </summary>
    readonly Dictionary<short, ChestItem?[]> _chests = [];
    /// <summary>
    /// Holds only devices that somebody has taken from; the rest are made when asked for.
    /// </summary>
    readonly Dictionary<short, MapOrbDeviceInfo> orbDevices = [];
    sbyte _relicLv = 1;

    /// <summary>
    /// Without a current map the layout is empty, so the announced zone has no objects.
    /// </summary>
    static List<DungeonComponent> Layout =>
        MapManager.Instance.CurrentMapData is { } map ? DungeonComponentData.Instance.GetMapData(map.Id) : [];

    /// <summary>Announces the whole map as one zone.</summary>
    public void SendZoneChange() => Process(new ZoneChange
    {
        InBattleZoneInfos = [new BattleZoneInfo { Characters = [], Objects = [.. Layout.Select(RecordOf).OfType<ZoneObject>()] }],
    });

    /// <summary>
    /// Component types without a record give null, which SendZoneChange filters out.
    /// </summary>
    ZoneObject? RecordOf(DungeonComponent row)
    {
        var index = (short)row.Index;

        return (eDungeonComponentType)row.ComponentType switch
        {
            eDungeonComponentType.Chest => new MapChestInfo { Index = index },
            eDungeonComponentType.Relic =>
                new MapRelicInfo { Index = index, Lv = (sbyte)row.ReferenceIndex, ActiveTime = GameConfig.NowTime },
            eDungeonComponentType.CreditShop => new MapCreditShopInfo { Index = index },
            eDungeonComponentType.BreakableObject => new MapBreakableObjectInfo { Index = index },
            eDungeonComponentType.FieldCredit => new MapFileCreditInfo { Index = index, Credit = PileCredit },
            eDungeonComponentType.OrbDevice => OrbDeviceAt(index),
            _ => null,
        };
    }

    static DungeonComponent? Placed(eDungeonComponentType type, short index) =>
        Layout.Find(row => row.ComponentType == (int)type && row.Index == index);

    /// <summary>
    /// The player's credit lives in the scene and that of other heroes in their HeroInfo; an
    /// unknown hero has 0.
    /// </summary>
    static int CreditOf(short heroIndex) => heroIndex == HeroManager.Instance.MyHeroIndex
        ? GameSceneManager.Instance.Credit
        : HeroManager.Instance.FindHero(heroIndex)?.HeroInfo.HaveCredit ?? 0;

    /// <summary>
    /// An untouched device is built anew at step 1 on each call and is not stored;
    /// TakeFromOrbDevice stores the state that follows.
    /// </summary>
    MapOrbDeviceInfo OrbDeviceAt(short index) =>
        orbDevices.GetValueOrDefault(index) ?? GoodsRules.OrbDevice(index, step: 1, GameConfig.NowTime);

    void TakeOrb(OrbTakeQ request)
    {
        if (FindHero(request.DoHeroIndex) is { } hero)
            Rules.Goods.SendOrbTakeA(hero, request.OrbId);
    }

    void TakeFromOrbDevice(OrbDeviceTakeQ request)
    {
        if (FindHero(request.DoHeroIndex) is { } hero)
            orbDevices[request.OrbDeviceIndex] = Rules.Goods.TakeFromDevice(hero, OrbDeviceAt(request.OrbDeviceIndex));
    }

    void TakeRelic(RelicGetQ request)
    {
        // Goes round from 1 to 3: 1 % 3 + 1 = 2, 2 % 3 + 1 = 3, 3 % 3 + 1 = 1. As the field starts
        // at 1, the first relic gives level 2.
        _relicLv = (sbyte)(_relicLv % RelicLevels + 1);
        Process(new RelicGetA
        {
            HeroIndex = request.DoHeroIndex,
            RelicInfoIndex = request.RelicInfoIndex,
            Lv = _relicLv,
            ActiveTime = GameConfig.NowTime.AddMonths(1),
            MeBuffs = Rules.Conditions.Fresh(RelicBuffId) is { } buff ? [buff] : [],
        });
    }

    void ListChest(ChestItemListQ request)
    {
        // In the main tutorial each look into a chest fills it again with the one item and forgets
        // the other chests.
        if (Mode == eGameMode.MainTutorial)
        {
            _chests.Clear();
            _chests[request.ChestIndex] = [new ChestItem { Category = eGoodsType.PlayItem, Id = TutorialChestItemId }];
        }

        Process(new ChestItemListA { ChestIndex = request.ChestIndex, ChestItems = [.. ContentsOf(request.ChestIndex)] });
    }

    void TakeFromChest(ChestItemTakeQ request)
    {
        if (FindHero(request.DoHeroIndex) is not { } hero)
            return;

        // This is the stored array itself, not a copy, so clearing a position below lasts beyond
        // this request.
        var contents = ContentsOf(request.ChestIndex);
        var answer = new ChestItemTakeA
        {
            DoHeroIndex = hero.Index,
            ChestIndex = request.ChestIndex,
            ChestItemTakes = [],
            HeroCurrentCredit = CreditOf(hero.Index),
        };

        foreach (var take in request.ChestItemTakes ?? [])
        {
            // Passes over positions outside the chest and those already emptied. A position named
            // twice in one request is therefore given once, as the first take clears it.
            if (contents.ElementAtOrDefault(take.ChestItemPos) is not { } item)
                continue;

            contents[take.ChestItemPos] = null;
            answer.ChestItemTakes.Add(
                new() { Result = Result.OK, ChestItemPos = take.ChestItemPos, PlayItemSlot = take.PlayItemSlot, ChestItem = item });

            // Credit only adds to the total in the answer: 50 held and two items of 10 give 70.
            // Other goods go through the rules, which also get the item now in the chosen slot.
            if (item.Category == eGoodsType.Credit)
                answer.HeroCurrentCredit += item.Amount;
            else
                Rules.Goods.GiveProduct(hero, item.Category, item.Id, take.PlayItemSlot, ItemIn(hero, take.PlayItemSlot));
        }

        Process(answer);
        if (contents.All(item => item is null))
            ITutorials.Current?.OnCompleteMainMission(eMainTutorialStep.ChestOpen);
    }

    /// <summary>
    /// A chest that was not filled gives a new empty array that is not stored, so nothing can be
    /// taken from it.
    /// </summary>
    ChestItem?[] ContentsOf(short chestIndex) => _chests.GetValueOrDefault(chestIndex, []);

    void ListShop(CreditShopItemListQ request) => Process(new CreditShopItemListA
    {
        CreditShopIndex = request.CreditShopIndex,
        ShopProductIds = [.. Mode == eGameMode.MainTutorial ? TutorialProducts : Products],
    });

    void Sell(CreditShopBuyQ request)
    {
        // An unknown hero or product gets no answer at all.
        if (FindHero(request.DoHeroIndex) is not { } hero
            || CreditShopDataData.Instance.GetData(request.CreditShopProductId) is not { } product)
        {
            return;
        }

        Rules.Goods.Buy(hero, request, product, CreditOf(hero.Index), ItemIn(hero, request.PlayItemSlot));
        ITutorials.Current?.OnCompleteMainMission(eMainTutorialStep.BuyCreditShopItem);
    }

    /// <summary>
    /// The answer names both the gain and the new total, so a hero with 50 is told 100 and 150.
    /// </summary>
    void Smash(BreakableObjectTakeQ request) => Process(new BreakableObjectTakeA
    {
        HeroIndex = request.DoHeroIndex,
        BreakableObjectIndex = request.BreakableObjectIndex,
        AddCredit = BreakableCredit,
        HeroCurrentCredit = CreditOf(request.DoHeroIndex) + BreakableCredit,
    });

    void SellPass(FinalStagePassBuyQ request)
    {
        // The cost comes from the factor table and is sent along with the total that is left after
        // it.
        var cost = FactorREFData.Instance.data.FinalStagePassCost;
        Process(new FinalStagePassBuyA
        {
            DoHeroIndex = request.DoHeroIndex,
            PassCredit = cost,
            HeroCurrentCredit = CreditOf(request.DoHeroIndex) - cost,
        });
        ITutorials.Current?.OnCompleteMainMission(eMainTutorialStep.OpenFinalStage);
    }

    /// <summary>A warp without an arrival zone goes where the request says.</summary>
    void Warp(WarpMoveQ request)
    {
        // The index must belong to an arrival zone of the current map; otherwise this is null and
        // the position of the request is used.
        var arrival = Placed(eDungeonComponentType.WarpArriveZone, request.ArriveIndex);
        Process(new WarpMoveA
        {
            CharacterIndex = request.DoHeroIndex,
            StartIndex = request.StartIndex,
            ArriveIndex = request.ArriveIndex,
            HeroCurrentCredit = CreditOf(request.DoHeroIndex) - (MapManager.Instance.CurrentMapData?.WarpCreditCost ?? 0),
            PosX = arrival?.PositionX ?? request.PosX,
            PosZ = arrival?.PositionZ ?? request.PosZ,
        });
    }

    void Summon(SummonAreaQ request)
    {
        var hitPoint = CharacterData.Instance.GetData(SummonedMonsterId)!.HitPoint;
        // Evaluated lazily: Find runs only for as many indexes as Zip draws. If 1002 is in use and
        // three places are wanted, the monsters get 1003, 1004 and 1005. As the sequence only
        // moves forward, no index is given twice within one answer.
        var freeIndexes = Enumerable.Sequence(FirstSummonedIndex, short.MaxValue, (short)1).Where(index => Find(index) is null);

        Process(new SummonAreaA
        {
            SummonAreaIndex = request.SummonAreaIndex,
            SummonAreaId = request.SummonAreaIndex,
            MonsterInfos = [.. (request.ExpectPoss ?? []).Zip(freeIndexes, (place, index) => new MonsterInfo
            {
                Index = index,
                Id = SummonedMonsterId,
                SyncInfo = new SyncInfoMonster { PosX = place.PosX, PosZ = place.PosZ, AngleY = place.AngleY, HitPoint = hitPoint },
            })],
        });
    }

    void HitGate(ObstructGateHitQ request)
    {
        // A gate that the scene does not hold is ignored. Its hit points lose their fraction on
        // the way to the rules.
        if (DungeonComponentManager.Instance.GetObstructGate(request.ObstructGateIndex) is { } gate)
            Rules.Obstacles.HitGate(request, (int)gate.HP);
    }
}
