namespace Engine.UI;

/// <summary>What happens on a click: handlers that the template names, then those that code adds. Handlers may change the
/// lists; a running call still reaches those it began with.</summary>
public sealed class ClickEvent : ITemplateEvent
{
    private Bound[] bound = [];
    private Action[] added = [];
    private Action? lockHandler;

    public Type? ArgumentType => null;

    /// <summary>Handlers of the template, whether switched on or not.</summary>
    public int BoundCount => bound.Length;

    public int AddedCount => added.Length;

    public bool IsLocked => lockHandler != null;

    public void Bind(Delegate handler) => bound = [.. bound, new((Action)handler, true)];

    /// <summary>Switches one handler of the template off or on again.</summary>
    public void SetBound(int index, bool isOn)
    {
        bound = [.. bound];
        bound[index] = bound[index] with { IsOn = isOn };
    }

    public void Add(Action handler) => added = [.. added, handler];

    public void Remove(Action handler)
    {
        var at = Array.IndexOf(added, handler);
        if (at >= 0) added = [.. added[..at], .. added[(at + 1)..]];
    }

    /// <summary>Those that code has added.</summary>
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
        foreach (var one in first)
            if (one.IsOn) one.Handler();
        foreach (var handler in then) handler();
    }

    public IEnumerable<Delegate> BoundHandlers => bound.Select(one => one.Handler);

    private readonly record struct Bound(Action Handler, bool IsOn);
}
