namespace Engine;

public enum ContentStatus { None, Succeeded, Failed }

/// <summary>A load whose asset can be given back. It may be finished at once.</summary>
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

    /// <summary>Until it is released.</summary>
    public bool IsValid { get; private set; } = true;

    public bool IsDone => true;

    public ContentStatus Status { get; }

    public T? Result { get; private set; }

    /// <summary>Ends with the asset, or with nothing after a failure.</summary>
    public Task<T?> Task => System.Threading.Tasks.Task.FromResult(Result);

    public void Release()
    {
        if (!IsValid) return;
        IsValid = false;
        Result = null;
        content.Forget<T>(key);
    }
}
