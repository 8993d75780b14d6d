namespace Karvex.Misc;

/// <summary>Text languages by their platform number, which device settings store.</summary>
public enum SystemLanguage
{
    English = 10,
    Japanese = 22,
    Korean = 23,
    Thai = 36,
    Vietnamese = 39,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
}
