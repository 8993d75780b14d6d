using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>Pooled objects that somebody has borrowed. Those that went back by themselves count no longer.</summary>
public sealed class LentObjects<T> where T : PoolObject
{
    private readonly List<Lent<T>> things = [];

    public void Add(T thing)
    {
        things.RemoveAll(static one => one.OrNone() == null);
        things.Add(new(thing));
    }

    public void ReturnAll() => Return(static (_, _) => true, 0);

    /// <param name="wanted">Handed on to the question, so that asking it allocates nothing.</param>
    public void Return<TWanted>(Func<T, TWanted, bool> isMeant, TWanted wanted)
    {
        for (var i = things.Count - 1; i >= 0; i--)
        {
            // What ends with one of them may have returned others.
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
