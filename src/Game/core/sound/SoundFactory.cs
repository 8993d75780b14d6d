using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Limits how many copies of one battle sound play at once. Together they are as loud as one, the oldest loudest.</summary>
public sealed class SoundFactory : Singleton<SoundFactory>
{
    private const string FxFolder = "Assets/Sound/Fx/";

    /// <summary>By how much each copy is quieter than the one before it.</summary>
    private const float AttenuationFactor = 0.2f;

    private readonly Dictionary<string, PlayingSound> currentPlayingSounds = [];

    private SoundFactory() { }

    /// <summary>The clip to play, with the volumes of all its sources set; nothing when enough copies play already.</summary>
    public AudioClip? CreateFxAudioClip(AudioSource source, string name, float volume)
    {
        if (!currentPlayingSounds.TryGetValue(name, out var sound))
        {
            if (ResourceLoader.LoadSync<AudioClip>(FxFolder + name) is not { } clip) return null;
            currentPlayingSounds[name] = sound = new(clip);
        }

        var now = source.World.Clock.Time;
        sound.ForgetEnded(now);
        // The limit counts those already playing: one more is heard.
        if (sound.Copies.Count > GameFixedConfig.SOUND_EFFECT_LIMIT_COUNT) return null;
        sound.Copies.Add(new(source, now));
        ShareVolume(sound.Copies, volume);
        return sound.Clip;
    }

#pragma warning disable CS0465 // Not virtual, and so no finaliser.
    /// <summary>Forgets all that plays, at the end of a battle.</summary>
    public void Finalize() => currentPlayingSounds.Clear();
#pragma warning restore CS0465

    private static void ShareVolume(List<PlayAudioInfo> playing, float volume)
    {
        var sum = 0f;
        for (var i = 0; i < playing.Count; i++) sum += Weight(i);
        for (var i = 0; i < playing.Count; i++) playing[i].Source.Volume = volume * Weight(i) / sum;
    }

    private static float Weight(int index) => MathF.Pow(1 - AttenuationFactor, index);

    /// <summary>Battles ask for the same few sounds over and over: the clip is looked up once.</summary>
    private sealed class PlayingSound(AudioClip clip)
    {
        public AudioClip Clip { get; } = clip;

        /// <summary>Oldest first.</summary>
        public List<PlayAudioInfo> Copies { get; } = [];

        public void ForgetEnded(double now)
        {
            for (var i = Copies.Count - 1; i >= 0; i--)
                if (!Copies[i].Source.Exists() || now - Copies[i].PlayTime > Clip.Length) Copies.RemoveAt(i);
        }
    }

    private readonly record struct PlayAudioInfo(AudioSource Source, double PlayTime);
}
