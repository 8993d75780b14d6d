/*
 * Fixes the generic gear list to accessories; the base class does the work.
 */
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

public sealed class UIInventoryAccessoryScroller
    : UIGearScroller<ServerInventoryAccessory, UIInventoryAccessorySlot, UIInventoryAccessoryCellView>;
