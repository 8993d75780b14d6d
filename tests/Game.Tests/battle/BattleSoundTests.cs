/*
 * Plays battles, effects and music through the real mixer and examines the samples that Render
 * returns. A test creates a world, starts sounds, waits for their files and then renders, because
 * a sound that is still being loaded is silent. Render takes a length in sample frames and returns
 * two interleaved values per frame, one for each channel. The game code finds its services through
 * World.Current, so the world has to exist before any sound is started.
 */
using Engine;
using Karvex.Battle;
using Karvex.Global;
using static Karvex.Tests.Core.Loudspeaker;

namespace Karvex.Tests.Battle;

/// <summary>Checks the mixed sound that reaches the loudspeaker, with both volumes at their maximum.</summary>
public class BattleSoundTests
{
    /// <summary>
    /// The number of sample frames in one picture frame at 60 frames per second.
    /// </summary>
    private const int Frame = SoundMix.Rate / 60;

    /// <summary>Up to 0.9 of the full volume, the mixer barely distorts the sum of all sounds.</summary>
    [Theory]
    [InlineData(new[] { 5, 1, 12, 16, 9, 20, 4, 11 }, new[] { 7, 3, 14, 17, 6, 8, 21, 23 })]
    [InlineData(new[] { 18, 19, 24, 15, 1, 6, 8, 12 }, new[] { 10, 22, 13, 2, 5, 16, 20, 4 })]
    public void The_combined_sound_of_two_full_squads_at_double_speed_and_music_stays_below_full_volume(int[] blue, int[] red)
    {
        var skirmish = new Skirmish();
        for (var i = 0; i < blue.Length; i++)
        {
            // Six units fill a column and the others stand two columns further back: for i = 7,
            // blue gets column 2 and red column 11, both in row 1.
            skirmish.Add(blue[i], TeamType.Blue, 4 - i / 6 * 2, i % 6, level: 10);
            skirmish.Add(red[i], TeamType.Red, 9 + i / 6 * 2, i % 6, level: 10);
        }

        skirmish.World.Clock.TimeScale = GameFixedConfig.SPEED_UP_BATTLE_TIME_SCALE;
        StartMusic("Assets/Sound/BGM/Battle_Stage_02.wav");
        Skirmish.Board.StartBattle();
        var (loudest, heard) = (0, 0);
        for (var i = 0; i < 60 * 15; i++)
        {
            skirmish.Step();
            WaitForFiles();
            foreach (var sample in Render(Frame))
            {
                // The cast comes first, because Math.Abs throws for the smallest short, -32768.
                loudest = Math.Max(loudest, Math.Abs((int)sample));
                if (sample != 0) heard++;
            }
        }

        // Without this check and the lower limit of 0.1, a silent mixer would pass the test.
        Assert.True(heard > SoundMix.Rate);
        Assert.InRange(loudest / (float)short.MaxValue, 0.1f, 0.9f);
    }

    /// <summary>When many heroes merge at once, some of them merge again and disappear immediately.</summary>
    [Fact]
    public void Battle_sounds_play_to_their_end_even_if_their_unit_disappears_at_once()
    {
        _ = new World(new WorldOptions { FixedStep = 1 / 60f, ThrowFaults = true });
        World.Current.Service<AudioSystem>().Mix.IsHeard = true;
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Assets, "Sound", "Fx"), "*.wav", SearchOption.AllDirectories))
        {
            var source = new SceneObject("unit").AddComponent<AudioSource>(source =>
                source.Clip = ResourceLoader.LoadSync<AudioClip>("Assets/" + Path.GetRelativePath(Assets, file)));
            source.Play();
            WaitForFiles();
            // The undisturbed playback is the reference. Deactivating the object right after the
            // second Play must not change a single sample.
            var whole = Render(2 * SoundMix.Rate);
            source.Play();
            source.Object.IsActive = false;
            Assert.True(whole.AsSpan().SequenceEqual(Render(2 * SoundMix.Rate)), file);
        }
    }

    /// <summary>In a total war, each squad has pets of its own.</summary>
    [Fact]
    public void Hidden_pets_of_every_squad_are_heard_when_they_cast_their_skills()
    {
        var skirmish = new Skirmish();
        skirmish.Add(1, TeamType.Blue, 0, 3);
        skirmish.Add(1, TeamType.Red, 13, 3);
        World.Current.Service<AudioSystem>().Mix.IsHeard = true;
        Skirmish.Board.StartBattle();
        for (var squad = 0; squad < 2; squad++)
        {
            Skirmish.Board.ClearPets();
            foreach (var team in new[] { TeamType.Blue, TeamType.Red })
            {
                skirmish.AddPet(team, 1 + squad);
                var pet = Skirmish.Board.GetPet(team).Single();
                pet.SetVisible(false);
                // The pet must be silent before its skill, or the check after the cast would prove
                // nothing. This is why each round ends by rendering two seconds, which lets the
                // skill's sound fade out.
                Assert.DoesNotContain(Render(Frame), static sample => sample != 0);
                Assert.True(Skirmish.Board.TryCastPetSKill(team));
                WaitForFiles();
                Assert.Contains(Render(5 * Frame), static sample => sample != 0);
                Render(2 * SoundMix.Rate);
                // The sound comes from the parent, as the pet itself is hidden. The second squad
                // must not leave a second AudioSource there.
                Assert.Single(pet.Object.Parent!.Components.OfType<AudioSource>());
            }
        }
    }

    /// <summary>
    /// The content keys end in .wav although the files are .ogg, so the extension is changed. The
    /// two excluded pieces aren't tested for looping.
    /// </summary>
    public static TheoryData<string> LoopingMusic => [.. Directory.EnumerateFiles(Assets, "*.ogg", SearchOption.AllDirectories)
        .Where(static path => Path.GetFileName(path) is not ("Battle_Victory.ogg" or "Battle_Lose.ogg"))
        .Select(static path => Path.ChangeExtension("Assets/" + Path.GetRelativePath(Assets, path), ".wav"))];

    private static string Assets => Path.Combine(ContentFolders.Find()[0], "Assets");

    /// <summary>A click would show as the sharpest bend in the waveform within 20 ms.</summary>
    [Theory]
    [MemberData(nameof(LoopingMusic))]
    public void Music_lasts_two_minutes_and_repeats_without_an_audible_click(string key)
    {
        _ = new World(new WorldOptions { FixedStep = 1 / 60f, ThrowFaults = true });
        var music = StartMusic(key);
        WaitForEnd(music);
        // Playback starts one second before the end, so the repetition falls in the middle of the
        // two rendered seconds, at frame SoundMix.Rate.
        music.Time = music.Clip!.Length - 1;
        music.Play();

        var heard = Render(2 * SoundMix.Rate);
        // The bend is the second difference of three successive samples of one channel: 10, 20, 30
        // gives 0, but 10, 20, 0 gives 30. A jump in the waveform therefore stands out.
        var bends = Enumerable.Range(1, heard.Length / 2 - 2).Select(i => Math.Abs(heard[i * 2 + 2] - 2 * heard[i * 2] + heard[i * 2 - 2])).ToArray();

        Assert.InRange(music.Clip.Length, 120, 170); // Longer music would need more than 60 MB of memory.
        // Index 3 * Rate is 1.5 s into the sound, so this proves that the music goes on after its
        // end.
        Assert.Contains(heard[(SoundMix.Rate * 3)..], sample => sample != 0);
        // Searches 441 frames on either side of the repetition. The sharpest bend may lie anywhere
        // there except within 5 frames of the repetition itself.
        Assert.NotInRange(Enumerable.Range(SoundMix.Rate - 441, 882).MaxBy(i => bends[i]), SoundMix.Rate - 5, SoundMix.Rate + 5);
    }

    private static AudioSource StartMusic(string key)
    {
        World.Current.Service<AudioSystem>().Mix.IsHeard = true;
        var music = new SceneObject("music").AddComponent<AudioSource>(source => (source.Clip, source.Loop) = (ResourceLoader.LoadSync<AudioClip>(key), true));
        music.Play();
        return music;
    }

    /// <summary>Waits until the end of the file has been read in the background. Until then, it is silent.</summary>
    private static void WaitForEnd(AudioSource music)
    {
        music.Time = music.Clip!.Length - 0.001f;
        Render(Frame); // The playback that began at the start is still audible once.
        // Each attempt renders a frame, and the first sample other than 0 shows that the end has
        // been read. The test fails after 30 seconds.
        Assert.True(SpinWait.SpinUntil(() => Render(Frame).Any(sample => sample != 0), TimeSpan.FromSeconds(30)));
        music.Stop();
        // Takes away the remainder of the stopped playback, so that it doesn't get into the
        // caller's samples.
        Render(Frame);
    }
}
