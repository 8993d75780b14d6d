namespace Karvex.Misc;

/// <summary>Hands out its elements in turn, again and again: also one that may still be in use.</summary>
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

    /// <summary>Forgets the elements; their owner destroys them.</summary>
    public void Clear() => pool.Clear();

    public Queue<T> GetPool() => pool;
}
