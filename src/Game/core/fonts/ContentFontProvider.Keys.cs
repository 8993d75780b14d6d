using Engine;
using Karvex.Misc;

/// <summary>The content keys of fonts for languages that the base fonts don't support.</summary>
public static partial class ContentFontProvider
{
    private const string Folder = "Assets/Resources_moved/Object/Fonts/";
    private const string Thai = Folder + "NotoSansThai-SemiBold SDF" + ContentKeys.Font;
    private const string ChineseSimplified = Folder + "NotoSansSC-Bold SDF" + ContentKeys.Font;
    private const string ChineseTraditional = Folder + "NotoSansTC-Bold SDF" + ContentKeys.Font;

    /// <summary>Returns the key of the language's font, or null if the base fonts support the language.</summary>
    public static string? GetKey(SystemLanguage language) => language switch
    {
        SystemLanguage.Thai => Thai,
        SystemLanguage.ChineseSimplified => ChineseSimplified,
        SystemLanguage.ChineseTraditional => ChineseTraditional,
        _ => null,
    };

    public static List<string> GetFallbackKeys(SystemLanguage language) => language switch
    {
        SystemLanguage.Thai => [ChineseSimplified, ChineseTraditional],
        SystemLanguage.ChineseSimplified => [ChineseTraditional, Thai],
        SystemLanguage.ChineseTraditional => [ChineseSimplified, Thai],
        _ => [ChineseSimplified, ChineseTraditional, Thai],
    };
}
