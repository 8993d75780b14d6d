using System.Numerics;

namespace Engine.UI;

public sealed partial class TextField
{
    private const float Blink = 0.53f;
    private int caret, anchor;
    private double caretMoved;

    /// <summary>None while the field, just selected, has not been shown with its caret.</summary>
    private string? shownComposition;

    private (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    private string SelectedText => text[Selection.From..Selection.To];

    public void OnSelected()
    {
        IsSelected = true;
        if (GetComponent<Image>() is { } image && SelectedSprite != null) image.Sprite = SelectedSprite;
        // Shown in this frame's step: a long text must not move before the press that selects it has found its letter.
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
            case Key.Enter when IsMultiline: Insert("\n"); return true;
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

    /// <summary>Unfinished text would else move along with the caret, or into the next field.</summary>
    private void KeepComposition()
    {
        if (Input.Composition.Length > 0) Insert(Input.TakeComposition());
    }

    /// <summary>In place of what is selected.</summary>
    private void Insert(string added)
    {
        added = string.Concat(added.Where(sign => !char.IsControl(sign) || sign == '\n'));
        var (from, to) = Selection;
        var changed = text[..from] + added + text[to..];
        caret = anchor = from + added.Length;
        caretMoved = World.Clock.UnscaledTime;
        Text = changed;
        Show();
    }

    private void Delete(int step)
    {
        if (caret == anchor) anchor = Next(step);
        Insert("");
    }

    private int Next(int step)
    {
        var next = caret + step;
        // A pair of surrogates is one sign, and marks belong to the letter before them.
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

    private int IndexAt(PointerEvent pointer)
    {
        if (Label == null) return text.Length;
        var point = Label.Object.ToLocal(new(pointer.WorldPosition.X, pointer.WorldPosition.Y)) - Label.TextOrigin;
        var lineHeight = Label.ShownSize * Label.LineSpacing;
        var (best, nearest) = (0, float.MaxValue);
        for (var i = 0; i < Label.Layout.Stops.Count; i++)
        {
            var stop = Label.Layout.Stops[i];
            var isInLine = point.Y > stop.Y - lineHeight * 0.3f && point.Y <= stop.Y + lineHeight * 0.7f;
            var distance = Math.Abs(stop.X - point.X) + (isInLine || !IsMultiline ? 0 : 10000 + Math.Abs(stop.Y - point.Y));
            if (distance < nearest) (best, nearest) = (i, distance);
        }

        return CharacterOf(best);
    }

    private void Show()
    {
        if (Label == null) return;
        shownComposition = IsSelected ? Input.Composition : "";
        Label.Text = text.Insert(Math.Min(caret, text.Length), shownComposition);
        if (Placeholder != null) Placeholder.Enabled = Label.Text.Length == 0;
        if (Marks == null) return;
        if (!IsSelected)
        {
            Marks.Hide();
            KeepCaretInView(0);
            return;
        }

        var stops = Label.Layout.Stops;
        var at = StopOf(caret + Math.Min(Input.CompositionCaret, shownComposition.Length));
        KeepCaretInView(stops[Math.Min(at, stops.Count - 1)].X);
        Marks.Show(Label, at, StopOf(Selection.From)..StopOf(Selection.To), StopOf(caret)..StopOf(caret + shownComposition.Length));
        Input.TextArea = Marks.CaretArea;
    }

    /// <summary>A text longer than the field moves along.</summary>
    private void KeepCaretInView(float caretX)
    {
        if (IsMultiline || Label!.Object.Parent?.Rect is not { } view) return;
        var start = -Label.Rect.AnchoredPosition.X;
        var shift = Math.Clamp(start, caretX - view.Width + 4, caretX);
        if (Label.Layout.Size.X < view.Width) shift = 0;
        Label.Rect.AnchoredPosition = new Vector2(-shift, Label.Rect.AnchoredPosition.Y);
    }

    private int StopOf(int character)
    {
        var stop = 0;
        var shown = Label!.Text;
        for (var i = 0; i < character && i < shown.Length; i++)
            if (!char.IsLowSurrogate(shown[i])) stop++;
        return stop;
    }

    private int CharacterOf(int stop)
    {
        var character = 0;
        for (; stop > 0 && character < text.Length; stop--)
            character += char.IsSurrogatePair(text, character) ? 2 : 1;
        return character;
    }
}
