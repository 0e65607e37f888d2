/*
 * Keeps the battle's sounds by key in soundPool. LoadSound empties it and loads what the map, its
 * monsters and the match type call for, and CachingAnimationClipSound adds what animation clips
 * play. PlayVoice and PlayEffectSound load a sound that is not there yet, while GetAudioClip only
 * looks it up.
 */
using static eSound;
using Map = Brimzel.Design.Map;

// The battle's sounds, made ready ahead so that none is first heard late.
public sealed partial class GameResourcePool
{
    const string SoundEvent = "PlaySound";

    static readonly eSound[] HitSounds = [Battle2, damage_GHammer, Battle1, damage_Ax, damage_Staff];
    static readonly eSound[] MonsterSounds = [Npc1, npc_hit, Npc4];
    static readonly eSound[] MachinaSounds = [Npc2, Npc3, Npc5, Npc6, Npc7, Npc8, Npc9, Npc1_SP];

    static readonly eSound[] IntercessorSounds =
        [Npc10, Npc11, Npc12, Npc13, Npc14, Npc_S_attack_1_2, Npc15, Npc_S_attack_2_2, Npc2_move, Npc2_move_fast];

    static readonly eSound[] DuelVoices = [Arena_Start, V_Victory, V_Defeat, V_LZ_On];

    static readonly eSound[] CrowdVoices =
    [
        V_Victory, V_killed, V_SR_On, V_SR_Warning, V_FirstKill, V_OneKill, V_DoubleKill, V_TripleKill, V_Quardra, V_Penta, V_Hexa,
        V_Unreal, V_3left, V_5left, V_FinalStage, V_LZ_Warning, V_LZ_On,
    ];

    /// <summary>A key whose sound is missing is remembered as such.</summary>
    readonly Dictionary<string, Sound?> soundPool = [];

    public void LoadSound(Map mapData)
    {
        // Also drops what CachingAnimationClipSound has added, so clips must be cached after this
        // call to be ready ahead.
        soundPool.Clear();
        Cached(mapData.BGm1Key);
        Cached(mapData.BGm2Key);
        Cache(HitSounds);
        // Outside battle mode only the music and the hit sounds are loaded ahead; others are
        // loaded when first played.
        if (GameManager.Instance.IsBattleMode)
        {
            if (HasMachinas(mapData))
                Cache([.. MonsterSounds, .. MachinaSounds]);

            // A map with both kinds of monster asks for MonsterSounds twice; the second time they
            // are just found in soundPool.
            if (HasIntercessors(mapData))
                Cache([.. MonsterSounds, .. IntercessorSounds]);

            Cache(VoicesOf(ModelCenter.Battle.MatchType));
        }

        MapManager.Instance.MoveLoadingStep(eMapLoadingStep.LoadedSound);
    }

    public void CachingAnimationClipSound(IEnumerable<ClipEvent> clipEvents)
    {
        // The text of such a clip event is the key of the sound to play.
        foreach (var sound in clipEvents.Where(clipEvent => clipEvent.Name == SoundEvent))
            Cached(sound.Text);
    }

    /// <summary>
    /// Null means either that the sound is missing or that nobody has loaded it yet.
    /// </summary>
    public Sound? GetAudioClip(string soundKey) => soundPool.GetValueOrDefault(soundKey);

    public void PlayVoice(eSound sound, bool isPref = false, float volume = 1, float pitch = 1) =>
        SoundManager.Instance.PlayVoice(Cached(sound.ToString()), isPref, volume, pitch);

    public void PlayEffectSound(SoundController? soundController, string soundKey, float volume = 1) =>
        SoundManager.Instance.PlayEffectSound(soundController, Cached(soundKey), volume);

    /// <summary>
    /// Either count is enough, and a null map has none. LoadCharacterEffects uses the same test, so
    /// sounds and effects are loaded for the same monsters.
    /// </summary>
    static bool HasMachinas(Map? map) =>
        map is { MonsterPoolCountExcubitorMachina: > 0 } or { MonsterPoolCountExcubitorMachinaDesert: > 0 };

    static bool HasIntercessors(Map? map) =>
        map is { MonsterPoolCountIntercessor: > 0 } or { MonsterPoolCountIntercessorSpecial: > 0 };

    static eSound[] VoicesOf(eBattleMatchType match) => match switch
    {
        eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamBattleRoyal => [.. CrowdVoices, V_Defeat, V_SuddenDeath],
        eBattleMatchType.SingleRoundMatch => DuelVoices,
        _ => [.. CrowdVoices, V_Wanted],
    };

    void Cache(ReadOnlySpan<eSound> sounds)
    {
        foreach (var sound in sounds)
            Cached(sound.ToString());
    }

    Sound? Cached(string key)
    {
        // True for a remembered null as well, so a missing sound is searched for only once until
        // the pool is cleared.
        if (soundPool.TryGetValue(key, out var sound))
            return sound;

        if (SoundData.Instance.GetData(key) is { } row && SoundManager.GetSoundPath(row) is { Length: > 0 } path)
            sound = Assets.Load<Sound>(path);

        sound?.Prepare();
        // Stores null too when there is no row, no path or no asset.
        return soundPool[key] = sound;
    }
}
