/*
 * Holds the labels of one row in the list of box chances.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIRuneRandomBoxRateSlot : Widget
{
    public Label gradeText = null!;
    public Label rateText = null!;
}
