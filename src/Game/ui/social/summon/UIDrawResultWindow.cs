using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Turns over the cards of a summon, one after another.</summary>
public abstract class UIDrawResultWindow : UILobbyWindowBase
{
    private const float SecondsPerCard = 0.2f;

    /// <summary>A single card has the table to itself.</summary>
    private const float SingleCardScale = 1.6f;

    public Grid grid = null!;
    public Scroll scrollRect = null!;
    public AlphaTween flash = null!;

    /// <summary>The next card to turn.</summary>
    private int directingIndex;
    private Routine? directing;

    /// <summary>The player wants to see all at once.</summary>
    private bool isHasty;

    /// <summary>All that were ever made; the present ones come first.</summary>
    protected abstract IReadOnlyList<UIDrawResultSlot> Cards { get; }

    /// <summary>Puts the drawn ones on the table, face down.</summary>
    /// <returns>How many there are.</returns>
    protected abstract int LoadCards();

    /// <summary>As soon as the draw is known, so that the window is ready when it opens.</summary>
    public override void Preload()
    {
        ShowCards();
        foreach (var card in Cards) card.LoadEffect();
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        flash.Play();
        scrollRect.IsDraggable = true;
        scrollRect.Position = Vector2.One;
    }

    /// <summary>Nobody leaves without having seen what was drawn.</summary>
    public override void BackWindow()
    {
        var isSeen = isHasty || directing is not { IsDone: false };
        if (isSeen) base.BackWindow();
        // Taps in a hurry must not close what they have only just turned over.
        else World.Service<CanvasInput>().Rest();
        isHasty = true;
    }

    public override void Refresh()
    {
        base.Refresh();
        var count = ShowCards();
        (directingIndex, isHasty) = (0, false);
        scrollRect.IsDraggable = false;
        directing?.Stop();
        directing = StartRoutine(PlayDirecting(count));
    }

    /// <summary>Rows that need less than the whole view stand in its middle.</summary>
    private int ShowCards()
    {
        var count = LoadCards();
        foreach (var card in Cards) card.Object.LocalScale = Vector3.One * (count == 1 ? SingleCardScale : 1);
        var height = RowsOf(count) * (grid.Cell.Y + grid.Gap.Y) - grid.Gap.Y;
        grid.Padding = grid.Padding with { Top = Math.Max(0, scrollRect.ViewSize.Y - height) / 2 };
        return count;
    }

    private IEnumerator<Wait> PlayDirecting(int count)
    {
        yield return Wait.EndOfFrame;
        // All the surprise of a single card lies in its back.
        if (count == 1) yield return Wait.Seconds(SecondsPerCard);
        for (; directingIndex < count; directingIndex++)
        {
            // The row before stays in sight until its last card has turned.
            var row = directingIndex / grid.Columns;
            Cards[directingIndex].TurnOver(() => ShowRow(row, RowsOf(count)));
            if (!isHasty) yield return Wait.Seconds(SecondsPerCard);
        }

        if (count > 0) yield return Wait.Until(() => Cards[count - 1].IsFaceUp);
        scrollRect.IsDraggable = true;
    }

    /// <summary>One that is not full counts, too.</summary>
    private int RowsOf(int count) => (count + grid.Columns - 1) / grid.Columns;

    private void ShowRow(int row, int rows)
    {
        var left = rows - row;
        scrollRect.Position = new(left == 1 ? 0 : left / (float)rows);
    }
}
