using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>A reference to a pooled object that becomes empty when the object is returned, even if it is lent again.</summary>
public readonly struct Lent<T>(T? thing) where T : PoolObject
{
    private readonly int lending = thing?.Lending ?? 0;

    public T? OrNone() => thing?.IsStillLent(lending) == true ? thing : null;

    public void Return() => OrNone()?.ReturnObject();
}
