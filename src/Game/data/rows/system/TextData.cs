using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A text in all languages. A translation that is null is missing, but an empty one is valid.</summary>
public class TextData
{
    public string Key { get; set; } = "";

    /// <summary>Unused column.</summary>
    public string? Text { get; set; }

    public string? KR { get; set; }
    public string? EN { get; set; }
    public string? CN_T { get; set; }
    public string? CN_S { get; set; }

    /// <summary>The German text. Not used yet, but kept complete so that German can be added later.</summary>
    public string? DE { get; set; }

    /// <summary>The French text. Not used yet, but kept complete like <see cref="DE"/>.</summary>
    public string? FR { get; set; }

    public string? TH { get; set; }
    public string? JP { get; set; }
    public string? VN { get; set; }

    /// <summary>Returns the text in the given language, or null if the text is missing or the game doesn't support the language.</summary>
    public string? In(SystemLanguage language) => language switch
    {
        SystemLanguage.English => EN,
        SystemLanguage.Japanese => JP,
        SystemLanguage.Korean => KR,
        SystemLanguage.Thai => TH,
        SystemLanguage.Vietnamese => VN,
        SystemLanguage.ChineseSimplified => CN_S,
        SystemLanguage.ChineseTraditional => CN_T,
        _ => null,
    };
}
