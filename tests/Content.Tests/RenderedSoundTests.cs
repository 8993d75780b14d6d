using System.Runtime.InteropServices;
using Karvex.Tools.Content.Sounds;
using MathNet.Numerics.Statistics;

namespace Karvex.Content.Tests;

public sealed class RenderedSoundTests
{
    private const int Header = 44; // The length of the header of a WAV file, in bytes.

    /// <summary>The sound files are committed, so they must be rendered again whenever an effect or an instrument changes.</summary>
    [Fact]
    public void The_sound_files_of_all_effects_are_up_to_date() => Assert.All(new Effects(take: 1).All.Keys, static name =>
    {
        var (loudness, make) = new Effects(take: 1).All[name];
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes($"content/Assets/{name}.wav").AsSpan(Header)).ToArray();
        var saved = Array.ConvertAll(samples, static sample => sample / 32768f);
        Assert.InRange(Correlation.Pearson(saved.Select(static x => (double)x), make()[..saved.Length].Select(static x => (double)x)), 0.999, 1.001);
        var mix = new Mix(saved.Length / (double)Mix.Rate);
        mix.Add(saved, saved, at: 0);
        Assert.Equal(loudness, Hearing.Loudest(mix), 0.1);
    });
}
