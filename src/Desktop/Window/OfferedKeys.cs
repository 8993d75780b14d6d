using Engine;

namespace Karvex.Desktop.Window;

/// <summary>Keys that an input method decides about first. While it has unfinished text they come too early: Enter would
/// submit a text without its last syllable, and a space stand before it. And the usual one for Korean under Linux takes
/// Enter, Backspace, the arrows and such without using them, and hands them back on a road that the window library does
/// not know.</summary>
internal sealed class OfferedKeys(Input input)
{
    private Key offered;
    private string before = "", unfinished = "";

    /// <summary>What the key itself writes, behind the text that it finishes.</summary>
    private string ownText = "";
    private bool hasFinishedText;

    /// <summary>The input method is about to be asked about this key; None for one that can write something.</summary>
    public void Offer(Key key)
    {
        EndFrame();
        (offered, before, hasFinishedText) = (key, unfinished, false);
    }

    /// <summary>Whether the key, which has come through, has to wait for what becomes of the unfinished text.</summary>
    public bool Holds(Key key)
    {
        if (key is Key.Shift or Key.Control or Key.Alt) return false;
        offered = Key.None;
        if (unfinished.Length == 0) return false;
        Offer(key);
        return true;
    }

    public void Compose(string text) => unfinished = text;

    /// <param name="isCommand">Control is held. Thai and other letters come even then, and are not meant; only unfinished
    /// text is finished by a command, too.</param>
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

    /// <summary>Without unfinished text no input method has a use for such a key. A Korean syllable is finished by any of
    /// them, which then does its own work; in other languages finishing uses the key up.</summary>
    private bool WasUseless => before.Length == 0 ? unfinished.Length == 0 : hasFinishedText && before.All(IsKorean);

    private static bool IsKorean(char sign) =>
        sign is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';
}
