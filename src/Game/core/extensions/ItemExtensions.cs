/*
 * Answers questions about item types, rune grades and accessory grades, and turns them into sprite
 * names and display texts. The grade methods first check `IsReal` and return an empty string for a
 * grade outside the range, without looking up a text. Names are built from the enum member's own
 * name, so renaming a member also changes the sprite or text key it needs.
 */
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static class ItemTypeExt
{
    public static bool IsSummonTicket(this ItemType type) => type is
        ItemType.CharacterSummonTicket or ItemType.CharacterSummonPickupTicket or ItemType.PetSummonTicket
        or ItemType.PetSummonPickupTicket or ItemType.CharacterCustomSummonTicket or ItemType.PetCustomSummonTicket;
}

public static class RuneGradeExt
{
    /// <summary>
    /// For example, `Common` gives "Icon_Rune_Common_Unknown".
    /// </summary>
    public static string GetDropIconName(this RuneGrade grade) =>
        grade.IsReal() ? $"Icon_Rune_{grade}_Unknown" : "";

    public static string GetDropTextName(this RuneGrade grade) =>
        grade.IsReal() ? GetText($"Rune_{grade}_Drop_Text") : "";

    /// <summary>
    /// Compares numeric values, so grades between `Common` and `Legend` must stay between them in
    /// the enum.
    /// </summary>
    private static bool IsReal(this RuneGrade grade) => grade is >= RuneGrade.Common and <= RuneGrade.Legend;
}

public static class AccessoryGradeExt
{
    public static string GetDropTextName(this AccessoryGrade grade) =>
        grade.IsReal() ? GetText($"Accessory_{grade}_Drop_Text") : "";

    /// <summary>Returns the name of the grade's frame sprite in the atlas "UI_Accessory".</summary>
    public static string GetBgIconName(this AccessoryGrade grade) =>
        grade.IsReal() ? $"Accessory_Frame_{grade}" : "";

    private static bool IsReal(this AccessoryGrade grade) =>
        grade is >= AccessoryGrade.Common and <= AccessoryGrade.Legend;
}

public static class AlchemistTypeExt
{
    public static string GetShapeIconName(this AccessoryType type) => type switch
    {
        AccessoryType.Necklace => "Accessory_Necklace_0",
        AccessoryType.Ring => "Accessory_Ring_0",
        AccessoryType.Earring => "Accessory_Earring_0",
        _ => "",
    };
}
