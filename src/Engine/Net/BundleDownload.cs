namespace Engine;

/// <summary>The bytes that a set of labels still needs, told from a later frame on.</summary>
public sealed class BundleQuery : IWaitable
{
    public bool IsDone { get; private set; }

    public bool Succeeded { get; private set; }

    public long Size { get; private set; }

    internal void Complete(long? size) => (Size, Succeeded, IsDone) = (size ?? 0, size != null, true);
}

/// <summary>One running download of the union of some labels.</summary>
public sealed class BundleDownload(long size) : IWaitable
{
    private long received;

    public bool IsDone { get; private set; }

    public bool Succeeded { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Fraction => size == 0 ? 1 : (float)Interlocked.Read(ref received) / size;

    /// <summary>Ends the download if it still runs.</summary>
    public void Release() => Stop.Cancel();

    internal CancellationTokenSource Stop { get; } = new();

    internal void Count(int bytes) => Interlocked.Add(ref received, bytes);

    internal void Complete(bool succeeded) => (Succeeded, IsDone) = (succeeded, true);
}
