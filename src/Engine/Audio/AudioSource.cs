namespace Engine;

/// <summary>Plays a clip, in real time at any time scale and equally loud everywhere. Its times and states are the same
/// with and without a sound device.</summary>
public sealed class AudioSource : Component
{
    private AudioClip? clip;
    private Voice? voice;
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

    private double Elapsed => heldAt + World.Clock.SinceStart - startedAt;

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

    protected internal override void OnDisabled() => Stop();

    /// <summary>False when there is nothing more to hear.</summary>
    internal bool RefreshVoice()
    {
        if (!IsPlaying)
        {
            if (isStarted) Stop();
            return false;
        }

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
        var audio = World.Service<AudioSystem>();
        audio.Add(this);
        if (!audio.Mix.IsHeard) return;
        voice = new Voice(clip!.Samples, heldAt, Loop, Gain);
        audio.Mix.Add(voice);
    }

    private void Silence()
    {
        isStarted = false;
        voice?.Stop();
        voice = null;
    }
}
