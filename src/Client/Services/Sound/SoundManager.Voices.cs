// The announcer: one voice at a time, while the others wait their turn.
public sealed partial class SoundManager
{
    const float VoiceCheckSeconds = 0.5f;

    readonly Queue<Voice> _audioPrefVoiceQueue = [];
    readonly Queue<Voice> _audioVoiceQueue = [];
    Playing? _audioVoice;

    /// <summary>The voice that is heard, or was heard last.</summary>
    public Playing? Announcement => _audioVoice;

    bool IsVoicePlaying => _audioVoice is { IsPlaying: true };

    /// <summary>Null unless it begins at once. A preferred voice overtakes those that wait, but interrupts none.</summary>
    public Playing? PlayVoice(eSound soundKey, bool isPref = false, float volume = 1, float pitch = 1) =>
        PlayVoice(Load(soundKey), isPref, volume, pitch);

    public Playing? PlayVoice(Sound? clip, bool isPref = false, float volume = 1, float pitch = 1)
    {
        // One that nobody can hear would still halve the effects.
        if (!Options.IsEffectVolume || !Options.IsVoiceVolume || Options.VoiceVolume == 0 || clip is null)
            return null;

        if (!IsVoicePlaying)
            return _audioVoice = Audio.Play(clip, Options.EffectVolume * Options.VoiceVolume * volume, pitch);

        (isPref ? _audioPrefVoiceQueue : _audioVoiceQueue).Enqueue(new Voice(clip, volume, pitch));
        if (!IsRunning(nameof(CheckVoice)))
            Run(CheckVoice(), nameof(CheckVoice));

        return null;
    }

    /// <summary>Forgets the voices that wait; the one that is heard speaks to its end.</summary>
    public void StopVoice()
    {
        Stop(nameof(CheckVoice));
        _audioPrefVoiceQueue.Clear();
        _audioVoiceQueue.Clear();
    }

    IEnumerator<Wait> CheckVoice()
    {
        while (_audioPrefVoiceQueue.Count + _audioVoiceQueue.Count > 0)
        {
            if (!IsVoicePlaying && (_audioPrefVoiceQueue.TryDequeue(out var voice) || _audioVoiceQueue.TryDequeue(out voice)))
                PlayVoice(voice.clip, volume: voice.volume, pitch: voice.pitch);

            yield return Wait.Seconds(VoiceCheckSeconds);
        }
    }

    readonly record struct Voice(Sound clip, float volume, float pitch);
}
