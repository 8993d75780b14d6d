using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class SoundTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly SoundPlayer player = new();

    public SoundTests()
    {
        ClientLocalDataStore.Destroy();
        SoundFactory.Destroy();
    }

    [Fact]
    public void FourCopiesOfAnEffectShareItsVolumeAndAFifthIsRefused()
    {
        ClientLocalDataStore.Instance.EffectVolume = 0.5f;
        var sources = Enumerable.Range(0, 5).Select(_ => MakeSource()).ToList();
        foreach (var source in sources) player.PlayFxSound(source, "hit_blade.wav");
        Assert.Equal([0.339f, 0.271f, 0.217f, 0.173f], sources.Take(4).Select(source => MathF.Round(source.Volume / 0.5f, 3)));
        Assert.True(sources[3].IsPlaying);
        Assert.False(sources[4].IsPlaying);

        for (var i = 0; i < 100; i++) world.Step(0);
        player.PlayFxSound(sources[4], "hit_blade.wav");
        Assert.True(sources[4].IsPlaying);
        Assert.Equal(0.5f, sources[4].Volume);
    }

    [Fact]
    public void NothingPlaysWhereNothingCan()
    {
        var source = MakeSource();
        player.PlayUISoundEffect(source, UISoundEffectType.None);
        player.PlayUISound(source, "no such sound.wav");
        player.PlayUISoundEffect(null, UISoundEffectType.Button_Normal);
        Assert.False(source.IsPlaying);
        player.PlayUISoundEffect(source, UISoundEffectType.Button_Normal);
        Assert.True(source.IsPlaying);

        ClientLocalDataStore.Instance.EffectVolume = 0;
        player.PlayFxSound(source, "hit_blade.wav");
        Assert.Null(source.Clip);
        source.Object.IsActive = false;
        player.PlaySoundLobbyBGM(source);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void EveryInterfaceSoundExists()
    {
        foreach (var kind in Enum.GetValues<UISoundEffectType>())
        {
            var source = MakeSource();
            player.PlayUISoundEffect(source, kind);
            Assert.Equal(kind != UISoundEffectType.None, source.IsPlaying);
        }
    }

    private AudioSource MakeSource() => new SceneObject("speaker", world: world).AddComponent<AudioSource>();
}
