using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Keeps its object when scenes change, and then removes itself from it.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        Object.Destroy(this);
    }
}
