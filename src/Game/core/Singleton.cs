using System.Reflection;
using Engine;

namespace Karvex.Misc;

/// <summary>
/// Base class of process-wide stores and managers. When a new world starts, only instances of <see cref="IOutlivesWorld"/> are kept.
/// </summary>
/// <remarks>T is the derived class, which must not have a public constructor.</remarks>
public abstract class Singleton<T> where T : class
{
    private static readonly Lock _syncobj = new();
    private static T? _instance;

    static Singleton() => World.Started += static () =>
    {
        if (_instance is IOutlivesWorld lasting) lasting.ForgetWorld();
        else Destroy();
    };

    public static T Instance => _instance ?? Create();

    /// <summary>Drops the instance. The next use creates a new one.</summary>
    public static void Destroy() => _instance = null;

    private static T Create()
    {
        lock (_syncobj)
        {
            if (_instance is not null)
            {
                return _instance;
            }

            if (typeof(T).GetConstructors(BindingFlags.Public | BindingFlags.Instance).Length > 0)
            {
                throw new InvalidOperationException(
                    $"{typeof(T).Name} has at least one accesible ctor making it impossible to enforce singleton behaviour");
            }

            return _instance = (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
        }
    }
}

/// <summary>A singleton that survives the start of a new world, because it is expensive to recreate.</summary>
public interface IOutlivesWorld
{
    /// <summary>Drops everything that belongs to the old world.</summary>
    void ForgetWorld();
}
