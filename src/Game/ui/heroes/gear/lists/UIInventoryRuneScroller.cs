/*
 * Fixes the generic gear list to runes; the base class does the work.
 */
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

public sealed class UIInventoryRuneScroller : UIGearScroller<ServerInventoryRune, UIInventoryRuneSlot, UIInventoryRuneCellView>;
