using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The range of cards that a summon can give.</summary>
public sealed class ClientDrawInfo
{
    public string Category { get; set { field = value; EDrawType = Cell.Enum<CommonDrawType>(value); } } = "";
    public CommonDrawType EDrawType { get; private set; }

    public int MinCount { get; set; }
    public int MaxCount { get; set; }
}
