/*
 * Turns three parallel lists of bonuses into rows: it joins them by position, drops the empty ones
 * and fills one slot for each that is left.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Shows the bonuses for owning a pet or an artifact, with one row for each stat.</summary>
    public static void ShowStats(List<UIPetStatSlot> slots, SceneObject grid,
        List<CharacterStatusType> types, List<ChangeStatusType> changes, List<float> values)
    {
        // Entries at the same index belong together, and the shortest list sets the number of
        // them. Values of 5, 0 and 3 give two rows.
        var stats = types.Zip(changes, values).Where(static stat => stat.Third != 0).ToList();
        CreateSlot(nameof(UIPetStatSlot), slots, grid, 1, stats.Count);
        ShowSlots(slots, stats, static (slot, stat) =>
        {
            var (type, change, value) = stat;
            slot.statusTypeText.Text = GetText(type.ToString());
            slot.statusValueText.Text = CodeHelper.GetStatusValueText(type, change, value, "");
        });
    }
}
