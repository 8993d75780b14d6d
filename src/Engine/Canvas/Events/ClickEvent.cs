namespace Engine.UI;

/// <summary>What happens on a click: handlers that the template names, then those that code adds. Handlers may change the
/// lists; a running call still reaches those it began with.</summary>
public sealed class ClickEvent : ITemplateEvent
{
    private Action[] bound = [];
    private Action[] added = [];
    private Action? lockHandler;

    public IEnumerable<Delegate> BoundHandlers => bound;

    public void Bind(Delegate handler) => bound = [.. bound, (Action)handler];

    public void Add(Action handler) => added = [.. added, handler];

    /// <summary>Removes the listeners that code has added.</summary>
    public void RemoveAdded() => added = [];

    public void RemoveAll() => (bound, added) = ([], []);

    /// <summary>From now on only this handler answers; the lists stay as they are, or change unheard.</summary>
    public void Lock(Action handler) => lockHandler = handler;

    public void Unlock() => lockHandler = null;

    public void Invoke()
    {
        if (lockHandler != null)
        {
            lockHandler();
            return;
        }

        var (first, then) = (bound, added);
        foreach (var handler in first) handler();
        foreach (var handler in then) handler();
    }
}
