using System.Numerics;
using Brenmoor.System;
using Engine;

namespace Brenmoor.Audio;

/// <summary>Plays sound effects, voices and one piece of background music at a time. Switching off a channel only stops new sounds.</summary>
[Needs(typeof(Mixer))]
public sealed partial class Manager : MBSingleton<Manager>
{
    public Mixer? mixer;
    public MixerGroup? sfxGroup, musicGroup, voiceGroup;
    public string sfxGroupName = "Sfx", musicGroupName = "Music", voiceGroupName = "Voice";
    private readonly List<SfxPlayer> loopingSfxs = [];
    private MusicPlayer? musicPlayer;

    public Mixer? Mixer => mixer;

    protected override void OnCreate()
    {
        if (CheckInstance()) Reset();
    }

    /// <summary>Sets the mixer and its groups if they aren't set yet.</summary>
    public void Reset()
    {
        mixer ??= GetComponent<Mixer>();
        if (mixer == null) return;
        if (sfxGroupName != "") sfxGroup ??= mixer.FindGroup(sfxGroupName);
        if (musicGroupName != "") musicGroup ??= mixer.FindGroup(musicGroupName);
        if (voiceGroupName != "") voiceGroup ??= mixer.FindGroup(voiceGroupName);
    }

    /// <summary>Plays a sound effect. Returns the <see cref="SfxPlayer"/> that can stop a looping sound, or null if none has started.</summary>
    public SfxPlayer? PlaySfx(AudioClip clip, Vector3 localPosition, float localRotation, bool loop, SceneObject? parent)
    {
        if (!SfxOn) return null;
        parent ??= Object;
        if (!loop)
        {
            SfxPlayer.PlayOneShot(clip, sfxGroup, localPosition, localRotation, parent);
            return null;
        }

        var player = SfxPlayer.Create(clip, true, sfxGroup, localPosition, localRotation, parent);
        player.AddOnDoneAction(done => loopingSfxs.Remove(done));
        loopingSfxs.Add(player);
        player.Play();
        return player;
    }

    public SfxPlayer? PlaySfx(AudioClip clip, bool loop, SceneObject? parent) => PlaySfx(clip, default, 0, loop, parent);

    public void MuteAllSfx()
    {
        foreach (var player in loopingSfxs) player.Mute();
    }

    public void UnmuteAllSfx()
    {
        foreach (var player in loopingSfxs) player.Unmute();
    }

    /// <summary>Plays music. The previous music fades out while the new one fades in.</summary>
    public void PlayMusic(AudioClip clip, float fadeTime, SceneObject? parent)
    {
        if (!MusicOn) return;
        StopMusic(fadeTime);
        musicPlayer = MusicPlayer.Create(clip, musicGroup, parent ?? Object);
        musicPlayer.Play(fadeTime);
    }

    public void StopMusic(float fadeTime)
    {
        musicPlayer.OrNone()?.Stop(fadeTime, autoDestroy: true);
        musicPlayer = null;
    }

    public void PauseMusic(float fadeTime) => musicPlayer.OrNone()?.Pause(fadeTime);

    public void ReplayMusic(float fadeTime)
    {
        if (MusicOn) musicPlayer.OrNone()?.Replay(fadeTime);
    }

    public void PlayVoice(AudioClip clip, SceneObject? parent)
    {
        if (!VoiceOn) return;
        var voice = new SceneObject("Voice", parent ?? Object) { Position = default };
        voice.AddComponent<AudioSource>(source => (source.Clip, source.Group) = (clip, voiceGroup)).Play();
        voice.Destroy(clip.Length, unscaled: true);
    }

    public void TransitionToSnapshot(string name, float fadeTime) => mixer?.TransitionToSnapshot(name, fadeTime);
}
