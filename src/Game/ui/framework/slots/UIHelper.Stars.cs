/*
 * Shows a grade with a fixed set of stars, which are created once and then only switched on and
 * off. SetStar gives a new star its sprite, its lowest grade and its position, and UpdateStarSlot
 * compares that grade with the requested one.
 */
using Engine;
using Karvex.Global;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    private const int HeroStarsInRow = 5;

    public static List<UICharacterStarSlot> UpdateCharacterStarSlot(List<UICharacterStarSlot> slots, int grade, SceneObject grid, float scale) =>
        UpdateStarSlot(slots, grade, grid, scale, GameFixedConfig.MAX_CHARACTER_GRADE, HeroStarsInRow);

    /// <summary>Shows a grade as stars: a row of empty stars, and one star on top of them for each grade.</summary>
    public static List<UICharacterStarSlot> UpdateStarSlot(
        List<UICharacterStarSlot> slots, int grade, SceneObject grid, float scale, int maxGrade, int rowCount)
    {
        for (var index = slots.Count; index < maxGrade + rowCount; index++)
            if (CreateSlot(nameof(UICharacterStarSlot), slots, grid, scale) is { } slot) SetStar(slot, index, rowCount);
        foreach (var slot in slots) slot.Object.IsActive = slot.grade <= grade;
        return slots;
    }

    private static void SetStar(UICharacterStarSlot slot, int index, int rowCount)
    {
        // If rowCount is 0, there are no empty stars. This check then avoids a division by zero,
        // and each star gets grade 0.
        var row = rowCount == 0 ? 0 : index / rowCount;
        slot.starIcon.Sprite = CodeHelper.GetSprite(CommonAtlas, $"common_icons_star_{row}");
        // With five stars in a row, indexes 0 to 4 get grade 0, index 5 gets grade 1 and index 10
        // gets grade 6.
        slot.grade = row == 0 ? 0 : index - rowCount + 1;
        slot.position = index % HeroStarsInRow + 1;
    }
}
