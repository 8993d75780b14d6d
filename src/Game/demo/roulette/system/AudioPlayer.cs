using Brenmoor.System;
using Engine;
using AudioManager = Brenmoor.Audio.Manager;

namespace Brenmoor.Roulette.System;

/// <summary>Plays the sounds and music of the wheel of fortune demo. Without an instance of this component, the demo is silent.</summary>
public sealed class AudioPlayer : MBSingleton<AudioPlayer>
{
    private const float MusicFade = 1, SnapshotFade = 1;

    /// <summary>The clips in the order of <see cref="SfxId"/> and <see cref="MusicId"/>.</summary>
    public List<AudioClip> sfxClips = [], musicClips = [];

    private MusicId currentMusic = MusicId.None;

    public static float SfxVolume
    {
        get => AudioManager.Instance?.SfxVolume ?? 0;
        set
        {
            if (AudioManager.Instance is { } audio) audio.SfxVolume = value;
        }
    }

    public static float MusicVolume
    {
        get => AudioManager.Instance?.MusicVolume ?? 0;
        set
        {
            if (AudioManager.Instance is { } audio) audio.MusicVolume = value;
        }
    }

    protected override void OnCreate() => CheckInstance();

    public static void PlaySfx(SfxId id)
    {
        if (Find(Instance?.sfxClips, (int)id) is { } clip) AudioManager.Instance?.PlaySfx(clip, false, null);
    }

    public static Audio.SfxPlayer? PlayLoopSfx(SfxId id) =>
        Find(Instance?.sfxClips, (int)id) is { } clip ? AudioManager.Instance?.PlaySfx(clip, true, null) : null;

    /// <summary>Plays music. If the same music is already playing, it continues.</summary>
    public static void PlayMusic(MusicId id)
    {
        if (Instance is not { } player || id == player.currentMusic) return;
        if (Find(player.musicClips, (int)id) is { } clip) AudioManager.Instance?.PlayMusic(clip, MusicFade, null);
        player.currentMusic = id;
    }

    public static void StopMusic()
    {
        if (Instance is { } player) player.currentMusic = MusicId.None;
        AudioManager.Instance?.StopMusic(MusicFade);
    }

    public static void ToDefaultSnapshot() => AudioManager.Instance?.TransitionToSnapshot("Default", SnapshotFade);

    /// <summary>Makes the music quieter.</summary>
    public static void ToPopupSnapshot() => AudioManager.Instance?.TransitionToSnapshot("Popup", SnapshotFade);

    private static AudioClip? Find(List<AudioClip>? clips, int id) => clips != null && id >= 0 && id < clips.Count ? clips[id] : null;
}
