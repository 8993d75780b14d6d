namespace Engine.UI;

/// <summary>
/// An event that is raised when a value changes. Handlers from the template are called before those that were added by code.
/// </summary>
public sealed class ValueEvent<T> : ITemplateEvent
{
    private Delegate[] bound = [];
    private Action<T>[] added = [];

    public IEnumerable<Delegate> BoundHandlers => bound;

    public void Bind(Delegate handler) => bound = [.. bound, handler];

    public void Add(Action<T> handler) => added = [.. added, handler];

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
}
