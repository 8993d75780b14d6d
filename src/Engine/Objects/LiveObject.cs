using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// An object that belongs to a scene and can be destroyed. References to a destroyed object don't become null, and its fields can still be
/// read. Therefore, code must check <see cref="LiveObjects.Exists"/> and treat a destroyed object as missing.
/// </summary>
public abstract class LiveObject
{
    private static long lastId;

    /// <summary>
    /// A number that increases with each object that is created, so that objects can be sorted in the order of their creation.
    /// </summary>
    public long Id { get; } = ++lastId;

    public bool IsDestroyed { get; private protected set; }
}

public static class LiveObjects
{
    public static bool Exists([NotNullWhen(true)] this LiveObject? self) => self is { IsDestroyed: false };

    /// <summary>Returns the object, or null if it is destroyed, so that "?." and "??" can be used.</summary>
    public static T? OrNone<T>(this T? self) where T : LiveObject => self.Exists() ? self : null;
}
