/*
 * Tests the audio manager of the demo with its real mixer and clips in a simulated world. The
 * constructor builds one object with a Mixer and a Manager, and Run lets time pass so that fades
 * can progress. Results are read from the audio sources in the scenes and from the mixer.
 */
using Brenmoor.Audio;
using Engine;

namespace Karvex.Tests.Demo;

public class AudioManagerTests : DemoFixture
{
    private readonly Manager audio;
    private readonly AudioClip click, title, game;

    public AudioManagerTests()
    {
        var content = World.Service<ContentSystem>();
        var holder = new SceneObject("audio");
        holder.AddComponent<Mixer>(mixer => mixer.mixer = content.Load<AudioMixer>("Assets/Demo/Demo.mixer"));
        audio = holder.AddComponent<Manager>();
        click = content.Load<AudioClip>("Assets/Demo/Sound/Click.wav")!;
        title = content.Load<AudioClip>("Assets/Demo/Sound/Title.wav")!;
        game = content.Load<AudioClip>("Assets/Demo/Sound/Game.wav")!;
    }

    /// <summary>
    /// Searches again on each access, because sources appear and disappear as sounds start and end.
    /// </summary>
    private AudioSource[] Sources => [.. World.Scenes.FindComponents<AudioSource>()];

    /// <summary>
    /// Half volume is 20 * log10(0.5) = -6.02 dB. A volume of 0 has no finite logarithm and becomes
    /// -80, and 2 is limited to 1, which is 0 dB.
    /// </summary>
    [Theory]
    [InlineData(0.5f, -6.02f, true)]
    [InlineData(0, -80, false)]
    [InlineData(2, 0, true)]
    public void Volumes_are_converted_to_decibels_and_a_volume_of_0_mutes_the_channel(float volume, float decibels, bool isOn)
    {
        audio.SfxVolume = volume;
        Assert.Equal(decibels, audio.Mixer!.GetFloat("SfxVolume"), 2);
        Assert.Equal(isOn, audio.SfxOn);
        Assert.Equal(MathF.Min(volume, 1), audio.SfxVolume, 3);
    }

    [Fact]
    public void A_volume_parameter_that_is_missing_from_the_audio_mixer_counts_as_full_volume()
    {
        // Setting the volume then only logs a warning, and reading it gives 1 instead of the 0.3.
        audio.sfxVolumeParam = "Missing";
        audio.SfxVolume = 0.3f;
        Assert.Equal(1, audio.SfxVolume);
        Assert.Contains(Entries, entry => entry.StartsWith("Warning") && entry.Contains("Missing"));
    }

    [Fact]
    public void Music_crossfades_even_while_the_game_is_paused()
    {
        // Stops game time, so the fades must run on unscaled time.
        World.Clock.TimeScale = 0;
        audio.PlayMusic(title, 1, null);
        Run(1.5);
        audio.PlayMusic(game, 1, null);
        Run(0.5);
        // Halfway through the fade of one second both sources play at half volume. The old one is
        // removed when the fade ends.
        Assert.Equal([(title, 0.5f), (game, 0.5f)], Sources.Select(source => (source.Clip, MathF.Round(source.Volume, 2))));
        Run(1);
        Assert.Equal([(game, 1f)], Sources.Select(source => (source.Clip, source.Volume)));

        // While music is off, a new track is not started and the previous source stays.
        audio.MusicOn = false;
        audio.PlayMusic(title, 0, null);
        Assert.Same(game, Assert.Single(Sources).Clip);
        audio.PauseMusic(0);
        Run(0.1);
        Assert.False(Sources[0].IsPlaying);
        audio.MusicOn = true;
        audio.ReplayMusic(0);
        Run(0.1);
        Assert.True(Sources[0].IsPlaying && Sources[0].Volume == 1);
    }

    [Fact]
    public void Only_looping_sound_effects_can_be_muted_and_stopped()
    {
        // A sound that plays once returns null although it is played; only a loop returns an
        // object to control it.
        Assert.Null(audio.PlaySfx(click, false, null));
        var loop = audio.PlaySfx(click, true, null)!;
        audio.MuteAllSfx();
        Assert.Equal([false, true], Sources.Select(source => source.IsMuted));
        // By now the short sound has ended and its source is gone, while the muted loop plays on.
        Run(1);
        Assert.True(Assert.Single(Sources).IsPlaying);
        audio.UnmuteAllSfx();
        loop.Stop(0.2f, autoDestroy: true);
        // Waits longer than the fade of 0.2 seconds, after which the source is removed.
        Run(0.4);
        Assert.Empty(Sources);

        audio.SfxOn = false;
        Assert.Null(audio.PlaySfx(click, true, null));
    }
}
