/*
 * Holds the texts and the icon of one drawn artifact.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIArtifactDrawResultSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
    public Image iconImg = null!;
}
