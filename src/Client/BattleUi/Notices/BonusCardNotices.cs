using Brimzel.Design;

/// <summary>A notice in the colour of a card's rarity that slides in from the edge of the screen, and out again.</summary>
public abstract class BonusCardNotice(eSound sound, float delay, float showTime) : Component
{
    const float IconAlpha = 0.5f;

    public Node ui = null!;
    public Tween slide = null!;
    public Sprite background = null!;
    public Sprite icon = null!;
    public Label title = null!;

    protected void Show(Equipment item)
    {
        background.Color = title.Color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)item.Rarity, isStrong: false);
        icon.Color = title.Color.WithAlpha(IconAlpha);
        Run(Effect(), nameof(Effect));
    }

    IEnumerator<Wait> Effect()
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);

        ui.Active = true;
        UiSound.Play(sound);
        slide.Play();
        yield return Wait.Seconds(slide.Duration + showTime);

        slide.PlayBackward();
        yield return slide.Done;
        ui.Active = false;
    }
}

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
