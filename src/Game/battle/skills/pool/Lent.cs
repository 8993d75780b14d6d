using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>
/// A reference to a pooled object. Becomes empty when the object returns to the pool, and stays empty when the pool lends the object again.
/// </summary>
public readonly struct Lent<T>(T? thing) where T : PoolObject
{
    private readonly int lending = thing?.Lending ?? 0;

    public T? OrNone() => thing?.IsStillLent(lending) == true ? thing : null;

    public void Return() => OrNone()?.ReturnObject();
}
