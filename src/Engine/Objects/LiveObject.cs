using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Something that a scene owns and can destroy. A reference to a destroyed one is not null, and its
/// fields stay readable, but everywhere it counts as missing: ask <see cref="LiveObjects.Exists"/>.
/// </summary>
public abstract class LiveObject
{
    private static long lastId;

    /// <summary>Rises with creation; ties everywhere are broken by it.</summary>
    public long Id { get; } = ++lastId;

    public bool IsDestroyed { get; private protected set; }
}

public static class LiveObjects
{
    public static bool Exists([NotNullWhen(true)] this LiveObject? self) => self is { IsDestroyed: false };

    /// <summary>Null for a destroyed object, so that "?." and "??" work on it.</summary>
    public static T? OrNone<T>(this T? self) where T : LiveObject => self.Exists() ? self : null;
}
