using Brimzel.Character;

/// <summary>One item of a choice box, as it will be when it has received the tickets that were given to it.</summary>
public sealed class SelectableRewardElement : Component
{
    public EquipmentCard card = null!;
    public Node detailButton = null!;
    public HoldCounter counter = null!;

    /// <summary>Of the points, while tickets are among them.</summary>
    static readonly Color GainColor = Color.FromBytes(255, 235, 4);

    int _firstTPCount;

    public int RewardId { get; private set; }
    public EquipmentModel EquipmentModel { get; private set; } = null!;

    /// <summary>The tickets given to this item.</summary>
    public int Count { get; private set; }

    public void SetData(int rewardId, EquipmentModel equipmentModel)
    {
        (RewardId, EquipmentModel, _firstTPCount) = (rewardId, equipmentModel, equipmentModel.Count);
        card.isUseMarkUI = false;
        SetCount(0);
    }

    public void SetCount(int count)
    {
        Count = count;
        EquipmentModel.Count = _firstTPCount + count;
        card.SetEquipmentModel(EquipmentModel);
        if (count > 0)
            card.materialCount.Color = card.materialProgress.Front!.Color = GainColor;

        detailButton.Active = count > 0;
        counter.countText.Color = count > 0 ? UiColors.Jade : UiColors.Bone;
    }

    /// <summary>Shows which levels the item could reach with its tickets.</summary>
    public void OnClickDetail() => LobbySceneUIController.Instance.OpenEquipmentUpgradePopup(
        EquipmentUpgradePopup.ePopupMode.EquipmentTestMode, EquipmentModel);
}
