using System.Globalization;
using System.Text;

namespace Engine.UI;

public sealed partial class TextField
{
    private const float Blink = 0.53f;
    private int caret, anchor;
    private double caretMoved;

    private (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    private string SelectedText => text[Selection.From..Selection.To];

    public void OnSelected()
    {
        IsSelected = true;
        if (GetComponent<Image>() is { } image && SelectedSprite != null) image.Sprite = SelectedSprite;
        // Don't show the caret yet, because scrolling to it would move the text before the press is handled.
        (caret, anchor, caretMoved, shownComposition) = (text.Length, text.Length, World.Clock.UnscaledTime, null);
    }

    public void OnDeselected()
    {
        KeepComposition();
        IsSelected = false;
        if (GetComponent<Image>() is { } image) image.Sprite = frame;
        Input.TextArea = null;
        Show();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        KeepComposition();
        MoveCaret(IndexAt(pointer), keepsAnchor: false);
    }

    public void OnDrag(PointerEvent pointer) => MoveCaret(IndexAt(pointer), keepsAnchor: true);

    public bool OnStroke(in Stroke stroke)
    {
        if (!IsInteractable) return false;
        if (stroke.Text != null)
        {
            Insert(stroke.Text);
            return true;
        }

        if (stroke.Control) return OnCommand(stroke.Key);
        switch (stroke.Key)
        {
            case Key.Left: MoveCaret(Next(-1), stroke.Shift); return true;
            case Key.Right: MoveCaret(Next(1), stroke.Shift); return true;
            case Key.Home: MoveCaret(0, stroke.Shift); return true;
            case Key.End: MoveCaret(text.Length, stroke.Shift); return true;
            case Key.Backspace: Delete(-1); return true;
            case Key.Delete: Delete(1); return true;
            case Key.Enter when Wraps: Insert(" "); return true; // The text can't contain line breaks, so Enter only separates words.
            case Key.Enter: OnSubmit.Invoke(text); return true;
            default: return stroke.Key == Key.Space;
        }
    }

    public void Step()
    {
        if (!IsSelected) return;
        if (shownComposition != Input.Composition)
        {
            if (Input.Composition.Length > 0 && caret != anchor) Insert("");
            Show();
        }

        if (Marks != null) Marks.ShowsCaret = (World.Clock.UnscaledTime - caretMoved) % (2 * Blink) < Blink;
    }

    private bool OnCommand(Key key)
    {
        switch (key)
        {
            case Key.A:
                (anchor, caret) = (0, text.Length);
                Show();
                return true;
            case Key.C or Key.X:
                if (SelectedText.Length > 0) Input.Clipboard.Text = SelectedText;
                if (key == Key.X) Insert("");
                return true;
            case Key.V:
                Insert(Input.Clipboard.Text);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Inserts the text that the input method is still composing, so that it doesn't follow the caret or move into the next field.
    /// </summary>
    private void KeepComposition()
    {
        if (Input.Composition.Length > 0) Insert(Input.TakeComposition());
    }

    /// <summary>Replaces the selected text.</summary>
    private void Insert(string added)
    {
        var (from, to) = Selection;
        var (start, end) = (Normalise(text[..from] + added), text[to..]);
        var legible = KeepLegible(start);
        caret = anchor = legible.Length;
        caretMoved = World.Clock.UnscaledTime;
        Text = legible + end;
        Show();
        if (legible.Length < start.Length) LeftSignsOut?.Invoke();
    }

    /// <summary>
    /// Removes invisible characters and combines letters with their accents. Fonts only contain combined letters, and names that look the
    /// same must be equal.
    /// </summary>
    private static string Normalise(string written) =>
        string.Concat(written.EnumerateRunes().Where(static sign => sign.Value == '\n' || !IsInvisible(sign))).Normalize();

    private static bool IsInvisible(Rune sign) => Rune.GetUnicodeCategory(sign) is UnicodeCategory.Control or UnicodeCategory.Format;

    /// <summary>Removes characters that no font contains, because players would see boxes in their place.</summary>
    private string KeepLegible(string written)
    {
        if (Label?.UsedFont is not { } font || written.EnumerateRunes().All(IsLegible)) return written;
        return string.Concat(written.EnumerateRunes().Where(IsLegible));

        bool IsLegible(Rune sign) => sign.Value == '\n' || font.Has(sign.Value);
    }

    private void Delete(int step)
    {
        if (caret == anchor) anchor = Next(step);
        Insert("");
    }

    private int Next(int step)
    {
        var next = caret + step;
        // Don't stop within a surrogate pair, or between a letter and the marks above or below it.
        while (next > 0 && next < text.Length && (char.IsLowSurrogate(text[next]) || LineBreaks.IsMark(text[next]))) next += step;
        return Math.Clamp(next, 0, text.Length);
    }

    private void MoveCaret(int index, bool keepsAnchor)
    {
        caret = index;
        if (!keepsAnchor) anchor = index;
        caretMoved = World.Clock.UnscaledTime;
        Show();
    }
}
