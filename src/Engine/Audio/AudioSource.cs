namespace Engine;

/// <summary>Plays a clip, in real time at any time scale and equally loud everywhere. Its times and states are the same
/// with and without a sound device.</summary>
public sealed class AudioSource : Component
{
    /// <summary>Seconds that may still be heard of a sound that the source has let go. Longer ones and music fade.</summary>
    private const float LongestRing = 1, Fade = 0.3f;

    private AudioClip? clip;
    private Voice? voice;

    /// <summary>The last one let go, still as loud as the source.</summary>
    private Voice? ringing;
    private bool isStarted;
    private bool isPaused;
    private float heldAt;
    private double startedAt;

    /// <summary>Another clip silences the source until it is played.</summary>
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

    /// <summary>Above 1 the clip is higher and shorter. Counts when the source is played.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    public MixerGroup? Group { get; set; }

    public bool IsPlaying => isStarted && clip != null && (Loop || Elapsed < clip.Length);

    /// <summary>Seconds from the start of the clip.</summary>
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

    /// <summary>From <see cref="Time"/> on; nothing on an object that is not shown.</summary>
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

    /// <summary>Goes on where <see cref="Pause"/> held it.</summary>
    public void Unpause()
    {
        if (isPaused) Play();
    }

    /// <summary>Stops without cutting off what is heard: it rings out, or fades when that would take long.</summary>
    public void LetGo()
    {
        if (Loop || clip?.Length - Elapsed > LongestRing) voice?.Stop(Fade);
        else ringing = voice ?? ringing;
        voice = null;
        Stop();
    }

    protected internal override void OnDisabled() => LetGo();

    /// <summary>False when there is nothing more to hear.</summary>
    internal bool RefreshVoice()
    {
        if (ringing is { IsOver: true } or { IsLost: true }) ringing = null;
        if (ringing != null) ringing.Gain = Gain;
        if (!IsPlaying)
        {
            if (isStarted) Stop();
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
