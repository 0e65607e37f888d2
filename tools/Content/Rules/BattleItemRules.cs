/*
 * Checks the tables behind battle items: condition effects, play items, the two credit shops,
 * orbs, fever prizes and supply skills. Check runs four passes that read Tables and report through
 * the helpers inherited from Rules; none leaves anything behind in this class for the next.
 * CheckPlayItems asks ConditionVariables which of an item's numbers are really ids of conditions,
 * and follows just those into the condition table. Both shops pass through CheckProduct, where the
 * type of the goods decides which table the reference points into.
 */
using Tolvan;
using static Shared.GameConstants;

namespace Content;

/// <summary>Conditions, play items, orbs, and all that hands them out in a battle.</summary>
sealed class BattleItemRules : Rules
{
    /// <summary>
    /// Dash stands outside the scheme of 100 * type + level that the other solo items follow, so
    /// its id is written out.
    /// </summary>
    const int Dash = 1;
    /// <summary>
    /// Team items have no level in their id: they count up from here in the order of the enum,
    /// beginning with TeamConfuse.
    /// </summary>
    const int FirstTeamItem = 10001;
    /// <summary>
    /// Each number in Blessings opens a run of this many ids, one for each level, so 701 stands for
    /// 701, 702 and 703.
    /// </summary>
    const int BlessingLevels = 3;

    /// <summary>The most figures that the description of a condition or a play item is filled with.</summary>
    const int MostEffectValues = 3;

    static readonly int[] Blessings = [701, 801, 901, 1001, 1101, 1201, 1301, 2201];
    static readonly int[] HealingOrbs = [7, 8, 9];
    static readonly int[] OfflineShopProducts = [2, 5, 8, 30];

    protected override void Check()
    {
        CheckConditions();
        CheckPlayItems();
        CheckShops();
        CheckPrizes();
    }

    /// <summary>Which of an item's variables must name a condition, and which may.</summary>
    static (int[] Needed, int[] Optional) ConditionVariables(PlayItem item) => ((ePlayItemType)item.ItemType, item.ItemLevel) switch
    {
        (ePlayItemType.Cure or ePlayItemType.Obstacle, > 1) => ([2], []),
        (ePlayItemType.Obstacle, _) => ([], [2]),
        (ePlayItemType.Snare, 3) or (ePlayItemType.Confuse, > 1) or (ePlayItemType.Silence, 3) => ([1, 2], []),
        (ePlayItemType.Snare or ePlayItemType.Cloudkill or ePlayItemType.TeamConfuse, _) => ([2], []),
        (ePlayItemType.Confuse, _) => ([2], [1]),
        (ePlayItemType.Heal, > 1) => ([2, 3], []),
        (ePlayItemType.Mark, _) => ([1, 2], [3, 4]),
        (ePlayItemType.TeamRangeSpeedAttackUp, _) => ([1, 2], []),
        (ePlayItemType.Silence or ePlayItemType.TeamRangeSlow or ePlayItemType.TeamRangeSilence, _) => ([1], []),
        (ePlayItemType.TeamRangeDefenseUp, _) => ([1], []),
        _ => ([], []),
    };

    void CheckConditions()
    {
        var conditions = Tables.ConditionEffect;
        RequireIds(
            conditions, BurnConditionID, FrostBiteConditionID, BleedingConditionID, ElectricShockCondtionID, ExhaustionConditionID);
        RequireIds(conditions, ConditionEffectData.CONDITIONEFFECTID_FEVER_MASIN, ConditionEffectData.CONDITIONEFFECTID_FEVER_BIKE);
        RequireIds(
            conditions, AttackSuccessShowInBushID, MinHpAttackDamageRateID, GiantHammerLegendNormalStanceDashBuffID,
            BloodSuckBuffID, QuarterStaffLegendDashBuffID);
        // Unfolds the eight first ids into 24, as each level of a blessing is a row of its own.
        RequireIds(conditions, Blessings.SelectMany(first => Enumerable.Range(first, BlessingLevels)));
        RequireMember<ConditionEffect, eConditionType>(conditions, row => row.ConditionType);
        Texts(conditions, row => row.NameKey, row => row.CharacterNoticeKey);
        Formats(conditions, MostEffectValues, row => row.ExplanationKey);
        Sprites(conditions, row => row.IconName);
        Resources(ResourceKind.Effect, conditions, row => row.ResourceName, row => row.ResourceName2);
    }

    void CheckPlayItems()
    {
        var types = Enum.GetValues<ePlayItemType>();
        // Both bounds are exclusive: Dash has its own id, and Max only marks where the solo types
        // end.
        var solo = types.Where(type => type is > ePlayItemType.Dash and < ePlayItemType.Max).Cast<int>();
        // Subtracting the enum members gives the number of team types, which holds only while they
        // are numbered without a gap from TeamConfuse up to TeamMax.
        var teamTypes = ePlayItemType.TeamMax - ePlayItemType.TeamConfuse;
        // Only the first and the last level of each solo type are demanded here: type 5 needs 501
        // and 500 + MaxPlayItemLevel. A missing level between them is not reported.
        RequireIds(Tables.PlayItem, [Dash, .. solo.SelectMany(type => new[] { 100 * type + 1, 100 * type + MaxPlayItemLevel })]);
        RequireIds(Tables.PlayItem, Enumerable.Range(FirstTeamItem, teamTypes));
        RequirePositive(Tables.PlayItem, item => item.CoolTime);
        Texts(Tables.PlayItem, item => item.NameKey);
        Formats(Tables.PlayItem, MostEffectValues, item => item.ExplanationKey);
        Sprites(Tables.PlayItem, item => item.ResourceName);

        foreach (var item in Tables.PlayItem.Rows)
        {
            var type = (ePlayItemType)item.ItemType;
            // Works the id out again from type and level, so a row whose id and contents disagree
            // is found. Type 4 at level 2 must be 402; the team type two places after TeamConfuse
            // must be 10003, whatever its level.
            var id = type == ePlayItemType.Dash ? Dash
                : type < ePlayItemType.Max ? 100 * item.ItemType + item.ItemLevel
                : FirstTeamItem + (type - ePlayItemType.TeamConfuse);
            if (item.Id != id)
                Fail(item, nameof(item.Id), $"an item of this type and level has the id {id}");

            var (needed, optional) = ConditionVariables(item);
            // ConditionVariables counts from 1 and Index from 0, hence place + 1 below. The
            // numbers are positions among the columns whose name starts with "Variable", so
            // inserting or reordering such a column shifts their meaning.
            foreach (var (place, (field, value)) in Columns<float>(item, name => name.StartsWith("Variable")).Index())
            {
                // A needed variable is looked up whatever it holds, 0 included, while an optional
                // one counts only above 0. The columns are floats, so the id is cast to an integer
                // first.
                if (needed.Contains(place + 1) || (optional.Contains(place + 1) && value > 0))
                    Refer(item, field, (int)value, Tables.ConditionEffect);
            }
        }
    }

    void CheckShops()
    {
        RequireIds(Tables.CreditShopData, OfflineShopProducts);
        Sprites(Tables.CreditShopData, product => product.ResourceName);
        foreach (var row in Tables.CreditShopData.Rows)
            CheckProduct(row, (eGoodsType)row.ProductType, row.ReferenceIndex, row.NameKey, row.ExplanationKey);

        Sprites(Tables.TeamCreditShop, product => product.ResourceName);
        foreach (var row in Tables.TeamCreditShop.Rows)
            CheckProduct(row, (eGoodsType)row.ProductType, row.ReferenceIndex, row.NameKey, row.ExplanationKey);
    }

    /// <summary>
    /// Takes the fields one by one because the two shops have different row types. The names in the
    /// messages come from CreditShopData and fit both, since the team shop's columns are named
    /// alike.
    /// </summary>
    void CheckProduct(IRow product, eGoodsType type, int reference, string nameKey, string explanationKey)
    {
        // The reference is an orb's id or a play item's id, depending on the type. The other three
        // goods that are allowed have their reference left unchecked.
        if (type == eGoodsType.Orb)
            Refer(product, nameof(CreditShopData.ReferenceIndex), reference, Tables.Orb);
        else if (type == eGoodsType.PlayItem)
            Refer(product, nameof(CreditShopData.ReferenceIndex), reference, Tables.PlayItem);
        else if (type is not (eGoodsType.SpecialSkillCount or eGoodsType.HPHeal or eGoodsType.CreditShop_FinalStageGatePass))
            Fail(product, nameof(CreditShopData.ProductType), "is nothing that a credit shop can sell");

        // Orbs and healing tell their amount; a play item is described by its own row, with its own values.
        var amounts = type is eGoodsType.Orb or eGoodsType.HPHeal ? 1 : 0;
        // An orb or a heal thus gets one figure in name and explanation alike, a play item none in
        // its name and up to three in its explanation, and other goods none in either.
        var values = type == eGoodsType.PlayItem ? MostEffectValues : amounts;
        Text(product, nameof(CreditShopData.NameKey), nameKey, amounts);
        Text(product, nameof(CreditShopData.ExplanationKey), explanationKey, values);
    }

    void CheckPrizes()
    {
        RequireIds(Tables.Orb, HealingOrbs);
        RequireMember<Orb, eOrbType>(Tables.Orb, orb => orb.OrbType);
        RequirePositive(Tables.Orb, orb => orb.Level);
        Texts(Tables.Orb, orb => orb.NameKey);
        Formats(Tables.Orb, arguments: 1, orb => orb.CharacterNoticeKey);
        Sprites(Tables.Orb, orb => orb.ResourceName);

        // ReferenceId changes its table with the prize's type, so it cannot be checked for the
        // whole column at once. Prizes of other types are passed over.
        foreach (var prize in Tables.FeverItemSelect.Rows)
        {
            if (prize.Type == (int)eFeverItemSelectType.Orb)
                Refer(prize, nameof(prize.ReferenceId), prize.ReferenceId, Tables.Orb);
            else if (prize.Type == (int)eFeverItemSelectType.ConditionEffect)
                Refer(prize, nameof(prize.ReferenceId), prize.ReferenceId, Tables.ConditionEffect);
        }

        RequireMember<SupplySkill, eSupplySkillType>(Tables.SupplySkill, skill => skill.SkillType);
        ReferIfSet(Tables.SupplySkill, skill => skill.ConditionId, Tables.ConditionEffect);
        Texts(Tables.SupplySkill, skill => skill.NameKey, skill => skill.ExplanationKey);
    }
}
