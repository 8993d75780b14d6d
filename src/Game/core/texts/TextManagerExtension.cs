namespace Karvex.Global;

public static class TextManagerExtension
{
    /// <summary>The text for the screen: tables write a line break as "\n".</summary>
    public static string GetText(string? textKey) => TextManager.Instance.GetText(textKey).Replace("\\n", "\n");
}
