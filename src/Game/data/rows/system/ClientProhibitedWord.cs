using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A word that players can't use in names and other texts, and that is masked in the world chat.</summary>
public sealed class ClientProhibitedWord
{
    /// <summary>Unused column.</summary>
    public int Id { get; set; }

    /// <summary>
    /// The word's language. It must be valid but has no effect, because the words of all languages are prohibited for all players.
    /// </summary>
    public string Language { get; set { field = value; Cell.Enum<SystemLanguage>(value); } } = "";

    public string Word { get; set; } = "";
}
