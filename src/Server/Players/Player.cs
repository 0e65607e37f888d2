/*
 * Joins an account to its transaction, from which clock, tables and random numbers are taken. The
 * paying methods check first and take after: Require and OrRefuse end the operation with a Result
 * when something is missing. Gold and gems go through Wallet, the rest through Take. Payments in
 * gold and gems then raise their quest lines, and announcements gather in the transaction's Feats.
 */
using Brimzel.Design;
using static Server.Refusals;

namespace Server;

/// <summary>An account that is open in a transaction, with the operations that all rules share. Here: paying and counting.</summary>
public sealed partial class Player(AccountRecord account, Transaction transaction) : IShopper
{
    const int AnnouncedRarity = (int)eEquipmentRarity.Epic;

    public AccountRecord Account => account;

    public long Id => account.Id;

    public PlayerInfo Info => account.Info;

    /// <summary>
    /// Refuses instead of returning null, so callers may use the hero without a check. GiveHero is
    /// what sets one.
    /// </summary>
    public HeroEquipInfo Hero => account.Hero.OrRefuse(Result.CharacterInfoNull);

    public LeagueTwo LeagueRow => Tables.LeagueTwo.GetData(account.League.League).OrRefuse(Result.DataLeagueTwoNull);

    public ServerTables Tables => transaction.Tables;

    public DateTime Now => transaction.Now;

    /// <summary>
    /// The start of tomorrow, not of today: on 3 May at 15:00 it is 4 May 00:00.
    /// </summary>
    public DateTime Midnight => Now.Date.AddDays(1);

    public Random Random => transaction.Random;

    FactorREF Factors => Tables.Factors;

    public bool OwnsEquipment(int equipmentId) => account.FindEquipment(equipmentId) is not null;

    public bool OwnsDrone(int droneId) => account.Drones.Exists(drone => drone.Id == droneId);

    /// <summary>A set is only ever had whole.</summary>
    public bool OwnsForGood(eGoodsType type, int id) => type switch
    {
        eGoodsType.Drone => OwnsDrone(id),
        eGoodsType.Skin => account.Skins.Exists(skin => skin.Id == id),
        eGoodsType.SkinSet => Tables.SkinSet.GetData(id) is { } set && account.Skins.Exists(skin => skin.Id == set.HeadReferenceId),
        eGoodsType.EquipCostume => CountOf(type, id) > 0 || (Tables.GearCostume.GetData(id) is { } costume
            && (account.FindEquipment(costume.EqiupmentId)?.HaveCostume & costume.CostumeId) > 0),
        _ => false,
    };

    /// <summary>
    /// Goes through the transaction's accounts on each call; one that never bought the product adds
    /// 0.
    /// </summary>
    int? IShopper.SoldToAll(int productId) => transaction.Accounts.Sum(buyer => buyer.Purchases.GetValueOrDefault(productId));

    /// <summary>
    /// Makes a new object each time. Roll throws it away after Regain, so lasting changes have to
    /// land in the account's boxes.
    /// </summary>
    public EnergyStack Stack(bool isTeam) => new(account.Boxes, Factors, isTeam);

    public void PayGold(long amount)
    {
        Require(Wallet.TryPay(ref Info.Gold, ref Info.FreeGold, amount), Result.PlayerGold);
        // Comes after the payment, so a refused one counts for no quest.
        CountQuest(eQuestCategory.UseGold, amount);
    }

    public void PayGems(long amount)
    {
        // A plain cast could wrap a huge price into a small one: 4,294,967,301 would become 5.
        // Saturating gives 2,147,483,647 instead.
        Require(Wallet.TryPay(ref Info.Cash, ref Info.FreeCash, int.CreateSaturating(amount)), Result.PlayerCash);
        CountQuest(eQuestCategory.UseGem, amount);
    }

    /// <summary>Pays a price to which the client must have agreed.</summary>
    public void PayGems(int price, int agreed)
    {
        // Any difference is refused, even when the client agreed to more.
        Require(agreed == price, Result.UseCash);
        PayGems(price);
    }

    /// <param name="lacking">The refusal when an inventory item falls short.</param>
    public void Pay(eGoodsType type, int id, long amount, Result lacking = Result.InvenItemInfoCnt)
    {
        // The free and the paid kind of a currency lead to the same method, which draws on both
        // balances.
        switch (type)
        {
            case eGoodsType.Gold or eGoodsType.FreeGold:
                PayGold(amount);
                break;
            case eGoodsType.Cash or eGoodsType.FreeCash:
                PayGems(amount);
                break;
            case eGoodsType.XCoin:
                Take(ref Info.XCoin, amount, Result.PlayerXCoin);
                break;
            case eGoodsType.DroneBattery:
                Take(ref Info.DroneBatteryCnt, amount, Result.PlayerDroneBattery);
                break;
            case eGoodsType.Equip:
                // An item that isn't owned and one with too few points get different refusals. The
                // item itself stays at 0 points.
                Take(ref account.FindEquipment(id).OrRefuse(Result.EquipInfoNull).Cnt, amount, Result.EquipInfoCnt);
                break;
            default:
                Take(ref Item(type, id).Cnt, amount, lacking);
                // Inventory rows, unlike equipment, go once they are empty. This also clears a row
                // that Item has just added for a payment of 0.
                account.Items.RemoveAll(item => item.Cnt == 0);
                break;
        }
    }

    /// <summary>How many X coins, batteries or inventory items are held.</summary>
    public int CountOf(eGoodsType type, int id = 0) => type switch
    {
        eGoodsType.XCoin => Info.XCoin,
        eGoodsType.DroneBattery => Info.DroneBatteryCnt,
        _ => account.Items.Find(item => item.GoodsType == type && item.Id == id)?.Cnt ?? 0,
    };

    /// <summary>
    /// Returns the account's own record, adding it when missing, so callers change it in place. The
    /// category must fit in a byte, or the line would not be found again.
    /// </summary>
    public QuestInfo QuestLine(eQuestCategory category, int condition = 0) => account.Quests.FindOrAdd(
        line => line.Category == (int)category && line.CondV1 == condition,
        () => new QuestInfo { Category = (byte)category, CondV1 = condition });

    /// <summary>Raises a quest line, if the table has it.</summary>
    public void CountQuest(eQuestCategory category, long amount, int condition = 0)
    {
        // The table is asked first because QuestLine would add a line for any category.
        if (amount > 0 && Tables.Quest.GetData(category, condition) is not null)
            QuestLine(category, condition).DoValue += amount;
    }

    /// <summary>Raises the season quest when it is of that category, up to its goal.</summary>
    public void Count(eSeasonQuestCategory category, int amount = 1)
    {
        // May switch the account to a new season's quest first, so the amount counts for the
        // season that runs now.
        var progress = RunningSeasonQuest();
        // With 8 done and a goal of 10, an amount of 5 gives 10; the surplus is lost.
        if (Tables.SeasonQuest.GetData(progress.Id) is { } quest && quest.Category == (short)category)
            progress.Cnt = (int)Math.Min((long)progress.Cnt + amount, SeasonQuestScaling.Goal(quest, progress.CompletedCnt));
    }

    /// <summary>The rows of the boosts of a category that the player holds.</summary>
    public IEnumerable<Boost> BoostsOf(eBoostCategory category) =>
        account.Boosts.Where(boost => boost.Category == (int)category).Select(boost => Tables.Boost.GetData(boost.Id))
            .OfType<Boost>();

    /// <summary>Takes one charge from each boost of the category that is counted rather than timed.</summary>
    public void UseBoosts(eBoostCategory category)
    {
        foreach (var boost in account.Boosts.Where(boost => boost.Category == (int)category && boost.PeriodId == 0))
            boost.Cnt--;

        // Waits for the loop to end, since a list can't be changed while it is walked. Timed
        // boosts stay because they were credited with at least one charge.
        account.Boosts.RemoveAll(boost => boost.Cnt < 1);
    }

    /// <summary>Lets everybody know of a find, if it is worth the news.</summary>
    public void AnnounceFind(int equipmentId, eEquipTpGetType foundBy)
    {
        // An id without a row gives null, which compares as false, so it makes no news.
        if (Tables.Equipment.GetData(equipmentId)?.Rarity >= AnnouncedRarity)
            Announce(equipmentId, foundBy);
    }

    /// <summary>
    /// Announced whatever the rarity; the null marks it as no find.
    /// </summary>
    public void AnnounceAwakening(int equipmentId) => Announce(equipmentId, foundBy: null);

    static void Take(ref int held, long amount, Result lacking)
    {
        // A negative amount would add instead of take: 5 less -3 is 8. The upper check also makes
        // the cast below fit.
        Require(amount >= 0 && amount <= held, lacking);
        held -= (int)amount;
    }

    void Announce(int equipmentId, eEquipTpGetType? foundBy) =>
        transaction.Feats.Add(new Feat(Id, Info.Nickname ?? "", equipmentId, foundBy));

    /// <summary>
    /// Adds a row with count 0 when there is none, so that callers can pass its Cnt by reference.
    /// Just to read a count, use CountOf, which adds nothing.
    /// </summary>
    InvenItemInfo Item(eGoodsType type, int id) => account.Items.FindOrAdd(
        item => item.GoodsType == type && item.Id == id, () => new InvenItemInfo { GoodsType = type, Id = id });
}
