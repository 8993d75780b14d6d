/*
 * Holds the spine loader through which the offline window shows a running hero.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIOfflineModeCharacterSlot : Widget
{
    public UISpineLoader spineLoader = null!;
}
