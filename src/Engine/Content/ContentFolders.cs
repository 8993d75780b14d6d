namespace Engine;

/// <summary>Finds the content that ships with the program, next to the program or in the project folder.</summary>
public static class ContentFolders
{
    /// <summary>Returns the folders of the hand-written and the built content. Files in the second folder take precedence.</summary>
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
