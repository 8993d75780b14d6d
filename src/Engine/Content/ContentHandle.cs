namespace Engine;

public enum ContentStatus { None, Succeeded, Failed }

/// <summary>An asset that can be released. Loading is complete when the handle is created, but may have failed: see <see cref="Status"/>.</summary>
public sealed class ContentHandle<T> : IWaitable where T : class, IAsset<T>
{
    private readonly ContentSystem content;
    private readonly string key;

    internal ContentHandle(ContentSystem content, string key)
    {
        this.content = content;
        this.key = key;
        Result = content.Borrow<T>(key);
        Status = Result == null ? ContentStatus.Failed : ContentStatus.Succeeded;
    }

    /// <summary>Whether the handle can still be used. False after it has been released.</summary>
    public bool IsValid { get; private set; } = true;

    public bool IsDone => true;

    public ContentStatus Status { get; }

    public T? Result { get; private set; }

    /// <summary>A completed task that returns the asset, or null if loading has failed or the asset was released.</summary>
    public Task<T?> Task => System.Threading.Tasks.Task.FromResult(Result);

    public void Release()
    {
        if (!IsValid) return;
        IsValid = false;
        Result = null;
        content.Forget<T>(key);
    }
}
