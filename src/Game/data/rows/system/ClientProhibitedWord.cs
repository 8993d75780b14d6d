using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A word that is masked in the chat for all players, regardless of their language.</summary>
public sealed class ClientProhibitedWord
{
    /// <summary>Unused column.</summary>
    public int Id { get; set; }

    /// <summary>
    /// The word's language. It must be valid but has no effect, because the words of all languages are masked together.
    /// </summary>
    public string Language { get; set { field = value; Cell.Enum<SystemLanguage>(value); } } = "";

    public string Word { get; set; } = "";
}
