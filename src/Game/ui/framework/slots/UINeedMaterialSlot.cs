/*
 * Gives other code an icon and a count to fill and has no logic.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UINeedMaterialSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;
}
