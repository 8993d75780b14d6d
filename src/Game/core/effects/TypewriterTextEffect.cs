using Engine;
using Engine.UI;

namespace Karvex.Misc;

/// <summary>Reveals text letter by letter, regardless of the game speed.</summary>
public sealed class TypewriterTextEffect : Component
{
    public Label textMeshPro = null!;

    /// <summary>Seconds per character.</summary>
    public float typingSpeed = 0.05f;

    private Routine? typingCoroutine;

    public void StartTyping(string text)
    {
        typingCoroutine?.Stop();
        textMeshPro.Text = text;
        // Show the first character at once, so that the speaker begins without a delay.
        textMeshPro.VisibleCharacters = 1;
        typingCoroutine = StartRoutine(Type());
    }

    /// <summary>Shows the rest of the text at once. Returns whether part of the text was still hidden.</summary>
    public bool Complete()
    {
        if (textMeshPro.VisibleCharacters >= textMeshPro.CharacterCount) return false;
        typingCoroutine?.Stop();
        textMeshPro.VisibleCharacters = textMeshPro.CharacterCount;
        return true;
    }

    /// <summary>Shows the text letter by letter, or several letters at once if a frame takes longer than one letter.</summary>
    private IEnumerator<Wait> Type()
    {
        var (count, next) = (textMeshPro.CharacterCount, World.Clock.UnscaledTime);
        for (var shown = 1; shown <= count; shown++)
        {
            textMeshPro.VisibleCharacters = shown;
            next += typingSpeed;
            if (next > World.Clock.UnscaledTime) yield return Wait.RealSeconds((float)(next - World.Clock.UnscaledTime));
        }
    }
}
