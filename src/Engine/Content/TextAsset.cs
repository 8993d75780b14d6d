namespace Engine;

/// <summary>A text file. <paramref name="Name"/> is the file name without folder and extension.</summary>
public sealed record TextAsset(string Name, string Text) : IAsset<TextAsset>
{
    public static bool CanRead(string fileEnding) => fileEnding is ".csv" or ".json" or ".txt";

    public static TextAsset Read(ContentFile file, ContentSystem content) => new(file.Name, file.ReadText());
}
