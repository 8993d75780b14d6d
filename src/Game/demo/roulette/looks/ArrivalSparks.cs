/*
 * Subscribes to the particle effect on the same object, and puts a new sparks object at its
 * destination for each arrival.
 */
using Brenmoor.FX;
using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>Shows sparks where the particles of an effect arrive.</summary>
public sealed class ArrivalSparks : Component
{
    private const float Seconds = 1;

    public Template? sparks;

    protected override void OnStart()
    {
        if (GetComponent<ConvergingParticles2D>() is not { } emitter) return;
        emitter.AddOnParticleArrivedAction(() =>
        {
            if (sparks?.Create(null, World) is not { } made) return;
            made.Position = emitter.Destination;
            // Without this, the objects would pile up, one per arrival.
            made.Destroy(Seconds);
        });
    }
}
