namespace Karvex.Misc;

/// <summary>The text languages, with their numbers on the platform. The device settings store these numbers.</summary>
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
