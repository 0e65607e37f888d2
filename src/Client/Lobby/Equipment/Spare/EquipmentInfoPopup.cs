using Brimzel.Character;

/// <summary>The raw values of an item's rows, beside those of the worn one.</summary>
public sealed class EquipmentInfoPopup : LobbyPopup
{
    public ArmorContents armorContents = null!;
    public GearContents gearContents = null!;
    public Node attackInfo = null!;
    public Label equipmentName = null!;
    public Label equipmentType = null!;
    public Label equipmentRarity = null!;
    public Label subTitle = null!;

    bool isSetData;

    /// <summary>Lets the popup open once. The contents are given their items by whoever opens it.</summary>
    public void SetData(EquipmentModel equipmentModel) => isSetData = true;

    public void Clear() => equipmentName.Text = subTitle.Text = "";

    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(isSetData);

    public override void StartProcess() => attackInfo.Active = false;

    public override void Close()
    {
        isSetData = attackInfo.Active = false;
        base.Close();
    }

    public void OnClickAttackInfo() => attackInfo.Active = true;
}
