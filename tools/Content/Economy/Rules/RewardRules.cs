/*
 * Checks the tables of what players receive against one another, so that a missing row, text or
 * picture is reported as a fault of the content. Check runs six passes, which share no state and
 * hand nothing on, so none depends on another having run. They read rows from Tables and leave
 * lookups and most of the reporting to the helpers inherited from EconomyRules. The reward table
 * is the hub: inventory goods, event coins, tickets and mileage steps must each lead to a row in
 * it.
 */
using Tolvan;
using static Shared.GameConstants;

namespace Content;

/// <summary>Rewards, boxes, tickets, boosts, and the icons, frames and emoticons of a profile.</summary>
sealed class RewardRules : EconomyRules
{
    /// <summary>
    /// CheckRewards looks each of these up under id 0, so a type added here also needs a reward row
    /// of that type with reference 0.
    /// </summary>
    static readonly eGoodsType[] InventoryGoods =
    [
        eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleLegend,
        eGoodsType.AbilityChangeModule, eGoodsType.FreeGachaCoupon, eGoodsType.Paint, eGoodsType.SkinCoupon,
    ];

    protected override void Check()
    {
        CheckRewards();
        CheckTickets();
        CheckMileage();
        CheckBoxes();
        CheckBoosts();
        CheckProfile();
    }

    void CheckRewards()
    {
        // What ReferenceIndex points at depends on the row's Type, so the two are judged together,
        // with RewardMin as the count.
        foreach (var reward in Tables.Reward.Rows)
            ReferToGoods(reward, nameof(reward.ReferenceIndex), (eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin);

        Formats(Tables.Reward, arguments: 1, row => row.NameKey);
        Texts(Tables.Reward, row => row.InventoryNameKey, row => row.InventoryDescriptionKey);
        Texts(Tables.Reward, row => row.GetPlaceInfo1, row => row.GetPlaceInfo2, row => row.GetPlaceInfo3);
        // The pattern takes a single digit: a column Reward3Id is followed, while one named
        // Reward10Id would not match. Slots of a group may stay empty.
        ReferByColumns(Tables.RewardGroup, @"Reward\dId", Tables.Reward, mayBeEmpty: true);

        foreach (var type in InventoryGoods.Where(type => Tables.Reward.GetData(type, 0) is null))
            Fail(Tables.Reward, $"no row describes {type} for the inventory");

        // Either of the two types will do, so a coin passes with one reward row that carries its
        // id.
        Require(Tables.EventCoin, coin => coin.Id,
            id => HasReward(eGoodsType.EventCoin, id) || HasReward(eGoodsType.GachaBoardCoin, id),
            "no reward describes this coin for the inventory");
    }

    bool HasReward(eGoodsType type, int id) => Tables.Reward.GetData(type, id) is not null;

    void CheckTickets()
    {
        foreach (var ticket in Tables.SelectableReward.Rows)
        {
            // Options are found by the start of the column's name, so a further OptionReward
            // column is checked without a change here. Zero marks an unused option and is skipped,
            // which is why the first option is required separately below.
            var options = Columns<int>(ticket, name => name.StartsWith("OptionReward"));
            foreach (var (field, id) in options.Where(option => option.Value != 0))
                RequireRewardOf(ticket, field, id, eGoodsType.Equip);

            // A ticket needs two sprites: for the name Gift, this line asks for Gift_Big, and the
            // check of the whole table below asks for Gift.
            Resource(ResourceKind.Sprite, ticket, nameof(ticket.ResourceName), $"{ticket.ResourceName}_Big");
        }

        Require(Tables.SelectableReward, row => row.Id, id => HasReward(eGoodsType.SelectableReward, id),
            "no reward names this ticket");
        Require(Tables.SelectableReward, row => row.OptionReward1, id => id != 0, "a ticket needs an option");
        Sprites(Tables.SelectableReward, row => row.ResourceName);
    }

    void CheckMileage()
    {
        foreach (var step in Tables.GachaMileage.Rows)
            RequireRewardOf(step, nameof(step.RewardIndex), step.RewardIndex, eGoodsType.SelectableReward);

        RequireCounting(Tables.GachaMileage.Rows, nameof(GachaMileage.Id), step => step.Id);
        RequireRising(Tables.GachaMileage.Rows, nameof(GachaMileage.GachaMileageCondition), step => step.GachaMileageCondition);
        // The bound is inclusive, so a condition of 32767 passes and 32768 fails.
        Require(Tables.GachaMileage, step => step.GachaMileageCondition, mileage => mileage <= short.MaxValue,
            "is more than a player's mileage can hold");
    }

    void CheckBoxes()
    {
        // ContentsTpid1 names a group of content rows, not a single row, so the test is that the
        // group has at least one.
        Require(Tables.Rirer, box => box.ContentsTpid1, group => Tables.RirerContents.GetContentsDatas(group).Count > 0,
            "holds nothing");
        foreach (var content in Tables.RirerContents.Rows.Where(row => !Enum.IsDefined(RirerContentsData.EquipTypeOf(row))))
            Fail(content, nameof(content.EquipmentType), "is 1 for weapons and 2 for armour");

        Texts(Tables.Rirer, box => box.NameKey);
        Sprites(Tables.Rirer, box => box.SpriteResourceName, box => box.SpriteIconName);
        Resources(ResourceKind.Model, Tables.Rirer, box => box.ResourceName);
        // The word none, in just this spelling, marks a box without an icon. Other values must
        // name a texture in the folder of boxes.
        foreach (var box in Tables.Rirer.Rows.Where(box => box.IconName != "none"))
            Resource(ResourceKind.Texture, box, nameof(box.IconName), $"Texture/Rirerbox/{box.IconName}");
    }

    void CheckBoosts()
    {
        RequireIds(Tables.Boost, (int)BoostKind.XCoinDiscount);
        RequireMember<Boost, eBoostCategory>(Tables.Boost, boost => boost.BoostCategory);
        Texts(Tables.Boost, boost => boost.NameKey);
        Sprites(Tables.Boost, boost => boost.ResourceName);
        foreach (var boost in Tables.Boost.Rows)
        {
            // The explanation of this one category takes an argument; those of the others must do
            // without.
            var tellsRate = boost.BoostCategory == (int)eBoostCategory.BattleStarEvent_XCoin;
            Text(boost, nameof(boost.ExplanationKey), boost.ExplanationKey, arguments: tellsRate ? 1 : 0);
        }
    }

    void CheckProfile()
    {
        RequireIds(Tables.PlayerIcon, PLAYERICON_PHOTO, PLAYERICON_DEFUALT_1, PLAYERICON_DEFUALT_2, PLAYERICON_DEFUALT_3);
        // Range takes a count and not an end, so the added 1 keeps the last monster icon in: ids
        // 20 to 24 would give 24 - 20 + 1 = 5.
        RequireIds(Tables.PlayerIcon, Enumerable.Range(PLAYERICON_MONSTER_0, PLAYERICON_MONSTER_4 - PLAYERICON_MONSTER_0 + 1));
        ReferIfSet(Tables.PlayerIcon, icon => icon.Variable1, Tables.Equipment);
        Formats(Tables.PlayerIcon, arguments: 1, icon => icon.NameKey, icon => icon.ExplanationKey);
        Sprites(Tables.PlayerIcon, icon => icon.ResourceName);

        RequireIds(Tables.PlayerIconFrame, 1);
        Texts(Tables.PlayerIconFrame, frame => frame.ExplanationKey);
        Sprites(Tables.PlayerIconFrame, frame => frame.ResourceName);

        RequireIds(Tables.Emoticon, 1);
        ReferIfSet(Tables.Emoticon, set => set.ProductId, Tables.ProductList);
        Texts(Tables.Emoticon, set => set.NameKey, set => set.ExplanationKey);
        Sprites(Tables.Emoticon, set => set.ResourceName);
    }
}
