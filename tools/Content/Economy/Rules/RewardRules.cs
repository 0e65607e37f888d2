using Tolvan;

namespace Content;

/// <summary>Rewards, boxes, tickets, boosts, and the icons, frames and emoticons of a profile.</summary>
sealed class RewardRules : EconomyRules
{
    static readonly eGoodsType[] InventoryGoods =
    [
        eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleLegend,
        eGoodsType.AbilityChangeModule, eGoodsType.FreeGachaCoupon, eGoodsType.Paint, eGoodsType.SkinCoupon,
    ];

    protected override void Check()
    {
        CheckRewards();
        CheckTickets();
        CheckBoxes();
        CheckProfile();

        var factors = Tables.Factors;
        Refer(factors, nameof(factors.SpecialRirerIndex), factors.SpecialRirerIndex, Tables.Rirer);
        foreach (var id in factors.ChallengedailyCompleteRewardid)
            Refer(factors, nameof(factors.ChallengedailyCompleteRewardid), id, Tables.Reward);
    }

    void CheckRewards()
    {
        foreach (var reward in Tables.Reward.Rows)
            ReferToGoods(reward, nameof(reward.ReferenceIndex), (eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin);

        Texts(Tables.Reward, row => row.NameKey, row => row.InventoryNameKey, row => row.InventoryDescriptionKey);
        Texts(Tables.Reward, row => row.GetPlaceInfo1, row => row.GetPlaceInfo2, row => row.GetPlaceInfo3);
        ReferByColumns(Tables.RewardGroup, @"Reward\dId", Tables.Reward, mayBeEmpty: true);

        foreach (var type in InventoryGoods.Where(type => Tables.Reward.GetData(type, 0) is null))
            Fail(Tables.Reward, $"no row describes {type} for the inventory");

        Require(Tables.EventCoin, coin => coin.Id,
            id => HasReward(eGoodsType.EventCoin, id) || HasReward(eGoodsType.GachaBoardCoin, id),
            "no reward describes this coin for the inventory");

        RequireIds(Tables.Boost, (int)BoostKind.XCoinDiscount);
        Texts(Tables.Boost, row => row.NameKey, row => row.ExplanationKey);
        Sprites(Tables.Boost, row => row.ResourceName);
    }

    bool HasReward(eGoodsType type, int id) => Tables.Reward.GetData(type, id) is not null;

    void CheckTickets()
    {
        foreach (var ticket in Tables.SelectableReward.Rows)
        {
            foreach (var (field, id) in Columns<int>(ticket, name => name.StartsWith("OptionReward"))
                .Where(option => option.Value != 0))
                RequireRewardOf(ticket, field, id, eGoodsType.Equip);

            Resource(ResourceKind.Sprite, ticket, nameof(ticket.ResourceName), $"{ticket.ResourceName}_Big");
        }

        Require(Tables.SelectableReward, row => row.Id, id => HasReward(eGoodsType.SelectableReward, id),
            "no reward names this ticket");
        Require(Tables.SelectableReward, row => row.OptionReward1, id => id != 0, "a ticket needs an option");
        Sprites(Tables.SelectableReward, row => row.ResourceName);

        foreach (var step in Tables.GachaMileage.Rows)
            RequireRewardOf(step, nameof(step.RewardIndex), step.RewardIndex, eGoodsType.SelectableReward);

        RequireCounting(Tables.GachaMileage.Rows, nameof(GachaMileage.Id), step => step.Id);
        RequireRising(Tables.GachaMileage.Rows, nameof(GachaMileage.GachaMileageCondition), step => step.GachaMileageCondition);
    }

    void CheckBoxes()
    {
        Require(Tables.Rirer, box => box.ContentsTpid1, group => Tables.RirerContents.GetContentsDatas(group).Count > 0,
            "holds nothing");
        Texts(Tables.Rirer, box => box.NameKey);
        Sprites(Tables.Rirer, box => box.SpriteResourceName, box => box.SpriteIconName);
        foreach (var box in Tables.Rirer.Rows)
            Resource(ResourceKind.Model, box, nameof(box.ResourceName), box.ResourceName);
    }

    void CheckProfile()
    {
        RequireIds(Tables.PlayerIcon, 1, 101, 102, 103, 400, 401, 402, 403, 404);
        ReferIfSet(Tables.PlayerIcon, icon => icon.Variable1, Tables.Equipment);
        Texts(Tables.PlayerIcon, icon => icon.NameKey, icon => icon.ExplanationKey);
        Sprites(Tables.PlayerIcon, icon => icon.ResourceName);

        RequireIds(Tables.PlayerIconFrame, 1);
        Texts(Tables.PlayerIconFrame, frame => frame.ExplanationKey);
        Sprites(Tables.PlayerIconFrame, frame => frame.ResourceName);

        RequireIds(Tables.Emoticon, 1);
        ReferIfSet(Tables.Emoticon, set => set.ProductId, Tables.ProductList);
        Texts(Tables.Emoticon, set => set.NameKey, set => set.ExplanationKey);
        foreach (var set in Tables.Emoticon.Rows)
        {
            foreach (var face in new[] { "", "_Happy", "_Surprise", "_Sad", "_Angry" })
                Resource(ResourceKind.Sprite, set, nameof(set.ResourceName), set.ResourceName + face);
        }
    }
}
