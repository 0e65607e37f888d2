using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The system's sound output, fed by the mixer for as long as it is open.</summary>
public sealed unsafe class SoundCard : IDisposable
{
    /// <summary>Six milliseconds: the time in which a stopped sound fades and a new volume is reached.</summary>
    const int FramesAtOnce = 256;

    readonly SDL_AudioStream* stream;

    SoundCard(SDL_AudioStream* stream) => this.stream = stream;

    /// <summary>Null when the machine has none; the game then goes on in silence.</summary>
    public static SoundCard? Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Sound.SampleRate };
        var stream = HasOutput() && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0)
            : null;
        if (stream == null)
        {
            Log.Info("No sound card was found, so the game is silent.");
            return null;
        }

        Audio.Mixer = new Mixer();
        SDL_ResumeAudioStreamDevice(stream);
        return new SoundCard(stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Audio.Mixer = null;
    }

    /// <summary>Asked for a card that is not there, Linux's sound library fills the console with its own complaints.</summary>
    static bool HasOutput() => !OperatingSystem.IsLinux()
        || SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is not null
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is not null;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint unused, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        var frames = stackalloc Vector2[FramesAtOnce];
        var bytes = FramesAtOnce * sizeof(Vector2);
        for (; wantedBytes > 0; wantedBytes -= bytes)
        {
            Audio.Mixer?.Mix(new Span<Vector2>(frames, FramesAtOnce));
            SDL_PutAudioStreamData(stream, (nint)frames, bytes);
        }
    }
}
