namespace Engine;

public enum ContentStatus { None, Succeeded, Failed }

/// <summary>A loaded asset that can be released again. Loading is already finished when the handle is created.</summary>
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

    /// <summary>Whether the handle hasn't been released yet.</summary>
    public bool IsValid { get; private set; } = true;

    public bool IsDone => true;

    public ContentStatus Status { get; }

    public T? Result { get; private set; }

    /// <summary>A task that returns the asset, or null after a failure.</summary>
    public Task<T?> Task => System.Threading.Tasks.Task.FromResult(Result);

    public void Release()
    {
        if (!IsValid) return;
        IsValid = false;
        Result = null;
        content.Forget<T>(key);
    }
}
