namespace Engine.UI;

/// <summary>
/// An event without arguments, such as the click of a button. Handlers from the template are called first. Handlers that are added or
/// removed while the event is raised take effect the next time.
/// </summary>
public sealed class ClickEvent : ITemplateEvent
{
    private Action[] bound = [];
    private Action[] added = [];
    private Action? lockHandler;

    /// <summary>Called before the handlers, even while <see cref="Lock"/> replaces them. Plays the sound of a button.</summary>
    public Action? Feedback { get; set; }

    public IEnumerable<Delegate> BoundHandlers => bound;

    public void Bind(Delegate handler) => bound = [.. bound, (Action)handler];

    public void Add(Action handler) => added = [.. added, handler];

    /// <summary>Removes the handlers that were added by code.</summary>
    public void RemoveAdded() => added = [];

    public void RemoveAll() => (bound, added) = ([], []);

    /// <summary>Makes clicks call only this handler until <see cref="Unlock"/> is called. The other handlers stay registered.</summary>
    public void Lock(Action handler) => lockHandler = handler;

    public void Unlock() => lockHandler = null;

    public void Invoke()
    {
        Feedback?.Invoke();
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
