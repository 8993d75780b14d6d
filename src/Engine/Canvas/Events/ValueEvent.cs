namespace Engine.UI;

/// <summary>Tells about a new value: first the handlers that the template names, then those that code adds.</summary>
public sealed class ValueEvent<T> : ITemplateEvent
{
    private Delegate[] bound = [];
    private Action<T>[] added = [];

    public Type? ArgumentType => typeof(T);

    public void Bind(Delegate handler) => bound = [.. bound, handler];

    public void Add(Action<T> handler) => added = [.. added, handler];

    public void Remove(Action<T> handler)
    {
        var at = Array.IndexOf(added, handler);
        if (at >= 0) added = [.. added[..at], .. added[(at + 1)..]];
    }

    /// <summary>Those that code has added.</summary>
    public void RemoveAdded() => added = [];

    public void RemoveAll() => (bound, added) = ([], []);

    public void Invoke(T value)
    {
        var (first, then) = (bound, added);
        foreach (var handler in first)
        {
            if (handler is Action<T> withValue) withValue(value);
            else ((Action)handler)();
        }

        foreach (var handler in then) handler(value);
    }

    public IEnumerable<Delegate> BoundHandlers => bound;
}
