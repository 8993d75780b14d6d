/*
 * Fixes the generic gear row to runes, so each row creates rune slots and marks its first one for
 * the rune tutorial.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

public sealed class UIInventoryRuneCellView : UIGearCellView<ServerInventoryRune, UIInventoryRuneSlot>
{
    protected override TutorialFocusTargetType FocusTarget => TutorialFocusTargetType.Lobby_ExclusiveInventoryRune;
}
