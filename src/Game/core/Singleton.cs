using System.Reflection;
using Engine;

namespace Karvex.Misc;

/// <summary>
/// The base class of process-wide stores and managers. T is the derived class, which must not have a public constructor. When a new world starts, for
/// example for the next test, all instances are dropped except those that implement <see cref="IOutlivesWorld"/>.
/// </summary>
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

/// <summary>
/// A singleton that is too expensive to recreate, so it survives the start of a new world. <see cref="ForgetWorld"/> must drop everything that
/// belongs to the old world.
/// </summary>
public interface IOutlivesWorld
{
    void ForgetWorld();
}
