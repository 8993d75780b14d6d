using Engine;

namespace Brenmoor.System;

/// <summary>
/// A component with only one registered instance. Derived classes must call <see cref="CheckInstance"/> first when they are created, and stop if it
/// returns false.
/// </summary>
public abstract class MBSingleton<T> : Component where T : MBSingleton<T>
{
    private static T? instance;

    public static T? Instance
    {
        get => instance.OrNone();
        set => instance = value;
    }

    /// <summary>
    /// Registers this component, or removes it (but not its object) if another one is registered. Returns whether this component is registered.
    /// </summary>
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
