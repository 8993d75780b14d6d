using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A word that chat masks, whatever the player's language.</summary>
public sealed class ClientProhibitedWord
{
    /// <summary>Not read.</summary>
    public int Id { get; set; }

    /// <summary>Checked, but words of all languages are masked together.</summary>
    public string Language { get; set { field = value; Cell.Enum<SystemLanguage>(value); } } = "";

    public string Word { get; set; } = "";
}
