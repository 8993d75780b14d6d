namespace Karvex.Data.Client;

/// <summary>A table row with the experience of one level.</summary>
internal interface ILevelRow
{
    int Level { get; }
    int Exp { get; }
    int AccumulateExp { set; }
}
