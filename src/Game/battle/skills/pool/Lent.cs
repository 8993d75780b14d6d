using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>
/// A reference to a pooled object that is valid only until the object is returned. Afterwards it is empty, even if the pool has lent
/// the object again.
/// </summary>
public readonly struct Lent<T>(T? thing) where T : PoolObject
{
    private readonly int lending = thing?.Lending ?? 0;

    public T? OrNone() => thing?.IsStillLent(lending) == true ? thing : null;

    public void Return() => OrNone()?.ReturnObject();
}
