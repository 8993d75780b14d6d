namespace Engine;

/// <summary>Where the program's own content lies: beside it, or in the folder it is developed in.</summary>
public static class ContentFolders
{
    /// <summary>What is written by hand, and over it what the content tool has built from sources.</summary>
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
