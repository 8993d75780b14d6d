namespace Karvex.Misc;

/// <summary>The languages of the game's texts. Don't change the numbers, because they are stored in the settings.</summary>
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
