namespace Engine;

/// <summary>Something that <see cref="ContentSystem.Load{T}"/> can read from a file.</summary>
public interface IAsset<T> where T : class, IAsset<T>
{
    /// <summary>Whether files of that ending, such as ".csv", hold assets of this kind.</summary>
    static abstract bool CanRead(string fileEnding);

    /// <summary>Throws <see cref="InvalidDataException"/> for bad content, with file, line, value and expectation.</summary>
    static abstract T Read(ContentFile file, ContentSystem content);
}
