using Engine;

namespace Brenmoor.System;

/// <summary>A component of which one is registered. Creation callbacks ask <see cref="CheckInstance"/> first and stop when
/// it says no.</summary>
public abstract class MBSingleton<T> : Component where T : MBSingleton<T>
{
    private static T? instance;

    public static T? Instance
    {
        get => instance.OrNone();
        set => instance = value;
    }

    /// <summary>Registers this component; a second one destroys itself, not its object.</summary>
    public bool CheckInstance()
    {
        if (Instance == null) Instance = (T)this;
        if (Instance == this) return true;
        Object.Destroy(this);
        return false;
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
