/*
 * Plays effects, voices and music through one SoundManager and reads the outcome from the returned
 * playing sounds, from Music and Announcement, and from currentBGMSound. The constructor loads the
 * design data before it adds the manager, and every test starts from that pair. Time moves only as
 * a test steps it with Seconds, Frames or Until, so lengths are given as multiples of a track's
 * own length.
 */
namespace Client.Tests;

public sealed class SoundManagerTests : GameTest
{
    readonly SoundManager sounds;

    public SoundManagerTests()
    {
        DesignDataManager.LoadAtOnce();
        sounds = new Node("sounds").Add<SoundManager>();
    }

    [Fact]
    public void EveryKeyLeadsToASound()
    {
        Assert.Null(sounds.Play(eSound.none));
        // Skip(1) leaves out eSound.none, which has to keep the lowest value for this to hold.
        Assert.All(Enum.GetValues<eSound>().Skip(1), key => Assert.NotNull(sounds.Play(key)));
        Assert.NotNull(sounds.Play(eSoundType.UI, eSound.UI_Title_btn, "Btn_Title"));
        Assert.DoesNotContain(TakeLog(LogLevel.Warning), line => line.StartsWith("Missing sound"));
    }

    [Fact]
    public void EleventhEffectCutsTheFirstButNoneOnAnObject()
    {
        var own = sounds.Play(new Node("hero").Add<SoundController>(), eSound.Battle3)!;
        var effects = Enumerable.Range(0, 11).Select(_ => sounds.Play(eSound.UI13)!).ToList();

        // Ten effects may sound together: the eleventh stops effects[0] alone. The sound on the
        // hero's own controller is older than all of them but is not counted and plays on.
        Assert.Equal([effects[0]], effects.Append(own).Where(effect => !effect.IsPlaying));
    }

    [Fact]
    public void VoicesWaitTheirTurnAndHalveTheEffectsThatBeginMeanwhile()
    {
        (Option.Instance.EffectVolume, Option.Instance.VoiceVolume) = (0.8f, 0.25f);
        var first = sounds.PlayVoice(eSound.V_OneKill)!;
        // The voice volume is scaled by the effect volume: 0.8 * 0.25 = 0.2.
        Assert.Equal(0.2f, first.Volume);
        Assert.Null(sounds.PlayVoice(eSound.V_3min));
        Assert.Null(sounds.PlayVoice(eSound.V_5min));
        // Null here means queued, not refused. With isPref the voice goes ahead of the two already
        // waiting, which is why V_Victory is heard second.
        Assert.Null(sounds.PlayVoice(eSound.V_Victory, isPref: true));
        // Half of 0.8, because a voice is being spoken when the effect begins.
        Assert.Equal(0.4f, sounds.Play(eSound.UI13)!.Volume);
        Assert.True(first.IsPlaying);

        var heard = new List<string>();
        Until(() =>
        {
            // Noted at each poll, so a name recurs for as long as its voice lasts; Distinct
            // reduces that to the order.
            heard.Add(sounds.Announcement!.Sound.Name);
            return heard[^1] == "V_5min";
        });
        Assert.Equal(["V_OneKill", "V_Victory", "V_3min", "V_5min"], heard.Distinct());
    }

    [Fact]
    public void MusicLoopsUntilItsReservedSuccessorTakesOverOrItIsStopped()
    {
        var music = sounds.Play(eSound.BGM7, loop: true)!;
        Assert.Same(music, sounds.Play(eSound.BGM7, loop: true));
        Seconds(music.Sound.Length * 1.5, each: 0.1);

        sounds.ReservationBGM(eSound.BGM1);
        // 1.5 + 0.4 = 1.9 lengths have been played, so the second round is still running; the next
        // 0.2 passes its end at 2.0, where the reserved track takes over.
        Seconds(music.Sound.Length * 0.4, each: 0.1);
        Assert.True(music.IsPlaying);
        Seconds(music.Sound.Length * 0.2, each: 0.1);
        Assert.Equal(("BGM1", true), (sounds.currentBGMSound, sounds.Music!.IsPlaying));

        sounds.ReservationBGM(eSound.BGM2);
        // Asking for the music again withdraws the reservation of BGM2, so BGM7 is still current
        // after more than a whole further round.
        sounds.Play(eSound.BGM7, loop: true);
        Seconds(music.Sound.Length * 1.1, each: 0.1);
        Assert.Equal("BGM7", sounds.currentBGMSound);

        sounds.StopAll();
        Frames(3);
        Assert.False(sounds.Music.IsPlaying);
    }

    [Fact]
    public void SeasonalTracksAlternateInTheLobby()
    {
        GameConfig.ChristmasDate.start = DateTime.MinValue;
        GameConfig.ChristmasDate.end = DateTime.MaxValue;
        sounds.ChangeSceneBGM(eScene.Lobby);

        foreach (var track in new[] { "ChristmasBGM1", "ChristmasBGM2", "ChristmasBGM1" })
        {
            Assert.Equal(track, sounds.currentBGMSound);
            Seconds(sounds.Music!.Sound.Length + 1, each: 0.2);
        }
    }

    [Fact]
    public void DuckingGoesInStepsAndPauseHoldsTheMusic()
    {
        var jingle = sounds.Play(eSound.BGM4)!;
        sounds.SetSoundRatio(0.4f);
        Seconds(0.25);
        // After a quarter of a second 0.15 of the way from 1 to 0.4 is done, so the change is
        // gradual.
        Assert.Equal(0.85f, jingle.Volume, 0.001f);

        sounds.Pause();
        Seconds(20, each: 0.1);
        sounds.Resume();
        // Twenty seconds of pause use up none of the jingle, yet the volume has arrived at 0.4.
        // Unlooped, the jingle then ends within the next twenty.
        Assert.Equal((true, 0.4f), (jingle.IsPlaying, jingle.Volume));
        Seconds(20, each: 0.1);
        Assert.False(sounds.Music!.IsPlaying);
    }

    [Fact]
    public void OptionsSilenceWhatPlaysAndRefuseWhatIsAskedFor()
    {
        var (music, effect) = (sounds.Play(eSound.BGM1, loop: true)!, sounds.Play(eSound.UI17)!);
        Option.Instance.IsVoiceVolume = false;
        Assert.Null(sounds.PlayVoice(eSound.V_Victory));
        (Option.Instance.IsVoiceVolume, Option.Instance.VoiceVolume) = (true, 0);
        Assert.Null(sounds.PlayVoice(eSound.V_Victory));

        Option.Instance.VoiceVolume = 1;
        Option.Instance.IsBgmVolume = Option.Instance.IsEffectVolume = false;

        Assert.Equal((0, 0), (music.Volume, effect.Volume));
        Assert.Null(sounds.Play(eSound.BGM2));
        Assert.Null(sounds.Play(eSound.UI13));
        // The voice option is on and at full volume here; switching off the effects is enough to
        // refuse a voice.
        Assert.Null(sounds.PlayVoice(eSound.V_Victory));
        Assert.False(sounds.ReservationBGM(eSound.BGM2));
    }
}
