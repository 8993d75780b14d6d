using Engine;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Tests.Core.Loudspeaker;

namespace Karvex.Tests.Battle;

/// <summary>Checks the mixed sound that reaches the loudspeaker, with both volumes at their maximum.</summary>
public class BattleSoundTests
{
    private const int Frame = SoundMix.Rate / 60;

    /// <summary>Up to 0.9 of the full volume, the mixer barely distorts the sum of all sounds.</summary>
    [Theory]
    [InlineData(new[] { 5, 1, 12, 16 }, new[] { 7, 3, 14, 17 })]
    [InlineData(new[] { 18, 19, 24, 15 }, new[] { 10, 22, 13, 2 })]
    public void The_combined_sound_of_eight_fighting_units_and_music_stays_below_full_volume(int[] blue, int[] red)
    {
        var skirmish = new Skirmish();
        for (var i = 0; i < 4; i++)
        {
            skirmish.Add(blue[i], TeamType.Blue, 4, i + 1, level: 10);
            skirmish.Add(red[i], TeamType.Red, 9, i + 1, level: 10);
        }

        StartMusic("Battle_Stage_02.wav");
        Skirmish.Board.StartBattle();
        var (loudest, heard) = (0, 0);
        for (var i = 0; i < 60 * 15; i++)
        {
            skirmish.Step();
            WaitForFiles();
            foreach (var sample in Render(Frame))
            {
                loudest = Math.Max(loudest, Math.Abs((int)sample));
                if (sample != 0) heard++;
            }
        }

        Assert.True(heard > SoundMix.Rate);
        Assert.InRange(loudest / (float)short.MaxValue, 0.1f, 0.9f);
    }

    /// <summary>A click would show as a sharper bend in the waveform than 95 % of all bends around it.</summary>
    [Theory]
    [InlineData("Fantasy_Lobby_Main.wav", 90)]
    [InlineData("Login_Main.wav", 60)]
    [InlineData("Battle_Stage_01.wav", 60)]
    [InlineData("Battle_Stage_02.wav", 60)]
    [InlineData("Battle_Stage_03.wav", 70)]
    [InlineData("Battle_Stage_04.wav", 70)]
    [InlineData("Battle_Dungeon.wav", 60)]
    [InlineData("Battle_Boss.wav", 60)]
    [InlineData("Battle_PvP.wav", 60)]
    public void Music_repeats_without_an_audible_click(string name, int shortest)
    {
        _ = new World(new WorldOptions { FixedStep = 1 / 60f, ThrowFaults = true });
        var music = StartMusic(name);
        WaitForEnd(music);
        music.Time = music.Clip!.Length - 1;
        music.Play();

        var heard = Render(2 * SoundMix.Rate);
        var bends = Enumerable.Range(1, heard.Length / 2 - 2).Select(i => Math.Abs(heard[i * 2 + 2] - 2 * heard[i * 2] + heard[i * 2 - 2])).ToArray();

        Assert.InRange(music.Clip.Length, shortest, 95);
        Assert.Contains(heard[(SoundMix.Rate * 3)..], sample => sample != 0);
        Assert.InRange(bends[(SoundMix.Rate - 5)..(SoundMix.Rate + 5)].Max(), 0, bends.Order().ElementAt(bends.Length * 95 / 100));
    }

    private static AudioSource StartMusic(string name)
    {
        World.Current.Service<AudioSystem>().Mix.IsHeard = true;
        var music = new SceneObject("music").AddComponent<AudioSource>();
        new SoundPlayer().PlayBGM(music, name, loop: true);
        return music;
    }

    /// <summary>Waits until the end of the file has been read in the background. Until then, it is silent.</summary>
    private static void WaitForEnd(AudioSource music)
    {
        music.Time = music.Clip!.Length - 0.001f;
        Render(Frame); // The playback that began at the start is still audible once.
        Assert.True(SpinWait.SpinUntil(() => Render(Frame).Any(sample => sample != 0), TimeSpan.FromSeconds(30)));
        music.Stop();
        Render(Frame);
    }
}
