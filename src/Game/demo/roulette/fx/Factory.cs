/*
 * Turns one template per colour into a new effect with its sounds connected. The registered
 * instance serves callers such as `ItemBox`, which accept null when no effect can be created.
 */
using Brenmoor.FX;
using Brenmoor.System;
using Engine;

namespace Brenmoor.Roulette.FX;

/// <summary>Creates the particle effects for coins.</summary>
public sealed class Factory : MBSingleton<Factory>
{
    public Template? blueCoinsEmitterPrefab, greenCoinsEmitterPrefab, pinkCoinsEmitterPrefab;

    protected override void OnCreate()
    {
        // A duplicate has just had its component removed, so it must not keep its object across
        // scenes.
        if (CheckInstance()) Object.KeepAcrossScenes();
    }

    public ConvergingParticles2D? CreateBlueCoinsEmitter() => CreateEmitter(blueCoinsEmitterPrefab);

    public ConvergingParticles2D? CreateGreenCoinsEmitter() => CreateEmitter(greenCoinsEmitterPrefab);

    public ConvergingParticles2D? CreatePinkCoinsEmitter() => CreateEmitter(pinkCoinsEmitterPrefab);

    /// <summary>Creates an effect. The caller must then call the effect's `Init` method.</summary>
    public ConvergingParticles2D? CreateEmitter(Template? template)
    {
        if (template?.Create(null, World).GetComponent<ConvergingParticles2D>() is not { } emitter) return null;
        // Connects the sounds before the caller can call `Init` on the effect.
        emitter.GetComponent<Sfx>()?.Init(emitter);
        return emitter;
    }
}
