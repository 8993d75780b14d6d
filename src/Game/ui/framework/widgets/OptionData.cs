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

/// <summary>Values are those of the device's languages.</summary>
public enum OptionDataLanguageType { English = 10, Korean = 23, Thai = 36, ChineseSimplified = 40, ChineseTraditional = 41 }

public sealed class OptionDataLanguage(string name, OptionDataLanguageType languageType) : DropDownOption(name)
{
    public OptionDataLanguageType LanguageType { get; } = languageType;
}

public enum OptionDataPresetType { Normal = 1, TotalWar, Alchemist, PvPTotalWar }

public sealed class OptionDataPreset(string name, OptionDataPresetType presetType) : DropDownOption(name)
{
    public OptionDataPresetType PresetType { get; } = presetType;
}
