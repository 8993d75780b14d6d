namespace Engine;

/// <summary>
/// Finds the content that ships with the program. The content is next to the program or, during development, in the folder of the project.
/// </summary>
public static class ContentFolders
{
    /// <summary>
    /// Returns the folder of the hand-written content, followed by the folder of the files that the content tool has built. If both contain
    /// a file, the built file is used.
    /// </summary>
    public static IReadOnlyList<string> Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
        {
            var written = Path.Combine(folder, "content");
            if (File.Exists(Path.Combine(written, ContentRules.FileName)))
                return [written, Path.Combine(folder, "artifacts", "content")];
        }

        throw new FileNotFoundException($"There is no folder 'content' with a '{ContentRules.FileName}' beside or above {AppContext.BaseDirectory}.");
    }
}
