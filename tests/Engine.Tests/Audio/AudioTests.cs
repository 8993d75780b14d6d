/*
 * Checks audio playback by driving two clocks separately. Frames advances the world, which moves a
 * source's Time and state, while Hear renders samples from the mix, which shows what would be
 * audible, so a test decides how far one runs ahead of the other. Play waits for the background
 * reading of a clip only if IsHeard is already set, so the order of these two steps matters. The
 * constructor writes the sound and mixer files to a temporary folder that Dispose deletes. As
 * xUnit creates one instance per test, each test has its own folder and world.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class AudioTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("karvex-audio").FullName;
    /// <summary>
    /// One frame lasts 0.1 seconds, so the frame counts in the tests are tenths of a second.
    /// </summary>
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly ContentSystem content;

    public AudioTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Assets"));
        // One second of samples that rise from 0 to 1, so that the value of a sample shows its position.
        WriteWav("ramp.wav", rate: SoundMix.Rate, Enumerable.Range(0, SoundMix.Rate).Select(i => i / (float)SoundMix.Rate));
        // Half the samples at half the rate still last one second, so the mix has to resample this
        // file.
        WriteWav("flat.wav", rate: SoundMix.Rate / 2, Enumerable.Repeat(0.5f, SoundMix.Rate / 2));
        // 2000 samples at a rate of 100 last 20 seconds, long enough to be treated as music rather
        // than as a short sound.
        WriteWav("music.wav", rate: 100, Enumerable.Repeat(0.5f, 100 * 20));
        File.WriteAllText(Path.Combine(folder, "Assets", "demo.mixer"),
            "group Music MusicVolume\ngroup Sfx SfxVolume\nsnapshot Default\nsnapshot Popup Music -20\n");
        content = new ContentSystem(world, new ContentIndex([folder]));
    }

    [Fact]
    public void Audio_sources_track_playback_time_and_state_without_a_sound_device()
    {
        var source = Play("ramp.wav");
        Frames(9);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.9f, source.Time, 3);
        // Eleven frames are 1.1 seconds, which is past the end of the clip, and the end also
        // resets Time.
        Frames(2);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, source.Time);

        source.Loop = true;
        source.Play();
        world.Clock.TimeScale = 0;
        Frames(12);
        // The clock of a source ignores TimeScale: 12 frames are 1.2 seconds, which wraps around
        // to 0.2 in the loop.
        Assert.Equal(0.2f, source.Time, 3);
        source.Pause();
        Frames(5);
        Assert.False(source.IsPlaying);
        source.Unpause();
        Frames(1);
        Assert.Equal(0.3f, source.Time, 3);
        source.Stop();
        // Unpause resumes only a paused source. After Stop it must not start the sound again.
        source.Unpause();
        Assert.False(source.IsPlaying);
        source.Play();
        source.Pause();
        source.Unpause();
        Assert.True(source.IsPlaying);
        source.Object.IsActive = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_looping_sound_repeats_without_a_gap_and_applies_volume_changes_immediately()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var source = Play("ramp.wav", source => source.Loop = true);
        // Stops short of the end of the second pass, so that the change of volume below is applied
        // while the loop is running.
        var heard = Hear(SoundMix.Rate * 2 - 100);
        Assert.Equal(0.5f, heard[SoundMix.Rate / 2], 3);
        // The middle of the second pass. A gap between the passes would shift the ramp, and the
        // value would be lower than 0.5.
        Assert.Equal(0.5f, heard[SoundMix.Rate * 3 / 2], 3);

        source.Volume = 0.5f;
        Frames(1);
        Hear(200);
        // Half the volume of a ramp that is close to its middle: 0.5 * 0.5 = 0.25. The 200 samples
        // rendered before leave room for the transition to the new volume.
        Assert.Equal(0.25f, Hear(SoundMix.Rate)[SoundMix.Rate / 2], 2);
        source.Stop();
        Hear(100);
        Assert.Equal(0, Hear(100)[50]);
    }

    [Fact]
    public void A_looping_sound_starts_without_a_click_even_if_its_first_sample_is_loud()
    {
        var source = Play("flat.wav", source => source.Loop = true);
        // Set only after the first Play, so that the helper does not wait for the file and the
        // sound has to start while its samples may still be missing.
        world.Service<AudioSystem>().Mix.IsHeard = true;
        source.Play(); // Now begins to read the file, so the mix must wait for the first sample.
        // The leading zero stands for the silence before the sound, so that a jump at the very
        // first sample is measured too.
        List<float> heard = [0];
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                heard.AddRange(Hear(100));
                return heard[^1] > 0.49f;
            },
            TimeSpan.FromSeconds(30)));
        // Rising to 0.5 in steps of at most 0.01 takes at least 50 samples, whereas a click would
        // be a single step of up to 0.5.
        Assert.InRange(heard.Zip(heard.Skip(1), static (a, b) => b - a).Max(), 0, 0.01f);
    }

    [Fact]
    public void A_removed_audio_source_finishes_normal_sounds_but_fades_out_loops()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var source = Play("flat.wav");
        Hear(1000);
        source.Object.IsActive = false;
        Frames(1);
        var heard = Hear(SoundMix.Rate);
        // 1000 samples were heard before, so the first index lies 1000 samples before the end of
        // the clip and the last one 1000 samples after it.
        Assert.Equal([0.5f, 0], new[] { heard[SoundMix.Rate - 2000], heard[^1] }.Select(x => MathF.Round(x, 3)));

        source.Object.IsActive = true;
        source.Play();
        source.StopSmoothly();
        source.Play();
        Assert.InRange(Hear(1000)[^1], 0.9f, 1); // The sum of both playbacks.
        // Lets both playbacks run out, so that they do not add to the loop tested next.
        Hear(SoundMix.Rate);

        source = Play("flat.wav", source => source.Loop = true);
        Hear(1000);
        source.Object.Destroy();
        Frames(1);
        heard = Hear(SoundMix.Rate);
        // The loop is at half of its 0.5 after 0.15 seconds and silent after 0.31, which fits an
        // even fade of about 0.3 seconds.
        Assert.Equal(0.25f, heard[SoundMix.Rate * 15 / 100], 2);
        Assert.Equal(0, heard[SoundMix.Rate * 31 / 100]);
    }

    /// <summary>A sound that starts at the end of a slow frame, for example when a window opens, is behind the clock from the start.</summary>
    [Fact]
    public void Sounds_play_to_their_end_even_if_the_mix_is_behind_the_clock()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        for (var i = 0; i < 2; i++)
        {
            var source = Play("flat.wav");
            // The clock passes the end of the clip at 1.2 seconds although the mix has not
            // rendered a single sample of it yet.
            Frames(12);
            Assert.False(source.IsPlaying);
            Assert.Equal(0.5f, Hear(SoundMix.Rate)[^200], 3);
            Assert.Equal(0, Hear(200)[^1]);
        }
    }

    [Fact]
    public void Sounds_that_are_already_playing_become_audible_when_a_sound_device_is_plugged_in()
    {
        var mix = world.Service<AudioSystem>().Mix;
        var source = Play("ramp.wav", source => source.Loop = true);
        Frames(3);
        mix.IsHeard = true;
        Frames(1);
        WaitUntilRead(source.Clip!.Samples);
        // The sound joins at the time of its source, 4 frames or 0.4 seconds, and not at its
        // beginning.
        Assert.Equal(0.4f, Hear(1)[^1], 2);

        mix.IsHeard = false;
        // This sound is stopped while nothing is heard, so it must not come back with the device.
        // If it did, it would add to the 0.5 that the looping source has reached by then.
        Play("ramp.wav", source => source.Time = 0.5f).Stop();
        mix.IsHeard = true;
        Frames(1);
        Assert.Equal(0.5f, Hear(1)[^1], 2);
    }

    [Fact]
    public void A_higher_pitch_shortens_a_sound()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var source = Play("ramp.wav", source => source.Pitch = 1.25f);
        // At a pitch of 1.25, the ramp reaches 0.5 after 0.4 seconds. The whole clip lasts 1 /
        // 1.25 = 0.8 seconds, so it still plays after 7 frames but not after 9.
        Assert.Equal(0.5f, Hear(SoundMix.Rate / 2)[SoundMix.Rate * 4 / 10], 3);
        Frames(7);
        Assert.True(source.IsPlaying);
        Frames(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Sound_files_with_a_lower_sample_rate_play_at_normal_speed()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var source = Play("flat.wav");
        Assert.Equal(1, source.Clip!.Length, 3);
        var heard = Hear(SoundMix.Rate + 100);
        // Without resampling, the clip would be over after half a second, and the second value
        // would be 0.
        Assert.Equal([0.5f, 0.5f, 0], new[] { heard[100], heard[SoundMix.Rate - 100], heard[^1] }.Select(x => MathF.Round(x, 3)));
    }

    [Fact]
    public void Music_leaves_the_memory_when_it_stops_but_short_sounds_stay_loaded()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var (music, sound) = (PlayAndStop("music.wav"), PlayAndStop("flat.wav"));
        GC.Collect();
        Assert.Equal((false, true), (music.IsAlive, sound.IsAlive));

        // A separate method, because local variables could otherwise keep the samples in memory.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference PlayAndStop(string key)
        {
            var source = Play(key);
            Assert.Equal(0.5f, Hear(200)[100], 3);
            source.Stop();
            // Renders past the stop, so that the mix can finish with the sound before the memory
            // is collected.
            Hear(200);
            return new(source.Clip!.Samples);
        }
    }

    [Fact]
    public void Audio_mixer_snapshots_fade_in_even_while_game_time_is_stopped()
    {
        var mixer = content.Load<AudioMixer>("Assets/demo.mixer")!;
        var music = mixer.FindGroup("Music")!;
        world.Clock.TimeScale = 0;
        Assert.True(mixer.TrySetFloat("MusicVolume", -20));
        Assert.True(mixer.TransitionTo("Popup", 1));
        Frames(5);
        // Halfway through the transition, the snapshot contributes -10 dB, which adds to the -20
        // dB of the parameter: 10^(-30/20) is about 0.032. At the end it is -40 dB, a gain of
        // 0.01.
        Assert.Equal(MathF.Pow(10, -30 / 20f), music.Gain, 4);
        Frames(6);
        Assert.Equal(0.01f, music.Gain, 4);
        // The transition leaves the parameter itself unchanged.
        Assert.True(mixer.TryGetFloat("MusicVolume", out var decibels) && decibels == -20);
        Assert.Equal(1, mixer.FindGroup("Sfx")!.Gain);

        mixer.TrySetFloat("SfxVolume", -80);
        // -80 dB counts as silence: the gain is exactly 0 instead of the calculated 0.0001.
        Assert.Equal(0, mixer.FindGroup("Sfx")!.Gain);
        Assert.False(mixer.TrySetFloat("Missing", 0) || mixer.TryGetFloat("Missing", out _) || mixer.TransitionTo("Missing", 1));
        Assert.Null(mixer.FindGroup("sfx"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private AudioSource Play(string key, Action<AudioSource>? setUp = null)
    {
        var source = new SceneObject("speaker").AddComponent<AudioSource>(source => source.Clip = content.Load<AudioClip>("Assets/" + key)!);
        setUp?.Invoke(source);
        source.Play();
        if (world.Service<AudioSystem>().Mix.IsHeard) WaitUntilRead(source.Clip!.Samples);
        return source;
    }

    /// <summary>Waits until the file has been read in the background, because a sound pauses while its next samples are missing.</summary>
    private static void WaitUntilRead(ClipSamples samples) =>
        Assert.True(SpinWait.SpinUntil(() => samples.Ready == samples.Length, TimeSpan.FromSeconds(30)));

    private void Frames(int count)
    {
        // The length of a frame comes from FixedStep and not from this argument.
        for (var i = 0; i < count; i++) world.Step(0);
    }

    /// <summary>Renders the next samples in small portions, as a sound device does, and returns the left channel.</summary>
    private float[] Hear(int count)
    {
        var heard = new List<float>();
        // Left and right samples alternate, so 200 values are 100 samples per channel. The result
        // is therefore rounded up to whole portions: Hear(1) returns 100 samples, and [^1] is the
        // last of those.
        var portion = new short[200];
        while (heard.Count < count)
        {
            world.Service<AudioSystem>().Mix.Render(portion);
            for (var i = 0; i < portion.Length; i += 2) heard.Add(portion[i] / 32767f);
        }

        return [.. heard];
    }

    private void WriteWav(string name, int rate, IEnumerable<float> samples)
    {
        // Samples must lie between -1 and 1 to fit into 16 bits. The cast cuts off decimals, so
        // 0.5 becomes 16383 and is read back slightly lower, which is why the tests compare
        // rounded values.
        var data = samples.SelectMany(sample => BitConverter.GetBytes((short)(sample * 32767))).ToArray();
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, "Assets", name)));
        file.Write("RIFF"u8);
        // The RIFF size counts what follows this field: 36 bytes of remaining header plus the
        // data. The fields after it describe uncompressed mono sound with 16 bits, thus 2 bytes
        // per sample.
        file.Write(36 + data.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(rate);
        file.Write(rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(data.Length);
        file.Write(data);
    }
}
