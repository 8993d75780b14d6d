namespace Karvex.Global;

public static class TextManagerExtension
{
    /// <summary>Returns the text for the screen, with real line breaks instead of the "\n" from the tables.</summary>
    public static string GetText(string? textKey) => TextManager.Instance.GetText(textKey).Replace("\\n", "\n");
}
