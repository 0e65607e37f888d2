using Tolvan;

namespace Content;

/// <summary>Conditions, play items, orbs, and all that hands them out in a battle.</summary>
sealed class BattleItemRules : Rules
{
    const int FirstTeamItem = 10001;

    static readonly int[] Blessings = [701, 801, 901, 1001, 1101, 1201, 1301, 2201];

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
        RequireIds(conditions, [101, 201, 301, 401, 501, 50001, 50002, .. Enumerable.Range(100001, 5)]);
        RequireIds(conditions, Blessings.SelectMany(first => Enumerable.Range(first, 3)));
        RequireMember<ConditionEffect, eConditionType>(conditions, row => row.ConditionType);
        Texts(conditions, row => row.NameKey, row => row.ExplanationKey, row => row.CharacterNoticeKey);
        Sprites(conditions, row => row.IconName);
        Resources(ResourceKind.Effect, conditions, row => row.ResourceName, row => row.ResourceName2);
    }

    void CheckPlayItems()
    {
        var types = Enum.GetValues<ePlayItemType>();
        var solo = types.Where(type => type is > ePlayItemType.Dash and < ePlayItemType.Max).Cast<int>();
        var teamTypes = ePlayItemType.TeamMax - ePlayItemType.TeamConfuse;
        RequireIds(Tables.PlayItem, [1, .. solo.SelectMany(type => new[] { 100 * type + 1, 100 * type + 3 })]);
        RequireIds(Tables.PlayItem, Enumerable.Range(FirstTeamItem, teamTypes));
        RequirePositive(Tables.PlayItem, item => item.CoolTime);
        Texts(Tables.PlayItem, item => item.NameKey, item => item.ExplanationKey);
        Sprites(Tables.PlayItem, item => item.ResourceName);

        foreach (var item in Tables.PlayItem.Rows)
        {
            var type = (ePlayItemType)item.ItemType;
            var id = type == ePlayItemType.Dash ? 1
                : type < ePlayItemType.Max ? 100 * item.ItemType + item.ItemLevel
                : FirstTeamItem + (type - ePlayItemType.TeamConfuse);
            if (item.Id != id)
                Fail(item, nameof(item.Id), $"an item of this type and level has the id {id}");

            var (needed, optional) = ConditionVariables(item);
            foreach (var (place, (field, value)) in Columns<float>(item, name => name.StartsWith("Variable")).Index())
            {
                if (needed.Contains(place + 1) || (optional.Contains(place + 1) && value > 0))
                    Refer(item, field, (int)value, Tables.ConditionEffect);
            }
        }
    }

    void CheckShops()
    {
        RequireIds(Tables.CreditShopData, 2, 5, 8, 30);
        Texts(Tables.CreditShopData, product => product.NameKey, product => product.ExplanationKey);
        Sprites(Tables.CreditShopData, product => product.ResourceName);
        foreach (var product in Tables.CreditShopData.Rows)
            CheckProduct(product, product.ProductType, product.ReferenceIndex);

        Texts(Tables.TeamCreditShop, product => product.NameKey, product => product.ExplanationKey);
        Sprites(Tables.TeamCreditShop, product => product.ResourceName);
        foreach (var product in Tables.TeamCreditShop.Rows)
            CheckProduct(product, product.ProductType, product.ReferenceIndex);
    }

    void CheckProduct(IRow product, int type, int reference)
    {
        if (type == (int)eGoodsType.Orb)
            Refer(product, nameof(CreditShopData.ReferenceIndex), reference, Tables.Orb);
        else if (type == (int)eGoodsType.PlayItem)
            Refer(product, nameof(CreditShopData.ReferenceIndex), reference, Tables.PlayItem);
        else if ((eGoodsType)type
            is not (eGoodsType.SpecialSkillCount or eGoodsType.HPHeal or eGoodsType.CreditShop_FinalStageGatePass))
            Fail(product, nameof(CreditShopData.ProductType), "is nothing that a credit shop can sell");
    }

    void CheckPrizes()
    {
        RequireIds(Tables.Orb, 7, 8, 9);
        RequireMember<Orb, eOrbType>(Tables.Orb, orb => orb.OrbType);
        RequirePositive(Tables.Orb, orb => orb.Level);
        Texts(Tables.Orb, orb => orb.NameKey, orb => orb.CharacterNoticeKey);
        Sprites(Tables.Orb, orb => orb.ResourceName);

        foreach (var prize in Tables.FeverItemSelect.Rows)
        {
            if (prize.Type == (int)eFeverItemSelectType.Orb)
                Refer(prize, nameof(prize.ReferenceId), prize.ReferenceId, Tables.Orb);
            else if (prize.Type == (int)eFeverItemSelectType.ConditionEffect)
                Refer(prize, nameof(prize.ReferenceId), prize.ReferenceId, Tables.ConditionEffect);
        }

        ReferIfSet(Tables.SupplySkill, skill => skill.ConditionId, Tables.ConditionEffect);
        Texts(Tables.SupplySkill, skill => skill.NameKey, skill => skill.ExplanationKey);
    }
}
