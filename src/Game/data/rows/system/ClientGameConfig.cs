namespace Karvex.Data.Client;

/// <summary>A value that game designers adjust. <see cref="ClientDataStore"/> has methods that parse it.</summary>
public sealed class ClientGameConfig
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
}
