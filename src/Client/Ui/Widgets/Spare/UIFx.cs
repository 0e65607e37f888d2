/// <summary>A button's answer to a press, for one that needs a volume or pitch of its own, or no growth or sound at all.</summary>
public sealed class UIFx : PressLook
{
    public bool enableSound = true;
    public bool enableScale = true;
    public string soundKey = "UI13";
    public float volume = 1;
    public float pitch = 1;

    protected override void OnCreate()
    {
        if (!enableScale)
            PressScale = 1;
    }

    protected override void PlaySound()
    {
        if (Enabled && enableSound && soundKey.Length > 0 && SoundManager.IsLive())
            SoundManager.Instance.Play(soundKey, volume, pitch);
    }
}
