using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>A pooled object as long as this one lending lasts. Whoever keeps it holds nothing from the moment on at which the object is
/// returned, whoever the pool lends it to next.</summary>
public readonly struct Lent<T>(T? thing) where T : PoolObject
{
    private readonly int lending = thing?.Lending ?? 0;

    public T? OrNone() => thing?.IsStillLent(lending) == true ? thing : null;

    public void Return() => OrNone()?.ReturnObject();
}
