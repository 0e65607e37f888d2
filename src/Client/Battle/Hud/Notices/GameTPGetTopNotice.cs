/// <summary>Tells at the start which card of training points can be found in this battle.</summary>
public sealed class GameTPGetTopNotice() : BonusCardNotice(eSound.TP_alarm, delay: 0.5f, showTime: 3)
{
    public BonusCard card = null!;
    public Label equipmentName = null!;

    public void SetTP(int equipmentId, int amount)
    {
        if (EquipmentData.Instance.GetData(equipmentId) is not { } item)
            return;

        card.Show(item, amount);
        equipmentName.Text = GameTextManager.GetText(item.NameKey);
        Show(item);
    }
}
