namespace Karvex.Misc;

/// <summary>A pool that hands out its elements in turn, even if they are still in use.</summary>
public sealed class ReuseResourcePool<T>
{
    private readonly Queue<T> pool = new();

    public void AddPool(T t) => pool.Enqueue(t);

    public T? GetElement()
    {
        if (!pool.TryDequeue(out var element)) return default;
        pool.Enqueue(element);
        return element;
    }

    /// <summary>Removes all elements. Their owner must destroy them.</summary>
    public void Clear() => pool.Clear();

    public Queue<T> GetPool() => pool;
}
