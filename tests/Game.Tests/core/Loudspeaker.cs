using System.Runtime.CompilerServices;
using Engine;

namespace Karvex.Tests.Core;

/// <summary>Takes the place of the sound device, so that tests can measure what players hear. Set <see cref="SoundMix.IsHeard"/> first.</summary>
internal static class Loudspeaker
{
    /// <summary>Returns the next samples, left and right interleaved.</summary>
    /// <param name="count">The number of samples in each channel.</param>
    public static short[] Render(int count)
    {
        var samples = new short[count * 2];
        World.Current.Service<AudioSystem>().Mix.Render(samples);
        return samples;
    }

    /// <summary>
    /// Waits until all sound files have been read. Tests run much faster than the game, so sounds that wait for their files would all start at once and
    /// be too loud.
    /// </summary>
    public static void WaitForFiles()
    {
        foreach (var clip in World.Current.Scenes.FindComponents<AudioSource>().Select(static source => source.Clip).OfType<AudioClip>())
            Assert.True(SpinWait.SpinUntil(() => ReadyOf(SamplesOf(clip)) == LengthOf(SamplesOf(clip)), TimeSpan.FromSeconds(30)));
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_Samples")]
    [return: UnsafeAccessorType("Engine.ClipSamples, Engine")]
    private static extern object SamplesOf(AudioClip clip);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_Ready")]
    private static extern int ReadyOf([UnsafeAccessorType("Engine.ClipSamples, Engine")] object samples);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_Length")]
    private static extern int LengthOf([UnsafeAccessorType("Engine.ClipSamples, Engine")] object samples);
}
