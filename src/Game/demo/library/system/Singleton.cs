namespace Brenmoor.System;

/// <summary>
/// An object with only one registered instance. The instance isn't created automatically: other code must create it and call
/// <see cref="CheckInstance"/>.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    public static T? Instance { get; set; }

    /// <summary>Registers this object if no other one is registered yet. Returns whether this object is the registered one.</summary>
    public bool CheckInstance()
    {
        Instance ??= (T)this;
        return Instance == this;
    }

    /// <summary>Must be called when the object is no longer used.</summary>
    public void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
