namespace Karvex.Misc;

/// <summary>What the squad window lists. The names are keys of texts.</summary>
public enum UICharacterListTabType
{
    None = 0,
    Hero = 1,
    Pet = 2,
    Artifact = 3,
    Mastery = 4,
}
