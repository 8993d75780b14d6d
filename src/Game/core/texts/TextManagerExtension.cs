namespace Karvex.Global;

public static class TextManagerExtension
{
    /// <summary>Returns the text for the screen, with real line breaks instead of the "\n" from the tables.</summary>
    public static string GetText(string? textKey) => TextManager.Instance.GetText(textKey).Replace("\\n", "\n");

    /// <summary>Returns a text followed by a note in brackets, such as a stage and its difficulty.</summary>
    public static string AddNote(string text, string note) => string.Format(GetText("TextWithNote"), text, note);

    /// <summary>Returns a label and its value, such as "Score: 500".</summary>
    public static string GetLabelled(string textKey, string value) => string.Format(GetText("LabelWithValue"), GetText(textKey), value);
}
