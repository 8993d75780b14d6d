using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Limits how many copies of one battle sound play at once. Together they are as loud as one, the oldest loudest.</summary>
public sealed class SoundFactory : Singleton<SoundFactory>
{
    private const string FxFolder = "Assets/Sound/Fx/";

    /// <summary>By how much each copy is quieter than the one before it.</summary>
    private const float AttenuationFactor = 0.2f;

    private readonly Dictionary<string, List<PlayAudioInfo>> currentPlayingSounds = [];

    private SoundFactory() { }

    /// <summary>The clip to play, with the volumes of all its sources set; nothing when enough copies play already.</summary>
    public AudioClip? CreateFxAudioClip(AudioSource source, string name, float volume)
    {
        if (ResourceLoader.LoadSync<AudioClip>(FxFolder + name) is not { } clip) return null;
        if (!currentPlayingSounds.TryGetValue(name, out var playing)) currentPlayingSounds[name] = playing = [];
        var now = source.World.Clock.Time;
        playing.RemoveAll(one => !one.Source.Exists() || now - one.PlayTime > clip.Length);
        // The limit counts those already playing: one more is heard.
        if (playing.Count > GameFixedConfig.SOUND_EFFECT_LIMIT_COUNT) return null;
        playing.Add(new(source, now));
        ShareVolume(playing, volume);
        return clip;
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

    private readonly record struct PlayAudioInfo(AudioSource Source, double PlayTime);
}
