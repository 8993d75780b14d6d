using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that show the result of a summon by turning over the drawn cards one after another.</summary>
public abstract class UIDrawResultWindow : UILobbyWindowBase
{
    private const float SecondsPerCard = 0.2f;

    /// <summary>The scale of a single card, which has more room.</summary>
    private const float SingleCardScale = 1.6f;

    public Grid grid = null!;
    public Scroll scrollRect = null!;
    public AlphaTween flash = null!;

    /// <summary>The index of the next card to turn over.</summary>
    private int directingIndex;
    private Routine? directing;

    /// <summary>Whether the player wants to see all cards at once.</summary>
    private bool wantsAllCards;

    /// <summary>All cards that have been created. The cards of the current summon come first.</summary>
    protected abstract IReadOnlyList<UIDrawResultSlot> Cards { get; }

    /// <summary>Shows the drawn cards, face down, and returns their number.</summary>
    protected abstract int LoadCards();

    /// <summary>Called as soon as the result of the summon is known, so that the window is ready when it opens.</summary>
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

    /// <summary>Turns over all remaining cards or, if the player has seen all of them, closes the window.</summary>
    public override void BackWindow()
    {
        var isSeen = wantsAllCards || directing is not { IsDone: false };
        if (isSeen) base.BackWindow();
        // Ignore presses for a moment, so that quick taps don't close the window right after they have turned over the cards.
        else World.Service<CanvasInput>().Rest();
        wantsAllCards = true;
    }

    public override void Refresh()
    {
        base.Refresh();
        var count = ShowCards();
        (directingIndex, wantsAllCards) = (0, false);
        scrollRect.IsDraggable = false;
        directing?.Stop();
        directing = StartRoutine(PlayDirecting(count));
    }

    /// <summary>Shows the drawn cards and returns their number. Rows that don't fill the view are centred vertically.</summary>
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
        // Wait before turning over a single card, to build up suspense.
        if (count == 1) yield return Wait.Seconds(SecondsPerCard);
        for (; directingIndex < count; directingIndex++)
        {
            // Scroll when the card's face becomes visible, so that the previous row stays in view until its last card has turned.
            var row = directingIndex / grid.Columns;
            Cards[directingIndex].TurnOver(() => ShowRow(row, RowsOf(count)));
            if (!wantsAllCards) yield return Wait.Seconds(SecondsPerCard);
        }

        if (count > 0) yield return Wait.Until(() => Cards[count - 1].IsFaceUp);
        scrollRect.IsDraggable = true;
    }

    /// <summary>Returns the number of rows, including an incomplete last row.</summary>
    private int RowsOf(int count) => (count + grid.Columns - 1) / grid.Columns;

    private void ShowRow(int row, int rows)
    {
        var left = rows - row;
        scrollRect.Position = new(left == 1 ? 0 : left / (float)rows);
    }
}
