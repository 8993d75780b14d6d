namespace Karvex.Data.Client;

/// <summary>The cost of promoting a pet to a grade.</summary>
public sealed class ClientPetGrade
{
    public int Grade { get; set; }

    /// <summary>The number of cards needed to reach this grade.</summary>
    public int Card { get; set; }

    public int Gold { get; set; }
}
