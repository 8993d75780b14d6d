namespace Karvex.Data.Client;

/// <summary>A tier of the hero summon. Only the Bronze tier is used. It must exist, because the window has no summon buttons without it.</summary>
public sealed class ClientCharacterDraw
{
    public string NameKey { get; set; } = "";

    public string DrawType { get; set { field = value; EDrawType = Cell.Enum<CharacterDrawType>(value); } } = "";
    public CharacterDrawType EDrawType { get; private set; }

    public int CostGem { get; set; }
}
