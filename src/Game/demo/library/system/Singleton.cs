namespace Brenmoor.System;

/// <summary>A plain object of which one is registered. It never makes itself: somebody creates it and calls
/// <see cref="CheckInstance"/>.</summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    public static T? Instance { get; set; }

    /// <summary>Registers this object unless there is one already; answers whether it is the one.</summary>
    public bool CheckInstance()
    {
        Instance ??= (T)this;
        return Instance == this;
    }

    /// <summary>To be called by whoever gives the object up.</summary>
    public void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
