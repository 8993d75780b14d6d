using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>
/// A list of objects borrowed from the <see cref="BattleObjectPool"/>. Objects that have already been returned to the pool are skipped.
/// </summary>
public sealed class LentObjects<T> where T : PoolObject
{
    private readonly List<Lent<T>> things = [];

    public void Add(T thing)
    {
        things.RemoveAll(static one => one.OrNone() == null);
        things.Add(new(thing));
    }

    public void ReturnAll() => Return(static (_, _) => true, 0);

    /// <summary>Returns to the pool all objects for which <paramref name="isMeant"/> is true.</summary>
    /// <param name="wanted">Passed on to <paramref name="isMeant"/>, so that the lambda doesn't capture it and nothing is allocated.</param>
    public void Return<TWanted>(Func<T, TWanted, bool> isMeant, TWanted wanted)
    {
        for (var i = things.Count - 1; i >= 0; i--)
        {
            // Returning an object to the pool can also return other objects, so the index may be out of range by now.
            if (i >= things.Count || things[i].OrNone() is not { } thing || !isMeant(thing, wanted)) continue;
            things.RemoveAt(i);
            thing.ReturnObject();
        }
    }

    public void ForEach<TWith>(Action<T, TWith> act, TWith with)
    {
        foreach (var one in things)
            if (one.OrNone() is { } thing) act(thing, with);
    }
}
