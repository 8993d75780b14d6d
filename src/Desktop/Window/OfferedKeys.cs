using Engine;

namespace Karvex.Desktop.Window;

/// <summary>
/// Delays keys until the input method has handled them. Otherwise, keys take effect too early while an IME composition is open: Enter would
/// submit a text without its last syllable, and a space would be inserted before that syllable. In addition, the usual input method for Korean on
/// Linux intercepts keys such as Enter, Backspace and the arrows even if it doesn't use them, and returns them in a way that SDL doesn't
/// recognise.
/// </summary>
internal sealed class OfferedKeys(Input input)
{
    private Key offered;
    private string before = "", unfinished = "";

    /// <summary>The text that the key itself types. It follows the composition that the key has committed.</summary>
    private string ownText = "";
    private bool hasFinishedText;

    /// <summary>Called before the input method receives a key. The key is None if it can type text.</summary>
    public void Offer(Key key)
    {
        EndFrame();
        (offered, before, hasFinishedText) = (key, unfinished, false);
    }

    /// <summary>Whether a key that the input method has let through must wait until the composition is committed.</summary>
    public bool Holds(Key key)
    {
        if (key is Key.Shift or Key.Control or Key.Alt) return false;
        offered = Key.None;
        if (unfinished.Length == 0) return false;
        Offer(key);
        return true;
    }

    public void Compose(string text) => unfinished = text;

    /// <param name="isCommand">
    /// Whether Control is held. With some layouts, such as Thai, keys type letters even then. These letters are ignored, unless the command
    /// commits a composition.
    /// </param>
    public void Type(string text, bool isCommand = false)
    {
        if (isCommand && before.Length == 0 && unfinished.Length == 0) return;
        if (offered != Key.None && !hasFinishedText && !before.StartsWith(text, StringComparison.Ordinal))
        {
            ownText += text;
            return;
        }

        hasFinishedText = true;
        input.Type(text);
    }

    public void EndFrame()
    {
        if (offered == Key.None || before.Length > 0 && unfinished == before && !hasFinishedText && ownText.Length == 0) return;
        if (WasUseless) input.Press(offered);
        if (ownText.Length > 0) input.Type(ownText);
        (offered, ownText) = (Key.None, "");
    }

    /// <summary>
    /// Whether the input method has left the key's own effect to the game. If there is no composition, it always does. Otherwise, it only does so
    /// in Korean, where any key commits the syllable and still has its own effect. In other languages, committing the text uses up the key.
    /// </summary>
    private bool WasUseless => before.Length == 0 ? unfinished.Length == 0 : hasFinishedText && before.All(IsKorean);

    private static bool IsKorean(char sign) =>
        sign is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';
}
