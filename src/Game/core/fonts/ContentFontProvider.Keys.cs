using Engine;
using Karvex.Misc;

/// <summary>The font of each script that the base fonts lack, and those that help it out.</summary>
public static partial class ContentFontProvider
{
    private const string Folder = "Assets/Resources_moved/Object/Fonts/";
    private const string Thai = Folder + "NotoSansThai-SemiBold SDF" + ContentKeys.Font;
    private const string ChineseSimplified = Folder + "NotoSansSC-Bold SDF" + ContentKeys.Font;
    private const string ChineseTraditional = Folder + "NotoSansTC-Bold SDF" + ContentKeys.Font;

    /// <summary>None for languages that the base fonts can write.</summary>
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
