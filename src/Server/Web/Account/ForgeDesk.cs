/*
 * Spends a player's training points, gold and modules on equipment he owns, or trades the points
 * for XCoin. Requests find the item and its table row through Owned, check what was asked, and
 * take the price before the item changes. Awaken and ChangeAbility share DrawAbility, which fills
 * one of two ability slots at random. A refusal is thrown, so payments made before it are undone
 * with the transaction.
 */
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>Makes equipment stronger: upgrades, awakenings, and the exchange of spare training points.</summary>
sealed class ForgeDesk(Visit visit) : Desk(visit)
{
    public EquipLvUpRes Upgrade(EquipLvUpReq request)
    {
        var (item, row) = Owned(request.EquipId);
        // An Lv of 0 or below leads to level 1, the unlock. With an Lv of -1 the request must name
        // 0, yet the item goes to level 1.
        var level = Math.Max(item.Lv + 1, 1);
        Require(request.EquipLv == item.Lv + 1, Result.EquipInfoLv);
        Require(level <= row.TrainingMaxLevel, Result.DataTrainingMaxLevel);

        var course = Tables.TrainingCourse.GetData(row.TrainingCourse, level).OrRefuse(Result.DataTrainingCourseNull);
        var isUnlock = level == 1;
        // An unlock asks for no more than item.Cnt, so a shortage does not stop it: a requirement
        // of 10 against a Cnt of 4 costs 4. Later levels cost the full requirement.
        Player.Pay(eGoodsType.Equip, item.Id,
            isUnlock ? Math.Min(course.RequireTrainingPoint, item.Cnt) : course.RequireTrainingPoint);
        Player.PayGold(isUnlock ? 0 : course.RequireCost);

        item.Lv = (short)level;
        Player.Credit(eGoodsType.UserLevelEXP, 0, Tables.UserLevelExpReference.GetExp(level, (eEquipmentRarity)row.Rarity));
        Player.Count(eSeasonQuestCategory.UpgradeEquipment);
        if (level == UpgradeQuests.LevelFor(row))
            Player.CountQuest(eQuestCategory.UpgradeWeapon, 1, item.Id);

        return new() { Equip = item, MyGold = Info.Gold, MyFreeGold = Info.FreeGold, PlayerLv = Info.Lv, PlayerExpe = Info.Expe };
    }

    public EquipTpToXCoinRes ExchangePoints(EquipTpToXCoinReq request)
    {
        Require(request.EquipTpCnts is { Count: > 0 } && request.EquipTpCnts.Values.Min() > 0, Result.EquipTpCntsNull);
        long sum = 0;
        foreach (var (id, points) in request.EquipTpCnts)
        {
            // Multiplied as long, so that a large count cannot overflow an int.
            sum += (long)points * Owned(id).Row.XCoinRate;
            Player.Pay(eGoodsType.Equip, id, points);
        }

        var coins = Goods.Of(eGoodsType.XCoin, 0, sum);
        Player.PayGold(PointExchange.Fee(sum, Factors, Player.BoostsOf(eBoostCategory.BattleStarEvent_XCoin).FirstOrDefault()));
        Player.Credit(coins);
        Player.Count(eSeasonQuestCategory.ExchangeXcoin, coins.Cnt);
        return new()
        {
            EquipTpCnts = request.EquipTpCnts,
            GetXCoin = coins.Cnt,
            MyXCoin = Info.XCoin,
            MyGold = Info.Gold,
            MyFreeGold = Info.FreeGold,
        };
    }

    public EquipAwakeningRes Awaken(EquipAwakeningReq request)
    {
        var (item, row) = Owned(request.EquipId);
        var before = (eEquipmentAwakening)item.Awakening;
        var highest = AwakeningTries.HighestGrade(row);
        var attempt = AwakeningTries.RowFor(Tables.Awakening, row, before).OrRefuse(Result.DataAwakeningNull);
        Require(request.IsAwakeningRetry == (before == eEquipmentAwakening.Normal), Result.IsAwakeningRetry);

        Player.Pay(AwakeningTries.ModuleOf(row), 0, AwakeningTries.ModuleCost(attempt, row), Result.PlayerAwakeningModule);
        Player.Pay(eGoodsType.Equip, item.Id, AwakeningTries.PointCost(attempt, row));

        float[] chances = [attempt.ProbabilityFailed, attempt.ProbabilityAwakening, attempt.ProbabilityGreatAwakening];
        // The index picked is the grade reached, so the order of the chances matters. The cap
        // turns a picked 2 into 1 where the highest grade is 1.
        var reached = Math.Min(Random.Pick(chances.Index(), grade => grade.Item).Index, (int)highest);
        // Each grade gained draws its own slot: going from 0 to 2 fills slots 1 and 2, going from
        // 1 to 2 only slot 2. A pick at or below the present grade changes nothing, and the price
        // stays spent.
        while (item.Awakening < reached)
            DrawAbility(item, slot: ++item.Awakening);

        if (item.Awakening == (byte)eEquipmentAwakening.Great)
            Player.AnnounceAwakening(item.Id);

        return new() { Equip = item };
    }

    public EquipAwakeningAbilityRes ChangeAbility(EquipAwakeningAbilityReq request)
    {
        var (item, _) = Owned(request.EquipId);
        Require(request.AbilitySlot is 1 or 2, Result.AbilitySlot);
        Require(request.AbilitySlot <= item.Awakening, Result.AbilitySlotAwakeningType);
        // Zero gold means paying with modules. Any other amount must equal the present price, so a
        // client with an outdated price is refused.
        Require(request.UseGold == 0 || request.UseGold == Factors.AwakeningAbilityChangeCostGold[0], Result.UseGold);
        if (request.UseGold == 0)
            Player.Pay(eGoodsType.AbilityChangeModule, 0, Factors.AwakeningAbilityChangeCostModule[0],
                Result.PlayerAbilityChangeModule);
        else
            Player.PayGold(request.UseGold);

        DrawAbility(item, request.AbilitySlot);
        return new() { Equip = item, AbilitySlot = request.AbilitySlot, UseGold = request.UseGold };
    }

    /// <summary>
    /// The value lies between the ability's bounds: 2 and 6 with a roll of 0.25 give 3, before
    /// ToWire. The other slot is not looked at, so both can hold the same ability. Any slot but 1
    /// writes the second one.
    /// </summary>
    void DrawAbility(EquipInfo item, int slot)
    {
        var ability = Random.Pick(Tables.AwakeningAbility.Rows, row => row.Probability);
        var value = AwakeningValue.ToWire(float.Lerp(ability.AbilityValueMin, ability.AbilityValueMax, Random.NextSingle()));
        if (slot == 1)
            (item.Awakening1Type, item.Awk1Value) = ((byte)ability.AbilityType, value);
        else
            (item.Awakening2Type, item.Awk2Value) = ((byte)ability.AbilityType, value);
    }

    (EquipInfo Item, Equipment Row) Owned(int id) =>
        (Account.FindEquipment(id).OrRefuse(Result.EquipInfoNull), Tables.Equipment.GetData(id).OrRefuse(Result.DataEquipmentNull));
}
