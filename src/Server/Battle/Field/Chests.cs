/*
 * Fills the map's chests when the battle is set up and answers requests to open them, take from
 * them and take from a dead hero's jar. Open lists what a chest holds and may add personal
 * bonuses, while Take and TakeFromJar hand goods over through Give. Contents are shared, and a
 * taken thing leaves a null in its place so that the positions the clients know stay valid.
 * FillJar supplies the goods for a jar and empties the hero's slots.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Chests, whose contents are drawn once and shared by all, and the jars that dead heroes leave.</summary>
sealed class Chests : Duty
{
    readonly Fixtures<MapChestInfo> chests;
    /// <summary>
    /// By chest index. A null entry is a place already emptied.
    /// </summary>
    readonly Dictionary<short, List<ChestItem?>> contents = [];

    public Chests(Battle battle)
        : base(battle)
    {
        chests = battle.Field.Lay(eDungeonComponentType.Chest, (index, _) => new MapChestInfo { Index = index });
        // Drawn into a list here, once, so that everyone who opens the chest sees the same things.
        // Levels start at 1 and the rate tables at 0.
        foreach (var row in battle.Field.Rows(eDungeonComponentType.Chest))
            contents[(short)row.Index] = [.. Draw(Tables.Chest.GetData(row.ReferenceIndex)!.ChestLevel - 1)];

        // This code, whatever the reason, is what ends the looting pose.
        battle.On<ChestItemListQ>(Open, (_, _) =>
            new ReqError { ReqId = ProtocolId.ChestItemListQ, ReqResult = Result.ChestInfoNull });
        battle.On<ChestItemTakeQ>(Take);
        battle.On<JarOfSoulsGetQ>(TakeFromJar, AnswerTo);
    }

    /// <summary>Moves the hero's play items and free pass into its jar.</summary>
    public static List<GoodsInfo> FillJar(Contender hero)
    {
        // The list must be complete before the slots are emptied below; a lazy sequence would find
        // nothing left in them.
        var jar = hero.FilledSlots.Select(slot => Goods.Of(eGoodsType.PlayItem, slot.ItemId, 1)).ToList();
        if (hero.HasFreePass)
            jar.Add(Goods.Of(eGoodsType.Free_FinalStageGatePass, 0, 1));

        Array.ForEach(hero.Slots, slot => slot.Item = null);
        hero.HasFreePass = false;
        return jar;
    }

    static JarOfSoulsGetA AnswerTo(JarOfSoulsGetQ request, Result result) => new()
    {
        DoHeroIndex = request.DoHeroIndex,
        DeadHeroIndex = request.DeadHeroIndex,
        JarOfSoulsPos = request.JarOfSoulsPos,
        PlayItemSlot = request.PlayItemSlot,
        Result = result,
    };

    /// <summary>
    /// The order gives the positions that clients ask for: play item 0, orb 1, credits 2 and, if
    /// drawn, the pass 3. The pass is drawn only on maps with a final stage.
    /// </summary>
    IEnumerable<ChestItem> Draw(int grade)
    {
        var rates = Battle.Rates;
        yield return new ChestItem { Category = eGoodsType.PlayItem, Id = Random.Pick(rates.ChestItems[grade]), Amount = 1 };
        yield return new ChestItem { Category = eGoodsType.Orb, Id = Random.Pick(rates.ChestOrbs[grade]), Amount = 1 };
        yield return new ChestItem { Category = eGoodsType.Credit, Amount = rates.ChestCredits[grade] };

        if (Battle.Map.HasFinalStage && Random.NextSingle() < rates.ChestPassChances[grade])
            yield return new ChestItem { Category = eGoodsType.Free_FinalStageGatePass, Amount = 1 };
    }

    void Open(Seat seat, ChestItemListQ request)
    {
        var hero = Battle.OwnHero(seat);
        chests.Reach(hero, request.ChestIndex, Result.ChestInfoNull);

        var answer = new ChestItemListA { ChestIndex = request.ChestIndex, ChestItems = contents[request.ChestIndex] };
        // True only at the hero's first look into this chest. Opening it again lists the contents
        // but gives no further chance of a prize or card.
        if (hero.Tally.Chests.Add(request.ChestIndex))
        {
            var (prize, tally) = (seat.Standings.ChestEvent, hero.Tally);
            // Prizes won in this battle are added to the day's count: 8 from the standings and 2
            // from here are passed as 10.
            answer.EventInGameBoxBonus = prize?.Within(prize.Amount, seat.Standings.ChestPrizesToday + tally.ChestPrizes);
            tally.ChestPrizes += answer.EventInGameBoxBonus?.Cnt ?? 0;
            LookForCard(hero, seat, answer);
        }

        seat.Send(answer);
    }

    /// <summary>
    /// Gives the card chosen beforehand at most once a battle. The chance is the sum of the
    /// league's card chances: with 0.05, 0.03 and 0.02, a draw below 0.1 finds it.
    /// </summary>
    void LookForCard(Contender hero, Seat seat, ChestItemListA answer)
    {
        var (equipmentId, amount) = (hero.Record.SelectedBonusTpId, hero.Record.SelectedBonusTpAmount);
        var isHidden = equipmentId > 0 && hero.Tally.BonusCard == default;
        if (!isHidden || Random.NextSingle() >= BonusCards.ChancePerChest(seat.Standings.League))
            return;

        // Writes the card into the answer and the tally together; the tally is what stops a second
        // find.
        hero.Tally.BonusCard = (answer.BonusTpEquipId, answer.BonusTpEquipAmount) = (equipmentId, amount);
        Audience.TellAll(new BonusTpGet { HeroIndex = hero.Index, BonusTpEquipId = equipmentId, BonusTpEquipAmount = amount });
        Battle.Progress.Count(hero, eSeasonQuestCategory.FindTpCardInBattle);
    }

    void Take(Seat seat, ChestItemTakeQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var place = chests.Reach(hero, request.ChestIndex, Result.ChestInfoNull).Place;
        var items = contents[request.ChestIndex];
        // Refuses a missing list, more takes than the chest has places, or a null among them,
        // before anything is given.
        Require(request.ChestItemTakes is { } takes && takes.Count <= items.Count && !takes.Contains(null!), Result.ChestItemTakes);

        // The fields are filled in order, so the credit is read after the takes and includes what
        // they earned.
        var answer = new ChestItemTakeA
        {
            DoHeroIndex = hero.Index,
            ChestIndex = request.ChestIndex,
            ChestItemTakes = request.ChestItemTakes.ConvertAll(take => TakeOne(hero, items, take)),
            HeroCurrentCredit = hero.Credit,
        };
        Audience.Show(answer, hero, place);
    }

    /// <summary>
    /// A refusal is caught for each take, so one full slot or empty place does not stop the others
    /// in the same request.
    /// </summary>
    ChestItemTakeAInfo TakeOne(Contender hero, List<ChestItem?> items, ChestItemTakeQInfo take)
    {
        var outcome = new ChestItemTakeAInfo { ChestItemPos = take.ChestItemPos, PlayItemSlot = take.PlayItemSlot };
        try
        {
            // A position outside the list yields null and is refused like a place already emptied.
            // The item is put in the outcome before Give, so a refusal there still names it.
            var item = outcome.ChestItem = items.ElementAtOrDefault(take.ChestItemPos).OrRefuse(Result.ChestItemSellAlready);
            Give(hero, item.Category, item.Id, item.Amount, take.PlayItemSlot);
            // Cleared only after Give succeeds, so a refused thing stays for others. Asking twice
            // for one position gives it once.
            items[take.ChestItemPos] = null;
        }
        catch (RefusedException refused)
        {
            outcome.Result = refused.Code;
        }

        return outcome;
    }

    void TakeFromJar(Seat seat, JarOfSoulsGetQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var dead = Battle.FindHero(request.DeadHeroIndex);
        // A hero without a death record has no jar, and is refused like an unknown one.
        var jar = (dead?.Death?.JarOfSouls).OrRefuse(Result.DeadHeroInfoNull);
        var goods = jar.ElementAtOrDefault(request.JarOfSoulsPos).OrRefuse(Result.JarOfSoulsPos);
        hero.RequireNear(dead!.Place);

        Give(hero, goods.Type, goods.Id, goods.Cnt, request.PlayItemSlot);

        // The places behind it keep their numbers.
        jar[request.JarOfSoulsPos] = null!;
        var answer = AnswerTo(request, Result.OK);
        answer.GetGoodsInfo = goods;
        // Everyone is told, not just those near, while a take from a chest is shown around its
        // place.
        Audience.TellAll(answer);
    }

    /// <summary>
    /// Shared by chests and jars. The slot matters for play items alone, and other types than these
    /// four change nothing.
    /// </summary>
    void Give(Contender hero, eGoodsType type, int id, int amount, sbyte slot)
    {
        switch (type)
        {
            case eGoodsType.PlayItem:
                hero.SlotAt(slot).Take(Tables.PlayItem.GetData(id));
                break;
            case eGoodsType.Orb:
                Rules.Goods.SendOrbTakeA(hero, id);
                break;
            case eGoodsType.Credit:
                hero.Earn(amount);
                break;
            case eGoodsType.Free_FinalStageGatePass:
                hero.HasFreePass = true;
                break;
        }
    }
}
