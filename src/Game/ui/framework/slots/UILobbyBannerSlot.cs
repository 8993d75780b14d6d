/*
 * Gives other code an image to fill and has no logic.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UILobbyBannerSlot : Widget
{
    public Image image = null!;
}
