namespace Karvex.Data.Client;

/// <summary>A number the designers tune; the getters of the store parse it.</summary>
public sealed class ClientGameConfig
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
}
