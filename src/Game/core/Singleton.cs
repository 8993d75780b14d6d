using System.Reflection;
using Engine;

namespace Karvex.Misc;

/// <summary>
/// Base of the process-wide stores and managers. T is the derived class, which has only non-public constructors. A new world, such as that of the
/// next test, finds none of them but those that say so.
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

    /// <summary>Forgets the instance; the next use makes a fresh one.</summary>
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

/// <summary>Too dear to be made anew: it stays, without what belonged to the last world.</summary>
public interface IOutlivesWorld
{
    void ForgetWorld();
}
