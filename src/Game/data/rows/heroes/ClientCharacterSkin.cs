/*
 * Links a skin to its character through CharacterId and names the illustration and Spine assets it
 * uses.
 */
namespace Karvex.Data.Client;

public sealed class ClientCharacterSkin
{
    public int CharacterId { get; set; }
    public int Id { get; set; }
    public string IllustrateAtlas { get; set; } = "";
    public string IllustrateName { get; set; } = "";
    public string SpineName { get; set; } = "";
    public string NameKey { get; set; } = "";
}
