/*
 * Plays a sound on its own object under a parent, either as a one-shot that is removed after the
 * clip's length or through an SfxPlayer that the caller keeps. Create only prepares the player, so
 * callbacks can be added before Play starts the sound. Stop sets up a fade that Step carries out.
 * Destroying the component runs the callbacks, which is how the audio manager drops a looping
 * sound from its list.
 */
using System.Numerics;
using Engine;

namespace Brenmoor.Audio;

/// <summary>
/// A sound effect that can be stopped. For all other sound effects, use <see cref="PlayOneShot(AudioClip, MixerGroup?, SceneObject)"/>.
/// </summary>
public sealed class SfxPlayer : Component, IStep
{
    public enum State { Idle, Playing, FadeOut }

    private Action<SfxPlayer>? onDone;
    private AudioSource? source;
    private State state;
    private float elapsedTime, endTime;

    /// <summary>
    /// True before Play and after a completed fade, but false during normal playback, which has its
    /// own state.
    /// </summary>
    public bool IsFadeComplete => state == State.Idle;

    public static AudioSource CreateSource(
        AudioClip clip, bool loop, MixerGroup? sfxGroup, Vector3 localPosition, float localRotation, SceneObject parent)
    {
        var holder = new SceneObject("SfxPlayer", parent) { LocalPosition = localPosition, LocalRotation = localRotation };
        return holder.AddComponent<AudioSource>(source => (source.Clip, source.Loop, source.Group) = (clip, loop, sfxGroup));
    }

    public static void PlayOneShot(AudioClip clip, MixerGroup? sfxGroup, Vector3 localPosition, float localRotation, SceneObject parent)
    {
        var source = CreateSource(clip, false, sfxGroup, localPosition, localRotation, parent);
        source.Play();
        // No SfxPlayer is attached here, so this timer is what removes the object.
        source.Object.Destroy(clip.Length, unscaled: true);
    }

    public static void PlayOneShot(AudioClip clip, MixerGroup? sfxGroup, SceneObject parent) => PlayOneShot(clip, sfxGroup, default, 0, parent);

    public static SfxPlayer Create(
        AudioClip clip, bool loop, MixerGroup? sfxGroup, Vector3 localPosition, float localRotation, SceneObject parent)
    {
        var source = CreateSource(clip, loop, sfxGroup, localPosition, localRotation, parent);
        return source.Object.AddComponent<SfxPlayer>(player => player.source = source);
    }

    public static SfxPlayer Create(AudioClip clip, bool loop, MixerGroup? sfxGroup, SceneObject parent) =>
        Create(clip, loop, sfxGroup, default, 0, parent);

    /// <summary>Adds a callback that is called when this component is destroyed.</summary>
    public void AddOnDoneAction(Action<SfxPlayer> action) => onDone += action;

    public void Play()
    {
        source.OrNone()?.Play();
        state = State.Playing;
    }

    public void Mute() => SetMuted(true);

    public void Unmute() => SetMuted(false);

    public void Stop(float fadeTime, bool autoDestroy)
    {
        // Without a fade there is nothing to wait for, so the object is destroyed at once instead
        // of after another step.
        if (fadeTime <= 0 && autoDestroy)
        {
            Object.Destroy();
            return;
        }

        if (source.Exists()) source.Volume = 1;
        (state, elapsedTime, endTime) = (State.FadeOut, 0, fadeTime);
        // Without autoDestroy, the object stays after the fade and the callbacks don't run,
        // because only destruction triggers them.
        if (autoDestroy) Object.Destroy(fadeTime, unscaled: true);
    }

    public void Step()
    {
        if (state != State.FadeOut) return;
        elapsedTime += World.Clock.UnscaledDelta;
        var share = endTime <= 0 ? 1 : Math.Min(1, elapsedTime / endTime);
        if (source.Exists()) source.Volume = 1 - share;
        if (share >= 1) state = State.Idle;
    }

    protected override void OnDestroy() => onDone?.Invoke(this);

    private void SetMuted(bool isMuted)
    {
        // Muting is separate from the volume, so a fade continues while the sound is muted.
        if (source.Exists()) source.IsMuted = isMuted;
    }
}
