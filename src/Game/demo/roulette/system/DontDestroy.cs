using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Marks its object so that it survives scene changes. Then removes itself, because it has nothing else to do.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        Object.Destroy(this);
    }
}
