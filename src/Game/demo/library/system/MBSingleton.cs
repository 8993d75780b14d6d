using Engine;

namespace Brenmoor.System;

/// <summary>
/// A component with only one registered instance. Derived classes must call <see cref="CheckInstance"/> first in their creation callback, and do
/// nothing else if it returns false.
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
    /// Registers this component. If another component is already registered, removes this component, but not its object. Returns whether this
    /// component is the registered one.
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
