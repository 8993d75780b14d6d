using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The chance that a summon gives a certain number of cards for a hero or pet.</summary>
public sealed class ClientDrawCountRate
{
    public string DrawType { get; set { field = value; EDrawType = Cell.Enum<CommonDrawType>(value); } } = "";
    public CommonDrawType EDrawType { get; private set; }

    public int Count { get; set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
