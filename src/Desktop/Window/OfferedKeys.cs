using Engine;

namespace Karvex.Desktop.Window;

/// <summary>
/// Delays keys until the input method (IME) has handled them, so that Enter, for example, doesn't submit a text without its last syllable.
/// </summary>
/// <remarks>
/// The usual Korean input method on Linux also intercepts keys that it doesn't use, and returns them in a form that SDL doesn't recognise.
/// </remarks>
internal sealed class OfferedKeys(Input input)
{
    private Key offered;
    private string before = "", unfinished = "";

    /// <summary>The character of the delayed key, such as a space. Inserted after the text that the input method has composed.</summary>
    private string ownText = "";
    private bool hasFinishedText;

    /// <summary>Remembers a key until the input method has handled it.</summary>
    /// <param name="key">The key, or None if only the text that it produces matters. That text is passed to <see cref="Type"/>.</param>
    public void Offer(Key key)
    {
        EndFrame();
        (offered, before, hasFinishedText) = (key, unfinished, false);
    }

    /// <summary>Delays a key if a composition must be committed first.</summary>
    /// <param name="key">A key that the input method has let through.</param>
    /// <returns>True if the key is delayed.</returns>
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
    /// Whether Control is held. Some keyboard layouts produce letters even then. These letters are ignored unless text is being composed.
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

    /// <summary>Whether the game must also handle the key that the input method has received.</summary>
    /// <remarks>
    /// True if no text was being composed. Also true if the key has ended a Korean composition: Enter, for example, then submits the text
    /// as well.
    /// </remarks>
    private bool KeepsOwnEffect => before.Length == 0 ? unfinished.Length == 0 : hasFinishedText && before.All(IsKorean);

    private static bool IsKorean(char sign) =>
        sign is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';
}
