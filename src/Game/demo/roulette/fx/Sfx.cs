using Brenmoor.FX;
using Brenmoor.Roulette.System;
using Engine;

namespace Brenmoor.Roulette.FX;

/// <summary>Plays sounds when a particle effect emits particles and when they arrive.</summary>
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
