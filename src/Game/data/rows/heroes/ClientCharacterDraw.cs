namespace Karvex.Data.Client;

/// <summary>A summon tier of heroes. Only the Bronze tier matters: without it, the summon window has no buttons.</summary>
public sealed class ClientCharacterDraw
{
    public string NameKey { get; set; } = "";

    public string DrawType { get; set { field = value; EDrawType = Cell.Enum<CharacterDrawType>(value); } } = "";
    public CharacterDrawType EDrawType { get; private set; }

    public int CostGem { get; set; }
}
