namespace Engine;

/// <summary>
/// Plays a sound clip, regardless of the time scale and the object's position. Playback advances even without a sound device.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>
    /// <see cref="StopSmoothly"/> plays the rest of a sound if it takes at most <see cref="LongestRing"/> seconds, and otherwise fades the sound
    /// out over <see cref="Fade"/> seconds.
    /// </summary>
    private const float LongestRing = 1.2f, Fade = 0.3f;

    private AudioClip? clip;
    private Voice? voice;

    /// <summary>The sound that <see cref="StopSmoothly"/> lets play to its end. Changes to the source's volume still affect this sound.</summary>
    private Voice? ringing;
    private bool isStarted;
    private bool isPaused;
    private float heldAt;
    private double startedAt;

    /// <summary>The clip to play. Setting a different clip stops the source.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>The playback speed. Values above 1 raise the pitch and shorten the clip. Must be set before <see cref="Play"/>.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    public MixerGroup? Group { get; set; }

    public bool IsPlaying => isStarted && clip != null && (Loop || Elapsed < clip.Length);

    /// <summary>The playback position, in seconds from the start of the clip.</summary>
    public float Time
    {
        get => !isStarted ? heldAt : !IsPlaying ? 0 : Loop ? (float)(Elapsed % clip!.Length) : (float)Elapsed;
        set
        {
            heldAt = Math.Clamp(value, 0, clip?.Length ?? 0);
            if (IsPlaying) Start();
        }
    }

    private double Elapsed => heldAt + (World.Clock.SinceStart - startedAt) * Pitch;

    private float Gain => IsMuted ? 0 : Math.Clamp(Volume, 0, 1) * (Group?.Gain ?? 1);

    /// <summary>Plays the clip from <see cref="Time"/> on. Does nothing while the source is disabled or hidden.</summary>
    public void Play()
    {
        if (clip is not { Length: > 0 } || !IsRunning) return;
        heldAt = Time;
        Start();
    }

    public void Stop()
    {
        Silence();
        (heldAt, isPaused) = (0, false);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        heldAt = Time;
        Silence();
        isPaused = true;
    }

    /// <summary>Continues the clip from the position at which <see cref="Pause"/> stopped it.</summary>
    public void Unpause()
    {
        if (isPaused) Play();
    }

    /// <summary>Stops the source without an audible cut. A nearly finished sound plays to its end, any other sound fades out.</summary>
    public void StopSmoothly()
    {
        if (Loop || clip?.Length - Elapsed > LongestRing) voice?.Stop(Fade);
        else ringing = voice ?? ringing;
        voice = null;
        Stop();
    }

    protected internal override void OnDisabled() => StopSmoothly();

    /// <summary>Adds the sound to the mix, or updates its volume if it is already there.</summary>
    /// <returns>True if the source still has something to play.</returns>
    internal bool RefreshVoice()
    {
        if (ringing is { IsOver: true } or { IsLost: true }) ringing = null;
        if (ringing != null) ringing.Gain = Gain;
        if (!IsPlaying)
        {
            // The mix can be a little behind the clock, for example after a slow frame, so let it play the end of the sound.
            if (isStarted) StopSmoothly();
            return ringing != null;
        }

        var mix = World.Service<AudioSystem>().Mix;
        if (voice is { IsLost: true }) voice = null;
        if (voice == null && mix.IsHeard) mix.Add(voice = new Voice(clip!.Samples, Time, Loop, Gain, Pitch));
        if (voice == null) return true;
        (voice.Gain, voice.Loop) = (Gain, Loop);
        if (clip!.Samples.TakeFault() is { } fault) Log.Error(fault);
        return true;
    }

    private void Start()
    {
        Silence();
        (isStarted, isPaused) = (true, false);
        startedAt = World.Clock.SinceStart;
        World.Service<AudioSystem>().Add(this);
        RefreshVoice();
    }

    private void Silence()
    {
        isStarted = false;
        voice?.Stop();
        voice = null;
    }
}
