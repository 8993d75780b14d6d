namespace Karvex.Misc;

/// <summary>The tabs of the squad editor. The names are also text keys.</summary>
public enum UICharacterListTabType
{
    None = 0,
    Hero = 1,
    Pet = 2,
    Artifact = 3,
    Mastery = 4,
}
