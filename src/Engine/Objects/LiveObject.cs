using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A scene object or a component. References to destroyed objects don't become null, so code must check them with
/// <see cref="LiveObjects.Exists"/>.
/// </summary>
public abstract class LiveObject
{
    private static long lastId;

    /// <summary>A number that increases with each new object, so that objects can be sorted by age.</summary>
    public long Id { get; } = ++lastId;

    public bool IsDestroyed { get; private protected set; }
}

public static class LiveObjects
{
    public static bool Exists([NotNullWhen(true)] this LiveObject? self) => self is { IsDestroyed: false };

    /// <summary>Returns the object, or null if it is destroyed, so that "?." and "??" can be used.</summary>
    public static T? OrNone<T>(this T? self) where T : LiveObject => self.Exists() ? self : null;
}
