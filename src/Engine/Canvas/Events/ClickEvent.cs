namespace Engine.UI;

/// <summary>
/// An event that is raised when the player clicks a control. Handlers from the template are called first. Handlers that are added or
/// removed during a click take effect at the next click.
/// </summary>
public sealed class ClickEvent : ITemplateEvent
{
    private Action[] bound = [];
    private Action[] added = [];
    private Action? lockHandler;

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
