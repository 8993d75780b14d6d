namespace Engine;

/// <summary>Updates the sounds of all playing audio sources whenever a frame is drawn.</summary>
public sealed class AudioSystem
{
    private readonly List<AudioSource> playing = [];
    private readonly HashSet<AudioClip> justStarted = [];

    public AudioSystem(World world) => world.On(FramePhase.Draw, Refresh);

    public SoundMix Mix { get; } = new();

    /// <summary>Whether any audio source has started to play this clip since the last frame was drawn.</summary>
    public bool HasJustStarted(AudioClip clip) => justStarted.Contains(clip);

    internal void Add(AudioSource source)
    {
        justStarted.Add(source.Clip!);
        if (!playing.Contains(source)) playing.Add(source);
    }

    private void Refresh()
    {
        justStarted.Clear();
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].RefreshVoice()) playing.RemoveAt(i);
    }
}
