namespace Client;

/// <summary>The sounds of screens, which stay silent where there is no sound manager.</summary>
public static class UiSound
{
    public static Playing? Play(eSound sound, float volume = 1, bool loop = false) =>
        SoundManager.IsLive() ? SoundManager.Instance.Play(sound, volume, loop: loop) : null;
}
