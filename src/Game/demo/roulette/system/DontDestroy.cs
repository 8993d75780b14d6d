using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Keeps its object when scenes change. The component removes itself after that, because it has nothing else to do.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        Object.Destroy(this);
    }
}
