namespace Engine;

/// <summary>Updates the sounds of all playing audio sources whenever a frame is drawn.</summary>
public sealed class AudioSystem
{
    private readonly List<AudioSource> playing = [];

    public AudioSystem(World world) => world.On(FramePhase.Draw, Refresh);

    public SoundMix Mix { get; } = new();

    internal void Add(AudioSource source)
    {
        if (!playing.Contains(source)) playing.Add(source);
    }

    private void Refresh()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].RefreshVoice()) playing.RemoveAt(i);
    }
}
