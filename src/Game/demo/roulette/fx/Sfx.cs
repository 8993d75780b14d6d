using Brenmoor.FX;
using Brenmoor.Roulette.System;
using Engine;

namespace Brenmoor.Roulette.FX;

/// <summary>The sounds of a particle effect.</summary>
public sealed class Sfx : Component
{
    public SfxId emitSfx = SfxId.None, arrivedSfx = SfxId.None;

    public void Init(ConvergingParticles2D emitter)
    {
        emitter.AddOnParticleEmitAction(() => Play(emitSfx));
        emitter.AddOnParticleArrivedAction(() => Play(arrivedSfx));
    }

    public static void Play(SfxId id)
    {
        if (id != SfxId.None) AudioPlayer.PlaySfx(id);
    }
}
