using Brimzel.Character;
using Tolvan;

/// <summary>One item of a choice box, as it will be when it has received the tickets that were given to it.</summary>
public sealed class SelectableRewardElement : Component
{
    public Sprite frame = null!;
    public Sprite rarityTag = null!;
    public Sprite thumbnail = null!;
    public Label nameLabel = null!;
    public Bar training = null!;
    public Label trainingLabel = null!;
    public HoldCounter counter = null!;

    int _firstTPCount;

    public int RewardId { get; private set; }
    public EquipmentModel EquipmentModel { get; private set; } = null!;

    /// <summary>The tickets given to this item.</summary>
    public int Count { get; private set; }

    // TODO(EquipmentCard): draw with an EquipmentCard (SetEquipmentModel, no equipped mark) in place of frame, tag, picture and bar
    // TODO(EquipmentUpgradePopup): a detailButton, shown while Count > 0, opens OpenEquipmentUpgradePopup in EquipmentTestMode
    public void SetData(int rewardId, EquipmentModel equipmentModel)
    {
        (RewardId, EquipmentModel, _firstTPCount) = (rewardId, equipmentModel, equipmentModel.Count);

        var rarity = (eEquipmentRarity)equipmentModel.EquipmentData.Rarity;
        frame.SpriteName = $"CardFrame_{rarity}_02";
        rarityTag.SpriteName = $"Shop_Item_Tag_{rarity}";
        nameLabel.Text = GoodsPicture.NameOf(eGoodsType.Equip, equipmentModel.Id);
        GoodsPicture.Show(thumbnail, eGoodsType.Equip, equipmentModel.Id);
        SetCount(0);
    }

    public void SetCount(int count)
    {
        Count = count;
        var held = EquipmentModel.Count = _firstTPCount + count;
        var need = EquipmentModel.GetNextTrainingCourseData()?.RequireTrainingPoint ?? 0;

        training.Value = need > 0 ? held / (float)need : 1;
        training.Front!.Node.Get<Sprite>()!.SpriteName = count > 0 ? "Bar_Gold" : "Bar_Front";
        trainingLabel.Text = need > 0 ? $"{held:n0}/{need:n0}" : $"{held:n0}";
        trainingLabel.Color = count > 0 ? UiColors.Gold : UiColors.Stone;
        counter.countText.Color = count > 0 ? UiColors.Jade : UiColors.Bone;
    }
}
