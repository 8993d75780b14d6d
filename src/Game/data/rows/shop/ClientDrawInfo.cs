using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The lowest and highest number of cards that a summon normally gives for a hero or pet. Rare summons give more.</summary>
public sealed class ClientDrawInfo
{
    public string Category { get; set { field = value; EDrawType = Cell.Enum<CommonDrawType>(value); } } = "";
    public CommonDrawType EDrawType { get; private set; }

    public int MinCount { get; set; }
    public int MaxCount { get; set; }
}
