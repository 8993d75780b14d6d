namespace Karvex.Data.Client;

/// <summary>A title that players earn by reaching a goal, as in a quest.</summary>
public sealed class ClientAccountTitle : ClientQuestBase
{
    public string Category { get; set { field = value; ECategory = Cell.Enum<AccountTitleCategory>(value); } } = "";
    public AccountTitleCategory ECategory { get; private set; }

    public string TitleNameKey { get; set; } = "";
}
