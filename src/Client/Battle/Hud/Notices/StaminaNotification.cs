/// <summary>Says why the own hero does not strike.</summary>
public sealed class StaminaNotification : AppointedNotification
{
    const float Volume = 0.5f;

    public Label specialRelicText = null!;

    Playing? sound;

    public bool IsPlaying => sound?.IsPlaying == true;

    public void UpdateData()
    {
        sound = UiSound.Play(eSound.Btn_Tap, Volume);
        specialRelicText.SetText(GameTextTag.stamina1);
    }
}
