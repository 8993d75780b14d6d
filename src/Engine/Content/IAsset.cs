namespace Engine;

/// <summary>An asset that <see cref="ContentSystem.Load{T}"/> can read from a file.</summary>
public interface IAsset<T> where T : class, IAsset<T>
{
    /// <summary>Whether files with this extension, such as ".csv", contain assets of this type.</summary>
    static abstract bool CanRead(string fileEnding);

    /// <summary>Reads the asset.</summary>
    /// <exception cref="InvalidDataException">
    /// The content is invalid. The message names the file, the line, the value and what was expected.
    /// </exception>
    static abstract T Read(ContentFile file, ContentSystem content);
}
