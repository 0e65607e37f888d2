using SoundRow = Brimzel.Design.Sound;

// The music: one track at a time, the one reserved to follow it, and its ducking.
public sealed partial class SoundManager
{
    const float _durationTime = 0.8f;
    const float RatioStepSeconds = 0.1f;

    Playing? _audioBGM;
    Track? track;
    Track? _reservationBGM;
    float _fromSoundRatio = 1;
    int _currentChristmasBGMIndex;

    /// <summary>The key of the music that plays, or played last.</summary>
    public string currentBGMSound => track?.Key ?? "";

    /// <summary>The volume at which it was asked for, from 0 to 1.</summary>
    public float currentBGMVolume { get; private set; } = 1;

    /// <summary>Whether the last music that was asked for was exchanged for a seasonal track.</summary>
    public bool isPlayChristmasBGM { get; private set; }

    /// <summary>The music that plays, or played last.</summary>
    public Playing? Music => _audioBGM;

    /// <summary>The volume of the music; it is kept from one track to the one reserved after it.</summary>
    float MusicVolume
    {
        get;
        set
        {
            field = value;
            _audioBGM?.Volume = value;
        }
    }

    eSound ChristmasKey => _currentChristmasBGMIndex == 0 ? eSound.ChristmasBGM1 : eSound.ChristmasBGM2;

    /// <summary>Only the lobby asks for the seasonal music, and leaving the lobby stops it.</summary>
    bool ChristmasTracksAlternate => isPlayChristmasBGM && GameConfig.ChristmasDate.IsToday
        && currentBGMSound is nameof(eSound.ChristmasBGM1) or nameof(eSound.ChristmasBGM2);

    /// <summary>Starts the music of the lobby, or that of a battle: the map's own if it names one.</summary>
    public void ChangeSceneBGM(eScene scene, string? bgmKey = null)
    {
        _fromSoundRatio = 1;
        if (scene == eScene.Lobby)
            Play(eSound.BGM6, loop: true);
        else if (scene == eScene.GameRoom)
            Play(string.IsNullOrEmpty(bgmKey) ? nameof(eSound.BGM1) : bgmKey, loop: true);
    }

    /// <summary>Names the track that takes over when the present one ends; false when it is refused.</summary>
    public bool ReservationBGM(eSound key, bool loop = true) =>
        SoundData.Instance.GetData(key.ToString()) is { } row && ReservationBGM(row, loop);

    public bool ReservationBGM(SoundRow sound, bool loop = true) => ReservationBGM(sound.Key, sound.ResourceName, loop);

    public bool ReservationBGM(string key, string resourceName, bool loop = true)
    {
        if (!Options.IsBgmVolume)
            return false;

        _reservationBGM = new Track(key, Load(eSoundType.BGM, resourceName), loop);
        _reservationBGM.Clip?.Prepare();
        return true;
    }

    /// <summary>Applies a volume at once, and takes up looping music that was stopped.</summary>
    public void SetSoundBGMVolume(float volume, bool isVolume = true)
    {
        MusicVolume = isVolume ? _fromSoundRatio * volume : 0;
        if (track is { Loop: true } && !IsRunning(nameof(PlayBGM)))
            Run(PlayBGM(), nameof(PlayBGM));
    }

    /// <summary>Ducks the music to a share of its volume, or brings it back with 1.</summary>
    public void SetSoundRatio(float soundRatio, bool isTween = true)
    {
        if (isTween)
            Run(TweenRatio(soundRatio), nameof(TweenRatio));
        else
            ApplyRatio(soundRatio);
    }

    public void StopBGM()
    {
        Stop(nameof(PlayBGM));
        _audioBGM?.Stop();
    }

    Playing? PlaySoundBGM(string key, string resourceName, float volume, bool loop)
    {
        isPlayChristmasBGM = false;
        var isSeasonal = key == nameof(eSound.BGM6) && GameConfig.ChristmasDate.IsToday;
        if (isSeasonal && SoundData.Instance.GetData(ChristmasKey.ToString()) is { } seasonal)
            (key, resourceName, isPlayChristmasBGM) = (seasonal.Key, seasonal.ResourceName, true);

        if (!Options.IsBgmVolume)
            return null;

        if (currentBGMSound == key && _audioBGM is { IsPlaying: true })
            return _audioBGM;

        ChangeTrack(new Track(key, Load(eSoundType.BGM, resourceName), loop));
        currentBGMVolume = volume;
        MusicVolume = Options.PlayedBgmVolume * volume * _fromSoundRatio * (IsVoicePlaying ? Options.EffectVolume : 1);
        Run(PlayBGM(), nameof(PlayBGM));
        return _audioBGM;
    }

    void ChangeTrack(Track next)
    {
        _audioBGM?.Stop();
        _audioBGM = null;
        if (track?.Clip != next.Clip)
            track?.Clip?.Unload();

        track = next;
        _reservationBGM = null;
    }

    IEnumerator<Wait> PlayBGM()
    {
        while (track is { Clip: { } clip, Loop: var loop })
        {
            var music = _audioBGM = Audio.Play(clip, MusicVolume);
            while (!music.HasEnded || _isPause)
            {
                // Starting it again from here would come a frame late and break the beat, so the mixer loops it.
                music.Loop = loop && _reservationBGM is null && !ChristmasTracksAlternate;
                yield return Wait.Frame;
            }

            if (!loop)
                yield break;

            if (ChristmasTracksAlternate)
            {
                _currentChristmasBGMIndex = 1 - _currentChristmasBGMIndex;
                ReservationBGM(ChristmasKey);
            }

            if (_reservationBGM is { } next)
                ChangeTrack(next);
        }
    }

    /// <summary>A fade to the level it already has runs on, and so follows the volume of the scene, until the next one.</summary>
    IEnumerator<Wait> TweenRatio(float to)
    {
        var step = MathF.Abs(to - _fromSoundRatio) * RatioStepSeconds / _durationTime;
        do
        {
            yield return Wait.Seconds(RatioStepSeconds);
            _fromSoundRatio = Maths.MoveTowards(_fromSoundRatio, to, step);
            ApplyRatio(_fromSoundRatio);
        }
        while (step == 0 || _fromSoundRatio != to);
    }

    void ApplyRatio(float ratio)
    {
        if (Options.IsBgmVolume)
            MusicVolume = Options.PlayedBgmVolume * ratio;
    }

    sealed record Track(string Key, Sound? Clip, bool Loop);
}
