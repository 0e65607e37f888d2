using Brimzel.Design;

namespace Client;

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
