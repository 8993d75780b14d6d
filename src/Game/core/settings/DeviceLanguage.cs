using System.Globalization;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Chooses the text language that is used until the player selects one.</summary>
public static class DeviceLanguage
{
    public static SystemLanguage Choose(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "ko" => SystemLanguage.Korean,
        "zh" => IsTraditional(culture) ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        _ => SystemLanguage.English,
    };

    private static bool IsTraditional(CultureInfo culture) =>
        culture.Name.Contains("Hant") || culture.Name.EndsWith("-TW") || culture.Name.EndsWith("-HK") || culture.Name.EndsWith("-MO");
}
