using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>One text in every language. A missing cell counts as no text, an empty one as an empty text.</summary>
public class TextData
{
    public string Key { get; set; } = "";

    /// <summary>Not read.</summary>
    public string? Text { get; set; }

    public string? KR { get; set; }
    public string? EN { get; set; }
    public string? CN_T { get; set; }
    public string? CN_S { get; set; }

    /// <summary>Kept complete for the day when German can be chosen; no code reads it yet.</summary>
    public string? DE { get; set; }

    /// <summary>As <see cref="DE"/>, for French.</summary>
    public string? FR { get; set; }

    public string? TH { get; set; }
    public string? JP { get; set; }
    public string? VN { get; set; }

    /// <summary>Nothing for a language that the game has no texts in.</summary>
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
