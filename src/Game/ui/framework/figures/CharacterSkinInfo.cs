namespace Karvex.Misc;

/// <summary>The illustration and figure of a hero in its current skin.</summary>
public sealed class CharacterSkinInfo
{
    public string illustrateAtlas = "";
    public string illustrateName = "";
    public string spineName = "";
}
