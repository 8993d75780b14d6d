using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

public sealed class OptionDataAccessoryGrade(string name, AccessoryGrade grade) : DropDownOption(name)
{
    public readonly AccessoryGrade grade = grade;
}

public sealed class OptionDataRuneGrade(string name, RuneGrade grade) : DropDownOption(name)
{
    public readonly RuneGrade grade = grade;
}

/// <summary>The languages that players can choose, with the same values as <see cref="SystemLanguage"/>.</summary>
public enum OptionDataLanguageType { English = 10, Korean = 23, Thai = 36, ChineseSimplified = 40, ChineseTraditional = 41 }

public sealed class OptionDataLanguage(string name, OptionDataLanguageType languageType) : DropDownOption(name)
{
    /// <summary>All languages that players can choose. Their names aren't translated, so that players always recognise their own language.</summary>
    public static readonly OptionDataLanguage[] All =
    [
        new("한국어", OptionDataLanguageType.Korean), new("English", OptionDataLanguageType.English),
        new("简体中文", OptionDataLanguageType.ChineseSimplified),
        new("繁體中文", OptionDataLanguageType.ChineseTraditional), new("ไทย", OptionDataLanguageType.Thai),
    ];

    public OptionDataLanguageType LanguageType { get; } = languageType;

    /// <summary>
    /// Fills a drop-down with the languages. If the player's language isn't among them, the first one is selected. Calls <paramref
    /// name="onValueChanged"/> immediately.
    /// </summary>
    public static void Show(DropDown dropDown, SystemLanguage language, Action<int> onValueChanged)
    {
        dropDown.Options = All;
        dropDown.OnValueChanged.RemoveAll();
        dropDown.OnValueChanged.Add(onValueChanged);
        dropDown.SetSilently(Math.Max(0, Array.FindIndex(All, option => (int)option.LanguageType == (int)language)));
        onValueChanged(dropDown.Index);
    }
}

public enum OptionDataPresetType { Normal = 1, TotalWar, Alchemist, PvPTotalWar }

public sealed class OptionDataPreset(string name, OptionDataPresetType presetType) : DropDownOption(name)
{
    public OptionDataPresetType PresetType { get; } = presetType;
}
