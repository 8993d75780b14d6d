namespace Engine.Tests;

/// <summary>The program's own content, read once for all worlds of a test run.</summary>
public static class SharedContent
{
    private static readonly Lazy<ContentLibrary> library = new(Read);

    public static ContentLibrary Library => library.Value;

    /// <summary>Without figures nobody would ever hit anybody.</summary>
    private static ContentLibrary Read()
    {
        var folders = ContentFolders.Find();
        return Directory.Exists(folders[^1])
            ? new(new ContentIndex(folders))
            : throw new DirectoryNotFoundException("Pictures and figures are not built yet: dotnet run -c Release --project tools/Content -- build");
    }
}
