using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class SoundTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly SoundPlayer player = new();

    [Fact]
    public void A_sound_effect_plays_up_to_four_times_at_once_and_each_copy_is_quieter()
    {
        ClientLocalDataStore.Instance.EffectVolume = 0.5f;
        var sources = Enumerable.Range(0, 5).Select(_ => MakeSource()).ToList();
        foreach (var source in sources) player.PlayFxSound(source, "hit_blade.wav");
        Assert.Equal([0.339f, 0.271f, 0.217f, 0.173f], sources.Take(4).Select(source => MathF.Round(source.Volume / 0.5f, 3)));
        Assert.True(sources[3].IsPlaying);
        Assert.False(sources[4].IsPlaying);

        for (var i = 0; i < 100; i++) world.Step(0);
        player.PlayFxSound(sources[4], "hit_blade.wav");
        Assert.True(sources[4].IsPlaying);
        Assert.Equal(0.5f, sources[4].Volume);
    }

    [Fact]
    public void A_repeated_battle_sound_never_plays_the_same_take_twice_in_a_row()
    {
        var source = MakeSource();
        var heard = new List<AudioClip>();
        for (var i = 0; i < 30; i++)
        {
            player.PlayFxSound(source, "hit_blade.wav");
            heard.Add(source.Clip!);
            while (source.IsPlaying) world.Step(0);
        }

        Assert.Equal(3, heard.Distinct().Count());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), static pair => pair.First == pair.Second);
    }

    [Fact]
    public void Hits_vary_in_pitch_but_heals_stay_in_tune_with_the_music()
    {
        var source = MakeSource();
        var hits = PitchesOf("hit_blade.wav");
        Assert.Equal(5, hits.Distinct().Count());
        Assert.All(hits, static pitch => Assert.InRange(pitch, 0.95f, 1.05f));
        Assert.All(PitchesOf("heal.wav"), static pitch => Assert.Equal(1, pitch));

        List<float> PitchesOf(string name) => [.. Enumerable.Range(0, 5).Select(_ =>
        {
            player.PlayFxSound(source, name);
            while (source.IsPlaying) world.Step(0);
            return source.Pitch;
        })];
    }

    [Fact]
    public void No_sound_is_played_if_the_file_or_audio_source_is_missing_or_the_volume_is_0()
    {
        var source = MakeSource();
        player.PlayUISoundEffect(source, UISoundEffectType.None);
        player.PlayUISound(source, "no such sound.wav");
        player.PlayUISoundEffect(null, UISoundEffectType.Button_Normal);
        Assert.False(source.IsPlaying);
        player.PlayUISoundEffect(source, UISoundEffectType.Button_Normal);
        Assert.True(source.IsPlaying);

        ClientLocalDataStore.Instance.EffectVolume = 0;
        player.PlayFxSound(source, "hit_blade.wav");
        Assert.Null(source.Clip);
        source.Object.IsActive = false;
        player.PlaySoundLobbyBGM(source);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_sound_file_exists_for_every_sound_of_the_user_interface()
    {
        foreach (var kind in Enum.GetValues<UISoundEffectType>())
        {
            var source = MakeSource();
            player.PlayUISoundEffect(source, kind);
            Assert.Equal(kind != UISoundEffectType.None, source.IsPlaying);
        }
    }

    /// <summary>For example, a tutorial passes a click on to the control below it, and both play the sound.</summary>
    [Fact]
    public void A_click_that_triggers_the_same_sound_twice_plays_it_only_once()
    {
        world.Service<AudioSystem>().Mix.IsHeard = true;
        var source = MakeSource();
        var alone = Loudest(UISoundEffectType.Button_Normal);
        Assert.Equal(alone, Loudest(UISoundEffectType.Button_Normal, UISoundEffectType.Button_Normal));
        Assert.True(Loudest(UISoundEffectType.Button_Enhance, UISoundEffectType.Button_Normal) > Loudest(UISoundEffectType.Button_Enhance) * 0.9);
        Assert.Equal(Loudest(UISoundEffectType.Button_Normal, UISoundEffectType.Button_Enhance),
            Loudest(UISoundEffectType.Button_Normal, UISoundEffectType.Button_Enhance, UISoundEffectType.Button_Normal));

        int Loudest(params UISoundEffectType[] kinds)
        {
            foreach (var kind in kinds)
            {
                player.PlayUISoundEffect(source, kind);
                Loudspeaker.WaitForFiles();
            }

            var heard = Loudspeaker.Render(SoundMix.Rate);
            for (var i = 0; i < 20; i++) world.Step(0);
            return heard.Max(sample => Math.Abs((int)sample));
        }
    }

    [Fact]
    public void Controls_that_start_the_same_sound_at_the_same_moment_play_it_only_once_unless_it_is_a_loop()
    {
        AudioSource[] cards = [MakeSource(), MakeSource(), MakeSource()], loops = [MakeSource(), MakeSource()];
        foreach (var card in cards) player.PlayUISound(card, "ui_reward.wav");
        foreach (var loop in loops) player.PlaySoundLobbyBGM(loop);
        Assert.Equal([true, false, false, true, true], cards.Concat(loops).Select(static source => source.IsPlaying));

        world.Step(0);
        player.PlayUISound(cards[1], "ui_reward.wav");
        Assert.True(cards[0].IsPlaying && cards[1].IsPlaying);
    }

    private AudioSource MakeSource() => new SceneObject("speaker", world: world).AddComponent<AudioSource>();
}
