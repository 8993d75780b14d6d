using System.Numerics;

namespace Engine.UI;

/// <summary>The part of a text field that shows its text and its caret, and finds the character under the pointer.</summary>
public sealed partial class TextField
{
    /// <summary>
    /// The input method's unfinished text that the field currently shows. Null if the field was just selected and doesn't show its caret
    /// yet.
    /// </summary>
    private string? shownComposition;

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
            var distance = Math.Abs(stop.X - point.X) + (isInLine || !Wraps ? 0 : 10000 + Math.Abs(stop.Y - point.Y));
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

    /// <summary>Scrolls text that is longer than the field, to keep the caret visible. Never leaves empty space after the text.</summary>
    private void KeepCaretInView(float caretX)
    {
        if (Wraps || Label!.Object.Parent?.Rect is not { } view) return;
        var start = Math.Min(-Label.Rect.AnchoredPosition.X, Label.Layout.Size.X - view.Width + 4);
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
