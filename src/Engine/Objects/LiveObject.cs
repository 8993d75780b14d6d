using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// An object that belongs to a scene and can be destroyed. References to a destroyed object don't become null, and its fields can
/// still be read, but all code must treat the object as missing. Use <see cref="LiveObjects.Exists"/> to check this.
/// </summary>
public abstract class LiveObject
{
    private static long lastId;

    /// <summary>A number that increases with each created object. It determines the order of otherwise equal objects.</summary>
    public long Id { get; } = ++lastId;

    public bool IsDestroyed { get; private protected set; }
}

public static class LiveObjects
{
    public static bool Exists([NotNullWhen(true)] this LiveObject? self) => self is { IsDestroyed: false };

    /// <summary>Returns null for a destroyed object, so that "?." and "??" work.</summary>
    public static T? OrNone<T>(this T? self) where T : LiveObject => self.Exists() ? self : null;
}
