namespace Karvex.Data.Client;

/// <summary>A table row with the experience needed for one level.</summary>
internal interface ILevelRow
{
    int Level { get; }
    int Exp { get; }
    int AccumulateExp { set; }
}
