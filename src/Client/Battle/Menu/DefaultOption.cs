/// <summary>The options for sound and picture, as the lobby shows them.</summary>
public class DefaultOption : Component
{
    public OptionCheckSlider vibrationCheckSlider = null!;
    public OptionCheckSlider soundCheckSlider = null!;
    public OptionCheckSlider effectSoundCheckSlider = null!;
    public OptionCheckSlider voiceCheckSlider = null!;
    public OptionRadioButtonGroup fpsRadioButtonGroup = null!;
    public OptionRadioButtonGroup qualityRadioButtonGroup = null!;

    protected static Option Options => Option.Instance;

    /// <summary>Called when the player lets go of the effects' slider, to hear how loud they are now.</summary>
    public void PlaySample() => UiSound.Play(eSound.Btn_Touch);

    protected override void OnCreate()
    {
        // Set does not raise onChange, so filling the controls from the stored options writes
        // nothing back.
        vibrationCheckSlider.Set(Options.IsVibration, 0);
        // Vibration is only on or off, so its slider and percentage are hidden, the level passed
        // above is a plain 0, and the callback drops its second argument.
        vibrationCheckSlider.SetActiveSlider(false);
        vibrationCheckSlider.onChange = (isCheck, _) => Options.IsVibration = isCheck;

        soundCheckSlider.Set(Options.IsBgmVolume, Options.BgmVolume);
        soundCheckSlider.onChange = OnChangeSound;

        effectSoundCheckSlider.Set(Options.IsEffectVolume, Options.EffectVolume);
        effectSoundCheckSlider.onChange = (isCheck, value) => (Options.IsEffectVolume, Options.EffectVolume) = (isCheck, value);

        voiceCheckSlider.Set(Options.IsVoiceVolume, Options.VoiceVolume);
        voiceCheckSlider.onChange = (isCheck, value) => (Options.IsVoiceVolume, Options.VoiceVolume) = (isCheck, value);

        // The index of a toggle is cast to and from the enum, so the toggles must stand in the
        // order of the enum's numeric values.
        fpsRadioButtonGroup.Set((int)Options.FPS);
        fpsRadioButtonGroup.onChange = index => Options.FPS = (Option.eFPS)index;

        // The choice is applied when the page is left, since the picture stands still while it changes.
        qualityRadioButtonGroup.Set((int)Options.Quality);
    }

    protected override void OnHide() => Apply();

    protected virtual void PlayMusic() => SoundManager.Instance.ChangeSceneBGM(eScene.Lobby);

    void OnChangeSound(bool isCheck, float value)
    {
        // Must be read before the next line overwrites the stored switch. Dragging the slider from
        // 0.4 to 0.5 while the music is on gives false here, so the track is not started again at
        // every step.
        var comesOn = isCheck && !Options.IsBgmVolume;
        (Options.IsBgmVolume, Options.BgmVolume) = (isCheck, value);
        if (comesOn && SoundManager.IsLive())
            PlayMusic();
    }

    void Apply()
    {
        // Music that was switched off is stopped when the page is hidden; OnChangeSound itself
        // only ever starts it.
        if (!Options.IsBgmVolume && SoundManager.IsLive())
            SoundManager.Instance.StopBGM();

        // The quality group has no onChange, so its index is read here. An unchanged choice
        // returns early and requests no new graphics setting.
        var quality = (Option.eQuality)qualityRadioButtonGroup.CheckIndex;
        if (quality == Options.Quality)
            return;

        Options.Quality = quality;
        Options.RequestGraphicsSetting((int)quality);
    }
}
