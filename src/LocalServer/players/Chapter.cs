using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>
/// One part of the saved state of a player, a guild or the server. Loaded on first use, and saved after each request that has changed it.
/// </summary>
internal abstract class Chapter(string name)
{
    protected bool IsTouched { get; set; }

    public string Name { get; } = name;

    /// <summary>Returns the database row to save, or null if nothing has changed.</summary>
    public abstract Row? FindChange(int owner);

    /// <summary>Reverts the content to the last saved version.</summary>
    public abstract void Undo();

    /// <summary>
    /// Unloads the content if it hasn't been used since the previous call. Call this only if all changes from before the previous call are on disk.
    /// </summary>
    public abstract void UnloadUnused();
}

internal sealed class Chapter<T>(string name, Func<string, byte[]?> read) : Chapter(name) where T : class, new()
{
    private byte[]? saved;
    private T? content;
    private bool isUsed;

    public T Content
    {
        get
        {
            // Set IsTouched only after reading. Otherwise, a later request could save null if reading fails.
            var seen = Seen;
            IsTouched = true;
            return seen;
        }
    }

    /// <summary>The same object as <see cref="Content"/>, for callers that only read it. Getting it doesn't mark the object for saving.</summary>
    public T Seen
    {
        get
        {
            isUsed = true;
            if (content != null) return content;
            saved ??= read(Name);
            return content = saved == null ? new T() : Json.Read<T>(saved);
        }
    }

    public override Row? FindChange(int owner)
    {
        if (!IsTouched) return null;
        var text = Json.Write(content!);
        if (saved == null || !text.AsSpan().SequenceEqual(saved))
            return new Row(owner, Name, text).Then(() => (saved, IsTouched) = (text, false));
        IsTouched = false;
        return null;
    }

    public override void Undo()
    {
        if (IsTouched) content = null;
        IsTouched = false;
    }

    public override void UnloadUnused()
    {
        // Compare the content with the saved version. IsTouched doesn't show whether it has changed, because reading the content also sets IsTouched.
        if (!isUsed && FindChange(owner: 0) == null) (saved, content) = (null, null);
        isUsed = false;
    }
}
