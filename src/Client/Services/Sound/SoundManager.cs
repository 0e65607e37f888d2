using SoundRow = Brimzel.Design.Sound;

/// <summary>Plays the game's music, effects and announcer by their keys, as loud as the player's options say.</summary>
public sealed partial class SoundManager : SingletonBehaviour<SoundManager>
{
    public const string BGM_PATH = "Sounds/BGM/";
    public const string EFFECT_PATH = "Sounds/Effect/";
    public const string FX_BATTLE = "Fx_Battle/";
    public const string FX_NPC = "Fx_NPC/";
    public const string FX_UI = "Fx_UI/";
    public const string FX_OBJECT = "Fx_Object/";
    public const string FX_PLAYITEM = "Fx_PlayItem/";
    public const string FX_SPECIALRELIC = "Fx_SpecialRelic/";
    public const string FX_SKILL = "Fx_Skill/";
    public const int MAX_EFFECT_AUDIO_SOURCE = 10;

    /// <summary>Effects that begin while the announcer is heard make room for it.</summary>
    const float _effectVolumeDown = 0.5f;

    /// <summary>A ring of channels: one effect too many cuts the oldest.</summary>
    readonly Playing?[] _audioEffect = new Playing?[MAX_EFFECT_AUDIO_SOURCE];
    readonly List<Playing> _playList = [];
    int _effectIndex;
    bool _isPause;

    /// <summary>Where the player hears from: the hero that the camera follows, else this manager's node.</summary>
    public Node AudioListener
    {
        get
        {
            EnsureListener();
            return Speaker.Ears!;
        }
        set => Speaker.Ears = value;
    }

    static Option Options => Option.Instance;

    public static string GetSoundPath(SoundRow sound) => GetSoundPath((eSoundType)sound.Type, sound.ResourceName);

    /// <summary>Null when nothing is played: the key is unknown or none, or that kind of sound is switched off.</summary>
    public Playing? Play(eSound soundKey, float volume = 1, float pitch = 1, bool loop = false) =>
        Play(null, soundKey, volume, pitch, loop);

    public Playing? Play(string soundKey, float volume = 1, float pitch = 1, bool loop = false) =>
        Play(null, soundKey, volume, pitch, loop);

    /// <summary>Plays by file name, for the time before the tables are loaded.</summary>
    public Playing? Play(eSoundType type, eSound key, string name, float volume = 1, float pitch = 1, bool loop = false) =>
        type == eSoundType.BGM
            ? PlaySoundBGM(key.ToString(), name, volume, loop)
            : PlayEffectSound(Load(type, name), volume, pitch, loop);

    /// <summary>An effect plays on the controller's own channel, or on a shared one when there is no controller.</summary>
    public Playing? Play(SoundController? soundController, eSound soundKey, float volume = 1, float pitch = 1, bool loop = false) =>
        Play(soundController, soundKey.ToString(), volume, pitch, loop);

    public Playing? Play(SoundController? soundController, string soundKey, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (SoundData.Instance.GetData(soundKey) is not { } row)
            return null;

        return (eSoundType)row.Type == eSoundType.BGM
            ? PlaySoundBGM(row.Key, row.ResourceName, volume, loop)
            : PlayEffectSound(soundController, Load(row), volume, pitch, loop);
    }

    public Playing? PlayEffectSound(Sound? clip, float volume = 1, float pitch = 1, bool loop = false) =>
        PlayEffectSound(null, clip, volume, pitch, loop);

    public Playing? PlayEffectSound(
        SoundController? soundController, Sound? clip, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (!Options.IsEffectVolume || clip is null)
            return null;

        EnsureListener();
        volume *= Options.EffectVolume * (IsVoicePlaying ? _effectVolumeDown : 1);
        if (soundController is not null)
        {
            soundController.ResetAudioSource(soundController.Speaker);
            return soundController.Speaker.Play(clip, volume, pitch, loop);
        }

        _effectIndex = (_effectIndex + 1) % MAX_EFFECT_AUDIO_SOURCE;
        _audioEffect[_effectIndex]?.Stop();
        return _audioEffect[_effectIndex] = Audio.Play(clip, volume, pitch, loop);
    }

    public void SetSoundEffectVolume(float volume, bool isVolume = true)
    {
        foreach (var effect in _audioEffect)
            effect?.Volume = isVolume ? volume : 0;
    }

    public void StopAll()
    {
        StopBGM();
        StopEffect();
        StopVoice();
    }

    public void StopEffect()
    {
        foreach (var effect in _audioEffect)
            effect?.Stop();
    }

    /// <summary>Stops the first shared channel that plays this sound.</summary>
    public void StopSound(eSound soundKey)
    {
        var clip = Load(soundKey);
        Array.Find(_audioEffect, effect => effect is { IsPlaying: true } && effect.Sound == clip)?.Stop();
    }

    /// <summary>Holds the music and the shared effects; the announcer and the things in the world go on.</summary>
    public void Pause()
    {
        _isPause = true;
        _playList.AddRange(_audioEffect.Append(_audioBGM).OfType<Playing>().Where(playing => playing.IsPlaying));
        _playList.ForEach(playing => playing.Pause());
    }

    public void Resume()
    {
        _isPause = false;
        _playList.ForEach(playing => playing.Resume());
        _playList.Clear();
    }

    /// <summary>Lets go of the clips of the music and the shared effects.</summary>
    public void Delete()
    {
        StopBGM();
        StopEffect();
        track = null;
        _audioBGM = null;
        Array.Clear(_audioEffect);
    }

    public void Vibrate() => Options.Vibration();

    protected override void OnCreate() => PressLook.TapSound = key => Play(key ?? nameof(eSound.UI13));

    static string GetSoundPath(eSoundType type, string name) => type switch
    {
        eSoundType.BGM => BGM_PATH,
        eSoundType.Battle => EFFECT_PATH + FX_BATTLE,
        eSoundType.Object => EFFECT_PATH + FX_OBJECT,
        eSoundType.UI => EFFECT_PATH + FX_UI,
        eSoundType.SpecialRelic => EFFECT_PATH + FX_SPECIALRELIC,
        eSoundType.PlayItem => EFFECT_PATH + FX_PLAYITEM,
        eSoundType.NPC => EFFECT_PATH + FX_NPC,
        eSoundType.Skill => EFFECT_PATH + FX_SKILL,
        _ => EFFECT_PATH,
    } + name;

    static Sound? Load(eSound key) => SoundData.Instance.GetData(key.ToString()) is { } row ? Load(row) : null;

    static Sound? Load(SoundRow row) => Load((eSoundType)row.Type, row.ResourceName);

    static Sound? Load(eSoundType type, string name) =>
        ResourceModel.Current.LoadResourceFromCache<Sound>(ResourceModel.cachType.Sound, GetSoundPath(type, name));

    void EnsureListener()
    {
        if (Speaker.Ears is not { IsAlive: true })
            Speaker.Ears = Node;
    }
}
