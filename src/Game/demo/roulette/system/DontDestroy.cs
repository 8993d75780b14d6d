using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Keeps its object when scenes change. That done, it goes.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        Object.Destroy(this);
    }
}
