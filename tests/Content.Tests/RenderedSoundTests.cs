using System.Runtime.InteropServices;
using Karvex.Tools.Content.Sounds;
using MathNet.Numerics.Statistics;
using NVorbis;

namespace Karvex.Content.Tests;

/// <summary>
/// The sound files are committed, so they must be rendered again whenever an effect, an instrument or the code that plays them changes. The content
/// check finds changes to tunes.
/// </summary>
public sealed class RenderedSoundTests
{
    private const int Header = 44; // The length of the header of a WAV file, in bytes.

    [Fact]
    public void The_sound_files_of_all_effects_are_up_to_date() => Assert.All(new Effects(take: 1).All.Keys, static name =>
    {
        var (loudness, make) = new Effects(take: 1).All[name];
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes($"content/Assets/{name}.wav").AsSpan(Header)).ToArray();
        var saved = Array.ConvertAll(samples, static sample => sample / 32768f);
        ExpectSame(saved, make(), 0.999);
        var mix = new Mix(saved.Length / (double)Mix.Rate);
        mix.Add(saved, saved, at: 0);
        Assert.Equal(loudness, Hearing.Loudest(mix), 0.1);
    });

    [Fact]
    public void The_music_for_defeats_is_up_to_date()
    {
        const string Source = $"{SoundBuilder.Tunes}/lose.tune";
        using var music = new VorbisReader("content/Assets/Sound/BGM/Battle_Lose.ogg");
        var samples = new float[music.TotalSamples * 2];
        music.ReadSamples(samples, 0, samples.Length);
        // The compression changes the music a little.
        ExpectSame([.. samples.Where((_, i) => i % 2 == 0)], new Tune(File.ReadAllText(Source), Source).Play(isLoop: false).Left, 0.995);
    }

    /// <summary>Compares only the shapes of the waves, because the volume differs, and other processors round differently.</summary>
    private static void ExpectSame(float[] saved, float[] rendered, double least)
    {
        var similarity = Correlation.Pearson(saved.Select(static x => (double)x), rendered[..saved.Length].Select(static x => (double)x));
        Assert.True(similarity > least, $"The file is out of date ({similarity:0.000}). Run: dotnet run --project tools/Content -- sounds");
    }
}
