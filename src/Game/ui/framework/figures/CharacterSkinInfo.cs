namespace Karvex.Misc;

/// <summary>The pictures of a hero in the skin that it wears.</summary>
public sealed class CharacterSkinInfo
{
    public string illustrateAtlas = "";
    public string illustrateName = "";
    public string spineName = "";
}
