/*
 * Shows a squad's spent mastery points, one slot per category. The first call builds the slots and
 * fixes their categories; each call then reads the points from either the preset or the saved
 * formation, depending on SavedModeOf.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Shows how many mastery points the squad has spent in each category.</summary>
    public static void UpdateSquadMasterySlots(int presetId, List<UISquadMasterySlot> slots, SceneObject parent, IUICommonDataStore dataStore,
        PresetBattleMode battleMode, PvPType pvpType, bool isOther)
    {
        // Slots are built only while the list is empty, so the caller must pass the same list
        // again to have them reused.
        if (slots.Count == 0)
            foreach (var category in Enum.GetValues<MasteryCategory>())
                if (category != MasteryCategory.None) CreateMasterySlot(category, slots, parent);
        var mode = SavedModeOf(pvpType, battleMode);
        foreach (var slot in slots)
        {
            var points = mode == SavedFormationBattleMode.None
                ? dataStore.GetUsedMasteryPoint(presetId, slot.masteryCategory, isOther)
                : dataStore.GetUsedPvPMasteryPoint(mode, slot.masteryCategory, isOther);
            slot.countText.Text = points.ToString();
        }
    }

    private static void CreateMasterySlot(MasteryCategory category, List<UISquadMasterySlot> slots, SceneObject parent)
    {
        if (CreateSlot(nameof(UISquadMasterySlot), slots, parent) is not { } slot) return;
        slot.masteryCategory = category;
        // The sprite name ends in the lower-case enum name: a category called Attack would need
        // common_icon_mastery_attack. Renaming a category therefore also changes the sprite that
        // is looked up.
        slot.icon.Sprite = CodeHelper.GetSprite(CommonAtlas, $"common_icon_mastery_{category.ToString().ToLowerInvariant()}");
    }
}
