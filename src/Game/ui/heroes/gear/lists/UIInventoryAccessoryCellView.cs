/*
 * Fixes the generic gear row to accessories, so each row creates accessory slots and marks its
 * first one for the accessory tutorial.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

public sealed class UIInventoryAccessoryCellView : UIGearCellView<ServerInventoryAccessory, UIInventoryAccessorySlot>
{
    protected override TutorialFocusTargetType FocusTarget => TutorialFocusTargetType.Lobby_AccessoryInventorySlot;
}
