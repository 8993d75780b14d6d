namespace Karvex.Data.Client;

/// <summary>A value that designers tune. The getters of the store parse it.</summary>
public sealed class ClientGameConfig
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
}
