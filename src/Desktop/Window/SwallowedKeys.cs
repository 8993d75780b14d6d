using Engine;

namespace Karvex.Desktop.Window;

/// <summary>The usual input method for Korean under Linux takes Enter, Backspace, the arrows and such without using them,
/// and hands them back on a road that the window library does not know. They are missed here, and reported late.</summary>
internal sealed class SwallowedKeys(Input input)
{
    private Key offered;
    private string before = "", unfinished = "";
    private bool hasFinishedText;

    /// <summary>The input method is about to be asked about this key; None for one that can write something.</summary>
    public void Offer(Key key)
    {
        EndFrame();
        (offered, before, hasFinishedText) = (key, unfinished, false);
    }

    /// <summary>The key came through as it should.</summary>
    public void Arrive() => offered = Key.None;

    public void Compose(string text) => unfinished = text;

    public void FinishText() => hasFinishedText = true;

    public void EndFrame()
    {
        if (offered == Key.None || before.Length > 0 && unfinished == before && !hasFinishedText) return;
        if (WasUseless) input.Press(offered);
        offered = Key.None;
    }

    /// <summary>Without unfinished text no input method has a use for such a key. A Korean syllable is finished by any of
    /// them, which then does its own work; in other languages finishing uses the key up.</summary>
    private bool WasUseless => before.Length == 0 ? unfinished.Length == 0 : hasFinishedText && before.All(IsKorean);

    private static bool IsKorean(char sign) =>
        sign is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';
}
