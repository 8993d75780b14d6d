namespace Engine.Tests;

/// <summary>The game's content files, read once for all worlds of a test run.</summary>
public static class SharedContent
{
    private static readonly Lazy<ContentLibrary> library = new(static () => new(new ContentIndex(ContentFolders.Find())));

    public static ContentLibrary Library => library.Value;
}
