namespace Engine.Tests;

/// <summary>The program's own content, read once for all worlds of a test run.</summary>
public static class SharedContent
{
    public static ContentLibrary Library { get; } = new(new ContentIndex(ContentFolders.Find()));
}
