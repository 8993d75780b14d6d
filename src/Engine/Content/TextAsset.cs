namespace Engine;

/// <summary><paramref name="Name"/> is the file's, without folder and ending.</summary>
public sealed record TextAsset(string Name, string Text) : IAsset<TextAsset>
{
    public static bool CanRead(string fileEnding) => fileEnding is ".csv" or ".json" or ".txt";

    public static TextAsset Read(ContentFile file, ContentSystem content) => new(file.Name, file.ReadText());
}
