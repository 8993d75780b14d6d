using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>A part of somebody's state: read when it is first asked for, compared and saved after every request that touched it.</summary>
internal abstract class Chapter(string name)
{
    protected bool IsTouched { get; set; }

    public string Name { get; } = name;

    /// <summary>What the vault has not got of it, if anything.</summary>
    public abstract Row? FindChange(int owner);

    /// <summary>Back to what was saved.</summary>
    public abstract void Undo();

    /// <summary>Leaves the memory if nobody has looked into it since the last time. All that was saved until then must be on disk.</summary>
    public abstract void ForgetUnwanted();
}

internal sealed class Chapter<T>(string name, Func<string, byte[]?> read) : Chapter(name) where T : class, new()
{
    private byte[]? saved;
    private T? content;
    private bool isWanted;

    public T Content
    {
        get
        {
            // What cannot be read is not touched: nobody undoes it where a request only looks at others.
            var seen = Seen;
            IsTouched = true;
            return seen;
        }
    }

    /// <summary>The same for callers who change nothing: it is not compared afterwards.</summary>
    public T Seen
    {
        get
        {
            isWanted = true;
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

    public override void ForgetUnwanted()
    {
        // Touched, but not saved: somebody has only looked at another player.
        if (!isWanted && FindChange(owner: 0) == null) (saved, content) = (null, null);
        isWanted = false;
    }
}
