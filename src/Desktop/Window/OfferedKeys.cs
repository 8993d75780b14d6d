using Engine;

namespace Karvex.Desktop.Window;

/// <summary>
/// Delays keys until the input method (IME) has handled them. While an IME composition is open, keys would otherwise take effect too early:
/// Enter would submit a text without its last syllable, and a space would be inserted before that syllable. In addition, the usual input
/// method for Korean on Linux intercepts keys such as Enter, Backspace and the arrows even if it doesn't use them, and returns them in a
/// way that SDL doesn't recognise.
/// </summary>
internal sealed class OfferedKeys(Input input)
{
    private Key offered;
    private string before = "", unfinished = "";

    /// <summary>The text that the delayed key itself types, such as a space. It is inserted after the composed text.</summary>
    private string ownText = "";
    private bool hasFinishedText;

    /// <summary>Called before the input method receives a key.</summary>
    /// <param name="key">The key, or None if the key can type text, because <see cref="Type"/> receives that text.</param>
    public void Offer(Key key)
    {
        EndFrame();
        (offered, before, hasFinishedText) = (key, unfinished, false);
    }

    /// <summary>
    /// Delays a key that the input method has let through, if a composition must be committed first. Returns whether the key is delayed.
    /// </summary>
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
    /// Whether Control is held. Some keyboard layouts, such as Thai, type letters even then. Such letters are ignored. Text is still accepted if
    /// there is a composition, because the input method may commit it when the player presses a command.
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
        if (KeepsOwnEffect) input.Press(offered);
        if (ownText.Length > 0) input.Type(ownText);
        (offered, ownText) = (Key.None, "");
    }

    /// <summary>
    /// Whether the game must still handle the key after the input method has received it. This is the case if no composition was open before
    /// or after the key press. It is also the case for a key that ends a Korean composition: for example, Enter commits the last syllable and
    /// also submits the text.
    /// </summary>
    private bool KeepsOwnEffect => before.Length == 0 ? unfinished.Length == 0 : hasFinishedText && before.All(IsKorean);

    private static bool IsKorean(char sign) =>
        sign is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';
}
