namespace Engine;

/// <summary>A query for the number of bytes that must still be downloaded. The response arrives in a later frame.</summary>
public sealed class BundleQuery : IWaitable
{
    public bool IsDone { get; private set; }

    public bool Succeeded { get; private set; }

    public long Size { get; private set; }

    internal void Complete(long? size) => (Size, Succeeded, IsDone) = (size ?? 0, size != null, true);
}

/// <summary>A running download of content bundles.</summary>
public sealed class BundleDownload(long size) : IWaitable
{
    private long received;

    public bool IsDone { get; private set; }

    public bool Succeeded { get; private set; }

    /// <summary>The progress, from 0 to 1.</summary>
    public float Fraction => size == 0 ? 1 : (float)Interlocked.Read(ref received) / size;

    /// <summary>Cancels the download if it is still running.</summary>
    public void Release() => Stop.Cancel();

    internal CancellationTokenSource Stop { get; } = new();

    internal void Count(int bytes) => Interlocked.Add(ref received, bytes);

    internal void Complete(bool succeeded) => (Succeeded, IsDone) = (succeeded, true);
}
