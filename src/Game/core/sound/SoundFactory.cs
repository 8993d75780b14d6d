using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Limits how many copies of a battle sound play at once. Together, the copies are as loud as a single sound.</summary>
public sealed class SoundFactory : Singleton<SoundFactory>
{
    private const string FxFolder = "Assets/Sound/Fx/";

    /// <summary>How much quieter each copy of a sound is than the previous copy, as a fraction.</summary>
    private const float AttenuationFactor = 0.2f;

    private readonly Dictionary<string, PlayingSound> currentPlayingSounds = [];

    private SoundFactory() { }

    /// <summary>Returns a take of a battle sound, and adjusts the volume of all copies of the sound that are playing.</summary>
    /// <returns>Null if the clip is missing or too many copies are already playing.</returns>
    public AudioClip? CreateFxAudioClip(AudioSource source, string name, float volume)
    {
        if (!currentPlayingSounds.TryGetValue(name, out var sound))
        {
            if (LoadTakes(name) is not { Count: > 0 } takes) return null;
            currentPlayingSounds[name] = sound = new(takes);
        }

        var now = source.World.Clock.Time;
        sound.ForgetEnded(now);
        // The new copy isn't counted yet, so one more copy than the limit can play.
        if (sound.Copies.Count > GameFixedConfig.SOUND_EFFECT_LIMIT_COUNT) return null;
        var clip = sound.NextTake(source.World.CosmeticRandom);
        sound.Copies.Add(new(source, clip, now));
        ShareVolume(sound.Copies, volume);
        return clip;
    }

#pragma warning disable CS0465 // Not a finaliser, because the method isn't virtual.
    /// <summary>Clears the list of playing sounds without stopping them.</summary>
    public void Finalize() => currentPlayingSounds.Clear();
#pragma warning restore CS0465

    /// <summary>Loads all takes of a sound. Further takes have the same file name in the folders "Take2", "Take3" and so on.</summary>
    private static List<AudioClip> LoadTakes(string name)
    {
        var takes = new List<AudioClip>();
        for (var key = FxFolder + name; ResourceLoader.LoadSync<AudioClip>(key) is { } take; key = $"{FxFolder}Take{takes.Count + 1}/{name}")
            takes.Add(take);
        return takes;
    }

    private static void ShareVolume(List<PlayAudioInfo> playing, float volume)
    {
        var sum = 0f;
        for (var i = 0; i < playing.Count; i++) sum += Weight(i);
        for (var i = 0; i < playing.Count; i++) playing[i].Source.Volume = volume * Weight(i) / sum;
    }

    private static float Weight(int index) => MathF.Pow(1 - AttenuationFactor, index);

    /// <summary>A battle sound and the copies of it that are playing. Keeps the clips, because battles often repeat the same few sounds.</summary>
    private sealed class PlayingSound(List<AudioClip> takes)
    {
        private int last;

        /// <summary>The sources that play the sound, oldest first.</summary>
        public List<PlayAudioInfo> Copies { get; } = [];

        /// <summary>Returns a random take, but never the same one twice in a row if the sound has several.</summary>
        public AudioClip NextTake(RandomSource random) => takes[last = (last + random.Below(1, takes.Count)) % takes.Count];

        public void ForgetEnded(double now)
        {
            for (var i = Copies.Count - 1; i >= 0; i--)
                if (!Copies[i].Source.Exists() || now - Copies[i].PlayTime > Copies[i].Clip.Length) Copies.RemoveAt(i);
        }
    }

    private readonly record struct PlayAudioInfo(AudioSource Source, AudioClip Clip, double PlayTime);
}
