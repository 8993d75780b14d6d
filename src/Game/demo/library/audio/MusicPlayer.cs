/*
 * Fades looping music in or out by changing the volume of an AudioSource on the same object. Play,
 * Replay, Pause and Stop set up a fade through Begin, and Step then carries it out until the state
 * is Idle again. A new call replaces a fade that is still running.
 */
using Engine;

namespace Brenmoor.Audio;

/// <summary>Plays music with fades that don't depend on the game speed.</summary>
public sealed class MusicPlayer : Component, IStep
{
    public enum State { Idle, FadeIn, FadeOut }

    private AudioSource? source;
    private State state;
    private float elapsedTime, endTime;

    /// <summary>Whether to pause the music after it has faded out, instead of playing it silently.</summary>
    private bool pause;

    public bool IsFadeComplete => state == State.Idle;

    public static MusicPlayer Create(AudioClip clip, MixerGroup? musicGroup, SceneObject parent)
    {
        var holder = new SceneObject("MusicPlayer", parent);
        var source = holder.AddComponent<AudioSource>(s => (s.Clip, s.Group, s.Loop) = (clip, musicGroup, true));
        return holder.AddComponent<MusicPlayer>(player => player.source = source);
    }

    public void Play(float fadeTime)
    {
        if (!Begin(State.FadeIn, fadeTime, volume: 0)) return;
        source!.Play();
    }

    public void Replay(float fadeTime)
    {
        if (!Begin(State.FadeIn, fadeTime, volume: 0)) return;
        source!.Unpause();
    }

    public void Pause(float fadeTime)
    {
        // The flag must be set after Begin, which clears it.
        if (Begin(State.FadeOut, fadeTime, volume: 1)) pause = true;
    }

    public void Stop(float fadeTime, bool autoDestroy)
    {
        if (!Begin(State.FadeOut, fadeTime, volume: 1)) return;
        // The delay is unscaled like the fade in Step. Otherwise a changed game speed would make
        // the two drift apart.
        if (autoDestroy) Object.Destroy(fadeTime, unscaled: true);
    }

    public void Step()
    {
        if (state == State.Idle) return;
        elapsedTime += World.Clock.UnscaledDelta;
        // A fade time of 0 completes in the next step without a division by zero. After 0.5 of 2
        // seconds the share is 0.25, so the volume is 0.25 when fading in and 0.75 when fading
        // out.
        var share = endTime <= 0 ? 1 : Math.Min(1, elapsedTime / endTime);
        source!.Volume = state == State.FadeIn ? share : 1 - share;
        if (share < 1) return;
        if (state == State.FadeOut && pause) source.Pause();
        state = State.Idle;
    }

    private bool Begin(State next, float fadeTime, float volume)
    {
        if (!source.Exists()) return false;
        source.Volume = volume;
        (state, elapsedTime, endTime, pause) = (next, 0, fadeTime, false);
        return true;
    }
}
