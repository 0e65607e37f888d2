/// <summary>Tells that another hero has found a card of training points.</summary>
public sealed class GameTPOtherHeroGetNotification() : BonusCardNotice(eSound.TP_alarm_get, delay: 0, showTime: 2)
{
    public Label desc = null!;

    public void SetTP(BattleHero? user, int equipmentId)
    {
        if (user == null || EquipmentData.Instance.GetData(equipmentId) is not { } item)
            return;

        desc.Text = GameTextManager.GetText(GameTextTag.battle_tp_alarm, Markup.Escape(user.HeroInfo.Nickname));
        Show(item);
    }
}
