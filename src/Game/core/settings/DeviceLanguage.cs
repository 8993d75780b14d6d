using System.Globalization;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Chooses the text language that is used until the player selects one.</summary>
public static class DeviceLanguage
{
    public static SystemLanguage Choose(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "ko" => SystemLanguage.Korean,
        "zh" => IsTraditionalChinese(culture.Name) ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        _ => SystemLanguage.English,
    };

    /// <summary>Whether a Chinese language code, such as "zh-TW" or "zh-Hant", means traditional Chinese. The script takes precedence.</summary>
    public static bool IsTraditionalChinese(string code)
    {
        var parts = code.ToUpperInvariant().Split('-');
        return parts.Contains("HANT") || !parts.Contains("HANS") && parts.Any(static part => part is "TW" or "HK" or "MO");
    }
}
