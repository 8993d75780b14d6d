/*
 * Holds the labels for the type and value of a stat.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIPetStatSlot : Widget
{
    public Label statusTypeText = null!;
    public Label statusValueText = null!;
}
